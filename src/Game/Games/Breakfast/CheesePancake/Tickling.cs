namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>The moon is ticklish: whoever strokes it makes it laugh, and what lies on its head jumps into mouths. At a tap it goes once round, and everybody on it.</summary>
sealed class Tickling(Sharing eating, Thing moon) : Leading
{
    const float Stroke = 420;                        // so far a finger goes from one laugh to the next
    float turn;
    int laughs;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    protected override Vector2[] Way => [.. new[] { -190, 190, -190, 190, 0 }.Select(x => moon.ToScene(x, -60))];

    protected override bool Lead(Vector2 finger)
    {
        if (!HasGone(Stroke)) return false;
        Laugh();
        return true;
    }

    void Laugh()
    {
        moon.Play(Effects.Giggle, speed: 0.7f + 0.04f * ++laughs);
        moon.Squash(0.1f + 0.01f * Math.Min(laughs, 8), 0.5f);
        foreach (var friend in moon.AllVisible().OfType<Character>()) friend.Hop(60);
    }

    public override Task Give(Character friend, Vector2? near)
    {
        var eaten = eating.Give(friend, IsLed ? null : near);
        if (!IsLed && MathF.Abs(turn - moon.Turn) < 120)       // else it is still on its way
        {
            turn += friend.Rest.X < 0 ? 360 : -360;
            moon.Play(Effects.Whee, speed: 1.2f);
            moon.TurnTo(turn, 1.1f, ease: Ease.InOut);
        }
        return eaten;
    }
}
