namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>What is left over of each strip of dough flies across and lies round the worm's suitcase, crosswise. It is baked along, and the porter nibbles it off.</summary>
sealed class Wages(ApplePieGame game)
{
    const float Wide = 17;
    readonly List<Image> strips = [];

    public async Task Wrap(Vector2 from)
    {
        var (turn, aside) = (strips.Count < 3 ? 35 : -35, 36 * (strips.Count % 3 - 1));
        var strip = new Image(game, Pictures.Strip, width: Wide, order: Layers.Controls - 1) { Position = from, LetsPressesThrough = true };
        strips.Add(strip);
        game.Play(Effects.Thwip);
        strip.TurnTo(turn, 0.4f);
        await strip.JumpTo(game.ToLocal(game.Suitcase.ToScene(aside, -10)), 160, 0.4f);
        strip.PutOn(game.Suitcase);
        strip.Order = strips.Count;
        game.Suitcase.Squash(0.1f);
    }

    /// <summary>They turn golden, too, and one after the other is gone. Crunch! She looks at the ceiling: it wasn't her.</summary>
    public async Task Bake()
    {
        foreach (var strip in strips) strip.Picture = Pictures.Strip.Recoloured(Palette.Cream, Palette.Crust);
        await After(0.8f);
        for (; strips.Count > 0; strips.RemoveAt(strips.Count - 1))
        {
            var strip = strips[^1];
            game.Guest.Glance(new(300, 900), 1.5f);
            strip.PutOn(game.Guest);
            strip.Order = 3;
            await strip.JumpTo(game.Guest.ToLocal(game.Guest.Mouth), 40, 0.25f).AndGone();
            game.Play(Effects.BiteCrunchy);
            game.Guest.Chew();
            await After(0.2f);
        }
    }

    /// <summary>Who is quick leaves her no time for the rest.</summary>
    public void Clear()
    {
        foreach (var strip in strips) strip.Remove();
        strips.Clear();
    }
}
