namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Onion, cucumber and tomato are cut, each into its own bowl.</summary>
sealed class Cutting : Panel
{
    readonly KnifeBoard Board;
    readonly Vessel Basket;
    readonly Vegetable[] Harvest;

    public Cutting(MacaroniGame game) : base(game)
    {
        var audience = new Audience(game);
        Board = new(this, -140, -295, 600, knifeX: 310, knifeY: -290);
        Basket = new(this, Ware.Basket, 700, -220, 470);
        Harvest =
        [
            new(Voices.Onion, Lay(Vegetables.Onion, -125, 215, Vegetables.OnionCut1, Vegetables.OnionCut2, Pictures.OnionPieces),
                new(this, Ware.SmallBowlYellow, -560, -105, 290), Vegetables.OnionRing, audience.Cry),
            new(Voices.Cucumber, Lay(Vegetables.Cucumber, 0, 340, Vegetables.CucumberCut1, Vegetables.CucumberCut2, Pictures.CucumberPieces),
                new(this, Ware.SmallBowlTeal, -800, -130, 290), Pictures.CucumberRing, audience.Cool),
            new(Voices.Tomato, Lay(Vegetables.Tomato, 125, 215, Vegetables.TomatoCut2, Pictures.TomatoPieces),
                new(this, Ware.SmallBowlCoral, -800, -360, 290), Pictures.TomatoRing, audience.Splash),
        ];
        (Harvest[1].Food.Turn, Harvest[1].Food.Order, Harvest[0].Food.Order) = (-60, 0, 2);
        ComeLater(Basket, Board.Knife);
    }

    Food Lay(Picture whole, float x, float width, params Picture[] looks) => new(Basket.Inside, whole, x, 80, width) { Looks = looks };

    protected override async Task Steps()
    {
        Stand(pipkin: -350, guest: 480);
        await Enter(Basket, Board.Knife);
        await Board.CutsAll(Harvest.Select(static vegetable => (vegetable.Food, vegetable.Bowl, vegetable.Name)), Watch, then: Cheer);
        await Next();
    }

    void Watch(Food food)
    {
        var vegetable = Harvest.First(vegetable => vegetable.Food == food);
        this.RollOff(vegetable.Ring, food.Place);
        Alongside(food.Wobble());
        Alongside(vegetable.Effect((int)MathF.Round(food.Part * food.Looks.Length)));
    }
}
