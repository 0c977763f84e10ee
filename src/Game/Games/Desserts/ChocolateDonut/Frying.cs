namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Oil into the fryer, which is tickled until it is hot with laughter, all the donuts into the oil, and out they come, dark and crisp.</summary>
sealed class Frying(ChocolateDonutGame game) : Panel<ChocolateDonutGame>(game)
{
    const float Large = 1.55f;                       // is his twin

    protected override async Task Steps()
    {
        var fryer = new DeepFryer(this, 0, -98, Palette.Pink)
        {
            Scale = new(Large),
            Starts = twin => twin.RubbedOn(twin, 350, doing: isTickled => Giggle(isTickled, twin)).ShownAtOnce(),
        };
        foreach (var (part, order) in new[] { (Pictures.FryerEars, -1), (Pictures.FryerFace, 1) })       // the piglet has a twin
            _ = new Image(fryer, part, width: fryer.Tank.Width, order: order) { LetsPressesThrough = true };
        fryer.Basket.IsVisible = false;
        var oil = new Item(this, Pantry.OilBottleOpen, 640, -270, 230);
        var basket = DeepFryer.BasketOn(this, 620, -250);
        Food[] donuts = [.. new[] { -112, 112, 0 }.Select(x => new Food(basket.Inside, Sweets.DonutRingRaw, basket.Middle.X + x, basket.Middle.Y + 75, 190))];
        var plate = new Item(this, Vessels.PlateBlue, 650, -330, 560);
        basket.Scale = fryer.Scale;
        ComeLater(fryer, oil, basket, plate);
        Stand(pipkin: -740, guest: 740);
        foreach (var donut in donuts) (donut.Picture, donut.Looks) = (Game.Shape.Raw, [Game.Shape.Dark]);
        await Enter(fryer, oil);
        await oil.DroppedOn(fryer).Saying(Voices.Oil);
        await oil.PourInto(fryer.Tank, Liquid.Thin(Palette.Butter), fryer.Oil);
        Alongside(Puff(fryer));
        oil.Leave();
        await fryer.TurnedOn();
        Alongside(Puff(fryer));
        await basket.Enter();
        await basket.DroppedOn(fryer).Saying(Voices.FryIt);
        await basket.MoveToPlace(fryer.Basket.Place, 0.3f);
        foreach (var donut in donuts) donut.PutOn(fryer.Basket.Inside);
        (basket.IsVisible, fryer.Basket.IsVisible) = (false, true);
        Alongside(InARow(Enumerable.Range(0, 3), 0.4f, _ => Puff(fryer)));
        Alongside(plate.Enter());
        await fryer.Fry(donuts);
        Play(Effects.Sneeze);                        // out they fly
        fryer.Squash(0.2f, 0.6f);
        Alongside(InARow(donuts.Index(), 0.15f, donut => donut.Item.JumpOnto(plate, 170 * (donut.Index - 1), 45, scale: 1.1f, height: 420, flat: 0.65f)));
        Cheer(plate);
        fryer.Leave();
        plate.MoveTo(0, -290, scale: 1.6f);
        await Next();

        void Giggle(bool isTickled, Thing twin)
        {
            if (!isTickled) return;
            Play(Effects.Giggle);
            twin.Wobble(4, 0.5f);
        }
    }

    /// <summary>At each touch the fryer puffs out a ring of steam, which fits the piglet's snout exactly. He breathes it in.</summary>
    async Task Puff(Thing fryer)
    {
        var piglet = Game.Guest;
        var ring = Passing(new Image(this, Pictures.SteamRing, fryer.Position.X, 60, 150, Layers.Controls - 2) { Scale = new(0.2f), LetsPressesThrough = true });
        Play(Effects.Bubble);
        ring.ScaleTo(1, 0.9f);
        await ring.JumpTo(piglet.ToScene(0, -36), 190, 0.9f);
        Play(Effects.Sniff);
        piglet.Squash(0.08f);
        await After(0.6f);
        await ring.ScaleTo(0, 0.25f, ease: Ease.In).AndGone();
    }
}
