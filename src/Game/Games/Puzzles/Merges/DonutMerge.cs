namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Two donuts become one. And the other? Over the rabbit's ear!</summary>
public sealed class DonutMerge : MergeGame
{
    static readonly MergeSet donuts = new(
    [
        Sweets.DonutRingPlain, Sweets.DonutRingPink, Sweets.DonutRingBlue, Sweets.DonutHeartPlain, Sweets.DonutRingChocolate, Sweets.DonutStarPlain,
        new Collage("donut-heart-iced", Sweets.DonutHeartChocolate, Sweets.DonutIcingHeartPink),
            new Collage("donut-star-iced", Sweets.DonutStarChocolate, Sweets.DonutIcingStarYellow),
        new Collage("donut-grand", Sweets.DonutRingChocolate, Sweets.DonutIcingRingWhite, Sweets.DonutSprinklesRing),
    ], (150, 225));
    static readonly (Picture Back, Picture Front) yellow = (Sweets.CupcakeCaseYellowBack, Sweets.CupcakeCaseYellowFront),
        blue = (Sweets.CupcakeCaseBlueBack, Sweets.CupcakeCaseBlueFront), pink = (Sweets.CupcakeCasePinkBack, Sweets.CupcakeCasePinkFront);
    static readonly MergeSet cupcakes = new(
    [
        Cup("plain", yellow), Cup("white", yellow, Sweets.CupcakeIcingWhite), Cup("pink", blue, Sweets.CupcakeIcingPink), Cup("brown", pink, Sweets.CupcakeIcingChocolate),
        Cup("cream", blue, Sweets.CupcakeCreamWhite), Cup("rose", yellow, Sweets.CupcakeCreamPink), Cup("sun", pink, Sweets.CupcakeCreamYellow),
        Cup("sky", pink, Sweets.CupcakeCreamBlue), Cup("grand", blue, Sweets.CupcakeCreamChocolate, Sweets.CupcakeSprinkles),
    ], (150, 225));
    static readonly (Vector2 Foot, Vector2 Step, float Turn)[] ears = [(new(-72, 100), new(-2, 16), 6), (new(58, 112), new(1.5f, 14), -4)];
    const int Room = 8;                              // rings on both ears: what comes later replaces the uppermost
    readonly Thing[]?[] worn = new Thing[Room + 1][];            // and one hat
    int rings;

    public DonutMerge(App app) : base(app, Backgrounds.PartyRoom, Faces.Rabbit)
    {
        var size = Guest.Extent.Y / 329;             // her flower stays before the rings
        _ = new Image(Guest, Pictures.Flower, 62 * size, 139 * size, 96 * size, order: 3 + Room) { LetsPressesThrough = true };
    }

    static Collage Cup(string name, (Picture Back, Picture Front) paper, params Picture[] top) =>
        new($"cupcake-{name}", [paper.Back, Sweets.CupcakeSpongeBaked, paper.Front, .. top]);

    protected override Picture[] Snacks => [Sweets.DonutRingPink, cupcakes.Looks[7], Sweets.DonutRingBlue, cupcakes.Looks[5], Sweets.DonutHeartPlain];
    public override string EventName => "Donut Merge";
    protected internal override MergeSet[] Sets => [donuts, cupcakes];
    protected override string Key => "SelectedMergingLevel";

    /// <summary>Donuts go over the ears like rings over a peg, cupcakes are hats.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        twin.IsVisible = false;
        Play(Effects.WhooshOut);
        Alongside(twin.Picture.Name.StartsWith("cupcake") ? PutOn(twin) : ThrowOver(rings < Room ? rings : Room - 2 + rings % 2, twin));
        await After(0.1f);
    }

    async Task ThrowOver(int number, MergePiece donut)
    {
        const float wide = 112, flat = 0.42f;
        rings++;
        var ear = ears[number % 2];
        var place = ear.Foot + number / 2 * ear.Step;
        var ring = Flying(donut, wide, number);
        ring.ScaleTo(new Vector2(1, flat), 0.5f);
        await ring.JumpTo(place, 200, 0.5f, turn: ear.Turn);
        (ring.IsOnTop, ring.Order) = (false, -1);                    // the ear is in its hole, and only its front is before the ear
        var high = ring.Height * flat;
        var front = new Crop(Guest, place.X, place.Y - high / 4, wide, high / 2, order: 3 + number) { Turn = ear.Turn };
        _ = new Image(front, ring.Picture, 0, high / 4, wide) { Scale = new(1, flat), LetsPressesThrough = true };
        Wear(number, ring, front);
    }

    async Task PutOn(MergePiece cupcake)
    {
        var hat = Flying(cupcake, 110, Room);
        await hat.JumpTo(new(-8, 150), 200, 0.5f);
        hat.IsOnTop = false;
        Wear(Room, hat);
    }

    Image Flying(MergePiece piece, float width, int number) =>
        new(Guest, piece.Picture, width: width, order: 3 + number) { Position = Guest.ToLocal(piece.Place), IsOnTop = true };

    void Wear(int place, params Thing[] things)
    {
        foreach (var old in worn[place] ?? []) old.Remove();
        worn[place] = things;
        Play(Effects.Pop);
        Guest.Squash(0.06f, 0.4f);
    }

    // It hangs on the finger by its hole, and swings.
    protected internal override void Carry(MergePiece piece) => piece.Turn = 18 * MathF.Sin(Clock.Now * 7);
}
