namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>It is at home in the sky. As long as the stove is on it sits in there, and cooks.</summary>
sealed class Sun : Image
{
    const float Wide = 240;
    static readonly Vector2 sky = new(-10, 385);
    readonly Sky place;
    Stove? stove;

    public Sun(Game game) : base(game, Pictures.Sun, sky.X, sky.Y, Wide, Layers.Backdrop + 2) => place = new(game);

    /// <summary>Carried into it, the sun makes fire.</summary>
    public Invitation<Thing> Lights(Stove stove)
    {
        this.stove = stove;
        return this.DroppedOn(stove).ShownAtOnce();
    }

    /// <summary>Back where it belongs.</summary>
    public Invitation<Thing> Rises() => this.DroppedOn(place);

    protected override void Advance(float seconds)
    {
        if (Scene.Loop.Pointer.Held == this) return;
        var burns = stove is { IsOn: true, IsGone: false };
        var (goal, size) = burns ? (Parent!.ToLocal(stove!.Switch.Place), 0.6f) : (sky, 1);
        (Home, IsOnTop) = (null, burns);
        Position = Vector2.Lerp(Position, goal, Ease.Follow(9 * seconds));
        Scale = new(float.Lerp(Scale.X, size, Ease.Follow(9 * seconds)));
        Turn = burns ? Turn + 60 * seconds : 9 * MathF.Sin(Scene.Clock.Now);
    }

    /// <summary>It may be let go anywhere up there.</summary>
    sealed class Sky(Game game) : Thing(game, sky.X, sky.Y, Layers.Backdrop + 1)
    {
        public override Vector2 Extent => new(700, 230);
        protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < Extent.X && MathF.Abs(local.Y) < Extent.Y;
    }
}
