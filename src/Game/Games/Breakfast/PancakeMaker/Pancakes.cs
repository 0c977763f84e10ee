namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Three pancakes on a millstone, each smaller than the one below, and what comes on them.</summary>
sealed class Pancakes : Edible
{
    const float Plate = 720, Widest = 570, Step = 75, Thick = 60, Lowest = 4;
    int count;

    public Pancakes(Thing parent) : base(parent)
    {
        IsVisible = false;
        _ = new Item(this, Pictures.Millstone, 0, -75, Plate, order: -1);
        Syrup = new(Flesh, 0, 84, 376, order: 4) { Sticks = true };
        Cream = new(Flesh, 0, 205, 170, order: 5) { Ground = (new(0, 205), new(160, 38)) };
        Sweets = new(Flesh, 80, (-155, 165), (155, 165), (-115, 195), (115, 195), (-100, 125), (100, 125), (0, 110), (-55, 165), (55, 165))
            { Ground = (new(0, 165), new(170, 50)) };
    }

    public Layer Syrup { get; }
    public Layer Cream { get; }
    public Garnish Sweets { get; }
    public override Vector2 Extent => new(Plate / 2, 200);

    /// <summary>One flies here, and belongs to them from now on.</summary>
    public async Task Catch(Image pancake)
    {
        const float seconds = 0.6f;
        pancake.PutOn(Flesh);
        (pancake.Order, pancake.IsOnTop) = (count++, true);
        pancake.ScaleTo((Widest - Step * pancake.Order) / pancake.Width, seconds, ease: Ease.In);
        await pancake.JumpTo(new(0, Lowest + pancake.Order * Thick), 1400, seconds, turn: -360);
        (pancake.IsOnTop, pancake.Turn) = (false, 0);
        Play(Effects.DropPlate);
        await pancake.Squash();
    }
}
