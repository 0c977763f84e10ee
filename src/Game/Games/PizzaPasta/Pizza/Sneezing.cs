/*
 * Gives a character a sneeze: two breaths that swell it, then a cloud from its mouth while it
 * shrinks back to the size it had.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>What comes of a nose that itches.</summary>
static class Sneezing
{
    extension(Character somebody)
    {
        /// <summary>Ha... haa... tshoo!</summary>
        public async Task Sneeze()
        {
            // Both breaths are reckoned from this size, so they reach 1.07 and 1.14 times it and
            // do not build on each other.
            var (scene, size) = (somebody.Scene, somebody.Scale);
            for (var breath = 1; breath <= 2; breath++)
            {
                somebody.OpenMouth(0.35f);
                somebody.Play(Effects.DeepBreath, speed: 0.9f + 0.25f * breath);
                await somebody.SwellTo(size * (1 + 0.07f * breath), 0.25f);
            }
            scene.Play(Effects.Sneeze);
            var gust = new Particles(scene, Sprays.Cloud(Interface.SteamPuff) with { Direction = -90, Spread = 120 }, somebody.Mouth.X, somebody.Mouth.Y, Layers.Controls - 1);
            gust.Burst(14);
            // Not awaited, so the sneeze can end while the cloud hangs on for its 1.5 seconds.
            Alongside(Settle());
            await somebody.SwellTo(size, 0.12f);
            somebody.Squash(0.15f, 0.5f);

            async Task Settle()
            {
                await After(1.5f);
                gust.Remove();
            }
        }

        async Task SwellTo(Vector2 size, float seconds)
        {
            // The shift comes from the scale before the change, so it must be worked out ahead of
            // ScaleTo.
            somebody.MoveTo(somebody.Rest + new Vector2(0, somebody.Extent.Y * (size.Y - somebody.Scale.Y)), seconds);
            await somebody.ScaleTo(size, seconds);
        }
    }
}
