namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>The cat sits for her portrait, which is a pizza.</summary>
public sealed class PizzaDecorationGame(App app) : Game(app, Backgrounds.PartyRoom, Faces.Cat, PizzaShape.All[0].Done, 690)
{
    public override string EventName => "Pizza Decor";
    protected override Panel[] LayTables() => [new Painting(this)];

    /// <summary>Large bites, for there is so much of it.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, [Dish], Crumb, mouthful: 125);

    /// <summary>What has missed the pizza is no part of the portrait.</summary>
    protected override Task Finale() => Task.WhenAll(Treat!.Children.OfType<Bit>().ToArray().Select(static bit => bit.HopOff()));
}
