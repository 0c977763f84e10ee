namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A little umbrella, a straw and a flag for the glass: one of each. The dizzy cat sees each of them twice, and shakes her head.</summary>
sealed class Decorating(FruitSkewerGame game) : Panel<FruitSkewerGame>(game)
{
    protected override async Task Steps()
    {
        var umbrella = new Layer(Game.Glass.Inside, -58, 190, 230);
        _ = new Image(umbrella, Pictures.UmbrellaStick, 0, -210, 20.2f);      // so that it stands on the ground
        var straw = new Layer(Game.Glass.Inside, 82, 50, 450, order: 30);
        var flag = new Layer(Game.Glass.Inside, 48, 308, 150, order: 3);
        var tray = new Tray(this, [Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange, Vessels.Straw, Sweets.FlagBlue, Sweets.FlagYellow])
            { Goal = Game.Glass };
        Stand(pipkin: -480, guest: 480);
        Serve(0, -371);
        await using (await tray.TryOn(Put, Voices.DecorateIt)) await Next(withCamera: true);

        async Task Put(TrayChoice choice)
        {
            var layer = choice.Index switch { < 3 => umbrella, 3 => straw, _ => flag };
            await choice.FlyTo(layer);
            Game.Guest.Wobble(14, 1);
        }
    }
}
