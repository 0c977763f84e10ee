namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Dough under the child's hands: it gives way where it is pushed, and each push takes up more of the flour round it.</summary>
sealed class Lump : Item
{
    const int Pushes = 3;
    const float Small = 0.4f, Rub = 150;             // as much as one push
    readonly Vector2 middle;
    Thing? board;
    float size = Small, flat;

    public Lump(Thing panel, float x, float y) : base(panel, Mains.DoughBall, x, y, 560, order: 4) => middle = Position;

    /// <summary>Pushed or rubbed, as the child likes.</summary>
    /// <param name="each">What comes of each push.</param>
    public async Task Kneaded(Vessel flour, Thing board, Action each)
    {
        (this.board, IsVisible, Scale, flour.LetsPressesThrough) = (board, true, Vector2.Zero, true);
        var (full, high) = (flour.Scale, flour.Position);
        for (var push = 1; push <= Pushes; push++)
        {
            await Any(OneOf([this, board]).Pressed(), this.RubbedOn(this, Rub), board.RubbedOn(board, Rub)).Saying(Voices.Dough).Quietly(push > 1).ShownAtOnce();
            var part = push / (float)Pushes;
            (size, flat) = (float.Lerp(Small, 1, part), 0.35f);
            Scene.Speaker.Play(Effects.ButterPlop, speed: 0.8f + 0.3f * part);
            Print();
            each();
            Alongside(flour.ScaleTo(full * new Vector2(1 - 0.3f * part, 1 - 0.85f * part), 0.3f));
            Alongside(flour.MoveTo(high - new Vector2(0, 0.7f * part * flour.Extent.Y), 0.3f));
            Alongside(flour.FadeTo(MathF.Min(1, 3 * (1 - part)), 0.3f));
        }
        this.board = null;
    }

    /// <summary>The child's hand, white with flour.</summary>
    void Print()
    {
        var place = Vector2.Clamp(ToLocal(Scene.Loop.Pointer.Place), -Extent / 2, Extent / 2);
        var print = new Image(this, Pictures.HandPrint, width: 150, order: 1) { Position = place, Turn = Scene.Loop.Random.Next(-35, 35), LetsPressesThrough = true };
        Alongside(Fade(print));
    }

    static async Task Fade(Image print)
    {
        await print.FadeTo(0, 0.6f, delay: 0.9f);
        print.Remove();
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var pointer = Scene.Loop.Pointer;
        var hand = board is not null && (pointer.Hand == this || pointer.Hand == board)
            ? Vector2.Clamp(0.35f * (Parent!.ToLocal(pointer.Place) - middle), new(-90, -30), new(90, 30)) : Vector2.Zero;
        var soon = 1 - MathF.Exp(-14 * seconds);
        flat *= MathF.Exp(-5 * seconds);
        Position = Vector2.Lerp(Position, middle + hand, soon);
        Scale = Vector2.Lerp(Scale, size * new Vector2(1 + flat, 1 - flat), soon);
        Turn = float.Lerp(Turn, -0.12f * hand.X, soon);
    }
}
