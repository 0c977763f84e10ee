namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Each piece of chicken sits on a little carpet, which dives through the green sauce with it, and then shakes itself like a wet dog.</summary>
sealed class Dipping(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    static readonly Picture wet = Pictures.Carpet.Recoloured(Palette.Pink, Palette.Leaf), drop = Interface.OilDrop.Recoloured(Palette.Honey, Palette.Leaf),
        coated = Mains.ChickenBreastMarinated.Recoloured(Palette.Orange, Palette.Lettuce);

    // What makes it green.
    static readonly (Picture Picture, float Width, float X, float Y)[] herbs =
    [
        (Sweets.LemonSlice, 120, -170, 8), (Vegetables.MintLeaf, 100, -60, -22), (Vegetables.ParsleyLeaf, 120, 60, 18), (Sweets.LemonSlice, 120, 165, -4),
        (Vegetables.GarlicClovePeeled, 60, -20, 30),
    ];

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.Bowl(Palette.Red, Pictures.CheckedBowlFront), -330, -190, 720);
        bowl.Fill(Palette.Leaf).Stand();
        foreach (var (picture, width, x, y) in herbs) bowl.Piece(picture, width, new(x, y)).Stand();
        var sauced = new Item(this, Vessels.PlatePink, 440, -330, 640);
        Image[] carpets = [.. Game.Chicken.Select((_, i) => new Image(this, Pictures.Carpet, -510 + 370 * i, 300, 360))];
        foreach (var (piece, carpet) in Game.Chicken.Zip(carpets))
        {
            piece.PutOn(carpet, 0, 80);
            piece.Scale = Vector2.One;
        }
        ComeLater([bowl, sauced, .. carpets]);
        Stand(pipkin: 190, guest: 590);
        Alongside(Enter(bowl, sauced));
        await InARow(carpets, 0.2f, static carpet => carpet.SlideIn());
        var places = new Places(sauced, (30, 115), (-20, 55));
        await Each(carpets, left => OneOf(left).Pressed().Saying(Voices.DipIt), async carpet =>
        {
            var piece = Game.Chicken[Array.IndexOf(carpets, carpet)];
            await Dive(carpet, piece, bowl);
            await carpet.MoveTo(sauced.Position + new Vector2(-30, 290), 0.3f);
            Alongside(Shake(carpet));
            await places.Lay(piece);
        });
        bowl.Leave();
        await sauced.SlideTo(0);
        await Next(sauced);
    }

    /// <summary>Head first. Both come up green.</summary>
    async Task Dive(Image carpet, Food piece, Vessel bowl)
    {
        const float seconds = 0.18f;
        var over = ToLocal(bowl.ToScene(bowl.Middle)) + new Vector2(0, 250);
        Play(Effects.Whee);
        carpet.Order = Layers.Above;
        carpet.TurnTo(50, 2 * seconds);
        await carpet.MoveAlong([carpet.Position + new Vector2(-60, 60), over], 2 * seconds);
        carpet.PutOn(bowl.Inside);
        bowl.Play(Effects.Gulp);
        carpet.ScaleTo(0.5f, seconds);
        await carpet.MoveTo(bowl.Middle - new Vector2(0, 130), seconds, ease: Ease.In);
        bowl.Squash();
        (carpet.Picture, piece.Picture) = (wet, coated);
        await After(seconds);
        Play(Effects.Splash);
        carpet.TurnTo(0, seconds);
        carpet.ScaleTo(1, seconds);
        await carpet.MoveToPlace(ToScene(over), seconds);
        carpet.PutOn(this);
    }

    /// <summary>Whoever stands beside it gets his share.</summary>
    async Task Shake(Image carpet)
    {
        await After(0.45f);                          // nobody sits on it any more
        Play(Effects.Shudder);
        new Particles(carpet, Sprays.Spatter(drop) with { Width = (60, 36), Speed = (500, 900), Spread = 360 }, order: 1).Burst(16);
        Game.Pipkin.ShakeHead();
        await carpet.Wobble(28, 0.7f);
        Play(Effects.WhooshOut);
        await carpet.MoveTo(carpet.Position + new Vector2(-900, 500), 0.5f, ease: Ease.In).AndGone();
    }
}
