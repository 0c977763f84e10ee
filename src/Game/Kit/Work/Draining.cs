namespace Pipkin.Kit;

/// <summary>A colander keeps what is solid, and the water runs through it into the bowl below.</summary>
public static class Draining
{
    extension(Vessel bowl)
    {
        /// <summary>Tips out all that is in it.</summary>
        /// <param name="kept">What comes to lie in the colander.</param>
        /// <param name="caught">What rises in the bowl below.</param>
        public async Task DrainInto(Vessel colander, Content kept, Picture piece, Vessel below, Content caught, Liquid liquid)
        {
            var water = Run();
            await bowl.TipOnto(kept, piece);
            await water;

            async Task Run()
            {
                await After(0.7f);
                bowl.Scene.Speaker.Play(liquid.Sound);
                var stream = new Trickle(below.Inside, liquid, below.Inside.ToLocal(colander.ToScene(0, -colander.Extent.Y * 0.8f)), () => caught.Surface);
                await Until(() => stream.HasLanded);
                await caught.Rise(1);
                await stream.RunDry();
            }
        }
    }
}
