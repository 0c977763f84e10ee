namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>The dough is rolled flat, and three donuts are cut from it in the shape that the child likes.</summary>
sealed class Rolling : Panel
{
    readonly ChocolateDonutGame game;
    readonly Item Board;
    readonly Food Dough;
    readonly Tool Pin;
    readonly Tray Shapes;
    readonly Image[] Cut;

    public Rolling(ChocolateDonutGame game) : base(game)
    {
        this.game = game;
        Board = new(this, Vessels.CuttingBoard, 0, -290, 900);
        Dough = new(Board, Mains.DoughBall, 0, 40, 420) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3], Scale = new(1, 0.6f) };
        Pin = new(this, Craft.Rolling, 560, -120);
        Shapes = new(this, [.. DonutShape.All.Select(static shape => shape.Raw)], size: 190);
        Cut = [.. new[] { -260, 0, 260 }.Select(x => new Image(Board, Sweets.DonutRingRaw, x, 40, 250, order: 2) { IsVisible = false })];
        Wait(Board, Pin);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -300));
        Alongside(Game.Guest.Enter());
        await Enter(Board, Pin);
        await Pin.WorkOn(Dough);
        await Pin.Leave();
        Cheer(Board);
        Choose(await Shapes.Choose());
        Alongside(Shapes.Open());
        Allow(OneOf(Shapes.Left).Pressed().TakesBack(), Choose);
        await Next();
        Alongside(Shapes.Close());
    }

    void Choose(TrayChoice choice)
    {
        game.Shape = DonutShape.All[choice.Index];
        game.App.Backstage.Stored.Ints.Set("DonutShape", choice.Index);
        if (Dough.IsVisible) Game.Play(Effects.Squeak);
        Dough.IsVisible = false;
        foreach (var donut in Cut)
        {
            donut.Picture = game.Shape.Raw;
            (donut.IsVisible, donut.Scale) = (true, new(0.3f));
            donut.ScaleTo(1, 0.4f, ease: Ease.Back);
        }
    }
}
