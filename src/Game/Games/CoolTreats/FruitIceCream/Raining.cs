namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Up here all that is poured comes out of a cloud. It hangs over the bowl, is milked by nobody knows whom, and rains.</summary>
/// <param name="Streams">A cow gives one thick one, and out of wool it drips all over.</param>
sealed record Raining(Palette Colour, int Streams = 3) : Flow
{
    /// <summary>It hails these, too.</summary>
    public Picture? Hail { get; init; }

    internal override async Task Run(Image item, Vessel into, Content content)
    {
        const float seconds = 0.35f;
        var (side, lip) = into.RoomFor(item);
        item.Play(Effects.WhooshIn);
        await item.MoveToPlace(lip + new Vector2(60 * side, 0.8f * item.FullScale.Y * item.Extent.Y), 0.22f);
        item.Play(Effects.PourWater);
        Trickle[] streams = [.. Enumerable.Range(0, Streams).Select(i => 1.1f * ((i + 0.5f) / Streams - 0.5f)).Select(x =>
            new Trickle(into.Inside, Liquid.Thin(Colour), () => item.ToScene(x * item.Extent.X, -0.7f * item.Extent.Y), () => content.Surface) { Width = 20 + 60 / Streams })];
        if (Hail is not null) new Particles(item, Sprays.Falling(Hail) with { Area = new(0.6f * item.Extent.X, 6) }, 0, -0.6f * item.Extent.Y, order: -1).Burst(14);
        await Until(() => streams[0].HasLanded);
        Alongside(content.Rise(seconds));
        into.Lift(seconds, isFilling: true);
        Alongside(RunOn());

        async Task RunOn()
        {
            const int squeezes = 2;
            using var errand = new Errand(item, into);
            for (var i = 0; i < squeezes; i++)
            {
                item.Play(Effects.Squeak, speed: 1 + 0.15f * i);
                await item.Squash(0.14f, seconds / squeezes);
            }
            await Task.WhenAll(streams.Select(static stream => stream.RunDry()));
        }
    }
}
