namespace Pipkin.Games.Snacks.HotDog;

/// <summary>A hot dog lies in its bun as in a bed, its sauce bottles are rude, and a fine lady with a trunk is suspected.</summary>
public sealed class HotDogGame : Game
{
    public HotDogGame(App app) : base(app, Backgrounds.ConcertShell, Faces.Elephant, Vessels.PlateLongTeal.Recoloured(Palette.Teal, Palette.Sky), 900)
    {
        Sausage = new(this);
        Guest.Position = new(655, 150);              // beside the tray
        _ = new Image(Guest, Pictures.NapkinBib, width: 330);
        Blush = new(Guest, Pictures.Blush, width: 330) { Opacity = 0, LetsPressesThrough = true };
        notes = new(Guest, Sprays.Notes, 128, 80, order: 6);
        Suspicion = new(this);
        light = new(Wall!, Pictures.StageLight, width: 1920) { Opacity = 0, LetsPressesThrough = true };
        Tuba = new(Wall!, Pictures.Tuba, 0, 205, 390) { WhenTouched = () => Alongside(Blow()) };
    }

    static readonly Sound[] rude = [Effects.RudeDeep, Effects.RudeStutter, Effects.RudeTrumpet, Effects.RudeSqueaky];
    readonly Image light;
    readonly Particles notes;                        // out of her trunk
    readonly Dictionary<Character, Suitor> suitors = [];
    int blown;

