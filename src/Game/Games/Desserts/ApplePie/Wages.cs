namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>What is left over of each strip of dough flies across and lies round the worm's suitcase, crosswise. It is baked along, and the porter nibbles it off.</summary>
sealed class Wages(ApplePieGame game)
{
    const float Wide = 22;
    readonly List<Image> strips = [];

    public async Task Wrap(Vector2 from)
    {
        var (turn, aside) = (strips.Count < 3 ? 35 : -35, 34 * (strips.Count % 3 - 1));
        var strip = new Image(game, Pictures.Strip, width: Wide, order: Layers.Controls - 1) { Position = from, LetsPressesThrough = true };
        strips.Add(strip);
        game.Play(Effects.Thwip);
        strip.TurnTo(turn, 0.4f);
        await strip.JumpTo(game.ToLocal(game.Suitcase.ToScene(aside, -10)), 160, 0.4f);
        strip.PutOn(game.Suitcase);
        strip.Order = strips.Count;
        game.Suitcase.Squash(0.1f);
    }

    public void Bake()
    {
        foreach (var strip in strips) strip.Picture = Pictures.Strip.Recoloured(Palette.Cream, Palette.Crust);
    }

    /// <summary>Crunch! She looks at the ceiling: it wasn't her.</summary>
    public async Task Nibble()
    {
        if (strips.Count == 0) return;
        var strip = strips[^1];
        strips.Remove(strip);
        game.Guest.Glance(new(300, 900), 1.5f);
        strip.PutOn(game.Guest);
        strip.Order = 3;
        strip.ScaleTo(0.4f, 0.3f);
        await strip.JumpTo(game.Guest.ToLocal(game.Guest.Mouth), 40, 0.3f);
        strip.Remove();
        game.Play(Effects.BiteCrunchy);
        await game.Guest.Munch(0.5f);
    }
}
