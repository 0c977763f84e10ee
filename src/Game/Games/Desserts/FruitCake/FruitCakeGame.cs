namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A cake that is a merry-go-round, from the first flour to its cream.</summary>
public sealed class FruitCakeGame : Game
{
    Carousel? ride;
    Thing? cake;                                     // at the party
    int notes;

    public FruitCakeGame(App app) : base(app, Backgrounds.FairByDay, Faces.Giraffe, Vessels.CakeStand, 680) =>
        Parrot = new(Wall!, Pictures.Parrot, -425, 300, 110, Effects.Whistle);

    /// <summary>Flies beside the rides. Under a roof as wide as the table there is no room for it.</summary>
    internal Onlooker Parrot { get; }

    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plum);
    protected internal override Picture? Herald => Pictures.Parrot;
    protected override Picture Joy => Sweets.Strawberry;
    public override string EventName => "Cake";
    /// <summary>Sponge, whatever fruit lies where somebody bites.</summary>
    protected override Palette? Crumb => Palette.Crust;
    protected internal override int AtOnce => 2;
    protected override Panel[] LayTables() => [new FirstBatter(this), new SecondBatter(this), new Baking(this), new Creaming(this), new Topping(this)];

    protected override Tasting Taste(Thing treat) => new Shared(new Nibbling(cake!, cake!.Children, Crumb), ride!);

    /// <summary>The finger turns the merry-go-round, this way or that, and whoever just rides past the cake gets some of it, too.</summary>
    sealed class Shared(Nibbling cake, Carousel ride) : Leading
    {
        const float Push = 340;
        float way;                                   // to the right

        public override bool IsOver => cake.IsOver;
        public override Vector2 Nearest(Vector2 place) => cake.Nearest(place);
        protected override Vector2[] Way => [new(-600, -300), new(0, -400), new(600, -300)];

        protected override bool Lead(Vector2 finger)
        {
            way += Moved.X;
            if (MathF.Abs(way) < Push) return false;
            ride.Push(MathF.Sign(way));
            way = 0;
            return true;
        }

        public override Task Give(Character friend, Vector2? near)
        {
            Alongside(ride.Snap(place => cake.Take(place)));
            return cake.Give(friend, near);
        }
    }

    /// <summary>The finished cake is the middle of a great merry-go-round, and this time all get in: small behind it, and large before it.</summary>
    protected override async Task Finale()
    {
        const float wide = 1780, ground = -285, larger = 1.65f, foot = 250;
        var fair = new Thing(this, order: 1) { IsFixed = true };
        ride = new(fair, 0, ground, wide, near: 0.24f) { Pace = 0.7f };
        cake = new(fair, order: 2) { Position = Dish.ToScene(0, foot), Scale = Dish.Scale };
        foreach (var part in Dish.Children.Where(static part => part is not Shadow).ToArray()) part.PutOn(cake);
        Treat = fair;
        Dish.FadeTo(0, 0.3f);
        cake.MoveTo(0, ground + 20, 0.6f);
        cake.ScaleTo(larger * Dish.Scale, 0.6f, ease: Ease.Back);
        await InARow(Friends, 0.2f, ride.TakeOn);
        Dish.IsVisible = false;
    }

    /// <summary>Whoever has eaten a cake as large as that is as large as the cake, and a merry-go-round needs something in its middle.</summary>
    protected internal override async Task LastBite()
    {
        cake!.IsVisible = false;
        await ride!.Hang(Guest);
        ride.Push();
        await After(1);
    }

    /// <summary>
    /// Then it turns out what they rode on: a tart as large as the merry-go-round, a cake of many layers, or a ring of jelly. Under the fruit of the tart is a lake of
    /// custard, and strawberries swim there.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (food, y, wide) = (time % 3) switch { 0 => (Pictures.GreatTart, -290, 1660), 1 => (Pictures.GreatGateau, -300, 1660), _ => (Pictures.GreatRing, -265, 1500) };
        var dish = new Thing(Treat!, 0, y, order: 1);
        var top = new Image(dish, food, width: wide) { Scale = new(1, time % 3 == 2 ? 0.78f : 1) };
        if (time % 3 == 0) _ = new Image(new Crop(dish, 0, 0, wide, top.Height, order: -1), Pictures.CustardLake, width: wide) { LetsPressesThrough = true };
        return dish;
    }

    /// <summary>They want another go, and another: at the party every touch is a push.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        ride?.Push();
    }

    /// <summary>A teacup waltzes in, and it steps out.</summary>
    protected override async Task Bring(Thing thing)
    {
        Waltz();
        await thing.RideIn(Pictures.Teacup, width: 260);
        Waltz();
    }

    /// <summary>Whatever comes onto the cake rides once round it.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float side = 330;
        var order = piece.Order;
        await piece.MoveTo(side, place.Y, 0.25f);
        (piece.IsOnTop, piece.Order) = (false, -1);
        await piece.MoveTo(-side, place.Y, 0.2f, ease: Ease.Linear);
        (piece.IsOnTop, piece.Order) = (true, order);
        await piece.MoveTo(place, 0.15f);
    }

    /// <summary>By teacup, of course.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Waltz();
        return mouthful.RideTo(friend, Pictures.Teacup, 170, above: -55);
    }

    protected override void Taken(Thing thing) => Waltz();

    void Waltz() => this.PlayNote(Effects.Chime, new[] { 0, 4, 2, 4 }[notes++ % 4]);
}
