namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Out in the wheat, where mills do the work. The dog leans on them, because they shake so nicely.</summary>
public sealed class PancakeMakerGame : Game
{
    readonly GreatMill mill;
    readonly Image[] sacks;                          // in which friends stand

    public PancakeMakerGame(App app) : base(app, Backgrounds.WheatField, Faces.Dog)
    {
        Mill = new(Wall!);
        Mill.WhenTouched = () => Mill.IsBusy = !Mill.IsBusy;
        _ = new Onlooker(Wall!, Pictures.HarvestMouse, 165, 12, 96, Effects.Squeak);       // in the wheat
        Ears = new(Guest);
        sacks = [.. new[] { Pipkin, Guest }.Select(static friend => new Image(friend, Pictures.FlourSack, 0, -258, 400, order: 4) { LetsPressesThrough = true })];
        Pancakes = new(this);
        mill = new(this);
        Treat = mill.Tower;
    }

    internal Mill Mill { get; }
    internal Ears Ears { get; }
    internal Pancakes Pancakes { get; }

    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky);
    protected internal override Picture? Herald => Pictures.Crow;
    protected override bool HasBreaks => false;
    protected override string WayOut => MakersStreet.SceneName;
    protected override Panel[] LayTables()
    {
        var collecting = new Collecting(this);
        var (bowl, looks) = (collecting.Bowl, collecting.Looks);
        return [collecting, new Whirling(this, bowl, looks), new Baking(this, bowl), new Frying(this, bowl), new Topping(this), new Eating(this)];
    }

    /// <summary>A cog turns by one tooth, and a rope lets it down.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Lever);
        Guest.Wobble(3, 0.6f);            // it shakes so nicely
        await thing.SwingIn(new Rope(this, Palette.Crust));
        Play(Effects.DropSoft);
    }

    /// <summary>The rope hums.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Twang);

    protected override Tasting Taste(Thing treat) => mill;

    /// <summary>There are more of the same, on a mill that the child turns.</summary>
    protected override async Task Finale()
    {
        mill.Load(Pancakes);
        foreach (var sack in sacks) sack.Remove();
        await mill.Tower.DropIn();
        await Task.WhenAll(Friends.Select(mill.TakeOn));
    }

    /// <summary>The wind takes it round and round, and down.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const int steps = 9;
        Play(Effects.WhooshIn, 0.5f, speed: 1.5f);
        piece.TurnTo(720, seconds);
        await piece.MoveAlong([.. Enumerable.Range(1, steps).Select(step =>
        {
            var (x, y) = MathF.SinCos(step * 1.5f);
            return place + (1 - step / (float)steps) * new Vector2(330 * x, 150 * y + 260);
        })], seconds, Ease.Linear);
    }

    protected internal override Task LastBite() => mill.Smile();

    protected internal override Thing ServeAfters(int time) => mill.Cover(time);
}
