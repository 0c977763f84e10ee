namespace Pipkin.Kit;

/// <summary>Stirring with a whisk or mixer that is held down: it hums and splashes, and takes all that is in the bowl round until it is one mixture.</summary>
public sealed class Mixing : Thing
{
    const float Speed = 480;
    readonly Image tool;
    readonly Picture still;
    readonly Noise noise;
    readonly ProgressBar bar;
    readonly Particles splashes;
    readonly Content[] looks;
    readonly Vessel bowl;
    Vector2 middle;
    float angle, speed;
    bool isHeld;

    /// <param name="looks">What the mixture looks like on the way, from the first to the last.</param>
    public Mixing(Thing parent, Image tool, Vessel bowl, Sound sound, Picture splash, params Content[] looks) : base(parent)
    {
        (this.tool, this.bowl, this.looks, still) = (tool, bowl, looks, tool.Picture);
        noise = new(tool, sound);
        bar = new(parent, 0, 460);
        splashes = new(bowl, new Spray(splash)
        {
            Width = (34, 20), Life = (0.4f, 0.7f), Speed = (250, 480), Spread = 110, Gravity = 1500, Area = new(60, 10), Rate = 14,
        }, y: bowl.Extent.Y * 0.4f, order: 3);
    }

    /// <summary>How the tool looks every other moment while it runs.</summary>
    public Picture? Running { get; init; }

    /// <summary>The tool dips in, and the child holds it until all is mixed.</summary>
    public async Task Run(float seconds, Sound words)
    {
        var over = bowl.Middle + new Vector2(0, tool.Height * 0.5f);
        await tool.MoveToPlace(bowl.ToScene(over + new Vector2(0, 120)), 0.3f);
        tool.PutOn(bowl.Inside);
        tool.Order = 60;
        Alongside(tool.ScaleTo(1, 0.2f));
        await tool.MoveTo(middle = over - new Vector2(0, 0.17f * tool.Height), 0.2f, ease: Ease.In);
        await bar.Show();
        await OneOf<Thing>([tool, bowl]).HeldFor(seconds, filling: Show, doing: Hold).Saying(words);
        tool.Picture = still;
        Alongside(bar.Hide());
        Alongside(tool.TurnTo(0));
        Alongside(bowl.TurnTo(0));
        await tool.MoveTo(over + new Vector2(0, 150), 0.3f);
        tool.PutOn(Parent!);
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
        for (var i = 0; i < bowl.Inside.Children.Count; i++)
            if (bowl.Inside.Children[i] is Content content && Array.IndexOf(looks, content) < 0) content.Dissolve(Math.Min(1, part * looks.Length));
        for (var i = 0; i < looks.Length; i++) looks[i].Stand(Math.Clamp(part * looks.Length - i, 0, 1));
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, isHeld ? Speed : 0, 1 - MathF.Exp(-4 * seconds));
        if (speed < 1) return;
        bowl.Stir(speed * seconds);
        if (!isHeld) return;
        angle += speed * seconds * (MathF.PI / 180);
        tool.Position = middle + new Vector2(MathF.Cos(angle) * bowl.Extent.X * 0.42f, MathF.Sin(angle) * bowl.Extent.X * 0.1f);
        tool.Turn = MathF.Cos(angle) * -8;
        if (Running is not null) tool.Picture = angle % 0.6f < 0.3f ? Running : still;
        bowl.Turn = MathF.Sin(angle * 2) * 1.2f;
    }
}
