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
        Alongside(Stretch());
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

    /// <summary>Both pull at it, until it is as long as the stage.</summary>
    async Task Stretch()
    {
        const float longer = 1.5f;
        (Dish.Picture, Dish.Width) = (Pictures.LongPlate, 1500);
        Hold(new(0, -265), 1.35f);
        Play(Effects.Squeak, speed: 0.6f);
        foreach (var part in Dish.Children.Where(static part => part is { Order: > 0, IsVisible: true }))
        {
            part.ScaleTo(part.Scale * new Vector2(longer, 1), 0.6f, ease: Ease.Back);
            part.MoveTo(part.Position * new Vector2(longer, 1), 0.6f, ease: Ease.Back);
        }
        await Task.WhenAll(Approach(Pipkin, BothEnds.At(-1000)), Approach(Guest, BothEnds.At(1000)));
    }

    /// <summary>The nearer they are to each other, the larger.</summary>
    internal async Task Approach(Character friend, Spot spot)
    {
        friend.ScaleTo(spot.Size, 0.25f);
        await friend.MoveTo(spot.X, friend.HeightAt(View, spot.Size), 0.25f);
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
    protected internal override Spot PlaceAtParty(int friend) => BothEnds.At(friend == 0 ? -1000 : 1000) with { Size = BothEnds.At(1000).Size / View.Near.Friend };
    protected override Tasting Taste(Thing treat) => new BothEnds(this);
    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.15f);

    /// <summary>One bite is left between them. Smack! They will never speak of it. And before them lie so many hot dogs that they needn't share for a week.</summary>
    protected internal override async Task LastBite()
    {
        (Character Friend, int Side)[] lovers = [(Pipkin, -1), (Guest, 1)];
        foreach (var rest in Dish.Children.OfType<Bites>().ToArray()) Alongside(rest.FadeTo(0, 0.2f, delay: 0.2f).AndGone());
        var served = InARow(rolls.Index(), 0.09f, Serve);
        await Task.WhenAll(lovers.Select(one => Approach(one.Friend, new(232 * one.Side, Size: 1.5f))));
        Play(Effects.Kiss);
        new Particles(this, Sprays.Hearts, 0, 160, order: Layers.Celebration).Burst(24);
        new Image(Pipkin, Pictures.Blush, width: 330) { Opacity = 0, LetsPressesThrough = true }.FadeTo(1, 0.3f);
        Blush.FadeTo(1, 0.3f);
        foreach (var (friend, side) in lovers)
        {
            friend.Squash(0.1f);
            friend.SlideTo(300 * side, 0.5f, ease: Ease.Back);
        }
        await served;
        Play(Effects.RudeLittle);
        foreach (var (friend, _) in lovers) friend.OpenMouth(1);

        Task Serve((int Tone, (float X, float Y, float Width, Palette Sauce) Roll) one)
        {
            var (x, y, width, sauce) = one.Roll;
            this.PlayNote(Effects.Organ, one.Tone);
            return new Item(Dish, With(sauce), x, y, width, order: 9 + one.Tone) { HasShadow = false, IsVisible = false }.PopUp();
        }
    }

    // Four, and five before them.
    static readonly (float X, float Y, float Width, Palette Sauce)[] rolls =
    [
        (-465, 62, 300, Palette.White), (-155, 62, 300, Palette.Leaf), (155, 62, 300, Palette.Orange), (465, 62, 300, Palette.Red),
        (-560, -28, 290, Palette.Honey), (-280, -28, 290, Palette.Red), (0, -28, 290, Palette.White), (280, -28, 290, Palette.Honey), (560, -28, 290, Palette.Leaf),
    ];
    protected internal override Picture[] Refills => [.. rolls.Select(static roll => With(roll.Sauce))];
    static Picture With(Palette sauce) => Pictures.Hotdog.Recoloured(Palette.Honey, sauce);
}
