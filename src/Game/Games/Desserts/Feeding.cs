namespace Pipkin.Games.Desserts;

/// <summary>A friend gets as much as the child likes to give it.</summary>
static class Feeding
{
    extension(Character friend)
    {
        /// <summary>After the first piece the game may go on. Who likes gives away the others too.</summary>
        /// <param name="others">Who else would like some.</param>
        public async Task Tastes(IEnumerable<Thing> pieces, Func<Task> goOn, params Character[] others)
        {
            var left = pieces.ToList();
            foreach (var eater in others.Append(friend)) eater.Likes = left.Contains;
            var (first, hungry) = await Any(OneOf(left).DroppedOn(OneOf([friend])), OneOf(left).DroppedOn(OneOf(others)).TakesBack()).Saying(Voices.IAmHungry);
            left.Remove(first);
            using var carried = Allow(OneOf(left).DroppedOn(OneOf([friend, .. others])).TakesBack(), given => Give(given.Item, given.Target));
            using var tapped = Allow(OneOf(left).Pressed().TakesBack(), piece => Give(piece, friend));
            await hungry.Eat(first);
            await goOn();

            void Give(Thing piece, Character eater)
            {
                left.Remove(piece);
                Alongside(eater.Eat(piece));
            }
        }
    }
}
