namespace Pipkin.Kit;

/// <summary>How a spoon spreads sauce on something flat.</summary>
public static class Spreading
{
    const int Rounds = 3, Steps = 12;

    extension(Spoon spoon)
    {
        /// <summary>The child brings it to the dish, and its back goes round and round there: the sauce grows under it from the middle to the edge.</summary>
        public async Task Spreads(Image sauce, Thing dish)
        {
            const float seconds = 1.5f;
            await spoon.EmptiedOn([dish], static _ => Task.CompletedTask, Voices.SpreadIt);
            var tip = new Vector2(0, -0.4f * spoon.Height);
            spoon.TurnTo(0, 0.2f);
            (sauce.IsVisible, sauce.Scale) = (true, new(0.1f));
            sauce.ScaleTo(1, seconds, ease: Ease.Linear);
            var rounds = spoon.MoveAlong([.. Enumerable.Range(1, Rounds * Steps).Select(Round)], seconds, ease: Ease.Linear);
            spoon.IsOnTop = true;                    // it was on its way home
            await rounds;
            spoon.PutDown();

            Vector2 Round(int step)
            {
                var (angle, reach) = (step * 2 * MathF.PI / Steps, 0.3f * sauce.Width * step / (Rounds * Steps));
                var place = sauce.Parent!.ToScene(sauce.Position + reach * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
                return spoon.Parent!.ToLocal(place - tip);
            }
        }
    }
}
