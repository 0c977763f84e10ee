namespace Pipkin.Kit;

/// <summary>The table of a supermarket's checkout, with its belt, and a pane of glass that looks at what passes over it.</summary>
static class TillTable
{
    public static void Lay(Panel panel) => _ = new Image(panel, Shop.Pictures.TillTable, 0, -297, 1920, Layers.Backdrop) { IsFixed = true };
}
