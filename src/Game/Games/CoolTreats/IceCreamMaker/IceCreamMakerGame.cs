namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>A machine winds soft ice into a cone. The fox looks at it, and licks what he has in his own.</summary>
public sealed class IceCreamMakerGame : Game
{
    static readonly Spray tuft = new(IceCreamMaker.Pictures.Fluff) { Width = (66, 84), Life = (1.1f, 1.3f), Speed = (90, 320), Spread = 160, Gravity = 60, Spin = 60 };
    readonly Particles hair;
    int slid;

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
    protected override bool IsSecondHelping => true;
    protected internal override int PartySide => 1;
    protected internal override Picture[] Refills => [SoftIce.Of(Flavour.Colour)];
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

    /// <summary>Soft ice is a helter-skelter: up to its tip, and round and round down to its place. Who looks on gets dizzy.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float up = 0.2f, down = 0.4f, rounds = 1.5f, steep = 0.42f;
        var (order, tip) = (piece.Order, new Vector2(0, Cone.Tip));
        this.PlayNote(Effects.Whistle, slid++ % 8);
        await piece.JumpTo(tip, 60, up);
        piece.IsOnTop = false;
        await piece.ApproachTo(place, Round, down);
        piece.Order = order;
        if (slid % 3 == 0) Guest.Wobble(12, 0.9f);

        Vector2 Round(float part)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * rounds * (1 - part));
            piece.Order = cos < 0 ? Cone.Ice.Order - 1 : order;
            var way = (1 - part) * (tip - place);
            return way + new Vector2(steep * (tip.Y - place.Y - way.Y) * sin, 0);
        }
    }

    /// <summary>It comes past something bushy, and that knocks it into the mouth.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.MoveTo(friend.ToLocal(Tail.Tip), 0.25f);
        Play(Effects.Boing);
        Tail.Flick();
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 120, 0.35f);
    }

    /// <summary>More! It comes from above: into the empty cup, and onto every head. The fox takes a good lick of the fourth, and that is very hairy.</summary>
    protected internal override async Task LastBite()
    {
        Palette[] colours = [Flavour.Colour, Palette.Pink];
        var hairdos = Array.ConvertAll(Friends, static friend => new Hairdo(friend));
        Alongside(Cone.FillUp(Flavour.Colour));
        await Task.WhenAll(hairdos.Select(hairdo => hairdo.Grow(colours)));
        await InARow(hairdos, 0.2f, static hairdo => hairdo.Crown());
        await Tail.GetTasted();
        LoseHair(Tail.Tip, 8);
        Pipkin.Cheer(2);
    }
}
