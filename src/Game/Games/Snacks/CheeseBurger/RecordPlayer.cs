namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Whatever stands on its record goes round under the needle, and each push makes it faster.</summary>
sealed class RecordPlayer : Thing
{
    const float Playing = 0, Parked = 62;
    readonly Image record;
    readonly Thing arm;
    float speed;                                     // degrees a second

    public RecordPlayer(Item board) : base(board, -32, 29)
    {
        record = new(new Thing(this) { Scale = new(1, 0.4f) }, Pictures.Single, width: 420);
        arm = new(new Thing(this, 268, 62, order: 3) { Scale = new(1, 0.55f) }) { Turn = Parked };
        _ = new Image(arm, Pictures.Tonearm, -112, 0, 270);
    }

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

    public void Park() => arm.TurnTo(Parked);

    protected override void Advance(float seconds)
    {
        record.Turn -= speed * seconds;
        speed *= MathF.Exp(-0.12f * seconds);
    }
}
