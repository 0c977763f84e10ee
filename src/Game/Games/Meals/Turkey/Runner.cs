namespace Pipkin.Games.Meals.Turkey;

/// <summary>An empty nest on two bones, with a peacock's tail. It runs wherever the finger is, and whoever sits in front is king. But what is a nest for?</summary>
sealed class Runner : Thing
{
    const float Ground = -470, Leg = 300, Hip = 115, Size = 1.2f, Far = 520, Fast = 1500, Stride = 75, Low = 0.4f;
    readonly TurkeyGame game;
    readonly Castle castle;
    readonly Thing body;
    readonly Thing[] legs;
    readonly Image crown;
    Character? king;
    float goal, pace, steps, up;                     // the last: how far it has got up
    bool isSitting;

    public Runner(TurkeyGame game, Castle castle) : base(castle, 0, Ground)
    {
        (this.game, this.castle) = (game, castle);
        body = new(this, order: 1) { Scale = new(Size) };
        game.Dish.PutOn(body);
        (game.Dish.Position, game.Dish.Scale) = (Vector2.Zero, new(0.85f));
        foreach (var (rider, side) in castle.Riders.Zip((int[])[-1, 1]))
        {
            rider.PutOn(body);
            rider.TurnTo(0, 0.3f);
            rider.ScaleTo(1.1f, 0.4f);
            rider.JumpTo(new(178 * side, 255), 120, 0.4f);
        }
        legs = [.. game.Bones.Select((bone, i) =>
        {
            var leg = new Thing(this, Hip * (2 * i - 1));
            bone.PutOn(leg);
            (bone.Order, bone.IsVisible) = (0, true);
            bone.TurnTo(-90, 0.3f);
            bone.ScaleTo(1.3f, 0.3f);
            bone.MoveTo(0, -Leg / 2, 0.3f);
            return leg;
        })];
        crown = new(body, Pictures.Crown, 0, 100, 215, order: 9) { LetsPressesThrough = true };
        Advance(0);
    }

    /// <summary>Up, once from side to side, and it waits for whoever leads it.</summary>
    public async Task GetUp()
    {
        Play(Effects.Squawk);
        await Until(() => up == 1);
        foreach (var x in (float[])[Far, -Far, 0])
        {
            goal = x;
            await Until(() => MathF.Abs(Position.X - goal) < 60 || Scene.Loop.Pointer.IsDown);
        }
    }

    /// <summary>It sits down in the middle, kicks its legs, and lays.</summary>
    public void Lay()
    {
        Play(Effects.Squawk);
        body.SquashDown(0.3f, 0.5f);
        if (isSitting) return;
        isSitting = true;
        castle.Dismount();
    }

    void Crown(Character friend)
    {
        king = friend;
        Play(Effects.Whee, speed: 1.3f);
        crown.PutOn(friend);
        crown.ScaleTo(1, 0.45f);
        crown.JumpTo(new(0, friend == game.Pipkin ? 225 : 180), 160, 0.45f, turn: 360);
    }

    protected override void Advance(float seconds)
    {
        if (isSitting) goal = 0;
        else if (Scene.Loop.Pointer is { IsDown: true } pointer) goal = Math.Clamp(pointer.Place.X, -Far, Far);
        up = isSitting ? MathF.Max(Low, up - 3 * seconds) : MathF.Min(1, up + 1.6f * seconds);
        pace = float.Lerp(pace, up < 1 && !isSitting ? 0 : Math.Clamp(5 * (goal - Position.X), -Fast, Fast), Ease.Follow(7 * seconds));
        Position += new Vector2(pace * seconds, 0);
        var before = steps;
        steps += (2.5f + MathF.Abs(pace) / Stride) * seconds;        // it never stands quite still
        if ((int)(before / MathF.PI) != (int)(steps / MathF.PI)) Play(Effects.Castanet, volume: 0.3f, speed: 0.8f);
        var wide = 6 + 34 * MathF.Min(1, MathF.Abs(pace) / 500);
        var high = (isSitting ? up : Ease.Back(up)) * Leg;
        var spread = isSitting ? 74 * (1 - up) / (1 - Low) : 0;      // on both sides, as far as somebody sits
        for (var i = 0; i < legs.Length; i++)
        {
            var swing = MathF.Sin(steps + i * MathF.PI);
            (legs[i].Position, legs[i].Turn) = (new(legs[i].Position.X, high + 12 * MathF.Max(0, swing)), wide * swing + spread * (2 * i - 1));
        }
        (body.Position, body.Turn) = (new(0, high + 55 + (isSitting ? 0 : 16 * MathF.Abs(MathF.Sin(steps)))), -pace / 130);
        if (MathF.Abs(pace) > 200 && !isSitting && (pace > 0 ? game.Guest : game.Pipkin) is var first && first != king) Crown(first);
    }
}
