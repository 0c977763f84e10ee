namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight cupcakes that sing. One of them is decorated, and the customer likes it so much that she buys the whole choir for the party.</summary>
public sealed class CupcakeGame : Game
{
    /// <summary>How far a paper stands out of the one that it is in.</summary>
    internal const float Folded = 32;

    public CupcakeGame(App app) : base(app, Backgrounds.Bakery, Faces.Customer, Vessels.BakingTray, 820)
    {
        Conductor = new(Guest);
        _ = new Onlooker(Wall!, Pictures.Mouse, -60, 232, 96, Effects.Squeak);
        Plate = new(this, Vessels.PlateBlue, 0, -370, 520) { IsVisible = false };
    }

    /// <summary>What the batter is made in.</summary>
    internal static Ware Drum { get; } = Ware.BowlTeal with { Back = Pictures.DrumBack, Front = Pictures.DrumFront };
    public Conductor Conductor { get; }
    /// <summary>On the baking tray.</summary>
    public List<Cup> Cups { get; } = [];
    /// <summary>For the one cupcake that the child decorates.</summary>
    public Item Plate { get; }
    /// <summary>What gives batter and cupcakes their colour.</summary>
    public Palette Flavour { get; set; } = Palette.Cream;
    /// <summary>The one on the plate.</summary>
    public Cup Chosen { get; set; } = null!;
    protected internal override Picture[] Wrapping => [Pictures.PaperFace];
    protected override bool IsSecondHelping => true;
    protected override View PartyView { get; } = new(40, new(1, 1.3f), 0.95f);       // on a choir that fills the table
    protected internal override Spot PlaceAtParty(int friend) => 1430 * friend - 690;        // beside its chocolate rolls
    protected override Panel[] LayTables() =>
    [
        new Collecting(this), new Filling(this), new Baking(this) { IsFollowedByBreak = false },
        new Decorating(this), new Eating(this),
    ];

    protected override Tasting Taste(Thing treat)
    {
        Cup[] choir = [.. Cups.Where(cup => cup != Chosen)];
        var voices = 0;
        return new Encore(choir.Length, Conduct);

        // Whoever is touched gives the note, and the choir sings it on: one voice more each time.
        async Task Conduct(Character friend)
        {
            this.PlayNote(Effects.La, voices);
            friend.OpenMouth(0.4f);
            friend.Grow(0.1f);
            await InARow(choir[..Math.Min(++voices, choir.Length)], 0.1f, cup =>
            {
                cup.Hop(25 * voices);
                Alongside(cup.Sing(0.35f));
            });
        }
    }

    /// <summary>
    /// The last note is so high that all cakes jump out of their papers, and into the mouths that sing it. Without them the papers are an
    /// accordion: each leaps into the one before, and they play their tune. One cake stays where it is, and sings to that.
    /// </summary>
    protected internal override async Task LastBite()
    {
        Cup[] choir = [.. Cups.Where(cup => cup != Chosen)], folds = choir[..^1];
        this.PlayNote(Effects.La, 9);
        await InARow(folds.Index(), 0.08f, cup => Alongside(Friends[cup.Index % 2].Swallow(cup.Item.Unwrap(), 420, 0.9f)));
        await After(0.9f);
        await InARow(folds.Index(), 0.16f, cup =>
        {
            cup.Item.Ring();
            if (cup.Index > 0) cup.Item.PutOn(folds[cup.Index - 1].Inside);
            cup.Item.JumpTo(new(0, cup.Index > 0 ? Folded : 0), 160, 0.4f);
        });
        await After(0.4f);
        folds[0].LieDown();
        folds[0].ScaleTo(1.1f, 0.4f);
        choir[^1].ScaleTo(1.1f, 0.4f);
        choir[^1].JumpTo(new(262, -62), 120, 0.4f);
        var down = folds[0].JumpTo(new(-300, -62), 80, 0.4f, turn: -90);      // before those who come next
        OneMore = choir[^1].Portrait(640);
        await InARow(new[] { -290, -95, 100 }, 0.1f, x =>
        {
            this.PlayNote(Effects.Chime, x / 95 + 4);
            return new Image(Dish, OneMore, x, 88, 740, order: 1) { LetsPressesThrough = true }.PopUp();
        });
        await down;
        Alongside(PlayOn(folds, choir[^1]));
        await After(2);
    }

    async Task PlayOn(Cup[] folds, Cup singer)
    {
        const float beat = 0.45f;
        int[] tune = [.. Melody.Verses.SelectMany(static verse => verse)];
        for (var i = 0; i < 4 * tune.Length; i++)
        {
            foreach (var fold in folds.Skip(1)) fold.MoveTo(0, i % 2 == 0 ? 84 : 52, beat, ease: Ease.InOut);
            Alongside((i % 2 == 0 ? singer : folds[i % folds.Length]).Sing(beat, tune[i % tune.Length]));
            await After(beat);
        }
    }

    /// <summary>Who pokes it makes it ring.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        Cups.FindLast(cup => cup.Parent != Dish && cup != Chosen && cup.Covers(place))?.Ring();
    }

    /// <summary>She lifts her baguette, and it marches in: one step to each beat, each step a note higher.</summary>
    protected override Task Bring(Thing thing) => thing.HopIn(hops: 4, height: 60, each: step =>
    {
        Conductor.Beat();
        this.PlayNote(Effects.Chime, step - 1);
    });

    /// <summary>Full of batter, the drum has the hiccups: some of it hops out, and back in.</summary>
    internal async Task Hiccup(Vessel drum)
    {
        Play(Effects.Hiccup);
        drum.Squash(0.1f);
        var dollop = new Image(drum.Inside, Pictures.Dollop.Recoloured(Palette.Cream, Flavour), drum.Middle.X, drum.Middle.Y, 120, order: Layers.Above);
        await dollop.JumpTo(drum.Middle, 260, 0.6f).AndGone();
        Play(Effects.ButterPlop);
        drum.Squash(0.06f);
    }

    protected override void Taken(Thing thing) => this.PlayNote(Effects.Chime, 4);
}
