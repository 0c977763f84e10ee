namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Umbrellas, a straw and flags for the glass. On each of them one of the dizzy cat's stars sits down, until her head is clear.</summary>
sealed class Decorating(FruitSkewerGame game) : Panel<FruitSkewerGame>(game)
{
    /// <summary>What there is, where in the glass, how large, how far it leans, where its tip is, seen from its middle, and what it stands on.</summary>
    static readonly (Picture Look, float X, float Y, float Room, float Turn, float Tip, (Picture Look, float X, float Y, float Width) Foot)[] all =
    [
        (Sweets.PaperUmbrellaPink, -84, 205, 190, 14, 0, Stick(0)), (Sweets.PaperUmbrellaTeal, 84, 205, 190, -14, 0, Stick(0)),
        (Sweets.PaperUmbrellaOrange, 0, 345, 190, 0, 0, Stick(0)), (Vessels.Straw, 70, 290, 220, -4, 30, (Pictures.StrawFoot, -20.4f, -280, 22)),
        (Sweets.FlagBlue, 15, 335, 204, 9, -65, Stick(-65)), (Sweets.FlagYellow, 110, 325, 204, -6, -65, Stick(-65)),
    ];

    /// <summary>They swim round the glass, each in a ring like the fruit before them.</summary>
    static readonly float[] rings = [-845, -650, -455, -260, 330, 530];
    static readonly TrayLook pool = new(new Collage("pool-rings", new(1920, 200),
        [.. rings.Zip([Palette.Pink, Palette.Butter, Palette.Leaf, Palette.Plum, Palette.Sky, Palette.Orange],
            static (x, colour) => ((Picture)Pictures.RingBack.Recoloured(Palette.Pink, colour), x, 0f, 192f))]),
        1920, new(0, -420), new(0, -900), 185, [.. rings.Select(static x => new Vector2(x, 56))]);

    static (Picture, float, float, float) Stick(float x) => (Pictures.UmbrellaStick, x, -210, 20.2f);

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var layers = Array.ConvertAll(all, one => new Layer(Game.Glass.Inside, one.X, one.Y, one.Room) { Turn = one.Turn });
        foreach (var (layer, (picture, x, y, width)) in layers.Zip(all.Select(static one => one.Foot))) _ = new Image(layer, picture, x, y, width);
        var tray = new Tray(this, [.. all.Select(static one => one.Look)], pool) { Goal = new(this) { IsVisible = false } };         // let go anywhere, it is meant for the glass
        Stand(pipkin: -610, guest: 610);
        Serve(0, -371);
        await using (await tray.TryOn(Put, Voices.DecorateIt)) await Next(withCamera: true);
        Game.Stars.IsVisible = false;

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
