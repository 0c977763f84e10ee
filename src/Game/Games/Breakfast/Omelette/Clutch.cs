namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// What friends lay, up with a shriek at each egg. An egg that is touched hatches: out comes a chick with his hat, or with his mask.
/// So does the first one when there is room for no more.
/// </summary>
sealed class Clutch(OmeletteGame game)
{
    static readonly Palette[] colours = [Palette.Pink, Palette.Butter, Palette.Sky, Palette.Leaf, Palette.Plum];
    // Of Pipkin's, and of the raccoon's.
    static readonly Vector2[][] places =
        [[new(-680, -410), new(-860, -420), new(-790, -270)], [new(590, -430)]];
    readonly List<Image>[] eggs = [[], []];
    int count;

    /// <summary>One more with each touch of them.</summary>
    public void Begin()
    {
        foreach (var friend in new[] { game.Pipkin, game.Guest }) friend.WhenTouched = () => Alongside(Lay(friend));
    }

    public async Task Lay(Character friend)
    {
        var side = friend == game.Guest ? 1 : 0;
        var mine = eggs[side];
        game.Play(Effects.Squeak, speed: 0.7f + 0.08f * (count % 8));
        game.Play(Effects.Pop, delay: 0.1f);
        friend.OpenMouth(0.6f);
        friend.Hop(130, 0.45f);
        if (mine.Count == places[side].Length)
        {
            if (mine.Find(static egg => egg.Picture != Pictures.Chick) is { } first) Hatch(first, side);
            return;
        }
        var place = places[side][mine.Count];
        var egg = new Image(game, Pantry.Egg.Recoloured(Palette.Shell, colours[count++ % colours.Length]), friend.Place.X, friend.Place.Y - 230, 165, order: 7);
        egg.WhenTouched = () => Hatch(egg, side);
        mine.Add(egg);
        egg.TurnTo(-360, 0.5f);
        await egg.JumpTo(place, 190, 0.5f);
        game.Play(Effects.EggTap);
        egg.Squash(0.2f);
    }

    void Hatch(Image egg, int side)
    {
        if (egg.Picture != Pictures.Chick)
        {
            game.Crack(egg.Place, order: 8);
            (egg.Picture, egg.Turn) = (Pictures.Chick, 0);
            if (side == 1) Brood.PutMaskOn(egg);
            else _ = new Image(egg, Pictures.PipkinHat, 0, 8, 198, order: 1) { LetsPressesThrough = true };
        }
        game.Brood.Peep(egg, number: count % 4);
    }
}
