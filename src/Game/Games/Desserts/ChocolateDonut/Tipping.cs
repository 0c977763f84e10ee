namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Whoever is hungry leans on the plank, the donut rolls right up to him, and he bites into its near side.</summary>
sealed class Tipping : Tasting
{
    const float Far = 130, Radius = Balance.Great / 2, Mouthful = 88;
    const int Most = 10;                             // mouthfuls: what is left goes whole
    readonly Balance balance;
    readonly Bites donut;
    int eaten;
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

    public override async Task Give(Character friend, Vector2? near)
    {
        await Until(() => !isRolling);
        if (IsOver) return;                          // somebody has the last of it in his mouth
        isRolling = true;
        await RollTo(MathF.Sign(friend.Place.X));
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
