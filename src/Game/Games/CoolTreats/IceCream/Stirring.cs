namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Milk, flour, salt, sugar, an egg, cream and vanilla, stirred until the spoon leaves hills of snow.</summary>
sealed class Stirring : Panel
{
    readonly Item EggPlate, Carton;
    readonly Portion Milk, Flour, Salt, Sugar, Egg, Vanilla;
    readonly Content Cream;
    readonly Cap Cap;
    readonly Spoon Spoon;
    readonly Mixing Mixing;

    public Stirring(IceCreamGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, -120, -230, 580);
        Milk = new(this, Ingredient.Milk, Bowl, 600, -250);
        Flour = new(this, Ingredient.Flour, Bowl, 600, -260);
        Salt = new(this, Ingredient.Salt, Bowl, 600, -290);
        Sugar = new(this, Ingredient.Sugar, Bowl, 600, -260);
        EggPlate = new(this, Vessels.PlateBlue, 600, -340, 360);
        Egg = new(EggPlate, Ingredient.Egg, Bowl, 0, 70);
        Carton = new(this, Pantry.CreamCartonOpen, 560, -250, 260);
        Cap = new(Carton, Pictures.CartonCap) { Position = new(-17, 92), Width = 76 };
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonChocolate.Recoloured(Palette.Chocolate, Palette.White), 815, -370, 120) { From = Carton, Sound = Effects.ButterPlop };
        Cream = Bowl.Holds(Pantry.CreamDollop, 0.45f);
        Vanilla = new(this, Ingredient.Vanilla, Bowl, 600, -280);
        Snow = new(Bowl);
        Mixing = new(this, MixingTool.Spoon, Bowl, 600, -220, Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter), Bowl.Holds(Palette.Cream))
            { Filling = Stiffen };
        Wait(Bowl, Milk, Flour, Salt, Sugar, EggPlate, Carton, Spoon, Vanilla);
    }

    public Vessel Bowl { get; }
    public Snow Snow { get; }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await Portion.OneByOne(Milk, Flour, Salt, Sugar);
        await Next();
        Game.App.ShowInterstitial();
        await EggPlate.Enter();
        await Egg.GoesIn();
        await EggPlate.Leave();
        Alongside(Game.Guest.SlideTo(x: 340));                     // the spoon hangs over the carton
        await Carton.Enter();
        await Cap.PoppedOff(presses: 3);
        await Spoon.Enter();
        await Spoon.EmptiedOn([Bowl], _ => Cream.Rise(0.5f), Voices.Cream);
        await Leave(Spoon, Carton);
        await Portion.OneByOne(Vanilla);
        await Mixing.Run(7.7f, Voices.StirIt);
        Cheer(Bowl);
        await Next();
    }

    void Stiffen(float part)
    {
        Mixing.Stiffness = 0.75f * part;
        Snow.Stiffen(part, Mixing.Tool);
    }
}
