namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The night behind the window. For everything good on the croissants it gets a star.</summary>
sealed class Sky : Thing
{
    // Where no tray hides them.
    static readonly Vector2[] places = [new(-160, 285), new(160, 285), new(-262, 235), new(262, 238), new(-150, 215), new(345, 240), new(-345, 225)];
    static readonly float[] tune = [1, 1.125f, 1.25f, 1.5f, 1.67f, 2, 2.25f];
    readonly List<Image> stars = [];

    public Sky(Thing bakery) : base(bakery, order: Layers.Backdrop + 1) => Moon = new(new Crop(this, 0, 304, 418, 312));

    public Moon Moon { get; }
    public int Stars => stars.Count;
    public bool IsFull => Stars == places.Length;

    /// <summary>It rises from the dish, and stays up there.</summary>
    public async Task Light(Thing dish)
    {
        var (place, speed) = (places[stars.Count], tune[stars.Count]);
        var star = new Image(this, Interface.StarYellow, width: 54) { Position = ToLocal(dish.Place), IsOnTop = true };
        stars.Add(star);
        Scene.Speaker.Play(Effects.WhooshOut, speed: speed);
        await star.JumpTo(place, 120, 0.9f, turn: 720);
        star.IsOnTop = false;
        Scene.Speaker.Play(Effects.Chime, speed: speed);
        await star.Squash(0.3f, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < stars.Count; i++) stars[i].Opacity = 0.92f + 0.08f * MathF.Sin(Scene.Clock.Now * 3 + 2 * i);
    }
}
