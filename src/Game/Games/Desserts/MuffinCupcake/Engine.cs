namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Puffs harder the faster it goes.</summary>
sealed class Engine : Image
{
    static readonly Vector2 hindWheels = new(-70, -75);
    readonly Particles steam;
    readonly Vector2 home;
    float before, way;

    public Engine(Thing train, float x, float y) : base(train, Pictures.Engine, x, y, 262, order: 2) =>
        (steam, home) = (new(this, Sprays.Steam with { Life = (0.4f, 0.7f) }, 92, 120, order: -3), new(x, y));

    public void Whistle()
    {
        Play(Effects.Whistle);
        steam.Burst(8);
        Squash();
    }

    /// <summary>Somebody rides it like a horse.</summary>
    /// <param name="seat">The roof of its cab, or its funnel: then each puff lifts him.</param>
    public void Mount(Character rider, Vector2 seat, float size)
    {
        rider.PutOn(this, seat.X, seat.Y + 200 * size);
        (rider.Order, rider.Scale, rider.IsVisible) = (-1, new(size), true);
    }

    /// <summary>Stands up on its hind wheels like a horse, so many degrees, or comes down again.</summary>
    public void Rear(float degrees)
    {
        var ease = degrees > 0 ? Ease.Back : Ease.Bounce;
        TurnTo(degrees, 0.4f, ease: ease);
        MoveTo(home + hindWheels - Vector2.Transform(hindWheels, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees))), 0.4f, ease: ease);
    }

    protected override void Advance(float seconds)
    {
        way += MathF.Abs(Place.X - before);
        before = Place.X;
        if (way < 85) return;
        way = 0;
        steam.Burst(2);
        foreach (var rider in Children.OfType<Character>()) rider.Hop(35, 0.25f);
        Play(Effects.KnockOnce, speed: 0.6f);
    }
}
