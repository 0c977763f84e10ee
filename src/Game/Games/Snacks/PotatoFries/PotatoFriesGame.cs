namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Wavy fries at the fair, when all its lamps are lit, and streamers all over it.</summary>
public sealed class PotatoFriesGame : Game
{
    internal static readonly Ware Bowl = Ware.Bowl(Palette.Red, Pictures.PopcornTubFront);
    internal static readonly Picture Potato = Russet(Vegetables.Potato), Muddy = Russet(Vegetables.PotatoDirty);
    internal static readonly Picture Raw = Uncooked(Pictures.CrinkleFries), RawStick = Uncooked(Pictures.CrinkleFry);
    /// <summary>What they are dipped into.</summary>
    internal static readonly (Picture Bowl, Palette Sauce)[] Dips =
        [(Pantry.KetchupBowl, Palette.Red), (Pantry.MayonnaiseBowl, Palette.White), (Pantry.MustardBowl, Palette.Butter), (Pantry.GreenSauceBowl, Palette.Lettuce)];
    static readonly Palette[] potatoes = [Palette.Honey, Palette.Orange, Palette.Plum];
    readonly Looping looping;

    public PotatoFriesGame(App app) : base(app, Backgrounds.FairByLamplight, Faces.Raccoon, Vessels.PlateYellow, 620)
    {
        (Streamers, Box) = (new(this), new(Dish, -50, 170, order: 3) { IsVisible = false });
        Treat = looping = new(this);
        _ = new Onlooker(Wall!, Pictures.CoasterCar, 432, 352, 175, Effects.Whee);
    }

    internal Streamers Streamers { get; }
    internal Thing Box { get; }
    internal Palette Paper { get; set; } = Palette.Coral;
    /// <summary>Which of them the child has chosen.</summary>
    internal int Dip { private get; set; }
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White);
    protected internal override Picture? Herald => Pictures.Goldfish;
    public override string EventName => "Fries";
    protected override Panel[] LayTables() =>
    [
        new Washing(this), new Peeling(this), new Striking(this), new Frying(this), new Serving(this),
    ];

    /// <summary>With a darker skin than others.</summary>
    internal static Picture Russet(Drawing potato) => potato.Recoloured(Palette.Cream, Palette.Shell).Recoloured(Palette.Crust, Palette.Cocoa);

    internal static Picture Uncooked(Drawing fries) => fries.Recoloured(Palette.Honey, Palette.Cream);

    protected internal override Task FirstBite() => Streamers.Fanfare();

    /// <summary>Nobody needs a plate who can ride round it.</summary>
    protected override async Task Finale()
    {
        Dish.PutOn(looping);
        Dish.ScaleTo(1.3f, 0.4f);
        Dish.MoveTo(0, -282, 0.4f);
        looping.IsVisible = true;
        Play(Effects.Whistle);
        await InARow(Friends.Index(), 0.2f, one => looping.TakeOn(one.Item, one.Index));
    }

    /// <summary>As seen from the ground.</summary>
    protected override View PartyView { get; } = new(-410, new(1.6f), 1);
    protected override Tasting Taste(Thing treat) => new Driving(looping, Tasting.Of(Dish, Crumb));

    /// <summary>They shoot into whatever mouth is just riding past.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Whistle, speed: 1.3f);
        looping.Push();
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 90, 0.45f, turn: 720);
    }

    /// <summary>
    /// The raccoon blows up the empty box, larger and larger... bang! All the fair toots, what is left of the box makes a fine hat, and there was a prize in it.
    /// </summary>
    protected internal override async Task LastBite()
    {
        const int breaths = 3;
        looping.Stop();
        var (mouth, blown) = (Guest.ToLocal(Guest.Mouth), new Image(Guest, Pictures.BlownBox.Recoloured(Palette.Coral, Paper), width: 560, order: 5) { Scale = new(0.2f) });
        blown.Position = Guest.ToLocal(Box.Place);
        Box.IsVisible = false;
        for (var breath = 1; breath <= breaths; breath++)
        {
            var size = 0.25f + 0.25f * breath;
            Guest.HoldBreath(0.7f);
            Play(Effects.SqueezeBottle, speed: 0.8f + 0.15f * breath);
            blown.ScaleTo(size, 0.35f, ease: Ease.Back);
            await blown.MoveTo(mouth - new Vector2(size * blown.Width / 2, 0), 0.35f, ease: Ease.Back);
            await After(0.1f);
        }
        Guest.HoldBreath(0.35f);
        await blown.Shake(14, 0.35f);
        blown.Remove();
        Play(Effects.StarBurst);
        Play(Effects.Drum);
        Celebration.Burst(blown.Place, 90);
        foreach (var thing in (Thing[])[Dish, .. Friends]) thing.Hop(110, 0.5f);
        Alongside(Streamers.ShootDown());
        var hat = new Image(Pipkin, Mains.FrenchFriesBoxFront.Recoloured(Palette.Coral, Paper), width: 290, order: 4)
            { Position = Pipkin.ToLocal(blown.Place), Scale = new(1, 0.72f) };
        await hat.JumpTo(new(0, 115), 60, 0.5f, turn: 180);
        Play(Effects.DropSoft);
        await Pipkin.Squash();
    }

    /// <summary>A big wheel, and this one is of fries, and is dipped into sauce instead of water. It is always another kind, and the ride goes on.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Dish.IsVisible = false;
        looping.GoOn();
        Play(Effects.Whistle, speed: 0.8f);
        var wheel = Serve(Pictures.FriesWheel.Recoloured(Palette.Honey, potatoes.InTurn(time)).Recoloured(Palette.Red, Dips.InTurn(Dip + time).Sauce),
            0, 0, 1010);
        wheel.PutOn(looping);
        return wheel;
    }

    /// <summary>A paper streamer swings down from the awning with it, and lets go. Only the large plate would hit the raccoon's nose.</summary>
    protected override async Task Bring(Thing thing)
    {
        await (thing == Dish ? thing.SlideIn() : thing.SwingIn(new Rope(this, Palette.Coral, 16)));
        Play(Effects.DropSoft);
    }

    /// <summary>Sauce comes down by big wheel.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) => piece.RideTo(place, Pictures.Gondola, 240, above: -28, high: 60, seconds: 0.5f);

    /// <summary>The streamer bobs for more.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Boing);
}
