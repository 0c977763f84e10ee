namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Somebody on a chip, round and round on the sauce, and behind the bubbles that the child looks for.</summary>
sealed class Surfer : Thing
{
    const float Pace = 2.6f;
    readonly Vessel crater;
    float way;
    bool isFlying;

    /// <param name="begin">Where on the way round, so that nobody bumps into another.</param>
    public Surfer(Vessel crater, Picture look, float wide, float begin) : base(crater, order: 2)
    {
        (this.crater, way) = (crater, begin);
        LetsPressesThrough = true;
        _ = new Image(this, Pictures.Chip, 0, 0, 230) { Scale = new(1, 0.5f), Turn = 180, LetsPressesThrough = true };
        _ = new Image(this, look, 0, 0.5f * wide * look.Size.Y / look.Size.X, wide, order: 1) { LetsPressesThrough = true };
        Advance(0);
        Play(Effects.Whee, speed: 1.3f);
        Alongside(this.PopUp());
    }

    /// <summary>Head over heels, and in among the chips.</summary>
    public async Task FlyTo(Panel table, Vector2 place)
    {
        isFlying = true;
        PutOn(table);
        IsOnTop = true;
        await JumpTo(place, 330, 0.7f, turn: -720);
        Play(Effects.DropSoft);
        await this.FadeTo(0, 0.15f).AndGone();
    }

    protected override void Advance(float seconds)
    {
        if (isFlying) return;
        way += Pace * seconds;
        var (sin, cos) = MathF.SinCos(way);
        Position = crater.Middle + new Vector2(0.36f * cos, 0.09f * sin) * crater.Surface + new Vector2(0, 20);
        Turn = 12 * MathF.Sin(3 * way);
    }
}
