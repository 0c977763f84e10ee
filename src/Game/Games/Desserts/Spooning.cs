namespace Pipkin.Games.Desserts;

/// <summary>A finger runs over what shall be filled, and a spoon after it.</summary>
static class Spooning
{
    extension(Image spoon)
    {
        /// <summary>One spoonful for each of them. A touch on the bowl or on what they stand on means the next.</summary>
        /// <param name="lean">Degrees by which it is tipped: its handle leans to the left.</param>
        public Task RunsOver<T>(IEnumerable<T> places, Vessel bowl, Thing board, Palette colour, Func<T, Task> then, float lean = 50) where T : Thing
        {
            const float above = 90;
            var home = spoon.Position;
            (spoon.IsOnTop, board.IsLoose) = (true, false);          // the board lies under the finger
            return Each(places, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(board, bowl)).Saying(Voices.FillIt), Fill, inTurn: true);

            async Task Fill(T place)
            {
                var mouth = new Vector2(-0.24f * MathF.Sign(lean) * spoon.Width, -0.41f * spoon.Height);
                await spoon.Reach(place.Place + new Vector2(0, above), mouth, turn: lean, seconds: 0.15f);
                var stream = new Trickle(place, Liquid.Thick(colour), new Vector2(0, above), static () => 0);
                spoon.Play(Effects.PourThick);
                await Until(() => stream.HasLanded);
                Alongside(stream.RunDry());
                Alongside(then(place));
                bowl.GiveSpoonful();
                spoon.TurnTo(0, 0.3f);
                spoon.MoveTo(home, 0.3f);            // if nobody wants it before
            }
        }
    }
}
