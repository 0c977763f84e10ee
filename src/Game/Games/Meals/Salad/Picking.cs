namespace Pipkin.Games.Meals.Salad;

/// <summary>A finger runs through flowers and leaves, and all that it touches flies off. What is left in the bowl sinks a little, but never so deep that nobody sees it.</summary>
sealed class Picking(Tasting tasting, Vessel bowl) : Leading
{
    const float Step = 8, Floor = -50, Flowers = 190;       // which stand on stalks
    const float Near = 110;
    static readonly Vector2[] flowers = [new(-360, 300), new(-190, 480), new(0, 540), new(190, 480), new(360, 300)];

    Vector2[]? tops;                                 // of the stalks

    public override bool IsOver => tasting.IsOver;
    protected override float Pause => 0.15f;
    protected override Vector2[] Way => [.. flowers.Select(flower => bowl.ToScene(bowl.Middle + flower))];

    protected override bool Lead(Vector2 finger) => !IsTooSoon && Vector2.Distance(tasting.Nearest(finger), finger) < Near;

    public override Task Give(Character friend, Vector2? near)
    {
        Blossom();
        foreach (var slice in bowl.Inside.Children.OfType<Bites>())
            if (slice.Rest.Y - bowl.Middle.Y is > Floor and < Flowers) slice.MoveTo(slice.Position.X, MathF.Max(bowl.Middle.Y + Floor, slice.Position.Y - Step));
        return tasting.Give(friend, near);
    }

    /// <summary>No stalk stays bare: as long as there is something in the bowl, its next flower shoots up, larger than the one before.</summary>
    void Blossom()
    {
        List<Bites> slices = [.. bowl.Inside.Children.OfType<Bites>()];
        tops ??= [.. slices.Select(static slice => slice.Rest).Where(place => place.Y - bowl.Middle.Y >= Flowers)];
        foreach (var top in tops.Where(top => !slices.Exists(slice => Vector2.Distance(slice.Rest, top) < Near)).ToArray())
        {
            if (slices.Find(slice => slice.Position == slice.Rest && !slice.IsBegun && slice.Rest.Y - bowl.Middle.Y < Flowers) is not { } next) return;
            slices.Remove(next);
            next.Play(Effects.Boing);
            next.ScaleTo(1.4f, 0.35f, ease: Ease.Back);
            next.JumpTo(top, 60, 0.35f);
        }
    }
}
