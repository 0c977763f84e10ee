namespace Pipkin.Games.Meals.Salad;

/// <summary>In every greenhouse hang baskets. Upside down they are seats for friends, who come down in them, face and all beside what grows, whenever they are hungry.</summary>
sealed class Hanging : Thing
{
    const float Roof = 570, Wide = 450, Rim = 0.415f, Woven = 0.27f, Size = 1.05f, Sits = 270, High = 610, Low = 760, Leans = 14;
    readonly Thing basket, seat;
    readonly Character friend;
    readonly int side;
    float part, until;                               // how far down its friend is, and for how long

    public Hanging(SaladGame game, Character friend, float x) : base(game, x, Roof, Layers.Friends)
    {
        (side, this.friend) = (MathF.Sign(x), friend);
        basket = new(this, 0, -High);
        seat = new(basket);
        foreach (var (order, part) in ((int, float)[])[(-1, 1), (1, Woven)])       // its rope is behind who sits on it
        {
            var woven = new Image(basket, Pictures.HangingBasket, width: Wide, order: order) { Fill = part, FillFrom = FillFrom.Bottom };
            woven.Position = new(0, Rim * woven.Height);
        }
        friend.PutOn(seat, 0, Sits);
        (friend.Turn, friend.Scale) = (0, new(Size));
    }

    /// <summary>Down, a mouthful, and up again.</summary>
    public void Dip()
    {
        until = Scene.Clock.Now + 0.45f;
        Play(Effects.Whee, volume: 0.4f);
    }

    protected override void Advance(float seconds)
    {
        part = float.Lerp(part, Scene.Clock.Now < until ? 1 : 0, Ease.Follow(9 * seconds));
        basket.Position = new(0, float.Lerp(-High, -Low, part));
        seat.Turn = -side * Leans * part;
        Turn = 3.5f * MathF.Sin(1.6f * Scene.Clock.Now + side);
    }
}
