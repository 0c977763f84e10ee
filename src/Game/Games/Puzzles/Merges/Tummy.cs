namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// The guest has eaten the whole shop, and all of it can be seen in there. Whoever is poked comes up: a twin with a hiccup, and a stranger only as far as the cheeks.
/// The less is left, the slimmer gets the thief.
/// </summary>
sealed class Tummy : MergePuzzle
{
    public const float Middle = -160;
    const float Low = -335, Wide = 1240;
    /// <summary>Who has none of these waits above her mouth.</summary>
    static readonly Vector2[] places = [new(-145, -168), new(145, -168), new(0, 55), new(-270, 40), new(270, 40), new(-365, -150), new(365, -150)];
    readonly Thing belly;
    readonly Image skin;

    public Tummy(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        belly = new(this, Middle, Low) { WhenTouched = Tickle };
        skin = new(belly, Pictures.Tummy, width: Wide, order: -1) { IsFixed = true, WhenTouched = Tickle };
    }

    protected internal override View View => View.Closer;
    protected override Thing Board => belly;
    protected override float Pace => 10;
    protected override (Vector2 Ground, float Size) Front => (new(745, -500), 1.35f);

    float Size => 1 - 0.05f * Merges;

    protected override void Arrange()
    {
        skin.ScaleTo(Size, 0.4f, ease: Ease.Back);
        base.Arrange();
    }

    /// <summary>Each time somebody is out, the others tumble, and have room to grow.</summary>
    protected override void Seat(MergePiece piece)
    {
        var inside = Others.Take(places.Length).OrderBy(static other => other.Lot).ToList();
        var place = inside.IndexOf(piece);
        piece.Stand(place < 0 ? new(0, 1000) : places[(place + 3 * Merges) % inside.Count], 0.88f + 0.05f * Merges);
        (piece.Order, piece.HasShadow) = (1 - (int)piece.Ground.Y / 100, false);
    }

    protected override async Task Bring()
    {
        while (true)
        {
            var piece = await Any(OneOf(Others.Take(places.Length).ToArray(), Twin).Pressed(), OneOf([Riser]).DroppedOn(Twin).TakesBack())
                .Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            Tickle();
            if (piece == Riser) piece = Twin;
            piece.PutOn(this);
            piece.ScaleTo(0.6f, 0.1f);
            await piece.MoveTo(Game.Guest.Mouth, 0.1f);
            if (piece == Twin) break;
            Game.Guest.HoldBreath(0.6f);
            await After(0.2f);                       // "Not that one!"
            Play(Effects.Gulp, speed: 1.3f);
            piece.PutOn(belly);
            piece.ScaleTo(1, 0.3f);
        }
        Play(Effects.Hiccup, speed: 1.4f - 0.6f * Twin.Part);
        Game.Guest.OpenMouth(0.5f);
        Twin.ScaleTo(1, 0.2f);
        await Twin.JumpTo(Riser.Spot, 160, Swift(0.24f), turn: 360);
        Twin.Turn = 0;
    }

    /// <summary>It is as soft as jelly.</summary>
    void Tickle()
    {
        Play(Effects.Boing, 0.6f, speed: 0.7f + 0.06f * Merges);
        belly.Squash(0.12f, 0.7f);
    }

    /// <summary>There is nothing left in there.</summary>
    protected override Task Finish()
    {
        belly.FadeTo(0, 0.3f);
        Game.Guest.SlideTo(-570);                    // beside the tray
        return base.Finish();
    }
}
