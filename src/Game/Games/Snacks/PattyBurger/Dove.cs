namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Other magicians have white doves. These are small burgers, and just as fond of flying.</summary>
sealed class Dove : Thing
{
    float up;                                        // how long it has been there

    public Dove(Thing sky, Vector2 hat) : base(sky, hat.X, hat.Y, order: 3)
    {
        _ = new Image(this, Pictures.BurgerDove, width: 265);
        Scale = new(0.2f);
    }

    public async Task Fly(Vector2 place)
    {
        Play(Effects.Whee, speed: 1.3f);
        ScaleTo(1, 0.5f);
        await JumpTo(place, 180, 0.6f);
        up = Scene.Clock.Now;
    }

    // Up and down with its wings.
    protected override void Advance(float seconds)
    {
        if (up > 0) Scale = new(1, 1 - 0.1f * MathF.Sin(11 * (Scene.Clock.Now - up)));
    }
}
