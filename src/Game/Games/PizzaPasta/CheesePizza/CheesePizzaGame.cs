namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>It is winter at last, and all the snow is cheese.</summary>
public sealed class CheesePizzaGame : RoundPizzaGame
{
    static readonly Vector2 betweenHerEars = new(-10, 165);

    public CheesePizzaGame(App app) : base(app, Backgrounds.CheeseWinter, Faces.Rabbit, tin: Palette.Sky)
    {
        (Drift, Pet) = (new(Guest), new(this));
        Snow = [Melts(Pictures.CheeseFlood, order: 7), Melts(Pictures.CheeseSnow, order: 20)];
        Snowman = new(Guest, Pictures.Snowman, betweenHerEars.X, betweenHerEars.Y, 105, order: 5) { IsVisible = false, LetsPressesThrough = true };

        Image Melts(Picture cheese, int order) => new(Pie, cheese, width: PizzaPie.Wide, order: order) { Opacity = 0, LetsPressesThrough = true };
    }

    internal Snowdrift Drift { get; }
    internal Pet Pet { get; }
    /// <summary>Of mozzarella. He sits on her head, and lives in the igloo.</summary>
    internal Image Snowman { get; }
    /// <summary>So much cheese that it runs over the crust when it melts, and snows in what lies on it.</summary>
    internal Image[] Snow { get; }
    protected internal override Hearth Hearth { get; } = new(Pictures.CheeseStove, Pictures.CheeseStoveGlowing);
    protected override Picture Lid => Pictures.Igloo;
    public override string EventName => "Cheeze Pizza";

    protected override Panel[] LayTables() =>
        [new Kneading(this), new Simmering(this), new Skating(this), new Snowing(this), new Topping(this) { IsFollowedByBreak = false }, new Baking(this), new Eating(this)];

    protected override IEnumerable<Thing> Food => Dish.Children.OfType<Quarter>();

    /// <summary>The rabbit has had her sledge ready since spring.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Squeak);
        await thing.RideIn(Pictures.Sledge, width: 340);
        Play(Effects.DropSoft);
    }

    /// <summary>Will it snow now?</summary>
    protected override void Taken(Thing thing) => Guest.Glance(new(300, 900));

    internal async Task SitsOnHerHead()
    {
        await Snowman.JumpOnto(Guest, betweenHerEars.X, betweenHerEars.Y);
        Play(Effects.ButterPlop);
    }

    protected override async Task Finale()
    {
        const float large = 1.45f;
        Drift.Snows = true;
        Snowman.PutOn(Dish);
        Snowman.Order = 60;
        Snowman.ScaleTo(large, 0.6f);
        await Snowman.JumpTo(new(0, 110), 250, 0.6f);
        await After(0.4f);
        Drift.Snows = false;
    }

    /// <summary>It opens in the middle, and both halves sledge off behind their backs.</summary>
    protected internal override Task Uncover(Image cover)
    {
        Play(Effects.Squeak);
        cover.IsVisible = false;
        return Task.WhenAll(Slide(FillFrom.Left, -1), Slide(FillFrom.Right, 1));

        async Task Slide(FillFrom from, int side)
        {
            var half = new Image(this, cover.Picture, cover.Position.X, cover.Position.Y, cover.Width, Layers.Friends - 1) { Scale = cover.Scale, FillFrom = from, Fill = 0.5f };
            half.TurnTo(-12 * side, 0.25f);
            await half.MoveTo(half.Position + new Vector2(1500 * side, -260), 0.8f, ease: Ease.In).AndGone();
        }
    }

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

    /// <summary>An empty tin is smooth as ice: he sledges round it, faster and faster, and off, onto the rabbit's head.</summary>
    protected internal override async Task LastBite()
    {
        const int corners = 24, rounds = 2;
        var sledge = new Image(Snowman, Pictures.Sledge, 0, -Snowman.Extent.Y, 1.2f * Snowman.Width, order: -1);
        var (way, foot) = (0.35f * Dish.Width * new Vector2(1, 0.35f), new Vector2(0, Snowman.Extent.Y));
        Play(Effects.Whee);
        await Snowman.MoveAlong([.. Enumerable.Range(0, rounds * corners + 1).Select(Round)], 1.6f, ease: Ease.In);
        sledge.FadeTo(0, 0.4f);
        await SitsOnHerHead();
        Guest.Cheer();

        Vector2 Round(int corner)
        {
            var (up, aside) = MathF.SinCos(corner * 2 * MathF.PI / corners);
            return foot + way * new Vector2(aside, up);
        }
    }
}
