namespace Pipkin.Games.Snacks.HotDog;

/// <summary>A hot dog lies in its bun as in a bed, its sauce bottles are rude, and a fine gentleman is suspected.</summary>
public sealed class HotDogGame : Game
{
    public HotDogGame(App app) : base(app, Backgrounds.BurgerStand, Faces.Penguin, Vessels.PlateLongWhite, 900)
    {
        Sausage = new(this);
        Guest.Position = new(655, 150);              // beside the tray
        _ = new Image(Guest, Pictures.NapkinBib, width: 330);
        Blush = new(Guest, Pictures.Blush, width: 330) { Opacity = 0, LetsPressesThrough = true };
        Suspicion = new(this);
        _ = new Image(this, Pictures.Sign, -640, 246, 352, Layers.Backdrop);
        _ = new Image(this, Pictures.Mast, 0, 110, 290, Layers.Backdrop);
        var wheel = new Image(this, Pictures.Wheel, 0, 250, 400, Layers.Backdrop);
        wheel.WhenTouched = () => wheel.TurnTo(wheel.Turn + 120, 0.8f);
    }

    static readonly Spray clouds = new(Pictures.PinkCloud) { Width = (130, 260), Life = (2, 3), Speed = (10, 40), Gravity = -30 };

    public Sausage Sausage { get; }
    /// <summary>On the penguin's cheeks.</summary>
    public Image Blush { get; }
    internal Suspicion Suspicion { get; }
    /// <summary>He plays the violin, too. It sounds like this.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.ViolinBow, Width = 130, Noise = Effects.Squeak, Lies = -100, Turn = 60 };
    public override string EventName => "Hot Dog";
    protected override Panel[] LayTables() => [new Cutting(this), new Filling(this)];

    /// <summary>He takes a deep bow. This time it was no bottle.</summary>
    protected override async Task Finale()
    {
        Alongside(Guest.Bow());
        await After(0.4f);
        Play(Effects.RudeLittle);
        Pipkin.Stares = Guest.Place;
        Pipkin.OpenMouth(1);
        Blush.FadeTo(1, 0.3f);
        await After(0.8f);
        Pipkin.Stares = null;
        Pipkin.Cheer();
        Guest.Cheer();
    }

    /// <summary>The sausage squeaks like a bath duck. Was it he? Both flippers up: nothing in them. Then he sets one down, and that squeaks, too.</summary>
    /// <param name="voice">Each sausage has its own.</param>
    internal async Task Squeak(float voice = 1)
    {
        Play(Effects.Squeak, speed: voice);
        if (!Guest.Left.IsResting || !Guest.Right.IsResting) return;
        Pipkin.Glance(Guest.Place, 2);
        Alongside(Guest.Left.Raise(-150, 10));
        await Guest.Right.Raise(150, 10);
        Guest.OpenMouth(0.8f);
        await After(0.7f);
        Alongside(Guest.Right.DrawBack());
        await Guest.Left.DrawBack();
        Play(Effects.Squeak, speed: 0.7f);
        Pipkin.Smile();
    }

    protected internal override Task FirstBite() => Squeak();
    protected internal override int AtOnce => 2;

    /// <summary>Where there is a bed, one jumps on it first.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float mattress = 225;
        await piece.JumpTo(new(0.5f * place.X, mattress), 40, 0.28f);
        Play(Effects.Boing, 0.6f, speed: 1.2f + 0.4f * Loop.Random.NextSingle());
        Sausage.Squash(0.07f, 0.3f);
        await piece.JumpTo(place, 170, 0.32f, turn: 360);
        piece.Turn = 0;
    }

    /// <summary>Like a balloon that nobody has tied up.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var (from, mouth) = (mouthful.Position, friend.ToLocal(friend.Mouth));
        var aside = 0.35f * new Vector2(from.Y - mouth.Y, mouth.X - from.X);
        Play(Effects.RudeLittle, speed: 1.1f + 0.4f * Loop.Random.NextSingle());
        await mouthful.MoveAlong([.. new[] { 1, -0.8f, 0.5f, 0 }.Select((side, i) => Vector2.Lerp(from, mouth, (i + 1) / 4f) + side * aside)], 0.65f);
    }

    /// <summary>One more noise, and they all look at the penguin. But the pink clouds come from somebody else, and drive him along the counter.</summary>
    protected internal override async Task LastBite()
    {
        var (home, blush) = (Pipkin.Position, new Image(Pipkin, Pictures.Blush, width: 330) { Opacity = 0, LetsPressesThrough = true });
        var wind = new Particles(this, clouds, order: Layers.Friends - 1);
        Play(Effects.RudeLittle);
        Suspicion.Gather(3);
        Suspicion.Stare(Guest);
        Guest.ShakeHead();
        await After(0.9f);
        Suspicion.Gather(0);
        Pipkin.OpenMouth(1);
        Play(Effects.RudeLong);
        Pipkin.SlideTo(x: 320, seconds: 0.9f);
        await InARow(Enumerable.Range(0, 8), 0.1f, _ => wind.Burst(1, Pipkin.Place - new Vector2(130, 60)));
        Guest.Wobble(14);
        Guest.Cheer(3);
        blush.FadeTo(1);
        await After(0.7f);
        await Pipkin.MoveTo(home, 0.8f);
        Suspicion.Gather(3);
        Suspicion.Stare(Pipkin);
        await After(0.6f);
        Suspicion.Stare(Dish);                       // one for each witness
        await InARow(heap, 0.14f, Serve);

        void Serve((float X, float Y, Palette Sauce) hotdog) =>
            Alongside(new Item(Dish, With(hotdog.Sauce), hotdog.X, hotdog.Y, 340, order: 9) { IsVisible = false }.DropIn());
    }

    // From the back to the front.
    static readonly (float X, float Y, Palette Sauce)[] heap =
        [(-150, 120, Palette.White), (150, 120, Palette.Leaf), (-270, 35, Palette.Red), (270, 35, Palette.Orange), (0, 25, Palette.Honey)];
    protected internal override Picture[] Refills => [.. heap.Select(static hotdog => With(hotdog.Sauce))];
    static Picture With(Palette sauce) => Pictures.Hotdog.Recoloured(Palette.Honey, sauce);
}
