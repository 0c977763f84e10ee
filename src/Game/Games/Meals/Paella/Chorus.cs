namespace Pipkin.Games.Meals.Paella;

/// <summary>Whoever has given all it had stands on the pan's rim from now on, and kicks its legs with the others. Nobody there is safe from pepper.</summary>
sealed class Chorus(Panel panel, PaellaPan pan) : Thing(panel)
{
    const float Small = 0.75f, Tall = 165, Apart = 175;
    readonly List<Portion> row = [];

    static float SizeOf(Portion portion) => MathF.Min(Small, Tall / portion.Extent.Y);

    /// <summary>From the middle outwards.</summary>
    Vector2 PlaceOf(Portion portion)
    {
        var number = row.IndexOf(portion);
        var x = (number % 2 == 0 ? 0.5f : -0.5f) * (number + number % 2) * Apart;
        return new(x, pan.ToScene(0, pan.Extent.Y).Y + SizeOf(portion) * portion.Extent.Y - 25 - 0.0004f * x * x);       // the rim is round
    }

    /// <summary>Goes there by itself, once it has poured.</summary>
    public void Invite(Portion portion)
    {
        row.Add(portion);
        (portion.Stays, portion.HasShadow, portion.Home) = (true, false, (panel, PlaceOf(portion)));
    }

    /// <summary>Neither at work nor in the air.</summary>
    public static bool IsThere(Portion portion) => portion is { IsVisible: true, IsJumping: false, IsFlyingHome: false, Home: null };

    /// <summary>Back to its place, after another dance.</summary>
    public void Return(Portion portion)
    {
        portion.JumpTo(PlaceOf(portion), 80, 0.4f);
    }

    /// <summary>Over all their heads, from one end of the row to the middle of the pan.</summary>
    public async Task Carry(Portion small, Vector2 floor)
    {
        foreach (var (i, head) in row.Where(IsThere).OrderByDescending(static head => head.Position.X).ToArray().Index())
        {
            await small.JumpTo(head.Position + new Vector2(0, head.Scale.Y * head.Extent.Y + small.Extent.Y), 40, 0.13f);
            small.Play(Effects.KnockOnce, speed: 0.8f + 0.15f * i);
            head.SquashDown(0.3f, 0.25f);
        }
        await small.JumpTo(floor, 120, 0.35f, turn: -360);
    }

    /// <summary>All of them, from one end to the other.</summary>
    public Task HopAll(float height) => InARow(row.OrderBy(static portion => portion.Position.X).ToArray(), 0.06f, portion => portion.Hop(height, 0.35f));

    /// <summary>Off the rim with them, head over heels.</summary>
    public Task Scatter() => InARow(row.ToArray(), 0.05f, async portion =>
    {
        await Until(() => IsThere(portion));         // who still pours is blown off later
        var (number, side) = (row.IndexOf(portion), portion.Position.X < 0 ? -1 : 1);
        (portion.IsOnTop, portion.LetsPressesThrough) = (true, true);
        Play(Effects.Whee, volume: 0.4f, speed: 1.2f + 0.1f * number);
        portion.ScaleTo(1.1f, 0.8f);
        await portion.JumpTo(new(1250 * side, -500 + 90 * number), 420, 0.9f, turn: -900 * side);
        portion.IsVisible = false;
    });

    // The pan grows under them.
    protected override void Advance(float seconds)
    {
        foreach (var portion in row.Where(IsThere))
        {
            portion.Position = Vector2.Lerp(portion.Position, PlaceOf(portion), Ease.Follow(8 * seconds));
            portion.Scale = Vector2.Lerp(portion.Scale, new(SizeOf(portion)), Ease.Follow(8 * seconds));
        }
    }
}
