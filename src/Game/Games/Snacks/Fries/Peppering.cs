namespace Pipkin.Games.Snacks.Fries;

/// <summary>Four shakes of pepper, and a nose above them.</summary>
sealed class Peppering(FriesGame game) : Panel<FriesGame>(game)
{
    protected override async Task Steps()
    {
        var basket = DeepFryer.BasketOn(this, 520, -250);
        basket.Scale = new(1.2f);
        basket.Heap(Mains.FrenchFries, 1.2f).Stand();
        var shaker = new Item(this, Pantry.PepperShaker, 760, -250, 170);
        ComeLater(basket, shaker);
        Stand(pipkin: -420, guest: 360);
        Serve(-320, -280);
        await basket.Enter();
        await basket.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await basket.TipOnto(Game.Fries, Vegetables.PotatoChipGolden);
        basket.Leave();
        await shaker.Enter();
        await shaker.DroppedOn(Dish).Saying(Voices.Pepper);
        await Dish.Done();
        await shaker.Season(Game.Pepper, Pantry.PepperGrains, Tickle);
        await shaker.Done();
        shaker.Leave();
        Dish.SlideTo(x: 0);
        var sneeze = Sneeze();
        await Next();
        await sneeze;
    }

    /// <summary>A... a... aa...</summary>
    void Tickle(int shake)
    {
        Game.Guest.MoveTo(Game.Guest.Rest + new Vector2(0, 8), 0.25f);
        Play(Effects.WhooshIn, speed: 1 + 0.15f * shake);
        Game.Guest.TurnTo(-2.5f * shake, 0.25f);
    }

    /// <summary>Tchoo! For a moment his mud is Pipkin's.</summary>
    async Task Sneeze()
    {
        await After(0.3f);
        Play(Effects.Spray);
        Play(Effects.Boing);
        Game.Guest.MoveTo(310, 100, 0.1f);
        Game.Guest.TurnTo(12, 0.1f);
        Game.PigletsMud.BlowOnto(Game.PipkinsMud);
        await After(0.5f);
        Game.Guest.MoveTo(360, 150, 0.4f);
        await Game.Guest.TurnTo(0, 0.4f);
        Game.Pipkin.ShakeHead();                     // with a clean face he serves
        await Game.PipkinsMud.WashOff();
    }
}
