namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Two tins are oiled and filled, and bake together.</summary>
sealed class Baking : Panel
{
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront);
    readonly Item Tray;
    readonly Vessel[] Tins;
    readonly Image[] Shine;
    readonly Food[] Cakes;
    readonly Item Brush;
    readonly Vessel Bowl;
    readonly Oven Oven;

    public Baking(FruitCakeGame game) : base(game)
    {
        Tray = new(this, Vessels.BakingTray, 420, -320, 780);
        Tins = [new(Tray, tin, -180, 60, 340, order: 2), new(Tray, tin, 180, 60, 300, order: 2)];
        Shine = [.. Tins.Select(tin => new Image(tin.Inside, Pantry.OilPuddle, 0, 30, 0.6f * tin.Width) { Opacity = 0, LetsPressesThrough = true })];
        Cakes = [.. Tins.Select(tin => new Food(tin.Inside, Vessels.CakeTinFillBatter, 0, 0, tin.Width, order: 2) { Looks = [Vessels.CakeTinFillCake], Opacity = 0 })];
        Brush = new(this, Vessels.PastryBrush, -420, -220, 130, order: 6);
        Bowl = new(this, Ware.BowlTeal, -520, -220, 500);
        Bowl.Holds(Vessels.BowlFillBatter).StandAt(1);
        Oven = new(this, -440, -40);
        Wait(Tray, Brush, Bowl, Oven);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 250));
        await Enter(Tray, Brush);
        foreach (var (tin, shine) in Tins.Zip(Shine))
            await Brush.RubbedOn(tin, 1500, filling: part => shine.Opacity = part).Saying(Voices.BrushIt).Quietly(tin != Tins[0]);
        await Brush.Leave();
        await Bowl.Enter();
        foreach (var (tin, cake) in Tins.Zip(Cakes))
        {
            await Bowl.DroppedOn(tin).Saying(Voices.PourItIn).Quietly(tin != Tins[0]);
            Alongside(cake.FadeTo(1, 1.2f, delay: 0.8f));
            await Bowl.PourInto(tin, Liquid.Thick(Palette.Cream), seconds: 1.4f);
            await Bowl.GoHome();
            if (tin == Tins[0]) Bowl.Holds(Vessels.BowlFillBatter).StandAt(0.6f);
        }
        await Bowl.Leave();
        await Oven.Enter();
        await Oven.Door.Opened();
        await Oven.Bakes(Tray, 6, Cakes);
        Cheer(Tray);
        await Oven.Leave();
        await Next();
    }
}
