namespace Pipkin.Games.Meals.Sushi;

/// <summary>The panda has always wanted to be a sushi. Now he rolls himself up in rice and seaweed.</summary>
sealed class PandaRoll : Thing
{
    const float Turns = 2, Tight = 0.7f, Radius = 287, Counter = -60, Seconds = 1.2f;
    static readonly (float X, float Y)[] spots = [(-122, 118), (122, 118), (0, 150), (0, 12)];
    readonly Character panda;
    readonly Image[] wrap;
    float part, size, height;

    public PandaRoll(Character panda) : base(panda)
    {
        this.panda = panda;
        wrap = [new(panda, Pictures.PandaRoll, width: 2 * Radius, order: -1), new(panda, Pictures.PandaRollFront, width: 2 * Radius, order: 2)];
        foreach (var image in wrap) (image.IsVisible, image.LetsPressesThrough) = (false, true);
        Toppings = [.. spots.Select((spot, i) => new Layer(panda, spot.X, spot.Y, i == 3 ? 70 : 120, order: 3) { LetsPressesThrough = true })];
    }

    /// <summary>An ear for each, the top of his head, and his nose.</summary>
    public Layer[] Toppings { get; }

    /// <summary>How far he will be rolled up, from 0 to 1.</summary>
    public float Goal { get; set; }

    public async Task RollUp()
    {
        Scene.Speaker.Play(Effects.Whee);
        Goal = 1;
        await Until(() => part == 1);
        panda.Cheer(2);
    }

    public async Task Unroll()
    {
        Scene.Speaker.Play(Effects.Boing);
        Goal = 0;
        await Until(() => part == 0);
        await panda.Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        if (part == Goal) return;
        if (part == 0) (size, height) = (panda.Scale.Y, panda.Position.Y);
        part += Math.Clamp(Goal - part, -seconds / Seconds, seconds / Seconds);
        var wrapped = MathF.Min(1, part * 8);
        var scale = float.Lerp(size, Tight, part);
        (panda.Scale, panda.Turn) = (new(scale), -360 * Turns * part);
        panda.Position = new(panda.Position.X, float.Lerp(height, Counter + Radius * scale, wrapped));
        foreach (var image in wrap) (image.IsVisible, image.Opacity) = (part > 0, wrapped);
    }
}
