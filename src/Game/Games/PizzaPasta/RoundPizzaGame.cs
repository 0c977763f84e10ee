namespace Pipkin.Games.PizzaPasta;

/// <summary>A large round pizza on a tin of this colour. At the party it is eaten as it was cut, in quarters.</summary>
public abstract class RoundPizzaGame : Game
{
    private protected RoundPizzaGame(App app, Drawing background, Faces guest, Palette tin)
        : base(app, background, guest, Pizza.Pictures.PizzaTin.Recoloured(Palette.Steel, tin), 800) => Pie = new(Dish);

    internal PizzaPie Pie { get; }

    protected override Palette? Crumb => Palette.Butter;
    protected internal override bool IsLidOnFood => true;

    protected override Tasting? Taste(Thing treat)
    {
        Pie.FallApart();
        return base.Taste(treat);
    }
}
