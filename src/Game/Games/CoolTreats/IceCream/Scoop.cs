namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>A scoop of ice cream, and all that stands on it. It leans from its foot.</summary>
sealed class Scoop : Thing
{
    const float Sunk = 0.22f;                        // in what it stands on
    const float Runs = 0.6f;                         // so far does sauce run down: the flavour is still seen
    readonly Image ball;
    readonly float bend;

    /// <param name="bend">How many degrees it can lean over what it stands on.</param>
    public Scoop(Thing below, float x, float y, float width, float bend, Palette flavour) : base(below, x, y, order: 1)
    {
        this.bend = bend;
        ball = new(this, Sweets.IceCreamScoopVanilla.Recoloured(Palette.Cream, flavour), width: width) { IsVisible = false };
        ball.Position = new(0, (0.5f - Sunk) * ball.Height);
        Sauce = new(new Thing(ball, 0, 0.5f * (1 - Runs) * ball.Height, order: 1) { Scale = new(1, Runs) }, 0, 0, width);
    }

    public Picture Look => ball.Picture;
    public float Height => ball.Height;
    public Layer Sauce { get; }

    public void Lean(float part) => Turn = part * bend;

    public async Task Fall(Vector2 from, Picture look)
    {
        var rest = ball.Position;
        (ball.Picture, ball.IsVisible, ball.Position, ball.Scale) = (look, true, ToLocal(from), new(0.85f));
        ball.ScaleTo(1, 0.2f);
        await ball.MoveTo(rest, 0.2f, ease: Ease.In);
        Play(Effects.ButterPlop);
        ball.Squash(0.2f, 0.3f);
    }
}
