namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>A machine winds soft ice into a cone. The fox looks at it, and licks what he has in his own.</summary>
public sealed class IceCreamMakerGame : Game
{
    static readonly Spray tuft = new(IceCreamMaker.Pictures.Fluff) { Width = (66, 84), Life = (1.1f, 1.3f), Speed = (90, 320), Spread = 160, Gravity = 60, Spin = 60 };
    readonly Particles hair;

    public IceCreamMakerGame(App app) : base(app, Backgrounds.IceCreamParlour, Faces.Fox)
    {
        _ = new Image(this, IceCreamMaker.Pictures.Counter, width: 1920, order: Layers.Backdrop) { IsFixed = true };
        Tail = new(this, Guest);
        hair = new(this, tuft, order: Layers.Friends);
        Treat = Cone = new(this);
    }

    internal Tail Tail { get; }
    internal Cone Cone { get; }
    internal FruitIce Flavour { get; set; } = FruitIce.All[0];

    protected override bool HasBreaks => false;
    protected override string WayOut => MakersStreet.SceneName;
    protected internal override bool IsSecondHelping => true;
    protected override Panel[] LayTables()
    {
        var stirring = new Stirring(this);
        return [stirring, new Freezing(this, stirring), new Winding(this, stirring), new Topping(this)];
    }

    /// <summary>Something bushy with a white tip flicks it over the counter. The fox knows nothing about it.</summary>
    protected override Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        Tail.Flick();
        return thing.JumpOut(Tail.Tip, height: 110);
    }

    /// <summary>A tuft of orange hair floats off.</summary>
    protected override void Taken(Thing thing) => LoseHair(thing.Place + new Vector2(0, thing.Extent.Y));
    internal void LoseHair(Vector2 place, int tufts = 1) => hair.Burst(tufts, place);

    /// <summary>It waits at table, too: whatever somebody wants lands on its tip and is flung.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.JumpTo(friend.ToLocal(Tail.Tip), 90, 0.35f);
        Play(Effects.Boing);
        Tail.Flick();
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 160, 0.4f);
    }

    protected internal override Task LastBite() => Tail.GetShared(Pipkin);
}
