namespace Pipkin.Kit;

/// <summary>What is done to food by hand, from its first look to its last.</summary>
/// <param name="Turn">How the tool is held while it works.</param>
public sealed record Craft(Picture Picture, float Width, float Turn, Sound Words, Sound Noise, Picture Chips)
{
    /// <summary>How far the tool is rubbed to and fro until the food is done. Without it, each stroke is one more look.</summary>
    public float Distance { get; init; }
    /// <summary>How wide it peels: just there the food has its last look at once.</summary>
    public float Breadth { get; init; }
    /// <summary>In how many strips it takes off what would otherwise fly away as chips.</summary>
    public int Strips { get; init; }
    /// <summary>Food spreads under it, and the board all round is worked on, too.</summary>
    public bool Flattens { get; init; }
    /// <summary>How it lies when nobody uses it, if it can't stand.</summary>
    public float Lies { get; init; }
    /// <summary>Shows where the next stroke falls. What is round has a round one.</summary>
    public Picture Guide { get; init; } = Vegetables.CutGuide;
    /// <summary>What flies about while it is used.</summary>
    public Spray Spray { get; init; } = Sprays.Chips(Chips);

    public static readonly Craft Cutting = new(Vessels.Knife, 150, 0, Voices.CutIt, Effects.Chop, Interface.Crumb) { Lies = Item.Lying };
    public static readonly Craft Rolling = new(Vessels.RollingPin, 620, 0, Voices.RollIt, Loops.Roll, Interface.FlourDust) { Distance = 1200, Flattens = true };
    public static readonly Craft Peeling = new(Vessels.Peeler, 130, 0, Voices.PeelIt, Loops.Scrub, Vegetables.PotatoPeel) { Distance = 1200, Breadth = 70, Strips = 4,
        Lies = Item.Lying };
}

/// <summary>A knife, a rolling pin, a peeler: it takes food along its looks.</summary>
public sealed class Tool : Item
{
    readonly Craft craft;
    readonly Noise noise;
    readonly Particles chips;
    bool isKnown;

    public Tool(Thing parent, Craft craft, float x, float y, int order = 5) : base(parent, craft.Picture, x, y, craft.Width, order)
    {
        (this.craft, Lies) = (craft, craft.Lies);
        noise = new(this, craft.Noise);
        chips = new(parent, craft.Spray, order: order + 1);
    }

    /// <summary>Out of which it comes. Who only taps that, or the food, or the tool itself, sees it go over the food alone.</summary>
    public Thing? Pot { private get; init; }

    /// <summary>The child works on this food until it has its last look.</summary>
    /// <param name="each">Told after each stroke, or again and again while it is rubbed.</param>
    /// <param name="cuts">Where the strokes fall, from 0 for its left edge to 1; without them evenly from the right.</param>
    /// <param name="lean">By how many degrees the strokes lean, one to the left, the next to the right.</param>
    public async Task WorkOn(Food food, Action? each = null, float[]? cuts = null, float lean = 0)
    {
        var home = Home ?? (Parent!, Rest);          // it may still be on its way there
        if (craft.Distance == 0) await Strike(food, each, cuts, lean);
        else await Rub(food, each);
        (Home, isKnown) = (home, true);
        GoHome();
    }

