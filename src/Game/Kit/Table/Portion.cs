namespace Pipkin.Kit;

/// <summary>An ingredient on the table, meant for one vessel.</summary>
public sealed class Portion : Food
{
    readonly Ingredient kind;
    readonly Vessel into;
    Cap? cap;
    bool isTaken;

    public Portion(Thing parent, Ingredient kind, Vessel into, float x, float y, float? width = null, int order = 1)
        : base(parent, kind.Packet, x, y, width ?? kind.Width, order) => (this.kind, this.into, Placed) = (kind, into, into.Holds(kind));

    /// <summary>One whose foot is at this height, however tall it is.</summary>
    public static Portion Standing(Thing parent, Ingredient kind, Vessel into, float x, float foot, float? width = null, int order = 1)
    {
        var portion = new Portion(parent, kind, into, x, 0, width, order);
        portion.Position = new(x, foot + portion.Height / 2);
        return portion;
    }

    public Ingredient Kind => kind;
    /// <summary>What becomes of it in the vessel.</summary>
    public Content Placed { get; }
    /// <summary>How it goes in, if not upright and by itself: where many come in a row, no two should be alike.</summary>
    public Func<Portion, Task> Gives { private get; set; } = static portion => portion.Give();
    /// <summary>What else the hand does with it than bring it to its vessel. That stays as good.</summary>
    public Func<Choice<Portion>, Invitation<Portion>>? Asks { private get; set; }
    /// <summary>What the hand has to do with it: bringing it to its vessel won't do.</summary>
    public Func<Choice<Portion>, Invitation<Portion>>? Needs { private get; set; }
    /// <summary>Its packet goes home and stays when it has given all.</summary>
    public bool Stays { get; set; }

    /// <summary>It is closed with this until the child taps it off, or brings it as it is: then the cap pops off on the way.</summary>
    public Picture Cap { set => cap = new(this, value); }

    /// <summary>The child brings each of these, in its own order, and it gives what it holds.</summary>
    public static Task GoIn(params Portion[] portions) => GoIn(portions, static _ => Task.CompletedTask);

    /// <param name="added">What happens when one of them is in.</param>
    public static Task GoIn(IEnumerable<Portion> portions, Func<Portion, Task> added) => AreBrought(portions, async portion =>
    {
        await portion.Gives(portion);
        await added(portion);
    });

    /// <summary>The child brings each of these, in its own order.</summary>
    /// <param name="taken">What becomes of one, beside the next.</param>
    /// <param name="callers">A touch of these calls the next one, too.</param>
    public static async Task AreBrought(IEnumerable<Portion> portions, Func<Portion, Task> taken, params Thing[] callers)
    {
        List<Task> going = [];
        for (var left = portions.ToList(); left.Count > 0;)
        {
            var portion = await Brought(left, callers);
            left.Remove(portion);
            going.Add(taken(portion));
        }
        await Task.WhenAll(going);
    }

    /// <summary>Each comes to the table while the one before it goes in. Equal ones come together, and go in as the child likes.</summary>
    public static Task OneByOne(params Portion[] portions) => OneByOne(portions, static _ => { });

    /// <param name="added">What happens when one more is in: told how many.</param>
    /// <param name="pause">So many seconds later the next one comes: what the last one does is seen.</param>
    public static async Task OneByOne(IReadOnlyList<Portion> portions, Action<int> added, float pause = 0)
    {
        var (going, count) = (new List<Task>(), 0);
        for (var left = portions.ToList(); left.Count > 0;)
        {
            var equal = left.TakeWhile(portion => portion.kind == left[0].kind).ToArray();
            foreach (var portion in equal) Alongside(portion.Holder.Enter());
            going.Add(GoIn(equal, Add));
            left.RemoveRange(0, equal.Length);
            await Until(() => equal.All(static portion => portion.isTaken));
            if (left.Count > 0 && pause > 0) await After(pause);
        }
        await Task.WhenAll(going);

        Task Add(Portion portion)
        {
            (portion.Scene as Game)?.Celebration.Burst(portion.into.Place, 8);
            added(++count);
            return Task.CompletedTask;
        }
    }

