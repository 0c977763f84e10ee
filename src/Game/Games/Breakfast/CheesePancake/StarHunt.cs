namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Now the moon is hungry itself: it flies after the finger, with whoever sticks in its sides, and eats the stars. Each shines again elsewhere.</summary>
sealed class StarHunt : Thing
{
    const float Near = 150, Wide = 420;              // to its mouth, and how far it flies to each side
    static readonly Vector2[] places =
        [new(-380, 60), new(420, -330), new(0, -400), new(-420, -300), new(400, 90), new(170, 130), new(-190, 140), new(-60, -190), new(250, -140)];
    readonly CheesePancakeGame game;
    readonly Image[] stars;
    readonly Vector2 mouth;                          // of the moon
    int eaten;

    public StarHunt(CheesePancakeGame game, Vector2 mouth) : base(game, order: Layers.Controls - 5)
    {
        (this.game, this.mouth) = (game, mouth);
        stars = [.. places[..5].Select((place, i) => new Image(this, i % 2 == 0 ? Interface.StarYellow : Interface.StarPink, place.X, place.Y, 135) { IsVisible = false })];
        foreach (var star in stars) Alongside(star.PopUp());
    }

    protected override void Advance(float seconds)
    {
        var moon = game.Dish;
        var way = Vector2.Clamp(Scene.Loop.Pointer.Place, new(-Wide, -260), new(Wide, 240)) - moon.ToScene(mouth);
        moon.Position += 0.9f * Ease.Follow(3.5f * seconds) * way;
        moon.Turn = float.Lerp(moon.Turn, Math.Clamp(-0.05f * way.X, -16, 16), Ease.Follow(6 * seconds));
        foreach (var star in stars)
            if (star.Opacity == 1 && Vector2.Distance(star.Place, moon.ToScene(mouth)) < Near) Eat(star);
    }

    void Eat(Image star)
    {
        game.PlayNote(Effects.GlassRing, eaten % 8);
        Play(Effects.Gulp, speed: 0.8f);
        game.Celebration.Burst(star.Place, 14);
        game.Dish.Squash(0.12f, 0.4f);
        game.Pipkin.Hop(60);
        game.Guest.Hop(60);
        star.Opacity = 0;
        star.Position = Enumerable.Range(eaten++, places.Length).Select(static i => places[i % places.Length])
            .First(place => Array.TrueForAll(stars, other => other.Position != place));
        star.FadeTo(1, 0.3f, delay: 1.2f);
    }
}
