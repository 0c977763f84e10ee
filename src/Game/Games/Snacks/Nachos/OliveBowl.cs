namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A bowl of olives. Held over the mountain it tips, follows the finger, and lets them roll.</summary>
sealed class OliveBowl : Vessel
{
    const float Above = 230, Reach = 130;
    // Where they come to rest on the mountain.
    static readonly Vector2[] places =
        [new(-150, -150), new(130, -95), new(-55, -60), new(205, -165), new(-95, -120), new(45, -170), new(70, -20), new(-215, -175), new(-20, 40)];

    readonly Content olives;
    Mountain? under;
    bool isHeld;
    int gone;

    public OliveBowl(Thing panel, float x, float y) : base(panel, Ware.SmallBowlTeal, x, y, 320)
    {
        olives = Holds(Vegetables.OliveBlackRings, 0.85f);
        olives.Stand();
    }

    public async Task RollsOutOver(Mountain mountain)
    {
        await this.DroppedOn(mountain.Parent!).Saying(Voices.Olives);
        await MoveToPlace(mountain.Place + new Vector2(0, Above + 100), 0.3f);
        under = mountain;
        await this.HeldFor(2.5f, filling: Roll, doing: isHeld => this.isHeld = isHeld).Saying(Voices.PourItIn);
        under = null;
        olives.IsVisible = false;
        await TurnTo(0, 0.3f);
    }

    void Roll(float part)
    {
        olives.StandAt(1 - part);
        for (; gone < (int)(part * places.Length); gone++) Alongside(Roll(places[gone]));
    }

    async Task Roll(Vector2 place)
    {
        var olive = new Olive(under!, under!.ToLocal(ToScene(Extent * new Vector2(-0.8f, 0.5f))));
        await under.HopDown(olive, place);
    }

    protected override void Advance(float seconds)
    {
        if (under is null) return;
        var pace = 1 - MathF.Exp(-9 * seconds);
        Turn = float.Lerp(Turn, isHeld ? 55 : 0, pace);
        if (!isHeld) return;
        var middle = under.Place;
        var x = middle.X + Math.Clamp(Scene.Loop.Pointer.Place.X - middle.X, -Reach, Reach);
        Position = Vector2.Lerp(Position, Parent!.ToLocal(new(x + 80, middle.Y + Above + 100)), pace);
    }
}
