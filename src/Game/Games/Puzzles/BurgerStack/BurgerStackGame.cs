namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>In a stadium, a bun on two little legs catches whatever the child lays on it, and friends run beside it.</summary>
public sealed class BurgerStackGame(App app) : Game(app, Backgrounds.Stadium, Faces.Raccoon)
{
    const float Outside = 1150;
    /// <summary>What a champion lifts over its head: how high it is, and how far above that it begins. A barbell hangs down on both sides.</summary>
    static readonly (Picture Look, float High, float Foot)[] prizes = [(Pictures.GreatBurger, 712, 0), (Pictures.Barbell, 500, -176), (Pictures.Cup, 690, 45)];
    bool isWon;
    Image? hurdle;                                   // the last one on the track
    readonly Image[] shadows = new Image[2];         // of the friends: they stay on the track when those leap
    public override string EventName => "Burger";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky);
    protected internal override Picture? Herald => Pictures.Trumpeter;
    protected override IEnumerable<Thing> Food => [((Burger)Treat!).Tower];
    protected override Tasting Taste(Thing treat) => new Chase(treat, base.Taste(treat)!);
    /// <summary>It leads, and they run after it.</summary>
    protected internal override int PartySide => 1;
    protected override Panel[] LayTables() => [new Stacking(this)];

    /// <summary>Somebody in the crowd has brought a trumpet.</summary>
    internal void Invite() => _ = new Onlooker(Wall!, Pictures.Trumpeter, 190, 110, 120, Effects.NoseTrumpet) { Elsewhere = new(-230, 110) };

    /// <summary>It has run away, over hurdles. Whoever wants a bite needs running shoes, and has to leap.</summary>
    protected override Task Finale()
    {
        foreach (var (i, friend) in Friends.Index())
        {
            shadows[i] = new(this, Interface.Shadow, PlaceOf(i).X, PlaceOf(i).Y - 280, 300, order: -1) { LetsPressesThrough = true };
            Lace(this, friend, PlaceOf(i) - new Vector2(Outside, 0)).SlideTo(PlaceOf(i).X, 0.8f);        // the burger leaves first
        }
        Alongside(Race());
        return base.Finale();
    }

    /// <summary>In shorts and running shoes, from now on.</summary>
    internal static Thing Lace(Thing track, Character friend, Vector2 place)
    {
        var runner = new Thing(track, place.X, place.Y);
        Alongside(Run(new Image(runner, Pictures.Sneakers, 0, -165, 330, order: -1)));
        _ = new Image(runner, Pictures.Shorts, 0, -210, 220, order: -1) { LetsPressesThrough = true, Scale = new(1, 0.8f) };
        friend.PutOn(runner, 0, 0);
        (friend.IsVisible, friend.Order, friend.Scale) = (true, 0, new(0.9f));
        return runner;
    }

    static async Task Run(Thing sneakers)
    {
        while (true) await sneakers.Wobble(16, 0.4f);
    }

    /// <summary>Hurdle after hurdle, and each of them leaps in time.</summary>
    async Task Race()
    {
        const float from = 1150, seconds = 2.2f, early = 0.3f;
        while (!isWon)
        {
            hurdle = new(this, Pictures.Hurdle, from, -370, 300, order: 30) { LetsPressesThrough = true };
            foreach (var runner in (Thing[])[Treat!, .. Friends.Select(static friend => friend.Parent!)])
                Alongside(Leap(runner, seconds * (from - runner.Position.X) / (2 * from) - early));
            await hurdle.SlideTo(-from, seconds, ease: Ease.Linear).AndGone();
            await After(0.6f);
        }
    }

    static async Task Leap(Thing runner, float delay)
    {
        await After(delay);
        runner.Hop(170, 0.6f);
    }

    static Vector2 PlaceOf(int friend) => new(-305 - 405 * friend, 10);

    /// <summary>Up to where the child has touched it, snap, and down again. He stays beside the burger, and hides nothing.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var number = Array.IndexOf(Friends, friend);
        var (runner, place, shadow) = (friend.Parent!, mouthful.Place, shadows[number]);
        mouthful.PutOn(this);
        mouthful.Order = 20;
        runner.Order = 10;
        Play(Effects.Boing, speed: 1.2f);
        friend.OpenMouth(0.5f);
        var leap = place - (friend.Mouth - runner.Place);
        leap.X = MathF.Min(leap.X, PlaceOf(number).X + 110);         // each has a lane of his own
        shadow.SlideTo(leap.X, 0.35f);
        await runner.JumpTo(leap, 120, 0.35f).Yields();
        await mouthful.MoveToPlace(friend.Mouth, 0.1f);
        Alongside(Land());

        async Task Land()
        {
            shadow.SlideTo(PlaceOf(number).X, 0.35f);
            await runner.JumpTo(PlaceOf(number), 120, 0.35f).Yields();
            runner.Order = 0;
            runner.Squash(0.12f);
        }
    }

    /// <summary>Without its load it is the quickest of all, and wins. The others run their lap of honour right before the child.</summary>
    protected internal override async Task LastBite()
    {
        var burger = (Burger)Treat!;
        var middle = burger.Middle = burger.Rest.X;
        isWon = true;
        burger.Unload();
        hurdle?.FadeTo(0, 0.2f);                     // it would stand before those who cheer
        Play(Effects.Whistle);
        var finish = new Image(this, Pictures.Finish, 1600, 45, 1000, order: -2) { LetsPressesThrough = true, IsFixed = true };
        Alongside(finish.SlideTo(middle, 0.9f, ease: Ease.Out));
        Celebration.Burst(burger.Place, 40);
        var fans = new Image[Stacking.Fans.Length];
        await InARow(Stacking.Fans.Index(), 0.12f, async one =>
        {
            var fan = fans[one.Index] = RunnerFrom(-1, one.Item).Sneakers;
            fan.Order = 25;
            await fan.JumpTo(PlaceOfFan(one.Index), 160, 0.6f);
            fan.WhenTouched = () => Climb(fans, one.Index);
            Alongside(Dance(fan));
        });
    }

    static Vector2 PlaceOfFan(int fan) => new(-835 + 190 * fan, -385);

    /// <summary>They have seen how it is done: whoever is touched jumps onto his neighbour's head, and next time down again.</summary>
    static void Climb(Image[] fans, int touched)
    {
        const int low = 25, high = 26;               // in what order they stand there
        var jumper = fans[touched ^ 1].Order == high ? touched ^ 1 : touched;
        var isUp = fans[jumper].Order == high;
        fans[jumper].Order = isUp ? low : high;
        fans[jumper].JumpTo(isUp ? PlaceOfFan(jumper) : PlaceOfFan(jumper ^ 1) + new Vector2(0, 175), 130, 0.5f, turn: -360);
    }

    /// <summary>And what does the winner get? A burger that is larger than the gate, and it has to lift that. Then there are two more on a barbell, and at last the cup.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var burger = (Burger)Treat!;
        var (look, high, foot) = prizes.InTurn(time);
        foreach (var friend in Friends) friend.Hop(120);
        return ServeHot(look, burger.Rest.X, burger.Head + foot, high, order: 3);
    }

    protected internal override Task ShowAfters(Thing dish) => ((Burger)Treat!).Lift(dish);

    (Image Sneakers, Image Topping) RunnerFrom(int side, Picture topping)
    {
        var sneakers = new Image(this, Pictures.Sneakers, Outside * side, -360, 250, order: 20);
        return (sneakers, new(sneakers, topping, width: topping.WidthIn(200)));
    }

    static async Task Dance(Thing runner)
    {
        while (true) await runner.Hop(50, 0.5f);
    }
}
