namespace Pipkin.Games.Meals.Sushi;

/// <summary>A bamboo mat with seaweed on it. Rolled up from its front edge, it takes with it all that lies there.</summary>
sealed class Mat : Thing
{
    const float Wide = 840, Flat = 0.84f, Back = 180, Front = -180, Last = 110, Above = 400, Slats = 24;
    readonly Crop flat;
    readonly Image tube, roll;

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

    float Part => (tube.Position.Y - Front) / (Last - Front);

    /// <summary>Rolls it up to this part, tighter and fatter.</summary>
    public void RollUp(float part)
    {
        if ((int)(part * Slats) > (int)(Part * Slats)) Scene.Speaker.Play(Effects.Tick, speed: 0.8f + 0.5f * part);
        (tube.IsVisible, tube.Position) = (true, new(0, float.Lerp(Front, Last, part)));
    }

    /// <summary>The mat comes back, and leaves the roll behind.</summary>
    public async Task Open()
    {
        foreach (var thing in Laid.Children.Skip(1)) thing.IsVisible = false;
        roll.IsVisible = true;
        await tube.MoveTo(0, Front, 0.6f);
        tube.IsVisible = false;
        await roll.Squash(0.2f);
    }

    // However far it is rolled up, all its place answers.
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), Extent + new Vector2(margin));

    // What the tube has passed is in it.
    protected override void Advance(float seconds)
    {
        var y = tube.Position.Y;
        flat.Size = new(Wide + 200, Back + Above - y);
        flat.Position = new(0, (Back + Above + y) / 2);
        Laid.Position = -flat.Position;
        tube.Scale = new(1, 0.5f + 0.6f * Part);
    }
}
