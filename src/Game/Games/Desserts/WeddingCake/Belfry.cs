namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Two bells under the roof of the tent.</summary>
sealed class Belfry : Thing
{
    const float Rope = 30;                           // so far below the roof they swing: the hand shows only what hangs in the picture
    readonly Thing[] bells;

    /// <param name="apart">From the middle to each of them.</param>
    public Belfry(Panel panel, float x, float apart) : base(panel, x, 560)
    {
        bells = [.. new[] { -apart, apart }.Select(side => new Thing(this, side, -Rope))];
        foreach (var bell in bells) _ = new Image(bell, Pictures.Bell, 0, Rope - 110, 160);
    }

    /// <summary>The child rings one of them, or knocks at the chapel below.</summary>
    public Invitation<Thing> Rung(Thing chapel) => OneOf([.. bells, chapel]).Pressed().ShownAtOnce();

    public void Swing()
    {
        foreach (var bell in bells) bell.Wobble(28, 1.4f);
    }

    /// <summary>Ding, dong, as long as something takes.</summary>
    public async Task Peal(float seconds)
    {
        const int strokes = 8;
        for (var stroke = 0; stroke < strokes; stroke++)
        {
            if (stroke % 4 == 0) Swing();
            Scene.PlayNote(Effects.Chime, stroke % 2 == 0 ? 4 : 0);
            await After(seconds / strokes);
        }
    }
}
