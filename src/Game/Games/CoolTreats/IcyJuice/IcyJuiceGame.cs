namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Cold and milky, with cream on top. It takes the long way into its glass: through the frog's spectacles.</summary>
public sealed class IcyJuiceGame : Game
{
    Doodles? doodles;
    Fountain? fountain;
    Flood? flood;

    public IcyJuiceGame(App app) : base(app, Backgrounds.MarketStall, Faces.Frog)
    {
        Treat = Glass = new(this, Ware.Glass, 0, 0, 205) { IsVisible = false };
        Spectacles = new(Guest);
        Shine();
    }

    /// <summary>So near that the frog's spectacles are as wide as a table.</summary>
    internal static View Close { get; } = new(-330, new(1.5f), 1);

    internal Vessel Glass { get; }
    internal Spectacles Spectacles { get; }
    internal Fruit Fruit { get; set; } = Fruit.All[0];
    protected override Outfit Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Berry);
    protected internal override Picture Herald => Pictures.Fly;
    protected override Panel[] LayTables() => [new Choosing(this) { IsFollowedByBreak = false }, new Juicing(this) { IsFollowedByBreak = false }, new Topping(this)];

    /// <summary>On such a day the sun is thirsty, too.</summary>
    void Shine()
    {
        Sound[] answers = [Effects.Giggle, Effects.Slurp, Effects.Sneeze, Effects.Whistle];
        var (sun, touches) = (new Image(Wall!, Garden.Sun, 560, 330, 170), 0);
        sun.WhenTouched = () =>
        {
            Play(answers[touches++ % answers.Length]);
            sun.Picture = touches % 2 == 1 ? Garden.SunLaughing : Garden.Sun;
            sun.TurnTo(360 * touches, 0.8f);
        };
    }

    /// <summary>The frog sees badly, and holds it at arm's length.</summary>
    protected override Task Bring(Thing thing) => Guest.ArmTowards(thing.Place).Bring(thing);

    /// <summary>He pats the empty place.</summary>
    protected override void Taken(Thing thing)
    {
        var arm = Guest.ArmTowards(thing.Place);
        arm.Go(true, (Guest.ToLocal(thing.ToScene(0, -0.8f * thing.Extent.Y)), 0.3f), (arm.Resting, 0.3f));
    }

    /// <summary>Nothing gets into this glass straight away: it takes the long way, twice round a loop.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        Play(Effects.Slurp);
        await piece.LoopTo(place, radius: 140, times: 2);
    }

    /// <summary>The best that he has ever had before his eyes: it stands on a crate of fruit, and faces as large as houses look at it from both sides.</summary>
    protected override Task Finale()
    {
        const float size = 1.55f;
        Treat = doodles = new(this, Friends);
        Glass.PutOn(Treat);
        (Glass.Order, Glass.Turn) = (0, 0);
        const float stall = -330;
        Glass.ScaleTo(size);
        Glass.MoveTo(0, size * Glass.Extent.Y + stall);
        foreach (var (x, turn) in (ReadOnlySpan<(float, float)>)[(-165, -14), (165, 14), (0, 0)])
            _ = new Image(Treat, Fruit.Whole, x, stall + 45, Fruit.Whole.WidthIn(200), order: -2) { Turn = turn, IsFixed = true };
        _ = new Image(Treat, Pictures.Crate, 0, stall - 90, 560, order: -1) { IsFixed = true };
        Alongside(Spectacles.Show(new Collage($"glass of {Fruit.Whole.Name}", Ware.Glass.Back, Ware.Glass.Fill!.Recoloured(Palette.Sky, Fruit.Colour), Ware.Glass.Front)));
        return Task.CompletedTask;
    }

    /// <summary>There he is, and hardly anything else.</summary>
    internal void ShowFrog(float x, float size) => Guest.MoveTo(x, Guest.HeightAt(Close, size), scale: size);

    protected override View PartyView => Close;
    protected internal override Spot PlaceAtParty(int friend) => friend == 0 ? new(590, Size: 1.65f) : new(-550, Size: 1.8f);
    protected override Tasting Taste(Thing treat) => new LongWay(this, doodles!);

    /// <summary>
    /// The child draws a straw with a finger, and the juice takes just that way, however long it is. Whoever doesn't drink has something of what lies on top: nobody wants to fish
    /// a whole cream cake out of an empty glass.
    /// </summary>
    sealed class LongWay(IcyJuiceGame game, Doodles doodles) : Tasting
    {
        const int Straws = 6;                        // it takes no more to empty it
        readonly List<Layer> toppings = [.. game.Glass.AllVisible().OfType<Layer>()];
        int begun, drunk;

        public override bool IsOver => drunk == Straws;

        public override async Task Shown(Thing hand)
        {
            var way = doodles.Way(game.Pipkin, loops: 2);
            await hand.MoveTo(way[0], 0.3f);
            doodles.Hand = hand;
            await hand.MoveAlong(way, 1.8f);
            doodles.Hand = null;
            await Drink(game.Pipkin);                // what lies on top is for the child to give
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            await Until(() => !game.Loop.Pointer.IsDown);        // it isn't finished yet
            if (begun < Straws) await Drink(friend, others => Share(others, near));
        }

        async Task Drink(Character friend, Func<Character, Task>? shares = null)
        {
            if (begun == Straws) return;
            var (straw, drinker) = doodles.Take(friend);
            game.Glass.SinkTo(MathF.Sqrt(1 - ++begun / (float)Straws), seconds: 1);
            var shared = shares?.Invoke(game.Friends.First(other => other != drinker)) ?? Task.CompletedTask;
            drinker.OpenMouth(0.5f);
            await straw.Feed(drinker);
            await drinker.Gulp(1);
            drinker.Thank();
            await shared;
            drunk++;
        }

        /// <summary>The nearest to the finger, and nothing on which something else lies. With the last glassful goes all that is left.</summary>
        Task Share(Character friend, Vector2? near)
        {
            var free = toppings.GroupBy(static topping => topping.Parent).Select(static heap => heap.MaxBy(static topping => topping.Order)!);
            Layer[] taken = begun == Straws ? [.. toppings] : [.. free.OrderBy(topping => Vector2.Distance(topping.Place, near ?? topping.Place)).Take(1)];
            foreach (var topping in taken) toppings.Remove(topping);
            return Task.WhenAll(taken.Select(friend.Taste));
        }
    }

    /// <summary>That was too much: they hold it back as long as they can.</summary>
    protected internal override async Task LastBite()
    {
        doodles!.End();
        foreach (var (i, friend) in Friends.Index())
        {
            friend.HoldBreath(0.9f);
            friend.Shake(14, 0.9f);
            Play(Effects.Bubble, speed: 0.6f + 0.2f * i);
        }
        foreach (var part in Treat!.Children.Where(part => part != Glass)) Alongside(part.MoveTo(part.Position - new Vector2(0, 500), 0.5f, ease: Ease.In).AndGone());
        await After(0.8f);
        Play(Effects.Burp);
        Play(Effects.Spray);
        fountain = new(this, Glass, Fruit.Colour, Friends);
        await After(1.2f);
    }

    /// <summary>The market is under juice. There is only one way out: they drink it, glass after glass, and whatever else it has become, each of another fruit.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var fruit = Fruit.All.InTurn(Array.IndexOf(Fruit.All, Fruit) + time);
        if (time == 0)
        {
            fountain!.Remove();
            flood = new(this);
        }
        flood!.Rise(fruit.Colour, time);
        Play(Effects.Splash, speed: 0.7f);
        return (time % 3) switch
        {
            0 => new GreatGlass(this, fruit, time / 3),
            1 => new MelonTub(this, fruit),
            _ => new GreatLolly(this, fruit),
        };
    }

    /// <summary>Who lives in there is glad of every window.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        Play(Effects.Giggle, speed: 1.4f);
        foreach (var fly in rest.Parent!.Children.OfType<Crop>().SelectMany(static home => home.Children)) fly.Hop(60);
    }
}
