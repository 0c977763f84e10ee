namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>A small cloud with an ingredient in it, which comes out when it is wrung. It gets thinner, and all below it has its weather.</summary>
sealed class Cloud : Thing
{
    const float Wide = 270;
    readonly Ingredient kind;
    readonly Picture calm, wrung;
    readonly Image cloud;
    readonly Content falls;
    readonly Particles drops, pour, weather;
    readonly float x;
    bool isWrung;
    Task? rain;                                      // into the bowl
    float left = 1;                                  // how much of it

    /// <param name="drop">What falls out of it.</param>
    public Cloud(Panel panel, Ingredient kind, Vessel bowl, Palette colour, Picture drop, float x, float y) : base(panel, x, y, order: 5)
    {
        (this.kind, this.x) = (kind, x);
        (calm, wrung) = (Look(Pictures.Cloud), Look(Pictures.CloudWrung));
        cloud = new(this, calm, width: Wide);
        falls = bowl.Holds(kind);
        var falling = Sprays.Falling(drop) with { Width = (44, 40), Life = (0.5f, 0.6f), Area = new(95, 10), Rate = 24 };
        drops = new(cloud, falling with { Rate = 3 }, 0, -60, order: -1) { Flows = true };
        pour = new(cloud, falling, 0, -60, order: -1);
        weather = new(panel.Scene, Snowdrift.Flakes with { Pictures = [drop], Width = (48, 44), Life = (1.2f, 1.8f), Speed = (500, 800) }, y: 560, order: Layers.Friends - 1);

        Picture Look(Drawing drawing) => drawing.Recoloured(Palette.Sky, colour);
    }

    /// <summary>Taken up, it is named after what is in it.</summary>
    public override string Name => kind.Packet.Name;
    public override Vector2 Extent => cloud.Extent;

    /// <summary>Over the bowl, until nothing is left in it. Called there by a tap, it rains by itself.</summary>
    public async Task IsWrungOver(Thing air, bool isKnown)
    {
        const float step = 0.05f, shower = 1.4f;     // seconds
        var wringing = RubbedOn(air, 1300, filling: part => Shrink(to: 1 - part), doing: Wring);
        using (Allow(wringing.Saying(Voices.SqueezeIt).Quietly(isKnown), () => Shrink(to: 0)))
            while (left > 0)
            {
                await After(step);
                if (Scene.Loop.Pointer.Held == this || !air.Covers(Place)) continue;
                if (!isWrung) Wring(true);
                Shrink(to: left - step / shower);
            }
        Wring(false);
        drops.Flows = false;
        Play(Effects.Sigh);
    }

    void Shrink(float to)
    {
        left = Math.Clamp(to, 0, left);
        cloud.Width = Wide * (0.5f + 0.5f * left);
    }

    void Wring(bool isWrung)
    {
        (this.isWrung, pour.Flows, weather.Flows, cloud.Picture) = (isWrung, isWrung, isWrung, isWrung ? wrung : calm);
        rain ??= falls.Rise(1.2f);
    }

    // Wrung, it is twisted like a cloth.
    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now + x;
        cloud.Position = new(0, 8 * MathF.Sin(2 * now));
        cloud.Scale = isWrung ? new(1 + 0.16f * MathF.Sin(24 * now), 0.8f - 0.16f * MathF.Sin(24 * now)) : Vector2.One;
        cloud.Turn = isWrung ? 9 * MathF.Sin(17 * now) : 0;
    }
}
