namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>The cat in the mirror is never of the same mood as the other one, and wears everything where it doesn't belong.</summary>
sealed class Reflection : Thing
{
    const float Wide = 250;
    readonly Character cat;
    readonly Image face;
    readonly Image[] worn;

    public Reflection(Thing mirror, Character cat, float x, float y) : base(mirror, x, y, Layers.Friends - 2)
    {
        (this.cat, LetsPressesThrough) = (cat, true);
        face = new(this, Faces.Cat.Happy, width: Wide) { LetsPressesThrough = true };
        worn = [.. Enumerable.Range(1, 3).Select(order => new Image(this, Pictures.Lips, order: order) { IsVisible = false, LetsPressesThrough = true })];
    }

    /// <summary>Of lipstick she paints herself a moustache.</summary>
    public void Paint(Picture lips) => Wear(0, lips, new(0, -38), 104, turn: 180);

    /// <summary>Powder? That must be a hat.</summary>
    public void Powder(Picture cream) => Wear(1, cream, new(0, 122), 116);

    /// <summary>And a nose.</summary>
    public void Crown(Picture fruit) => Wear(2, fruit, new(0, -14), 54);

    void Wear(int kind, Picture picture, Vector2 place, float room, float turn = 0)
    {
        var thing = worn[kind];
        (thing.Picture, thing.Width, thing.Position, thing.Turn, thing.Scale) = (picture, picture.WidthIn(room), place, turn, Vector2.One);
        Alongside(thing.PopUp());
        this.Hop(40);
    }

    protected override void Advance(float seconds) => face.Picture = cat.Face == Faces.Cat.Happy ? Faces.Cat.Blink : Faces.Cat.Happy;
}
