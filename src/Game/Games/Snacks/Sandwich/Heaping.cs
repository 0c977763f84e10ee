namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>
/// A ladybird as large as the table carries the bread on its back, and spreads its wings for all that belongs on it: twice as much as anybody needs. Once they are
/// full they clap together, and there it stands.
/// </summary>
sealed class Heaping : Panel<SandwichGame>
{
    const float Thick = 1.3f;                        // seven fat layers of fourteen halves
    const float Aside = 0.44f;                       // how far the right half lies, as a part of the whole layer
    const float Hinge = 75, Low = -165;              // of a wing, from the middle
    /// <summary>Every other pair is of another sort: so much of the same would be a wall.</summary>
    static readonly (Filling Kind, Picture Slice, Picture Half, Picture Other, int Count)[] kinds =
    [
        (Filling.Lettuce, Vegetables.LettuceLeaf, Pictures.HalfLettuce, Pictures.HalfLettuce.Recoloured(Palette.Lettuce, Palette.Jam), 4),
        (Filling.Tomato, Vegetables.TomatoSlice, Pictures.HalfTomato, Pictures.HalfTomato.Recoloured(Palette.Red, Palette.Butter), 4),
        (Filling.Onion, Vegetables.OnionSlice, Pictures.HalfOnion, Pictures.HalfOnion, 2),
        (Filling.Cucumber, Vegetables.CucumberSlice, Pictures.HalfCucumber, Pictures.HalfCucumber, 4),
    ];
    static readonly Ware bowl = Ware.Small(Palette.Cream, Pictures.LadybirdBowlFront);
    static readonly Vector2[] bowls = [new(-815, -70), new(-770, -365), new(815, -70), new(770, -365)];
    /// <summary>On the left wing, seen from its hinge.</summary>
    static readonly Vector2[] places = [new(-150, 115), new(-275, 110), new(-110, 0), new(-230, -8), new(-345, -15), new(-155, -120), new(-275, -128)];
    readonly Tray breads;
    readonly Thing ladybird;
    readonly Thing[] wings;
    readonly Image back;
    readonly Vessel[] bowlsOfSlices;
    readonly Dictionary<Image, Filling> slices = [];
    int laid;

    public Heaping(SandwichGame game) : base(game)
    {
        breads = new(this, [.. Bread.Kinds.Select(static bread => bread.Slice)], SandwichGame.Carriers(Bread.Kinds.Length)) { Key = SandwichGame.BreadKey };
        breads.Lock(last: 1);
        ladybird = new(this, 0, Low);
        _ = new Image(ladybird, Pictures.GreatLadybird, 0, 30, 370);
        wings = [.. new[] { -1, 1 }.Select(Spread)];
        back = new(ladybird, Bread.Kinds[0].Slice, 0, -85, 290, order: 2) { IsVisible = false };
        bowlsOfSlices = [.. kinds.Zip(bowls, Fill)];
        ComeLater([ladybird, .. bowlsOfSlices]);
    }

    Thing Spread(int side)
    {
        var wing = new Thing(ladybird, side * Hinge, 0, order: 1) { Scale = new(-side, 1) };
        _ = new Image(wing, Pictures.Wing, -215, 0, 470);
        return wing;
    }

    Vessel Fill((Filling Kind, Picture Slice, Picture Half, Picture Other, int Count) some, Vector2 place)
    {
        var vessel = new Vessel(this, bowl, place.X, place.Y, 270);
        for (var i = 0; i < some.Count; i++)
        {
            var aside = 30 * (2 * i + 1 - some.Count);
            slices[new(vessel.Inside, some.Slice, aside, vessel.Middle.Y + 45, some.Slice.WidthIn(150), Layers.Surface + i) { Turn = -aside / 5f }] = some.Kind;
        }
        return vessel;
    }

    /// <summary>So many wings need room.</summary>
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        Stand(pipkin: -560, guest: 680);
        await ladybird.PopUp();
        var trying = await breads.TryOn(Lay, Voices.Bread);
        await Enter(bowlsOfSlices);
        await Each(slices.Keys.OrderByDescending(static slice => slice.Order), left => OneOf(left).Played().Saying(slices[left[0]].Name).Quietly(), async slice =>
        {
            await trying.End();
            var (wing, place) = (wings[laid % 2], places[laid / 2]);
            Scene.PlayNote(Effects.GlassRing, laid++ / 2);
            slice.PutOn(wing);
            slice.Order = 1;
            slice.ScaleTo(new Vector2(MathF.CopySign(1, wing.Scale.X), 1) * 1.4f, 0.3f);
            slice.TurnTo(0, 0.3f);
            await slice.JumpTo(place, 160, 0.4f);
            Play(Effects.ButterPlop);
            wing.Squash(0.05f, 0.3f);
        });
        Leave(bowlsOfSlices);
        await Any(OneOf(wings, goodMove: wings[0]).Flung(new(260, 0)), OneOf<Thing>([ladybird, .. wings]).Pressed().TakesBack()).Saying(Voices.CloseIt);
        await Clap();
        await Topple();
        await Next(Game.Sandwich);
    }

    /// <summary>Onto its back.</summary>
    async Task Lay(TrayChoice bread)
    {
        (back.Picture, back.IsVisible, back.Position) = (Game.Bread.Slice, true, ladybird.ToLocal(bread.Start));
        await back.JumpTo(new(0, -85), 90, 0.4f);
        Play(Effects.DropSoft);
        ladybird.Squash(0.05f);
    }

    /// <summary>Once, and all of it lies on each other.</summary>
    async Task Clap()
    {
        foreach (var wing in wings)
        {
            wing.MoveTo(MathF.CopySign(Hinge, wing.Position.X), 0, 0.1f);
            wing.ScaleTo(wing.Scale * new Vector2(0.15f, 1), 0.2f, ease: Ease.In);
        }
        await After(0.2f);
        Play(Effects.Clap);
        Heap();
        Alongside(ladybird.ScaleTo(0, 0.25f).AndGone());
        Game.Celebration.Burst(ladybird.Place, 40);
        Serve(0, -330, scale: 1.5f);
        await Dish.PopUp();
    }

    /// <summary>Two halves make a layer.</summary>
    void Heap()
    {
        var sandwich = Game.Sandwich;
        Add(Game.Bread.Layer, Bread.Thick);
        foreach (var (kind, _, half, _, _) in kinds) AddHalves(half, Thick * kind.Thick);
        foreach (var (kind, _, _, other, _) in kinds.Where(static some => some.Count > 2)) AddHalves(other, Thick * kind.Thick);

        void AddHalves(Picture look, float thick)
        {
            var left = Add(look, thick);
            _ = new Image(sandwich, look, left.Position.X + Aside * sandwich.Width, left.Position.Y, sandwich.Width, left.Order);
        }

        // No two of them lie quite alike.
        Image Add(Picture look, float thick)
        {
            var layer = sandwich.Add(look, thick);
            layer.Position += new Vector2(16 * MathF.Sin(layer.Position.Y), 0);
            return layer;
        }
    }

    /// <summary>Over it goes, on top of somebody very small! Oof... and up it flies again, and stands.</summary>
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

    protected internal override void TidyUp() => Game.Sandwich.Turn = 0;
}
