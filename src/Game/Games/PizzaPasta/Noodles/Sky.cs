namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>The night above the hill, where rockets burst.</summary>
sealed class Sky : Thing
{
    readonly Particles[] rings;
    readonly Vector2 from;

    /// <param name="from">Where they are lit.</param>
    public Sky(Thing panel, Vector2 from = default) : base(panel, order: -1) =>
        (this.from, rings, LetsPressesThrough) = (from, [.. Firework.All.Select(firework => new Particles(this, firework.Burst))], true);

    /// <summary>Somewhere up there, clear of what hangs from above.</summary>
    Vector2 Somewhere() => new(Scene.Loop.Random.Next(-620, 860), Scene.Loop.Random.Next(310, 480));

    /// <param name="place">Where it bursts, if not just somewhere.</param>
    public async Task Rocket(int colour, Vector2? place = null)
    {
        Play(Effects.Thwip);
        var rocket = new Image(this, Interface.Sparkle, from.X, from.Y, 70);
        await rocket.MoveTo(place ?? Somewhere(), 0.4f).AndGone();
        Play(Effects.StarBurst);
        Burst(colour, rocket.Position, 28);
    }

    public void Burst(int colour, Vector2 place, int stars) => rings[colour % rings.Length].Burst(stars, place);
}
