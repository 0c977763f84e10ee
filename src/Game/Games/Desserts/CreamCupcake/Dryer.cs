namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>A hood over a chair of its own. It is full of batter, and who sits below gets it on the head.</summary>
sealed class Dryer : Thing
{
    const float Wide = 285, High = 250;
    readonly Image dome;
    bool isDown;

    public Dryer(Thing row, float x, Palette batter) : base(row, x, High, order: 6) =>
        dome = new(this, Pictures.Hood.Recoloured(Palette.Sky, batter), 0, 0.365f * Wide, Wide);      // with its cable

    public override Vector2 Extent => new(Wide / 2, 0.3f * Wide);

    /// <summary>Down over a head of this height, and up again.</summary>
    public async Task Cover(float head, Action beneath)
    {
        if (isDown)
        {
            beneath();
            return;
        }
        isDown = true;
        Play(Effects.WhooshIn);
        await MoveTo(Position with { Y = head }, 0.15f, ease: Ease.In);
        Play(Effects.ButterPlop);
        dome.Picture = Pictures.Hood;
        beneath();
        await Shake(9, 0.25f);
        Play(Effects.Pop);
        await MoveTo(Position with { Y = High }, 0.3f, ease: Ease.Back);
        isDown = false;
    }
}
