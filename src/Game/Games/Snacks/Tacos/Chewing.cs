namespace Pipkin.Games.Snacks.Tacos;

/// <summary>The finger chews: up and down with it goes the upper jaw of the large one. At each bite it shakes something loose.</summary>
sealed class Chewing(Tasting eating, Thing palate, Thing lip) : Leading
{
    /// <summary>How high the upper jaw is.</summary>
    public const float Open = 405;
    const float Deep = 215, Highest = 260, Lowest = -120, Stroke = 230;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    protected override Vector2[] Way => [new(0, 280), new(0, -110), new(0, 280), new(0, -110)];
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    public override Task Give(Character friend, Vector2? near) => eating.Give(friend, near);

    protected override bool Lead(Vector2 finger)
    {
        var shut = Math.Clamp((Highest - finger.Y) / (Highest - Lowest), 0, 1);
        palate.Position = new(0, Open - Deep * shut);
        if (!HasGone(Stroke)) return false;
        lip.Hop(50, 0.3f);
        return true;
    }

    /// <summary>Open wide.</summary>
    protected override void Rest()
    {
        if (IsLed) palate.MoveTo(0, Open, 0.25f, ease: Ease.Back);
    }
}
