namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight layers on a plate, and as many bites as the child likes.</summary>
sealed class Burger : Item
{
    readonly Image skewer;

    public Burger(Game game) : base(game, Vessels.PlateYellow, 0, -390, 600)
    {
        IsVisible = false;
        Inside = new(this, 0, 512, 1400, 1000, order: 1);
        Bites = new(this, 0, 0, size: 64, order: 2);
        Stack = new(Bites, 0, 0, 440);
        skewer = new(this, Vessels.Skewer, -55, 1000, 92) { IsVisible = false };
    }

    /// <summary>Behind the layers there is room for somebody.</summary>
    public Crop Inside { get; }
    public Bites Bites { get; }
    public Stack Stack { get; }

    /// <summary>A skewer goes through all layers. It holds up the top when the middle is eaten.</summary>
    public async Task StickIn()
    {
        skewer.IsVisible = true;
        await skewer.MoveTo(-55, Stack.High + 115 - skewer.Height / 2, 0.3f, ease: Ease.In);
        Play(Effects.ButterPlop);
        await Stack.Squash(0.05f, 0.3f);
    }

    /// <summary>It tells where that was. The skewer falls over when nothing is left on it.</summary>
    public Vector2 Bite()
    {
        var hole = Bites.Bite();
        if (skewer.IsVisible && !HoldsSkewer()) Alongside(Fall());
        return hole;
    }

    /// <summary>By more than its tip.</summary>
    bool HoldsSkewer() => Enumerable.Range(-4, 10).Any(tenth => Bites.Covers(skewer.ToScene(0, tenth * skewer.Height / 10)));

    async Task Fall()
    {
        skewer.IsVisible = false;
        var falling = new Image(this, Vessels.Skewer, skewer.Position.X, skewer.Position.Y, skewer.Width);
        falling.TurnTo(-85, 0.35f, ease: Ease.In);
        await falling.MoveTo(0, 15, 0.35f, ease: Ease.In);
        Play(Effects.DropSoft);
        await falling.FadeTo(0, 0.3f, delay: 0.5f).AndGone();
    }
}
