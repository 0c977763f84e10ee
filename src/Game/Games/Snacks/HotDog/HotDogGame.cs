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
    }

    public Sausage Sausage { get; }
    /// <summary>On the penguin's cheeks.</summary>
    public Image Blush { get; }
    public override string EventName => "Hot Dog";
    protected override Panel[] LayTables() => [new Cutting(this), new Filling(this)];

    /// <summary>A gentleman has several, for so many things.</summary>
    internal static TrayLook Napkins(int count)
    {
        var wide = MathF.Min(215, 1080 / count);
        return TrayLook.Held(Pictures.Napkin, wide, count, y: -0.02f * wide, size: 0.72f * wide, open: new(-10, 540 - wide / 2));
    }

    /// <summary>He takes a deep bow. This time it was no bottle.</summary>
    protected override async Task Finale()
    {
        Alongside(Guest.Bow());
        await After(0.4f);
        Play(Effects.RudeLittle);
        Pipkin.Stares = Guest.Place;
        Pipkin.OpenMouth(1);
        Alongside(Blush.FadeTo(1, 0.3f));
        await After(0.8f);
        Pipkin.Stares = null;
        Pipkin.Cheer();
        Guest.Cheer();
    }
}
