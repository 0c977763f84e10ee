namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>It flies to the finger and does all the work: a magician touches nothing. Wherever it is called to, there are stars.</summary>
sealed class Wand : Thing
{
    readonly Particles stars;
    bool isCalled;

    public Wand(Panel panel, float x, float y) : base(panel, x, y, order: 8)
    {
        _ = new Image(this, Pictures.Wand, 104, -60, 280) { Turn = 150 };
        _ = new Image(this, Interface.StarYellow, width: 74);
        _ = new Follower(this, Vector2.Zero);
        stars = new(this, Sprays.Stars);
    }

    protected override void Advance(float seconds)
    {
        var isDown = Scene.Loop.Pointer.IsDown;
        if (isDown && !isCalled) stars.Burst(5);
        isCalled = isDown;
    }
}
