namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Whatever flies about on this hill, some of it lands in an open mouth.</summary>
static class Catching
{
    extension(Character friend)
    {
        /// <summary>Swallows it, and gives something else back.</summary>
        public async Task Catches(Image piece, (Spray Spray, Sound Noise) back)
        {
            var air = piece.Parent!;
            await friend.Swallow(piece);
            await friend.GiveBack(air, back);
        }

        /// <summary>One hiccup, and this burns.</summary>
        public async Task Lights(Thing fuse)
        {
            friend.OpenMouth(0.4f);
            friend.Play(Effects.Hiccup);
            friend.Hop(40, 0.25f);
            var flame = new Image(friend.Scene, Interface.Flame, width: 120, order: Layers.Controls - 2) { Position = friend.Mouth, LetsPressesThrough = true };
            await flame.MoveToPlace(fuse.Place, 0.2f).AndGone();
        }

        /// <summary>It won't stay down.</summary>
        public async Task GiveBack(Thing air, (Spray Spray, Sound Noise) back)
        {
            friend.HoldBreath(0.5f);
            await After(0.5f);
            friend.OpenMouth(0.5f);
            friend.Play(back.Noise);
            friend.Squash(0.1f);
            if (back.Spray == Tears.Drops) Alongside(new Tears(friend).Flow(0.8f));
            else new Particles(air, back.Spray, order: 6) { Position = air.ToLocal(friend.Mouth) }.Burst(12);
            await After(0.6f);
            friend.Cheer(0.6f);
        }
    }
}
