/*
 * Turns the progress of the work into strips: Grow takes the part done so far, drops each strip
 * that is full and shapes the one still growing on the tool.
 */
namespace Pipkin.Kit;

/// <summary>What a blade takes off: a strip hangs from it, grows longer and curls while it works, and drops onto the table.</summary>
sealed class Peelings(Item tool, Picture look, int count)
{
    const float Wide = 150;
    Image? strip;
    int dropped;

    public void Grow(float part, Food food)
    {
        // With a count of 4, part 0.6 makes 2.4: two strips have dropped by then, and the third
        // hangs at length 0.4.
        for (; part * count - dropped >= 1; dropped++)
        {
            Alongside(Drop(strip ?? Hang(), food));
            strip = null;
        }
        if (part * count - dropped is var length && length == 0) return;
        strip ??= Hang();
        (strip.Scale, strip.Turn) = (new(0.5f + 0.5f * length, length), 25 * MathF.Sin(6 * length));
    }

    Image Hang() => new(tool, look, 0, -0.45f * tool.Height, Wide, order: -1) { LetsPressesThrough = true };

    static async Task Drop(Image strip, Food food)
    {
        var (random, side) = (food.Scene.Loop.Random, food.Scene.Loop.Random.Next(2) * 2 - 1);
        var table = food.Place + new Vector2(side * (0.3f + 0.4f * random.NextSingle()) * food.Width, -0.5f * food.Height - 20);
        // Off the tool first, or it would go on moving with it.
        strip.PutOn(food.Parent!);
        strip.Order = 4;
        await strip.JumpTo(strip.Parent!.ToLocal(table), 60, 0.5f, turn: side * random.Next(60, 200));
        food.Play(Effects.DropSoft);
        await strip.Squash(0.3f);
    }
}
