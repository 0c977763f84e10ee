namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// A cloth is drawn off the stove, and there is fire. Then a wand flies to the finger and does it all: where it stays, the patty floats and turns over in the
/// air.
/// </summary>
sealed class Frying(PattyBurgerGame game) : PattyTable<PattyBurgerGame>(game, plateX: 640, Mains.PattyBeef)
{
    protected override async Task Steps()
    {
        Game.Hat.Listen();
        Stand(pipkin: 320);
        Silk? silk = null;
        var stove = new Stove(this, -330, -225, Game.Hearth with
        {
            Lit = stove => silk!.RubbedOn(stove, 260).ShownAtOnce(),
            PutOut = stove => silk!.DroppedOn(stove),
        }) { Scale = new(1.1f) };
        silk = new(stove, Game);
        var pan = new FryingPan(stove);
        var oil = new Portion(this, Ingredient.Oil, pan, 330, -200) { Asks = static oil => oil.Played() };
        var wand = new Wand(this, 60, -335);
        ComeLater(stove, oil);
        await Enter(stove, oil, RawPlate);
        await Task.WhenAll(Portion.GoIn(oil), Unveil());
        await OneOf<Thing>([Patty, RawPlate]).Played().Saying(Voices.Meat);
        await PutIn(pan);
        Patty.Looks = [Mains.PattyBeefHalf];
        Alongside(Game.Hat.PopUp());
        await pan.Cook(Patty);
        await Levitate(pan);
        Alongside(Game.Hat.PopUp());
        Alongside(Fetch(620, -300));
        await pan.Cook(Patty);
        await OneOf<Thing>([Patty, pan]).Played().Saying(Voices.TakeItOut);
        await Patty.JumpOnto(Dish, 0, 46);
        Cheer(Dish);
        await stove.TurnedOff();
        await silk.Cover(stove);
        stove.Leave();
        wand.FadeTo(0);
        await Dish.SlideTo(x: 0);
        await Next();

        async Task Unveil()
        {
            await stove.TurnedOn();
            await silk.FlyOff(this);
        }
    }

    async Task Levitate(FryingPan pan)
    {
        const float high = 330, halfTurns = 3;
        var (low, sides) = (Patty.Position, new[] { Patty.Picture, Mains.PattyBeefCooked });
        var drum = new Noise(this, Loops.DrumRoll);
        Patty.IsOnTop = true;
        await OneOf<Thing>([Patty, pan]).HeldFor(0.9f, filling: part =>
        {
            var side = MathF.Cos(halfTurns * MathF.PI * part);
            (Patty.Position, Patty.Scale) = (low + new Vector2(0, high * part), new(1, MathF.Max(0.12f, MathF.Abs(side))));
            Patty.Picture = sides[side < 0 ? 1 : 0];
            Game.Celebration.Burst(Patty.Place, 1);
        }, doing: isHeld => drum.IsOn = isHeld).Saying(Voices.FlipIt);
        await Patty.MoveTo(low, 0.3f, ease: Ease.Bounce);
        Patty.IsOnTop = false;
        Play(Effects.Cymbal);
        Patty.Looks = [Mains.PattyBeefCooked];
    }
}
