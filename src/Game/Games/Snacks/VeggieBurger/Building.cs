namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Cheese on the bun, then the patty and a leaf.</summary>
sealed class Building : Panel<VeggieBurgerGame>
{
    static readonly Palette[] cheeses = [Palette.Honey, Palette.White, Palette.Orange, Palette.Lettuce];
    readonly Tray Cheeses;
    readonly Item LeftPlate, RightPlate;
    readonly Image Patty, Leaf;

    public Building(VeggieBurgerGame game) : base(game)
    {
        Cheeses = new(this, [.. cheeses.Select(static kind => Pantry.CheeseSlice.Recoloured(Palette.Honey, kind))],
            VeggieBurgerGame.Sunflowers(cheeses.Length));
        Cheeses.Lock(last: 1);
        LeftPlate = new(this, Vessels.PlateYellow, -640, -260, 420);
        Patty = new(LeftPlate, Mains.PattyVeggieCooked, 0, 46, 250);
        RightPlate = new(this, Vessels.PlateGreen, 640, -260, 420);
        Leaf = new(RightPlate, Vegetables.LettuceLeaf, 0, 60, 190) { Turn = -70 };
        ComeLater(LeftPlate, RightPlate);
    }

    /// <summary>The rabbit has to see that.</summary>
    void Show() => Alongside(Game.Holiday.Peek(Game.Burger.Place));

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 480);
        await Fetch(0, -330);
        await Game.Burger.Begin(Mains.BunBottom);
        var cheeses = await Cheeses.TryOn(Lay);
        Patty.Picture = Mains.PattyVeggieCooked.Recoloured(Palette.Lettuce, Game.Patty);
        await Enter(LeftPlate, RightPlate);
        await Each([Patty, Leaf], left => OneOf(left).DroppedOn(Game.Burger).Saying(left[0] == Patty ? Voices.OneMore : Voices.Lettuce), async food =>
        {
            await cheeses.End();
            Show();
            if (food == Leaf) await Game.Burger.LayAs(Mains.LayerLettuce, Leaf, 0.09f);
            else await Game.Burger.LayAs(Mains.LayerPattyVeggie.Recoloured(Palette.Lettuce, Game.Patty), Patty, 0.15f);
        }, inTurn: true);
        Leave(LeftPlate, RightPlate);
        await Next();
    }

    Task Lay(TrayChoice cheese)
    {
        Game.Stored.Set("CheeseBurger", 1);
        Show();
        return Game.Burger.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), 0.07f);
    }
}
