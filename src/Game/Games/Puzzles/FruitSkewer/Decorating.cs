namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Umbrellas, a straw and flags for the glass. On each of them one of the dizzy cat's stars sits down, until her head is clear.</summary>
sealed class Decorating(FruitSkewerGame game) : Panel<FruitSkewerGame>(game)
{
    /// <summary>What there is, where in the glass, how large, how far it leans, and where its tip is, seen from its middle.</summary>
    static readonly (Picture Look, float X, float Y, float Room, float Turn, float Tip)[] all =
    [
        (Sweets.PaperUmbrellaPink, -84, 205, 190, 14, 0), (Sweets.PaperUmbrellaTeal, 84, 205, 190, -14, 0), (Sweets.PaperUmbrellaOrange, 0, 425, 190, 0, 0),
        (Vessels.Straw, 70, 40, 430, -4, 50), (Sweets.FlagBlue, 0, 440, 150, 9, -58), (Sweets.FlagYellow, 100, 400, 150, -6, -58),
    ];

    protected override async Task Steps()
    {
        var layers = Array.ConvertAll(all, one => new Layer(Game.Glass.Inside, one.X, one.Y, one.Room) { Turn = one.Turn });
        foreach (var (layer, one) in layers.Zip(all))            // so that it stands on the ground
            if (one.Look != Vessels.Straw) _ = new Image(layer, Pictures.UmbrellaStick, one.Tip, -210, 20.2f);
        var tray = new Tray(this, [.. all.Select(static one => one.Look)]) { Goal = Game.Glass };
        Stand(pipkin: -640, guest: 620);
        Serve(0, -371);
        await using (await tray.TryOn(Put, Voices.DecorateIt)) await Next(withCamera: true);

        async Task Put(TrayChoice choice)
        {
            var layer = layers[choice.Index];
            var isNew = !layer.IsVisible;
            await choice.FlyTo(layer);
            if (!isNew) return;
            Alongside(Game.Stars.Leave(layer, new(all[choice.Index].Tip, layer.Extent.Y)));
            if (Game.Stars.Count > 0) Game.Guest.Wobble(3 * Game.Stars.Count, 1);
            else Game.Guest.Cheer(3);
        }
    }
}
