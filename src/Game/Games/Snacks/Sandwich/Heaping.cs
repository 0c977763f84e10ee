namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A slice of the chosen bread, and twice as much on it as anybody needs: what is carried there, and what flies at a flick.</summary>
sealed class Heaping : Panel<SandwichGame>
{
    const float Thick = 1.3f;                        // seven fat layers of fourteen halves
    /// <summary>Every other pair is of another sort: so much of the same would be a wall.</summary>
    static readonly (Filling Kind, Picture Other, int Count)[] kinds =
    [
        (Filling.Lettuce, Mains.LayerLettuce.Recoloured(Palette.Lettuce, Palette.Jam), 4), (Filling.Tomato, Mains.LayerTomato.Recoloured(Palette.Red, Palette.Butter), 4),
        (Filling.Onion, Mains.LayerOnion, 2), (Filling.Cucumber, Mains.LayerCucumber, 4),
    ];
    readonly Tray breads;
    readonly Item[] plates;
    readonly Dictionary<Image, Filling> helpings = [];
    Image? half;                                     // has nothing beside it yet
    int laid;

    public Heaping(SandwichGame game) : base(game)
    {
        breads = new(this, [.. Bread.Kinds.Select(static bread => bread.Slice)]) { Key = SandwichGame.BreadKey };
        breads.Lock(last: 1);
        plates = [.. kinds.Select((kind, i) => Fill(kind.Kind, kind.Other, kind.Count, i < 2 ? -1 : 1, i % 2))];
        ComeLater(plates);
    }

    Item Fill(Filling kind, Picture other, int count, int side, int row)
    {
        var plate = new Item(this, Vessels.PlateWhite, side * (540 + 170 * row), -165 - 195 * row, 390);
        for (var i = 0; i < count; i++)
            helpings[new(plate, i < 2 ? kind.Layer : other, 0, High(i), 290, order: i + 1) { Fill = 0.5f, FillFrom = i % 2 == 0 ? FillFrom.Left : FillFrom.Right }] = kind;
        return plate;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560, guest: 560);
        await Fetch(0, -340);
        var breads = await this.breads.TryOn(Lay, Voices.Bread);
        await Enter(plates);
        // What lies on top of its plate is taken first.
        await Each(helpings.Keys.OrderByDescending(static helping => helping.Order), Asked, async helping =>
        {
            Settle();
            if (IsFlicked(helping)) helping.Turn = 360;              // head over heels
            await breads.End();
            await Lay(helping);
            Lean();
        });
        Alongside(Game.Ladybird.Push(Game.Sandwich));
        Leave(plates);
        await Next(Game.Sandwich);
    }

    static float High(int helping) => 36 + 38 * (helping / 2);

    /// <summary>The second lies down beside the first.</summary>
    Task Lay(Image helping)
    {
        var beside = half;
        (half, helping.FillFrom) = beside is null ? (helping, FillFrom.Left) : (null, FillFrom.Right);
        if (beside is null) return Game.Sandwich.Lay(helping, Thick * helpings[helping].Thick);
        helping.PutOn(beside);
        return Game.Pile(helping, default, size: beside.Width / helping.Width);
    }

    Invitation<Image> Asked(IReadOnlyList<Image> left) =>
        Any([.. left.GroupBy(IsFlicked).Select(some => some.Key ? OneOf(some).Played() : OneOf(some).DroppedOn(Game.Sandwich))]).Saying(helpings[left[0]].Name).Quietly();

    bool IsFlicked(Image helping) => helpings[helping] == Filling.Tomato || helpings[helping] == Filling.Cucumber;

    /// <summary>The higher the heap, the more it leans. After every third layer somebody very small sees to that.</summary>
    void Lean()
    {
        if (++laid % 3 == 0) Alongside(Game.Ladybird.Push(Game.Sandwich));
        else Game.Sandwich.TurnTo(-(2 + 0.25f * laid) * (laid % 3), 0.25f);
    }

    protected internal override void TidyUp() => Game.Sandwich.Turn = 0;

    /// <summary>Who has taken one from below lets the others down.</summary>
    void Settle()
    {
        foreach (var plate in plates)
            foreach (var (i, helping) in plate.Children.OfType<Image>().Where(helping => helpings.ContainsKey(helping) && !helping.IsOnTop).Index())
                helping.MoveTo(0, High(i), 0.2f);
    }

    Task Lay(TrayChoice bread) => Game.Sandwich.TryOn(bread, Game.Bread.Layer, Bread.Thick);
}
