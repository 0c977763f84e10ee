namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A little umbrella, a straw and a flag for the glass: one of each.</summary>
sealed class Decorating : Panel
{
    readonly Layer Umbrella, Straw, Flag;
    readonly Tray Tray;

    public Decorating(FruitSkewerGame game) : base(game)
    {
        Umbrella = new(game.Glass.Inside, 92, 190, 230);
        Straw = new(game.Glass.Inside, -70, 120, 330);
        Flag = new(game.Glass.Inside, 48, 300, 150, order: 3);
        Tray = new(this, [Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange, Vessels.Straw, Sweets.FlagBlue, Sweets.FlagYellow]) { Goal = game.Glass };
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 480);
        Serve(0, -371);
        await using (await Tray.TryOn(choice => choice.FlyTo(choice.Index switch { < 3 => Umbrella, 3 => Straw, _ => Flag }), Voices.DecorateIt)) await Next(withCamera: true);
    }
}
