namespace Pipkin.Kit;

/// <summary>Dough that is folded or rolled up by taps.</summary>
public static class Folding
{
    extension(Food food)
    {
        /// <summary>Each tap gives it its next look, and sounds a little higher. A finger may also run to and fro over several of them.</summary>
        /// <param name="each">Told the number of each tap, from 1.</param>
        /// <param name="isRolled">A finger has to push it along each time: one tap won't do.</param>
        public async Task FoldedUp(Sound words, Action<int>? each = null, bool isRolled = false)
        {
            _ = new Unfolded(food);
            for (var tap = 1; tap <= food.Looks.Length; tap++)
            {
                await (isRolled ? OneOf([food]).RubbedOn(food, 110) : OneOf([food]).Played()).Saying(words).Quietly(tap > 1);
                food.Play(Effects.TileFlip, speed: 0.9f + 0.15f * tap);
                food.Picture = food.Looks[tap - 1];
                each?.Invoke(tap);
                await food.Squash(0.15f, 0.25f);
            }
        }
    }

    /// <summary>All the place that it had at first. It grows smaller under the finger, but the child needn't follow it as long as it lies there.</summary>
    sealed class Unfolded(Food food) : Thing(food)
    {
        readonly Vector2 size = food.Extent;
        readonly Thing? board = food.Parent;

        protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), size + new Vector2(margin));

        protected override void Advance(float seconds)
        {
            if (food.Parent != board) Remove();
        }
    }
}
