namespace Pipkin.Kit;

/// <summary>Things are used by one end: the neck of a bottle, the blade of a turner.</summary>
public static class Reaching
{
    extension(Thing thing)
    {
        /// <summary>Turns it and brings this point of it to a place of the scene.</summary>
        public async Task Reach(Vector2 place, Vector2 with, float turn, float seconds = 0.3f)
        {
            thing.IsOnTop |= thing.Parent is Panel;  // up from the table
            thing.TurnTo(turn, seconds, ease: Ease.InOut);
            await thing.MoveToPlace(place - Vector2.Transform(with, Matrix3x2.CreateRotation(float.DegreesToRadians(turn))), seconds);
        }

        /// <summary>The child brings it there, or calls it by a touch on one of these. Either way it knows where it lay.</summary>
        public async Task ComesTo(Thing place, IEnumerable<Thing> calling, Sound words)
        {
            var home = (thing.Parent!, thing.Rest);
            await thing.DroppedOn(place).OrPressed(OneOf(calling)).Saying(words);
            thing.Home ??= home;
        }

        /// <summary>Jumps onto something, where it stays: out of a machine onto the dish, say.</summary>
        /// <param name="flat">How flat it lies there.</param>
        /// <param name="turn">How it is turned there.</param>
        public async Task JumpOnto(Thing on, float x, float y, float scale = 1, float height = 120, float flat = 1, float turn = 0)
        {
            thing.PutOn(on);
            thing.TurnTo(turn, 0.3f);
            thing.ScaleTo(new Vector2(scale, scale * flat), 0.4f);
            await thing.JumpTo(new(x, y), height, 0.45f);
            thing.Play(Effects.DropSoft);
            thing.Squash();
        }
    }
}
