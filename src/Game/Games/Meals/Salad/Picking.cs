namespace Pipkin.Games.Meals.Salad;

/// <summary>A finger runs through flowers and leaves, and all that it touches flies off. What is left in the bowl sinks a little, but never so deep that nobody sees it.</summary>
sealed class Picking(Tasting tasting, Vessel bowl) : Leading
{
    const float Step = 8, Floor = -50, Flowers = 190;       // which stand on stalks
    const float Near = 110;
    static readonly Vector2[] flowers = [new(-360, 300), new(-190, 480), new(0, 540), new(190, 480), new(360, 300)];

    public override bool IsOver => tasting.IsOver;
    protected override float Pause => 0.15f;
    protected override Vector2[] Way => [.. flowers.Select(flower => bowl.ToScene(bowl.Middle + flower))];

    protected override bool Lead(Vector2 finger) => !IsTooSoon && Vector2.Distance(tasting.Nearest(finger), finger) < Near;

    public override Task Give(Character friend, Vector2? near)
    {
        foreach (var slice in bowl.Inside.Children.OfType<Bites>())
            if (slice.Position.Y - bowl.Middle.Y is > Floor and < Flowers) slice.MoveTo(slice.Position.X, MathF.Max(bowl.Middle.Y + Floor, slice.Position.Y - Step));
        return tasting.Give(friend, near);
    }
}
