namespace Pipkin.Games.Meals.Salad;

/// <summary>In every greenhouse hang baskets, and in these hang friends. Head down they are let down to the bowl whenever they are hungry.</summary>
sealed class Hanging : Thing
{
    const float Roof = 570, Wide = 450, Rim = 0.415f, Size = 1.05f, Sunk = 172, High = 212, Deep = 160, Swings = 20;
    readonly Thing basket;
    readonly int side;
    float part, until;                               // how far down it is, and for how long

    public Hanging(SaladGame game, Character friend, float x) : base(game, x, Roof, Layers.Friends)
    {
        side = MathF.Sign(x);
        basket = new(this, 0, -High);
        var woven = new Image(basket, Pictures.HangingBasket, width: Wide, order: 1);
        woven.Position = new(0, Rim * woven.Height);
        friend.PutOn(new Thing(basket, 0, -Sunk) { Turn = 180 }, 0, 0);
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
        basket.Position = new(0, -High - Deep * part);
        Turn = 3.5f * MathF.Sin(1.6f * Scene.Clock.Now + side) - side * Swings * part;
    }
}
