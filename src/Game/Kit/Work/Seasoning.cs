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
            Alongside(shaker.ShakeOut(strewn, grains, strengths.Length, Over, Strew));
            await Until(() => shakes > 0);

            Vector2 Over(int shake)
            {
                var side = shake < 2 ? 1 : -1;
                shaker.TurnTo(180 - side * 30, 0.25f);           // its holes stay below
                return strewn.Place + new Vector2(side * 0.4f * strewn.Width, 200 + shaker.Extent.Y);
            }

            void Strew(int shake)
            {
                strewn.FadeTo(strengths[shake], 0.2f, delay: 0.1f);
                shakes = shake + 1;
                each?.Invoke(shakes);
            }
        }

        /// <summary>One shake after the other, beside whatever the child does next.</summary>
        /// <param name="over">Where it is held.</param>
        internal async Task ShakeOut(Thing onto, Picture grains, int times, Func<int, Vector2> over, Action<int>? each = null)
        {
            const float near = 100;
            using var errand = new Errand(shaker, onto);
            var fall = new Particles(shaker.Scene, Sprays.Falling(grains), order: Layers.Controls - 2);
            try
            {
                for (var shake = 0; shake < times; shake++)
                {
                    var place = over(shake);
                    await shaker.MoveToPlace(place + new Vector2(0, 45), Vector2.Distance(shaker.Place, place) > near ? 0.3f : 0.12f);
                    await shaker.MoveToPlace(place, 0.08f);
                    shaker.Play(Effects.ShakeSalt);
                    fall.Burst(7, shaker.ToScene(0, shaker.Extent.Y));
                    each?.Invoke(shake);
                }
                await shaker.TurnTo(0, 0.3f);
            }
            finally { fall.Remove(); }
        }
    }
}
