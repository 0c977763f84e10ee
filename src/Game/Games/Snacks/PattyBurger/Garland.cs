namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Slices on a string that comes out of the hat. Hung up by its end, it is a part of the curtain.</summary>
sealed class Garland : Thing
{
    const float Apart = 92, Sag = 0.28f;
    const int Odd = 4;                               // seen when it is pulled far
    static readonly Vector2 whole = new(-700, -60);              // where its end is when all of it has come out: seen from the hat
    readonly Band thread;
    readonly Image[] pieces;                         // the first leads
    readonly Thing tail;

    public Garland(Panel panel, Vector2 place, Trick trick) : base(panel, place.X, place.Y, order: 7)
    {
        (thread, tail) = (new(this, Palette.Butter, 20) { LetsPressesThrough = true }, new(this));
        pieces = [.. Enumerable.Range(0, 6).Select(i => new Image(this, i == Odd ? trick.Oddment : trick.Slice, width: 112, order: 1))];
    }

    public Image End => pieces[0];
    /// <summary>Whoever takes hold of it there means all of it.</summary>
    public IEnumerable<Thing> Others => pieces.Skip(1);

    public void LookOut() => End.MoveTo(-75, 0, 0.3f);

    /// <summary>It has been pulled, wherever from.</summary>
    public void ComeOut()
    {
        Scene.PlayNote(Effects.Whistle, 4);
        End.MoveTo(whole, 0.3f, ease: Ease.Back);
    }

    /// <summary>Its end stays here, and all else drops out of the hat.</summary>
    public void HangOn(Vector2 hook)
    {
        Play(Effects.Twang);
        End.MoveTo(ToLocal(hook), 0.15f);
        tail.MoveTo(ToLocal(hook) - new Vector2(0, Apart * pieces.Length), 0.5f, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        var (from, to) = (tail.Position, ToLocal(End.Place));
        var (length, wide) = (Vector2.Distance(from, to), MathF.Abs(to.X - from.X));
        var bend = (from + to) / 2 + new Vector2(14 * MathF.Sin(1.5f * Scene.Clock.Now + Position.X), -Sag * wide);
        thread.Lie(from, bend, to);
        foreach (var (i, piece) in pieces.Index().Skip(1))
        {
            var part = 1 - i * Apart / MathF.Max(1, length);
            piece.IsVisible = part > 0;
            piece.Position = Vector2.Lerp(Vector2.Lerp(from, bend, part), Vector2.Lerp(bend, to, part), part);
        }
    }
}
