namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A little umbrella, a flag or a straw for the glass.</summary>
sealed class Decorating : Panel
{
    readonly Layer Ornament;
    readonly Tray Tray;

    public Decorating(FruitSkewerGame game) : base(game)
    {
        Ornament = new(game.Glass, 70, 250, 230);
        Tray = new(this, [Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange, Vessels.Straw, Sweets.FlagBlue, Sweets.FlagYellow]) { Goal = game.Glass };
    }

    protected override async Task Steps()
    {
        StandAside();
        Serve(0, -371);
        await using (await Tray.TryOn(choice => choice.FlyTo(Ornament), Voices.DecorateIt)) await Next(withCamera: true);
    }
}
