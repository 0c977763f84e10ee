namespace Pipkin.Games.Desserts.Donut;

/// <summary>Donuts without their holes: those have rolled away, and the dog after them.</summary>
public sealed class DonutGame : Game
{
    readonly List<SwimRing> rings = [];
    Bites? bites;                                    // at the party
    int fouls;

    public DonutGame(App app) : base(app, Backgrounds.Promenade, Faces.Dog, Pictures.Foam, 600)
    {
        Dish.HasShadow = false;                      // it floats
        Donut = new(Dish, 0, 0);
        Ball = new(this);
        Forehead = new(Guest);
    }

    internal Ring Donut { get; }
    internal BallGame Ball { get; }
    internal Forehead Forehead { get; }
    public override string EventName => "Donut";
    /// <summary>Out there faces are near, and just above the water.</summary>
    internal static View AtSea { get; } = new(-190, new(1.3f), 1.25f);
    protected override Picture PartyPlace => Pictures.Sea;
    protected override View PartyView => AtSea;
    protected internal override Picture[] Refills => [.. rings.Select(static ring => ring.Look)];

    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Crab;
    protected override Tasting Taste(Thing treat)
    {
        const int shots = 10, each = 4;              // then the next one floats in
        var bitten = 0;
        bites = new(Donut.Parent!, Donut.Position.X, Donut.Position.Y, 0.17f * Ring.Wide, order: 3);
        Donut.PutOn(bites);
        Vector2[] edge = [.. Donut.Round(shots - each, shift: 0).OrderByDescending(static middle => middle.Y).Select(static middle => 1.35f * middle)];
        return new Shooting(Ball, shots, () =>
        {
            var piece = bites.BiteOff(Donut.ToScene(edge[bitten < each ? bitten : bitten - each]), isHeld: true);
            if (++bitten == each) Alongside(Renew());
            return piece;
        });
    }

    async Task Renew()
    {
        bites!.Heal();                               // one more
        Play(Effects.Splash);
        await bites.PopUp();
    }

    /// <summary>Is it a ball? It tumbles over its corners: no.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Boing);
        await thing.RollIn();
        Play(Effects.DropSoft);
        Guest.Hop(30);
    }

    /// <summary>It bounces, and she takes hope. No ball games on this beach, whistles the lifeguard now and then.</summary>
    protected override void Taken(Thing thing)
    {
        if (++fouls % 4 == 0)
        {
            Play(Effects.Whistle);
            Pipkin.Glance(thing.Place);
        }
        Play(Effects.Boing);
        Guest.Smile();
    }

    /// <summary>Here she is this large, wherever a ball has just taken her.</summary>
    internal void Settle(float x, float size = 1)
    {
        Guest.Resize(new(size));
        Guest.Position = Guest.Position with { X = x };
        Guest.MoveTo(Guest.Position, 0);
    }

    /// <summary>Whoever comes into deep water has a ring.</summary>
    internal void Swim()
    {
        foreach (var friend in Friends) rings.Add(new(friend));
    }

    /// <summary>Plop: it floats like a ring, too.</summary>
    internal async Task LieDown(Ring donut)
    {
        donut.PutOn(Dish);
        donut.ScaleTo(1, 0.45f);
        await donut.JumpTo(Vector2.Zero, 150, 0.45f);
        donut.Order = 3;
        Play(Effects.Splash);
        donut.Squash(0.12f);
    }

    /// <summary>Whatever is round bounces: once on the table, and up.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.JumpTo(friend.ToLocal(new(0.75f * friend.Place.X, -110)), 40, 0.3f, turn: 180);
        Play(Effects.Boing);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 40, 0.3f, turn: 360);
    }

    /// <summary>It floats so well that everybody swims in one from now on, and nibbles at it.</summary>
    protected internal override async Task LastBite()
    {
        var look = Donut.Portrait(Ring.Wide);
        await Renew();
        await Donut.JumpTo(Donut.Position + new Vector2(0, 60), 120, 0.4f, turn: 360);
        Dish.ScaleTo(0, 0.3f);
        Play(Effects.Splash);
        foreach (var ring in rings) ring.Become(look);
        foreach (var friend in Friends)
        {
            friend.ScaleTo(1.5f, 0.5f);
            friend.MoveTo(0.65f * friend.Position.X, 60, 0.5f, ease: Ease.Back);
        }
        Alongside(InARow(new[] { -560, 0, 470 }, 0.15f, x =>             // and there are more of them
        {
            Play(Effects.Splash, volume: 0.5f);
            return new Image(this, look, x, -405, 290, Layers.Friends + 3) { Scale = new(1, 0.6f) }.PopUp();
        }));
        await Ball.Share();
    }

    internal void GoBack() => Guest.Resize(new(View.Friend));

    protected override Panel[] LayTables() =>
        [new Kicking(this), new Cutting(this) { IsFollowedByBreak = false }, new Frying(this), new Decorating(this) { IsFollowedByBreak = false }, new Eating(this)];
}
