namespace Pipkin.Games.Snacks.Fries;

/// <summary>Four shakes of pepper, and a nose above them.</summary>
sealed class Peppering : Panel<FriesGame>
{
    readonly Vessel Basket;
    readonly Item Shaker;

    public Peppering(FriesGame game) : base(game)
    {
        Basket = DeepFryer.BasketOn(this, 520, -250);
        Basket.Holds(Mains.FrenchFries, 1.2f).Stand();
        Shaker = new(this, Pantry.PepperShaker, 760, -250, 170);
        ComeLater(Basket, Shaker);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -420, guest: 360);
        Serve(-320, -280);
        await Basket.Enter();
        await Basket.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await Basket.TipOnto(Game.Fries, Vegetables.PotatoChipGolden);
        Alongside(Basket.Leave());
        await Shaker.Enter();
        await Shaker.DroppedOn(Dish).Saying(Voices.Pepper);
        await Dish.Done();
        await Shaker.Season(Game.Pepper, Pantry.PepperGrains, Tickle);
        await Shaker.Done();
        Alongside(Shaker.Leave());
        Alongside(Dish.SlideTo(x: 0));
        var sneeze = Sneeze();
        await Next();
        await sneeze;
    }

    /// <summary>A... a... aa...</summary>
    void Tickle(int shake)
    {
        Alongside(Game.Guest.MoveTo(Game.Guest.Rest + new Vector2(0, 8), 0.25f));
        Game.Speaker.Play(Effects.WhooshIn, speed: 1 + 0.15f * shake);
        Game.Guest.TurnTo(-2.5f * shake, 0.25f);
    }

    /// <summary>Tchoo! His mud is Pipkin's now.</summary>
    async Task Sneeze()
    {
        await After(0.3f);
        Game.Play(Effects.Spray);
        Game.Play(Effects.Boing);
        Alongside(Game.Guest.MoveTo(310, 100, 0.1f));
        Alongside(Game.Guest.TurnTo(12, 0.1f));
        Game.PigletsMud.BlowOnto(Game.PipkinsMud);
        await After(0.5f);
        Alongside(Game.Guest.MoveTo(360, 150, 0.4f));
        await Game.Guest.TurnTo(0, 0.4f);
        Game.Pipkin.ShakeHead();
    }
}
