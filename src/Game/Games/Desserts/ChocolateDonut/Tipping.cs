namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>A finger tips the plank, this way and that, the donut rolls right up to whoever is down, and he bites into its near side. Who is touched leans on it himself.</summary>
sealed class Tipping : Leading
{
    const float Far = 130, Radius = Balance.Great / 2, Mouthful = 88;
    const int Most = 10;                             // mouthfuls: what is left goes whole
    readonly Balance balance;
    readonly Bites donut;
    int eaten, down = 1;                             // on the right
    bool isRolling;

    public Tipping(Balance balance, Image donut)
    {
        this.balance = balance;
        this.donut = new(balance.Plank, donut.Position.X, donut.Position.Y, Mouthful, order: 3) { Crumb = Palette.MeatCooked };
        donut.PutOn(this.donut);
    }

    /// <summary>The last of it is on its way: the plank is free.</summary>
    public required Action Gone { get; init; }
    public override bool ComesInPieces => true;
    public override bool IsOver => eaten >= Most;
    protected override Vector2[] Way => [balance.Plank.ToScene(-600, 40), balance.Plank.ToScene(600, 40), balance.Plank.ToScene(-600, 40)];
    protected override Character Next(Game game) => down < 0 ? game.Pipkin : game.Guest;

    /// <summary>As soon as it is over the other end.</summary>
    protected override bool Lead(Vector2 finger)
    {
        const float end = 260;
        if (isRolling || finger.X * down > -end) return false;
        down = -down;
        return true;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        await Until(() => !isRolling);
        if (IsOver) return;                          // somebody has the last of it in his mouth
        isRolling = true;
        down = MathF.Sign(friend.Place.X);
        await RollTo(down);
        isRolling = false;
        if (++eaten == Most)
        {
            var last = friend.Swallow(donut);
            Gone();
            await last;
        }
        else if (donut.Nearest(friend.Mouth) is { } place) await friend.Taste(donut.BiteOff(place, isHeld: true));
    }

    /// <param name="side">To which end: -1 is left.</param>
    async Task RollTo(int side)
    {
        var way = side * Far - donut.Position.X;
        if (MathF.Abs(way) < 1) return;
        balance.Tip(side);
        donut.TurnTo(donut.Turn - float.RadiansToDegrees(way / Radius), 0.4f, ease: Ease.In);
        await donut.SlideTo(side * Far, 0.4f, ease: Ease.In);
        balance.Play(Effects.Boing);
        balance.Squash(0.05f);
    }
}
