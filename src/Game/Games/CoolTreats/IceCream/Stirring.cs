namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// Milk, flour, salt and sugar come off a snowy slope into the bowl, and an egg has to be rubbed out of a snowball. With cream and vanilla they
/// are churned into hills of snow: the tub swings in a half-pipe.
/// </summary>
sealed class Stirring(IceCreamGame game) : Panel<IceCreamGame>(game)
{
    /// <summary>Nobody gets hungry by looking at powder: each makes the milk yellower.</summary>
    static readonly Ingredient pale = Ingredient.Flour with { Colour = Palette.Vanilla }, sweet = Ingredient.Sugar with { Colour = Palette.Cream };

    public Vessel Bowl { get; private set; } = null!;
    public Snow Snow { get; private set; } = null!;

    protected override async Task Steps()
    {
        var slope = new Slope(this, 0, -250, Game.Pipkin, Game.Guest);
        Bowl = new(this, Ware.Bowl(Palette.Crust, Pictures.MilkTubFront), 0, -230, 600, order: 2);
        Snow = new(Bowl);
        var milk = slope.Seat(Ingredient.Milk with { Packet = Pictures.MilkCan, Width = 215, Emptied = null }, Bowl, -500, 170);
        var flour = slope.Seat(pale, Bowl, 500, 225);
        var salt = slope.Seat(Ingredient.Salt, Bowl, -480, 130);
        var sugar = slope.Seat(sweet, Bowl, 500, 200);
        var egg = new Portion(this, Ingredient.Egg, Bowl, 480, -290, 170);
        var vanilla = new Portion(this, Ingredient.Vanilla with { Name = Voices.Vanilla }, Bowl, 560, -280, order: 3);
        var carton = new Item(this, Pantry.CreamCartonOpen, 560, -250, 260);
        var cap = new Cap(carton, Pictures.CartonCap) { Position = new(-17, 92), Width = 76 };
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonChocolate.Recoloured(Palette.Chocolate, Palette.White), 815, -370, 120) { From = carton,
            Sound = Effects.ButterPlop };
        var pipe = new HalfPipe(this, Bowl, Game.Pipkin, Game.Guest);
        Content[] mixture = [Bowl.Fill(Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Palette.Butter)), Bowl.Fill(Palette.Butter)];
        ComeLater(slope, Bowl, milk, flour, salt, sugar, egg, carton, spoon, vanilla);
        Stand(pipkin: -735, guest: 745);
        Alongside(Game.Guest.Enter());
        await Enter(slope, Bowl);
        await slope.Empties(milk, flour, salt, sugar);
        slope.Leave();
        await Next();
        Game.App.ShowInterstitial();
        await Thaw(egg);
        Alongside(Enter(carton, spoon));
        Alongside(Beat(egg));
        Look(View.Closer);                                   // from now on it is all about cream
        Stand(pipkin: -700, guest: 395);                     // the spoon hangs over the carton
        Bowl.ScaleTo(1.2f, 0.5f);
        Bowl.MoveTo(-170, -190, 0.5f);
        await cap.PoppedOff(presses: 3);
        await spoon.Fills(Bowl, Bowl.Heap(Pantry.CreamDollop, 0.45f), Voices.Cream, spoonfuls: 1);
        Leave(spoon, carton);
        await Portion.OneByOne(vanilla);
        await Hasten(Bowl.Done());
        Look(View.Usual);
        Stand(pipkin: -178, guest: 178);             // between its walls
        Bowl.HasShadow = false;
        Bowl.ScaleTo(0.87f, 0.4f);
        Bowl.MoveTo(pipe.Seat, 0.4f);
        await pipe.Rise();
        await pipe.Churn(part =>
        {
            Bowl.Mix(part, mixture, Bowl);
            Snow.Stiffen(part);
        });
        await Next(Bowl);
    }

    /// <summary>Nobody wants to see an egg in ice cream: it makes the milk golden.</summary>
    async Task Beat(Portion egg)
    {
        await egg.Somersault(height: 200, seconds: 0.45f);
        await Bowl.Done();
        var golden = Bowl.Fill(Palette.Cream);
        golden.Stand(0.01f);
        egg.Placed.FadeTo(0, 0.5f);
        await golden.FadeTo(1, 0.5f);
    }

    /// <summary>The mountain has sent a snowball, and something is in it.</summary>
    async Task Thaw(Portion egg)
    {
        var snow = new Image(egg, IceCreamGame.Snowball, width: 320, order: 2);
        var powder = new Particles(egg, Sprays.Cloud(Interface.SteamPuff) with { Life = (0.3f, 0.5f), Width = (40, 90), Area = new(120, 90) }, order: 3);
        await egg.Enter();
        await egg.RubbedOn(egg, 600, filling: part => snow.Scale = new(1 - 0.6f * part), doing: isRubbed => powder.Flows = isRubbed).Saying(Voices.Egg).ShownAtOnce();
        snow.Remove();
        Play(Effects.Pop);
    }
}
