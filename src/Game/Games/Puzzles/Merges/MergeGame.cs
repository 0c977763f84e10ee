namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A merging puzzle: one table for each of its sets. Who leaves after the first begins with the second next time.</summary>
public abstract class MergeGame(App app, Picture backdrop, Faces guest) : Game(app, backdrop, guest, Vessels.TrayTeal, 1000)
{
    readonly List<Thing> snacks = [];

    protected internal abstract MergeSet[] Sets { get; }
    /// <summary>Under which the stored values know which set is next. Some games share it.</summary>
    protected virtual string? Key => null;
    protected sealed override Panel[] LayTables()
    {
        var first = Key is null ? 0 : Stored.Choice(Key, Sets.Length);
        return [.. Sets.Index().Skip(first).Select(set => new MergePuzzle(this, set.Item, set.Index, isFirst: set.Index == first))];
    }

    /// <summary>How two equal things become one: the first is carried, the other lies there and is gone after this.</summary>
    protected internal virtual Task Meet(MergePiece piece, MergePiece twin) => twin.ScaleTo(0, 0.15f);
    /// <summary>What somebody does who has just risen.</summary>
    protected internal virtual void Rise(MergePiece piece) => piece.Squash(0.25f);
    /// <summary>Nobody knows where the guest is, before the tray comes.</summary>
    protected internal virtual bool HidesGuest => false;
    /// <summary>How a thing feels when it is taken.</summary>
    protected internal virtual void Take(MergePiece piece) { }
    /// <summary>How a thing moves under the finger.</summary>
    protected internal virtual void Carry(MergePiece piece) { }
    /// <summary>What lies before the finished dishes.</summary>
    protected virtual Picture[] Snacks => [];
    /// <summary>Who has a face isn't eaten: friends take the snacks.</summary>
    protected virtual bool HaveFaces => false;
    protected sealed override IEnumerable<Thing>? Food => HaveFaces ? snacks : null;
    /// <summary>What one of the finished dishes stands in, if it can't stand alone.</summary>
    protected virtual void Support(Item dish) { }
    /// <summary>What happens when the tray has come.</summary>
    protected internal virtual Task Unveil() => Task.CompletedTask;

    internal void Done(int set)
    {
        if (Key is not null) Stored.Set(Key, (set + 1) % Sets.Length);
    }

    internal void Show(int last)
    {
        foreach (var dish in Dish.Children.OfType<Image>().Where(static thing => thing is not Shadow).ToArray()) dish.Remove();
        snacks.Clear();
        var size = Dish.Width / 1000;
        for (var i = 0; i <= last; i++)
        {
            var (picture, x, room) = (Sets[i].Dish, last == 0 ? 0 : 320 * i - 160, last == 0 ? 480 : 350);
            var dish = new Item(Dish, picture, x, 0, picture.WidthIn(room, 1.25f * room), order: 2);
            Support(dish);
            dish.Position = new(x, -28 * size - dish.Outline().Low.Y);
        }
        for (var i = 0; i < Snacks.Length; i++)
            snacks.Add(new Image(Dish, Snacks[i], size * 700 / Snacks.Length * (i - (Snacks.Length - 1) / 2f), size * -36, size * 84, order: 3));
    }
}
