namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// Under the grass a giant carrot digs its tunnels, wherever a finger leads it. Who waits for his twin rides on it, and all who have found theirs come along behind.
/// Now and then it forgets where the earth ends, and whoever stands there.
/// </summary>
sealed class Burrow : MergePuzzle
{
    const float Near = 210, Long = 800, Highest = -110, First = 480, Apart = 150;
    const int Muddy = 3;                             // so often a friend has flown when he comes down dirty
    /// <summary>Far from one to the next: so it digs here and there.</summary>
    static readonly (float X, float Y)[] places =
        [(-390, -145), (430, -510), (710, -145), (-470, -510)];
    readonly Arena ground;
    readonly Image earth, carrot, cave;
    readonly Tunnel tunnel;
    readonly Image? stuck;                           // who has made the hole in the lawn
    readonly Particles soil;
    readonly Image[] lights;                         // the way to who is looked for
    Vector2 goal = new(0, -335), heading = Vector2.UnitX;
    Character? lifted;
    int flights;
    bool isSteered;                                  // by the child, since the last two met

    public Burrow(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        ground = new(this, 960, 190, Steer);
        earth = new(ground, Pictures.Underground, 0, -187, 2220, order: -30) { IsFixed = true };
        tunnel = new(ground);
        carrot = new(ground, Pictures.CarrotDrill, goal.X, goal.Y, Long, order: 57) { IsFixed = true, LetsPressesThrough = true };
        cave = new(ground, Pictures.Cave, 0, -205, 1480, order: -15) { IsFixed = true, IsVisible = false };
        if (!isFirst) stuck = new(ground, Pictures.StuckGrandpa, 240, 5, 250, order: -16) { IsFixed = true, LetsPressesThrough = true };
        lights = [.. Enumerable.Range(0, 9).Select(_ => new Image(ground, Interface.Glow, width: 150, order: -14) { LetsPressesThrough = true })];
        soil = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Chocolate)), order: 70);
        for (var x = -1200f; x <= 0; x += 40) tunnel.Dig(goal + new Vector2(x, 60 * MathF.Sin(x / 160)));
    }

    /// <summary>From the side, deep into the earth.</summary>
    protected internal override View View { get; } = new(165, new(1, 1.4f), 0.78f);
    protected override Thing Board => ground;
    protected override float Pace => 14;
    protected override float Served => 0.8f;
    /// <summary>The larger he is, the further behind he rides: its face stays free.</summary>
    protected override (Vector2 Ground, float Size) Front =>
        (carrot.Position - (190 + 16 * Merges) * heading + new Vector2(0, 95 * MathF.Abs(heading.X)), 1.05f + 0.04f * Merges);

    /// <summary>Where they are who follow it.</summary>
    public Vector2 Behind(int number) => tunnel.Behind(First + Apart * number);

    protected override void Seat(MergePiece piece)
    {
        var (x, y) = SeatOf(piece, places);
        piece.Stand(new(x, y), 1.35f - 0.2f * piece.Part);
        piece.HasShadow = false;
    }

    void Steer(Vector2 place)
    {
        if (Pieces.Count > 1) (goal, isSteered) = (place with { Y = MathF.Min(place.Y, Highest) }, true);
    }

    protected override async Task Bring()
    {
        if (Merges % 3 == 2) await Stray();
        isSteered = false;
        var dig = ground.Traced(ground, goal, Twin.Spot).Saying(Voices.FindTheTwin).Quietly(Merges > 0).ShownAtOnce(Merges == 0);
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), () => Steer(Twin.Place)))
        using (Allow(OneOf(Others.ToArray()).Pressed().TakesBack(), Call))
        using (Allow(dig, _ => After(0.6f)))
            await Until(() => isSteered && Vector2.Distance(Twin.Position, carrot.Position) < Near);
        Play(Effects.Pop, speed: 1.4f - 0.8f * Twin.Part);
        soil.Burst(12, Twin.Place);
        Twin.PutOn(this);
        await Twin.JumpTo(Riser.Spot, 90, 0.2f, turn: 360);
        Twin.Turn = 0;
    }

    /// <summary>Up to the grass, under somebody. Only its back looks out there, and hides nobody.</summary>
    async Task Stray()
    {
        goal = new((flights % 2 == 0 ? Game.Pipkin : Game.Guest).Position.X, Highest + 70);
        await After(0.35f);
    }

    /// <summary>It digs its way to whoever is touched. If nobody waits for him, he yawns, and sleeps on.</summary>
    void Call(MergePiece piece)
    {
        Steer(piece.Place);
        piece.Squash(0.15f);
        if (piece != Twin) Play(Effects.Yawn, speed: 1.6f - piece.Part);
    }

    /// <summary>Up he flies, each time higher, and at last he comes down with a lump of earth on his head.</summary>
    void Lift(Character friend)
    {
        flights++;
        Play(Effects.Whee, speed: 1.5f - 0.1f * flights);
        soil.Burst(25, carrot.Place);
        friend.OpenMouth(0.8f);
        friend.Hop(MathF.Min(520, 160 * flights), 0.8f);
        if (flights == Muddy) Passing(new Image(friend, Pictures.MudCap, 0, 150, 330, order: 3) { LetsPressesThrough = true });
    }

    /// <summary>Round and round it digs, until there is a hall for lunch, and off it goes.</summary>
    protected override Task Finish()
    {
        goal = new(200, 1400);
        Alongside(cave.PopUp());
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        Dig(seconds);
        base.Advance(seconds);
        stuck?.Turn = 3 * MathF.Sin(9 * Scene.Clock.Now) * MathF.Max(0, MathF.Sin(Scene.Clock.Now));         // he kicks
        for (var i = 0; i < lights.Length; i++)
        {
            lights[i].IsVisible = Pieces.Count > 1;
            if (Pieces.Count > 1) lights[i].Position = Vector2.Lerp(carrot.Position, Twin.Position, (i + Scene.Clock.Now % 1) / lights.Length);
        }
        if (Pieces.Count == 0) return;
        Riser.Ground = Front.Ground;
        Riser.Order = 58;
        if (Riser.Rest == Riser.Position && Game.Loop.Pointer.Held != Riser) Riser.Position = Riser.Spot;
    }

    void Dig(float seconds)
    {
        var way = goal - carrot.Position;
        if (way.Length() > 15)
        {
            heading = Vector2.Lerp(heading, Vector2.Normalize(way), Ease.Follow(14 * seconds));
            carrot.Position += way * Ease.Follow(9 * seconds);
            carrot.Turn = float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X));
            carrot.Scale = new(1, heading.X < 0 ? -1 : 1);           // nobody looks at the world head down
        }
        if (tunnel.Dig(carrot.Position)) soil.Burst(1, carrot.Place);
        var before = lifted;
        lifted = carrot.Position.Y < Highest + 20 ? null
            : Array.Find([Game.Pipkin, Game.Guest], friend => MathF.Abs(friend.Position.X - carrot.Position.X) < 170);
        if (lifted is not null && lifted != before) Lift(lifted);
    }
}
