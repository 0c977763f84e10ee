namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Fruit ice cream in a cone. Whatever it gets, the piglet wears, who would rather be a unicorn.</summary>
public sealed class FruitIceCreamGame : Game
{
    /// <summary>Under which the last choice is kept.</summary>
    internal const string FlavourKey = "SelectedCream";
    static readonly Picture[] bits =
        [Sweets.CandyCane, Sweets.CandyLollipop.Recoloured(Palette.Berry, Palette.Plum).Recoloured(Palette.White, Palette.Pink), Sweets.CandyStarYellow];
    /// <summary>They fly up there, and nobody has ever seen one land.</summary>
    static readonly (float X, float Y, float Width)[] cones = [(-620, 330, 190), (-350, 405, 150), (-30, 330, 110), (290, 410, 170), (790, 370, 200)];
    Voyage? voyage;

    public FruitIceCreamGame(App app) : base(app, Backgrounds.CloudCountry, Faces.Piglet)
    {
        foreach (var (i, (x, y, width)) in cones.Index()) _ = new Sample(Wall!, FruitIceCream.Pictures.FarCone, x, y, width, i);
        Unicorn = new(Guest);
        Treat = Cone = new(this);
    }

    internal Unicorn Unicorn { get; }
    internal Cone Cone { get; }
    internal FruitIce Flavour => FruitIce.All[Stored.Choice(FlavourKey, FruitIce.All.Length)];
    /// <summary>What the child stirs with leaves some of these in the ice cream.</summary>
    internal Picture Bit => bits[Stored.Choice(MixerGrid.Key, bits.Length)];
    protected override Outfit Outfit { get; } = new(FruitIceCream.Pictures.PipkinClothes, FruitIceCream.Pictures.PipkinHat, Palette.Steel);
    protected internal override Picture Herald => FruitIceCream.Pictures.Yeti;
    public override string EventName => "FruitIceCream";

    /// <summary>With fruit and bits in it.</summary>
    /// <param name="size">Of each, as a part of its width.</param>
    internal Picture Mixed(Picture ice, float size = 0.09f)
    {
        var wide = ice.Size.X;
        return new Collage($"{ice.Name} with {Bit.Name}", ice.Size,
            (ice, 0, 0, wide), (Flavour.Piece, -0.2f * wide, 0.09f * wide, size * wide), (Bit, 0.03f * wide, 0.16f * wide, size * wide),
            (Flavour.Piece, 0.22f * wide, 0.08f * wide, size * wide));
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
        Alongside(rainbow.FadeTo(0, 0.3f, delay: 0.15f).AndGone());      // it doesn't stand in the way of what has arrived
        await thing.ApproachTo(place, Down, 0.38f);
        thing.Squash();

        Vector2 Down(float part)
        {
            var (sin, cos) = MathF.SinCos(0.5f * MathF.PI * (1 - part * part));
            return radius * new Vector2(side * (1 - cos), sin);
        }
    }

    protected override void Taken(Thing thing) => Play(Effects.Chime);

    /// <summary>With a horn, a mane and wings one can fly, and take somebody along.</summary>
    protected override Task Finale()
    {
        voyage = new(this, Cone, Pipkin, Guest);
        Treat = voyage.Boat;
        Unicorn.Flap();
        new Unicorn(Pipkin).GrowHorn(Cone.Wafer.Picture, Flavour.Colour);
        Alongside(voyage.Arrive());                  // the party begins while it is still far away
        return Task.CompletedTask;
    }

    protected override Picture PartyPlace => FruitIceCream.Pictures.WideSky;
    protected override Tasting Taste(Thing treat) => voyage!;

    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Chime);
        await mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.25f);
    }

    /// <summary>Nobody stands up here: each of them has a cloud, so high.</summary>
    internal void Float(float pipkin, float guest)
    {
        foreach (var (friend, high) in new[] { (Pipkin, pipkin), (Guest, guest) })
        {
            friend.GetOff();
            _ = new Raft(friend, FruitIceCream.Pictures.Cloud, -280, 490) { Level = high };
        }
    }

    /// <summary>Whoever is nearly a unicorn is nearly as light.</summary>
    internal async Task Lift(float by)
    {
        const float seconds = 0.7f;
        var (cloud, begun) = (Guest.Children.OfType<Raft>().Last(), Clock.Now);
        var from = cloud.Level;
        await Until(() =>
        {
            var part = MathF.Min(1, (Clock.Now - begun) / seconds);
            cloud.Level = from + by * Ease.Out(part);
            return part == 1;
        });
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

    protected internal override Task LastBite() => voyage!.Plunge();
    protected internal override Thing ServeAfters(int time) => voyage!.Serve(time, Flavour.Scoop);
    protected internal override Task ShowAfters(Thing dish) => voyage!.Blow(dish);
    protected internal override void ShareAfters(Bites rest, int mouthful) => voyage!.Share(rest, mouthful);
}
