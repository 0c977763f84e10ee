namespace Pipkin.Kit;

/// <summary>A colander that hangs in a glass bowl: what is solid stays in it, and one sees the water below.</summary>
public sealed class Strainer
{
    const float Wide = 500;
    readonly Panel panel;

    public Strainer(Panel panel, float x, float y, Palette water)
    {
        this.panel = panel;
        Bowl = new(panel, Ware.BowlGlass, x, y, Wide);
        Caught = Bowl.Fill(water);
        Colander = new(Bowl.Inside, Ware.Colander, 0, 0.16f * Wide, 0.94f * Wide, order: 100);
    }

    public Vessel Bowl { get; }
    public Vessel Colander { get; }
    /// <summary>The water in the bowl.</summary>
    public Content Caught { get; }

    /// <summary>What came into the colander runs through it.</summary>
    public async Task LetThrough(Liquid liquid)
    {
        Bowl.Play(liquid.Sound);
        var stream = new Trickle(Bowl.Inside, liquid, Bowl.Inside.ToLocal(Colander.ToScene(0, -0.8f * Colander.Extent.Y)), () => Caught.Surface);
        await Until(() => stream.HasLanded);
        await Caught.Rise(1, to: 0.6f);
        await stream.RunDry();
    }

    /// <summary>It is taken out of its bowl.</summary>
    public void LiftOut() => Colander.PutOn(panel);
}
