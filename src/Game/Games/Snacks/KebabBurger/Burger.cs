namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight layers on a plate, and as many bites as the child likes.</summary>
sealed class Burger : Item
{
    public const float Wide = 440;

    public Burger(Game game) : base(game, Vessels.PlateYellow, 0, -390, 600)
    {
        IsVisible = false;
        Inside = new(this, 0, 512, 1400, 1000, order: 1);
        Bites = new(this, 0, 20, size: 64, order: 2);
        Stack = new(Bites, 0, 0, Wide);
    }

    /// <summary>Behind the layers there is room for somebody.</summary>
    public Crop Inside { get; }
    public Bites Bites { get; }
    public Stack Stack { get; }
}
