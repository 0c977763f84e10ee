namespace Pipkin.Games.Meals.Salad;

/// <summary>So much green makes a giraffe grow. Her head goes wherever the finger leads it, on a neck as long as the greenhouse, and bumps into Pipkin's helmet.</summary>
sealed class LongNeck : Thing
{
    // Of her width: where her own neck is cut off, how thick it is, and how much of her head is above that.
    const float Cut = -0.22f, Thick = 0.325f, High = 1.8f;
    const float Haste = 5, Helmet = -330;            // the last: so far left she bumps into it
    static readonly Vector2 highest = new(720, 270);
    readonly SaladGame game;
    readonly Thing helmet;
    readonly Crop head;
    readonly Band neck;
    readonly Vector2 root;
    Vector2 goal, lowest = new(-390, 60);            // so far her head gets
    bool isThere;

    public LongNeck(SaladGame game, Thing helmet) : base(game, order: Layers.Friends)
    {
        (this.game, this.helmet) = (game, helmet);
        var (giraffe, size, wide) = (game.Guest, game.Guest.Scale.X, 2 * game.Guest.Extent.X);
        var up = (High / 2 + Cut) * wide;            // from her middle to that of what is seen of her
        root = giraffe.Position - new Vector2(0, 1.2f * size * wide);
        neck = new(this, Palette.Butter, Thick * size * wide) { Rings = Palette.Maple, Taper = (1.25f, 1), LetsPressesThrough = true };
        head = new(this, giraffe.Position.X, giraffe.Position.Y + size * up, 2 * wide, High * wide, order: 1) { Scale = new(size) };
        giraffe.Sit(head, new(0, -up), 1, order: 0);
        goal = giraffe.Place;
        Advance(0);
    }

    /// <summary>A little more.</summary>
    public void Grow()
    {
        Play(Effects.Whee, volume: 0.6f, speed: 0.7f + goal.Y / 500);
        goal += new Vector2(-60, 45);
    }

    /// <summary>How are you under there? Unless a finger leads her elsewhere.</summary>
    public async Task Visit()
    {
        goal = lowest with { Y = 150 };
        await Until(() => isThere || Scene.Loop.Pointer.IsDown);
    }

    /// <summary>Something large stands in the middle: she looks at it from her side.</summary>
    public void MakeRoom()
    {
        (lowest, goal) = (new(620, 60), new(720, 200));
    }

    void Knock()
    {
        Play(Effects.Gong);
        game.Pipkin.SquashDown(0.25f, 0.5f);
        helmet.Wobble(16);
        game.Guest.Cheer();
        game.Celebration.Burst(helmet.Place, 14);
    }

    protected override void Advance(float seconds)
    {
        if (Scene.Loop.Pointer is { IsDown: true } pointer) goal = pointer.Place;
        var (now, middle) = (Scene.Clock.Now, head.Position - game.Guest.Place);
        var place = Vector2.Clamp(goal, lowest, highest) + new Vector2(22 * MathF.Sin(1.3f * now), 14 * MathF.Sin(2.1f * now));
        var step = (place + middle - head.Position) * Ease.Follow(Haste * seconds);
        head.Position += step;
        var chin = head.ToScene(0, 20 - head.Extent.Y);
        var far = Ease.InOut(Math.Clamp((root.X - chin.X) / 800, 0, 1));
        head.Turn = 22 * far;                        // she leans over
        neck.Lie(root, Vector2.Lerp((root + chin) / 2, new(root.X + 90, 760), far), chin, second: head.ToScene(0, -40 - 210 * far - head.Extent.Y));
        var wasThere = isThere;
        isThere = game.Guest.Place.X < Helmet;
        if (isThere && !wasThere) Knock();
    }
}
