namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// The patty is fried on both sides, and nobody touches a thing: a wand flies to the finger and does it all. Where it stays, the patty floats and turns over
/// in the air.
/// </summary>
sealed class Frying(PattyBurgerGame game) : PattyTable<PattyBurgerGame>(game, stoveX: -330, plateX: 640, Mains.PattyBeef)
{
    protected override async Task Steps()
    {
        Game.Hat.Listen();
        Stand(pipkin: 320);
        var wand = new Thing(this, 60, -335, order: 8);
        _ = new Image(wand, Pictures.Wand, 104, -60, 280) { Turn = 150 };
        _ = new Image(wand, Interface.StarYellow, width: 74);
        _ = new Follower(wand, Vector2.Zero);
        await Enter(Stove, Oil, RawPlate);
        await Each<Thing>([Oil, Stove.Switch], left => Any(OneOf(left).Played(), OneOf(left).MeantBy(Stove)).Saying(left[0] == Oil ? Voices.Oil : Voices.TurnItOn),
            thing => thing == Oil ? Oil.Give() : Stove.TurnOn());
        await OneOf<Thing>([Patty, RawPlate]).Played().Saying(Voices.Meat);
        await PutIn();
        Patty.Looks = [Mains.PattyBeefHalf];
        Alongside(Game.Hat.PopUp());
        await Pan.Cook(Patty);
        await Levitate();
        Alongside(Game.Hat.PopUp());
        Alongside(Fetch(620, -300));
        await Pan.Cook(Patty);
        await OneOf<Thing>([Patty, Pan]).Played().Saying(Voices.TakeItOut);
        await Patty.JumpOnto(Dish, 0, 46);
        Cheer(Dish);
        await Stove.TurnedOff();
        Stove.Leave();
        wand.FadeTo(0);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    async Task Levitate()
    {
        const float high = 330, halfTurns = 3;
        var (pan, sides) = (Patty.Position, new[] { Patty.Picture, Mains.PattyBeefCooked });
        var drum = new Noise(this, Loops.DrumRoll);
        Patty.IsOnTop = true;
        await OneOf<Thing>([Patty, Pan]).HeldFor(0.9f, filling: part =>
        {
            var side = MathF.Cos(halfTurns * MathF.PI * part);
            (Patty.Position, Patty.Scale) = (pan + new Vector2(0, high * part), new(1, MathF.Max(0.12f, MathF.Abs(side))));
            Patty.Picture = sides[side < 0 ? 1 : 0];
            Game.Celebration.Burst(Patty.Place, 1);
        }, doing: isHeld => drum.IsOn = isHeld).Saying(Voices.FlipIt);
        await Patty.MoveTo(pan, 0.3f, ease: Ease.Bounce);
        Patty.IsOnTop = false;
        Play(Effects.Cymbal);
        Patty.Looks = [Mains.PattyBeefCooked];
    }
}
