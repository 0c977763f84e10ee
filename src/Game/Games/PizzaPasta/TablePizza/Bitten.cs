namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The pizza from its first bite on.</summary>
sealed class Bitten : Edible
{
    const float Mouth = 1.6f;                        // how much larger than others its bites are

    public Bitten(Panel panel, PizzaPie pie) : base(panel, order: 2)
    {
        (Position, Scale) = (panel.ToLocal(pie.Place), Mouth * pie.ScaleInScene);
        pie.PutOn(Flesh);
    }

    public override Vector2 Extent => new(PizzaPie.Wide / 2 / Mouth);
}
