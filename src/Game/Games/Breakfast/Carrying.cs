namespace Pipkin.Games.Breakfast;

/// <summary>Where there is a wide sky, mouthfuls fly.</summary>
static class Carrying
{
    /// <summary>It hangs from this on its way to somebody's mouth.</summary>
    public static async Task FlyTo(this Thing mouthful, Character friend, Picture carrier, float above)
    {
        const float high = 90, seconds = 0.7f;
        var mouth = friend.ToLocal(friend.Mouth);
        var flying = new Image(friend, carrier, width: 105, order: 2) { Position = mouthful.Position + new Vector2(0, above), LetsPressesThrough = true };
        flying.JumpTo(mouth + new Vector2(0, above), high, seconds);
        await mouthful.JumpTo(mouth, high, seconds);
        flying.Remove();
    }
}
