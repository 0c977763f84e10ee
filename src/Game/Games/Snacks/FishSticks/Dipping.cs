namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Three fish fingers dive into the batter from a springboard, each higher than the one before, and come up in their coats. The jury gets what splashes.</summary>
sealed class Dipping(FishSticksGame game) : Panel<FishSticksGame>(game)
{
    static readonly Picture drop = Interface.OilDrop.Recoloured(Palette.Honey, Palette.Cream);

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, FishSticksGame.Boat, -30, -265, 560);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        var board = new Springboard(this, 980, -110);
        foreach (var stick in Game.Sticks)
        {
            stick.PutOn(board);
            (stick.Scale, stick.HasShadow) = (new(0.68f), false);
        }
        _ = new Thief(this, Game.Guest, Dish, Game.Sticks);
        ComeLater(bowl, board);
        board.LineUp(Game.Sticks);
        Stand(pipkin: -640, guest: -250);
        Alongside(Fetch(-655, -320, scale: 0.66f));
        await Enter(bowl, board);
        var (places, dives) = (new Places(Dish, FishSticksGame.Places), 0);
        await Each(Game.Sticks, left => Any(OneOf(left.Take(1)).Flung(new(0, -170)), OneOf(left.Take(1)).Pressed().TakesBack(), OneOf(left).MeantBy(board, bowl))
            .Saying(Voices.DipIt), Dive);
        Leave(bowl, board);
        Dish.SlideTo(x: 0);
        await Next();

        async Task Dive(Food stick)
        {
            var dive = ++dives;
            board.Fling();
            board.LineUp([.. Game.Sticks.Skip(dive)]);
            stick.PutOn(this);
            stick.IsOnTop = true;
            Play(Effects.Whee, speed: 0.9f + 0.15f * dive);
            stick.TurnTo(360 * dive, 0.75f);
            await stick.JumpTo(bowl.Place + new Vector2(0, 160), 200 + 90 * dive, 0.75f);
            Play(Effects.Splash);
            Alongside(InARow(Enumerable.Range(0, dive), 0.15f, _ => Game.Guest.Swallow(new Image(bowl, drop, -60, 130, 58) { LetsPressesThrough = true })));
            bowl.Wobble(4 * dive);
            await stick.DipInto(bowl, Mains.FishFingerBreaded, drop);
            (stick.Turn, stick.HasShadow) = (0, true);
            await places.Lay(stick);
        }
    }
}
