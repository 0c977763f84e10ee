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
            Character[] friends = [friend, .. others];
            foreach (var eater in friends) eater.Likes = left.Contains;
            var (first, hungry) = await OneOf(left).DroppedOn(OneOf(friends)).Saying(Voices.IAmHungry);
            left.Remove(first);
            using var _ = Allow(OneOf(left).DroppedOn(OneOf(friends)).TakesBack(), given =>
            {
                left.Remove(given.Item);
                Alongside(given.Target.Eat(given.Item));
            });
            await hungry.Eat(first);
            await goOn();
        }
    }
}
