namespace Pipkin.Kit;

/// <summary>How things go when they have done their work.</summary>
public static class Leaving
{
    const float Away = 2000;

    extension(Thing thing)
    {
        /// <summary>Back to its place, a wave, and off to the nearer side.</summary>
        public async Task Leave()
        {
            await thing.GoHome();
            await thing.TurnTo(10, 0.15f);
            thing.Scene.Speaker.Play(Effects.WhooshOut);
            Alongside(thing.TurnTo(-10, 0.3f));
            await thing.SlideTo(thing.Rest.X < 0 ? -Away : Away, 0.35f, ease: Ease.In);
        }
    }
}
