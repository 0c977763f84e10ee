namespace Pipkin;

/// <summary>What Pipkin thinks of: the dish to come, or one after the other while none is chosen.</summary>
sealed class Dream : Thing
{
    const float Each = 0.9f;
    readonly IReadOnlyList<Picture> dishes;
    readonly Image dish;
    int shown;

    public Dream(Thing parent, IReadOnlyList<Picture> dishes, float x, float y) : base(parent, x, y)
    {
        this.dishes = dishes;
        _ = new Image(this, Interface.ThoughtBubble, width: 400) { Scale = new(-1, 1) };
        dish = new(this, dishes[0], 0, 20, 210);
    }

    protected override void Advance(float seconds)
    {
        Turn = 2.5f * MathF.Sin(2 * Scene.Clock.Now);
        var next = (int)(Scene.Clock.Now / Each) % dishes.Count;
        if (next == shown) return;
        dish.Picture = dishes[shown = next];
        dish.Punch(0.15f);
    }
}
