namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Wavy fries at the fair, and streamers all over it.</summary>
public sealed class PotatoFriesGame : Game
{
    internal static readonly Ware Bowl = Ware.Bowl(Palette.Pink);
    internal static readonly Picture Potato = Russet(Vegetables.Potato), Muddy = Russet(Vegetables.PotatoDirty);
    internal static readonly Picture Raw = Uncooked(Pictures.CrinkleFries), RawStick = Uncooked(Pictures.CrinkleFry);

    public PotatoFriesGame(App app) : base(app, Backgrounds.BurgerStand, Faces.Customer, Vessels.PlateYellow, 620) =>
        (Streamers, Box) = (new(this), new(Dish, -50, 170, order: 3) { IsVisible = false });

    internal Streamers Streamers { get; }
    /// <summary>Of paper.</summary>
    internal Thing Box { get; }
    public override string EventName => "Fries";
    protected override Panel[] LayTables() =>
    [
        new Washing(this), new Peeling(this), new Striking(this), new Frying(this), new Serving(this),
    ];

    /// <summary>With a darker skin than others.</summary>
    internal static Picture Russet(Drawing potato) => potato.Recoloured(Palette.Cream, Palette.Shell).Recoloured(Palette.Crust, Palette.Cocoa);

    internal static Picture Uncooked(Drawing fries) => fries.Recoloured(Palette.Honey, Palette.Cream);

    protected internal override int AtOnce => 2;

    protected internal override Task FirstBite() => Streamers.Fanfare();

    /// <summary>The customer blows up the empty box, larger and larger... bang! And all the fair toots.</summary>
    protected internal override async Task LastBite()
    {
        const int breaths = 3;
        Box.IsOnTop = true;
        Box.ScaleTo(0.5f, 0.4f);
        await Box.JumpTo(Dish.ToLocal(Guest.Mouth - new Vector2(60, 85)), 120, 0.4f);
        for (var breath = 1; breath <= breaths; breath++)
        {
            Guest.HoldBreath(0.3f);
            Play(Effects.SqueezeBottle, speed: 0.8f + 0.15f * breath);
            await Box.ScaleTo(new Vector2(0.5f + 0.12f * breath, 0.5f + 0.05f * breath), 0.3f, ease: Ease.Back);
        }
        Play(Effects.StarBurst);
        Play(Effects.Drum);
        Celebration.Burst(Box.Place, 60);
        Box.IsVisible = false;
        await Streamers.ShootDown();
    }

    /// <summary>A paper streamer swings down from the awning with it, and lets go. Only the large plate would hit the customer's nose.</summary>
    protected override async Task Bring(Thing thing)
    {
        if (thing == Dish)
        {
            await thing.SlideIn();
            return;
        }
        await thing.SwingIn(new Rope(this, Palette.Coral, 16));
        Play(Effects.DropSoft);
    }

    /// <summary>The streamer bobs for more.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Boing);
}
