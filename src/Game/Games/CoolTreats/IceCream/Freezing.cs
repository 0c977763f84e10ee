namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>The cream freezes in a snow globe, with everybody else. A ball of it is left on each peak, rolls down, larger and larger, takes the colour of what it
/// rolls over, and they become a tower.</summary>
sealed class Freezing(IceCreamGame game, Stirring stirring) : Panel<IceCreamGame>(game)
{
    const float Small = 265, Large = 405;            // a ball up there, and in the tower
    static readonly Vector2[] peaks = [new(-248, 288), new(0, 366), new(248, 288)];
    /// <summary>What lies on each of them, and gives it its colour.</summary>
    static readonly Picture[] tastes = [Sweets.CreamSwirlWhite, Sweets.Strawberry, Pantry.ChocolatePiece];

    /// <summary>With room before the globe for what goes into it.</summary>
    protected internal override View View { get; } = new(40, new(1, 1.25f), 0.8f);

    protected override async Task Steps()
    {
        var (tower, mixed) = (Game.Tower, stirring.Bowl);
        var bowl = new Vessel(this, Ware.Bowl(Palette.Red, Pictures.SledgeFront), -700, -325, 450, order: 3);
        var stiff = bowl.Fill(Palette.Butter);
        Content[] hills = [.. Enumerable.Range(0, 5).Select(_ => bowl.Heap(Pictures.SnowyHill, 0.42f))];
        var globe = new SnowGlobe(this, 0, -34) { Scale = new(0.84f) };
        Picture[] flavours = [.. tower.Balls];
        Image[] balls = [.. peaks.Select(peak => new Image(this, flavours[0], peak.X, peak.Y, Small, order: 6))];        // it was one mixture
        foreach (var (ball, taste) in balls.Zip(tastes)) _ = new Image(ball, taste, 0, 0.4f * Small, taste.WidthIn(112), order: 1) { LetsPressesThrough = true };
        Image[] cones = [.. peaks.Select(peak => new Image(this, Sweets.ConeWaffle, peak.X, peak.Y - 190, 200, order: 5) { LetsPressesThrough = true })];
        var juice = new Particles(this, Sprays.Chips(tastes[0]), order: 7);
        ComeLater([bowl, .. balls, .. cones]);
        mixed.PutOn(this, 670, -300);
        (mixed.Scale, mixed.Turn, mixed.HasShadow, mixed.Order) = (new(0.78f), 0, true, 3);
        Stand(pipkin: -196, guest: 196);
        var standing = bowl.Enter();
        await mixed.DroppedOn(bowl).Saying(Voices.PourItIn);
        await standing;
        stirring.Snow.FadeTo(0, 0.3f);
        await mixed.TipOnto(stiff, Pictures.SnowyHill);
        foreach (var hill in hills) Alongside(hill.Rise(0.7f));
        mixed.ScaleTo(0, 0.2f, delay: 0.45f, ease: Ease.In);      // it would fly over somebody's face
        await globe.Takes(bowl);
        await globe.Shaken(Game.Pipkin, Game.Guest);
        await globe.Opens(Game.Pipkin, Game.Guest);
        Look(View.Usual);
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
            var (foot, turn, number) = (new Vector2(0.7f * ball.Position.X, 40), ball.Position.X > 0 ? 360 : -360, Array.IndexOf(balls, ball));
            Play(Effects.Whee);
            cones[number].FadeTo(0, 0.3f);
            ball.ScaleTo(Large / Small, 0.27f, ease: Ease.In);
            ball.TurnTo(turn, 0.27f);
            await ball.MoveTo(foot, 0.15f, ease: Ease.In);
            ball.Picture = flavours[number];
            foreach (var taste in ball.Children) taste.IsVisible = false;       // it is in there now
            juice.Burst(10, foot, tastes[number]);
            await ball.JumpTo(new(0, 330), 90, 0.12f).AndGone();
            await tower.Takes(new(0, 330), ball.Picture);
        }
    }
}
