namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>One storey of the cake: a sponge that is covered with cream.</summary>
public sealed class Tier : Item
{
    const float Radius = 0.46f, Flat = 0.4f, Floor = -0.145f, Ceiling = 0.155f;
    readonly Image cream;

    public Tier(Thing parent, float x, float y, float width, int order = 1) : base(parent, Sweets.CakeSpongePlain, x, y, width, order) =>
        cream = new(this, Pictures.Cream, width: 1.1f * width) { Fill = 0, FillFrom = FillFrom.Left, LetsPressesThrough = true };

    /// <summary>The middle of its top.</summary>
    public Vector2 Top => new(0, Ceiling * Width);

    /// <summary>A place round it: 0 degrees is in front, 90 at the right.</summary>
    /// <param name="height">From its foot, 0, to its top, 1.</param>
    public Vector2 Round(float degrees, float height, float radius = 1)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new Vector2(sin * radius * Radius, float.Lerp(Floor, Ceiling, height) - cos * radius * Radius * Flat) * Width;
    }

    /// <summary>A piping bag goes once along its rim, and the cream follows.</summary>
    public async Task Cover(Image bag, Palette colour)
    {
        const float seconds = 1.8f;
        var tip = new Vector2(0, bag.Height / 2);
        (cream.Picture, cream.Fill) = (Pictures.Cream.Recoloured(Palette.White, colour), 0);
        await bag.MoveTo(Round(-80, 1) + tip, 0.3f);
        Scene.Speaker.Play(Effects.SqueezeBottle);
        Alongside(bag.Squash(-0.15f, seconds));
        Alongside(cream.FillTo(1, seconds, ease: Ease.Linear));
        await bag.MoveAlong([.. Enumerable.Range(0, 17).Select(i => Round(i * 10 - 80, 1) + tip)], seconds, ease: Ease.Linear);
        await bag.FadeTo(0, 0.2f);
        bag.Remove();
        Alongside(this.Squash(0.06f));
    }
}
