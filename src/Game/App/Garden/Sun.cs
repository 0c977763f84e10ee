namespace Pipkin;

/// <summary>Its rays turn, and it laughs when it is tickled.</summary>
sealed class Sun : Toy
{
    const float Calm = 5, Merry = 90;
    readonly Rays rays;
    readonly Image face;
    float speed = Calm;

    public Sun(Thing garden, float x, float y) : base(garden, x, y)
    {
        _ = new Image(this, Interface.Glow, width: 760) { LetsPressesThrough = true };
        rays = new(this, 0, 0, 660) { LetsPressesThrough = true, Opacity = 0.7f };
        face = new(this, Art.Garden.Sun, width: 200);
    }

    public override async Task Answer()
    {
        (face.Picture, speed) = (Art.Garden.SunLaughing, Merry);
        Play(Effects.Giggle);
        await face.Punch(0.15f, 1.4f);
        (face.Picture, speed) = (Art.Garden.Sun, Calm);
    }

    protected override void Advance(float seconds) => rays.Turn -= speed * seconds;
}
