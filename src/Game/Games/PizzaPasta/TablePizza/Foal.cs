namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Head, legs and tail for whatever stands on a table: a tin, a bowl.</summary>
sealed class Foal : Thing
{
    readonly Image head;
    readonly Image[] legs;

    /// <param name="half">From the middle of the body to its right end and to its foot.</param>
    /// <param name="size">How wide its head is.</param>
    public Foal(Thing body, Palette mane, Vector2 half, float size) : base(body, order: -3)
    {
        legs = [.. ((float[])[-0.8f, -0.45f, 0.45f, 0.8f]).Select(x => Part(Pony.Leg(mane), x * half.X, -1.15f * half.Y, 0.38f * size, order: -2))];
        head = Part(Pony.Head(mane), half.X + 0.08f * size, 0.85f * size, size);
        Part(Interface.Shadow, 0, legs[0].Position.Y - legs[0].Extent.Y, 2.3f * half.X, order: -3);
        Part(Pony.Tail(mane), -half.X - 0.43f * size, 0.19f * size, 0.8f * size);
    }

    Image Part(Picture picture, float x, float y, float width, int order = -1) => new(this, picture, x, y, width, order) { LetsPressesThrough = true };

    /// <summary>Flat on its belly, with its legs on either side.</summary>
    public void Sprawl()
    {
        foreach (var (i, leg) in legs.Index()) leg.TurnTo(i < 2 ? -70 : 70, 0.15f);
    }

    public Task Trot(int steps, float beat) => Pony.Trot(Parent!, head, legs, steps, beat);
}
