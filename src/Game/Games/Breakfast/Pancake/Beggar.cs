namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// The piglet is hungry before anything is done. He peeps over the counter, and holds up a plate that is always in the wrong place. In the end, when
/// he doesn't look any more, something falls onto it.
/// </summary>
sealed class Beggar : Thing
{
    const float Low = -600, High = -258;             // in his hideout
    static readonly Picture plate = Vessels.PlateYellow;
    static readonly Picture[] crockery = [plate, new Collage("two plates", new(210, 150), (plate, 0, 0, 210), (Vessels.PlateCoral, 0, 24, 210)), Ware.BowlRed.Whole];
    readonly PancakeGame game;
    readonly Character face;
    readonly Image held;
    bool isBusy;

    public Beggar(PancakeGame game) : base(new Hideout(game), 0, Low)
    {
        this.game = game;
        new Band(this, Faces.Piglet.Cloth, 66, order: -1).Lie(new(30, -360), new(-10, -160), new(0, -30));
        _ = new Image(this, Faces.Piglet.OpenPaw, width: 113);
        face = new(this, Faces.Piglet, -165, 45, 255, order: -2);
        held = new(this, plate, 0, 72, 210, order: 1);
    }

    /// <param name="pancakes">With each that he has hoped for he holds up something larger.</param>
    public Task Hope(float x, int pancakes = 0)
    {
        held.Picture = crockery[pancakes];
        return Rise(x);
    }

    /// <summary>It flies past him, of course.</summary>
    public async Task Despair()
    {
        face.OpenMouth(0.8f);
        await Hop(60, 0.7f);
        game.Play(Effects.Sigh);
        await MoveTo(Position.X, Low, 0.8f, ease: Ease.InOut);
    }

    /// <summary>A strawberry hops off the pancakes. He leans to meet it, a hand's breadth short: off the rim, and back it goes. The stack never hides him.</summary>
    public async Task Miss(Thing table, Vector2 from)
    {
        const float x = 590, rim = 490, seconds = 0.5f;
        if (isBusy) return;
        isBusy = true;
        if (Position.Y < High)
        {
            held.Picture = plate;
            await Rise(x);
        }
        var berry = new Image(table, Sweets.Strawberry, from.X, from.Y, 74, order: 1) { LetsPressesThrough = true };
        SlideTo(rim + 75, seconds);
        await berry.JumpTo(new(rim, 60), 170, seconds, turn: 360);
        game.Play(Effects.GlassRing);
        Wobble(12);
        await berry.JumpTo(from, 120, seconds, turn: 0).AndGone();
        await SlideTo(x);
        isBusy = false;
    }

    public Vector2 Mouth => face.Mouth;

    /// <summary>What is knocked off the pancakes isn't lost.</summary>
    public Task Munch(Thing treat)
    {
        treat.Remove();
        return face.Munch();
    }

    /// <summary>At last! Down with it, a smack behind the counter, and there is the empty plate again.</summary>
    public async Task Eat(Thing treat)
    {
        await Until(() => !isBusy);
        isBusy = true;
        treat.PutOn(this);
        treat.ScaleTo(0.6f, 0.2f);
        await treat.JumpTo(new(0, 110), 60, 0.25f);
        game.Play(Effects.GlassRing);
        await MoveTo(Position.X, Low, 0.3f, ease: Ease.In);
        treat.Remove();
        game.Play(Effects.Gulp);
        await After(0.3f);
        game.Play(Effects.Burp);
        await Rise(Position.X);
        isBusy = false;
    }

    Motion Rise(float x)
    {
        Position = new(x, Low);
        return MoveTo(x, High, 0.4f, ease: Ease.Back);
    }
}
