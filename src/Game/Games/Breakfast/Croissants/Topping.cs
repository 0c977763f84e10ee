namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>A napkin, a plate, and good things on top: each of them becomes a star.</summary>
sealed class Topping : Panel
{
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    readonly CroissantsGame game;
    readonly Layer Napkin;
    readonly Tabs Tabs;

    public Topping(CroissantsGame game) : base(game)
    {
        this.game = game;
        Napkin = new(Dish, 0, -45, 1180, order: -2);
        var sweets = new Garnish(Dish, 95, (-275, 135), (0, 155), (275, 135), (-335, 90), (-60, 110), (215, 90), (-215, 90), (60, 110), (335, 90)) { Lands = sweet =>
            Alongside(Shine(sweet)) };
        Tabs = new(this, Flock.Pillows);
        Tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.Raspberry, Sweets.SugarFlowerPink, Sweets.CreamSwirlWhite], sweets.Lay);
        Tabs.Add(Vessels.Tablecloth, [.. cloths.Select(colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))], choice => Napkin.SlideUnder(choice.Picture)).Unfold();
        Tabs.Add(Vessels.PlateLongTeal, [Vessels.PlateLongWhite, Vessels.PlateLongTeal, Vessels.PlateLongCoral], Change);
    }

    protected override async Task Steps()
    {
        Serve(0, -280);
        Stand(pipkin: -740, guest: 580);
        Alongside(game.Moon.Climb(0.66f));
        await Tabs.Decorate();
        await Next(withCamera: true);
    }

    async Task Shine(Image sweet)
    {
        if (game.Sky.IsFull) return;
        await game.Sky.Light(sweet);
        await game.Counting.Count();
    }

    /// <summary>Everything hops up, and lands on another plate.</summary>
    async Task Change(TrayChoice plate)
    {
        Dish.Picture = plate.Picture;
        foreach (var croissant in game.Croissants) Alongside(croissant.Hop(70, 0.4f));
        await Dish.Squash(0.1f, 0.4f);
        Game.Play(Effects.DropPlate);
    }
}
