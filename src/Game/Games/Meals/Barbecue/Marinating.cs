namespace Pipkin.Games.Meals.Barbecue;

/// <summary>A racket is a trampoline, and the chicken takes off from it. Cook and dragon have rackets too, and play until it has a neat pattern.</summary>
sealed class Marinating : Panel<BarbecueGame>
{
    readonly Item racket;
    readonly Vessel bowl;
    int jumps, rallies;

    public Marinating(BarbecueGame game) : base(game)
    {
        _ = new Image(this, Pictures.Court, 0, -230, 1850, order: -3) { Scale = new(1, 0.82f), IsFixed = true, LetsPressesThrough = true };
        _ = new Image(this, Pictures.Net, 290, 25, 1150, order: -2) { WhenTouched = () => Play(Effects.Twang) };
        racket = new(this, Pictures.RacketLying, 40, -150, 830) { IsLoose = false, Scale = new(1, 1.7f) };
        bowl = game.Bowl = new(this, Ware.Bowl(Palette.Cream, Pictures.StumpFront), -660, -190, 560);
    }

    protected internal override View View { get; } = new(40, new(1, 1.3f), 1.12f);

    protected override async Task Steps()
    {
        var plate = new Item(this, BarbecueGame.Plate, 665, -190, 520) { IsLoose = false, Scale = new(1, 1.4f) };
        var marinade = bowl.Fill(BarbecueGame.Fiery);
        Content[] herbs = [.. ((int[])[-120, 0, 120]).Select(x => bowl.Piece(Pantry.HerbsStrewn, 130, new(x, 12 - MathF.Abs(x) / 6)))];
        var jug = Blender.JugOn(this, 0, -130);
        jug.Scale = new(1.3f);
        jug.Ware = jug.Ware with { Front = BarbecueGame.Jar.Front };
        jug.Fill(BarbecueGame.Fiery).Stand();
        foreach (var breast in Game.Breasts)
        {
            breast.PutOn(plate, 95 * SideOf(breast), 60 - 25 * SideOf(breast));
            breast.Scale = new(1, 1 / 1.4f);
        }
        ComeLater(bowl, jug);
        Stand(pipkin: 520, guest: 60);
        Bat[] players = [new(Game.Guest.Left), new(Game.Pipkin.Right)];
        foreach (var player in players) player.Lift();
        await Enter(bowl, jug);
        await jug.DroppedOn(bowl).Saying(Voices.PourItIn);
        var pouring = Pour();
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(racket).Saying(Voices.Chicken).Quietly(left.Count == 1),
            breast => breast.JumpOnto(racket, 135 * SideOf(breast) - 65, 60, height: 120));
        plate.Leave();
        await pouring;
        await Each(Game.Breasts, left => Any(OneOf(left).Pressed(), OneOf(left).MeantBy(racket)).Saying(Voices.CutIt).Quietly(left.Count == 1), breast => Rally(breast, players));
        await bowl.Done();
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(bowl).Saying(Voices.DipIt).Quietly(left.Count == 1), Dip);
        foreach (var player in players) player.PutAway();
        racket.Leave();
        bowl.SlideTo(x: 0);
        await Next();

        async Task Pour()
        {
            jug.ScaleTo(0.9f, 0.3f);
            await jug.PourInto(bowl, Liquid.Thick(BarbecueGame.Fiery), marinade, seconds: 0.5f);
            foreach (var herb in herbs) Alongside(herb.Rise(0.3f));
            jug.Leave();
        }
    }

    /// <summary>In feathers it is a shuttlecock: from one of them to the other, and down again on the strings. The second piece flies higher.</summary>
    async Task Rally(Breast ball, Bat[] players)
    {
        const int strokes = 4;
        const float seconds = 0.2f;
        var (rest, high) = (ball.Position, 50 * ++rallies);
        var feathers = new Image(ball, Pictures.Shuttlecock, 150, 5, 250, order: -2) { Turn = -90, LetsPressesThrough = true };
        Spring();
        ball.IsOnTop = true;
        for (var stroke = 0; stroke < strokes; stroke++)
        {
            var player = players[(stroke + rallies) % 2];
            await ball.JumpTo(ball.Parent!.ToLocal(player.Strings), high + 50 * stroke, seconds, turn: 180 * (stroke + 1));
            player.Hit(stroke);
            Game.Celebration.Burst(ball.Place, 6 + 6 * stroke);
            ball.Picture = Breast.Raw(Pictures.BreastScored);
        }
        await ball.JumpTo(rest, 5 * high, seconds, turn: 360 * strokes);
        feathers.Remove();
        (ball.Turn, ball.IsOnTop) = (0, false);
        racket.Squash();
    }

    /// <summary>Head over heels to the tub.</summary>
    async Task TakeOff(Thing jumper)
    {
        Spring();
        jumper.IsOnTop = true;
        await jumper.JumpTo(jumper.Parent!.ToLocal(bowl.ToScene(0, 330)), 200, 0.25f, turn: 360);
        jumper.Turn = 0;
    }

    /// <summary>Higher every time.</summary>
    void Spring()
    {
        Play(Effects.Boing, speed: 0.8f + 0.1f * ++jumps);
        racket.Squash(0.15f);
    }

    async Task Dip(Breast breast)
    {
        await TakeOff(breast);
        await breast.DipInto(bowl, Pictures.BreastMarinated, Interface.OilDrop, seconds: 0.3f);
        breast.PutOn(bowl.Inside);
        (breast.Order, breast.IsOnTop) = (bowl.Inside.Children.Count, false);
        breast.TurnTo(15 * SideOf(breast));
        breast.MoveTo(bowl.Middle + new Vector2(75 * SideOf(breast), 20), 0.2f, ease: Ease.In);
        Play(Effects.ButterPlop);
    }

    int SideOf(Breast breast) => breast == Game.Breasts[0] ? -1 : 1;
}
