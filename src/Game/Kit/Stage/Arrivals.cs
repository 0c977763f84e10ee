namespace Pipkin.Kit;

/// <summary>
/// The ways in which things come to the table, beside sliding and dropping in. None takes more than 0.6 seconds, and a child may
/// catch a thing on its way.
/// </summary>
public static class Arrivals
{
    const float Edge = 1150;

    extension(Thing thing)
    {
        /// <summary>Turns over and over along the table, and ends upright. What would fall out or off slides.</summary>
        public async Task RollIn(int turns = 2)
        {
            if (thing.IsLaden) { await thing.SlideIn(); return; }
            if (thing.Show() is not { } place) return;
            var way = thing.WayIn(place);
            thing.TurnTo(thing.Turn + 360 * (turns + 1) * MathF.Sign(way), 0.6f);
            await thing.ApproachTo(place, part => new(way * (1 - Ease.Out(part)), 30 * MathF.Abs(MathF.Sin(2 * turns * MathF.PI * part)) * (1 - part)), 0.6f).Yields();
        }

        /// <summary>Comes on its own feet.</summary>
        /// <param name="each">What is heard of each step, from 1.</param>
        public async Task HopIn(int hops = 3, float height = 90, Action<int>? each = null)
        {
            if (thing.Show() is not { } place) return;
            var (way, landed) = (thing.WayIn(place), 0);
            await thing.ApproachTo(place, Beside, 0.6f).Yields();
            Land(hops);
            thing.Squash();

            Vector2 Beside(float part)
            {
                Land((int)(part * hops));
                return new(way * (1 - part), height * MathF.Abs(MathF.Sin(hops * MathF.PI * part)));
            }

            void Land(int hop)
            {
                if (hop <= landed) return;
                each?.Invoke(landed = hop);
            }
        }

        /// <summary>Jumps out of this place, small at first, and lands at its full size.</summary>
        public async Task JumpOut(Vector2 from, float height = 260)
        {
            if (thing.Show() is not { } place) return;
            var full = thing.Scale;
            (thing.Position, thing.Scale) = (thing.Parent!.ToLocal(from), 0.15f * full);
            thing.ScaleTo(full, 0.45f);
            await thing.JumpTo(place, height, 0.5f).Yields();
            thing.Squash();
        }

        /// <summary>Swings in on a rope, which lets go of it above its place.</summary>
        public async Task SwingIn(Rope rope)
        {
            if (thing.Show() is not { } place) return;
            var way = 0.6f * thing.WayIn(place);
            rope.Hold(thing);
            await thing.ApproachTo(place, part => new(way * MathF.Cos(0.5f * MathF.PI * part), 500 * (1 - Ease.Out(part))), 0.55f).Yields();
            Alongside(rope.LetGo());
            thing.Squash();
        }

        /// <summary>Stands on something that carries it in and darts off without it. It is about as wide as its load.</summary>
        public async Task RideIn(Picture carrier, float width)
        {
            if (thing.Show() is not { } place) return;
            var way = thing.WayIn(place);
            var (low, high) = thing.Outline();
            width = Math.Clamp(thing.Scale.X * (high.X - low.X), 0.6f * width, width);
            var ride = new Image(thing.Parent!, carrier, width: width, order: thing.Parent!.Children.Min(static other => other.Order) - 1) { LetsPressesThrough = true };
            _ = new Image(ride, Interface.Shadow, 0, -0.46f * ride.Height, 0.9f * width, order: -1);
            Alongside(Leave());
            await thing.ApproachTo(place, part => Beside(part) + new Vector2(0, 0.8f * ride.Height * Math.Min(1, 6 * (1 - part))), 0.6f, isCarried: true).Yields();
            thing.Squash();

            Vector2 Beside(float part) => new(way * (1 - Ease.Out(part)), 0);
            async Task Leave()
            {
                var stop = place + new Vector2(0, ride.Height / 2 - thing.Extent.Y);
                await ride.ApproachTo(stop, Beside, 0.6f);
                await ride.MoveTo(stop.X + way, stop.Y, 0.25f, ease: Ease.In).AndGone();
            }
        }

        /// <summary>Something lies on it or in it.</summary>
        bool IsLaden => thing is Portion { Kind.Emptied: not null }
            || (thing as Vessel)?.Inside.Children.Any(static inside => inside is { IsVisible: true, Opacity: > 0 }) == true
            || thing is Item && thing.Children.Any(static on => on is Stack or Image { IsVisible: true, Opacity: > 0 });

        /// <summary>From its place to beyond the nearer edge.</summary>
        float WayIn(Vector2 place)
        {
            var x = thing.Parent!.ToScene(place).X;
            return (x < 0 ? -Edge : Edge) - x;
        }
    }
}
