namespace Pipkin.Games.Snacks.Turkey;

/// <summary>Salad, orange, cherry and tomato round the turkey, and small things wherever there is room.</summary>
sealed class TurkeyTopping : Panel
{
    // On both sides of the turkey, from behind to the front.
    static readonly (Picture Picture, float X, float Y, float Width)[] garnishes =
        [(Vegetables.SaladMix, 420, 20, 210), (Sweets.OrangeSlice, 455, -75, 145), (Sweets.Cherries, 265, -150, 110), (Vegetables.TomatoHalf, 355, -125, 150)];
    static readonly Picture[] toppings = [Vegetables.CherryTomato, Vegetables.Carrot, Vegetables.BroccoliFloret, Vegetables.ParsleyLeaf, Sweets.LemonWedge];

    readonly Thing Plate;
    readonly Tray MainGrid, ToppingGrid;
    readonly List<Vector2> Places =
        [new(-170, -150), new(-85, -160), new(0, -162), new(85, -160), new(170, -150), new(-130, -210), new(-44, -218), new(44, -218), new(130, -210)];

    public TurkeyTopping(TurkeyGame game) : base(game)
    {
        Plate = new(this, x: -2000, y: -150);
        _ = new Item(Plate, Vessels.PlateLongTeal, 0, -90, 1150);
        _ = new Item(Plate, Mains.ChickenWholeRoasted, 0, 95, 660, order: 5) { Foot = (0, -0.36f, 0.85f) };
        MainGrid = new(this, [.. garnishes.Select(garnish => garnish.Picture)]);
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
        Strew(await OneOf(ToppingGrid.Left).Pressed().Saying(Voices.DecorateIt));
        using (Allow(OneOf(ToppingGrid.Left).Pressed(), Strew))
            await Next();
        await ToppingGrid.Close();
    }

    async Task Garnish(TrayChoice choice)
    {
        var (picture, x, y, width) = garnishes[choice.Index];
        Alongside(Lay(choice, picture, new(-x, y), width, order: 6 + choice.Index));
        await Lay(choice, picture, new(x, y), width, order: 6 + choice.Index);
        Game.Play(Effects.DropPlate);
    }

    void Strew(TrayChoice choice)
    {
        var place = Places[Game.Loop.Random.Next(Places.Count)];
        Places.Remove(place);
        Alongside(Lay(choice, choice.Picture, place, 95, order: place.Y > -200 ? 11 : 12));
        if (Places.Count > 0) return;
        foreach (var left in ToppingGrid.Left) left.Tick();
        Game.Pipkin.Cheer();
    }

    async Task Lay(TrayChoice choice, Picture picture, Vector2 place, float width, int order)
    {
        var item = new Image(Plate, picture, width: width * MathF.Min(1, picture.Size.X / picture.Size.Y), order: order) { Position = Plate.ToLocal(choice.Place), IsOnTop = true };
        await item.JumpTo(place, 120, 0.6f);
        item.IsOnTop = false;
        Game.Celebration.Burst(item.Place, 6);
    }
}
