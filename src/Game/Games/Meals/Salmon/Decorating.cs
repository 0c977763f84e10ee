namespace Pipkin.Games.Meals.Salmon;

/// <summary>A plate under it, and something on top.</summary>
sealed class Decorating : Panel<SalmonGame>
{
    static readonly Picture[] decors =
        [Sweets.LemonSlice, Vegetables.ParsleyLeaf, Vegetables.CherryTomato, Vegetables.CucumberSlice, Vegetables.MintLeaf, Sweets.OrangeSlice];
    static readonly TabsLook cloches = new(Pictures.Cloche, 160, new(868, 0), new(1100, 0), [new(0, 410), new(0, 255)], SalmonGame.Salver);

    readonly Garnish Garnish;
    readonly Tabs Tabs;

    public Decorating(SalmonGame game) : base(game)
    {
        Garnish = new(Dish, 105, (0, 165), (-75, 115), (75, 115), (-240, 95), (240, 95), (0, 20)) { Carriers = [game.Rice, game.Fish, game.OtherFish, game.Crab] };
        Tabs = new(this, cloches);
        Tabs.Add(Vessels.PlateBlue, SalmonGame.Plates, Change, locked: 2);
        Tabs.Add(Sweets.LemonSlice, decors, Lay, locked: 2);
    }

    protected override async Task Steps()
    {
        Game.Steam.Flows = false;                    // it would hide what lies there
        Serve(0, -278, scale: 1.05f);
        Alongside(Game.Guest.ScaleTo(0.8f));         // he fits between tray and tabs
        await Game.Guest.MoveTo(690, 100);
        Game.Carry();
        await Tabs.Decorate(2);
        await Next(withCamera: true);
        await Game.Guest.Left.DrawBack();
    }

    async Task Change(TrayChoice choice)
    {
        Game.Stored.Set(SalmonGame.PlateKey, choice.Index);
        Dish.Picture = choice.Picture;
        Game.Play(Effects.DropPlate);
        await Dish.Hop();
    }

    Task Lay(TrayChoice choice)
    {
        Game.Stored.Set("Decor", choice.Index);
        return Garnish.Lay(choice);
    }
}
