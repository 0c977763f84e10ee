namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>In a circus balls fly: eight of mince fly off a rubber band onto two plates. Five are left, for somebody can't wait.</summary>
sealed class Spooning(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    const int Balls = 8;
    const float Wide = 175, Posts = 200;             // from the middle to each of them
    static readonly Vector2 middle = new(0, -275);
    static readonly (float X, float Y)[] places = [(-66, 72), (66, 72), (-118, 24), (118, 24)];

    protected internal override void TidyUp() => Game.StandIn.Scale = Vector2.One;

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, KebabBurgerGame.FairBowl, -725, -340, 380);
        var mince = bowl.Fill(Pictures.MinceFill);
        var stand = new Item(this, Pictures.ThrowingStand, middle.X, middle.Y - 50, 535, order: 2) { IsLoose = false };
        var band = new Sling(stand, 0, 0, new(-Posts, 100), new(Posts, 100), Palette.Butter, order: 1);
        var plates = new[] { -400f, 400 }.Select(x => new Item(this, Vessels.PlateYellow, x, -200, 540))
            .ToDictionary(static plate => plate, static plate => new Places(plate, places));
        ComeLater([bowl, stand, .. plates.Keys]);
        mince.Stand();
        Stand(pipkin: -330);
        Alongside(Game.StandIn.ComeUp(575));
        await Enter([bowl, .. plates.Keys, stand]);
        Alongside(Game.Pipkin.Says(Mains.Meatball, Voices.PullIt));
        var flights = new List<Task>();
        for (var ball = 1; ball <= Balls; ball++)
        {
            var next = new Item(this, Mains.Meatball, bowl.Position.X, bowl.Position.Y + 60, Wide, order: 5) { HasShadow = false };
            mince.ScaleTo(float.Lerp(1, 0.6f, (float)ball / Balls), 0.3f);
            next.JumpTo(middle + new Vector2(0, 120), 130, 0.25f);
            band.Load = next;
            await next.Flung(new(0, -130)).Saying(Voices.Meatball).ShownAtOnce();
            flights.Add(Fly(next));
        }
        await Task.WhenAll(flights);
        Leave(bowl, stand);
        foreach (var plate in plates.Keys) Cheer(plate);
        await Next();

        // The third was one too many: all that stands there jumps.
        void Burp(IEnumerable<Item> standing)
        {
            Play(Effects.Burp, speed: 0.7f);
            Game.Guest.Squash(0.25f, 0.7f);
            Game.Guest.OpenMouth(0.8f);
            Game.Pipkin.Hop(120);
            Game.StandIn.Wobble(28, 1.2f);
            foreach (var plate in standing) plate.Hop(90);
        }

        // Who pulls to the left shoots to the right.
        async Task Fly(Item ball)
        {
            var side = MathF.Sign(middle.X - ball.Position.X);
            var plate = plates.Keys.Where(plate => plates[plate].Left > 0).MaxBy(plate => side * plate.Position.X)!;
            var place = plates[plate].Next();
            var left = plates.Values.Sum(static places => places.Left);
            Alongside(Game.StandIn.Paint());
            await band.Fling(ball, plate.Position + place, 0.45f);
            ball.PutOn(plate);
            ball.Order = place.Y > 50 ? 2 : 3;
            Play(Effects.ButterPlop);
            plate.Squash();
            if (left % 3 != 0) return;
            await Game.Guest.Swallow(ball);          // gulp!
            if (left == 0) Burp(plates.Keys);
        }
    }
}
