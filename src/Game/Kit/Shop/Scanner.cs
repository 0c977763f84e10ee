namespace Pipkin.Kit;

/// <summary>Its red light licks what is pulled across it, and it beeps.</summary>
public sealed class Scanner : Thing
{
    readonly Image body, light;
    int beeps;

    public Scanner(Thing parent, float x, float y, float width) : base(parent, x, y, order: 1)
    {
        light = new(this, Appliances.ScannerLight, width: width) { Opacity = 0.35f };
        body = new(this, Appliances.Scanner, width: width);
        _ = new Shadow(this) { Foot = (0.32f * width, -0.39f * width, 0.4f * width) };
    }

    public override Vector2 Extent => body.Extent;

    /// <summary>Somebody holds it, and the article flies past.</summary>
    public async Task Read(Article article)
    {
        article.Order = 2;
        await article.JumpTo(article.Parent!.ToLocal(ToScene(-0.36f * body.Width, 0)), 60, 0.25f);
        await Beep(article);
    }

    /// <summary>Its light is on the article already. Each beeps a little higher, up to the top and down again.</summary>
    public async Task Beep(Article article)
    {
        light.Opacity = 1;
        Scene.PlayNote(Effects.ScannerBeep, beeps++);
        body.Punch();
        light.FadeTo(0.35f, 0.6f);
        await article.Squash(0.1f, 0.1f);
    }
}
