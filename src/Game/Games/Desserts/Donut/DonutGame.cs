namespace Pipkin.Games.Desserts.Donut;

/// <summary>Donuts without their holes: those have rolled away, and the dog after them.</summary>
public sealed class DonutGame : Game
{
    static readonly Palette[] flavours = [Palette.Pink, Palette.Chocolate, Palette.Teal, Palette.Butter];
    readonly List<SwimRing> rings = [];
    Bites? bites;                                    // at the party
    Dumpling? dumpling;
    Thing? inside;                                   // of the largest hole, and what is eaten after its dough
    Whirlpool? whirlpool;
    Image? surf;                                     // round what floats there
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

    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Crab;
    protected override Tasting Taste(Thing treat)
    {
        const int shots = 9;
        var bitten = 0;
        bites = new(Donut.Parent!, Donut.Position.X, Donut.Position.Y, 0.17f * Ring.Wide, order: 3) { Crumb = Palette.Cream };
        Donut.PutOn(bites);
        Vector2[] edge = [.. Donut.Round(shots, shift: 0).OrderByDescending(static middle => middle.Y).Select(static middle => 1.1f * middle)];
        return new Shooting(Ball, shots, () => bites.BiteOff(Donut.ToScene(edge[bitten++]), isHeld: true));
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

    /// <summary>The three holes are eaten, too, and that is one too many: somebody is a ball himself.</summary>
    protected internal override async Task LastBite()
    {
        (Dish.IsVisible, bites!.IsVisible) = (false, false);
        await Ball.FeedTo(Pipkin);
        rings[0].Burst();                            // his
        dumpling = new(this);
        Play(Effects.Whistle);
        await After(1);
    }

    /// <summary>
    /// She needs a larger swimming ring, and here it comes. And where is its hole? That is a ball, of course, and drops in. Crabs are at sea in there, on a
    /// whirlpool of jam.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float ring = -212, ball = -168, right = 190, wide = 1180;
        if (time % 3 == 2) return inside!;
        surf?.Remove();
        whirlpool?.Remove();
        if (time % 3 == 0)
        {
            surf = Surround(0, ring - 40, 1960);
            dumpling!.Settle(0, -48, reach: 130);
            return Serve(Pictures.GreatDonut.Recoloured(Palette.Pink, flavours.InTurn(time / 3)), 0, ring, 1720, Layers.Friends - 1);
        }
        surf = Surround(right, ball - 235, 1340);
        dumpling!.Settle(-660, -190, reach: 110);
        inside = Serve(Pictures.BallInside, right, ball, wide, Layers.Friends - 3);
        inside.IsVisible = false;                    // until its dough is there
        whirlpool = new(this, right, ball - 182) { Order = Layers.Friends - 2, IsVisible = false };
        return Serve(Pictures.GreatBall, right, ball, wide, Layers.Friends - 1);
    }

    Image Surround(float x, float y, float width) => new(this, Pictures.Foam, x, y, width, Layers.Friends - 4) { Scale = new(1, 0.36f), LetsPressesThrough = true };

    protected internal override async Task ShowAfters(Thing dish)
    {
        Play(Effects.Splash);
        if (dish == inside)
        {
            await dish.Squash(0.1f);
            return;
        }
        await dish.DropIn();
        foreach (var hidden in (Thing?[])[inside, whirlpool]) hidden?.IsVisible = true;
    }

    internal void GoBack() => Guest.Resize(new(View.Friend));

    protected override Panel[] LayTables() =>
        [new Kicking(this), new Cutting(this) { IsFollowedByBreak = false }, new Frying(this), new Decorating(this) { IsFollowedByBreak = false }, new Eating(this)];
}
