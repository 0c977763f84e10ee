namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Sheets of lasagne, one behind the other, and at their end something for the dough. A touch, and they push it off.</summary>
sealed class Dominoes : Thing
{
    const int Count = 3;
    const float Between = 92, High = 250, Fallen = -66;
    readonly Thing[] sheets;                         // each turns on its foot
    readonly int first;

    /// <param name="row">How many rows stand before it: its sheets sound higher.</param>
    public Dominoes(Panel panel, int row, float x, float foot, Item load) : base(panel, x, foot, order: 6)
    {
        first = row * Count;
        sheets = [.. Enumerable.Range(0, Count).Select(i => new Thing(this, Between * i, 0))];
        foreach (var sheet in sheets) _ = new Image(sheet, Pictures.Lasagne, 0, High / 2, Pictures.Lasagne.WidthIn(High)) { LetsPressesThrough = true };
        load.PutOn(this, Between * Count + 62, load.Height / 2);
        Load = load;
    }

    public Item Load { get; }

    /// <summary>Clack, clack, clack.</summary>
    public async Task Fall()
    {
        await InARow(sheets.Index(), 0.06f, async sheet =>
        {
            await sheet.Item.TurnTo(Fallen, 0.14f, ease: Ease.In);
            ((Game)Scene).PlayNote(Effects.KnockOnce, first + sheet.Index);
        });
        Load.PutOn(Parent!);
    }
}
