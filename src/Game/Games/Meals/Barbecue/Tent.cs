namespace Pipkin.Games.Meals.Barbecue;

/// <summary>So much heat! Small and far away, somebody sits in his own little tent and fans himself with a leaf.</summary>
sealed class Tent : Thing
{
    const float Wide = 640, Size = 0.86f;
    readonly Character camper;

    public Tent(Thing camp, Character camper, float x, float y) : base(camp, x, y)
    {
        this.camper = camper;
        _ = new Image(this, Pictures.Tent, width: Wide);
        camper.PutOn(this, 0, -65);
        (camper.Order, camper.Turn, camper.Scale) = (1, 0, new(Size));
        _ = new Image(this, Pictures.Mat, 0, -250, 440, order: 2);           // he ends behind it
        _ = new Image(camper.Right.Paw, Vegetables.LettuceLeaf, 10, 105, 190, order: -1) { Turn = 180, LetsPressesThrough = true };
    }

    protected override void Advance(float seconds) => camper.Right.Lift(205 + 22 * MathF.Sin(9 * Scene.Clock.Now), 10);
}
