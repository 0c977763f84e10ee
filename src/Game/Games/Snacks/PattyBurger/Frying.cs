namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// The patty is fried on both sides, and nobody touches a thing: a wand flies to the finger and does it all. Where it stays, the patty floats and turns over
/// in the air.
/// </summary>
sealed class Frying(PattyBurgerGame game) : PattyTable<PattyBurgerGame>(game, plateX: 640, Mains.PattyBeef)
{
    protected override async Task Steps()
    {
        Game.Hat.Listen();
        Stand(pipkin: 320);
        var stove = new Stove(this, -330, -225) { Scale = new(1.1f) };
        var pan = new FryingPan(stove);
        var oil = new Portion(this, Ingredient.Oil, pan, 330, -200);
        var wand = new Wand(this, 60, -335);
        ComeLater(stove, oil);
        await Enter(stove, oil, RawPlate);
        await Each<Thing>([oil, stove.Switch], left => Any(OneOf(left).Played(), OneOf(left).MeantBy(stove)).Saying(left[0] == oil ? Voices.Oil : Voices.TurnItOn),
            thing => thing == oil ? oil.Give() : stove.TurnOn());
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
        stove.Leave();
        wand.FadeTo(0);
        await Dish.SlideTo(x: 0);
        await Next();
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
