namespace Pipkin.Kit;

/// <summary>Dough that is folded or rolled up by taps.</summary>
public static class Folding
{
    extension(Food food)
    {
        /// <summary>Each tap gives it its next look, and sounds a little higher.</summary>
        /// <param name="each">Told the number of each tap, from 1.</param>
        public async Task FoldedUp(Sound words, Action<int>? each = null)
        {
            for (var tap = 1; tap <= food.Looks.Length; tap++)
            {
                await food.Pressed().Saying(words).Quietly(tap > 1);
                food.Scene.Speaker.Play(Effects.TileFlip, speed: 0.9f + 0.15f * tap);
                food.Picture = food.Looks[tap - 1];
                each?.Invoke(tap);
                await food.Squash(0.15f, 0.25f);
            }
        }
    }
}
