namespace Pipkin.Games.Meals.Turkey;

/// <summary>Four spoons of stuffing, then oil all over. The fox doubts that it is full.</summary>
sealed class Stuffing : Panel<TurkeyGame>
{
    static readonly Picture[] looks = [Mains.ChickenWholeStuffed1, Mains.ChickenWholeStuffed2, Mains.ChickenWholeStuffed3, Mains.ChickenWholeStuffed];

    readonly Item Pan, OilBowl;
    readonly Image Mixture, Spoon, Brush;
    readonly Smear Oil;
    readonly Cushion Cushion;

    Food Chicken => Game.Chicken;

    public Stuffing(TurkeyGame game) : base(game)
    {
        Cushion = new(this, Chicken);
        Oil = new(Chicken, thickness: 170);
        _ = new Image(Oil, Mains.ChickenWholeOiled, width: Chicken.Width);
        Pan = new(this, Vessels.FryingPan, 543, -230, 760);
        Mixture = new(Pan, Pictures.Stuffing, width: 760);
        Spoon = new(Pan, Pictures.SpoonStuffing, -90, 130, 130, order: 3) { Turn = -20 };
        OilBowl = new(this, Vessels.SmallBowlTeal, 483, -230, 420);
        _ = new Image(OilBowl, Vessels.SmallBowlFillOil, width: 420);
        Brush = new(OilBowl, Vessels.PastryBrush, 60, 170, 130, order: 3) { Turn = -25 };
        ComeLater(Pan, OilBowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 130);
        Game.Pipkin.Order--;                         // the guest jumps past him
        Alongside(Game.Guest.Enter());
        await Fetch(-424, -280);
        await Pan.Enter();
        using (Allow(Chicken.Pressed().TakesBack(), Cushion.Press))
            foreach (var look in looks)
            {
                await Spoon.DroppedOn(Chicken).Saying(Voices.FillIt);
                await Fill(look);
            }
        Game.Celebration.Burst(Chicken.Place);
        var test = Test();
        Pan.Leave();
        await OilBowl.Enter();
        await Brush.RubbedOn(Chicken, distance: 3500, filling: _ => Oil.Touch(Brush.ToScene(0, -Brush.Height / 2))).Saying(Voices.BrushIt).ShownAtOnce();
        Game.Celebration.Burst(Chicken.Place);
        Brush.GoHome();
        await Chicken.Become(Mains.ChickenWholeOiled);
        Oil.IsVisible = false;
        await test;
        OilBowl.Leave();
        Stand(pipkin: -560);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>By the time the oven is hot it has settled.</summary>
    protected internal override void TidyUp() => (Chicken.Scale, Chicken.Position) = (Vector2.One, new(0, 170));

    async Task Test()
    {
        foreach (var friend in (Character[])[Game.Guest, Game.Pipkin]) await Cushion.Carry(friend);
        await Cushion.LosePea(Game.Guest);
    }

    /// <summary>In it goes, and the turkey swells a size.</summary>
    async Task Fill(Picture look)
    {
        const float more = 0.04f;
        await Spoon.MoveToPlace(Chicken.ToScene(Chicken.Opening), 0.2f);
        await Spoon.TurnTo(60, 0.2f);
        Game.Play(Effects.DropSoft);
        Mixture.ScaleTo(Mixture.Scale.X - 0.15f, 0.2f);
        Chicken.Squash();
        Chicken.ScaleTo(Chicken.Scale.X + more, 0.4f, ease: Ease.Back);
        Chicken.MoveTo(Chicken.Position + new Vector2(0, more * Chicken.Extent.Y), 0.4f, ease: Ease.Back);
        await Chicken.Become(look);
        await Spoon.TurnTo(-20, 0.2f);
        await Spoon.GoHome();
    }
}
