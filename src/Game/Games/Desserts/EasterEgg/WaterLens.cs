namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>Water in a round glass: whoever hides behind it is seen twice as large, and looks at what swims in it.</summary>
sealed class WaterLens : Mask
{
    const float Larger = 2;
    readonly Character somebody;
    readonly Thing swimmer;
    readonly Image face, pupils;

    public WaterLens(Vessel glass, Character somebody, Thing swimmer) : base(glass.Inside, Vessels.BowlFill, width: 0.98f * glass.Width, order: 1)
    {
        (this.somebody, this.swimmer, LetsPressesThrough, Opacity) = (somebody, swimmer, true, 0.85f);
        face = new(this, Faces.Rabbit.Idle, width: Larger * 2 * somebody.Extent.X) { LetsPressesThrough = true };
        pupils = new(face, Faces.Rabbit.IdleGaze, width: face.Width) { LetsPressesThrough = true };
    }

    protected override void Advance(float seconds)
    {
        face.Position = ToLocal(somebody.Place) * new Vector2(Larger, 1.5f) - new Vector2(0, 240);
        pupils.Position = 18 * Vector2.Normalize(face.ToLocal(swimmer.Place) - new Vector2(0, 90));
    }
}
