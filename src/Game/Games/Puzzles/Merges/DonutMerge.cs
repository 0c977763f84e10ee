namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A circus: two donuts become one. And the other? Over the rabbit's ear!</summary>
public sealed class DonutMerge : MergeGame
{
    static readonly MergeSet donuts = new(
    [
        Sweets.DonutRingPlain, Sweets.DonutRingPink, Sweets.DonutRingBlue, Sweets.DonutRingPink.Recoloured(Palette.Pink, Palette.Butter), Sweets.DonutRingChocolate,
            Sweets.DonutRingPink.Recoloured(Palette.Pink, Palette.Leaf),
        new Collage("donut-heart-iced", Sweets.DonutHeartChocolate, Sweets.DonutIcingHeartPink),
            new Collage("donut-star-iced", Sweets.DonutStarChocolate, Sweets.DonutIcingStarYellow),
        new Collage("donut-grand", Sweets.DonutRingChocolate, Sweets.DonutIcingRingWhite, Sweets.DonutSprinklesRing),
    ], (190, 250));
    static readonly (Picture Back, Picture Front) yellow = (Sweets.CupcakeCaseYellowBack, Sweets.CupcakeCaseYellowFront),
        blue = (Sweets.CupcakeCaseBlueBack, Sweets.CupcakeCaseBlueFront), pink = (Sweets.CupcakeCasePinkBack, Sweets.CupcakeCasePinkFront);
    static readonly MergeSet cupcakes = new(
    [
        Cup("plain", yellow), Cup("white", yellow, Sweets.CupcakeIcingWhite), Cup("pink", blue, Sweets.CupcakeIcingPink), Cup("brown", pink, Sweets.CupcakeIcingChocolate),
        Cup("cream", blue, Sweets.CupcakeCreamWhite), Cup("rose", yellow, Sweets.CupcakeCreamPink), Cup("sun", pink, Sweets.CupcakeCreamYellow),
        Cup("sky", pink, Sweets.CupcakeCreamBlue), Cup("grand", blue, Sweets.CupcakeCreamChocolate, Sweets.CupcakeSprinkles),
    ], (190, 250));
    static readonly Picture[] holes =
        [.. new[] { Palette.Crust, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Sky }.Select(static icing => Pictures.DonutHole.Recoloured(Palette.Crust, icing))];
    static readonly (Vector2 Foot, Vector2 Step, float Turn)[] ears = [(new(-72, 100), new(-2, 16), 6), (new(58, 112), new(1.5f, 14), -4)];
    const int Chest = 8, Head = 9;                   // eight rings fit on both ears: what comes later replaces the uppermost
    readonly Thing[]?[] worn = new Thing[Head + 1][];
    readonly List<Image> audience = [];              // of cupcakes
    RollingDonut? wheel;
    Thing[] collar = [];                             // of the largest donut
    int rings;

    public DonutMerge(App app) : base(app, Backgrounds.Circus, Faces.Giraffe, Pictures.CircusDrum)
    {
        _ = new Onlooker(Wall!, Pictures.Mouse, -430, 315, 120, Effects.Squeak) { Elsewhere = new(440, 315) };        // on the awning
        var size = Guest.Extent.Y / 329;             // her flower stays before the rings
        _ = new Image(Guest, Pictures.Flower, 62 * size, 139 * size, 96 * size, order: 3 + Chest) { LetsPressesThrough = true };
    }

    static Collage Cup(string name, (Picture Back, Picture Front) paper, params Picture[] top) =>
        new($"cupcake-{name}", [paper.Back, Sweets.CupcakeSpongeBaked, paper.Front, .. top]);

    /// <summary>The cupcake stands before the donut, and the small ones go round them.</summary>
    protected override (float, float, float)[] Places => [(0, 0, 560), (0, -35, 300)];
    protected override (Picture, float, float, float)[] Snacks =>
    [
        (Sweets.DonutRingPink, -350, 0, 170), (cupcakes.Looks[7], -240, -95, 160), (cupcakes.Looks[5], 240, -95, 160), (Sweets.DonutRingBlue, 350, 0, 170),
    ];
    public override string EventName => "Donut Merge";
    protected override Picture PartyPlace => Pictures.BigTop;
    protected internal override MergeSet[] Sets => [donuts, cupcakes];
    protected override string Key => "SelectedMergingLevel";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new BigWheel(this, set, isFirst) : new Trapeze(this, set, isFirst);

