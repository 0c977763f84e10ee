namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Three tacos look over the far rim of the pan. Whatever goes in makes them duck, and up they come again. What flies out of it they snap at.</summary>
sealed class Peepers : Thing
{
    const float Shell = 215, Wide = 100, Apart = 150, Glance = 8;
    static readonly float[] rim = [128, 146, 128];
    readonly Thing[] pairs;
    readonly Image[] pupils;
    bool areUp, areAmazed;

    public Peepers(Vessel pan) : base(pan, pan.Middle.X, pan.Middle.Y, order: -2)
    {
        pairs = [.. rim.Select((_, i) => new Thing(this) { Position = PlaceOf(i, isUp: false) })];
        Shells = [.. pairs.Select(static pair => new Image(pair, Pictures.JawUpper, 0, -0.31f * Shell, Shell))];
        foreach (var pair in pairs)
        {
            _ = new Image(pair, Pictures.JawLower, 0, -0.31f * Shell, Shell);
            _ = new Image(pair, Pictures.Eyes, width: Wide);
        }
        pupils = [.. pairs.Select(static pair => new Image(pair, Pictures.Pupils, width: Wide))];
        _ = new Image(new Crop(pairs[1], 0, 14, Wide, 28), Pictures.Lids, 0, -14, Wide);
    }

    /// <summary>What the child can touch, from the left to the right.</summary>
    public Image[] Shells { get; }

    public async Task LookOut()
    {
        if (areUp)
        {
            Play(Effects.ButterPlop);
            Rise(isUp: false, 0.12f);
            await After(0.6f);
        }
        areUp = true;
        Play(Effects.Pop);
        Rise(isUp: true, 0.25f);
    }

    /// <summary>The greedy one can't wait for this: it hops along the table and behind it, and looks over it until it is gone.</summary>
    public async Task Crave(Thing food)
    {
        await After(0.9f);                           // all of them have come up again
        if (food.IsOnTop || !food.IsVisible) return;
        Play(Effects.Boing);
        var greedy = pairs[^1];
        await greedy.JumpTo(ToLocal(new(200, -210)), 30, 0.3f).Yields();        // who is startled ducks at once
        if (food.IsOnTop || !food.IsVisible) return;
        Play(Effects.Boing, speed: 1.2f);
        await greedy.JumpTo(ToLocal(food.Place + new Vector2(0, food.Extent.Y + 10)), 40, 0.3f).Yields();
        Play(Effects.Chew);
        food.Wobble(5, 0.6f);
    }

    /// <summary>There it flies!</summary>
    public async Task Snap()
    {
        areAmazed = true;
        await After(0.15f);
        foreach (var pair in pairs)
        {
            pair.Hop(70, 0.4f);
            Play(Effects.BiteSoft);
            await After(0.15f);
        }
        areAmazed = false;
    }

    /// <summary>It bites into the rim, and hops to its side with all that hangs on it.</summary>
    public void Pull(Image shell, int side)
    {
        Play(Effects.BiteCrunchy);
        shell.Parent!.Dodge(60 * side, 0.6f);
        Parent!.Dodge(120 * side, 0.6f);
        Parent!.Wobble(-9 * side, 0.6f);
    }

    void Rise(bool isUp, float seconds)
    {
        for (var i = 0; i < pairs.Length; i++) pairs[i].MoveTo(PlaceOf(i, isUp), seconds);
    }

    // Behind the pan there is little room.
    static Vector2 PlaceOf(int i, bool isUp) => isUp ? new(Apart * (i - 1), rim[i] + 32) : new(0.4f * Apart * (i - 1), 20);

    protected override void Advance(float seconds)
    {
        var way = new Vector2(0, areAmazed ? Glance : -Glance);
        foreach (var pupil in pupils) pupil.Position = Vector2.Lerp(pupil.Position, way, Ease.Follow(12 * seconds));
    }
}
