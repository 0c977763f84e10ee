namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A cake that is a merry-go-round, from the first flour to its cream.</summary>
public sealed class FruitCakeGame : Game
{
    const float Whole = 1600;                        // wide and high enough for all of the cake
    Carousel? ride;
    int notes;

    public FruitCakeGame(App app) : base(app, Backgrounds.FairByDay, Faces.Fox, Vessels.CakeStand, 680) =>
        _ = new Onlooker(Wall!, Pictures.Parrot, -246, 300, 110, Effects.Whistle);

    protected override Picture Joy => Sweets.Strawberry;
    public override string EventName => "Cake";
    /// <summary>Sponge, whatever fruit lies where somebody bites.</summary>
    protected override Palette? Crumb => Palette.Crust;
    protected override Panel[] LayTables() => [new FirstBatter(this), new SecondBatter(this), new Baking(this), new Creaming(this), new Topping(this)];

    protected override Tasting Taste(Thing treat)
    {
        Image[] cake = [.. treat.Children.OfType<Image>().Where(static part => part is not Shadow)];
        OneMore = treat.Portrait(Whole, cake);
        return new Shared(new Nibbling(treat, cake, Crumb), ride!);
    }

    /// <summary>Whoever just rides past the cake gets some of it, too.</summary>
    sealed class Shared(Nibbling cake, Carousel ride) : Tasting
    {
        public override bool IsOver => cake.IsOver;

        public override Task Give(Character friend, Vector2? near)
        {
            Alongside(ride.Snap(place => cake.Take(place)));
            return cake.Give(friend, near);
        }
    }

    /// <summary>The friends in their teacups ride on round the finished cake.</summary>
    protected override Task Finale()
    {
        ride = new(this, 0, -310) { Pace = 1 };
        return Task.CompletedTask;
    }

    /// <summary>There is one more like it, and Pipkin rides on top of it.</summary>
    protected internal override async Task LastBite()
    {
        const float smaller = 0.8f, top = 770;
        Dish.ScaleTo(smaller * Dish.Scale, 0.4f);
        Dish.MoveTo(Dish.Position - new Vector2(0, (1 - smaller) * Dish.Scale.Y * Dish.Extent.Y), 0.4f);       // its foot stays where it is
        Alongside(new Image(Dish, OneMore!, width: Whole, order: 9) { LetsPressesThrough = true }.PopUp());
        var cup = new Vessel(Dish, Teacup.Lilac, 0, top, 190, order: 10);
        Teacup.AddHandle(cup);
        Alongside(cup.PopUp());
        await new Hideout(this).Swallow(Pipkin, 0.4f);
        Pipkin.PutOn(cup.Inside, 0, -60);
        Pipkin.Scale *= 0.43f;
        Pipkin.MoveTo(0, 95, 0.5f, ease: Ease.Back);
        ride!.Pace = 4;
        ride.Push();
        await After(1.5f);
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
