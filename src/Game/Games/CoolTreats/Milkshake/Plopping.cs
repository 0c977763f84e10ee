namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>How something leaves its jug that is too thick to run.</summary>
static class Plopping
{
    extension(Vessel jug)
    {
        /// <summary>Tipped, and tipped further, and further: nothing. Then all of it at once.</summary>
        /// <param name="waiting">Each time that nothing comes.</param>
        public async Task PlopInto(Vessel glass, Palette colour, Action waiting)
        {
            var (side, speaker) = (glass.SideOf(jug), glass.Scene.Speaker);
            var spout = jug.Spout(-side);
            foreach (var tilt in (int[])[45, 70, 95])
            {
                await jug.Reach(glass.Lip, spout, side * tilt, 0.25f);
                speaker.Play(Effects.KnockOnce);
                waiting();
                await jug.Shake(16, 0.4f);
            }
            var lump = new Image(glass.Scene, Interface.JuiceDrop.Recoloured(Palette.Berry, colour), width: 0.75f * glass.Surface, order: Layers.Controls - 2);
            (lump.Position, lump.Scale) = (jug.ToScene(spout), new(0.3f));
            speaker.Play(Effects.Squeak, speed: 0.5f);
            await lump.ScaleTo(new Vector2(0.8f, 1.1f), 0.5f, ease: Ease.In);
            jug.RunOut(-side, 0.3f);
            await lump.MoveToPlace(glass.ToScene(glass.Middle - new Vector2(0, 0.3f * glass.Width)), 0.16f, ease: Ease.In);
            lump.Remove();
            speaker.Play(Effects.ButterPlop, speed: 0.7f);
            speaker.Play(Effects.Splash);
            Alongside(glass.Squash(0.35f, 0.7f));
            await glass.Holds(colour).Rise(0.15f);
        }
    }
}
