namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The ball of sauce is spread, cheese is grated, and three bowls give their pieces.</summary>
sealed class Covering : Panel
{
    readonly OvenPizzaGame game;
    readonly Item Sauce;
    readonly Grater Grater;
    readonly Item Cheese;
    readonly (Vessel Bowl, Picture Piece)[] Bowls;

    public Covering(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Sauce = new(this, Ball.Whole, 760, 60, 270, order: 8) { HasShadow = false };
        _ = new Weightless(Sauce, Sauce);
        Grater = new(this, 640, -230, Pantry.CheeseGrated);
        Cheese = new(this, Pantry.CheeseWedge, 680, -330, 230, order: 7);
        Bowls = [Fill(-760, Cuttable.Tomato), Fill(-560, Cuttable.Olive), Fill(760, Cuttable.Mushroom)];
        Wait([Sauce, Grater, Cheese, .. Bowls.Select(static bowl => bowl.Bowl)]);
    }

    (Vessel, Picture) Fill(float x, Cuttable topping)
    {
        var bowl = new Vessel(this, Ware.SmallBowlWhite, x, x == -560 ? -375 : -210, 250, order: 3);
        _ = new Image(bowl.Inside, topping.Heap, 0, 58, 185);
        return (bowl, topping.Slice);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -420));
        Alongside(Game.Guest.SlideTo(x: 420));
        await Fetch(0, -280);
        await Enter(Sauce, Grater);
        await Sauce.RubbedOn(game.Pie, 1600, filling: Spread).Saying(Voices.SpreadIt);
        Sauce.IsVisible = false;
        await Grater.Grates(Cheese, Dish, part => game.Pie.Cheese.Opacity = part);
        Cheer(Dish);
        await Enter([.. Bowls.Select(static bowl => bowl.Bowl)]);
        await Each(Bowls.Select(static bowl => bowl.Bowl), static left => OneOf(left).Pressed().Saying(Voices.DecorateIt).Quietly(left.Count < 3), Empty);
        Cheer(Dish);
        await Next();
    }

    void Spread(float part) => (game.Pie.Sauce.Opacity, Sauce.Scale) = (part, new(1 - 0.7f * part));

    async Task Empty(Vessel bowl)
    {
        var piece = Bowls.Single(other => other.Bowl == bowl).Piece;
        Alongside(bowl.Wobble(20, 0.6f));
        for (var i = 0; i < 3; i++)
        {
            Alongside(game.Pie.Places.Catch(piece, bowl.Place, 96));
            await After(0.2f);
        }
        await bowl.Leave();
    }
}
