namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A circus: two donuts become one. And the other? Round the giraffe's neck!</summary>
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
        Cup("lemon", blue, Sweets.CupcakeIcingPink.Recoloured(Palette.Pink, Palette.Butter)), Cup("white", yellow, Sweets.CupcakeIcingWhite, Sweets.CupcakeSprinkles),
        Cup("pink", blue, Sweets.CupcakeIcingPink), Cup("brown", pink, Sweets.CupcakeIcingChocolate),
        Cup("cream", blue, Sweets.CupcakeCreamWhite), Cup("rose", yellow, Sweets.CupcakeCreamPink), Cup("sun", pink, Sweets.CupcakeCreamYellow),
        Cup("sky", pink, Sweets.CupcakeCreamBlue), Cup("grand", blue, Sweets.CupcakeCreamChocolate, Sweets.CupcakeSprinkles),
    ], (190, 250));
    static readonly Picture[] holes =
        [.. new[] { Palette.Crust, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Sky }.Select(static icing => Pictures.DonutHole.Recoloured(Palette.Crust, icing))];
    /// <summary>What is baked round her at last, and what is in it: she looks out of each.</summary>
    static readonly (Picture Look, Picture Filling)[] afters =
    [
        (Pictures.GreatDonut, Pictures.JamRing), (Pictures.WindowCupcake, Pictures.SpongeRing),
        (new Collage("donut-burst", Pictures.GreatDonut.Recoloured(Palette.Pink, Palette.Chocolate), Pictures.CreamBurst), Pictures.SpongeRing),
    ];
    const int Collars = 6, Horns = Collars, Head = Horns + 2;      // so many rings fit round her neck
    readonly Thing[]?[] worn = new Thing[Head + 1][];
    readonly float unit;                             // of her picture
    RollingDonut? wheel;
    Thing[] collar = [];                             // of the largest donut

    public DonutMerge(App app) : base(app, Backgrounds.Circus, Faces.Giraffe, Pictures.CircusDrum)
    {
        _ = new Onlooker(Wall!, Pictures.Mouse, -840, 315, 120, Effects.Squeak) { Elsewhere = new(430, 315) };        // on the awning
        unit = Guest.Extent.X / 226;
        _ = new Image(Guest, Pictures.Flower, 118 * unit, 296 * unit, 84 * unit, order: 3) { LetsPressesThrough = true };      // behind her ear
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
    protected override Outfit? Outfit => new(Pictures.ClownClothes, Pictures.ClownHat, Palette.Butter);
    protected internal override Picture? Herald => Pictures.Mouse;
    protected internal override MergeSet[] Sets => [donuts, cupcakes];
    protected override string Key => "SelectedMergingLevel";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new BigWheel(this, set, isFirst) : new Trapeze(this, set, isFirst);

    /// <summary>A clown hangs by his knees from the roof, until there is a free seat on the wheel.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        var coming = base.Come(set, isFirst);
        if (set == 0) Alongside(Swing());
        else if (collar.Length > 0) Alongside(Pipkin.GetOn(Guest, new(165, -62), 0.48f, order: 4));       // there is room on it for him, too
        return coming;
    }

    async Task Swing()
    {
        var swing = new Thing(this, -600, 700, Layers.Friends);
        Pipkin.Sit(swing, new(0, -645), 1, order: 0);
        Pipkin.Turn = 180;
        var legs = new Image(swing, Pictures.Trapeze, 0, -292, 305, order: 1) { LetsPressesThrough = true };
        Alongside(Sway());
        await Until(() => Pipkin.Parent != swing);
        await legs.FadeTo(0, 0.2f);
        swing.Remove();

        async Task Sway()
        {
            for (var side = 1; !swing.IsGone; side = -side) await swing.Wobble(5 * side, 2.4f);
        }
    }

    /// <summary>Donuts go over her head like rings over a peg, the largest over her horns, and cupcakes are hats.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        twin.IsVisible = false;
        Play(Effects.WhooshOut, speed: 1.4f - 0.7f * twin.Part);
        Alongside(twin.Picture.Name.StartsWith("cupcake") ? PutOn(twin) : twin.Level > Collars ? HangUp(twin) : ThrowOver(twin));
        await After(0.1f);
    }

    /// <summary>Down it slides, over her head and as far as there is room.</summary>
    async Task ThrowOver(MergePiece donut)
    {
        var number = donut.Level - 1;
        var ring = Flying(donut, 205 * unit, number);
        Wear(number, ring, await Slip(ring, new(0, (15 * number - 142) * unit)));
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

    /// <summary>The largest of all doesn't fit round a neck. But round the whole giraffe! Its hole bounces on the drum, with each touch one more, and all of them higher.</summary>
    protected internal override async Task SetOut(Item donut)
    {
        await OneOf<Thing>([donut, Dish]).Pressed().Saying(Voices.PressIt).ShownAtOnce();
        donut.IsVisible = false;
        Play(Effects.Whee);
        var ring = Flying(donut, 430, Collars);
        collar = [ring, await Slip(ring, new(0, -150))];
        Play(Effects.Boing, speed: 0.6f);
        Guest.Squash(0.2f);
        Guest.Cheer();
        float[] places = [0, -170, 170, -85, 85];
        var touches = 0;
        Dish.WhenTouched = Toss;
        Toss();

        void Toss()
        {
            if (touches < places.Length) Alongside(Bounce(new(Dish, holes[(2 + touches) % holes.Length], places[touches], 170, touches == 0 ? 250 : 175, order: 3 + touches)));
            Play(Effects.Boing, speed: 1 + 0.1f * touches++);
        }

        async Task Bounce(Image hole)
        {
            while (!hole.IsGone) await hole.Hop(160 + 40 * Math.Min(6, touches), 0.7f);
        }
    }

    /// <summary>Whoever has horns has two pegs more.</summary>
    async Task HangUp(MergePiece donut)
    {
        var side = donut.Level % 2 * 2 - 1;
        var number = Horns + (side + 1) / 2;
        var ring = Flying(donut, 120 * unit, number);
        Wear(number, ring, await Slip(ring, new(61 * side * unit, 352 * unit)));
        Land(donut);
        Play(Effects.Whee);
        await Guest.Wobble(10, 1.5f);
    }

    void Wear(int number, params Thing[] parts)
    {
        foreach (var old in worn[number] ?? []) old.Remove();
        worn[number] = parts;
    }

    /// <summary>She wears one between her horns, and eats the one before it.</summary>
    async Task PutOn(MergePiece cupcake)
    {
        var hat = Flying(cupcake, 130 * unit, Head);
        await hat.JumpTo(new(0, 375 * unit), 200, 0.5f);
        hat.IsOnTop = false;
        if (worn[Head] is [Image last]) Alongside(SwallowDown(last));
        worn[Head] = [hat];
        Land(cupcake);
    }

    /// <summary>Gulp! It is a long way down, and everybody sees how far it has come.</summary>
    async Task SwallowDown(Image cupcake)
    {
        await Guest.Swallow(cupcake, 90, 0.4f);
        var lump = new Image(Guest, Pictures.Lump, 0, -45 * unit, 215 * unit, order: 1) { LetsPressesThrough = true };
        await lump.MoveTo(0, -125 * unit, 0.7f, ease: Ease.Linear).AndGone();
        Play(Effects.DropSoft, speed: 0.7f);
        Guest.Squash(0.1f);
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

    protected override Tasting Taste(Thing treat) => new RollingDonut.Snatching(wheel!);

    /// <summary>Whose neck is so full runs in a donut, and Pipkin balances on it.</summary>
    protected override Task Finale()
    {
        Dish.IsVisible = false;
        foreach (var part in collar) part.Remove();  // now she runs in one
        Treat = wheel = new(this, [donuts.Looks[6], cupcakes.Looks[^1], donuts.Looks[2], cupcakes.Looks[5], donuts.Looks[^1], donuts.Looks[7]]);
        wheel.Take(Guest, Pipkin);
        return base.Finale();
    }

    /// <summary>There is more round her neck: Pipkin gets it all, ring by ring. That is too much for the rope! But where all the holes of all donuts are, it's soft.</summary>
    protected internal override async Task LastBite()
    {
        const int rows = 3, each = 14;
        Alongside(Clear());
        Alongside(wheel!.Fall());
        Play(Effects.DrumRoll);
        await InARow(Enumerable.Range(0, each), 0.05f, place => Task.WhenAll(Enumerable.Range(0, rows).Select(row =>
            Rain(each * row + place, new(142 * ((place * 5 % each) - (each - 1) / 2f) + 70 * (row % 2), 76 * row - 505), order: 9 - row))));
    }

    /// <summary>What they have rolled in is for eating, too, and somebody bakes something new round her each time.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.Boing, speed: 0.7f);
        var (look, filling) = afters.InTurn(time);
        return Serve(wheel!.MakeRoom(Pipkin), look, filling, 0, -RollingDonut.Wide / 2, RollingDonut.Wide, order: 2);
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
