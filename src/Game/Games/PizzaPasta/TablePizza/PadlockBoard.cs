using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>A hundred coins open a padlock. Who has too few of them gets a present that is full of them.</summary>
sealed class PadlockBoard : Board
{
    const int InPresent = 120, Coins = 5;
    readonly Padlocks padlocks;
    readonly int number;
    readonly Purse purse;
    readonly Image padlock, price, present;
    readonly Particles sparks;

    public PadlockBoard(Padlocks padlocks, int number, Picture goods) : base(Interface.PanelPaperWide, 1000)
    {
        (this.padlocks, this.number) = (padlocks, number);
        _ = new Image(Panel, goods, -210, 20, 360);
        padlock = new(Panel, Interface.PadlockClosed, -210, 0, 150, order: 1);
        price = new(Panel, Interface.ButtonWideGreen, 210, -90, 340);
        _ = new Image(price, Interface.Coin, -85, 6, 100) { LetsPressesThrough = true };
        _ = new Label(price, $"{Padlocks.Price}", 55, 6, 54, SKColors.White, Palette.Leaf.Line);
        purse = new(Panel, padlocks.Coins, 210, 100) { IsVisible = false };          // one number is enough to begin with
        present = new(Panel, Interface.PresentClosed, 0, -310, 230, order: 2) { IsVisible = false };
        sparks = new(Panel, Sprays.Stars, -210, 0, order: 3);
    }

    protected override async Task Steps()
    {
        await price.Pressed().TakesBack();
        purse.IsVisible = true;
        while (!padlocks.Open(number))
        {
            await purse.Shake();
            await present.PopUp();
            await present.Pressed().Saying(Voices.OpenIt);
            padlocks.Coins += InPresent;
            Play(Effects.Present);
            for (var i = 0; i < Coins; i++) Alongside(purse.Receive(new Image(Panel, Interface.Coin, 0, -310, 70, order: 3), InPresent / Coins));
            await present.ScaleTo(0, 0.8f, ease: Ease.In);
            await price.Pressed();
        }
        for (var i = 0; i < Coins; i++)
        {
            Alongside(purse.Pay(padlock, Padlocks.Price / Coins));
            await After(0.1f);
        }
        await After(0.4f);
        Play(Effects.Unlock);
        padlock.Picture = Interface.PadlockOpen;
        sparks.Burst(30);
        padlock.JumpTo(padlock.Position - new Vector2(0, 700), 200, 0.9f);
        await After(1);
        Close();
    }
}
