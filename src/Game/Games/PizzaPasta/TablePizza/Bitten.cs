namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The pizza from its first bite on.</summary>
sealed class Bitten : Edible
{
    public Bitten(PizzaPie pie) : base(pie.Parent!, pie.Position.X, pie.Position.Y, pie.Order)
    {
        Scale = pie.Scale;
        pie.PutOn(Flesh);
    }

    public override Vector2 Extent => new(PizzaPie.Wide / 2);
}
