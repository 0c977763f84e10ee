namespace Pipkin.Kit;

/// <summary>A soft bottle takes a deep breath, swells, wriggles, and squirts to and fro. The sauce appears behind its tip.</summary>
public static class Squirting
{
    const float Height = 380, Size = 1.7f, Tilt = 160, Seconds = 1.05f;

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
        public async Task SquirtOnto(Layer layer, Sauce sauce, Sound noise)
        {
            await bottle.BreatheIn(layer.Place + new Vector2(0, Height));
            var trail = new Smear(layer.Parent!, layer.Spot.X, layer.Spot.Y, thickness: 0.14f * layer.Room, layer.Order);
            _ = new Image(trail, sauce.Drizzle, width: layer.Room);
            var places = way.Select(place => bottle.Parent!.ToLocal(trail.ToScene(layer.Room * place))).ToArray();
            var tip = new Tip(bottle);
            await bottle.Reach(trail.ToScene(layer.Room * way[0]), tip.Position * bottle.Scale, Tilt, 0.25f);
            tip.Trail = trail;
            bottle.Scene.Speaker.Play(noise);
            Alongside(bottle.ScaleTo(Size * new Vector2(0.75f, 0.95f), Seconds));
            Alongside(bottle.Wobble(5, Seconds));
            var toBottle = bottle.Position - places[0];
            await bottle.MoveAlong([.. places.Select(place => place + toBottle)], Seconds, ease: Ease.Linear);
            layer.Keep(sauce.Drizzle);
            trail.Remove();
            tip.Remove();
            Alongside(bottle.ScaleTo(Size, 0.3f, ease: Ease.Back));
            await bottle.TurnTo(0, 0.3f);
        }

        async Task BreatheIn(Vector2 place)
        {
            Alongside(bottle.ScaleTo(Size, 0.3f));
            await bottle.MoveToPlace(place, 0.3f);
            bottle.Scene.Speaker.Play(Effects.DeepBreath);
            await bottle.ScaleTo(Size * new Vector2(1.45f, 1.15f), 0.65f, ease: Ease.InOut);
            await bottle.Shake(12, 0.25f);
        }
    }

    /// <summary>The end from which the sauce runs.</summary>
    sealed class Tip(Image bottle) : Thing(bottle, 0, bottle.Height / 2)
    {
        public Smear? Trail { get; set; }
        protected override void Advance(float seconds) => Trail?.Touch(Place);
    }
}
