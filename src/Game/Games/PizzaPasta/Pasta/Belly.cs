namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// All of the pasta is in there, and its slide: the cat's belly is an island in the sauce, and a table. Whatever is eaten from it makes it rounder, and lifts the rest higher.
/// Pipkin floats beside it in her tin.
/// </summary>
sealed class Belly : Thing
{
    const float Wide = 1500, Foot = -520, Flat = 0.5f, Fatter = 0.012f, Fattest = 0.17f, Deep = 34;       // Deep: so far what stands on it sinks in
    static readonly Vector2 head = new(735, -50), boat = new(-735, -95);
    readonly PastaGame game;
    readonly Image hill;
    Spring dent;                                     // a part of its height
    Thing? meal;
    float half;                                      // of its height
    float size = Flat;
    int touches;

    public Belly(Thing slide, PastaGame game) : base(slide, 0, Foot, order: 6)
    {
        this.game = game;
        hill = new(this, Pictures.GiantBelly, width: Wide);
        Scale = new(0.3f);
        ScaleTo(1, 0.5f, ease: Ease.Back);
        game.Guest.MoveTo(head, 0.5f, ease: Ease.Back);
        game.Guest.ScaleTo(1.25f, 0.5f);
        var pipkin = game.Pipkin;
        (pipkin.Order, pipkin.IsOnItsFeet) = (7, false);
        pipkin.ScaleTo(0.85f, 0.4f);
        pipkin.JumpTo(boat, 300, 0.6f);
        _ = new Image(pipkin, Pictures.PastaTinFront, 0, -285, 420, order: 3) { LetsPressesThrough = true };
    }

    float High => hill.Height * hill.Scale.Y;

    /// <summary>This stands on it from now on, on a plate: a hill isn't flat.</summary>
    public void Carry(Thing next)
    {
        (meal, half) = (next, next.Children[0].Extent.Y);
        _ = new Image(next, Vessels.PlateLongTeal, 0, 75 - half, 1150, order: -1) { Scale = new(1, 0.7f) };
    }

    /// <summary>Boing: that made waves, and something comes up again.</summary>
    public void Poke()
    {
        touches++;
        dent.Speed += 2;
        game.Play(Effects.Boing, speed: MathF.Max(0.6f, 1.1f - 0.05f * touches));
        game.Pipkin.Hop(MathF.Min(200, 60 + 12 * touches), 0.6f);
        if (touches % 3 == 0) game.Play(Effects.Burp);
    }

    protected override void Advance(float seconds)
    {
        dent.Pull(160, 7, seconds);
        size = float.Lerp(size, Flat + MathF.Min(Fattest, Fatter * touches), Ease.Follow(4 * seconds));
        hill.Scale = new(1 + 0.2f * dent.Value, size * (1 - dent.Value));
        hill.Position = new(0, High / 2);
        game.Pipkin.Turn = 6 * MathF.Sin(1.8f * Scene.Clock.Now);
        meal?.Position = new(0, Foot + High - Deep + half);
    }
}
