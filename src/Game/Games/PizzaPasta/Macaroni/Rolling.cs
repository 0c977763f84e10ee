/*
 * Drops one ring per entry in the table at the cut and sends each off on its own, so RollOff
 * returns at once while the rings hop, roll, grow and remove themselves.
 */
namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>What is cut off rolls away in all directions.</summary>
static class Rolling
{
    static readonly (Vector2 To, float Size)[] ways = [(new(-1150, -180), 0.9f), (new(1150, -330), 1.1f), (new(-420, -800), 2.2f), (new(460, -820), 2.4f)];

    extension(Panel panel)
    {
        public void RollOff(Picture ring, Vector2 from)
        {
            foreach (var (to, size) in ways) Alongside(Roll(new(panel, ring, from.X, from.Y, 110, order: 8) { LetsPressesThrough = true }, to, size));
            panel.Scene.Speaker.Play(Effects.Boing, speed: 1.5f);
        }
    }

    static async Task Roll(Image ring, Vector2 to, float size)
    {
        var seconds = 1 + 0.5f * ring.Scene.Loop.Random.NextSingle();
        // The first hop goes 130 towards the side it will leave by, and 60 below the cut.
        var down = ring.Position + new Vector2(MathF.Sign(to.X) * 130, -60);
        // From x = 0 to 1150 it turns by -920, spread over the 0.3 s hop and the roll after it.
        Alongside(ring.TurnTo(-(to.X - ring.Position.X) * 0.8f, seconds + 0.3f, ease: Ease.Linear));
        await ring.JumpTo(down, 110, 0.3f);
        Alongside(ring.ScaleTo(size, seconds, ease: Ease.In));
        await ring.MoveTo(to, seconds, ease: Ease.In);
        ring.Remove();
    }
}
