namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The oven is an organ: eight pipes stand on it, in the colours of the cups.</summary>
sealed class Pipes : Thing
{
    const float Wide = 62, Step = 68, Crown = 410, Shorter = 15;
    readonly Image[] pipes;
    readonly Particles steam;

    public Pipes(Oven oven) : base(oven, 0, Crown, order: -3)
    {
        pipes = [.. Cup.Colours.Select((colour, i) => new Image(this, Pictures.OrganPipe.Recoloured(Palette.Pink, colour), (i - 3.5f) * Step, -Shorter * i, Wide))];
        steam = new(this, Sprays.Steam with { Width = (30, 80), Area = default });
    }

    public IEnumerable<Image> All => pipes;

    public void Toot(Image pipe)
    {
        Scene.PlayNote(Effects.Organ, Array.IndexOf(pipes, pipe));
        Alongside(pipe.Squash(-0.14f, 0.3f));
        steam.Burst(2, pipe.Position + new Vector2(0, pipe.Height / 2));
    }

    /// <summary>One after the other shoots up.</summary>
    public async Task RunUp()
    {
        foreach (var pipe in pipes)
        {
            Toot(pipe);
            Alongside(pipe.Hop(70, 0.3f));
            await After(0.09f);
        }
    }
}
