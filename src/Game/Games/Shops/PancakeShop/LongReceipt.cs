namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>With each thing that beeps it is longer by that one's picture, and winds itself round the piglet.</summary>
sealed class LongReceipt(Character piglet)
{
    const float Wide = 94;
    const int Front = 3, Behind = -5;
    // Seen from his middle: out of the till, round his tummy, his neck and his hat, and on into the air.
    static readonly (float X, float Y, float Turn, int Order)[] way =
    [
        (-180, -150, 0, Front), (-91, -157, -5, Front), (0, -161, 0, Front), (91, -157, 5, Front), (0, -140, 0, Behind),
        (-89, -108, -9, Front), (0, -116, 0, Front), (89, -108, 9, Front), (0, 60, 0, Behind),
        (-44, 128, -4, Front), (48, 128, 4, Front), (122, 165, 50, Front), (165, 240, 70, Front),
    ];
    readonly List<Image> strips = [];                // the newest first

    public void Grow(Picture picture)
    {
        var strip = new Image(piglet, Pictures.Strip, way[0].X - Wide, way[0].Y, Wide) { LetsPressesThrough = true };
        _ = new Image(strip, picture, width: picture.WidthIn(44), order: 1) { LetsPressesThrough = true };
        strips.Insert(0, strip);
        piglet.Squash(0.05f);
        foreach (var (moved, (x, y, turn, order)) in strips.Zip(way))
        {
            moved.Order = order;
            moved.TurnTo(turn, 0.2f);
            moved.MoveTo(x, y, 0.2f);
        }
    }

    /// <summary>He is wrapped up, and wriggles. One deep breath, and he is free.</summary>
    public async Task Tear()
    {
        await After(0.5f);
        for (var times = 0; times < 3; times++)
        {
            piglet.Play(Effects.Squeak, speed: 0.9f + 0.15f * times);
            await piglet.Wobble(5 + 3 * times, 0.6f);
        }
        var size = piglet.Scale;
        piglet.Play(Effects.DeepBreath);
        await piglet.ScaleTo(new Vector2(1.12f, 1.04f) * size, 0.5f);
        piglet.Play(Effects.Sneeze);
        piglet.ScaleTo(size, 0.3f, ease: Ease.Back);
        await InARow(strips, 0.02f, strip =>
        {
            strip.TurnTo(strip.Turn + 540, 0.9f);
            return strip.JumpTo(new(6 * strip.Position.X, 900), 200, 0.9f);
        });
        Remove();
    }

    public void Remove()
    {
        foreach (var strip in strips) strip.Remove();
    }
}
