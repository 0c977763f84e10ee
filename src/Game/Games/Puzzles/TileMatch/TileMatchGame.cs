using SkiaSharp;
namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>Pictures float on a pond, and a frog collects them with his tongue, one kind after the other: they are fruit for his cake.</summary>
public sealed class TileMatchGame(App app) : Game(app, Backgrounds.Pond, Faces.Frog, Pictures.LilyPlate, width: 660)
{
    const float Brow = 110, Deeper = 85;             // of the frog at the party: the plate rests on his eyes, and so far a heavier load sinks him
    /// <summary>Where the ducklings swim beside him.</summary>
    static readonly Vector2[] bath = [new(590, 90), new(815, -70), new(600, -230), new(805, 240), new(575, 315)];
    /// <summary>Small cakes, each with cream and fruit.</summary>
    static readonly Picture[] tarts = [.. new Picture[] { Sweets.Strawberry, Sweets.KiwiHalf, Sweets.Blueberry, Sweets.Orange, Sweets.Cherries }.Select(static fruit =>
        new Collage($"tart-{fruit.Name}", new(400, 400), (Tile.Tart, 0, 0, 400), (fruit, 0, 0, fruit.WidthIn(240))))];
    /// <summary>A tart as wide as the frog's plate, a water lily of cake, and a hill of cream puffs.</summary>
    static readonly Picture[] greatCakes =
        [GreatTart("berries", Sweets.Strawberry, Sweets.Blueberry, Sweets.Raspberry, Sweets.Strawberry), Pictures.LilyCake, Pictures.PuffTower];
    /// <summary>It is evening, and with each kind that the frog has collected it is a little later.</summary>
    static readonly SKColor[] light = [new(205, 220, 255), new(165, 182, 245), new(130, 143, 225), new(104, 112, 200)];
    Pond pond = null!;
    Tongue? tongue;                                  // at the party
    Lapping? lapping;
    readonly List<Image> afloat = [];                // ducklings
    Image[] ducks = [];                              // these once they are hungry

