namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// A cloth is drawn off a hat as large as a stove, and there is fire in it, also round a hoop. Then a wand flies to the finger and does it all: where it stays, the patty
/// floats through the hoop and turns over in the air. And whoever waits in such a hat comes up too early, with the pan on her head, and each time higher.
/// </summary>
sealed class Frying(PattyBurgerGame game) : PattyTable<PattyBurgerGame>(game, plateX: 640, Mains.PattyBeef)
{
    const float Hidden = -530;                       // where she waits, seen from the middle of what is open above the hat

    /// <summary>From the first row.</summary>
    protected internal override View View => new(-130, new(1.3f), 1.35f);

    protected override async Task Steps()
    {
        Stand(pipkin: 235);
        Silk? silk = null;
        var stove = new Stove(this, -400, -140, new(Pictures.GiantHat, Pictures.GiantHatGlowing)
        {
            Lit = stove => silk!.RubbedOn(stove, 260).OrPressed(silk).ShownAtOnce(),
            Seat = (0, -85, 150),
        });
        var rabbit = new Character(new Crop(stove, 0, 390, 700, 600), Faces.Rabbit, 0, Hidden, 360);
        silk = new(stove, Game);
        var pan = new FryingPan(stove);
        Image[] hoop = [new(pan, Pictures.HoopBack, pan.Middle.X, 245, 500, order: -1), new(pan, Pictures.HoopFront, pan.Middle.X, 245, 500, order: 60)];
        var oil = new Portion(this, Ingredient.Oil, pan, Game.Hat.WayIn.X, 330) { Asks = static oil => oil.Played(), HasShadow = false, Picture = Pictures.OilPotion };
        var wand = new Wand(this, 60, -335);
        ComeLater([stove, oil, .. hoop]);
        await Enter(stove, oil, RawPlate);
        await Task.WhenAll(Portion.GoIn(oil), Unveil());
        await OneOf<Thing>([Patty, RawPlate]).Played().Saying(Voices.Meat);
        await PutIn(pan);
        Patty.Looks = [Mains.PattyBeefHalf];
        Alongside(PopUp(140));
        await pan.Cook(Patty);
        await Levitate(pan);
        Alongside(PopUp(215));
        Alongside(Fetch(620, -300));
        await pan.Cook(Patty);
        await OneOf<Thing>([Patty, pan]).Played().Saying(Voices.TakeItOut);
        await Patty.JumpOnto(Dish, 0, 46);
        Cheer(Dish);
        Alongside(PopUp(290));
        await stove.TurnedOff();
        await silk.Cover(stove);
        stove.Leave();
        wand.FadeTo(0);
        Dish.ScaleTo(1.6f, 0.4f, ease: Ease.Back);
        Alongside(Reveal());
        await Dish.SlideTo(x: 0);
        await Next();

        // Is it her turn? No. Down she goes, pan and all.
        async Task PopUp(float high)
        {
            var home = new Vector2(0, stove.Top.Position.Y);
            Play(Effects.Pop);
            stove.Top.Order = 1;                     // before her ears, and the flames
            stove.Top.MoveTo(home + new Vector2(0, high), 0.3f, ease: Ease.Back);
            await rabbit.MoveTo(0, high - 415, 0.3f, ease: Ease.Back);
            rabbit.OpenMouth(0.5f);
            Game.Pipkin.ShakeHead();
            await After(0.6f);
            Play(Effects.Squeak);
            stove.Top.MoveTo(home, 0.25f, ease: Ease.In);
            await rabbit.MoveTo(0, Hidden, 0.25f, ease: Ease.In);
            stove.Top.Order = 0;
        }

        // Larger than the pan, with a star branded into it, and the butter melts.
        async Task Reveal()
        {
            Patty.Picture = Pictures.PattyStar;
            Patty.ScaleTo(1.75f, 0.4f, ease: Ease.Back);
            var butter = new Image(Patty, Pantry.ButterMelting1, -8, 38, 96, order: 1) { IsVisible = false };
            await butter.DropIn();
            butter.Picture = Pantry.ButterMelting2;
        }

        async Task Unveil()
        {
            await stove.TurnedOn();
            foreach (var half in hoop) Alongside(half.PopUp());
            await silk.FlyOff(this);
        }
    }

    /// <summary>The wand lifts it through the burning hoop. Up there it turns over and over, also while nobody holds it.</summary>
    async Task Levitate(FryingPan pan)
    {
        const float high = 330;
        var (low, sides) = (Patty.Position, new[] { Patty.Picture, Mains.PattyBeefCooked });
        var (drum, isHeldUp, turning) = (new Noise(this, Loops.DrumRoll), true, (Task?)null);
        await OneOf<Thing>([Patty, pan]).HeldFor(0.9f, filling: part =>
        {
            Patty.Position = low + new Vector2(0, high * MathF.Sqrt(part));
            Game.Celebration.Burst(Patty.Place, 1);
            turning ??= TurnOver();
        }, doing: isHeld => drum.IsOn = isHeld).Saying(Voices.FlipIt);
        isHeldUp = false;
        await turning!;
        await Patty.MoveTo(low, 0.3f, ease: Ease.Bounce);
        Patty.IsOnTop = false;
        Play(Effects.Cymbal);
        Patty.Looks = [Mains.PattyBeefCooked];

        async Task TurnOver()
        {
            for (var side = 1; isHeldUp || side == 0; side = 1 - side)
            {
                await Patty.ScaleTo(new Vector2(1, 0.12f), 0.12f, ease: Ease.In);
                Patty.Picture = sides[side];
                await Patty.ScaleTo(1, 0.12f);
            }
        }
    }
}
