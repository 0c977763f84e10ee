namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A vegetable with a face, six legs and three dots: now who could that be? Each dot that is pressed springs out, and is a slice.</summary>
sealed class Beetle
{
    static readonly (float X, float Y)[] spots = [(-0.3f, -0.3f), (0.12f, 0.28f), (0.56f, -0.22f)];
    readonly Food body;
    readonly Image head;
    readonly List<Image> slices = [];

    public Beetle(Food body, Picture slice)
    {
        var (x, y) = (body.Extent.X, body.Extent.Y);
        this.body = body;
        _ = new Image(body, Pictures.BeetleLegs, 0.1f * x, -0.98f * y, 1.7f * x, order: -1) { LetsPressesThrough = true };
        head = new(body, Pictures.BeetleHead, -0.95f * x, 0.1f * y, 105, order: 4) { LetsPressesThrough = true };
        Dots = [.. spots.Select(spot => new Image(body, slice, spot.X * x, spot.Y * y, 80, order: 3))];
        head.Wobble(10, 2);
    }

    public Image[] Dots { get; }

    /// <summary>It leaves a hole, and lies down before the others.</summary>
    public void Lose(Image dot)
    {
        _ = new Image(body, Pictures.Dot.Recoloured(Palette.Red, Palette.Iron), dot.Position.X, dot.Position.Y, 76, order: 2) { LetsPressesThrough = true };
        body.Play(Effects.Pop, speed: 1 + 0.2f * slices.Count);
        head.Hop(30, 0.3f);
        dot.PutOn(body.Parent!);
        (dot.Order, dot.LetsPressesThrough) = (6, true);
        dot.JumpTo(new(95 * slices.Count + 40, -40), 120, 0.35f, turn: 360);
        slices.Add(dot);
    }

    /// <summary>What is left are slices, and somebody small who never belonged to them. From now on it looks on.</summary>
    public void Unmask(Panel table, Vector2 seat)
    {
        foreach (var part in body.Children.Where(part => part != head).ToArray()) part.IsVisible = false;
        head.PutOn(table);
        _ = new Image(head, Pictures.Dot.Recoloured(Palette.Red, Palette.Iron), 4, -62, 96, order: -1) { LetsPressesThrough = true };
        _ = new Image(head, Pictures.BeetleLegs, 0, -112, 84, order: -2) { LetsPressesThrough = true };
        head.ScaleTo(1.7f, 0.5f);
        head.JumpTo(seat, 200, 0.5f, turn: 360);
        foreach (var slice in slices) Alongside(slice.FadeTo(0, 0.2f, delay: 0.3f).AndGone());
    }
}
