namespace Pipkin.Games.Meals.Sushi;

/// <summary>A roll as long as the table is an express train. Pulled at its last carriage, it comes apart there, and that is a cut.</summary>
sealed class Express : Thing
{
    const float Wide = 370, Apart = 332, Gap = 66;
    readonly Image[] carriages;
    readonly Particles steam;
    readonly Noise wheels;

    public Express(Panel panel, float x, float y) : base(panel, x, y, order: 2)
    {
        carriages = [.. Enumerable.Range(0, 4).Select(i => new Image(this, Pictures.Carriage, Apart * (i - 1.5f), 0, Wide, order: i))];
        steam = new(carriages[^1], Sprays.Steam with { Rate = 10 }, 0, 250, order: -2) { Flows = true };
        _ = new Image(carriages[^1], Pictures.Chimney, -40, 170, 120, order: -1) { LetsPressesThrough = true };
        wheels = new(this, Loops.Ticking);
    }

    /// <summary>From the last one to the engine.</summary>
    public IReadOnlyList<Image> Carriages => carriages;

    /// <summary>In it comes, and whistles.</summary>
    public async Task Arrive()
    {
        var place = Position;
        (IsVisible, Position, wheels.IsOn) = (true, place - new Vector2(2000, 0), true);
        Play(Effects.Whistle, speed: 0.8f);
        await MoveTo(place, 0.9f, ease: Ease.Out);
        wheels.IsOn = false;
        steam.Burst(8);
    }

    /// <summary>Pling! This one stays behind, and all before it are thrown forward.</summary>
    public void Uncouple(int last)
    {
        Play(Effects.Slice);
        Play(Effects.Whistle, speed: 1 + 0.2f * last);
        steam.Burst(8);
        foreach (var (i, carriage) in carriages.Index())
        {
            carriage.MoveTo(Apart * (i - 1.5f) + Gap * (i > last ? last - 0.5f : i - 1.5f), 0, 0.35f, ease: Ease.Back);
            carriage.Hop(i > last ? 30 + 15 * i : 15, 0.35f);
        }
    }
}
