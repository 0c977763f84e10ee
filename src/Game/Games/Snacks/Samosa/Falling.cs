namespace Pipkin.Games.Snacks.Samosa;

/// <summary>
/// Off the plane they have jumped, each onto a cloud, and the second dough falls between them: there is nothing to roll it on. It follows the finger like rubber, until
/// it is as wide as a parachute, and a goose bites through it. What is folded then they wear.
/// </summary>
sealed class Falling(SamosaGame game) : Panel<SamosaGame>(game, Pictures.LandBelow)
{
    const float Side = 625, Size = 1.25f, Small = 2.35f, Wide = 2.7f;         // where the two of them are, how large, and how wide the dough is and gets
    static readonly Vector2 between = new(0, 20);    // them
    static readonly Craft biting = Craft.Cutting with { Picture = Pictures.Goose, Width = 330, Noise = Effects.NoseTrumpet, Lies = 0 };
    static readonly Spray wind = new(Interface.SteamPuff) { Width = (110, 240), Life = (1.1f, 1.6f), Speed = (900, 1400), Direction = 90, Spread = 0, Gravity = 0, Spin = 0,
        Area = new(900, 20), Rate = 7, Opacity = 0.9f };
    Food? dough;                                     // as long as it is pulled

    protected override async Task Steps()
    {
        _ = new Particles(this, wind, 0, -700, order: 0) { Flows = true };
        _ = new Image(this, Garden.Cloud, between.X, -120, 660, order: 1) { LetsPressesThrough = true };       // whatever falls there is soft
        var ball = new Food(this, Mains.DoughBall, 0, -330, 250, order: 3)
            { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3], Spreads = true, HasShadow = false, Scale = new(Small) };
        var (middle, stretching) = (new Around(this, between.Y, new(430, 340), order: 0), new Noise(ball, Loops.Stir));
        var goose = new Tool(this, biting, 250, -400) { HasShadow = false };
        Food[] halves = [Half(-1), Half(1)];
        ComeLater([ball, goose, .. halves]);
        foreach (var (friend, side) in new[] { (Game.Pipkin, -1), (Game.Guest, 1) })
        {
            friend.Sit(new Thing(Game, Side * side, 40, Layers.Friends) { Scale = new(Size) }, Vector2.Zero, 1, order: 0);
            _ = new Raft(friend, Garden.Cloud, -235, 500);
        }
        await ball.PopUp();
        await ball.DroppedOn(middle).Saying(Voices.Dough);
        await ball.MoveTo(between.X, between.Y, 0.2f, scale: Small);
        (dough, ball.LetsPressesThrough) = (ball, true);             // it isn't carried, but drawn out
        await middle.RubbedOn(middle, 1200, part => ball.Part = part, isPulled => stretching.IsOn = isPulled, round: new(230, 160)).Saying(Voices.RollIt);
        (dough, ball.LetsPressesThrough) = (null, false);
        middle.Remove();                             // it would catch whoever taps on a hat
        ball.TurnTo(0, 0.2f);
        ball.MoveTo(between.X, between.Y, 0.2f, scale: Wide);
        await goose.Enter();
        await goose.DroppedOn(ball).OrPressed(ball).Saying(Voices.CutIt);
        await goose.Cut(ball, ball.Place);
        ball.IsVisible = false;
        goose.Leave();
        foreach (var half in halves)
        {
            var place = half.Position;
            (half.IsVisible, half.Position) = (true, ball.Position);
            half.MoveTo(place, 0.3f, ease: Ease.Back);
        }
        Food[] loads = [.. new[] { Game.Guest.Left, Game.Guest.Right }.Select(arm => new Food(arm.Paw, Vegetables.VegetableMix, 0, 130, 190) { IsLoose = true })];
        var empty = halves.ToList();
        await Each(loads, left => Any(OneOf(left).DroppedOn(halves), OneOf(left).MeantBy(halves)).Saying(Voices.FillIt), Fling);
        Dish.HasShadow = false;                      // there is nothing below it
        Alongside(Fetch(between.X, -400, scale: 0.72f));
        var lying = halves.Length;
        await Task.WhenAll(Fold(halves[0], Game.Pipkin, hat: 225, Taken), Fold(halves[1], Game.Guest, hat: 150, Taken));
        await Next();
        await Game.AllLanded();
        Game.Stored.Set("next", 0);

