namespace Pipkin.Games.Meals.Turkey;

/// <summary>Eight seconds on the fire, and onto the serving plate.</summary>
sealed class TurkeyBaking : Panel
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Thing ChickenPlate;
    readonly Food Chicken;
    readonly ProgressBar Bar;

    public TurkeyBaking(TurkeyGame game) : base(game)
    {
        Stove = new(this, x: -2000, y: -230);
        Pan = new(Stove);
        ChickenPlate = new(this, x: 2000, y: -230);
        _ = new Item(ChickenPlate, Vessels.PlateLongTeal, 0, -90, 760);
        Chicken = new(ChickenPlate, Stuffing.Golden, 0, 50, 560, order: 2);
        Bar = new(this, -386, 350);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 130));
        await Stove.SlideTo(x: -386);
        await Stove.Switch.Pressed().Saying(Voices.TurnItOn);
        await Stove.TurnOn();
        await ChickenPlate.SlideTo(x: 567);
        await Chicken.DroppedOn(Stove).Saying(Voices.CookIt);
        await Roast(seconds: 8);
        await using (Allow(Stove.Switch.Pressed(), Stove.Toggle))
            await Chicken.DroppedOn(ChickenPlate).Saying(Voices.OnThePlate);
        await Serve();
        await Stove.SlideTo(x: -2000);
        Alongside(Game.Pipkin.SlideTo(x: -520));
        await ChickenPlate.SlideTo(x: 0);
        await Next();
    }

    async Task Roast(float seconds)
    {
        Chicken.PutOn(Pan.Bottom);
        Alongside(Chicken.ScaleTo(0.82f, 0.25f));
        await Chicken.MoveTo(10, 85, 0.25f);
        Game.Play(Effects.DropPlate);
        Pan.IsHot = true;
        Alongside(Chicken.Become(Mains.ChickenWholeRoasted, seconds));
        await using (Allow(Pan.Pressed().Saying(Voices.CookIt), Pan.Jiggle))
            await Bar.Run(seconds);
        Game.Celebration.Burst(Chicken.Place);
        Game.Play(Effects.OvenDing);
    }

    async Task Serve()
    {
        Chicken.PutOn(ChickenPlate);
        Alongside(Chicken.ScaleTo(1, 0.25f));
        await Chicken.MoveTo(0, 50, 0.25f);
        Game.Celebration.Burst(Chicken.Place);
    }
}
