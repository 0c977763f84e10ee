namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Wavy fries at the fair, and streamers all over it.</summary>
public sealed class PotatoFriesGame : Game
{
    internal static readonly Ware Bowl = Ware.Bowl(Palette.Pink);
    /// <summary>With a darker skin than others.</summary>
    internal static readonly Picture Potato = Russet(Vegetables.Potato), Muddy = Russet(Vegetables.PotatoDirty);
    internal static readonly Picture Raw = Uncooked(Pictures.CrinkleFries), RawStick = Uncooked(Pictures.CrinkleFry);

    public PotatoFriesGame(App app) : base(app, Backgrounds.BurgerStand, Faces.Customer, Vessels.PlateYellow, 620) => Streamers = new(this);

    internal Streamers Streamers { get; }
    public override string EventName => "Fries";
    protected override Panel[] LayTables() =>
    [
        new Washing(this), new Peeling(this), new Cutting(this, Raw, Bowl, Uncooked(Pictures.CrinkleFriesFalling), Streamers.Clap), new Frying(this), new Serving(this),
    ];

    static Picture Russet(Drawing potato) => potato.Recoloured(Palette.Cream, Palette.Shell).Recoloured(Palette.Crust, Palette.Cocoa);

    static Picture Uncooked(Drawing fries) => fries.Recoloured(Palette.Honey, Palette.Cream);

    protected internal override Task FirstBite() => Streamers.Fanfare();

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
