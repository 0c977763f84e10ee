namespace Pipkin.Games.Snacks.HotDog;

/// <summary>A hot dog lies in its bun as in a bed, its sauce bottles are rude, and a fine gentleman is suspected.</summary>
public sealed class HotDogGame : Game
{
    public HotDogGame(App app) : base(app, Backgrounds.ConcertShell, Faces.Penguin, Vessels.PlateLongTeal.Recoloured(Palette.Teal, Palette.Sky), 900)
    {
        Sausage = new(this);
        Guest.Position = new(655, 150);              // beside the tray
        _ = new Image(Guest, Pictures.NapkinBib, width: 330);
        Blush = new(Guest, Pictures.Blush, width: 330) { Opacity = 0, LetsPressesThrough = true };
        Suspicion = new(this);
        light = new(Wall!, Pictures.StageLight, width: 1920) { Opacity = 0, LetsPressesThrough = true };
        Tuba = new(Wall!, Pictures.Tuba, 0, 205, 390) { WhenTouched = () => Alongside(Blow()) };
    }

    static readonly Sound[] rude = [Effects.RudeDeep, Effects.RudeStutter, Effects.RudeTrumpet, Effects.RudeSqueaky];
    readonly Image light;
    int blown;

    public Sausage Sausage { get; }
    /// <summary>On the penguin's cheeks.</summary>
    public Image Blush { get; }
    internal Suspicion Suspicion { get; }
    /// <summary>As high as the screen, and the rudest of them all.</summary>
    public Image Tuba { get; }
    /// <summary>He plays the violin, too. It sounds like this.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.ViolinBow, Width = 108, Noise = Effects.Squeak, Lies = -100, Turn = 60 };
    public override string EventName => "Hot Dog";
    protected override Panel[] LayTables() => [new Cutting(this), new Filling(this)];

    /// <summary>He takes a deep bow. This time it was no bottle.</summary>
    protected override async Task Finale()
    {
        Alongside(Guest.Bow());
        light.FadeTo(0);
        // So high that nobody has to bend, and no higher: their mouths are seen.
        Dish.HasShadow = false;
        _ = new Image(Dish, Vessels.CakeStand.Recoloured(Palette.Pink, Palette.Sky), 0, -76, 620, order: -4) { Scale = new(1, 0.9f) };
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

    /// <summary>The stage takes on the colour of what is played.</summary>
    internal void Light(Palette colour)
    {
        light.Picture = Pictures.StageLight.Recoloured(Palette.Red, colour);
        light.Opacity = 0;
        light.FadeTo(1, 0.12f);
    }

    /// <summary>Somebody blows it.</summary>
    internal async Task Blow(Sound? noise = null)
    {
        Play(noise ?? rude[blown++ % rude.Length], speed: 0.7f + 0.2f * Loop.Random.NextSingle());
        Celebration.Burst(Tuba.Place, 10);
        Alongside(Tuba.Wobble(9, 0.8f));
        await Tuba.Squash(-0.12f, 0.4f);
    }

    protected internal override Task FirstBite() => Squeak();
    /// <summary>At both ends of it.</summary>
    protected override View PartyView => View.Near;
    protected override Tasting Taste(Thing treat) => new BothEnds(this);
    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.15f);

    /// <summary>Where there is a bed, one jumps on it first.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float mattress = 225;
        piece.ScaleTo(0.3f, 0.05f);                  // it comes out of a narrow tube
        await piece.JumpTo(new(0.5f * place.X, mattress), 40, 0.2f);
        Play(Effects.Boing, 0.6f, speed: 1.2f + 0.4f * Loop.Random.NextSingle());
        Sausage.Squash(0.07f, 0.3f);
        piece.ScaleTo(1, 0.25f);
        await piece.JumpTo(place, 120, 0.25f, turn: 360);
        piece.Turn = 0;
    }

    /// <summary>One bite is left between them. Smack! They will never speak of it. Behind their backs hot dogs stand up like the pipes of an organ.</summary>
    protected internal override async Task LastBite()
    {
        (Character Friend, int Side)[] lovers = [(Pipkin, -1), (Guest, 1)];
        foreach (var rest in Dish.Children.OfType<Bites>().ToArray()) Alongside(rest.FadeTo(0, 0.2f, delay: 0.2f).AndGone());
        var served = InARow(organ.Index(), 0.09f, Serve);
        await Task.WhenAll(lovers.Select(static one => (Task)one.Friend.SlideTo(275 * one.Side, 0.25f)));
        Play(Effects.Kiss);
        new Particles(this, Sprays.Hearts, 0, 60, order: Layers.Celebration).Burst(24);
        new Image(Pipkin, Pictures.Blush, width: 330) { Opacity = 0, LetsPressesThrough = true }.FadeTo(1, 0.3f);
        Blush.FadeTo(1, 0.3f);
        foreach (var (friend, side) in lovers)
        {
            friend.Squash(0.1f);
            friend.SlideTo(660 * side, 0.5f, ease: Ease.Back);
        }
        await served;
        Play(Effects.RudeLittle);
        foreach (var (friend, _) in lovers) friend.OpenMouth(1);

        Task Serve((int Tone, (float X, float Y, float Width, float Turn, Palette Sauce) Pipe) one)
        {
            var (x, y, width, turn, sauce) = one.Pipe;
            this.PlayNote(Effects.Organ, one.Tone);
            return new Item(Dish, With(sauce), x, y, width, order: 9 + one.Tone) { Turn = turn, HasShadow = false, IsVisible = false }.PopUp();
        }
    }

    // Its pipes, and three that lie before them.
    static readonly (float X, float Y, float Width, float Turn, Palette Sauce)[] organ =
    [
        (-268, 195, 300, 90, Palette.White), (268, 195, 300, 90, Palette.Leaf), (-136, 235, 380, 90, Palette.Red), (136, 235, 380, 90, Palette.Orange),
        (0, 275, 460, 90, Palette.Honey), (-205, 35, 350, 0, Palette.Honey), (205, 35, 350, 0, Palette.White), (0, 12, 370, 0, Palette.Leaf),
    ];
    protected internal override Picture[] Refills => [.. organ.Select(static pipe => With(pipe.Sauce))];
    static Picture With(Palette sauce) => Pictures.Hotdog.Recoloured(Palette.Honey, sauce);
}
