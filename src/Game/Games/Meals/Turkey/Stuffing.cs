namespace Pipkin.Games.Meals.Turkey;

/// <summary>Four spoons of stuffing, then oil all over.</summary>
sealed class Stuffing : Panel
{
    static readonly Picture[] looks =
        [Mains.ChickenWholeStuffed1, Mains.ChickenWholeStuffed2, Mains.ChickenWholeStuffed3, Mains.ChickenWholeStuffed];

    /// <summary>The oil makes its skin shine like butter.</summary>
    public static readonly Picture Golden = Mains.ChickenWholeOiled.Recoloured(Palette.Shell, Palette.Cream);

    readonly Thing ChickenPlate, FryingPan, OilBowl;
    readonly Food Chicken;
    readonly Image Mixture, Spoon, Brush, Oiled;
    readonly Smear Oil;

    public Stuffing(TurkeyGame game) : base(game)
    {
        ChickenPlate = new(this, x: -2000, y: -190);
        _ = new Item(ChickenPlate, Vessels.PlateLongTeal, 0, -90, 880);
        Chicken = new(ChickenPlate, Mains.ChickenWhole, 0, 75, 660, order: 2);
        Oil = new(Chicken, thickness: 170);
        Oiled = new(Oil, Golden, width: Chicken.Width);

        FryingPan = new(this, x: 2000, y: -230);
        _ = new Item(FryingPan, Vessels.FryingPan, 60, 0, 760) { Foot = (-0.15f, -0.36f, 0.5f) };
        Mixture = new(FryingPan, Pictures.Stuffing, 60, 0, 760, order: 2);
        Spoon = new(FryingPan, Pictures.SpoonStuffing, -30, 130, 130, order: 3) { Turn = -20 };

        OilBowl = new(this, x: 2000, y: -230);
        _ = new Item(OilBowl, Vessels.SmallBowlTeal, 0, 0, 420) { Foot = (0, -0.44f, 0.6f) };
        _ = new Image(OilBowl, Vessels.SmallBowlFillOil, 0, 0, 420, order: 2);
        Brush = new(OilBowl, Vessels.PastryBrush, 60, 170, 130, order: 3) { Turn = -25 };
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 130));
        await ChickenPlate.SlideTo(x: -424);
        await FryingPan.SlideTo(x: 483);
        foreach (var look in looks)
        {
            await Spoon.DroppedOn(Chicken).Saying(Voices.FillIt);
            await Fill(look);
        }
        Game.Celebration.Burst(Chicken.Place);
        await FryingPan.SlideTo(x: 2000, delay: 0.5f);
        await OilBowl.SlideTo(x: 483);
        await Brush.RubbedOn(Chicken, distance: 3500, filling: _ => Oil.Touch(Brush.ToScene(0, -Brush.Height / 2))).Saying(Voices.BrushIt);
        await Shine();
        await OilBowl.SlideTo(x: 2000, delay: 0.5f);
        Alongside(Game.Pipkin.SlideTo(x: -560));
        await ChickenPlate.SlideTo(x: 0);
        await Next();
    }

    async Task Fill(Picture look)
    {
        await Spoon.MoveToPlace(Chicken.ToScene(200, 150), 0.2f);
        await Spoon.TurnTo(60, 0.2f);
        Game.Play(Effects.DropSoft);
        Alongside(Mixture.ScaleTo(Mixture.Scale.X - 0.15f, 0.2f));
        Alongside(Chicken.Squash());
        await Chicken.Become(look);
        await Spoon.TurnTo(-20, 0.2f);
        await Spoon.GoHome();
    }

    async Task Shine()
    {
        Game.Celebration.Burst(Chicken.Place);
        Alongside(Brush.GoHome());
        await Chicken.Become(Golden);
        Oil.IsVisible = false;
    }
}
