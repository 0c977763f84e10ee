namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Milk, flour, salt, sugar and an egg slide down a snowy slope into the bowl. With cream and vanilla they are stirred with a ski, into hills of snow.</summary>
sealed class Stirring(IceCreamGame game) : Panel<IceCreamGame>(game)
{
    static readonly MixingTool ski = new(Pictures.Ski, 170, Loops.Stir);

    public Vessel Bowl { get; private set; } = null!;
    public Snow Snow { get; private set; } = null!;

    protected override async Task Steps()
    {
        var slope = new Slope(this, 0, -250, Game.Pipkin, Game.Guest);
        Bowl = new(this, Ware.Bowl(Palette.Crust, Pictures.MilkTubFront), 0, -250, 540, order: 2);
        Snow = new(Bowl);
        var milk = slope.Seat(Ingredient.Milk, Bowl, -500, 170);
        var flour = slope.Seat(Ingredient.Flour, Bowl, 500, 225);
        var salt = slope.Seat(Ingredient.Salt, Bowl, -480, 130);
        var sugar = slope.Seat(Ingredient.Sugar, Bowl, 500, 200);
        var egg = slope.Seat(Ingredient.Egg, Bowl, -480, 130);
        var vanilla = new Portion(this, Ingredient.Vanilla, Bowl, 560, -280);
        var carton = new Item(this, Pantry.CreamCartonOpen, 560, -250, 260);
        var cap = new Cap(carton, Pictures.CartonCap) { Position = new(-17, 92), Width = 76 };
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonChocolate.Recoloured(Palette.Chocolate, Palette.White), 815, -370, 120) { From = carton,
            Sound = Effects.ButterPlop };
        ComeLater(slope, Bowl, milk, flour, salt, sugar, egg, carton, spoon, vanilla);
        Stand(pipkin: -800, guest: 785);
        Alongside(Game.Guest.Enter());
        await Enter(slope, Bowl);
        await slope.Empties(milk, flour, salt, sugar);
        await Next();
        Game.App.ShowInterstitial();
        await slope.Empties(egg);
        slope.Leave();
        Stand(pipkin: -560, guest: 340);                     // the spoon hangs over the carton
        Bowl.SlideTo(x: -120);
        await carton.Enter();
        await cap.PoppedOff(presses: 3);
        await spoon.Enter();
        await spoon.Fills(Bowl, Bowl.Heap(Pantry.CreamDollop, 0.45f), Voices.Cream, spoonfuls: 1);
        Leave(spoon, carton);
        await Portion.OneByOne(vanilla);
        var mixing = new Mixing(this, ski, Bowl, 600, -220, Bowl.Fill(Vessels.BowlFillHalfMixed), Bowl.Fill(Vessels.BowlFillBatter), Bowl.Fill(Palette.Cream));
        mixing.Filling = part => { mixing.Stiffness = 0.75f * part; Snow.Stiffen(part, mixing.Tool); };
        await mixing.Run(8, Voices.StirIt);
        await Next(Bowl);
    }
}
