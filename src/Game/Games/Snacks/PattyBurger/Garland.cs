namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Slices on a string that comes out of the hat. Wherever somebody takes hold of it, all of it comes.</summary>
sealed class Garland : Thing
{
    const float Apart = 118, Sag = 0.28f;
    const int Odd = 6;                               // seen when it is pulled far
    static readonly Vector2 whole = new(-870, -110);             // where its end is when all of it has come out: seen from the hat
    readonly Band thread;
    readonly Image[] pieces;                         // the first leads

    /// <param name="oddment">What else was in there.</param>
    public Garland(Panel panel, Vector2 hat, Picture slice, Picture oddment) : base(panel, hat.X, hat.Y, order: 7)
    {
        thread = new(this, Palette.Butter, 20) { LetsPressesThrough = true };
        pieces = [.. Enumerable.Range(0, 9).Select(i => new Image(this, i == Odd ? oddment : slice, width: 112, order: 1))];
        End.MoveTo(-75, 0, 0.3f);
    }

    public Image End => pieces[0];

    /// <summary>It has been pulled, wherever from.</summary>
    public void ComeOut()
    {
        Scene.PlayNote(Effects.Whistle, 4);
        End.MoveTo(whole, 0.3f, ease: Ease.Back);
    }

    /// <summary>All of it runs into this bowl, but for what hops back into the hat.</summary>
    public async Task RunInto(Vessel bowl, Content heap)
    {
        thread.Remove();
        Alongside(heap.Rise(0.6f));
        await InARow(pieces.Where(static piece => piece.IsVisible), 0.06f, async piece =>
        {
            piece.ScaleTo(0.4f, 0.35f);
            await piece.JumpTo(piece == pieces[Odd] ? Vector2.Zero : ToLocal(bowl.ToScene(bowl.Middle)), 120, 0.35f);
            piece.IsVisible = false;
        });
        Remove();
    }

    protected override void Advance(float seconds)
    {
        if (thread.IsGone) return;
        var to = ToLocal(End.Place);
        var (length, bend) = (to.Length(), to / 2 - new Vector2(0, Sag * to.Length()));
        thread.Lie(Vector2.Zero, bend, to);
        foreach (var (i, piece) in pieces.Index().Skip(1))
        {
            var part = 1 - i * Apart / MathF.Max(1, length);
            piece.IsVisible = part > 0;
            piece.Position = 2 * part * (1 - part) * bend + part * part * to;
        }
    }
}
