namespace Pipkin.Kit;

/// <summary>Stands where the button that leads on will be, and grows golden from its middle with each thing on the dish until there are enough.</summary>
public sealed class WishingStar : Image
{
    const float Almost = 0.75f;                      // it never looks full before it is
    readonly Image light;
    readonly Herald? herald;

    public WishingStar(Thing panel) : base(panel, Interface.StarEmpty, 830, -420, 150, Layers.Controls)
    {
        light = new(this, Interface.StarYellow, width: 150) { Scale = Vector2.Zero, LetsPressesThrough = true };
        herald = Herald.Behind(this);
        Scale = Vector2.Zero;
    }

    /// <param name="count">How many there are.</param>
    public async Task Fills(int enough, Func<int> count)
    {
        ScaleTo(1, 0.5f, ease: Ease.Back);
        for (var there = count(); there < enough; there = count())
        {
            light.ScaleTo(Almost * there / enough, 0.4f, ease: Ease.Back);
            herald?.Peep(Almost * there / enough);
            await Until(() => count() != there);
        }
        await light.ScaleTo(1, 0.3f, ease: Ease.Back);
        ScaleTo(0, 0.3f);
    }
}
