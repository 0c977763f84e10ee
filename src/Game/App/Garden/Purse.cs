using SkiaSharp;
namespace Pipkin;

/// <summary>Shows how many coins there are.</summary>
sealed class Purse : Thing
{
    readonly Image coin;
    readonly Label number;
    int coins;

    public Purse(Thing parent, int coins, float x, float y) : base(parent, x, y)
    {
        this.coins = coins;
        var plate = new Image(this, Interface.ButtonWideYellow, width: 250);
        coin = new(plate, Interface.Coin, -100, 0, 110);
        number = new(plate, $"{coins}", 25, 4, 48, SKColors.White, Palette.Butter.Line);
    }

    /// <summary>A coin flies out to what it pays for.</summary>
    public async Task Pay(Thing goods, int worth)
    {
        var paid = new Image(Parent!, Interface.Coin, width: 70, order: Order + 1) { Position = Parent!.ToLocal(coin.Place), IsOnTop = true };
        Play(Effects.Coin);
        number.Text = $"{coins -= worth}";
        await paid.JumpTo(goods.Position, 150, 0.4f).AndGone();
    }

    /// <summary>A coin flies in, for a part of the gift.</summary>
    public async Task Receive(Thing flying, int worth)
    {
        flying.IsOnTop = true;
        await flying.JumpTo(flying.Parent!.ToLocal(coin.Place), 240 * Random.Shared.NextSingle(), 0.8f).AndGone();
        Play(Effects.Coin);
        number.Text = $"{coins += worth}";
        await coin.Punch(0.2f);
    }
}
