namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>The cream rolls up the mountain in a snowball, and freezes. A ball of it is left on each peak, rolls down, larger and larger, and they become a tower.</summary>
sealed class Freezing(IceCreamGame game, Stirring stirring) : Panel<IceCreamGame>(game)
{
    const float Small = 265, Large = 405;            // a ball up there, and in the tower
    static readonly Spray snowfall = new(Appliances.IceFlower)
    {
        Width = (36, 64), Life = (1.8f, 2.6f), Speed = (350, 600), Direction = -90, Spread = 30, Gravity = 60, Spin = 90, Area = new(980, 20), Rate = 40,
    };

    static readonly Vector2[] peaks = [new(-248, 288), new(0, 366), new(248, 288)];

    protected override async Task Steps()
    {
        var (tower, mixed) = (Game.Tower, stirring.Bowl);
        var bowl = new Vessel(this, Ware.Bowl(Palette.Red, Pictures.SledgeFront), -460, -275, 520);
        var stiff = bowl.Fill(Palette.Butter);
        Content[] hills = [.. Enumerable.Range(0, 5).Select(_ => bowl.Heap(Pictures.SnowyHill, 0.42f))];
        var flurry = new Particles(this, snowfall, y: 560, order: Layers.Controls - 2);
        var fruity = snowfall with { Pictures = [Sweets.Strawberry, Pantry.ChocolatePiece], Life = (0.5f, 0.6f), Area = new(60, 20), Rate = 14 };
        var flavours = new Particles(this, fruity, 229, 560, Layers.Controls - 2);
        var snowball = new Snowball(this, 270, -170);
        Image[] balls = [.. tower.Balls.Zip(peaks, (ball, peak) => new Image(this, ball, peak.X, peak.Y, Small, order: 6))];
        Image[] cones = [.. peaks.Select(peak => new Image(this, Sweets.ConeWaffle, peak.X, peak.Y - 190, 200, order: 5) { LetsPressesThrough = true })];
        ComeLater([bowl, snowball, .. balls, .. cones]);
        mixed.PutOn(this, 300, -235);
        (mixed.Scale, mixed.Turn, mixed.HasShadow) = (Vector2.One, 0, true);
        Stand(pipkin: -660, guest: 760);
        var standing = bowl.Enter();
        await mixed.DroppedOn(bowl).Saying(Voices.PourItIn);
        await standing;
        stirring.Snow.FadeTo(0, 0.3f);
        await mixed.TipOnto(stiff, Pictures.SnowyHill);
        foreach (var hill in hills) Alongside(hill.Rise(0.7f));
        mixed.ScaleTo(0, 0.25f, delay: 0.7f, ease: Ease.In);      // it would fly over somebody's face
        await Game.Brings(snowball);
        await snowball.Takes(bowl, Game.Guest);
        await snowball.RollsUp();
        await Stiffen();
        await snowball.ComesDown(Game.Pipkin, Game.Guest);
        snowball.IsVisible = false;
        Stand(pipkin: -560, guest: 640);
        tower.PutOn(this, 0, 134);
        tower.Scale = new(Large / 300);
        Alongside(tower.Enter());
        await InARow(balls.Zip(cones), 0.12f, static grown => Task.WhenAll(grown.First.PopUp(), grown.Second.PopUp()));
        await Each(balls, static left => OneOf(left).Pressed().Saying(Voices.IceCream).Quietly(left.Count < peaks.Length), RollDown, inTurn: true);
        await Next();

        // All the way down the snow it gets larger, and the last bump throws it up.
        async Task RollDown(Image ball)
        {
            var (foot, turn) = (new Vector2(0.7f * ball.Position.X, 40), ball.Position.X > 0 ? 360 : -360);
            Play(Effects.Whee);
            cones[Array.IndexOf(balls, ball)].FadeTo(0, 0.3f);
            ball.ScaleTo(Large / Small, 0.27f, ease: Ease.In);
            ball.TurnTo(turn, 0.27f);
            await ball.MoveTo(foot, 0.15f, ease: Ease.In);
            await ball.JumpTo(new(0, 330), 90, 0.12f).AndGone();
            await tower.Takes(new(0, 330), ball.Picture);
        }

        // It is so cold that it snows on everybody, and on the peak what makes three flavours of one.
        async Task Stiffen()
        {
            const float seconds = 0.4f;              // it has been rolling in the snow already
            Alongside(flurry.Flow(seconds));
            Alongside(flavours.Flow(seconds / 2));
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
            {
                friend.Shake(7, seconds);
                friend.Glance(snowball.Place, seconds);
            }
            await After(seconds);
        }
    }
}
