namespace Pipkin.Kit;

/// <summary>Something that is cut on a board: whole, with each cut, and in slices, as it lies in its bowl and on the dish.</summary>
public sealed record Cuttable(Sound Name, float Width, Picture Whole, Picture Slice, params Picture[] Cuts)
{
    public static readonly Cuttable Tomato = new(Voices.Tomato, 210, Vegetables.Tomato, Vegetables.TomatoSlice, Vegetables.TomatoCut1, Vegetables.TomatoCut2);
    public static readonly Cuttable Chili = new(Voices.Chili, 230, Vegetables.ChiliRed, Vegetables.ChiliRedSlice, Vegetables.ChiliRedCut1, Vegetables.ChiliRedCut2);
    public static readonly Cuttable Onion = new(Voices.Onion, 200, Vegetables.Onion, Vegetables.OnionSlice, Vegetables.OnionCut1, Vegetables.OnionCut2);
    public static readonly Cuttable Cucumber = new(Voices.Cucumber, 280, Vegetables.Cucumber, Vegetables.CucumberSlice, Vegetables.CucumberCut1, Vegetables.CucumberCut2);
    public static readonly Cuttable Capsicum = new(Voices.Pepper, 200, Vegetables.CapsicumYellow, Vegetables.CapsicumYellowSlice, Vegetables.CapsicumYellowCut1,
        Vegetables.CapsicumYellowCut2);
    public static readonly Cuttable Olive = new(Voices.Olives, 160, Vegetables.OliveBlack, Vegetables.OliveBlackRing, Vegetables.OliveBlackCut1, Vegetables.OliveBlackCut2);
    public static readonly Cuttable Mushroom = new(Voices.Mushroom, 200, Vegetables.Mushroom, Vegetables.MushroomSlice, Vegetables.MushroomCut1, Vegetables.MushroomCut2);
    public static readonly Cuttable Kebab = new(Voices.Kebab, 235, Mains.KebabRollFried, Mains.KebabSlice, Mains.KebabRollCut1, Mains.KebabRollCut2, Mains.KebabRollCut3);

    /// <summary>What it looks like cut by cut.</summary>
    public Picture[] Looks { get; private init; } = [.. Cuts, Slice.Heaped()];
    /// <summary>What comes into its bowl.</summary>
    public Picture Heap => Looks[^1];

    /// <summary>It takes more cuts here, or fewer.</summary>
    public Cuttable CutInto(params Picture[] cuts) => this with { Looks = [.. cuts, Heap] };

    /// <summary>The last cut turns it into these small pieces, for a soup or a sauce.</summary>
    public Cuttable Diced(Picture pieces) => this with { Looks = [.. Cuts, pieces] };

    /// <summary>Lies whole behind the front rim of a small bowl. What is flat looks out, too.</summary>
    public Food LieIn(Vessel bowl) => new(bowl.Inside, Whole, 0, 0.65f * Whole.DrawnAround(Width).Bottom + 8, Width) { Looks = Looks };
}

/// <summary>What a game cuts its vegetables on, out of which bowls, and where all that stands.</summary>
public sealed record Worktop(Picture Board, Ware Bowl, Vector2 BoardAt, params Vector2[] BowlsAt)
{
    public static readonly Worktop Wooden = new(Vessels.CuttingBoard, Ware.SmallBowlWhite, new(30, -310),
        new(-790, -120), new(-790, -355), new(790, -120), new(790, -355));

    /// <summary>Where Pipkin looks on.</summary>
    public float Pipkin { get; init; } = -430;
}

/// <summary>A table with a board, and its own way to take things apart. One by one, the child takes vegetables out of their bowls and puts them back in pieces.</summary>
public abstract class SlicingTable : Panel
{
    readonly Worktop worktop;
    readonly (Food Food, Vessel Bowl, Sound Name)[] vegetables;

    protected SlicingTable(Game game, Worktop worktop, params Cuttable[] vegetables) : base(game)
    {
        this.worktop = worktop;
        Board = new(this, worktop.BoardAt.X, worktop.BoardAt.Y, 620, look: worktop.Board);
        this.vegetables = [.. vegetables.Zip(worktop.BowlsAt, Lay)];
        ComeLater([Board, .. Bowls]);
    }

    protected KnifeBoard Board { get; }
    protected Vessel[] Bowls => [.. vegetables.Select(static vegetable => vegetable.Bowl)];

    (Food, Vessel, Sound) Lay(Cuttable vegetable, Vector2 place)
    {
        var bowl = new Vessel(this, worktop.Bowl, place.X, place.Y, 290);
        return (vegetable.LieIn(bowl), bowl, vegetable.Name);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: worktop.Pipkin);
        Alongside(Enter(Bowls));
        await Board.Enter();
        var beside = new List<Task>();
        var fun = Idle();
        await Board.CutsAll(vegetables, Sliced, then: bowl =>
        {
            Cheer(bowl);
            beside.Add(Done(bowl));
        }, TakeApart, ComeAlone, AreCaught);
        await Finish();
        await Next();
        await Task.WhenAll(beside);                  // nobody is left with his mouth full

        async Task TakeApart(Food food)
        {
            fun?.Dispose();
            await Apart(food);
            fun = Idle();
        }
    }

    /// <summary>Takes as many touches as it has looks, and no knife.</summary>
    protected abstract Task Apart(Food food);

    /// <summary>Whether nobody has to bring them onto the board.</summary>
    protected virtual bool ComeAlone => false;
    /// <summary>Whether a touch of the pieces is enough to bring them back.</summary>
    protected virtual bool AreCaught => false;

    /// <summary>What does that may be played with while nothing lies there.</summary>
    protected virtual Standing? Idle() => null;

    /// <summary>A touch has done its work, and it has its next look.</summary>
    protected void Cut(Food food)
    {
        food.TakeNextLook();
        food.Squash(0.1f, 0.3f);
        Sliced(food);
    }

    /// <summary>What happens at each cut.</summary>
    protected virtual void Sliced(Food food) { }
    /// <summary>What happens when one is back in its bowl. The child may be busy with the next by then.</summary>
    protected virtual Task Done(Vessel bowl) => Task.CompletedTask;
    /// <summary>What happens when all the vegetables are done.</summary>
    protected virtual Task Finish()
    {
        Board.MakeRoomFor(Bowls);
        return Task.CompletedTask;
    }
}
