namespace Pipkin.Games.Meals.Salad;

/// <summary>With every slice that is eaten the others sink a little, and none so deep that nobody sees it.</summary>
sealed class SinkingHeap(Tasting tasting, Vessel bowl) : Tasting
{
    const float Step = 8, Floor = -50, Flowers = 190;       // which stand on stalks

    public override bool IsOver => tasting.IsOver;

    public override Task Give(Character friend, Vector2? near)
    {
        foreach (var slice in bowl.Inside.Children.OfType<Bites>())
            if (slice.Position.Y - bowl.Middle.Y is > Floor and < Flowers) slice.MoveTo(slice.Position.X, MathF.Max(bowl.Middle.Y + Floor, slice.Position.Y - Step));
        return tasting.Give(friend, near);
    }
}
