namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight layers on a plate, and as many bites as the child likes.</summary>
sealed class Burger : Item
{
    public Burger(Game game) : base(game, Vessels.PlateYellow, 0, -390, 600)
    {
        IsVisible = false;
        Inside = new(this, 0, 512, 1400, 1000, order: 1);
        Bites = new(this, 0, 20, size: 64, order: 2);
        Stack = new(Bites, 0, 0, 440);
    }

    /// <summary>Behind the layers there is room for somebody.</summary>
    public Crop Inside { get; }
    public Bites Bites { get; }
    public Stack Stack { get; }

    /// <summary>A skewer goes through all layers. It holds up the top when the middle is eaten.</summary>
    public async Task StickIn()
    {
        var skewer = new Image(this, Vessels.Skewer, -55, 1000, 92);
        await skewer.MoveTo(-55, Stack.High + 165 - skewer.Height / 2, 0.3f, ease: Ease.In);
        Play(Effects.ButterPlop);
        await Stack.Squash(0.05f, 0.3f);
    }
}
