namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Paper with something good in it, on a string above the bowl. A touch, and it swells, bursts, and is a firework.</summary>
sealed class Lantern : Hanging
{
    readonly Filling filling;
    readonly Content content;
    readonly Particles ring, scraps, falling;

    public Lantern(Panel panel, Vessel bowl, Filling filling, float x) : base(panel, filling.Lantern, x, 225, 310)
    {
        (this.filling, content) = (filling, bowl.Holds(filling.Kind));
        ring = new(panel, Firework.Ring(filling.Colour), x, 260, order: 6);
        scraps = new(panel, Sprays.Crumbs with { Width = (46, 30) }, x, 260, order: 6);
        falling = new(panel, Sprays.Falling(filling.Falls) with { Width = (46, 46), Area = new(80, 40), Life = (0.4f, 0.55f), Rate = 50 }, 0.7f * x, 130, order: 4);
    }

    public Sound Words => filling.Kind.Name;

    /// <summary>Somebody below lights it, and has his mouth open, and those that hang beside it feel it, too.</summary>
    public async Task Burst(Character below, IEnumerable<Lantern> others)
    {
        Alongside(below.Lights(this));
        await ScaleTo(1.35f, 0.15f);
        Play(Effects.StarBurst);
        Scene.Speaker.Say(Words);
        IsVisible = false;
        ComeOff();
        ring.Burst(44);
        scraps.Burst(20);
        foreach (var other in others) other.Wobble(20, 1);
        falling.Flows = true;
        Alongside(below.Catches(new(Parent!, filling.Falls, Position.X, Position.Y, 90, order: 6), filling.Back));
        await After(0.1f);
        await content.Rise(0.3f);
        falling.Flows = false;
        content.ScaleTo(1.5f, 0.3f, ease: Ease.Back);         // on a drum it spreads
    }
}
