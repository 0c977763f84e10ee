namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>A napkin, a plate, and good things on top: each of them becomes a star.</summary>
sealed class Topping(CroissantsGame game) : Panel<CroissantsGame>(game)
{
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    static readonly Picture[] plates = [Vessels.PlateLongTeal, Vessels.PlateLongCoral, Vessels.PlateLongWhite];

    protected override async Task Steps()
    {
        var napkin = new Layer(Dish, 0, -45, 1180, order: -2);
        var sweets = new Garnish(Dish, 125, (-260, 98), (0, 116), (258, 98)) { ComesTogether = true };
        var tabs = new Tabs(this, Flock.Pillows);
        tabs.Add(Sweets.Strawberry, [Sweets.StrawberryHeap, Sweets.BlueberryHeap, Sweets.RaspberryHeap, Sweets.SugarFlowerPink, Sweets.CreamSwirlWhite],
            choice => Share(sweets, choice));
        tabs.Add(Vessels.Tablecloth, [.. cloths.Select(colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))], choice => napkin.SlideUnder(choice.Picture)).Unfold();
        tabs.Add(Pictures.Plate, [Pictures.Plate, Pictures.Plate.Recoloured(Palette.Teal, Palette.Coral), Pictures.Plate.Recoloured(Palette.Teal, Palette.White)], Change);
        Serve(0, -200);
        Stand(pipkin: -740, guest: 580);
        Alongside(Game.Moon.Climb(0.66f));
        await tabs.Decorate();
        await Next(withCamera: true);
    }

    /// <summary>One for each croissant, and a star for the night.</summary>
    async Task Share(Garnish sweets, TrayChoice choice)
    {
        await sweets.Lay(choice);
        if (Game.Sky.IsFull) return;
        await Game.Sky.Light(Dish);
        await Game.Count(Game.Sky.Stars);
    }

    /// <summary>Everything hops up, and lands on another plate.</summary>
    async Task Change(TrayChoice choice)
    {
        Dish.Picture = plates[choice.Index];
        foreach (var croissant in Game.Croissants) croissant.Hop(70, 0.4f);
        await Dish.Squash(0.1f, 0.4f);
        Play(Effects.DropPlate);
    }
}
