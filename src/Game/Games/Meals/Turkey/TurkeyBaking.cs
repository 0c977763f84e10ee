namespace Pipkin.Games.Meals.Turkey;

/// <summary>Into the mouth of a great pumpkin, which chews until it is brown, and back onto its plate.</summary>
sealed class TurkeyBaking(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    protected override async Task Steps()
    {
        const float size = 0.95f, brow = 330;        // on the plate; how high its forehead is
        var pumpkin = new Stove(this, 390, -5) { Bar = 480, Opening = new(0, -110) };       // its mouth
        var lip = new Image(pumpkin, Pictures.PumpkinLip, width: 969, order: 3) { Opacity = 0, LetsPressesThrough = true };
        pumpkin.Top.Order = 1;
        pumpkin.Meanwhile = Chew;
        ComeLater(pumpkin);
        var pea = Passing(new Runaway(Game, this));
        var turkey = Game.Chicken;
        Stand(pipkin: -660, guest: -290);
        Alongside(Fetch(-500, -300, size));
        await pumpkin.Enter();
        await pumpkin.TurnedOn();
        Alongside(WakeUp());
        await turkey.DroppedOn(pumpkin).Saying(Voices.CookIt);
        Alongside(pea.Escape(turkey, pumpkin, wide: 330, brow));
        await turkey.JumpOnto(pumpkin.Top, 0, -200, 0.72f);
        Play(Effects.Gulp);
        Alongside(pea.PlayBehind((pumpkin, 330, brow), (Dish, 250, 150), (Game.Pipkin, 20, 260), (pumpkin, -330, brow), (Game.Guest, 0, 170)));
        turkey.Looks = [Mains.ChickenWholeRoasted];
        await pumpkin.Work(turkey);
        await using (pumpkin.StaysInReach()) await turkey.DroppedOn(Dish).Saying(Voices.OnThePlate);
        Play(Effects.Burp);
        pumpkin.Squash(0.1f, 0.5f);
        await turkey.JumpOnto(Dish, 0, 170, height: 40);
        Game.Celebration.Burst(turkey.Place);
        pumpkin.Leave();
        Stand(pipkin: -520, guest: 520);
        await Dish.MoveTo(0, -290, scale: 1.35f);
        await Next();

        // Pop, its eyes! Then its teeth, and out of its mouth comes fire.
        async Task WakeUp()
        {
            Open(Pictures.PumpkinEyes);
            Play(Effects.Pop);
            pumpkin.Switch.Punch(0.4f, 0.6f);
            await After(0.15f);
            Open(Pictures.PumpkinAwake);
            lip.Opacity = 1;
            Play(Effects.NoseTrumpet);
            pumpkin.Squash(-0.08f, 0.5f);
        }

        // Lit or not, it looks the same: one face is enough.
        void Open(Picture face) => pumpkin.Look = new(face, face);

        async Task Chew()
        {
            const int bites = 6;
            for (var bite = 0; bite < bites; bite++)
            {
                Play(Effects.Chew);
                await pumpkin.SquashDown(0.04f + 0.01f * bite, Machine.Seconds / bites);
            }
        }
    }
}
