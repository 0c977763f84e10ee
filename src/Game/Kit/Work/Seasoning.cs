namespace Pipkin.Kit;

/// <summary>How a shaker seasons food on a dish.</summary>
public static class Seasoning
{
    static readonly float[] strengths = [0.3f, 0.5f, 0.8f, 1];

    extension(Image shaker)
    {
        /// <summary>Upside down, twice on the right and twice on the left. With each shake more lies there, and after the first the child may go on.</summary>
        /// <param name="strewn">What comes to lie on the food.</param>
        /// <param name="each">Told after each shake.</param>
        public async Task Season(Image strewn, Picture grains, Action<int>? each = null)
        {
            (strewn.IsVisible, strewn.Opacity) = (true, 0);
            var shakes = 0;
            Alongside(shaker.Shake(strewn, grains, shake =>
            {
                shakes = shake;
                each?.Invoke(shake);
            }));
            await Until(() => shakes > 0);
        }

        async Task Shake(Image strewn, Picture grains, Action<int> each)
        {
            using var errand = new Errand(shaker, strewn);
            var fall = new Particles(shaker.Scene, Sprays.Falling(grains), order: Layers.Controls - 2);
            try
            {
                for (var i = 0; i < strengths.Length; i++)
                {
                    var side = i < 2 ? 1 : -1;
                    var over = strewn.Place + new Vector2(side * 0.4f * strewn.Width, 200 + shaker.Extent.Y);
                    Alongside(shaker.TurnTo(side * 150, 0.25f));
                    await shaker.MoveToPlace(over + new Vector2(0, 50), i % 2 == 0 ? 0.3f : 0.12f);
                    await shaker.MoveToPlace(over, 0.08f);
                    shaker.Scene.Speaker.Play(Effects.ShakeSalt);
                    fall.Burst(9, shaker.ToScene(0, shaker.Extent.Y));
                    Alongside(strewn.FadeTo(strengths[i], 0.2f, delay: 0.1f));
                    each(i + 1);
                }
                await shaker.TurnTo(0, 0.3f);
            }
            finally { fall.Remove(); }
        }
    }
}