    public Sausage Sausage { get; }
    /// <summary>On the elephant's cheeks.</summary>
    public Image Blush { get; }
    internal Suspicion Suspicion { get; }
    /// <summary>As high as the screen, and the rudest of them all.</summary>
    public Image Tuba { get; }
    /// <summary>Who has no knife plays the violin. It sounds like this.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.ViolinBow, Width = 108, Noise = Effects.Squeak, Lies = -100, Turn = 60 };
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plumage, Palette.Honey);
    protected internal override Picture? Herald => Pictures.Cricket;
    public override string EventName => "Hot Dog";
    protected override Panel[] LayTables() => [new Cutting(this), new Filling(this)];

    /// <summary>She takes a deep bow.</summary>
    protected override async Task Finale()
    {
        Alongside(Guest.Bow());
        light.FadeTo(0);
        Stretch();
        await After(0.4f);
        Alongside(Blame());                          // and the party begins
    }

    /// <summary>This time it was no bottle.</summary>
    async Task Blame()
    {
        Toot(0.6f);
        Pipkin.Stares = Guest.Place;
        Pipkin.OpenMouth(1);
        Blush.FadeTo(1, 0.3f);
        await After(0.8f);
        Pipkin.Stares = null;
        Pipkin.Cheer();
        Guest.Cheer();
    }

    /// <summary>Both pull at it, until it is as long as the stage.</summary>
    void Stretch()
    {
        const float longer = 1.5f, fatter = 1.35f, lower = -28;
        (Dish.Picture, Dish.Width) = (Pictures.LongPlate, 1500);
        Hold(new(0, -265), 1.35f);
        Play(Effects.Squeak, speed: 0.6f);
        foreach (var part in Dish.Children.Where(static part => part is { Order: > 0, IsVisible: true }))
        {
            part.ScaleTo(part.Scale * new Vector2(longer, part == Sausage ? fatter : 1), 0.6f, ease: Ease.Back);
            part.MoveTo(part.Position * new Vector2(longer, 1) + new Vector2(0, part.Order < Sausage.Order ? lower : 0), 0.6f, ease: Ease.Back);      // it is seen best
        }
        foreach (var (friend, side) in new[] { (Pipkin, -1000), (Guest, 1000) }) suitors[friend] = new(this, friend, BothEnds.At(side));
    }

    /// <summary>The sausage squeaks like a bath duck. Was it she? Both hands up: nothing in them. But nobody can hold back a trunk.</summary>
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
        Toot();
        Pipkin.Smile();
    }

    /// <summary>It does that by itself.</summary>
    internal void Toot(float voice = 1)
    {
        Play(Effects.NoseTrumpet, speed: voice);
        notes.Burst(6);
        Guest.Wobble(7, 0.4f);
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
    protected override Tasting Taste(Thing treat) => new BothEnds(this, suitors);
    protected internal override Task HandOver(Thing mouthful, Character friend) => friend == Guest ? SuckIn(mouthful) : mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.15f);

    /// <summary>Everybody sees how far it has come in her trunk.</summary>
    async Task SuckIn(Thing mouthful)
    {
        await mouthful.MoveTo(126, 78, 0.15f);
        mouthful.IsVisible = false;
        Play(Effects.Slurp);
        var lump = new Image(Guest, Pictures.TrunkLump, 126, 55, 66, order: 3) { LetsPressesThrough = true };
        await lump.MoveAlong([new(112, 5), new(62, -22), new(14, -8), new(-2, 35)], 0.45f).AndGone();
        Play(Effects.Gulp);
    }

    /// <summary>One bite is left between them. Smack! They will never speak of it. And whoever saw it plays them a march.</summary>
    protected internal override async Task LastBite()
    {
        (Character Friend, int Side)[] lovers = [(Pipkin, -1), (Guest, 1)];
        foreach (var rest in Dish.Children.OfType<Bites>().ToArray()) Alongside(rest.FadeTo(0, 0.2f, delay: 0.2f).AndGone());
        await Task.WhenAll(lovers.Select(one => suitors[one.Friend].Approach(new(232 * one.Side, Size: 1.5f))));
        Play(Effects.Kiss);
        new Particles(this, Sprays.Hearts, 0, 160, order: Layers.Celebration).Burst(24);
        new Image(Pipkin, Pictures.Blush, width: 330) { Opacity = 0, LetsPressesThrough = true }.FadeTo(1, 0.3f);
        Blush.FadeTo(1, 0.3f);
        Dish.MoveTo(0, -700, 0.4f, ease: Ease.In);
        foreach (var (friend, side) in lovers)
        {
            friend.Squash(0.1f);
            Alongside(suitors[friend].Approach(new(300 * side, Size: 1.5f)));
        }
        Play(Effects.DrumRoll);
        await InARow(band.Index(), 0.12f, async one =>
        {
            var (i, (x, sound, sauce, (look, place, width, turn))) = one;
            var marcher = new Marcher(Treat!, x, -600, With(sauce), 300, order: 10 + i, new(-42, -206), new(46, -206)) { Scale = new(0.8f) };
            marcher.Holds(look, place, width, turn);
            await marcher.JumpTo(new(x, 330), 120, 0.45f);
            Play(sound, speed: 0.8f + 0.1f * i);
            Celebration.Burst(marcher.Place, 8);
        });
        Toot();
        foreach (var (friend, _) in lovers) friend.OpenMouth(1);
    }

    /// <summary>Behind the band marches the star, as wide as the stage, then an accordion with toppings for bellows, and a drum with sausages for sticks.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Picture[] stars = [Pictures.StageDog, Pictures.FoodAccordion, Pictures.FoodDrum];
        Alongside(Blow());
        return new Marcher(this, 0, -268, stars.InTurn(time), 1420, order: 12, [.. TrayLook.Row(8, 126, y: -222)]);
    }

    /// <summary>Nobody eats boots.</summary>
    protected internal override Picture[] Wrapping => [Pictures.MarchingBoot];

    // Beside the two of them.
    static readonly (float X, Sound Sound, Palette Sauce, (Picture, Vector2, float, float) Instrument)[] band =
    [
        (750, Effects.NoseTrumpet, Palette.Honey, (Pictures.Trumpet, new(70, -20), 290, 12)), (-660, Effects.Drum, Palette.White, (Pictures.MarchingDrum, new(0, -95), 290, 0)),
        (-850, Effects.Cymbal, Palette.Leaf, (Pictures.Cymbals, new(0, -40), 230, 0)),
    ];
    static Picture With(Palette sauce) => Pictures.Marcher.Recoloured(Palette.Honey, sauce);
}
