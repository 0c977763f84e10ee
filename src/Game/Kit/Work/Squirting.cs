namespace Pipkin.Kit;

/// <summary>How sauce lies on something, and how a bottle is led to draw it.</summary>
/// <param name="Way">In parts of the picture's width from its middle.</param>
/// <param name="Wide">How wide the sauce is there, in the same parts.</param>
public sealed record Squiggle(Picture Picture, Vector2[] Way, float Wide)
{
    /// <summary>Where the bottle breathes in, seen from there, and by how many degrees it is turned then: from above, unless that hides something.</summary>
    public (Vector2 Place, float Turn) Bottle { get; init; } = (new(0, 380), 160);
}

/// <summary>A soft bottle takes a deep breath, swells, wriggles, and squirts to and fro. The sauce appears behind its tip.</summary>
public static class Squirting
{
    const float Size = 1.7f, Seconds = 0.8f;

    // The middle of a drizzle from its left end to its right, in parts of its width.
    static readonly Vector2[] way =
    [
        new(-0.41f, 0.08f), new(-0.33f, 0.11f), new(-0.3f, 0.01f), new(-0.28f, -0.09f), new(-0.25f, -0.12f), new(-0.2f, -0.03f),
        new(-0.16f, 0.09f), new(-0.1f, 0.1f), new(-0.07f, 0.01f), new(-0.05f, -0.09f), new(-0.01f, -0.12f), new(0.03f, -0.03f),
        new(0.08f, 0.09f), new(0.14f, 0.1f), new(0.17f, 0.01f), new(0.18f, -0.09f), new(0.22f, -0.12f), new(0.27f, -0.03f),
        new(0.32f, 0.09f), new(0.37f, 0.11f), new(0.42f, 0.08f),
    ];

    extension(Image bottle)
    {
        /// <param name="squiggle">If it isn't simply to and fro.</param>
        public async Task SquirtOnto(Layer layer, Sauce sauce, Sound noise, Squiggle? squiggle = null)
        {
            squiggle ??= new(sauce.Drizzle, way, 0.14f);
            await bottle.BreatheIn(layer.Place, squiggle.Bottle.Place);
            var trail = new Smear(layer.Parent!, layer.Spot.X, layer.Spot.Y, thickness: squiggle.Wide * layer.Room, layer.Order);
            _ = new Image(trail, squiggle.Picture, width: layer.Room);
            var places = squiggle.Way.Select(place => bottle.Parent!.ToLocal(trail.ToScene(layer.Room * place))).ToArray();
            var tip = new Tip(bottle);
            await bottle.Reach(trail.ToScene(layer.Room * squiggle.Way[0]), tip.Position * bottle.Scale, squiggle.Bottle.Turn, 0.2f);
            tip.Trail = trail;
            bottle.Play(noise);
            bottle.ScaleTo(Size * new Vector2(0.75f, 0.95f), Seconds);
            bottle.Wobble(5, Seconds);
            var toBottle = bottle.Position - places[0];
            await bottle.MoveAlong([.. places.Select(place => place + toBottle)], Seconds, ease: Ease.Linear);
            layer.Keep(squiggle.Picture);
            trail.Remove();
            tip.Remove();
            bottle.ScaleTo(Size, 0.3f, ease: Ease.Back);
            bottle.TurnTo(0, 0.3f);
        }

        /// <summary>Beside its goal, or where the child has brought it.</summary>
        async Task BreatheIn(Vector2 goal, Vector2 beside)
        {
            bottle.ScaleTo(Size, 0.2f);
            if (Vector2.Distance(bottle.Place, goal) > beside.Length()) await bottle.MoveToPlace(goal + beside, 0.3f);
            bottle.Play(Effects.DeepBreath);
            await bottle.ScaleTo(Size * new Vector2(1.45f, 1.15f), 0.25f, ease: Ease.InOut);
            await bottle.Shake(12, 0.12f);
        }
    }

    /// <summary>The end from which the sauce runs.</summary>
    sealed class Tip(Image bottle) : Thing(bottle, 0, bottle.Height / 2)
    {
        public Smear? Trail { get; set; }
        protected override void Advance(float seconds) => Trail?.Touch(Place);
    }
}
