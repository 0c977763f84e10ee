namespace Pipkin.Games.Desserts.Cake;

/// <summary>Touched, it throws golden rays at what stands below it, and they dance to and fro.</summary>
sealed class MirrorBall : Thing
{
    static readonly Palette[] colours = [Palette.Butter, Palette.Cream, Palette.Butter, Palette.Cream, Palette.Butter];
    readonly Thing[] arms;
    float beat, pace = 1;

    public MirrorBall(Thing panel, float x, float y) : base(panel, x, y, order: 4)
    {
        Mirrors = new(this, Pictures.MirrorBall, 0, 20, 250, order: 1);
        arms = [.. colours.Select(_ => new Thing(this) { LetsPressesThrough = true })];
        foreach (var (arm, colour) in arms.Zip(colours))
            _ = new Image(arm, Pictures.Beam.Recoloured(Palette.Pink, colour), 0, -235, 200) { Opacity = 0, LetsPressesThrough = true };
    }

    /// <summary>What the child touches.</summary>
    public Image Mirrors { get; }

    /// <summary>One ray after the other, each a little higher in tone.</summary>
    public Task LightUp()
    {
        Whirl();
        return InARow(arms.Index(), 0.12f, arm =>
        {
            Scene.PlayNote(Effects.Chime, arm.Index);
            arm.Item.Children[0].FadeTo(0.45f, 0.2f);
            return Task.CompletedTask;
        });
    }

    public void GoOut()
    {
        foreach (var arm in arms) arm.Children[0].FadeTo(0, 0.3f);
    }

    /// <summary>Faster, for a moment.</summary>
    public void Whirl()
    {
        pace = 7;
        Play(Effects.Sparkle);
    }

    protected override void Advance(float seconds)
    {
        pace = float.Lerp(pace, 1, Ease.Follow(seconds));
        beat += pace * seconds;
        Mirrors.Turn = 5 * MathF.Sin(beat);
        for (var i = 0; i < arms.Length; i++) arms[i].Turn = 30 * MathF.Sin(beat + i * MathF.Tau / arms.Length);
    }
}
