namespace Pipkin.Kit;

/// <summary>On which way a mouthful gets to its mouth: <see cref="Screen.HandOver"/> may choose.</summary>
public static class Mouthfuls
{
    extension(Thing mouthful)
    {
        /// <summary>It comes on this, or hangs from it: a salver, a balloon, a bee.</summary>
        /// <param name="above">How far its carrier is above it.</param>
        /// <param name="high">How high they fly.</param>
        public async Task RideTo(Character friend, Picture carrier, float width, float above, float high = 90)
        {
            const float seconds = 0.6f;
            var (mouth, hold) = (friend.ToLocal(friend.Mouth), new Vector2(0, above));
            var ride = new Image(friend, carrier, width: width, order: above > 0 ? 2 : 0) { Position = mouthful.Position + hold, LetsPressesThrough = true };
            ride.IsOnTop = mouthful.IsOnTop = true;  // whoever eats may stand behind a window
            ride.JumpTo(mouth + hold, high, seconds);
            await mouthful.JumpTo(mouth, high, seconds);
            mouthful.IsOnTop = false;
            Alongside(Leave());

            async Task Leave()
            {
                ride.MoveTo(ride.Position + new Vector2(0, 160), 0.3f);
                await ride.FadeTo(0, 0.3f).AndGone();
            }
        }

        /// <summary>So many times it touches the ground on its way: boing!</summary>
        /// <param name="low">How far below its way that is.</param>
        public async Task BounceTo(Character friend, int times = 1, float low = 90)
        {
            var (from, mouth) = (mouthful.Position, friend.ToLocal(friend.Mouth));
            var seconds = 0.7f / (times + 1);
            for (var time = 1; time <= times; time++)
            {
                await mouthful.JumpTo(Vector2.Lerp(from, mouth, time / (times + 1f)) - new Vector2(0, low), 100, seconds);
                mouthful.Play(Effects.Boing, 0.5f, speed: 1.1f + 0.2f * time);
            }
            await mouthful.JumpTo(mouth, 100, seconds);
        }
    }
}
