namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Cheese on the bun, then the patty and a leaf.</summary>
sealed class Building(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    static readonly Palette[] cheeses = [Palette.Honey, Palette.White, Palette.Orange, Palette.Lettuce];

    /// <summary>So near that a curious look under a slice is seen.</summary>
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. cheeses.Select(static kind => Pantry.CheeseSlice.Recoloured(Palette.Honey, kind))],
            VeggieBurgerGame.Sunflowers(cheeses.Length, x: -55));
        var leftPlate = new Item(this, Vessels.PlateYellow, -640, -260, 420);
        var patty = new Image(leftPlate, Mains.PattyVeggieCooked.Recoloured(Palette.Lettuce, Game.Patty), 0, 46, 250);
        var rightPlate = new Item(this, Vessels.PlateGreen, 640, -260, 420);
        var leaf = new Image(rightPlate, Vegetables.LettuceLeaf, 0, 60, 190) { Turn = -70 };
        ComeLater(leftPlate, rightPlate);
        cheeseTray.Lock(last: 1);
        Stand(pipkin: -600, guest: 525);
        await Fetch(0, -330);
        await Game.Burger.Begin(Mains.BunBottom);
        var trying = await cheeseTray.TryOn(Lay);
        await Enter(leftPlate, rightPlate);
        await Each([patty, leaf], left => OneOf(left).DroppedOn(Game.Burger).Saying(left[0] == patty ? Voices.OneMore : Voices.Lettuce), async food =>
        {
            await trying.End();
            Alongside(Game.Holiday.Peek(Game.Burger.Place));
            if (food == leaf) await Game.Burger.LayAs(Mains.LayerLettuce, leaf, 0.09f);
            else await Game.Burger.LayAs(Mains.LayerPattyVeggie.Recoloured(Palette.Lettuce, Game.Patty), patty, 0.15f);
        }, inTurn: true);
        Leave(leftPlate, rightPlate);
        await Next();
    }

    Task Lay(TrayChoice cheese)
    {
        Game.Stored.Set("CheeseBurger", 1);
        Alongside(Game.Holiday.Peek(Game.Burger.Place));
        return Game.Burger.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), 0.07f);
    }
}
