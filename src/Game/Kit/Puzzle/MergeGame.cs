namespace Pipkin.Kit;

/// <summary>A merging puzzle: one table for each of its sets. Who leaves after the first begins with the second next time.</summary>
public abstract class MergeGame(App app, Picture backdrop, Faces guest) : Game(app, backdrop, guest, Vessels.TrayTeal, 1000)
{
    protected internal abstract MergeSet[] Sets { get; }
    /// <summary>Under which the stored values know which set is next. Some games share it.</summary>
    protected virtual string? Key => null;
    protected sealed override Panel[] Panels
    {
        get
        {
            var first = Key is null ? 0 : Stored.Choice(Key, Sets.Length);
            return [.. Sets.Index().Skip(first).Select(set => new MergePuzzle(this, set.Item, set.Index, isFirst: set.Index == first))];
        }
    }

    /// <summary>How two equal things become one: the first is carried, the other lies there and is gone after this.</summary>
    protected internal virtual Task Meet(MergePiece piece, MergePiece twin) => twin.ScaleTo(0, 0.15f);
    /// <summary>What somebody does who has just risen.</summary>
    protected internal virtual void Rise(MergePiece piece) => piece.Squash(0.25f);
    /// <summary>Nobody knows where the guest is, before the tray comes.</summary>
    protected internal virtual bool HidesGuest => false;
    /// <summary>How a thing moves under the finger.</summary>
    protected internal virtual void Carry(MergePiece piece) { }
    /// <summary>What happens when the tray has come.</summary>
    protected internal virtual Task Unveil() => Task.CompletedTask;

    internal void Done(int set)
    {
        if (Key is not null) Stored.Set(Key, (set + 1) % Sets.Length);
    }

    internal void Show(int last)
    {
        foreach (var dish in Dish.Children.OfType<Item>().ToArray()) dish.Remove();
        for (var i = 0; i <= last; i++)
        {
            var (picture, x) = (Sets[i].Dish, last == 0 ? 0 : 350 * i - 175);
            var width = (last == 0 ? 500 : 330) * MathF.Min(1, 1.25f * picture.Size.X / picture.Size.Y);
            var dish = new Item(Dish, picture, x, 0, width, order: 2);
            dish.Position = new(x, -45 - dish.Picture.Foot.Middle.Y * width);     // on the tray's inside
        }
    }
}
