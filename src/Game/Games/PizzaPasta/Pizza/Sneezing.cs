namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>What comes of pepper.</summary>
static class Sneezing
{
    extension(Character somebody)
    {
        /// <summary>Ha... ha...</summary>
        public async Task Sneeze(Thing bowl, Picture dust, Character on)
        {
            var size = somebody.Scale;
            for (var breath = 1; breath <= 3; breath++)
            {
                somebody.OpenMouth(0.45f);
                somebody.Scene.Speaker.Play(Effects.Hum, speed: 0.9f + 0.25f * breath);
                await somebody.ScaleTo(size * (1 + 0.04f * breath), 0.3f);
                await After(0.1f);
            }
            await somebody.Tshoo(size, bowl, dust, on);
        }

        /// <summary>What is in the bowl flies up, and somebody else gets it.</summary>
        /// <param name="size">Of somebody who isn't full of air.</param>
        public async Task Tshoo(Vector2 size, Thing bowl, Picture dust, Character on)
        {
            var scene = somebody.Scene;
            scene.Speaker.Play(Effects.Sneeze);
            scene.Speaker.Play(Effects.FlourPuff);
            Alongside(bowl.Shake(20, 0.5f));
            await somebody.ScaleTo(size, 0.12f);
            Alongside(somebody.Bow());
            var cloud = new Particles(scene, Sprays.Cloud(dust), bowl.Place.X, bowl.Place.Y + 120, Layers.Controls - 1);
            cloud.Burst(26);
            var mask = new Image(on, dust, 0, -10, on.Extent.X * 1.5f, order: 3) { Scale = Vector2.Zero, LetsPressesThrough = true };
            await mask.ScaleTo(1, 0.3f);
            await After(0.9f);
            on.ShakeHead();
            await mask.FadeTo(0, 0.6f);
            mask.Remove();
            cloud.Remove();
        }
    }
}
