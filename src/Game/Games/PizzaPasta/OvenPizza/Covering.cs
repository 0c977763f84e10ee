namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Sauce is spread, cheese is grated, and three bowls give their pieces.</summary>
sealed class Covering : Panel
{
    readonly OvenPizzaGame game;
    readonly Vessel SauceBowl;
    readonly Spoon Spoon;
    readonly Grater Grater;
    readonly Item Cheese;
    readonly (Vessel Bowl, Picture Piece)[] Bowls;

    public Covering(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        SauceBowl = new(this, Ware.SmallBowlWhite, 700, -300, 340);
        SauceBowl.Holds(Palette.Red).StandAt(1);
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, 590, -120, 110, order: 8);
        Grater = new(this, 640, -230, Pantry.CheeseGrated);
        Cheese = new(this, Pantry.CheeseWedge, 680, -330, 230, order: 7);
        Bowls = [Fill(-760, Cuttable.Tomato), Fill(-560, Cuttable.Olive), Fill(760, Cuttable.Mushroom)];
        Wait([SauceBowl, Spoon, Grater, Cheese, .. Bowls.Select(static bowl => bowl.Bowl)]);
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
        await Enter(SauceBowl, Spoon);
        await Spoon.Dip(SauceBowl);
        await Spoon.RubbedOn(game.Pie, 2400, filling: part => game.Pie.Sauce.Opacity = part).Saying(Voices.SpreadIt);
        await Leave(Spoon, SauceBowl);
        await Grater.Enter();
        await Grater.Grates(Cheese, Dish, part => game.Pie.Cheese.Opacity = part);
        Cheer(Dish);
        await Enter([.. Bowls.Select(static bowl => bowl.Bowl)]);
        await Each(Bowls.Select(static bowl => bowl.Bowl), static left => OneOf(left).Pressed().Saying(Voices.DecorateIt).Quietly(left.Count < 3), Empty);
        Cheer(Dish);
        await Next();
    }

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
