namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Fruit ice cream in a cone. Whatever it gets, the piglet wears, who would rather be a unicorn.</summary>
public sealed class FruitIceCreamGame : Game
{
    /// <summary>Under which the last choice is kept.</summary>
    internal const string FlavourKey = "SelectedCream";
    static readonly Picture[] bits = [Sweets.CandyCane, Sweets.CandyLollipop, Sweets.CandyStarYellow];
    /// <summary>A table up there.</summary>
    internal static readonly Picture SkyTable = new Collage("table above the clouds", new(1920, 1080),
        (FruitIceCream.Pictures.AboveClouds, 0, 260, 1920), (Pictures.WaferTable, 0, 0, 1920));

    public FruitIceCreamGame(App app) : base(app, SkyTable, Faces.Piglet)
    {
        Unicorn = new(Guest);
        Treat = Cone = new(this);
    }

    internal Unicorn Unicorn { get; }
    internal Cone Cone { get; }
    internal FruitIce Flavour => FruitIce.All[Stored.Choice(FlavourKey, FruitIce.All.Length)];
    /// <summary>What the child stirs with leaves some of these in the ice cream.</summary>
    internal Picture Bit => bits[Stored.Choice(MixerGrid.Key, bits.Length)];
    public override string EventName => "FruitIceCream";

    /// <summary>With bits in it.</summary>
    /// <param name="size">Of each, as a part of its width.</param>
    internal Picture Mixed(Picture ice, float size = 0.09f)
    {
        var wide = ice.Size.X;
        return new Collage($"{ice.Name} with {Bit.Name}", ice.Size,
            (ice, 0, 0, wide), (Bit, -0.2f * wide, 0.1f * wide, size * wide), (Bit, 0.03f * wide, 0.16f * wide, size * wide), (Bit, 0.22f * wide, 0.09f * wide, size * wide));
    }

    protected override Panel[] LayTables()
    {
        var stirring = new Stirring(this);
        var freezing = new Freezing(this, stirring);
        return [stirring, freezing, new Topping(this, freezing)];
    }

    /// <summary>A small rainbow springs up, and it slides down. Where there is a rainbow, somebody with a horn can't be far.</summary>
    protected override async Task Bring(Thing thing)
    {
        const float radius = 210;
        if (thing.Show() is not { } place) return;
        var side = place.X < 0 ? -1 : 1;
        var foot = place - new Vector2(0, 0.8f * thing.Extent.Y);
        var rainbow = Rainbow(thing.Parent!, foot + new Vector2(side * radius, 0), 2.4f * radius, thing.Order - 1);
        Play(Effects.Sparkle);
        Guest.Hop(30);
        Alongside(rainbow.FadeTo(0, 0.3f, delay: 0.25f).AndGone());      // it doesn't stand in the way of what has arrived
        await thing.ApproachTo(place, Down, 0.55f);
        thing.Squash();

        Vector2 Down(float part)
        {
            var (sin, cos) = MathF.SinCos(0.5f * MathF.PI * (1 - part * part));
            return radius * new Vector2(side * (1 - cos), sin);
        }
    }

    protected override void Taken(Thing thing) => Play(Effects.Chime);

    protected override Task Finale() => Unicorn.Fly();

    /// <summary>Where unicorns live.</summary>
    protected override Picture PartyPlace => FruitIceCream.Pictures.AboveClouds;
    /// <summary>There is room for wings.</summary>
    protected internal override float PlaceAtParty(int friend) => 0.88f * base.PlaceAtParty(friend);
    protected override View PartyView { get; } = new(-215, Vector2.One, 1.25f);
    protected override Tasting Taste(Thing treat) =>
        new FlyingPast(Cone, new(Cone, [Cone.Wafer, Cone.Waffle, Cone.Ball, Cone.Sprinkles], crumb: null, mouthful: 95));

    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Chime);
        await mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.25f);
    }

    /// <summary>From the horn to the ice cream.</summary>
    internal void Shine()
    {
        var (from, to) = (Cone.Place.X, Guest.Place.X);
        var rainbow = Rainbow(this, new((from + to) / 2, 60), 1.42f * (to - from), Layers.Friends - 1);
        rainbow.Scale = new(1, 0.8f);
        Play(Effects.Sparkle);
        Alongside(rainbow.FadeTo(0, 0.3f).AndGone());
    }

    /// <summary>Between two clouds, wherever it stands.</summary>
    static Image Rainbow(Thing parent, Vector2 foot, float width, int order)
    {
        var height = width * FruitIceCream.Pictures.Rainbow.Size.Y / FruitIceCream.Pictures.Rainbow.Size.X;
        var rainbow = new Image(parent, FruitIceCream.Pictures.Rainbow, foot.X, foot.Y + height / 2, width, order) { Opacity = 0.85f, LetsPressesThrough = true };
        foreach (var end in new[] { -0.352f, 0.352f }) _ = new Image(rainbow, FruitIceCream.Pictures.Cloud, end * width, -height / 2, 0.27f * width) { LetsPressesThrough = true };
        return rainbow;
    }

    /// <summary>Whoever has eaten that gets a horn himself. And one more scoop is as light as air: up they go, in a wafer, and eat what carries them.</summary>
    protected internal override async Task LastBite()
    {
        const float low = -215, size = 1.1f;
        Cone.Order = Layers.Friends - 1;
        foreach (var part in Cone.Children.ToArray()) part.IsVisible = false;
        (Cone.Position, Cone.Scale, Cone.Turn) = (new(0, 255), Vector2.One, 0);
        var balloon = new Image(Cone, Mixed(Flavour.Scoop, 0.16f), width: 1180) { Scale = new(1, 0.47f), IsVisible = false };
        _ = new Image(Cone, Sweets.Cherry, 0, 222, 130, order: 1);
        foreach (var side in new[] { -1, 1 }) _ = new Image(Cone, Sweets.WaferRoll, 505 * side, -440, Sweets.WaferRoll.WidthIn(560), order: -1);
        var basket = new Image(this, Sweets.Waffle, 0, -900, 1180, order: 1) { Scale = new(1, 0.4f), LetsPressesThrough = true };
        new Unicorn(Pipkin).GrowHorn(Cone.Wafer.Picture, Flavour.Colour);
        foreach (var friend in Friends)
        {
            foreach (var cloud in friend.Children.OfType<Raft>().ToArray()) cloud.Remove();
            friend.Aloft = 0;
            friend.ScaleTo(size, 0.5f);
            friend.MoveTo(friend == Pipkin ? -265 : 250, low, 0.5f);
        }
        Play(Effects.Sparkle);
        Alongside(balloon.PopUp());
        await basket.MoveTo(0, -590, 0.5f);
        Play(Effects.Whee);
        await Task.WhenAll(Guest.Jump(), Pipkin.Jump());
    }
}
