namespace Pipkin.Games.Snacks.Tacos;

/// <summary>How a taco takes its food.</summary>
/// <param name="Reach">From how far away a full spoon opens its mouth.</param>
/// <param name="Pace">How quickly it opens.</param>
/// <param name="Late">How long after the others it notices what flies to it.</param>
/// <param name="Bites">One for each time it chews: how wide, and how long.</param>
sealed record Temper(float Reach, float Pace, float Late, params (float Wide, float Seconds)[] Bites)
{
    /// <summary>Snaps at the spoon from afar, and has swallowed before it is gone.</summary>
    public static readonly Temper Greedy = new(900, 16, 0, (0.9f, 0.08f), (0.7f, 0.08f), (1, 0.1f));
    /// <summary>Hides behind its lids, and nibbles.</summary>
    public static readonly Temper Shy = new(260, 4, 0.7f, (0.15f, 0.12f), (0.15f, 0.12f), (0.2f, 0.3f), (0.15f, 0.1f));
    /// <summary>Chews for ages, and burps.</summary>
    public static readonly Temper Slow = new(480, 2.5f, 1.2f, (0.3f, 0.26f), (0.3f, 0.26f), (0.35f, 0.3f), (0.3f, 0.3f));
}

/// <summary>Two halves of a shell that open wide for the spoon, with eyes on top.</summary>
sealed class Taco : Item
{
    const float Wide = 320;
    readonly Temper temper;
    readonly (Thing Plate, Vector2 Position, float Turn) seat;
    readonly Thing upper, eyes;
    readonly Image lower, mouth, filling, pupils, lids, hat;
    float open, bite;
    bool isStartled;

    public Taco(Thing plate, Temper temper, float x) : base(plate, Pictures.JawUpper, x, 60, Wide, order: 5)
    {
        this.temper = temper;
        (Side, Turn) = (x == 0 ? -1 : 1, x / -120);  // no two alike
        seat = (plate, Position, Turn);
        Fill = 0;                                    // its halves are drawn by themselves
        upper = new(this);
        _ = new Image(upper, Pictures.JawUpper, width: Wide);
        mouth = new(upper, Pictures.Mouth, width: Wide);
        Inside = new(this, order: 1);
        lower = new(this, Pictures.JawLower, width: Wide, order: 3);
        eyes = new(upper, 0, 0.31f * Wide);
        _ = new Image(eyes, Pictures.Eyes, width: 130);
        pupils = new(eyes, Pictures.Pupils, width: 130);
        lids = new(eyes, Pictures.Lids, width: 130);
        hat = new(eyes, Pictures.PartyHat.Recoloured(Palette.Red, x < 0 ? Palette.Plum : x == 0 ? Palette.Teal : Palette.Red), 0, 66, 112, order: -1)
            { Turn = x / 30, IsVisible = false };
        filling = new(Inside, Mains.MincedMeatCooked, 0, -20, 0.8f * Wide) { IsVisible = false };
    }

    /// <summary>Of what is in it: -1 is the other way round.</summary>
    public int Side { get; }
    /// <summary>Between the halves.</summary>
    public Thing Inside { get; }
    public bool IsHungry { get; private set; } = true;
    /// <summary>So full that it doesn't shut any more.</summary>
    public bool IsStuffed
    {
        get;
        set
        {
            field = value;
            (filling.Order, filling.Width, filling.Scale) = (10, 0.95f * Wide, new(1, 0.8f));       // its edge peeps out before all that lies on it
        }
    }

    /// <summary>Clack! The spoon is empty, and it chews.</summary>
    public async Task Eat()
    {
        (IsHungry, open) = (false, 0);
        Play(Effects.BiteCrunchy);
        (filling.IsVisible, mouth.IsVisible) = (true, false);
        Alongside(hat.PopUp());                      // who has been fed is a guest
        await Squash(0.2f, 0.25f);
        foreach (var (wide, seconds) in temper.Bites)
        {
            await After(seconds);
            bite = wide;
            Play(Effects.Chew, speed: 1.3f - seconds);
            await After(seconds);
            bite = 0;
        }
        if (temper == Temper.Greedy) await Hop();
        if (temper == Temper.Slow) await Burp();
    }

    /// <summary>Something comes flying. The shy one doesn't look before it has landed.</summary>
    public async Task Snap()
    {
        isStartled = temper == Temper.Shy;
        await After(temper.Late);
        isStartled = false;
        Play(Effects.BiteSoft);
        await Hop(60, 0.3f);
    }

    /// <summary>Back on its plate, wherever it has been.</summary>
    public void SitDown()
    {
        PutOn(seat.Plate, seat.Position.X, seat.Position.Y);
        (Turn, Scale) = (seat.Turn, Vector2.One);
    }

    /// <summary>Its eyes hop off to this place of the scene, and are as large there as windows. Without one, they are gone.</summary>
    public void Lend(Vector2? place)
    {
        (eyes.IsVisible, hat.IsVisible) = (place is not null, false);
        if (place is not { } there) return;
        eyes.PutOn(Scene);
        eyes.Order = Layers.Friends + 5;
        Play(Effects.Boing);
        eyes.ScaleTo(2.6f, 0.6f);
        eyes.JumpTo(there, 60, 0.6f);
    }

    async Task Burp()
    {
        await After(0.3f);
        bite = 1;
        Play(Effects.Burp);
        await Shake(10, 0.5f);
        bite = 0;
        foreach (var friend in Scene.Children.OfType<Character>()) friend.Cheer();
    }

    protected override void Advance(float seconds)
    {
        var held = Scene.Loop.Pointer.Held;
        var isWanted = IsHungry && held is Spoon && Vector2.Distance(held.Place, Place) < temper.Reach;
        open = float.Lerp(open, isWanted || IsStuffed ? 1 : 0, Ease.Follow(temper.Pace * seconds));
        var wide = MathF.Max(open, bite);
        (upper.Position, upper.Turn) = (new(0, 55 * wide), temper == Temper.Greedy ? 8 * wide : 0);
        (lower.Position, lower.Scale) = (new(0, -12 * wide), new(1, 1 - 0.2f * wide));
        lids.IsVisible = isStartled || temper == Temper.Shy && IsHungry && open < 0.5f;
        var way = pupils.Parent!.ToLocal(held?.Place ?? Scene.Loop.Pointer.Place);
        pupils.Position = Vector2.Lerp(pupils.Position, way / MathF.Max(way.Length(), 300) * 11, Ease.Follow(10 * seconds));
    }
}
