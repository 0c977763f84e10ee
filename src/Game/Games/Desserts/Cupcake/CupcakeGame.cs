namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight cupcakes that sing. One of them is decorated, and an opera singer likes it so much that she buys the whole choir for the party.</summary>
public sealed class CupcakeGame : Game
{
    /// <summary>How far a paper stands out of the one that it is in.</summary>
    internal const float Folded = 32;
    ConcertCake? concert;

    public CupcakeGame(App app) : base(app, Backgrounds.Bakery, Faces.Hippo, Vessels.BakingTray, 820)
    {
        Conductor = new(Pipkin, Guest);
        _ = new Onlooker(Wall!, Pictures.Mouse, -60, 232, 96, Effects.Squeak);
        Plate = new(this, Pictures.Tuba, 0, -370, 500) { IsVisible = false };
        Organ = new(this);
    }

    /// <summary>What the batter is made in.</summary>
    internal static Ware Drum { get; } = Ware.BowlTeal with { Back = Pictures.DrumBack, Front = Pictures.DrumFront };
    public Conductor Conductor { get; }
    /// <summary>On the baking tray.</summary>
    public List<Cup> Cups { get; } = [];
    /// <summary>A tuba: in its mouth stands the one cupcake that the child decorates.</summary>
    public Item Plate { get; }
    /// <summary>At the party.</summary>
    internal GreatOrgan Organ { get; }
    /// <summary>What gives batter and cupcakes their colour.</summary>
    public Palette Flavour { get; set; } = Palette.Cream;
    /// <summary>The one on the plate.</summary>
    public Cup Chosen { get; set; } = null!;
    /// <summary>The colours of its icing and its cream, and what sticks on it: left (-1), in the middle or right.</summary>
    internal Dictionary<Decoration, Palette> Piped { get; } = new() { [Decoration.Icing] = Palette.Pink, [Decoration.Cream] = Palette.Butter };
    internal (Picture Picture, int Side)[] Toppings { get; set; } = [];
    /// <summary>Who sings along behind the counter.</summary>
    internal static Faces[] Choir { get; } = [Faces.Fox, Faces.Frog, Faces.Penguin, Faces.Panda];
    protected internal override Picture[] Wrapping => [Pictures.PaperFace];
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Iron);
    protected internal override Picture? Herald => Pictures.Roll;
    /// <summary>Notes that are seen before a teal wall.</summary>
    protected override Picture Joy => Melody.Note;
    protected override bool IsSecondHelping => true;
    protected override Panel[] LayTables() =>
    [
        new Collecting(this), new Filling(this), new Baking(this) { IsFollowedByBreak = false },
        new Decorating(this), new Eating(this),
    ];

    protected override Tasting Taste(Thing treat) => Organ;

    protected override Task Finale() => Task.WhenAll(Friends.Select(Organ.TakeOn));

    protected internal override Task LastBite() => Organ.PlayAll([.. Cups.Where(static cup => !cup.IsVisible)]);

    /// <summary>The pipes in the middle sink, and up comes a cupcake as large as a concert hall.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        if (time == 0) Organ.MakeRoom(Friends);
        return (concert ??= new(this)).Serve(time);
    }

    /// <summary>Who pokes it makes it ring.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        Cups.FindLast(cup => cup.Parent != Dish && cup != Chosen && cup.Covers(place))?.Ring();
    }

    /// <summary>He lifts his baguette, and it marches in: one step to each beat, each step a note higher.</summary>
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
