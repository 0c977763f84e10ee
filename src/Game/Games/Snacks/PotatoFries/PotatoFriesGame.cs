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

    /// <summary>The customer blows up the empty box, larger and larger... bang! All the fair toots, and what is left of the box makes a fine hat.</summary>
    protected internal override async Task LastBite()
    {
        const int breaths = 4;
        Box.IsOnTop = true;
        Box.TurnTo(-90, 0.4f);                       // its opening is at her mouth
        await Blow(0.4f, 0.4f);
        for (var breath = 1; breath <= breaths; breath++)
        {
            await After(0.25f);
            Guest.HoldBreath(0.4f);
            Play(Effects.SqueezeBottle, speed: 0.8f + 0.15f * breath);
            await Blow(0.4f + 0.2f * breath, 0.35f);
        }
        await Box.Shake(14, 0.5f);
        Play(Effects.StarBurst);
        Play(Effects.Drum);
        Celebration.Burst(Box.Place, 90);
        foreach (var thing in (Thing[])[Dish, .. Friends]) thing.Hop(110, 0.5f);
        Alongside(Streamers.ShootDown());
        Box.PutOn(Pipkin);
        Box.TurnTo(180, 0.6f);
        Box.ScaleTo(0.4f, 0.6f);
        await Box.JumpTo(new(0, 205), 60, 0.7f);
        Play(Effects.DropSoft);
        await Pipkin.Squash();

        Motion Blow(float size, float seconds)
        {
            Box.ScaleTo(size, seconds, ease: Ease.Back);
            return Box.MoveTo(Dish.ToLocal(Guest.Mouth) - new Vector2(190 * size, 0), seconds, ease: Ease.Back);
        }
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
