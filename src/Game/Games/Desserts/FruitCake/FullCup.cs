namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A friend in a teacup full of things for the cake. It waits far behind, small, and waltzes round the cake to where the child can reach into it.</summary>
sealed class FullCup : Vessel
{
    const float Small = 0.36f, Seconds = 1.1f, Deep = 170, Rocking = 9, Enough = 2.5f;
    static readonly Vector2 near = new(-600, -235);
    readonly Faces face;
    readonly Image friend;
    readonly Tray treats;
    readonly Func<TrayChoice, Task> serve;
    readonly MusicBox music;
    Standing? offer;
    float way, idle;                                 // 0 far behind, 1 beside the cake; how long nobody has taken anything
    bool isServing;

    public FullCup(Panel panel, Faces face, Palette colour, IReadOnlyList<Picture> treats, Func<TrayChoice, Task> serve) : base(panel, Teacup.Painted(colour), 0, 0, 530)
    {
        IsLoose = false;
        (this.face, this.serve, music) = (face, serve, new(this));
        Teacup.AddHandle(this, colour);
        friend = new(Inside, face.Waiting, 0, 240, 340);
        var size = MathF.Min(160, 560f / treats.Count);
        this.treats = new(Inside, treats, new TrayLook(Vessels.BowlFillBatter, Width, default, default, size, [.. Enumerable.Range(0, treats.Count).Select(Place)])) { Order = 1 };

        // In a bow along its rim, so that all of them are seen.
        Vector2 Place(int number)
        {
            var side = treats.Count == 1 ? 0 : 2f * number / (treats.Count - 1) - 1;
            return new(side * (Surface - size) / 2, 65 + 45 * side * side);
        }
    }

    /// <summary>Where it waits.</summary>
    public Vector2 Far { get; set; }
    /// <summary>Whether something of it is on the cake.</summary>
    public bool IsUsed { get; private set; }
    /// <summary>Whether the child has what it wants of it.</summary>
    public bool HasServed => IsUsed && idle > Enough;
    public bool IsNear { get; private set; }
    public bool IsRiding => way is > 0 and < 1;

    public async Task Come()
    {
        Play(Effects.Whee);
        (IsNear, idle, friend.Picture) = (true, 0, face.Happy);
        await Until(() => way == 1 || !IsNear);                      // another may be called meanwhile
        if (!IsNear) return;
        treats.Open();
        offer ??= treats.StaysInReach(Serve);
    }

    /// <param name="far">Where there is room for it.</param>
    public void Go(Vector2 far)
    {
        (IsNear, Far) = (false, far);
        offer?.Dispose();
        offer = null;
        treats.Close();
    }

    /// <summary>How proud one is whose things are on the cake!</summary>
    async Task Serve(TrayChoice choice)
    {
        (IsUsed, isServing) = (true, true);
        friend.Hop(40);
        await serve(choice);
        (isServing, idle) = (false, 0);
    }

    protected override void Advance(float seconds)
    {
        idle = isServing || Scene.Loop.Pointer.IsDown ? 0 : idle + seconds;
        way = Math.Clamp(way + (IsNear ? seconds : -seconds) / Seconds, 0, 1);
        var (round, along) = (MathF.Sin(way * MathF.PI), (1 - MathF.Cos(way * MathF.PI)) / 2);
        // It comes before the cake, and goes behind it.
        Position = Vector2.Lerp(Far, near, along) + new Vector2(0, IsNear ? -Deep * round : 0.4f * Deep * round);
        (Scale, Turn) = (new(float.Lerp(Small, 1, along)), Rocking * MathF.Sin(way * 3 * MathF.PI));
        Order = way == 0 || !IsNear ? 0 : 5;
        music.Plays = IsRiding;
    }
}
