namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The night behind the window. For everything good on the croissants it gets a star.</summary>
sealed class Sky : Thing
{
    // Where no tray hides them.
    static readonly Vector2[] places = [new(-160, 285), new(160, 285), new(-262, 235), new(262, 238), new(-150, 215), new(345, 240), new(-345, 225)];
    readonly List<Image> stars = [];

    public Sky(Thing wall) : base(wall, order: 1) => Moon = new(Window = new(this, 0, 304, 418, 312));

    public Crop Window { get; }
    public Moon Moon { get; }
    public int Stars => stars.Count;
    public bool IsFull => Stars == places.Length;

    /// <summary>It rises from the dish, and stays up there.</summary>
    public async Task Light(Thing dish)
    {
        var number = stars.Count;
        var star = new Image(this, Interface.StarYellow, width: 54) { Position = ToLocal(dish.Place), IsOnTop = true };
        stars.Add(star);
        Play(Effects.WhooshOut);
        await star.JumpTo(places[number], 120, 0.9f, turn: 720);
        star.IsOnTop = false;
        Scene.PlayNote(Effects.Chime, number);
        await star.Squash(0.3f, 0.5f);
    }

    /// <summary>The stars go out, and it is light.</summary>
    public void Dawn()
    {
        foreach (var star in stars) star.FadeTo(0);
        new Image(this, Pictures.Dawn, 18, 300, 836, order: -1) { Opacity = 0 }.FadeTo(1, 1.2f);
    }
}
