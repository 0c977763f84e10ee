/*
 * Swallow hides the passing plane, swells the cloud, rains the given picture while shrinking back,
 * then shows the plane again at a scale of 0.38 and waits for its Spill.
 */
namespace Pipkin.Games.Snacks.Samosa;

/// <summary>It swallows whatever flies past, and lets just that rain. The packet it spits out.</summary>
sealed class RainCloud(Panel panel, float x, float y) : Image(panel, Pictures.RainCloud, x, y, 370, order: 7)
{
    public async Task Swallow(Portion plane, Picture rain)
    {
        plane.IsVisible = false;
        Play(Effects.Gulp);
        ScaleTo(1.25f, 0.2f, ease: Ease.Back);
        await After(0.25f);
        Play(Effects.Sprinkle);
        Alongside(new Particles(this, Sprays.Falling(rain) with { Area = new(110, 10), Width = (40, 52), Life = (0.5f, 0.58f), Spin = 0 }, y: -90, order: -1).Flow(0.8f));
        ScaleTo(1, 0.8f);
        Wobble(5, 0.8f);
        // Rain, shrinking and wobble are not awaited, so the burp comes 0.3 seconds after they
        // start, in the middle of their 0.8.
        await After(0.3f);
        Play(Effects.Burp, 0.6f, speed: 1.5f);
        (plane.IsVisible, plane.Scale) = (true, new(0.38f));
        await plane.Spill();
    }
}
