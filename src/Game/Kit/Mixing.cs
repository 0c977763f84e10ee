namespace Pipkin.Kit;

/// <summary>Stirring with a whisk or mixer that is held down: it goes round, hums and splashes while it is held, and the mixture changes.</summary>
public sealed class Mixing : Thing
{
    readonly Image tool;
    readonly Noise noise;
    readonly ProgressBar bar;
    readonly Particles splashes;
    readonly Content[] looks;
    readonly Vessel bowl;
    Vector2 middle;
    float angle;
    bool isHeld;

    /// <param name="looks">What the mixture looks like on the way, from the first to the last.</param>
    public Mixing(Thing parent, Image tool, Vessel bowl, Sound sound, Picture splash, params Content[] looks) : base(parent)
    {
        (this.tool, this.bowl, this.looks) = (tool, bowl, looks);
        noise = new(tool, sound);
        bar = new(parent, 0, 460);
        splashes = new(bowl, new Spray(splash) { Width = (34, 20), Life = (0.4f, 0.7f), Speed = (250, 480), Direction = 90, Spread = 110, Gravity = 1500, Area = new(60, 10), Rate = 14 },
            y: bowl.Extent.Y * 0.4f, order: 3);
    }

    /// <summary>The tool has been carried to the bowl: it dips in, and the child holds it until all is mixed.</summary>
    public async Task Run(float seconds, Sound words)
    {
        middle = bowl.ToScene(0, bowl.Extent.Y * 0.35f + tool.Height * 0.42f);
        await tool.MoveToPlace(middle, 0.3f);
        await bar.Show();
        await tool.HeldFor(seconds, filling: Show, doing: Hold).Saying(words);
        await bar.Hide();
    }

    void Hold(bool isHeld)
    {
        this.isHeld = isHeld;
        (noise.IsOn, splashes.Flows) = (isHeld, isHeld);
    }

    // Each look fades in over the one before.
    void Show(float part)
    {
        bar.Part = part;
        for (var i = 0; i < looks.Length; i++) looks[i].Stand(Math.Clamp(part * looks.Length - i, 0, 1));
    }

    protected override void Advance(float seconds)
    {
        if (!isHeld) return;
        angle += 9 * seconds;
        tool.Position = tool.Parent!.ToLocal(middle + new Vector2(MathF.Cos(angle) * bowl.Extent.X * 0.4f, MathF.Sin(angle) * 24));
        tool.Turn = MathF.Cos(angle) * -8;
        bowl.Turn = MathF.Sin(angle * 2) * 1.2f;
    }
}