    /// <summary>Each touch counts at once, however fast they come: the blade follows as fast as it can.</summary>
    async Task Strike(Food food, Action? each, float[]? cuts, float lean)
    {
        var (touches, isDone) = (0, false);
        Thing[] near = food.Parent is Item board ? [food, this, board] : [food, this];      // a small finger often hits the board
        Alongside(Work());
        // The first time the knife is carried there, or called by a touch. From then on each touch is a cut.
        if (isKnown) await Any(OneOf(near).Pressed(), DroppedOn(food).TakesBack()).Saying(craft.Words).Quietly();
        else await this.ComesTo(food, near.Where(thing => thing != this), craft.Words);
        while (++touches < food.Looks.Length) await OneOf(near).Pressed().Saying(craft.Words).Quietly();
        await Until(() => isDone);

        async Task Work()
        {
            var guide = new Image(food, craft.Guide, width: 16, order: 3) { LetsPressesThrough = true };
            guide.Width *= food.Height * 0.66f / guide.Height;
            guide.Scale = new(MathF.Min(1, 30 / guide.Width), 1);       // as thin on what is tall
            for (var cut = 0; cut < food.Looks.Length; cut++)
            {
                var x = food.Width * ((cuts?[cut] ?? 1 - (cut + 1) / (food.Looks.Length + 1f)) - 0.5f);
                (guide.Position, guide.Turn) = (new(x, 0), cut % 2 == 0 ? lean : -lean);
                if (cut > 0) await Raise(food.ToScene(x, 0));
                await Until(() => touches > cut && !food.IsJumping);
                await Cut(food, food.ToScene(x, 0));
                food.Part = (cut + 1f) / food.Looks.Length;
                each?.Invoke();
            }
            guide.Remove();
            isDone = true;
        }
    }

    /// <summary>One stroke at this place of the scene. It is over when the blade is through.</summary>
    public async Task Cut(Thing food, Vector2 at)
    {
        await Raise(at);
        await this.Reach(at, Blade, craft.Turn, 0.07f);
        Play(craft.Noise);
        chips.Burst(6, chips.ToLocal(at));
        food.Squash(0.08f, 0.3f);
    }

    Vector2 Blade => new(0, -0.2f * Height);

    async Task Raise(Vector2 at)
    {
        var above = at + new Vector2(0, 85);
        if (Vector2.Distance(ToScene(Blade), above) > 1) await this.Reach(above, Blade, craft.Turn, 0.1f);
    }

    async Task Rub(Food food, Action? each)
    {
        (food.Spreads, food.IsRubbed) = (craft.Flattens, craft.Breadth > 0);
        var done = craft.Breadth > 0 ? new Smear(food, thickness: craft.Breadth, order: 1) : null;
        if (done is not null) _ = new Image(done, food.Looks[^1], width: food.Width);
        var peelings = craft.Strips > 0 ? new Peelings(this, craft.Chips, craft.Strips) : null;
        var ground = craft.Flattens && food.Parent is Item board ? board : food;
        TurnTo(craft.Turn, 0.2f);
        var rubbed = OneOf<Thing>([this, ground]).RubbedOn(ground, craft.Distance, filling: part =>
        {
            // Who rubs there with a bare finger means it, too: the tool comes.
            if (Scene.Loop.Pointer.Held == ground) MoveToPlace(Scene.Loop.Pointer.Place, 0.1f);
            Work(part);
        }, doing: isWorking => (noise.IsOn, chips.Flows) = (isWorking, isWorking && peelings is null));
        await (Pot is null ? rubbed : rubbed.OrPressed(this, ground, Pot)).Saying(craft.Words).Quietly(isKnown);
        if (Pot is not null && food.Part < 1) await GoOver(food, Work);
        done?.Remove();
        TurnTo(0);

        void Work(float part)
        {
            food.Part = part;
            done?.Touch(ToScene(0, -0.25f * Height));
            peelings?.Grow(part, food);
            chips.Position = chips.Parent!.ToLocal(Place);
            each?.Invoke();
        }
    }

    /// <summary>To and fro, from the top down.</summary>
    async Task GoOver(Food food, Action<float> work)
    {
        const float seconds = 0.8f, strokes = 2;
        var (begun, from) = (Scene.Clock.Now, food.Part);
        noise.IsOn = true;
        await Until(() =>
        {
            var part = MathF.Min(1, (Scene.Clock.Now - begun) / seconds);
            Position = Parent!.ToLocal(food.ToScene(0.35f * food.Width * MathF.Sin(strokes * MathF.Tau * part), (0.4f - 0.6f * part) * food.Height));
            work(float.Lerp(from, 1, part));
            return part == 1;
        });
        noise.IsOn = false;
    }
}
