namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A little umbrella, a flag or a straw for the glass.</summary>
sealed class Decorating : Panel
{
    readonly Layer Ornament;
    readonly Tray Tray;

    public Decorating(FruitSkewerGame game) : base(game)
    {
        Ornament = new(game.Glass, 70, 250, 230);
        Tray = new(this, [Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange, Vessels.Straw, Sweets.FlagBlue, Sweets.FlagYellow]);
    }

    protected override async Task Steps()
    {
        StandAside();
        Serve(0, -371);
        await Tray.Open();
        var choice = await OneOf(Tray.Left).Pressed().Saying(Voices.DecorateIt);
        await choice.FlyTo(Ornament);
        Allow(OneOf(Tray.Left).Pressed().TakesBack(), again => again.FlyTo(Ornament));
        await Next(withCamera: true);
    }
}
