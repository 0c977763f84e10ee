namespace Pipkin.Kit;

/// <summary>Stands where the button that leads on will be, and fills with each thing on the dish until there are enough.</summary>
public sealed class WishingStar : Image
{
    readonly Image light;

    public WishingStar(Thing panel) : base(panel, Interface.StarEmpty, 830, -420, 150, Layers.Controls)
    {
        light = new(this, Interface.StarYellow, width: 150) { Fill = 0, FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        Scale = Vector2.Zero;
    }

    /// <param name="count">How many there are.</param>
    public async Task Fills(int enough, Func<int> count)
    {
        Alongside(ScaleTo(1, 0.5f, ease: Ease.Back));
        for (var there = count(); there < enough; there = count())
        {
            Alongside(light.FillTo(there / (float)enough, 0.4f));
            await Until(() => count() != there);
        }
        await light.FillTo(1, 0.3f);
        Alongside(ScaleTo(0, 0.3f));
    }
}
