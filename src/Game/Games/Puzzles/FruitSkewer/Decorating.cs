namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A little umbrella, a straw and a flag for the glass: one of each. The cat's stars like them, too.</summary>
sealed class Decorating(FruitSkewerGame game) : Panel<FruitSkewerGame>(game)
{
    readonly HashSet<Layer> circled = [];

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
            if (Game.Stars[^1].Parent == Game.Guest && circled.Add(layer)) Alongside(Lure(layer));
        }
    }

    /// <summary>The stars hop over to it. Her head is clear, and she watches them, round and round, until she has new ones.</summary>
    async Task Lure(Layer layer)
    {
        var ring = Game.Stars[^1];
        ring.HopOver(Game.Dish, Game.Dish.ToLocal(layer.ToScene(0, 40)), 0.6f);
        for (var until = Scene.Clock.Now + 2.7f; IsVisible && Scene.Clock.Now < until;)
        {
            Game.Guest.Stares = ring.First;
            await After(0.05f);
        }
        if (!IsVisible) return;
        Game.Guest.Stares = null;
        Game.Guest.Wobble(14, 1);
        Game.Stars.Add(new(Game.Guest));
    }
}
