namespace Pipkin.Games.Meals.Salad;

/// <summary>With every slice that is eaten the others sink a little deeper into their bowl.</summary>
sealed class SinkingHeap(Tasting tasting, Vessel bowl) : Tasting
{
    const float Step = 7, Deepest = -135;

    public override bool IsOver => tasting.IsOver;

    public override Task Give(Character friend, Vector2? near)
    {
        bowl.Inside.MoveTo(0, MathF.Max(Deepest, bowl.Inside.Rest.Y - Step));
        return tasting.Give(friend, near);
    }
}
