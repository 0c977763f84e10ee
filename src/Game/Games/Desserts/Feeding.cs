namespace Pipkin.Games.Desserts;

/// <summary>A friend gets as much as the child likes to give it.</summary>
static class Feeding
{
    extension(Character friend)
    {
        /// <summary>After the first piece the game may go on. Who likes gives away the others too.</summary>
        /// <param name="plate">Touched beside them, it means the nearest piece.</param>
        /// <param name="others">Who else would like some.</param>
        public async Task Tastes(IEnumerable<Thing> pieces, Func<Task> goOn, Thing? plate, params Character[] others)
        {
            var left = pieces.ToList();
            Character[] eaters = [friend, .. others];
            foreach (var eater in eaters) eater.Likes = left.Contains;
            var (first, hungry) = await Any(OneOf(left).DroppedOn(OneOf([friend])), OneOf(left).DroppedOn(OneOf(others)).TakesBack()).Saying(Voices.IAmHungry);
            left.Remove(first);
            var served = Array.IndexOf(eaters, hungry);              // who only taps serves them in turn
            using var carried = Allow(OneOf(left).DroppedOn(OneOf(eaters)).TakesBack(), given => Give(given.Item, given.Target));
            using var tapped = Allow(OneOf(left).Pressed().TakesBack(), piece => Give(piece, eaters[++served % eaters.Length]));
            using var beside = Allow(OneOf(new[] { plate }.OfType<Thing>()).Pressed().TakesBack(), () =>
            {
                var (next, finger) = (eaters[++served % eaters.Length], friend.Scene.Loop.Pointer.Place);
                if (left.MinBy(piece => Vector2.Distance(piece.Place, finger)) is { } near) Give(near, next);
                else Alongside(next.Munch());        // crumbs
            });
            await Eat(hungry, first);
            Alongside(AskForMore());
            await goOn();

            async Task AskForMore()
            {
                for (var words = Voices.MorePlease; left.Find(static piece => piece is { IsOnTop: false, IsShown: true }) is { } piece; words = null)
                {
                    if (words is not null) friend.Scene.Speaker.Say(words);
                    friend.OpenMouth(1.2f);
                    await piece.Wobble();
                    await After(2);
                }
                foreach (var eater in eaters) Alongside(eater.Clap());
            }

            void Give(Thing piece, Character eater)
            {
                left.Remove(piece);
                Alongside(Eat(eater, piece));
            }

            // Nobody eats candles, and on an empty plate they would look sad.
            static Task Eat(Character eater, Thing piece)
            {
                foreach (var candle in piece.Children.OfType<Image>().Where(static part => Leavings.AreSticks(part)).ToArray()) candle.PopOff();
                return eater.Eat(piece);
            }
        }
    }
}
