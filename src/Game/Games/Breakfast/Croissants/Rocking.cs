namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Nobody has to reach for anything at this hour: the plate rocks like a cradle, from one mouth to the other, and there is a bite each time.</summary>
sealed class Rocking(Nibbling eating, Thing plate) : Tasting
{
    const float Slow = 0.35f, Tilt = 9;
    static readonly int[] lullaby = [2, 2, 4, 2, 2, 4, 2, 4, 7, 6, 5, 5, 4];
    Vector2? middle;
    int bites;
    bool isOnItsWay;

    public override bool IsOver => eating.IsOver;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    /// <summary>The child rocks it, too: to whom it pulls the plate, there it goes.</summary>
    public override int Swing => 1;

    public override async Task Shown(Thing hand)
    {
        Alongside(Give(plate.Scene.Children.OfType<Character>().MaxBy(static friend => friend.Place.X)!, near: null));
        await hand.MoveTo(hand.Position + new Vector2(250, 130), Slow, ease: Ease.InOut);
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        await Until(() => !isOnItsWay);
        isOnItsWay = true;
        var (home, side) = (middle ??= plate.Rest, MathF.Sign(friend.Place.X));
        plate.Scene.PlayNote(Effects.Chime, lullaby[bites % lullaby.Length]);
        friend.OpenMouth(Slow + 0.2f);
        plate.TurnTo(Tilt * side, Slow);
        await plate.MoveTo(home + new Vector2(250 * side, 130), Slow, ease: Ease.InOut);
        var eaten = Task.WhenAll(Enumerable.Range(0, 1 + bites++ / 4).Select(_ => eating.Give(friend, friend.Mouth)));
        await After(0.2f);
        isOnItsWay = false;
        await eaten;
        if (isOnItsWay) return;
        plate.TurnTo(0, Slow);
        plate.MoveTo(home, Slow, ease: Ease.InOut);
    }
}
