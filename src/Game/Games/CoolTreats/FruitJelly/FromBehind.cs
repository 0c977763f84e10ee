namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Jelly is clear: whoever wants some slips behind it, is seen through it, and bites where the finger was.</summary>
sealed class FromBehind(ClearJelly jelly, Character[] friends, Tasting spoonfuls) : Tasting
{
    const float Near = 110, Far = 240;                // from its middle: each has a half of it

    public override bool IsOver => spoonfuls.IsOver;
    public override Vector2 Nearest(Vector2 place) => spoonfuls.Nearest(place);

    public override async Task Give(Character friend, Vector2? near)
    {
        var side = friend == friends[0] ? -1 : 1;
        var way = side * ((near ?? friend.Place).X - jelly.Place.X);
        await friend.SlideTo(jelly.Place.X + side * Math.Clamp(way, Near, Far), 0.2f);
        await spoonfuls.Give(friend, near);
    }
}
