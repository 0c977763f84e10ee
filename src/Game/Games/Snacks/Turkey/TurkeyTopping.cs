namespace Pipkin.Games.Snacks.Turkey;

/// <summary>Salad, orange, cherry and tomato round the turkey, and small things wherever there is room.</summary>
sealed class TurkeyTopping : Panel
{
    static readonly Picture[] garnishes = [Vegetables.SaladMix, Sweets.OrangeSlice, Sweets.Cherries, Vegetables.TomatoHalf];
    static readonly Picture[] toppings = [Vegetables.CherryTomato, Vegetables.CarrotSlice, Vegetables.BroccoliFloret, Vegetables.ParsleyLeaf, Sweets.LemonWedge];

    readonly Thing Plate;
    readonly Tray MainGrid, ToppingGrid;
    readonly List<Vector2> Places =
        [new(-380, -110), new(380, -110), new(-250, -150), new(250, -150), new(-120, -165), new(120, -165), new(0, -170), new(-430, -60), new(430, -60)];

    public TurkeyTopping(TurkeyGame game) : base(game)
    {
        Plate = new(this, x: -2000, y: -150);
        _ = new Item(Plate, Vessels.PlateLongCoral, 0, -90, 1150);
        _ = new Image(Plate, Mains.ChickenWholeRoasted, 0, 80, 680, order: 5);
        MainGrid = new(this, garnishes);
        ToppingGrid = new(this, toppings);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -740));
        await Plate.SlideTo(x: 40);
        await MainGrid.Open();
        while (MainGrid.Left.Any())
        {
            var taken = await OneOf(MainGrid.Left).Pressed().Saying(Voices.DecorateIt);
            taken.Tick();
            Alongside(Garnish(taken));
        }
        await MainGrid.Close();
        await ToppingGrid.Open();
        var offers = Allow(OneOf(ToppingGrid.Choices).Pressed(), choice => Strew(choice));
        await Until(() => Places.Count <= 6);
        await Next();
        await CloseOffers();
        await ToppingGrid.Close();
    }

    async Task Garnish(TrayChoice choice)
    {
        var index = Array.IndexOf(garnishes, choice.Picture);
        foreach (var side in new[] { -1, 1 })
        {
            var item = new Image(Plate, choice.Picture, 0, 0, 190, order: index == 0 ? 2 : 3) { Position = Plate.ToLocal(choice.Place) };
            Alongside(item.JumpTo(new(side * (470 - index * 80), -20 - index * 40), 120, 0.6f));
        }
        await After(0.6f);
        Game.Play(Effects.DropPlate);
    }

    async Task Strew(TrayChoice choice)
    {
        if (Places.Count == 0) return;
        var place = Places[Random.Shared.Next(Places.Count)];
        Places.Remove(place);
        var item = new Image(Plate, choice.Picture, 0, 0, 100, order: 6) { Position = Plate.ToLocal(choice.Place) };
        await item.JumpTo(place, 100, 0.5f);
        Game.Celebration.Burst(item.Place, 6);
    }
}
