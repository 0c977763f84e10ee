namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A little umbrella, a straw and a flag for the glass: one of each.</summary>
sealed class Decorating(FruitSkewerGame game) : Panel<FruitSkewerGame>(game)
{
    protected override async Task Steps()
    {
        var umbrella = new Layer(Game.Glass.Inside, 92, 190, 230);
        var straw = new Layer(Game.Glass.Inside, -70, 120, 330);
        var flag = new Layer(Game.Glass.Inside, 48, 308, 150, order: 3);
        var tray = new Tray(this, [Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange, Vessels.Straw, Sweets.FlagBlue, Sweets.FlagYellow])
            { Goal = Game.Glass };
        Stand(pipkin: -480, guest: 480);
        Serve(0, -371);
        await using (await tray.TryOn(choice => choice.FlyTo(choice.Index switch { < 3 => umbrella, 3 => straw, _ => flag }), Voices.DecorateIt)) await Next(withCamera: true);
    }
}
