namespace Pipkin.Games.Snacks.Fries;

/// <summary>The child shakes the pepper, and with every shake the piglet above it swells, nose and all.</summary>
sealed class Peppering(FriesGame game) : Panel<FriesGame>(game)
{
    const int Shakes = 4;

    /// <summary>What a nose!</summary>
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var basket = DeepFryer.BasketOn(this, 440, -300);
        basket.Scale = new(1.4f);
        basket.Heap(Mains.FrenchFries, 1.4f).Stand();
        var shaker = new Item(this, Pantry.PepperShaker, 770, -290, 190);
        ComeLater(basket, shaker);
        Stand(pipkin: -640, guest: 600);
        Serve(-290, -320, scale: 1.1f);
        await basket.Enter();
        await basket.DroppedOn(Dish).Saying(Voices.OnThePlate);
        var coming = shaker.Enter();
        await basket.TipOnto(Game.Fries, Vegetables.PotatoChipGolden);
        basket.Leave();
        await coming;
        var shakes = 0;
        (Game.Pepper.IsVisible, Game.Pepper.Opacity) = (true, 0);
        var above = new Around(Dish, 230, new(460, 330), order: -1);         // from there it falls onto them
        await OneOf([shaker]).ShakenOver(above, static _ => Pantry.PepperGrains, Effects.ShakeSalt, Strew).Saying(Voices.Pepper);
        above.Remove();
        shaker.Leave();
        var sneeze = Sneeze();
        await Next();
        await Hasten(sneeze);

        void Strew(Item from, float part)
        {
            Game.Pepper.Opacity = part;
            if (part * Shakes >= shakes + 1) Tickle(++shakes);
        }
    }

    /// <summary>A... a... aa...</summary>
    void Tickle(int shake)
    {
        Play(Effects.WhooshIn, speed: 1 + 0.15f * shake);
        Game.Guest.GrowTo((1 + 0.08f * shake) * View.Friend, 0.2f);
        Game.Guest.TurnTo(-2.5f * shake, 0.25f);
    }

    /// <summary>Tchoo! For a moment his mud is Pipkin's.</summary>
    async Task Sneeze()
    {
        await After(0.3f);
        Play(Effects.Spray);
        Play(Effects.Boing);
        Game.Guest.GrowTo(0.85f * View.Friend, 0.1f);
        Game.Guest.TurnTo(14, 0.1f);
        Dish.Hop(60);
        Game.PigletsMud.BlowOnto(Game.PipkinsMud);
        await After(0.5f);
        Game.Guest.GrowTo(View.Friend);
        await Game.Guest.TurnTo(0, 0.4f);
        Game.Pipkin.ShakeHead();                     // with a clean face he serves
        await Game.PipkinsMud.WashOff();
    }
}
