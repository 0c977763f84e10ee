namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>
/// Oil into the fryer, which is rocked on its spring until it is hot with laughter, all the donuts into the oil, and out they fly with both riders, dark and crisp.
/// </summary>
sealed class Frying(ChocolateDonutGame game) : Panel<ChocolateDonutGame>(game)
{
    const float Large = 1.25f;                       // is his twin

    protected override async Task Steps()
    {
        var rocker = new Rocker(this, [Game.Pipkin, Game.Guest]);
        var fryer = new DeepFryer(rocker, 0, 490, Palette.Pink)
        {
            Scale = new(Large),
            Starts = twin => twin.RubbedOn(twin, 900, doing: Giggle).OrPressed(twin).ShownAtOnce(),
            Pushed = () => rocker.Swing = 20,
        };
        foreach (var (part, order) in new[] { (Pictures.FryerEars, -1), (Pictures.FryerFace, 1) })       // the piglet has a twin
            _ = new Image(fryer, part, width: fryer.Tank.Width, order: order) { LetsPressesThrough = true };
        fryer.Basket.IsVisible = false;
        var oil = new Item(this, Pantry.OilBottleOpen, 640, -270, 230);
        var basket = DeepFryer.BasketOn(this, 620, -250);
        Food[] donuts = [.. new[] { -112, 112, 0 }.Select(x => new Food(basket.Inside, Sweets.DonutRingRaw, basket.Middle.X + x, basket.Middle.Y + 75, 190))];
        var plate = new Item(this, Vessels.PlateBlue, 650, -330, 560);
        basket.Scale = fryer.Scale;
        ComeLater(rocker, oil, basket, plate);
        rocker.Mount();
        foreach (var donut in donuts) (donut.Picture, donut.Looks) = (Game.Shape.Raw, [Game.Shape.Dark]);
        await rocker.DropIn();
        await oil.Enter();
        await oil.DroppedOn(fryer).Saying(Voices.Oil);
        await oil.PourInto(fryer.Tank, Liquid.Thin(Palette.Butter), fryer.Oil);
        Alongside(Puff());
        oil.Leave();
        await fryer.TurnedOn();
        Alongside(Rock());
        Alongside(Puff());
        await basket.Enter();
        await basket.DroppedOn(fryer).Saying(Voices.FryIt);
        await basket.MoveToPlace(fryer.Basket.Place, 0.3f);
        foreach (var donut in donuts) donut.PutOn(fryer.Basket.Inside);
        (basket.IsVisible, fryer.Basket.IsVisible) = (false, true);
        Alongside(InARow(Enumerable.Range(0, 3), 0.4f, _ => Puff()));
        Alongside(plate.Enter());
        rocker.Swing = 12;
        await fryer.Fry(donuts);
        rocker.Swing = 0;
        Play(Effects.Sneeze);                        // out they fly
        fryer.Squash(0.2f, 0.6f);
        Alongside(rocker.ThrowOff(Game));
        Alongside(InARow(donuts.Index(), 0.15f, donut => donut.Item.JumpOnto(plate, 170 * (donut.Index - 1), 45, scale: 1.1f, height: 420, flat: 0.65f)));
        Cheer(plate);
        rocker.Leave();
        plate.MoveTo(0, -290, scale: 1.6f);
        await Next();

        // Who only taps it sees what it likes.
        async Task Rock()
        {
            Play(Effects.Giggle);
            rocker.Swing = 15;
            await After(0.5f);
            rocker.Swing = 0;
        }

        void Giggle(bool isRocked)
        {
            if (isRocked) Play(Effects.Giggle);
        }
    }

    /// <summary>At each touch the fryer puffs out a ring of steam, which fits the piglet's snout exactly. He breathes it in.</summary>
    async Task Puff()
    {
        var piglet = Game.Guest;
        var ring = Passing(new Image(this, Pictures.SteamRing, 0, 60, 150, Layers.Controls - 2) { Scale = new(0.2f), LetsPressesThrough = true });
        Play(Effects.Bubble);
        ring.ScaleTo(1, 0.9f);
        await ring.JumpTo(piglet.ToScene(0, -36), 190, 0.9f);
        Play(Effects.Sniff);
        piglet.Squash(0.08f);
        await After(0.6f);
        await ring.ScaleTo(0, 0.25f, ease: Ease.In).AndGone();
    }
}
