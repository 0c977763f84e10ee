namespace Pipkin.Games.Snacks.Fries;

/// <summary>A bowl that is held and swished about: what is in it goes round, and the water takes on its colour.</summary>
public sealed class Swishing : Thing
{
    const float Speed = 300;
    readonly Vessel bowl;
    readonly Noise noise;
    readonly ProgressBar bar;
    readonly Particles splashes;
    float angle;
    bool isHeld;

    public Swishing(Panel panel, Vessel bowl, Picture splash) : base(panel)
    {
        this.bowl = bowl;
        noise = new(bowl, Loops.Stir);
        bar = new(panel, 0, 460);
        splashes = new(bowl, Sprays.Spatter(splash), bowl.Middle.X, bowl.Extent.Y * 0.4f, order: 3);
    }

    /// <summary>Letting go keeps what is done.</summary>
    public async Task Run(Content after, Sound words, float seconds = 4)
    {
        await bar.Show();
        await bowl.HeldFor(seconds, filling: part =>
        {
            bar.Part = part;
            after.Stand(part);
        }, doing: Hold).Saying(words);
        Alongside(bar.Hide());
        await bowl.TurnTo(0);
    }

    void Hold(bool isHeld) => this.isHeld = noise.IsOn = splashes.Flows = isHeld;

    protected override void Advance(float seconds)
    {
        if (!isHeld) return;
        bowl.Stir(Speed * seconds);
        angle += 9 * seconds;
        bowl.Turn = 6 * MathF.Sin(angle);
    }
}
