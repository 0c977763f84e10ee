namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>He creeps along the front edge of the table. At its other end lies a leaf.</summary>
sealed class Snail : Thing
{
    const float From = -890, To = 330, Wide = 125, Part = 0.028f, Ahead = 125, Close = 1.7f;
    static readonly Vector2 house = new(-15, -3);
    static readonly Picture[] wheels =
        [Vegetables.TomatoSlice, Vegetables.CucumberSlice, Vegetables.CapsicumYellowSlice, Vegetables.OnionSlice, Vegetables.CarrotSlice, Sweets.OrangeSlice];
    readonly Image body, leaf;
    readonly Noise engine;
    Image? tyre, prize;
    bool isOnHisWay;
    readonly List<Image> rivals = [];
    float pace, way;                                 // on an empty plate, in radians

    public bool HasTyre => tyre is not null;

    public Snail(Game game) : base(game, 0, -468, Layers.Controls - 3)
    {
        (IsVisible, WhenTouched) = (false, Creep);
        leaf = new(this, Vegetables.LettuceLeaf, To + Ahead, 2, 115) { Turn = -70 };
        body = new(this, Pictures.Snail, From, 0, Wide);
        engine = new(body, Loops.MixerMotor);
    }

    public void SetOut() => isOnHisWay = true;

    /// <summary>A little further, but never quite there.</summary>
    public void Creep()
    {
        if (!isOnHisWay) return;
        body.SlideTo(body.Rest.X + (To - body.Rest.X) * Part, 1.2f, ease: Ease.InOut);
        body.Squash(0.14f, 1.2f);
    }

    /// <summary>An onion loses its outer ring, and that rolls to him and settles round his house: a tyre! He growls like a racing car, and is as slow as before.</summary>
    public async Task GetTyre(Vector2 from)
    {
        const float wheel = 92;
        tyre = new Image(this, Vegetables.OnionRing, width: wheel) { Position = ToLocal(from), LetsPressesThrough = true };
        Play(Effects.Boing);
        await tyre.JumpTo(new(To, 12), 60, 0.5f);
        tyre.TurnTo(540, 0.9f, ease: Ease.Linear);
        await tyre.MoveTo(body.Rest + house, 0.9f, ease: Ease.Linear);
        Mount();
        Play(Effects.ButterPlop);
        await Growl();
    }

    /// <summary>It is his, however quickly the child goes on.</summary>
    public void Mount()
    {
        tyre?.PutOn(body);
        tyre?.MoveTo(house, 0.05f);
    }

    async Task Growl()
    {
        engine.IsOn = true;
        body.Wobble(10, 0.9f);
        await After(0.9f);
        engine.IsOn = false;
    }

    /// <summary>A drop of sauce falls right before him. Wheee, a whole snail's length at once! Who has pushed him?</summary>
    public async Task SlideOn(Sauce sauce)
    {
        const float high = 330;
        var drop = new Image(this, Interface.JuiceDrop.Recoloured(Palette.Berry, sauce.Colour), body.Rest.X + 85, high, 42, order: -1) { LetsPressesThrough = true };
        await drop.MoveTo(drop.Position.X, -20, 0.35f, ease: Ease.In);
        Play(Effects.ButterPlop);
        drop.ScaleTo(new Vector2(2.4f, 0.25f), 0.1f);
        Play(Effects.Whee, speed: 1.3f);
        body.SlideTo(MathF.Min(To - Ahead / 2, body.Rest.X + Wide), 0.5f);
        await After(0.6f);
        drop.FadeTo(0, 1);
        body.Scale = new(-1, 1);
        await After(0.8f);
        body.Scale = Vector2.One;
    }

    /// <summary>How many want to race with him.</summary>
    public static int Rivals => wheels.Length - 1;

    /// <summary>An empty plate is a race track round one more burger, and whatever is round rolls along. With each push he is faster, and there is one more to beat.</summary>
    public async Task Race(Thing track)
    {
        if (pace == 0)
        {
            (IsVisible, body.Scale) = (true, Vector2.One);
            body.PutOn(track);
            prize = new(track, Mains.Burger, 0, 60, 230, order: 2) { LetsPressesThrough = true };
            Alongside(prize.PopUp());
        }
        var rival = new Image(track, wheels[rivals.Count], width: 105) { LetsPressesThrough = true };
        rivals.Add(rival);
        pace += 0.9f;
        Play(Effects.Whee, speed: 0.9f + 0.1f * pace);
        await Growl();
    }

    protected override void Advance(float seconds)
    {
        const float easy = 1.3f;
        if (pace == 0) return;
        pace = float.Lerp(pace, 0.8f, Ease.Follow(0.3f * seconds));
        way += pace * seconds;
        Drive(body, way);
        for (var i = 0; i < rivals.Count; i++)
        {
            rivals[i].Turn -= 200 * seconds;
            Drive(rivals[i], easy * Scene.Clock.Now + 1.1f * i);
        }

        static void Drive(Thing racer, float way)
        {
            var (sin, cos) = MathF.SinCos(way);
            (racer.Position, racer.Scale, racer.Order) = (new(215 * sin, 35 - 130 * cos), new(cos < 0 ? -1 : 1, 1), cos < 0 ? 1 : 3);
        }
    }

    /// <summary>At last! And there is one leaf left for him.</summary>
    public async Task Arrive()
    {
        isOnHisWay = false;
        Play(Effects.Whee);
        // Now that everybody looks at him, he is seen from close by.
        leaf.ScaleTo(Close, 1.1f);
        leaf.MoveTo(To + Close * Ahead, 40, 1.1f);
        body.ScaleTo(Close, 1.1f);
        body.Squash(0.2f, 1.1f);
        await body.MoveTo(To, 40, 1.1f, ease: Ease.InOut);
        await Eat(leaf);
        Play(Effects.Burp, speed: 1.6f);
        body.Hop();
    }

    /// <summary>First! And the prize is a meal: a burger, all whom he has beaten, and two slices that are left on somebody's eyes.</summary>
    public async Task Dine(Thing dish, Func<Image[]> leftovers)
    {
        pace = 0;
        body.ScaleTo(1.6f, 0.6f);
        await body.JumpTo(new(-60, 90), 250, 0.6f);
        Image[] slices = [prize!, .. rivals, .. leftovers()];
        await InARow(slices, 0.15f, async slice =>
        {
            slice.PutOn(dish);
            slice.ScaleTo(0.9f, 0.5f);
            await slice.JumpTo(new(90, 65), 200, 0.5f);
        });
        foreach (var slice in slices.Reverse()) await Eat(slice);
        Play(Effects.Burp, speed: 1.6f);
    }

    /// <summary>The highest step is a strawberry.</summary>
    public async Task StandOn(Thing berry)
    {
        body.Order = 9;
        await After(0.5f);                           // it is on its way
        await body.JumpTo(berry.Rest + new Vector2(0, 120), 160, 0.6f);
        Play(Effects.Victory);
        berry.Squash();
    }

    async Task Eat(Thing food)
    {
        for (var left = 3; left-- > 0;)
        {
            Play(Effects.BiteCrunchy, speed: 1.3f);
            body.Squash(0.15f, 0.2f);
            await food.ScaleTo(food.Scale * left / (left + 1), 0.2f);
        }
    }
}
