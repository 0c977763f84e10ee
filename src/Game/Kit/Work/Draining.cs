namespace Pipkin.Kit;

/// <summary>A colander keeps what is solid, and the water runs through it into the bowl below.</summary>
public static class Draining
{
    extension(Vessel bowl)
    {
        /// <summary>Tips out all that is in it.</summary>
        /// <param name="kept">What comes to lie in the colander.</param>
        public async Task DrainInto(Strainer strainer, Content kept, Picture piece, Liquid liquid)
        {
            var water = Run();
            await bowl.TipOnto(kept, piece);
            await water;

            async Task Run()
            {
                await After(0.7f);
                await strainer.LetThrough(liquid);
            }
        }
    }
}
