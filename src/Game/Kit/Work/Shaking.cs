namespace Pipkin.Kit;

/// <summary>Bottles and shakers that the child draws to and fro over something: upside down, they give as long as that goes on.</summary>
public static class Shaking
{
    extension<T>(Choice<T> some) where T : Image
    {
        /// <param name="drop">What falls out of it.</param>
        /// <param name="noise">Heard with each shake.</param>
        /// <param name="filling">Told how far it has come.</param>
        public Invitation<T> ShakenOver(Thing dish, Func<T, Picture> drop, Sound noise, Action<T, float>? filling = null)
        {
            const float distance = 750, shakes = 6, fall = 130;
            var shaken = 0;
            return some.RubbedOn(dish, distance, Give, isHeld =>
            {
                foreach (var one in some.Things) one.Turn = isHeld && one == dish.Scene.Loop.Pointer.Held ? 180 : 0;
            });

            void Give(float part)
            {
                if (dish.Scene.Loop.Pointer.Held is not T held) return;
                filling?.Invoke(held, part);
                if (shaken == (int)(part * shakes)) return;
                shaken = (int)(part * shakes);
                held.Play(noise, speed: 0.9f + 0.05f * shaken);
                foreach (var x in (int[])[-20, 15])
                {
                    var mouth = held.ToScene(x, held.Height / 2);
                    var piece = new Image(held.Scene, drop(held), mouth.X, mouth.Y, 44, Layers.Controls - 2) { LetsPressesThrough = true };
                    Alongside(piece.MoveTo(mouth - new Vector2(0, fall + 2 * x), 0.25f, ease: Ease.In).AndGone());
                }
            }
        }
    }
}
