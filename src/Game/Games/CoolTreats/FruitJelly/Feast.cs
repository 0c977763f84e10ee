namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The jelly from its first bite on.</summary>
sealed class Feast : Edible
{
    readonly ClearJelly jelly;

    public Feast(Panel panel, ClearJelly jelly) : base(panel, order: 2)
    {
        (this.jelly, Position, Scale) = (jelly, panel.ToLocal(jelly.Place), jelly.ScaleInScene);
        jelly.PutOn(Flesh);
    }

    public override Vector2 Extent => jelly.Extent;
}
