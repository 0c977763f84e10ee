namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>It is winter at last, and all the snow is cheese.</summary>
public sealed class CheesePizzaGame : RoundPizzaGame
{
    static readonly Vector2 betweenHerEars = new(-10, 165);
    static readonly Picture[] greats = [Peak.Picture, Pictures.PizzaYeti, Pictures.PizzaCloud];
    readonly Snowdrift pipkins;

    public CheesePizzaGame(App app) : base(app, Backgrounds.CheeseWinter, Faces.Rabbit, tin: Palette.Sky)
    {
        _ = new Onlooker(Wall!, Pictures.Chick, 130, 35, 105, Effects.Squeak);
        (Drift, pipkins, Pet) = (new(Guest), new(Pipkin), new(this));
        Flood = new(Pie, Pictures.CheeseFlood, width: PizzaPie.Wide, order: 7) { Opacity = 0, LetsPressesThrough = true };
        Snowman = new(Guest, Pictures.Snowman, betweenHerEars.X, betweenHerEars.Y, 105, order: 5) { IsVisible = false, LetsPressesThrough = true };
    }

    internal Snowdrift Drift { get; }
    internal Pet Pet { get; }
    /// <summary>Of mozzarella. He sits on her head, and lives in the igloo.</summary>
    internal Image Snowman { get; }
    /// <summary>So much cheese that it runs over the crust when it melts.</summary>
    internal Image Flood { get; }
    /// <summary>A thundercloud. A small one pushed against it makes lightning, and pulled away lets it rest.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Storm, Pictures.Storm.Recoloured(Palette.Plum, Palette.Sky))
    {
        Knob = Pictures.Cloud, Seat = (540, -130, 220), On = 0, Flames = (Pictures.BoltsBack, Pictures.BoltsFront),
        Lit = static storm => Pushed(storm, from: 1, to: 0.75f), PutOut = static storm => Pushed(storm, from: 0.75f, to: 1),
    };
    /// <summary>Nobody is as warm about the ears.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Teal);
    protected internal override Picture? Herald => Pictures.Seal;
    public override string EventName => "Cheeze Pizza";
    protected internal override bool ServesFlat => true;

    protected override Panel[] LayTables() =>
        [new Kneading(this), new Simmering(this), new Skating(this), new Snowing(this), new Topping(this) { IsFollowedByBreak = false }, new Baking(this), new Eating(this)];

    /// <summary>The rabbit has had her sledge ready since spring.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Squeak);
        await thing.RideIn(Pictures.Sledge, width: 340);
        Play(Effects.DropSoft);
    }

    /// <summary>Will it snow now?</summary>
    protected override void Taken(Thing thing) => Guest.Glance(new(300, 900));

    /// <summary>Who only taps has pushed it, too.</summary>
    /// <param name="from">How far from the middle of the storm, a part of how far it was at first.</param>
    static Invitation<Thing> Pushed(Machine storm, float from, float to)
    {
        var (cloud, far) = (storm.Switch, storm.Switch.Position / new Vector2(from, 1));
        return Any(cloud.HeldFor(0.2f, filling: part => cloud.Position = At(part), doing: storm.Heard(Effects.Drum)),
            Any(cloud.PressedFor(Push), storm.PressedFor(Push)).TakesBack()).ShownAtOnce();

        Vector2 At(float part) => far * new Vector2(float.Lerp(from, to, part), 1);

        Thing Push()
        {
            cloud.MoveTo(At(1), 0.15f);
            return cloud;
        }
    }

    internal async Task SitsOnHerHead()
    {
        await Snowman.JumpOnto(Guest, betweenHerEars.X, betweenHerEars.Y);
        Play(Effects.ButterPlop);
    }

    /// <summary>There is enough pizza for an igloo, too.</summary>
    protected override Task Finale() => Treat!.DropIn();

    /// <summary>Slice by slice it is taken down, and whoever eats one gets a snowball for it.</summary>
    protected override Tasting Taste(Thing treat) =>
        new Snowballing(this, new Encore(Igloo.Count, friend => ((Igloo)treat).Feed(friend, friend == Guest ? Drift : pipkins)));

    /// <summary>It comes by sledge: up from the tin, and down into the valley.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        const float seconds = 0.65f;
        var (from, to) = (mouthful.Position, friend.ToLocal(friend.Mouth));
        Vector2[] way = [from, new(float.Lerp(from.X, to.X, 0.3f), to.Y + 240), to];
        var sledge = new Image(friend, Pictures.Sledge, from.X, from.Y, 150, order: 1) { Scale = new(MathF.Sign(to.X - from.X), 1), LetsPressesThrough = true };
        sledge.MoveAlong([.. way.Select(static place => place - new Vector2(0, 50))], seconds, ease: Ease.Linear);
        await mouthful.MoveAlong(way, seconds, ease: Ease.Linear);
        sledge.FadeTo(0, 0.2f);
        await sledge.MoveTo(sledge.Position - new Vector2(0, 150), 0.2f).AndGone();
    }

    /// <summary>
    /// Pizza on pizza, as high as the mountains. Then somebody with a coat of cheese looks out of one, and then it rains toppings. Who lived there had to move out.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        Alongside(((Igloo)Treat!).MoveOut());
        return Serve(greats.InTurn(time), 0, 40, 900, order: 2);
    }

    /// <summary>Nobody has to dig: it is cheese.</summary>
    protected internal override Task LastBite() => Task.WhenAll(Drift.EatFree(), pipkins.EatFree(), ((Igloo)Treat!).Cover(Pie));
}
