namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Milk, flour, salt, sugar and an egg slide down a snowy slope into the bowl. With cream and vanilla they are stirred until the spoon leaves hills of snow.</summary>
sealed class Stirring : Panel
{
    readonly Slope Slope;
    readonly Item Carton;
    readonly Portion Milk, Flour, Salt, Sugar, Egg, Vanilla;
    readonly Content Cream;
    readonly Cap Cap;
    readonly Spoon Spoon;
    readonly Mixing Mixing;

    public Stirring(IceCreamGame game) : base(game)
    {
        Slope = new(this, 0, -250, game.Pipkin, game.Guest);
        Bowl = new(this, Ware.BowlRed, 0, -250, 540, order: 2);
        Milk = Slope.Seat(Ingredient.Milk, Bowl, -365, 150);
        Flour = Slope.Seat(Ingredient.Flour, Bowl, -540, 200);
        Salt = Slope.Seat(Ingredient.Salt, Bowl, 365, 115);
        Sugar = Slope.Seat(Ingredient.Sugar, Bowl, 530, 180);
        Egg = Slope.Seat(Ingredient.Egg, Bowl, -530, 115);
        Vanilla = new(this, Ingredient.Vanilla, Bowl, 560, -280);
        Carton = new(this, Pantry.CreamCartonOpen, 560, -250, 260);
        Cap = new(Carton, Pictures.CartonCap) { Position = new(-17, 92), Width = 76 };
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonChocolate.Recoloured(Palette.Chocolate, Palette.White), 815, -370, 120) { From = Carton,
            Sound = Effects.ButterPlop };
        Cream = Bowl.Holds(Pantry.CreamDollop, 0.45f);
        Snow = new(Bowl);
        Mixing = new(this, MixingTool.Spoon, Bowl, 600, -220, Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter), Bowl.Holds(Palette.Cream))
            { Filling = Stiffen };
        ComeLater(Slope, Bowl, Carton, Spoon, Vanilla);
    }

    public Vessel Bowl { get; }
    public Snow Snow { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: -800);
        Alongside(ComeIn());
        await Enter(Slope, Bowl);
        await Enter(Milk, Flour, Salt, Sugar);
        await Slope.Empties(Milk, Flour, Salt, Sugar);
        await Next();
        Game.App.ShowInterstitial();
        await Egg.Enter();
        await Slope.Empties(Egg);
        await Slope.Leave();
        Stand(pipkin: -560, guest: 340);                     // the spoon hangs over the carton
        Alongside(Bowl.SlideTo(x: -120));
        await Carton.Enter();
        await Cap.PoppedOff(presses: 3);
        await Spoon.Enter();
        await Spoon.Fills(Bowl, Cream, Voices.Cream, spoonfuls: 1);
        await Leave(Spoon, Carton);
        await Portion.OneByOne(Vanilla);
        await Mixing.Run(5, Voices.StirIt);
        Cheer(Bowl);
        await Next();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await Game.Guest.SlideTo(x: 785);
    }

    void Stiffen(float part)
    {
        Mixing.Stiffness = 0.75f * part;
        Snow.Stiffen(part, Mixing.Tool);
    }
}
