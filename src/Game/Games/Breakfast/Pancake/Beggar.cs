namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// The piglet is hungry before anything is done. He peeps over the counter, and holds up a plate that is always in the wrong place.
/// </summary>
sealed class Beggar : Thing
{
    const float Low = -700, Sad = -345, High = -168;             // in his hideout
    static readonly Picture plate = Vessels.PlateYellow;
    static readonly Picture[] crockery = [plate, new Collage("two plates", new(210, 150), (plate, 0, 0, 210), (Vessels.PlateCoral, 0, 24, 210)), Ware.BowlRed.Whole];
    readonly PancakeGame game;
    readonly Character face;
    readonly Image held;

    public Beggar(PancakeGame game) : base(new Hideout(game), 0, Low)
    {
        this.game = game;
        Scale = new(1.3f);
        new Band(this, Faces.Piglet.Cloth, 66, order: -1).Lie(new(30, -360), new(-10, -160), new(0, -30));
        _ = new Image(this, Faces.Piglet.OpenPaw, width: 113);
        face = new(this, Faces.Piglet, -205, 35, 255, order: -2);
        held = new(this, plate, 0, 72, 210, order: 1);
    }

    /// <param name="pancakes">With each that he has hoped for he holds up something larger.</param>
    public Task Hope(float x, int pancakes = 0)
    {
        held.Picture = crockery[pancakes];
        held.Squash(0.2f);
        return Rise(x);
    }

    /// <summary>It flies past him, of course. Only his eyes still look over the counter.</summary>
    public async Task Despair()
    {
        face.OpenMouth(0.8f);
        await Hop(60, 0.7f);
        game.Play(Effects.Sigh);
        await MoveTo(Position.X, Sad, 0.8f, ease: Ease.InOut);
    }

    Motion Rise(float x)
    {
        if (Position.Y < Sad) Position = new(x, Low);
        return MoveTo(x, High, 0.4f, ease: Ease.Back);
    }
}