    /// <summary>Donuts go over the ears like rings over a peg, the largest are medals, and cupcakes are hats.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        twin.IsVisible = false;
        Play(Effects.WhooshOut, speed: 1.4f - 0.7f * twin.Part);
        Alongside(twin.Picture.Name.StartsWith("cupcake") ? PutOn(twin) : twin.Level > 6 ? PinOn(twin)
            : ThrowOver(rings < Chest ? rings++ : Chest - 2 + rings++ % 2, twin));
        await After(0.1f);
    }

    async Task ThrowOver(int number, MergePiece donut)
    {
        var (foot, step, turn) = ears[number % 2];
        var ring = Flying(donut, 112, number);
        Wear(number, ring, await Slip(ring, foot + number / 2 * step, turn));
        Land(donut);
    }

    /// <summary>Something of her is in its hole, and only its front is before that.</summary>
    async Task<Thing> Slip(Image ring, Vector2 place, float turn = 0)
    {
        const float flat = 0.42f;
        var (order, wide) = (ring.Order, ring.Width);
        ring.ScaleTo(new Vector2(1, flat), 0.5f);
        await ring.JumpTo(place, 200, 0.5f, turn: turn);
        (ring.IsOnTop, ring.Order) = (false, -1);
        var high = ring.Height * flat;
        var front = new Crop(Guest, place.X, place.Y - high / 4, wide, high / 2, order) { Turn = turn };
        _ = new Image(front, ring.Picture, 0, high / 4, wide) { Scale = new(1, flat), LetsPressesThrough = true };
        return front;
    }

    /// <summary>The largest of all doesn't fit over an ear. But over the whole rabbit! Its hole bounces on the drum: with each touch higher, and in other icing.</summary>
    protected internal override async Task SetOut(Item donut)
    {
        await OneOf<Thing>([donut, Dish]).Pressed().Saying(Voices.PressIt).ShownAtOnce();
        donut.IsVisible = false;
        Play(Effects.Whee);
        var ring = Flying(donut, 430, 0);
        collar = [ring, await Slip(ring, new(0, -150))];
        Play(Effects.Boing, speed: 0.6f);
        Guest.Squash(0.2f);
        Guest.Cheer();
        var (hole, touches) = (new Image(Dish, holes[2], 0, 170, 250, order: 3), 0);
        Dish.WhenTouched = () => hole.Picture = holes[(2 + ++touches) % holes.Length];
        Alongside(Bounce());

        async Task Bounce()
        {
            while (!hole.IsGone) await hole.Hop(160 + 60 * Math.Min(5, touches), 0.7f);
        }
    }

    async Task PinOn(MergePiece donut)
    {
        var medal = Flying(donut, 125, Chest);
        await medal.JumpTo(new(0, -180), 200, 0.5f, turn: 360);
        medal.IsOnTop = false;
        Wear(Chest, medal);
        Land(donut);
        Play(Effects.Whee);
        await Guest.Wobble(10, 1.5f);
    }

    void Wear(int number, params Thing[] parts)
    {
        foreach (var old in worn[number] ?? []) old.Remove();
        worn[number] = parts;
    }

    /// <summary>She wears one, and the one before it sits down in the front row, and looks on.</summary>
    async Task PutOn(MergePiece cupcake)
    {
        if (worn[Head] is [Image last]) Alongside(Seat(last, cupcake.Parent!));
        var hat = Flying(cupcake, 110, Chest);
        worn[Head] = [hat];
        await hat.JumpTo(new(-8, 185), 200, 0.5f);
        hat.IsOnTop = false;
        Land(cupcake);
    }

    async Task Seat(Image old, Thing ring)
    {
        const float wide = 135, apart = 122;
        var place = audience.Count;
        audience.Add(old);
        old.PutOn(ring);
        (old.Order, old.LetsPressesThrough) = (-1, true);
        old.ScaleTo(wide / old.Width, 0.5f);
        await old.JumpTo(new((place % 2 == 0 ? 1 : -1) * apart * (place / 2 + 0.5f), -190), 160, 0.5f, turn: 360);
        old.IsOnTop = false;
        Play(Effects.DropSoft);
        foreach (var one in audience) one.Hop(40);
    }

    Image Flying(Item piece, float width, int number) =>
        new(Guest, piece.Picture, width: width, order: 3 + number) { Position = Guest.ToLocal(piece.Place), IsOnTop = true };

    void Land(MergePiece piece)
    {
        Play(Effects.Pop, speed: 1.4f - 0.7f * piece.Part);
        Guest.Squash(0.04f + 0.12f * piece.Part, 0.4f);
    }

    /// <summary>It turns a somersault.</summary>
    protected override void Tease(Item dish)
    {
        base.Tease(dish);
        dish.Turn = 0;
        dish.TurnTo(360, 0.8f);
    }

    protected internal override Picture[] Refills => holes;
    protected override Tasting Taste(Thing treat) => new RollingDonut.Snatching(wheel!);

    /// <summary>Whose ears are so full runs in a donut, and who has none balances on it.</summary>
    protected override Task Finale()
    {
        Dish.IsVisible = false;
        foreach (var part in collar) part.Remove();  // now she runs in one
        Treat = wheel = new(this, [donuts.Looks[6], cupcakes.Looks[^1], donuts.Looks[2], cupcakes.Looks[5], donuts.Looks[^1], donuts.Looks[7]]);
        wheel.Take(Guest, Pipkin);
        return base.Finale();
    }

    /// <summary>There is more on her ears: Pipkin gets it all, ring by ring. That is too much for the rope! But where all the holes of all donuts are, it's soft.</summary>
    protected internal override async Task LastBite()
    {
        const int rows = 3, each = 14;
        Alongside(Clear());
        Alongside(wheel!.Fall());
        Play(Effects.DrumRoll);
        await InARow(Enumerable.Range(0, rows * each), 0.03f, number =>
        {
            var (row, place) = Math.DivRem(number, each);
            return Rain(number, new(142 * ((place * 5 % each) - (each - 1) / 2f) + 70 * (row % 2), 76 * row - 505), order: 9 - row);
        });
    }

    async Task Rain(int number, Vector2 place, int order)
    {
        var hole = new Image(wheel!, holes[(number + number / holes.Length) % holes.Length], place.X, 700, 172, order);
        await hole.MoveTo(place, 0.4f, ease: Ease.In);
        Play(Effects.Boing, 0.3f, speed: 1 + 0.02f * number);
        hole.Squash(0.25f);
    }

    async Task Clear()
    {
        await InARow(worn.OfType<Thing[]>().Reverse(), 0.13f, one =>
        {
            foreach (var front in one[1..]) front.Remove();
            return Pipkin.Swallow(one[0], 200);
        });
        Play(Effects.Burp);
        Pipkin.Squash(0.2f, 0.8f);
    }
}
