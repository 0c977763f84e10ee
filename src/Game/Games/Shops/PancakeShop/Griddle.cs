namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Takes a card like a slice of toast. Its four keys are hot plates, and on each lies a pancake that wants to be flipped.</summary>
sealed class Griddle(Thing parent, PancakeShopGame game) : CardMachine(parent, Pictures.Griddle, Middle, -1200, Wide, slot: 0.54f * Wide, isToaster: true)
{
    const float Wide = 824, Middle = -60;
    static readonly (float X, float Y, float Size, Palette Colour, Sound Beep)[] plates =
    [
        (-0.172f, 0.06f, 0.27f, Palette.Red, Effects.KeyBeep1), (0.172f, 0.06f, 0.27f, Palette.Butter, Effects.KeyBeep2),
        (-0.21f, -0.095f, 0.31f, Palette.Leaf, Effects.KeyBeep3), (0.21f, -0.095f, 0.31f, Palette.Sky, Effects.KeyBeep4),
    ];

    Image[] pancakes = [];

    public override float Foot => -455;

    /// <summary>Up it comes before everybody.</summary>
    public void Heat()
    {
        MoveTo(Middle, Foot + Extent.Y, 0.4f);
        game.Bowl.MoveTo(660, -110, 0.4f);
    }

    /// <summary>Batter leaps out of the bowl onto one of them.</summary>
    Image Pour((float X, float Y, float Size, Palette, Sound) plate)
    {
        var pancake = Tower.Raw(this, ToLocal(game.Bowl.Place), plate.Size * Wide);
        pancake.JumpTo(new Vector2(plate.X, plate.Y) * Wide, 20, 0.4f);          // below all faces
        Play(Effects.PourThick);
        return pancake;
    }

    /// <summary>A card is in, and all four sizzle.</summary>
    public override Task Code(Action<Palette> pressed)
    {
        pancakes = [.. plates.Select(Pour)];
        return Each(pancakes, left => OneOf(left).Pressed().Saying(Voices.PressIt).Quietly(left.Count < pancakes.Length), pancake =>
        {
            var (_, _, _, colour, beep) = plates[Array.IndexOf(pancakes, pancake)];
            Play(beep);
            pressed(colour);
            pancake.Picture = Pictures.Pancake;
            return game.Tower.Flip(pancake);
        });
    }
}
