namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A bowl of olives. Held over the mountain it tips, and lets them roll.</summary>
sealed class OliveBowl : Vessel
{
    // Where they come to rest on the mountain.
    static readonly Vector2[] places =
        [new(-150, -150), new(130, -95), new(-55, -60), new(205, -165), new(-95, -120), new(45, -170), new(70, -20), new(-215, -175), new(-20, 40)];

    readonly Content olives;
    int gone;

    public OliveBowl(Thing panel, float x, float y) : base(panel, Ware.SmallBowlYellow, x, y, 420)
    {
        olives = Heap(Pictures.Olives, 0.85f);
        olives.Stand();
    }

    public async Task RollsOutOver(Mountain mountain)
    {
        await DroppedOn(mountain.Parent!).Saying(Voices.Olives);
        await MoveToPlace(mountain.Place + new Vector2(80, 330), 0.3f);
        await HeldFor(1.4f, filling: Roll, doing: isHeld => TurnTo(isHeld ? 55 : 0, 0.3f)).Saying(Voices.PourItIn);
        olives.IsVisible = false;

        void Roll(float part)
        {
            olives.StandAt(1 - 0.7f * part);         // the last one is still seen
            for (; gone < (int)(part * places.Length); gone++)
                Alongside(mountain.HopDown(new Olive(mountain, mountain.ToLocal(ToScene(Extent * new Vector2(-0.8f, 0.5f)))), places[gone]));
        }
    }
}
