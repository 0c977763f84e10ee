namespace Pipkin.Kit;

/// <summary>Things that fall into syrup or soup: they go under, come up again and float.</summary>
public static class Floating
{
    extension(Image thing)
    {
        /// <summary>Dives in where it has landed: the surface is at its middle.</summary>
        /// <param name="drops">What splashes up, if it is wet there.</param>
        public async Task Dive(Picture? drops)
        {
            const float above = 0.75f;
            var surface = thing.Position;
            (thing.FillFrom, thing.Fill) = (FillFrom.Top, 0.5f);
            thing.Play(Effects.ButterPlop);
            var splash = drops is null ? null : new Particles(thing.Parent!, Sprays.Spatter(drops), surface.X, surface.Y, thing.Order + 1);
            splash?.Burst(3);
            await thing.Emerge(surface, 0.15f, 0.12f, Ease.Out);
            await thing.Emerge(surface, above, 0.6f, Ease.Back);
            splash?.Remove();
        }

        async Task Emerge(Vector2 surface, float part, float seconds, Func<float, float> ease)
        {
            thing.FillTo(part, seconds, ease: ease);
            await thing.MoveTo(surface + new Vector2(0, (part - 0.5f) * thing.Height), seconds, ease: ease);
        }
    }
}
