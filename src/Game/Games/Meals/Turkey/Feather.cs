namespace Pipkin.Games.Meals.Turkey;

/// <summary>It lies folded behind the turkey until a finger runs over it.</summary>
sealed class Feather : Thing
{
    const float Thin = 0.62f, Short = 0.86f, Beyond = 45, Hold = 0.9f, Seconds = 0.35f;       // the last but one: where a finger finds it
    readonly Vector2 root, tip;

    /// <param name="tip">Where something good comes to lie.</param>
    public Feather(Thing dish, Palette colour, Vector2 root, Vector2 tip, int order) : base(dish, order: order)
    {
        var (way, look) = (tip - root, Pictures.Feather.Recoloured(Palette.Leaf, colour));
        var length = way.Length() + Beyond;
        (this.root, this.tip) = (root, tip);
        _ = new Image(this, look, 0, (0.5f - Hold) * length, length * look.Size.X / look.Size.Y);
        Turn = -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
        (Scale, Position) = (new(Thin, Short), At(Short));
        WhenTouched = () => Wobble(5);
    }

    /// <summary>What it may show.</summary>
    public required (Picture Picture, float Width)[] Goods { private get; init; }
    /// <summary>Which of them it shows first, and then always the next. If none, it is whatever has its turn.</summary>
    public int? First { private get; init; }
    /// <summary>What it shows.</summary>
    public Bit? Good { get; private set; }
    public bool IsRising { get; private set; }
    /// <summary>How often it has shot up.</summary>
    public int Times { get; private set; }

    /// <summary>It is seen from now on.</summary>
    public void Sprout()
    {
        (IsVisible, Scale, Position) = (true, Vector2.Zero, root);
        ScaleTo(new Vector2(Thin, Short), Seconds);
        MoveTo(At(Short), Seconds);
    }

    /// <summary>Up it shoots, as far as it goes, and takes something good along.</summary>
    public async Task Unfold(int turn)
    {
        IsRising = true;
        var (picture, width) = Goods[(First + Times ?? turn) % Goods.Length];
        Times++;
        Good = new(Parent!, picture, 0, 0, width, order: 2) { Position = Vector2.Lerp(root, tip, 0.6f), Scale = new(0.3f), IsOnTop = true, LetsPressesThrough = true };
        Good.ScaleTo(1, Seconds, ease: Ease.Back);
        Good.MoveTo(tip, Seconds, ease: Ease.Back);
        (Scale, Position) = (new(Thin, Short), At(Short));
        ScaleTo(1, Seconds, ease: Ease.Back);
        MoveTo(At(1), Seconds, ease: Ease.Back);
        await After(Seconds);
        (IsRising, Good.IsOnTop, Good.LetsPressesThrough) = (false, false, false);
    }

    // Its root stays where it is, however long it is.
    Vector2 At(float length) => root + length * Hold * (tip - root + Beyond * Vector2.Normalize(tip - root));
}
