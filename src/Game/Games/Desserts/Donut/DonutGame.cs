namespace Pipkin.Games.Desserts.Donut;

/// <summary>Donuts without their holes: those have rolled away, and the cat after them.</summary>
public sealed class DonutGame : Game
{
    const float Lap = 304;                           // of the deck chair

    public DonutGame(App app) : base(app, Backgrounds.Promenade, Faces.Cat, Pictures.Towel.Recoloured(Palette.Plum, Palette.Sky), 780)
    {
        Dish.HasShadow = false;                      // a towel lies flat
        _ = new Item(Dish, Pictures.ChairBack, 0, 270, 590, order: 2);
        _ = new Image(Dish, Pictures.ChairFront, 0, 270, 590, order: 4) { LetsPressesThrough = true };
        Donut = new(Dish, 0, Lap);
        Ball = new(this);
        Forehead = new(Guest);
    }

    internal Ring Donut { get; }
    internal BallGame Ball { get; }
    internal Forehead Forehead { get; }
    public override string EventName => "Donut";
    protected override View PartyView { get; } = new(-250, new(1.3f), 1.25f);        // near, with room for balls on heads
    protected override Tasting Taste(Thing treat) => new Encore(6, Ball.Shoot);

    /// <summary>Is it a ball? It tumbles over its corners: no.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Boing);
        await thing.RollIn();
        Play(Effects.DropSoft);
        Guest.Hop(30);
    }

    /// <summary>It bounces, and she takes hope.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Boing);
        Guest.Smile();
    }

    /// <summary>Here she is this large, wherever a ball has just taken her: smaller where there is a shower.</summary>
    internal void Settle(float x, float size = 1)
    {
        Guest.Resize(new(size));
        Guest.Position = Guest.Position with { X = x };
        Guest.MoveTo(Guest.Position, 0);
    }

    /// <summary>On the dish there is a deck chair, and it's the donut's.</summary>
    internal async Task LieDown(Ring donut)
    {
        donut.PutOn(Dish);
        donut.ScaleTo(1, 0.45f);
        await donut.JumpTo(new(0, Lap), 150, 0.45f);
        donut.Order = 3;
        Play(Effects.ButterPlop);
        donut.Squash(0.12f);
    }

    /// <summary>Whatever is round bounces: once on the table, and up.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.JumpTo(friend.ToLocal(new(0.75f * friend.Place.X, -110)), 40, 0.3f, turn: 180);
        Play(Effects.Boing);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 40, 0.3f, turn: 360);
    }

    /// <summary>The last shot was too hard: the donut flies onto her cap, and is a sun hat with its brim turned up. Who has one lies down in it, and plays.</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Twang);
        await Forehead.WearBrim(Donut);
        Guest.PutOn(Dish);
        Guest.Order = 3;
        Guest.ScaleTo(0.62f, 0.6f);                  // all of her hat is seen
        Donut.ScaleTo(1.4f, 0.6f);
        await Guest.JumpTo(new(0, Lap - 65), 200, 0.6f);
        Play(Effects.ButterPlop);
        await Ball.Share();
    }

    internal void GoBack() => Guest.Resize(Vector2.One);

    protected override Panel[] LayTables() =>
        [new Kicking(this), new Cutting(this) { IsFollowedByBreak = false }, new Frying(this), new Decorating(this) { IsFollowedByBreak = false }, new Eating(this)];
}
