namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Two tins are oiled, each gets its own batter, and they bake together.</summary>
sealed class Baking : Panel
{
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront);
    readonly Item Tray;
    readonly Vessel[] Tins, Bowls;
    readonly Image[] Shine;
    readonly Food[] Cakes;
    readonly Item Brush;
    readonly Oven Oven;

    public Baking(FruitCakeGame game) : base(game)
    {
        Tray = new(this, Vessels.BakingTray, 340, -275, 740);
        Tins = [new(Tray, tin, -170, 10, 330, order: 2), new(Tray, tin, 170, 5, 300, order: 2)];
        Shine = [.. Tins.Select(tin => new Image(tin.Inside, Pantry.OilPuddle, 0, 30, 0.6f * tin.Width) { Opacity = 0, LetsPressesThrough = true })];
        Cakes = [Rise(Tins[0], Vessels.CakeTinFillBatterCocoa, Vessels.CakeTinFillCakeCocoa), Rise(Tins[1], Vessels.CakeTinFillBatter, Vessels.CakeTinFillCake)];
        Brush = new(this, Vessels.PastryBrush, -420, -220, 130, order: 6) { Lies = Item.Lying };
        Bowls = [Stand(Teacup.Pink, Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Chocolate)), Stand(Teacup.Teal, Vessels.BowlFillBatter)];
        Oven = new(this, -440, -40);
        Wait([Tray, Brush, .. Bowls, Oven]);

        static Food Rise(Vessel tin, Picture batter, Picture cake) => new(tin.Inside, batter, 0, 0, tin.Width, order: 2) { Looks = [cake], Opacity = 0 };
    }

    Vessel Stand(Ware ware, Picture batter)
    {
        var bowl = new Vessel(this, ware, -520, -220, 500);
        Teacup.AddHandle(bowl);
        bowl.Holds(batter).StandAt(1);
        return bowl;
    }

    protected override async Task Steps()
    {
        Game.Pipkin.IsVisible = true;
        Alongside(Game.Pipkin.SlideTo(x: 105));
        Alongside(Game.Guest.SlideTo(x: 480));
        await Enter(Tray, Brush);
        foreach (var (tin, shine) in Tins.Zip(Shine))
            await Brush.RubbedOn(tin, 1500, filling: part => shine.Opacity = part).Saying(Voices.BrushIt).Quietly(tin != Tins[0]);
        await Brush.Leave();
        foreach (var (tin, cake, bowl) in Tins.Zip(Cakes, Bowls))
        {
            await bowl.Enter();
            await bowl.DroppedOn(tin).Saying(Voices.PourItIn).Quietly(tin != Tins[0]);
            Alongside(cake.FadeTo(1, 1.2f, delay: 0.8f));
            await bowl.PourInto(tin, Liquid.Thick(tin == Tins[0] ? Palette.Chocolate : Palette.Cream), seconds: 1.4f);
            await bowl.Leave();
        }
        await Oven.Enter();
        await Oven.Bakes(Tray, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn | ByHand.TurnedOff, Cakes);
        Cheer(Tray);
        Alongside(Oven.Leave());
        await Next();
    }
}