        // Between the two of them there is room for what they make.
        void Taken()
        {
            if (--lying == 0) Dish.MoveTo(between.X, -60, 0.5f, scale: 0.98f, ease: Ease.Back);
        }

        Food Half(int side) => new(this, Mains.SamosaDough, between.X, between.Y + 185 * side, 330, order: 3)
            { Scale = new(1.95f, -1.8f * side), HasShadow = false, IsLoose = false, Looks = [Mains.SamosaFold1, Mains.SamosaFold2, Mains.SamosaRaw] };

        // The duck has it on her spoons, and they are catapults.
        async Task Fling(Food load)
        {
            var half = empty.MinBy(half => Vector2.Distance(half.Place, Scene.Loop.Pointer.Place))!;
            empty.Remove(half);
            load.Order = Layers.Surface;
            Play(Effects.Twang);
            await load.JumpOnto(this, half.Rest.X, half.Rest.Y, height: 100);
            load.Remove();
            await half.Become(Mains.SamosaFilled, 0.1f);
        }
    }

    /// <summary>Wherever the finger goes the dough is drawn out to it.</summary>
    protected override void Advance(float seconds)
    {
        if (dough is null) return;
        var way = Scene.Loop.Pointer.IsDown ? Scene.Loop.Pointer.Place - between : default;
        var (far, size) = (MathF.Min(way.Length(), 380), float.Lerp(Small, Wide, dough.Part));
        var follow = Ease.Follow(12 * seconds);
        dough.Position = Vector2.Lerp(dough.Position, between + 0.35f * far * Vector2.Normalize(way + new Vector2(0.001f, 0)), follow);
        dough.Scale = Vector2.Lerp(dough.Scale, size * new Vector2(1 + far / 700, 1 - far / 1500), follow);
        if (far > 60) dough.Turn = float.RadiansToDegrees(MathF.Atan(way.Y / (MathF.Abs(way.X) + 1) * MathF.Sign(way.X)));
    }

    protected internal override void TidyUp()
    {
        Dish.HasShadow = true;
        foreach (var (friend, side) in new[] { (Game.Pipkin, -1), (Game.Guest, 1) })
        {
            var air = friend.Parent!;
            friend.ComeBack(Game, 440 * side);
            air.Remove();
        }
    }

    /// <summary>Folded once it is a beret, folded twice a trumpet, which toots, and then a hat, with which one turns a somersault.</summary>
    /// <param name="taken">It no longer lies in the middle.</param>
    async Task Fold(Food half, Character friend, float hat, Action taken)
    {
        (float X, float Y, float Scale, float Turn)[] worn = [(-75, 0.7f * hat, 0.95f, 18), (0, -178, 1.2f, 0), (0, hat + 32, 0.95f, 0)];
        Thing? near = null;
        await half.FoldedUp(Voices.FoldIt, tap =>
        {
            var (x, y, scale, turn) = worn[tap - 1];
            half.PutOn(friend);
            if (tap == 1) taken();
            near ??= new Around(half, 0, new(330, 560), order: 0);   // who taps on that friend means it, too
            half.Order = 6;                          // before his cloud, or nobody could touch it
            half.MoveTo(x, y, 0.2f, scale: scale);
            half.TurnTo(turn, 0.2f);
            Clown(friend, tap);
        });
        await OneOf([half]).Played().Saying(Voices.PressIt).Quietly();
        near?.Remove();                              // in the middle it would cover the other friend's
        await Game.Fly(half, SamosaGame.Fried);
    }

    static void Clown(Character friend, int tap)
    {
        friend.Play(tap switch { 1 => Effects.Giggle, 2 => Effects.NoseTrumpet, _ => Effects.Whee });
        if (tap == 1) friend.Wobble(10, 0.5f);
        if (tap < 3) return;
        friend.Turn = 0;
        friend.TurnTo(friend.Place.X < 0 ? -360 : 360, 0.7f, ease: Ease.InOut);
    }
}
