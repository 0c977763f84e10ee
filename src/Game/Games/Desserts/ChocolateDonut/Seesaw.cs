namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>
/// The seesaw of the playground. The piglet comes down on its left end, and what stands on the right one flies. Whatever comes to stand there next
/// throws him up.
/// </summary>
sealed class Seesaw : Thing
{
    const float Slope = 14, Surface = 20, Wide = 760, Small = 0.62f, Legs = 68;
    readonly Character piglet;
    readonly Image legs;

    public Seesaw(Thing parent, float x, float y, Character piglet) : base(parent, x, y, order: 1)
    {
        Scale = new(1.32f);
        this.piglet = piglet;
        _ = new Item(this, Pictures.Stand, 0, -84, 170);
        Plank = new(this, Pictures.Plank, width: Wide, order: 2) { Turn = Slope };
        legs = new(piglet, Pictures.Legs, 0, -260, 2 * piglet.Extent.X, order: -2) { IsVisible = false };
        piglet.Position = new(-400, 150);
    }

    /// <summary>What stands on it goes up and down with it.</summary>
    public Image Plank { get; }
    public override Vector2 Extent => Plank.Extent;

    /// <summary>How high something is that stands there on this foot.</summary>
    public static float Standing(float foot) => Surface + foot;

    Vector2 Seat => new(-0.36f * Wide, Standing(Small * (piglet.Extent.X * 1.29f + Legs)));

    /// <summary>Down with the piglet, from the counter or from wherever the child has lifted him, and up with what stands there.</summary>
    public async Task JumpOn()
    {
        const float high = 200;
        Play(Effects.Whee);
        (piglet.Order, piglet.IsOnItsFeet, legs.IsVisible) = (1, false, true);
        piglet.PutOn(Plank);
        piglet.ScaleTo(Small, 0.18f);
        piglet.TurnTo(0, 0.16f);
        await piglet.JumpTo(Seat, MathF.Max(10, high - (piglet.Position.Y - Seat.Y)), 0.18f);
        Play(Effects.Boing);
        piglet.Squash(0.2f);
        await Plank.TurnTo(Slope, 0.08f, ease: Ease.In);
    }

    /// <summary>Something has come to stand on the right end.</summary>
    /// <param name="height">How high the piglet flies for it.</param>
    public async Task Tip(float height)
    {
        Play(Effects.DropPlate);
        Plank.TurnTo(-Slope, 0.12f, ease: Ease.In);
        await piglet.JumpTo(Seat, height, Flight(height), turn: 720);
        piglet.Turn = 0;
        piglet.Squash(0.15f);
    }

    /// <summary>What flies higher is longer in the air.</summary>
    public static float Flight(float height) => 0.031f * MathF.Sqrt(height);

    /// <summary>The piglet stands where he always does, wherever he was flying.</summary>
    public void Clear()
    {
        legs.Remove();
        piglet.PutOn(Scene, 480, 150);
        (piglet.Order, piglet.IsOnItsFeet) = (Layers.Friends, true);
        piglet.ScaleTo(1, 0);
        piglet.TurnTo(0, 0);
    }
}