    public override string EventName => "Tile Match";
    protected override string EndEvent => "N Tile Match  Mode End";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture Joy => Pictures.Blossom;
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Axolotl;
    protected override Panel[] LayTables() => [pond = new(this)];

    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        if (thing is not (null or { IsFixed: true })) return;
        if (ducks.Length > 0) RunInStage(() => Feed(place));
        else if (pond.IsVisible) pond.Touches.Enqueue(place);
    }

    internal void GrowLate(int kinds) => Wall!.TintTo(light[Math.Min(kinds, light.Length - 1)], kinds > 0 ? 1.5f : 0);

    /// <summary>Up comes a frog as large as an island, with the plate on his head. Pipkin floats beside him.</summary>
    protected override Task Finale()
    {
        const float large = 2.3f;
        Wall!.TintTo(SKColors.White, 1);
        Sit(Guest, 0, -250, large);
        Sit(Pipkin, -670, -130, 1.25f);
        _ = new Image(Pipkin.Parent!, Pictures.Pad, 0, -210, 440, order: -2) { IsFixed = true, Scale = new(1, 0.4f) };
        // He doesn't leap for joy now: the plate would be before his eyes.
        Guest.Faces = Faces.Frog with { Manners = Manners.Frog with { Joy = static async frog => await frog.Shake(12, 0.6f) } };
        Dish.PutOn(Treat!);
        (Dish.Position, Dish.HasShadow) = (new(0, Brow), false);
        Dish.ScaleTo(1.05f, 0.5f, ease: Ease.Back);
        tongue = new(Guest);
        Alongside(InARow(Guest.Children.OfType<Image>().Where(static part => part.Picture == Pictures.Duck).ToArray(), 0.25f, Bathe));
        return Task.CompletedTask;
    }

    void Sit(Character friend, float x, float y, float size)
    {
        var seat = new Thing(this, x, y, order: 2) { Scale = new(size) };
        friend.PutOn(seat, 0, 0);
        (friend.IsVisible, friend.Scale) = (true, Vector2.One);
    }

    /// <summary>Its lowest layer stays.</summary>
    protected override Tasting Taste(Thing treat) =>
        lapping = new(Guest, new(Dish, Dish.Children.OfType<Item>().Skip(1), Palette.Cream, mouthful: 120), tongue!, new(this) { LetsPressesThrough = true });

    /// <summary>He needs nobody to bring it, and what is for Pipkin he spits over to him.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        if (lapping!.IsOut)
        {
            mouthful.IsOnTop = true;
            await mouthful.MoveToPlace(Guest.Mouth, 0.25f, ease: Ease.In);
        }
        else await tongue!.Fetch(mouthful, pace: 2);
        if (friend == Guest) return;
        Guest.HoldBreath(0.15f);
        await After(0.15f);
        Play(Effects.Pop);
        Guest.OpenMouth(0.3f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 200, 0.45f, turn: 720);
    }

    /// <summary>
    /// With each star somebody else comes to the empty plate. What is left there goes down in one gulp, and from then on whoever touches the pond feeds the ducklings.
    /// </summary>
    protected internal override async Task LastBite()
    {
        await ((Stored.Get("TileLevels", 0, 0, int.MaxValue) % 3) switch { 1 => MissFly(), 2 => KissFish(), _ => CallMother() });
        var left = Dish.Children.OfType<Item>().First();
        await tongue!.Fetch(left, pace: 2);
        left.Remove();
        Play(Effects.Gulp);
        Guest.HoldBreath(0.3f);
        ducks = [.. afloat];
    }

    /// <summary>All that he has swallowed must come up again, in a bubble: it is one great cake now, and so heavy that he sinks.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float high = 502;
        var food = greatCakes.InTurn(time);
        if (time == 0) foreach (var thing in (Thing[])[Guest.Parent!, Dish]) thing.MoveTo(thing.Position - new Vector2(0, Deeper), 0.5f, ease: Ease.Back);
        return Serve(food, 0, Brow - Deeper + 4 + high / 2, food.WidthIn(850, high), order: 4);
    }

    protected internal override async Task ShowAfters(Thing tart)
    {
        const float seconds = 0.5f;
        var place = tart.Position;
        (tart.Position, tart.Scale) = (Guest.Mouth, new(0.1f));
        var bubble = new Image(this, Interface.SoapBubble, width: 1050, order: 5) { Position = Guest.Mouth, Scale = new(0.1f), LetsPressesThrough = true };
        Play(Effects.Burp, speed: 0.6f);
        Guest.OpenMouth(seconds);
        bubble.ScaleTo(1, seconds);
        bubble.MoveTo(place, seconds);
        tart.ScaleTo(1, seconds);
        await tart.MoveTo(place, seconds);
        bubble.Remove();
        Play(Effects.Pop, speed: 0.7f);
        Guest.Squash(0.12f, 0.6f);
        Dish.Squash(0.2f);
    }

    static Picture GreatTart(string name, params Picture[] fruit)
    {
        (float Y, int Many, float Apart)[] rows = [(-62, 7, 128), (48, 5, 132), (142, 3, 136), (222, 1, 0)];
        var heap = fruit.Zip(rows).Reverse().SelectMany(static row => Enumerable.Range(0, row.Second.Many).Select(i =>
            (row.First, (i - (row.Second.Many - 1) / 2f) * row.Second.Apart, row.Second.Y, row.First.WidthIn(150))));
        return new Collage($"great-tart-{name}", new(1000, 590), [(Pictures.TartCream, 0, -10, 940), .. heap,
            (Pictures.TartShell, 0, -190, 1000)]);
    }

    /// <summary>A biscuit falls into the water where the finger is, and whoever is nearest swims there, and home again.</summary>
    void Feed(Vector2 place)
    {
        const float seconds = 0.6f;
        if (MathF.Abs(place.X) < 480) place = new(600, -400);        // beside the frog
        if (place.X < 0) place = new(-660, 350);                     // Pipkin is there, and isn't hidden
        var biscuit = new Image(this, Sweets.CookieRound, place.X, place.Y, 90, order: 2) { LetsPressesThrough = true };
        var duck = ducks.MinBy(duck => Vector2.Distance(duck.Rest, place))!;
        var (goal, home) = (place + new Vector2(0, 40), bath.InTurn(afloat.IndexOf(duck)));
        Play(Effects.Splash, 0.6f);
        duck.Scale = new(MathF.CopySign(duck.Scale.Y, place.X - duck.Rest.X), duck.Scale.Y);
        duck.MoveTo(goal, seconds);
        Alongside(biscuit.FadeTo(0, 0.1f, delay: seconds).AndGone());
        Play(Effects.Squeak, speed: 1.4f, delay: seconds);
        Alongside(Return());

        async Task Return()
        {
            await After(2);
            if (duck.Position != goal) return;       // there is another biscuit
            duck.Scale = new(MathF.CopySign(duck.Scale.Y, home.X - goal.X), duck.Scale.Y);
            await duck.MoveTo(home, seconds).Yields();
            duck.Scale = new(duck.Scale.Y);
        }
    }

    /// <summary>A fly sits down on what is left. Thwip! He has missed her, and the cake sticks to his face until he sneezes.</summary>
    async Task MissFly()
    {
        var cake = Dish.Children.OfType<Item>().First();
        var place = cake.Position;
        var fly = new Image(this, Pictures.Fly, -300, 700, 130, order: Layers.Falling);
        Play(Effects.Hum, speed: 1.8f);
        await fly.JumpTo(cake.Place + new Vector2(0, 110), 60, 0.5f);
        fly.JumpTo(new(Pipkin.Place.X, 290), 200, 0.8f);
        await tongue!.Fetch(cake, pace: 2);
        cake.PutOn(Guest, 0, -30);
        cake.Scale = new(0.5f);
        Play(Effects.ButterPlop);
        await cake.Squash(0.15f, 0.6f);
        Play(Effects.Sneeze);
        Guest.Shake();
        cake.PutOn(Dish);
        cake.ScaleTo(1, 0.35f);
        await cake.JumpTo(place, 200, 0.35f);
        cake.IsOnTop = false;
        fly.Hop();
        Play(Effects.Giggle, speed: 1.6f);
        Alongside(Tickle(fly));
    }

    /// <summary>Now she sits on his nose, and he squints at her. Thwip! The third time he has her, and she hums in him until he has to burp.</summary>
    async Task Tickle(Image fly)
    {
        const int luck = 3;
        await After(1.2f);
        for (var time = 1; ; time++)
        {
            var nose = ToLocal(Guest.ToScene(0, 0.08f * Guest.Extent.Y));
            await fly.JumpTo(nose, 160, 0.8f);
            Guest.Stares = nose;
            for (var hop = 0; hop < 4; hop++) await fly.Hop(25, 0.7f);
            await Until(() => !tongue!.IsVisible);
            if (time % luck == 0)
            {
                await Swallow(fly);
                continue;
            }
            Alongside(tongue!.Flick(fly.Place));
            await fly.JumpTo(nose + new Vector2(time % 2 == 0 ? 330 : -330, 130), 120, 0.2f);
            Play(Effects.Giggle, speed: 1.6f);
        }
    }

    async Task Swallow(Image fly)
    {
        await tongue!.Fetch(fly);
        (fly.IsVisible, fly.IsOnTop) = (false, false);
        Play(Effects.Hum, speed: 1.8f);
        Guest.HoldBreath(1);
        await Guest.Shake(14, 1);
        Play(Effects.Burp);
        Guest.OpenMouth(0.5f);
        fly.IsVisible = true;
        fly.ScaleTo(1, 0.3f);
        await fly.JumpTo(new(-330, 250), 120, 0.5f);
        Play(Effects.Giggle, speed: 1.6f);
    }

    /// <summary>A fish leaps out of it, gives Pipkin a wet kiss, and the frog another one.</summary>
    async Task KissFish()
    {
        var fish = new Image(this, Pictures.Fish, Dish.Position.X, Dish.Position.Y, 230, order: Layers.Falling);
        foreach (var friend in Friends)
        {
            await Leap(friend.Mouth);
            Play(Effects.Kiss);
            friend.Shake(8, 0.4f);
            await Leap(Dish.Position);
        }
        fish.Remove();

        async Task Leap(Vector2 goal)
        {
            var side = goal.X < fish.Position.X ? -1 : 1;
            (fish.Scale, fish.Turn) = (new(side, 1), 50 * side);
            Play(Effects.Splash);
            await fish.JumpTo(goal, 240, 0.45f, turn: -50 * side);
        }
    }

    /// <summary>Somebody has been looking for her children: there they are, on a frog!</summary>
    async Task CallMother()
    {
        var mother = new Image(Dish, Pictures.Duck, -1060, 205, 210, order: 8);
        await mother.JumpTo(new(-190, 205), 300, 0.6f);
        mother.IsOnTop = false;
        for (var step = 1; step <= 4; step++)
        {
            Play(Effects.Squeak, speed: 0.7f);
            await mother.JumpTo(new(-190 + 88 * step, 205), 20, 0.3f);
        }
        mother.PutOn(this);
        await mother.JumpTo(new(-660, 345), 120, 0.5f);      // where she sees them all
        mother.IsOnTop = false;
        Play(Effects.Splash);
    }

    /// <summary>They swim between the frog and the way on, each with a small cake on its back.</summary>
    internal async Task Bathe(Image duckling)
    {
        var (number, place) = (afloat.Count, bath.InTurn(afloat.Count));
        afloat.Add(duckling);
        duckling.PutOn(this);
        (duckling.Order, duckling.IsOnTop) = (3 - (int)place.Y / 100, false);
        _ = new Image(duckling, tarts.InTurn(number), -42, 15, 68, order: 1) { LetsPressesThrough = true };
        duckling.ScaleTo(2.6f, 0.6f);
        await duckling.JumpTo(place, 160, 0.6f);
        Play(Effects.Splash, speed: 1.4f);
        Alongside(Bob());

        async Task Bob()
        {
            while (true) await duckling.Hop(12, 0.8f);
        }
    }
}
