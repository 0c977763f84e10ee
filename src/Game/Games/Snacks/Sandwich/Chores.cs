namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>What stands in the way after such a meal is piled up on the plate. Somebody very small clears it away, the stove as well.</summary>
sealed class Chores : Thing
{
    static readonly (Picture Look, float Width, float Thick)[] kinds =
        [(Appliances.StoveFarmhouse, 430, 150), (Appliances.TillClosed, 300, 225), (Sweets.Watermelon, 230, 195), (Mains.BreadLoaf, 270, 120), (Pantry.ButterDish, 200, 0)];
    readonly Stack<Image> left = [];

    public Chores(Thing plate) : base(plate, 0, -20, order: 2)
    {
        var high = 0f;
        foreach (var (i, (look, width, thick)) in kinds.Index())
        {
            var thing = new Image(this, look, i % 2 == 0 ? -12 : 12, 0, width, order: i) { IsVisible = false };
            thing.Position += new Vector2(0, high + thing.Height / 2);
            high += thick;
            left.Push(thing);
        }
    }

    public static int Count => kinds.Length;

    public Task PileUp() => InARow(left.Reverse(), 0.2f, static thing => thing.DropIn());

    /// <summary>Off it flies over this friend's head. Nobody would think who is carrying it.</summary>
    public async Task ClearAway(Character friend)
    {
        if (!left.TryPop(out var load)) return;
        var (seconds, side) = (1.2f - 0.12f * left.Count, friend.Place.X < 0 ? -1 : 1);
        _ = new Image(load, Pictures.Ladybird, 0, load.Height / 2 + 25, 95) { LetsPressesThrough = true };
        Play(Effects.Hum, speed: 1.2f + 0.2f * left.Count);
        load.IsOnTop = true;
        load.Wobble(8, seconds);
        friend.Duck();
        await load.MoveTo(load.Position + new Vector2(650 * side, 1000), seconds, ease: Ease.In).AndGone();
    }
}
