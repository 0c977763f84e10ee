namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// The last noodle, with an end in each mouth. Both swing it, or the finger does, and as many lambs skip over it as the child calls: each is fatter than the one before.
/// </summary>
sealed class SkippingRope : Thing
{
    const int Most = 7;
    const float Middle = 20, High = 460, Round = 1.15f, Ground = -330, Row = 250;        // Round: the seconds of one
    readonly Game game;
    readonly Band noodle;
    readonly List<Image> lambs = [];
    float age, height = Middle, aside;
    bool isLow;

    public SkippingRope(Game game) : base(game, order: Layers.Controls - 4)
    {
        (this.game, LetsPressesThrough) = (game, true);
        noodle = new(this, Palette.Butter, 44, order: 1);
    }

    /// <summary>Out of the clouds. They make room for each other.</summary>
    public void Add()
    {
        if (lambs.Count == Most)
        {
            Skip();
            return;
        }
        var wide = 190 + 26 * lambs.Count;
        var lamb = new Image(this, Pictures.Sheep, 0, 800, wide, order: -lambs.Count);
        lambs.Insert(lambs.Count % 2 == 0 ? lambs.Count : 0, lamb);
        game.PlayNote(Effects.NoseTrumpet, Most - lambs.Count);
        foreach (var (i, one) in lambs.Index())
            one.MoveTo(Row * (i - (lambs.Count - 1) / 2f) * MathF.Min(1, 5f / lambs.Count), Ground + one.Extent.Y - 80, 0.35f, ease: Ease.In);
    }

    protected override void Advance(float seconds)
    {
        var before = height;
        if (game.Loop.Pointer.Leads is { } finger) (height, aside) = (float.Lerp(height, finger.Y, Ease.Follow(20 * seconds)), finger.X);
        else
        {
            age += seconds;
            (height, aside) = (float.Lerp(height, Middle + High * MathF.Cos(MathF.Tau * age / Round), Ease.Follow(20 * seconds)), 0.9f * aside);
        }
        noodle.Order = height > before ? -Most - 1 : 1;       // up behind them, and down before them
        var (from, to) = (ToLocal(game.Pipkin.Mouth), ToLocal(game.Guest.Mouth));
        noodle.Lie(from, 2 * new Vector2(0.4f * aside, height) - (from + to) / 2, to);
        if (height < Middle != isLow && (isLow = !isLow)) Skip();
    }

    void Skip()
    {
        game.Play(Effects.Boing, speed: 1.3f);
        foreach (var lamb in lambs) lamb.Hop(190, 0.55f);
    }
}