    /// <summary>The next that the child brings. A tap on what is closed only opens it.</summary>
    static async Task<Portion> Brought(IReadOnlyList<Portion> left, Thing[] callers)
    {
        while (true)
        {
            Portion? tapped = null;
            Portion[] open = [.. left.Where(static portion => portion.cap is null)], closed = [.. left.Except(open)];
            var brought = left[0].Needs?.Invoke(OneOf(open)) ?? OneOf(open).DroppedOn(left[0].into);
            Invitation<Portion>[] ways = [left[0].Asks is { } ask ? Any(ask(OneOf(open)), brought.TakesBack()) : brought,
                Any([.. closed.Select(portion => portion.PressedFor(() => tapped = portion))])];
            var portion = await Any([.. left[0].cap is null ? ways : ways.Reverse(), OneOf(closed).DroppedOn(left[0].into).TakesBack(), OneOf(left).MeantBy(callers)])
                .Saying(left[0].cap is null ? left[0].kind.Name : Voices.OpenIt);
            if (portion.cap is { } cap) Alongside(cap.Pop());
            portion.cap = null;
            if (portion == tapped) continue;
            portion.isTaken = true;
            return portion;
        }
    }

    /// <summary>What it comes to the table with: the bowl or plate that it lies on, or nothing else.</summary>
    Thing Holder
    {
        get
        {
            Thing holder = this;
            while (holder.Parent is { } parent and not Panel) holder = parent;
            return holder;
        }
    }

    /// <summary>Flies to its vessel head over heels, comes down on its feet, and gives all it has.</summary>
    /// <param name="height">How high it flies.</param>
    public async Task Somersault(float height, float seconds)
    {
        await Fly(height, seconds, 1);
        await Give();
    }

    /// <summary>Comes down on its head, and all of it falls out at once.</summary>
    /// <param name="bounce">How high its packet flies away.</param>
    public async Task Plunge(float height, float seconds, int turns = 1, float bounce = 200)
    {
        using var errand = new Errand(this, into);
        await Fly(height, seconds, turns + 0.5f);
        await Spill(bounce);
    }

    async Task Fly(float height, float seconds, float turns)
    {
        PutOn(Holder.Parent!);
        IsOnTop = true;
        TurnTo(360 * turns, seconds, ease: Ease.Linear);
        await JumpTo(Parent!.ToLocal(into.ToScene(0, 0.75f * into.Width)), height, seconds);
        Turn %= 360;
        this.NameAloud();
    }

    /// <summary>Thrown, and above its vessel already: all that is in it falls out at once, and its packet flies away.</summary>
    /// <param name="bounce">How high that flies.</param>
    public async Task Spill(float bounce = 200)
    {
        if (kind.Flow is Cracked)
        {
            await Cracked.Open(this, into, Placed);
            return;
        }
        const float small = 0.6f;
        var from = into.Inside.ToLocal(Place);
        var look = kind.Flow is Liquid liquid ? Interface.WaterDrop.Recoloured(Palette.Sky, liquid.Colour) : Placed.Picture;
        var size = kind.Flow is Liquid ? 0.5f * small : small;       // a drop spreads when it lands
        var lump = new Image(into.Inside, look, from.X, from.Y, look.WidthIn(size * Placed.Width), order: 100);
        if (kind.Emptied is { } emptied) Picture = emptied;
        Alongside(BounceAway(bounce));
        lump.ScaleTo(1 / small, 0.25f);
        await lump.MoveTo(into.Middle, 0.25f, ease: Ease.In).AndGone();
        Placed.Stand();
        Play(Effects.ButterPlop);
        (Scene as Game)?.Celebration.Burst(into.Place, 8);
        into.Squash(0.06f);
        await Placed.Squash(0.25f);
    }

    /// <summary>Not into anybody's face.</summary>
    async Task BounceAway(float height)
    {
        var nearest = Scene.Children.OfType<Character>().Where(static friend => friend.IsShown).MinBy(friend => Vector2.Distance(friend.Place, Place));
        var side = nearest?.Place.X > Place.X ? -1 : 1;
        await JumpTo(new(1200 * side, -300), height, 0.6f, turn: -900 * side);
        IsVisible = false;
    }

    /// <summary>Gives what it holds, and leaves, while the child already takes the next one.</summary>
    public async Task Give()
    {
        const float above = 0.8f;                    // several may pour at once, and friends look on behind them
        into.Receive(this);
        ScaleTo(above, 0.3f);
        if (Stays) Home ??= (Parent!, Rest);
        if (kind.Emptied is { } emptied) Alongside(Become(emptied, seconds: kind.Flow is Pieces ? 0.8f : 1.5f));      // before it leaves
        await kind.Flow.Run(this, into, Placed);
        if (!IsVisible) return;
        if (!Stays) { this.Leave(); return; }
        ScaleTo(1, delay: 0.3f);
        Alongside(this.ReturnHome());
    }
}
