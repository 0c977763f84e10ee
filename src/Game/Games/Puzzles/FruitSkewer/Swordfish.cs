namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>The cat on a surfboard, with the skewer in her mouth. Whoever is on it slides down to her nose, each in his own way, and gets a coat of the wave.</summary>
sealed class Swordfish : Thing
{
    const float Tip = 712, First = 190, Step = 83, Nose = -50, Small = 0.7f;        // along the skewer, from the middle of her
    static readonly Vector2 home = new(-265, -140);
    /// <summary>What the wave is made of, once so many are speared.</summary>
    static readonly Palette[] flavours =
        [Palette.Chocolate, Palette.Maple, Palette.Rose, Palette.Pistachio, Palette.Vanilla, Palette.Lilac, Palette.Coral, Palette.Chocolate];
    /// <summary>How far down each is by then, from 0 to 1: nobody slides like the other, and each cries "whee" in a voice of its own.</summary>
    static readonly Dictionary<Picture, (Func<float, float> Way, float Voice)> riders = new()
    {
        [Sweets.Strawberry] = (static part => part * part, 1.3f),
        [Sweets.Orange] = (static part => part + 0.3f * MathF.Sin(2 * MathF.Tau * part) * (1 - part), 0.9f),         // too round: it rolls back up, twice
        [Sweets.KiwiHalf] = (static part => part < 0.6f ? 0.45f * Ease.Out(part / 0.6f) : 0.45f + 0.55f * MathF.Pow((part - 0.6f) / 0.4f, 3), 0.6f),       // falls asleep half-way
        [Sweets.Plum] = (static part => MathF.Pow(part, 5), 0.7f),           // dares not, dares not, dares
        [Sweets.Peach] = (static part => (MathF.Floor(6 * part) + Ease.InOut(6 * part % 1)) / 6, 1),      // step by step
        [Sweets.LimeSlice] = (Ease.Out, 1.6f),
        [Sweets.Raspberry] = (static part => part + 0.08f * MathF.Sin(5 * MathF.Tau * part), 1.8f),       // trembles
        [Sweets.LemonSlice] = (static part => 0.5f - 0.5f * MathF.Cos(MathF.PI * part), 1.5f),
    };
    readonly Character cat;
    readonly Thing skewer;
    readonly List<Image> pile = [];

    public Swordfish(Thing pool, Character cat) : base(pool, -1500, home.Y, order: 60)
    {
        this.cat = cat;
        _ = new Image(this, Pictures.Surfboard, 10, -178, 510, order: 1) { LetsPressesThrough = true };
        skewer = new(this, 0, Nose, order: 2);
        _ = new Image(skewer, Pictures.Skewer, 350, 0, 34) { Turn = -90, LetsPressesThrough = true };
    }

    /// <summary>From her nose to the tip.</summary>
    public IReadOnlyList<Image> Pile => pile;
    public Palette Flavour => flavours[pile.Count];

    public async Task SwimIn()
    {
        cat.PutOn(this, 0, 10);
        (cat.IsVisible, cat.Order, cat.Scale) = (true, 0, new(0.72f));
        Play(Effects.Splash);
        await MoveTo(home, 0.6f, ease: Ease.Back).Yields();
    }

    /// <summary>As fast as an arrow, until the tip is there. She keeps to her lane, and hides nobody: only the skewer leans.</summary>
    public async Task Chase(Vector2 prey)
    {
        var side = prey.X < 0 ? -1 : 1;
        Play(Effects.WhooshOut, speed: 1.3f);
        var lean = MathF.Asin((prey.Y - home.Y - Nose) / Tip);
        skewer.TurnTo(side > 0 ? float.RadiansToDegrees(lean) : 180 - float.RadiansToDegrees(lean), 0.28f);
        await MoveTo(new Vector2(prey.X - side * Tip * MathF.Cos(lean), home.Y), 0.28f, ease: Ease.In).Yields();
    }

    public void Wait()
    {
        skewer.TurnTo(0, 0.3f);
        MoveTo(home, 0.5f, ease: Ease.InOut);
    }

    /// <summary>Whee, bump, and the whole pile hops.</summary>
    public async Task Spear(Image fruit)
    {
        var (slot, (along, voice)) = (First + Step * pile.Count, riders[fruit.Picture]);
        var coat = new Dipped(fruit.Picture, Flavour, Pictures.Coat, pile.Count % 2 == 0 ? Pictures.Sprinkles : Pictures.Drizzle);
        pile.Add(fruit);
        fruit.PutOn(skewer);
        (fruit.Order, fruit.IsOnTop, fruit.LetsPressesThrough) = (pile.Count, false, true);
        Play(Effects.Thwip);
        Play(Effects.Whee, speed: voice);
        fruit.ScaleTo(Small, 0.15f);
        Alongside(Dip(fruit, coat));
        await fruit.ApproachTo(new(slot, 0), part => new((1 - along(part)) * (Tip - slot), 0), 0.8f).Yields();
        if (!pile.Contains(fruit)) return;           // taken back meanwhile
        Play(Effects.Boing, speed: 0.7f + 0.1f * pile.Count);
        cat.Squash(0.06f + 0.02f * pile.Count);
        foreach (var (i, one) in pile.ToArray().Index()) one.Hop(26 + 8 * i, 0.4f);
        if (pile.Count == Glass.Room) Somersault();
        else Hop(16 * pile.Count, 0.5f);
    }

    /// <summary>It rises to his middle.</summary>
    static async Task Dip(Image fruit, Picture look)
    {
        var coat = new Image(fruit, look, width: fruit.Width) { Fill = 0, IsSoft = true, LetsPressesThrough = true };
        try { await coat.FillTo(1, 0.6f); }
        finally
        {
            fruit.Picture = look;                    // also if the child leads on meanwhile
            coat.Remove();
        }
    }

    /// <summary>The skewer is full. Once all the way round, with everybody on it!</summary>
    void Somersault()
    {
        const float seconds = 0.9f;
        Play(Effects.Whee, speed: 0.8f);
        Hop(330, seconds);
        Turn = 360;
        TurnTo(0, seconds, ease: Ease.InOut);
    }

    public void GiveBack(Image fruit) => pile.Remove(fruit);

    /// <summary>Up it flies, with everybody on it.</summary>
    public async Task Throw()
    {
        Play(Effects.Whee);
        cat.Cheer();
        skewer.TurnTo(90, 0.35f);
        await skewer.MoveTo(0, 1300, 0.4f, ease: Ease.In);
    }
}
