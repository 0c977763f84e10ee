namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Butter in a tin, wherever the brush has been.</summary>
sealed class Coat
{
    readonly Smear film;
    readonly float reach, middle;                    // from there to its edge, and how high up that is
    float left, right;                               // how far the brush came

    public Coat(Vessel tin)
    {
        Tin = tin;
        (reach, middle) = (0.42f * tin.Width, 0.08f * tin.Width);
        film = new(tin.Inside, thickness: 0.34f * tin.Width) { LetsPressesThrough = true };
        _ = new Image(film, Pictures.TinShine, width: tin.Width) { LetsPressesThrough = true };
    }

    public Vessel Tin { get; }
    /// <summary>How much of it the child has done.</summary>
    public float Part => (right - left) / (2 * reach);

    /// <summary>Wherever the brush is over it, it paints.</summary>
    public void Touch(Vector2 place)
    {
        var (x, y) = (film.ToLocal(place).X, film.ToLocal(place).Y);
        if (MathF.Abs(x) > 1.1f * reach || MathF.Abs(y) > 1.2f * reach) return;
        film.Touch(film.ToScene(x, Math.Clamp(y, middle - 15, middle + 15)));
        (left, right) = (MathF.Min(left, x), MathF.Max(right, x));
    }

    /// <summary>What the child has left out the brush does by itself.</summary>
    public async Task Complete(Item brush)
    {
        if (Part < 0.6f)
            for (var step = -2; step <= 2; step++)
            {
                await brush.Reach(Edge(step / 2f), brush.WorkingEnd, turn: 0, seconds: 0.09f);
                film.Touch(Edge(step / 2f));
            }
        film.Touch(Edge(-1));
        film.Touch(Edge(1));

        Vector2 Edge(float part) => film.ToScene(part * reach, middle);
    }
}
