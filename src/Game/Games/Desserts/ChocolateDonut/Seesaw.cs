namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>
/// A plank over a rolling pin. The piglet jumps on its left end, and what stands on the right one flies. Whatever comes to stand there next
/// sends him back behind the counter.
/// </summary>
sealed class Seesaw : Thing
{
    const float Slope = 14, Surface = 20, Wide = 760, Small = 0.72f, Legs = 68;
    static readonly Vector2 counter = new(-400, 150);
    readonly Character piglet;
    readonly Image legs;

    public Seesaw(Thing parent, float x, float y, Character piglet) : base(parent, x, y, order: 1)
    {
        this.piglet = piglet;
        _ = new Item(this, Pictures.PinEnd, 0, -88, 140);
        Plank = new(this, Pictures.Plank, width: Wide, order: 2) { Turn = Slope };
        legs = new(piglet, Pictures.Legs, 0, -260, 2 * piglet.Extent.X, order: -2) { IsVisible = false };
        piglet.Position = counter;
    }

    /// <summary>What stands on it goes up and down with it.</summary>
    public Image Plank { get; }
    public override Vector2 Extent => Plank.Extent;

    /// <summary>How high something is that stands there on this foot.</summary>
    public static float Standing(float foot) => Surface + foot;

    /// <summary>Down with the piglet, and up with what stands there. He stays on it, and jumps again from there.</summary>
    public async Task JumpOn()
    {
        Play(Effects.Whee);
        var isOn = legs.IsVisible;
        legs.IsVisible = true;
        piglet.PutOn(Plank);
        piglet.Order = 1;
        piglet.ScaleTo(Small, 0.4f);
        if (isOn) Plank.TurnTo(-Slope, 0.15f);
        await piglet.JumpTo(new(-0.36f * Wide, Standing(Small * (piglet.Extent.X * 1.29f + Legs))), isOn ? 150 : 260, isOn ? 0.3f : 0.4f);
        Play(Effects.Boing);
        piglet.Squash(0.2f);
        await Plank.TurnTo(Slope, 0.1f, ease: Ease.In);
    }

    /// <summary>Something has come to stand on the right end.</summary>
    /// <param name="height">How high the piglet flies for it.</param>
    public async Task Tip(float height)
    {
        Play(Effects.DropPlate);
        Plank.TurnTo(-Slope, 0.12f, ease: Ease.In);
        if (!legs.IsVisible) return;                 // he hasn't jumped yet
        piglet.PutOn(Scene);
        (piglet.Order, piglet.IsOnItsFeet) = (Layers.Friends, false);
        var seconds = Flight(height);
        piglet.ScaleTo(1, seconds);
        await piglet.JumpTo(counter, height, seconds, turn: 720);
        (piglet.IsOnItsFeet, piglet.Turn, legs.IsVisible) = (true, 0, false);
        piglet.Squash(0.15f);
    }

    /// <summary>What flies higher is longer in the air.</summary>
    public static float Flight(float height) => 0.045f * MathF.Sqrt(height);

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
