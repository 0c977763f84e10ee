namespace Pipkin.Kit;

/// <summary>On which ways food gets to a mouth, or to its place on a dish: <see cref="Screen.HandOver"/> and <see cref="Game.Deliver"/> may choose.</summary>
public static class Mouthfuls
{
    extension(Thing piece)
    {
        public Task RideTo(Character friend, Picture carrier, float width, float above, float high = 90) =>
            piece.RideTo(friend.ToLocal(friend.Mouth), carrier, width, above, high);

        /// <summary>It comes on this, or hangs from it: a salver, a balloon, a bee.</summary>
        /// <param name="above">How far its carrier is above it.</param>
        /// <param name="high">How high they fly.</param>
        public async Task RideTo(Vector2 place, Picture carrier, float width, float above, float high = 90, float seconds = 0.6f)
        {
            var hold = new Vector2(0, above);
            var ride = new Image(piece.Parent!, carrier, width: width, order: piece.Order + (above > 0 ? 1 : -1)) { Position = piece.Position + hold, LetsPressesThrough = true };
            ride.IsOnTop = piece.IsOnTop = true;     // whoever eats may stand behind a window
            Alongside(Carry());
            await piece.JumpTo(place, high, seconds);
            piece.IsOnTop = false;

            async Task Carry()
            {
                try
                {
                    await ride.JumpTo(place + hold, high, seconds);
                    ride.MoveTo(ride.Position + new Vector2(0, 160), 0.3f);
                    await ride.ScaleTo(0, 0.3f);     // it is no ghost
                }
                finally { ride.Remove(); }           // the table may be cleared before
            }
        }

        /// <summary>With so many loops on its way down.</summary>
        public Motion LoopTo(Vector2 place, float radius, int times = 1)
        {
            var way = piece.Position - place;
            return piece.ApproachTo(place, part =>
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * times * part);
                return (1 - part) * way + radius * new Vector2(sin, cos - 1);
            }, 0.6f);
        }

        public Task BounceTo(Character friend, int times = 1, float low = 90) => piece.BounceTo(friend.ToLocal(friend.Mouth), times, low);

        /// <summary>So many times it touches the ground on its way: boing!</summary>
        /// <param name="low">How far below its way that is.</param>
        public async Task BounceTo(Vector2 place, int times = 1, float low = 90)
        {
            var from = piece.Position;
            var seconds = 0.7f / (times + 1);
            for (var time = 1; time <= times; time++)
            {
                await piece.JumpTo(Vector2.Lerp(from, place, time / (times + 1f)) - new Vector2(0, low), 100, seconds);
                piece.Play(Effects.Boing, 0.5f, speed: 1.1f + 0.2f * time);
            }
            await piece.JumpTo(place, 100, seconds);
        }
    }
}
