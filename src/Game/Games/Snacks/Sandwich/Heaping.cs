namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A slice of the chosen bread, and twice as much on it as anybody needs: whatever the child touches is carried there by ladybirds.</summary>
sealed class Heaping : Panel<SandwichGame>
{
    const float Thick = 1.3f;                        // seven fat layers of fourteen halves
    const float Wide = 350;                          // a whole layer on its plate
    const float Aside = 0.44f;                       // how far the right half lies, as a part of the whole layer
    /// <summary>Every other pair is of another sort: so much of the same would be a wall.</summary>
    static readonly (Filling Kind, Picture Half, Picture Other, int Count)[] kinds =
    [
        (Filling.Lettuce, Pictures.HalfLettuce, Pictures.HalfLettuce.Recoloured(Palette.Lettuce, Palette.Jam), 4),
        (Filling.Tomato, Pictures.HalfTomato, Pictures.HalfTomato.Recoloured(Palette.Red, Palette.Butter), 4),
        (Filling.Onion, Pictures.HalfOnion, Pictures.HalfOnion, 2), (Filling.Cucumber, Pictures.HalfCucumber, Pictures.HalfCucumber, 4),
    ];
    readonly Tray breads;
    readonly Item[] plates;
    readonly Dictionary<Image, Filling> helpings = [];
    Image? half;                                     // has nothing beside it yet
    int laid;

    public Heaping(SandwichGame game) : base(game)
    {
        breads = new(this, [.. Bread.Kinds.Select(static bread => bread.Slice)], SandwichGame.Carriers(Bread.Kinds.Length)) { Key = SandwichGame.BreadKey };
        breads.Lock(last: 1);
        plates = [.. kinds.Select((kind, i) => Fill(kind, i < 2 ? -1 : 1, i % 2))];
        ComeLater(plates);
    }

    Item Fill((Filling Kind, Picture Half, Picture Other, int Count) some, int side, int row)
    {
        var plate = new Item(this, Vessels.PlateWhite, side * (540 + 170 * row), -165 - 195 * row, 470) { IsLoose = false };
        for (var i = 0; i < some.Count; i++)
            helpings[new(plate, i < 2 ? some.Half : some.Other, width: Wide, order: i + 1) { Position = PlaceOf(i) }] = some.Kind;
        return plate;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -740, guest: 760);
        await Fetch(0, -340, scale: 1.2f);
        var breads = await this.breads.TryOn(Lay, Voices.Bread);
        await Enter(plates);
        // What lies on top of its plate is taken first.
        await Each(helpings.Keys.OrderByDescending(static helping => helping.Order), Asked, async helping =>
        {
            Settle();
            await breads.End();
            await Lay(helping);
            Lean();
        });
        Leave(plates);
        await Topple();
        await Next(Game.Sandwich);
    }

    static Vector2 PlaceOf(int helping) => new(helping % 2 * Aside * Wide, 44 + 46 * (helping / 2));

    /// <summary>The second lies down beside the first.</summary>
    Task Lay(Image helping)
    {
        var beside = half;
        half = beside is null ? helping : null;
        if (beside is null) return Game.Sandwich.Lay(helping, Thick * helpings[helping].Thick);
        helping.PutOn(beside);
        return Game.Pile(helping, new(Aside * beside.Width, 0), size: beside.Width / helping.Width);
    }

    /// <summary>Somebody very small carries whatever the child points at.</summary>
    Invitation<Image> Asked(IReadOnlyList<Image> left) => OneOf(left).Played().Saying(helpings[left[0]].Name).Quietly();

    /// <summary>The higher the heap, the more it leans, now left, now right.</summary>
    void Lean() => Game.Sandwich.TurnTo((++laid % 2 == 0 ? 0.5f : -0.5f) * laid, 0.25f);

    /// <summary>And over it goes, on top of somebody very small! Oof... and up it flies again, and stands.</summary>
    async Task Topple()
    {
        await Game.Ladybird.StandBeside(Game.Sandwich);
        Play(Effects.Whee);
        Game.Sandwich.TurnTo(-75, 0.5f, ease: Ease.In);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.OpenMouth(1.5f);
        await After(0.5f);
        Play(Effects.DropPlate);
        Game.Sandwich.Squash();
        await After(0.6f);
        Game.Sandwich.Hop(150, 0.6f);
        Play(Effects.Boing);
        Game.Ladybird.Push(Game.Sandwich);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Cheer(1);
    }

    /// <summary>What lies beside a layer is one, too, from now on: the knife will find it there.</summary>
    protected internal override void TidyUp()
    {
        Game.Sandwich.Turn = 0;
        foreach (var layer in Game.Sandwich.Layers)
            foreach (var beside in layer.Children.OfType<Image>().Where(helpings.ContainsKey).ToArray())
            {
                beside.PutOn(Game.Sandwich);
                beside.Order = layer.Order;
            }
    }

    /// <summary>Who has taken one from below lets the others down.</summary>
    void Settle()
    {
        foreach (var plate in plates)
            foreach (var (i, helping) in plate.Children.OfType<Image>().Where(helping => helpings.ContainsKey(helping) && !helping.IsOnTop).Index())
                helping.MoveTo(PlaceOf(i), 0.2f);
    }

    Task Lay(TrayChoice bread) => Game.Sandwich.TryOn(bread, Game.Bread.Layer, Bread.Thick);
}
