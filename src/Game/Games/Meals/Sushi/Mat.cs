namespace Pipkin.Games.Meals.Sushi;

/// <summary>A bamboo mat with seaweed on it. Rolled up from its front edge, it takes with it all that lies there.</summary>
sealed class Mat : Thing
{
    const float Wide = 840, Flat = 0.84f, Back = 180, Front = -180, Pulled = 110, Above = 400, Slats = 24, Seconds = 1.2f;
    readonly Crop flat;
    readonly Image tube, roll;
    float part;

    public Mat(Thing parent, float x, float y) : base(parent, x, y)
    {
        flat = new(this, 0, 0, Wide, Back - Front);
        Laid = new(flat) { Scale = new(1, Flat) };
        _ = new Image(Laid, Pictures.Mat, width: Wide);
        Seaweed = new(Laid, Mains.NoriSheet, 0, 0, 570) { Scale = new(1, 0.62f), Looks = [Mains.NoriSheetRice1, Mains.NoriSheetRice2, Mains.NoriSheetRice] };
        roll = new(this, Mains.SushiRoll, 0, 0, 900) { IsVisible = false };
        tube = new(this, Pictures.MatRolled, 0, Front, Wide, order: 1) { IsVisible = false };
    }

    /// <summary>All that lies on it, and is rolled up.</summary>
    public Thing Laid { get; }
    public Food Seaweed { get; }
    public override Vector2 Extent => new(Wide / 2, Back);

    /// <summary>How far it will be rolled up, from 0 to 1.</summary>
    public float Goal { get; set; }

    /// <summary>The mat comes back, and leaves the roll behind.</summary>
    public async Task Open()
    {
        foreach (var thing in Laid.Children.Skip(1)) thing.IsVisible = false;
        roll.IsVisible = true;
        Goal = 0;
        await Until(() => part == 0);
        await roll.Squash(0.2f);
    }

    // However far it is rolled up, all its place answers.
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), Extent + new Vector2(margin));

    // What the tube has passed is in it, and what is left is pulled towards it.
    protected override void Advance(float seconds)
    {
        var before = part;
        part += Math.Clamp(Goal - part, -2 * seconds / Seconds, seconds / Seconds);
        if ((int)(part * Slats) > (int)(before * Slats)) Play(Effects.Tick, speed: 0.8f + 0.5f * part);
        var y = Front * (1 - part);
        (tube.IsVisible, tube.Position, tube.Scale) = (part > 0, new(0, y), new(1, 0.5f + 0.6f * part));
        flat.Size = new(Wide + 200, Back + Above - y);
        flat.Position = new(0, (Back + Above + y) / 2);
        Laid.Position = -flat.Position - new Vector2(0, Pulled * part);
    }
}
