namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Nobody has to bring it: the whole tower leans over until its top is in somebody's mouth. Who is hungry meanwhile gets a mouthful thrown.</summary>
sealed class Leaning(Tower tower, Tasting ice) : Tasting
{
    const float Most = 44, Lift = 45, Beside = 150;             // it doesn't hide the face that bites it
    bool leans;

    public override bool IsOver => ice.IsOver;
    public override Vector2 Nearest(Vector2 place) => ice.Nearest(place);

    public override async Task Give(Character friend, Vector2? near)
    {
        if (leans) { await ice.Give(friend, near); return; }
        leans = true;
        var (home, high) = (tower.Position, tower.Scale.Y * tower.Extent.Y);
        var foot = home - new Vector2(0, high);
        var way = friend.Mouth - foot;
        var turn = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(MathF.Sign(way.X) * Beside - way.X, way.Y)), -Most, Most);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
        tower.Play(Effects.Squeak, speed: turn > 0 ? 0.6f : 0.8f);
        friend.OpenMouth(0.5f);
        tower.TurnTo(turn, 0.3f);
        await tower.MoveTo(foot + new Vector2(-high * sin, high * cos + Lift), 0.3f);
        var eating = ice.Give(friend, friend.Mouth);
        await After(0.3f);
        tower.TurnTo(0, 0.3f, ease: Ease.Back);
        await tower.MoveTo(home, 0.3f);
        leans = false;
        await eating;
    }
}
