namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Whatever stands on its record goes round under the needle, and each push makes it faster.</summary>
sealed class RecordPlayer : Thing
{
    const float Playing = 0, Parked = 62;
    readonly Item board;
    readonly Image record;
    readonly Thing arm, seat;
    float speed, ridden;                             // degrees a second, and degrees

    public RecordPlayer(Item board) : base(board, -32, 29)
    {
        this.board = board;
        record = new(new Thing(this) { Scale = new(1, 0.4f) }, Pictures.Single, width: 420);
        arm = new(new Thing(this, 268, 62, order: 3) { Scale = new(1, 0.55f) }) { Turn = Parked };
        _ = new Image(arm, Pictures.Tonearm, -112, 0, 270);
        seat = new(this, order: 2);
    }

    /// <summary>Another record for each of them.</summary>
    public void PutOn(Palette colour) => record.Picture = Pictures.Single.Recoloured(Palette.Plum, colour);

    /// <summary>Round and round, and off comes a slice.</summary>
    public async Task Spin(Food food)
    {
        Push();
        arm.TurnTo(Playing, 0.15f);
        for (var half = 1; half <= 2; half++) await food.ScaleTo(new Vector2(half == 1 ? -1 : 1, 1), 0.1f, ease: Ease.Linear);
    }

    public void Push()
    {
        speed += 260;
        Play(Effects.Thwip, speed: 0.7f + speed / 2000);
    }

    /// <summary>It goes with the finger that rubs it.</summary>
    public void Scratch(float part) => record.Turn -= 8;

    /// <summary>What is cut rides round and round, until somebody catches it.</summary>
    public async Task Carry(Food slices)
    {
        arm.TurnTo(Parked);
        (ridden, seat.Position) = (0, Vector2.Zero);
        slices.PutOn(seat);
        board.Order = 5;
        var anywhere = new Around(slices, 0, new(2000, 1000), order: -1);    // they are quick, and who is quicker wants the next one already
        await Until(() => slices.Parent != seat);
        anywhere.Remove();
        board.Order = 0;
    }

    protected override void Advance(float seconds)
    {
        record.Turn -= speed * seconds;
        speed *= MathF.Exp(-0.12f * seconds);
        ridden += MathF.Min(speed, 130) * seconds;
        var (aside, near) = MathF.SinCos(float.DegreesToRadians(ridden));
        seat.Position = 75 * new Vector2(-aside, 0.4f * (1 - near));
    }
}
