namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>The frog's tongue follows the finger over the cake on his head, and whatever it has run over is eaten. A tap is a lick, too.</summary>
/// <param name="finger">To which it sticks.</param>
sealed class Lapping(Character frog, Nibbling cake, Tongue tongue, Thing finger) : Leading
{
    const float Stroke = 180, Half = 250;

    /// <summary>It is wherever the finger is.</summary>
    public bool IsOut { get; private set; }
    public override bool IsOver => cake.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => cake.Nearest(place);

    protected override Vector2[] Way
    {
        get
        {
            var middle = cake.Nearest(new(0, 300));
            return [middle - new Vector2(Half, 0), middle + new Vector2(Half, 0), middle - new Vector2(Half, 60)];
        }
    }

    protected override bool Lead(Vector2 place)
    {
        finger.Position = place;
        if (!IsOut && !tongue.IsVisible)
        {
            IsOut = true;
            tongue.Hold(finger);
        }
        return Vector2.Distance(place, cake.Nearest(place)) < Stroke && HasGone(Stroke);
    }

    protected override void Rest()
    {
        const float near = 60;
        if (!IsOut) return;
        finger.Position = Vector2.Lerp(finger.Position, frog.Mouth, 0.2f);
        if (Vector2.Distance(finger.Position, frog.Mouth) > near) return;
        IsOut = false;
        tongue.DrawIn();
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        await cake.Give(friend, near);
        if (!IsOver || !IsOut) return;
        IsOut = false;                               // nobody leads it any more
        tongue.LetGo();
    }
}
