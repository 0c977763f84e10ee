namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Takes a card like a slice of toast. Its four keys are hot plates, and on each lies a pancake that wants to be flipped.</summary>
sealed class Griddle(Thing parent, PancakeShopGame game) : CardMachine(parent, Pictures.Griddle, Middle, -1200, Wide, slot: 445, isToaster: true)
{
    const float Wide = 1200, Middle = -60;
    static readonly (float X, float Y, float Size, Palette Colour, Sound Beep)[] plates =
    [
        (-0.187f, 0.045f, 0.28f, Palette.Red, Effects.KeyBeep1), (0.187f, 0.045f, 0.28f, Palette.Butter, Effects.KeyBeep2),
        (-0.225f, -0.062f, 0.35f, Palette.Leaf, Effects.KeyBeep3), (0.225f, -0.062f, 0.35f, Palette.Sky, Effects.KeyBeep4),
    ];

    Image[] pancakes = [];
    int flipped;

    public override float Foot => -455;

    /// <summary>Up it comes before everybody.</summary>
    public void Heat()
    {
        MoveTo(Middle, Foot + Extent.Y, 0.4f);
        game.Bowl.MoveTo(800, 15, 0.4f);
        new Particles(this, Sprays.Steam with { Area = new(0.4f * Wide, 40) }, order: 4).Flows = true;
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
            return ++flipped < pancakes.Length ? game.Tower.Flip(pancake, 0.7f + 0.5f * flipped) : Cover(pancake);
        });
    }

    /// <summary>The last one takes all the room there is, and all heads there are.</summary>
    async Task Cover(Image pancake)
    {
        Play(Effects.Whee, speed: 0.7f);
        pancake.MoveTo(0, -30, 0.25f);
        await pancake.ScaleTo(0.85f * Wide / pancake.Width, 0.25f);
        pancake.Picture = Pictures.Blanket;
        await game.Tower.Flip(pancake, 6.6f, new(105, -90));
        game.Pipkin.Squash(0.15f);
    }
}
