namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Babies with dummies, schoolchildren, fathers with a moustache, and at last Grandpa Melon.</summary>
public sealed class FruitMerge(App app) : MergeGame(app, Backgrounds.VegetableGarden, Faces.Piglet)
{
    static readonly MergeSet fruit = Family(
        Sweets.Blueberry, Sweets.Cherry, Sweets.Strawberry, Sweets.Plum, Sweets.AppleRed, Sweets.Orange, Sweets.Pear, Sweets.Melon, Sweets.Watermelon);
    static readonly MergeSet vegetables = Family(
        Vegetables.Pea, Vegetables.CherryTomato, Vegetables.Garlic, Vegetables.Mushroom, Vegetables.Tomato, Vegetables.CapsicumYellow, Vegetables.RedOnion, Vegetables.Cabbage,
            Vegetables.Pumpkin);

    static MergeSet Family(params Picture[] members) => new([.. members.Select(Person)], (205, 290));

    /// <summary>What everybody wears at his age.</summary>
    static Picture Person(Picture food, int age)
    {
        var (w, h) = (food.Size.X, food.Size.Y);
        (Picture, float, float, float) body = (food, 0, 0, w), face = (Pictures.Face, 0, -0.02f * h, 0.55f * w);
        var size = new Vector2(1.1f * w, 1.3f * h);
        return age switch
        {
            < 2 => new Collage($"{food.Name}-baby", size, body, face, (Pictures.Dummy, 0, -0.17f * h, 0.34f * w)),
            < 4 => new Collage($"{food.Name}-child", size, body, face, (Pictures.Cap, 0, 0.33f * h, 0.68f * w)),
            < 6 => new Collage($"{food.Name}-grown", size, body, face),
            < 8 => new Collage($"{food.Name}-father", size, body, face, (Pictures.Moustache, 0, -0.12f * h, 0.5f * w)),
            _ => new Collage($"{food.Name}-grandpa", size, body, face, (Pictures.Beard, 0, -0.3f * h, 0.62f * w)),
        };
    }

    protected override Picture[] Snacks => [Sweets.Blackberry, Sweets.Raspberry, Sweets.Blueberry, Sweets.Strawberry, Sweets.Cherry];
    protected override Picture[] Meals => [Sweets.Banana, Sweets.Pineapple, Sweets.GrapesPurple];
    public override string EventName => "Fruit VegMerge";
    protected internal override MergeSet[] Sets => [fruit, vegetables];
    protected override string Key => "SelectedMergingLevel";
    internal override MergePuzzle Lay(int set, bool isFirst) => new Garden(this, set, isFirst, isTree: set == 0);

    /// <summary>The piglet sings, lower for the old ones. Babies giggle, and all bow to a grandpa.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.La, speed: 1.7f - piece.Part);
        Guest.OpenMouth(0.7f);
        if (piece.Level < 3) Play(Effects.Giggle, speed: 1.5f);
        if (piece.Level > 6) foreach (var other in piece.Parent!.Children.OfType<MergePiece>()) if (other != piece) other.Squash(0.3f, 0.9f);
        await twin.ScaleTo(0, 0.12f);
    }

    /// <summary>Of all whom he has sung to sleep he is the first to snore.</summary>
    protected internal override async Task Unveil()
    {
        Play(Effects.Yawn);
        Guest.OpenMouth(0.8f);
        await After(0.8f);
        Guest.Sleep();
        Play(Effects.Snore);
        await Guest.Squash(0.06f, 1);
        Guest.Cheer(3);
    }

    /// <summary>And it all begins anew: out of the empty tray look two babies. The piglet sings, and is the first to snore.</summary>
    protected internal override async Task LastBite()
    {
        await InARow([fruit, vegetables], 0.3f, async family =>
        {
            var baby = new Item(Dish, family.Looks[0], family == fruit ? -150 : 150, 60, 190, order: 2) { IsVisible = false };
            await baby.PopUp();
            Play(Effects.Giggle, speed: 1.6f);
            await baby.Hop(90);
        });
        foreach (var host in Hosts) host.Wobble(14, 1);
        await Unveil();
    }
}
