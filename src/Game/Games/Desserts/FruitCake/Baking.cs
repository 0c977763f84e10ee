namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Two tins ride round under the brush and get their batter. Then they go for a ride in an oven that is a merry-go-round.</summary>
sealed class Baking : Panel
{
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront);
    static readonly Masonry carousel = new(Pictures.CarouselOven, Pictures.CarouselOvenLight, Pictures.CarouselOvenDoorClosed, Pictures.CarouselOvenDoorOpen) { Bar = -322 };
    readonly Roundabout Tray;
    readonly Vessel[] Tins, Bowls;
    readonly Image[] Shine;
    readonly Food[] Cakes;
    readonly Item Brush;
    readonly Oven Oven;

    public Baking(FruitCakeGame game) : base(game)
    {
        Tray = new(this, 330, -300, 760);
        Tins = [.. new[] { 180, 0 }.Select(angle => Tray.Seat(new Vessel(Tray, tin, 0, 0, 320), angle, reach: 178))];
        Shine = [.. Tins.Select(tin => new Image(tin.Inside, Pictures.TinShine, width: tin.Width) { Fill = 0, FillFrom = FillFrom.Left, IsSoft = true, LetsPressesThrough = true })];
        Cakes = [Rise(Tins[0], Vessels.CakeTinFillBatterCocoa, Vessels.CakeTinFillCakeCocoa), Rise(Tins[1], Vessels.CakeTinFillBatter, Vessels.CakeTinFillCake)];
        Brush = new(this, Vessels.PastryBrush, -200, -250, 130, order: 6) { Lies = Item.Lying };
        Bowls = [Stand(Teacup.Pink, -360, Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Chocolate)), Stand(Teacup.Lilac, -700, Vessels.BowlFillBatter)];
        Oven = new(this, -430, -40, carousel) { Meanwhile = Ride };
        Wait([Brush, .. Bowls, Oven]);

        static Food Rise(Vessel tin, Picture batter, Picture cake) => new(tin.Inside, batter, 0, 0, tin.Width, order: 2) { Looks = [cake], Opacity = 0 };
    }

    Vessel Stand(Ware ware, float x, Picture batter)
    {
        var bowl = new Vessel(this, ware, x, -240, 340);
        Teacup.AddHandle(bowl);
        bowl.Holds(batter).StandAt(1);
        return bowl;
    }

    protected override async Task Steps()
    {
        Game.Pipkin.IsVisible = true;
        Alongside(Game.Pipkin.SlideTo(x: 430));
        Alongside(Game.Guest.SlideTo(x: 765));
        await Brush.Enter();
        await Brush.RubbedOn(Tray, 2600, filling: Oil, doing: isRubbed => Tray.Run = isRubbed ? 160 : 0).Saying(Voices.BrushIt);
        Tray.Run = 0;
        Alongside(Tray.StopsAt(270));
        Alongside(Brush.Leave());
        await Enter(Bowls);
        await Bowls[0].DroppedOn(Tray).Saying(Voices.PourItIn);
        await Fill(0);
        await Tray.StopsAt(90);                                      // the other one comes round, and its batter by itself
        Alongside(Oven.Enter());
        await Fill(1);
        await Oven.Bakes(Tray, ByHand.TurnedOn, Cakes);
        Cheer(Tray);
        Alongside(Oven.Leave());
        await Next();
    }

    void Oil(float part)
    {
        foreach (var shine in Shine) shine.Fill = part;
    }

    async Task Fill(int number)
    {
        Alongside(Cakes[number].FadeTo(1, 0.7f, delay: 0.7f));
        Bowls[number].Home ??= (this, Bowls[number].Position);
        await Bowls[number].PourInto(Tins[number], Liquid.Thick(number == 0 ? Palette.Chocolate : Palette.Cream), seconds: 0.7f);
        Alongside(Bowls[number].Leave());
    }

    async Task Ride()
    {
        Tray.Run = 150;
        await After(Machine.Seconds);
        Tray.Run = 0;
        await Tray.StopsAt(270);
    }
}
