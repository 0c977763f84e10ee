namespace Pipkin.Games.Desserts;

/// <summary>A friend gets as much as the child likes to give it.</summary>
static class Feeding
{
    extension(Character friend)
    {
        /// <summary>After the first piece the game may go on. Who likes gives it the others too.</summary>
        public async Task Tastes(IEnumerable<Thing> pieces, Func<Task> goOn)
        {
            var left = pieces.ToList();
            friend.Likes = left.Contains;
            var first = await OneOf(left).DroppedOn(friend).Saying(Voices.IAmHungry);
            left.Remove(first);
            using var _ = Allow(OneOf(left).DroppedOn(friend).TakesBack(), piece =>
            {
                left.Remove(piece);
                Alongside(friend.Eat(piece));
            });
            await friend.Eat(first);
            await goOn();
        }
    }
}
