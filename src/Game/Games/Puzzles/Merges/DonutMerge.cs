namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Two donuts become one. And the other? Over the rabbit's ear!</summary>
public sealed class DonutMerge(App app) : MergeGame(app, Backgrounds.PartyRoom, Faces.Rabbit)
{
    static readonly MergeSet donuts = new(
    [
        Sweets.DonutRingPlain, Sweets.DonutRingPink, Sweets.DonutRingBlue, Sweets.DonutHeartPlain, Sweets.DonutRingChocolate, Sweets.DonutStarPlain,
        new Collage("donut-heart-iced", Sweets.DonutHeartChocolate, Sweets.DonutIcingHeartPink), new Collage("donut-star-iced", Sweets.DonutStarChocolate, Sweets.DonutIcingStarYellow),
        new Collage("donut-grand", Sweets.DonutRingChocolate, Sweets.DonutIcingRingWhite, Sweets.DonutSprinklesRing),
    ], Sweets.DonutRingPink, (125, 215));
    static readonly MergeSet cupcakes = new(
    [
        Cup("plain", Sweets.CupcakeCaseYellowBack, Sweets.CupcakeCaseYellowFront), Cup("white", Sweets.CupcakeCaseYellowBack, Sweets.CupcakeCaseYellowFront, Sweets.CupcakeIcingWhite),
        Cup("pink", Sweets.CupcakeCaseBlueBack, Sweets.CupcakeCaseBlueFront, Sweets.CupcakeIcingPink), Cup("brown", Sweets.CupcakeCasePinkBack, Sweets.CupcakeCasePinkFront, Sweets.CupcakeIcingChocolate),
        Cup("cream", Sweets.CupcakeCaseBlueBack, Sweets.CupcakeCaseBlueFront, Sweets.CupcakeCreamWhite), Cup("rose", Sweets.CupcakeCaseYellowBack, Sweets.CupcakeCaseYellowFront, Sweets.CupcakeCreamPink),
        Cup("sun", Sweets.CupcakeCasePinkBack, Sweets.CupcakeCasePinkFront, Sweets.CupcakeCreamYellow), Cup("sky", Sweets.CupcakeCasePinkBack, Sweets.CupcakeCasePinkFront, Sweets.CupcakeCreamBlue),
        Cup("grand", Sweets.CupcakeCaseBlueBack, Sweets.CupcakeCaseBlueFront, Sweets.CupcakeCreamChocolate),
    ], Cup("sky", Sweets.CupcakeCasePinkBack, Sweets.CupcakeCasePinkFront, Sweets.CupcakeCreamBlue), (125, 215));
    static readonly (float X, float Y, float Turn)[] ears = [(-72, 165, 10), (68, 150, -14)];
    int worn;

    static Collage Cup(string name, Picture back, Picture front, params Picture[] top) => new($"cupcake-{name}", [back, Sweets.CupcakeSpongeBaked, front, .. top]);

    public override string Title => "Donut Merge";
    protected internal override MergeSet[] Sets => [donuts, cupcakes];
    protected internal override int Stored { get => App.Backstage.Values.SelectedMergingLevel; set => App.Backstage.Values.SelectedMergingLevel = value; }

    /// <summary>Donuts go over the ears like rings over a peg, cupcakes are hats.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        var isHat = twin.Picture.Name.StartsWith("cupcake");
        if (worn == 0 || Guest.Children.Count(static thing => thing is Image { Width: 84 or 70 }) == 0) worn = 0;
        var (x, y, turn) = isHat ? (-8f, 120f, 0f) : ears[worn % 2];
        var flying = new Image(Guest, twin.Picture, width: isHat ? 70 : 84, order: 3 + worn) { Position = Guest.ToLocal(twin.Place), IsOnTop = true };
        var height = (isHat ? worn : worn / 2) * (isHat ? 34 : 21);
        worn++;
        twin.IsVisible = false;
        Play(Effects.WhooshOut);
        Alongside(Land(flying, new(x - 0.2f * height * MathF.Sign(turn), y + height), turn));
        await After(0.1f);
    }

    async Task Land(Image ring, Vector2 place, float turn)
    {
        Alongside(ring.TurnTo(turn, 0.5f));
        await ring.JumpTo(place, 200, 0.5f);
        ring.IsOnTop = false;
        Play(Effects.Pop);
        await Guest.Squash(0.06f, 0.4f);
    }

    // It hangs on the finger by its hole, and swings.
    protected internal override void Carry(MergePiece piece) => piece.Turn = 18 * MathF.Sin(Clock.Now * 7);
}
