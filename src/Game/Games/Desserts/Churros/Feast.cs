namespace Pipkin.Games.Desserts.Churros;

/// <summary>The churros and all that lies on them, from the first bite on.</summary>
sealed class Feast : Edible
{
    readonly Item tray;
    readonly Thing[] food;

    public Feast(Panel panel, Item tray) : base(panel, order: 2)
    {
        (this.tray, Position, Scale) = (tray, panel.ToLocal(tray.Place), tray.ScaleInScene);
        food = [.. tray.Children.Where(static part => part.Order >= ChurrosGame.Crust)];
        foreach (var part in food) part.PutOn(Flesh);
    }

    public override Vector2 Extent => new(430, 130);

    /// <summary>Whole again, for the photo.</summary>
    public void GiveBack()
    {
        Heal();
        foreach (var part in food) part.PutOn(tray);
    }
}
