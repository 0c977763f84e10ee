namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Cheese on the bun, then the patty and a leaf.</summary>
sealed class Building : Panel<VeggieBurgerGame>
{
    static readonly Palette[] cheeses = [Palette.Honey, Palette.White, Palette.Orange, Palette.Lettuce];
    readonly Tray cheeseTray;
    readonly Item leftPlate, rightPlate;
    readonly Image patty, leaf;

    public Building(VeggieBurgerGame game) : base(game)
    {
        cheeseTray = new(this, [.. cheeses.Select(static kind => Pantry.CheeseSlice.Recoloured(Palette.Honey, kind))],
            VeggieBurgerGame.Sunflowers(cheeses.Length));
        cheeseTray.Lock(last: 1);
        leftPlate = new(this, Vessels.PlateYellow, -640, -260, 420);
        patty = new(leftPlate, Mains.PattyVeggieCooked, 0, 46, 250);
        rightPlate = new(this, Vessels.PlateGreen, 640, -260, 420);
        leaf = new(rightPlate, Vegetables.LettuceLeaf, 0, 60, 190) { Turn = -70 };
        ComeLater(leftPlate, rightPlate);
    }

    /// <summary>The rabbit has to see that.</summary>
    void Show() => Alongside(Game.Holiday.Peek(Game.Burger.Place));

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 480);
        await Fetch(0, -330);
        await Game.Burger.Begin(Mains.BunBottom);
        var cheeses = await cheeseTray.TryOn(Lay);
        patty.Picture = Mains.PattyVeggieCooked.Recoloured(Palette.Lettuce, Game.Patty);
        await Enter(leftPlate, rightPlate);
        await Each([patty, leaf], left => OneOf(left).DroppedOn(Game.Burger).Saying(left[0] == patty ? Voices.OneMore : Voices.Lettuce), async food =>
        {
            await cheeses.End();
            Show();
            if (food == leaf) await Game.Burger.LayAs(Mains.LayerLettuce, leaf, 0.09f);
            else await Game.Burger.LayAs(Mains.LayerPattyVeggie.Recoloured(Palette.Lettuce, Game.Patty), patty, 0.15f);
        }, inTurn: true);
        Leave(leftPlate, rightPlate);
        await Next();
    }

    Task Lay(TrayChoice cheese)
    {
        Game.Stored.Set("CheeseBurger", 1);
        Show();
        return Game.Burger.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), 0.07f);
    }
}
