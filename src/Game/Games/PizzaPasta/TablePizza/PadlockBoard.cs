using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>A hundred coins open a padlock. Who has too few of them gets a present that is full of them.</summary>
sealed class PadlockBoard : Board
{
    const int InPresent = 120, Coins = 5;
    readonly Padlocks padlocks;
    readonly int number;
    readonly Purse Purse;
    readonly Image Padlock, Price, Present;
    readonly Particles Sparks;

    public PadlockBoard(Padlocks padlocks, int number, Picture goods) : base(Interface.PanelPaperWide, 1000)
    {
        (this.padlocks, this.number) = (padlocks, number);
        _ = new Image(Panel, goods, -210, 20, 360);
        Padlock = new(Panel, Interface.PadlockClosed, -210, 0, 150, order: 1);
        Price = new(Panel, Interface.ButtonWideGreen, 210, -90, 340);
        _ = new Image(Price, Interface.Coin, -85, 6, 100) { LetsPressesThrough = true };
        _ = new Label(Price, $"{Padlocks.Price}", 55, 6, 54, SKColors.White, Palette.Leaf.Line);
        Purse = new(Panel, padlocks.Coins, 210, 100);
        Present = new(Panel, Interface.PresentClosed, 0, -310, 230, order: 2) { IsVisible = false };
        Sparks = new(Panel, Sprays.Stars, -210, 0, order: 3);
    }

    protected override async Task Steps()
    {
        await Price.Pressed().TakesBack();
        while (!padlocks.Open(number))
        {
            await Purse.Shake();
            await Present.PopUp();
            await Present.Pressed().Saying(Voices.OpenIt);
            padlocks.Coins += InPresent;
            Play(Effects.Present);
            for (var i = 0; i < Coins; i++) Alongside(Purse.Receive(new Image(Panel, Interface.Coin, 0, -310, 70, order: 3), InPresent / Coins));
            await Present.ScaleTo(0, 0.8f, ease: Ease.In);
            await Price.Pressed();
        }
        for (var i = 0; i < Coins; i++)
        {
            Alongside(Purse.Pay(Padlock, Padlocks.Price / Coins));
            await After(0.1f);
        }
        await After(0.4f);
        Play(Effects.Unlock);
        Padlock.Picture = Interface.PadlockOpen;
        Sparks.Burst(30);
        Padlock.JumpTo(Padlock.Position - new Vector2(0, 700), 200, 0.9f);
        await After(1);
        Close();
    }
}
