namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>A bowl full of slices for a pizza.</summary>
sealed class ToppingBowl : Vessel
{
    public ToppingBowl(Panel panel, Picture slice, Sound words) : base(panel, Ware.SmallBowlWhite, 0, 0, 290, order: 3)
    {
        (Slice, Words) = (slice, words);
        Heap(slice.Heaped(), 0.95f).Stand();
    }

    public Picture Slice { get; }
    public Sound Words { get; }
}
