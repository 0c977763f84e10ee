namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A cake that is a merry-go-round while it gets its cream.</summary>
public sealed class FruitCakeGame(App app) : Game(app, Backgrounds.PartyRoom, Faces.Rabbit, Vessels.CakeStand, 680)
{
    public override string Title => "Cake";
    protected override Panel[] Panels => [new FirstBatter(this), new SecondBatter(this), new Baking(this), new Creaming(this), new Topping(this)];
}
