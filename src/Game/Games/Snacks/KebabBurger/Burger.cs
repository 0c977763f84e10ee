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

    /// <summary>Two skewers go through all layers. They hold up the top when the middle is eaten.</summary>
    public async Task StickIn()
    {
        foreach (var x in (float[])[-115, 115])
        {
            var skewer = new Image(this, Vessels.Skewer, x, 1000, 92);
            await skewer.MoveTo(x, 20 + skewer.Height / 2, 0.3f, ease: Ease.In);
            Scene.Speaker.Play(Effects.ButterPlop);
            Alongside(Stack.Squash(0.05f, 0.3f));
        }
    }
}
