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

    /// <summary>They rise out of the deep, each in a bubble.</summary>
    static readonly float[] bubbles = [-850, -655, -460, -265, 265, 460];
    static readonly TrayLook deep = new(new Collage("bubbles", new(1920, 220), [.. bubbles.Select(static x => ((Picture)Interface.SoapBubble, x, 0f, 196f))]),
        1920, new(0, -444), new(0, -900), 150, [.. bubbles.Select(static x => new Vector2(x, 0))]);
    const float Large = 1.35f;                       // it is seen from afar
    /// <summary>Whoever looks so dignified above the water.</summary>
    const float Side = 610, Surface = -120;

    static (Picture, float, float, float) Stick(float x) => (Pictures.UmbrellaStick, x, -210, 20.2f);

    /// <summary>Half above the water, and half below it.</summary>
    protected internal override View View { get; } = new(Surface, new(1.35f), 1.35f);

    protected override async Task Steps()
    {
        var layers = Array.ConvertAll(all, one => new Layer(Game.Glass.Inside, one.X, one.Y, one.Room) { Turn = one.Turn, Scale = new(Large), Order = 50 });
        foreach (var (layer, (picture, x, y, width)) in layers.Zip(all.Select(static one => one.Foot))) _ = new Image(layer, picture, x, y, width);
        var tray = new Tray(this, [.. all.Select(static one => one.Look)], deep) { Goal = new(this) { IsVisible = false } };         // let go anywhere, it is meant for the glass
        Stand(pipkin: -Side, guest: Side);
        Serve(0, Surface - 25, 0.8f);
        Alongside(Game.Glass.Plunge());
        _ = new Image(this, Pictures.UnderWater, 0, Surface - 205, 1960, order: -9) { IsFixed = true };
        _ = new Image(this, Pictures.WaterLine, 0, Surface - 205, 1960, order: -7) { LetsPressesThrough = true };
        Paddle(Game.Pipkin, Pictures.Swimmer.Recoloured(Palette.Teal, Palette.Plumage), -Side, 375);
        Paddle(Game.Guest, Pictures.Swimmer.Recoloured(Palette.Crust, Palette.Steel).Recoloured(Palette.Teal, Palette.Red), Side, 375);
        Paddle(Dish, Pictures.FlamingoLegs, 0, 215);
        await using (await tray.TryOn(Put, Voices.DecorateIt)) await Next(withCamera: true);
        Game.Stars.IsVisible = false;

        // Nobody sees who tickles his feet, and each time he jumps higher.
        void Paddle(Thing owner, Picture look, float x, float wide)
        {
            var tickled = 0;
            var legs = new Image(this, look, x, Surface - 128, wide, order: -8) { Scale = new(1, 0.85f) };
            legs.WhenTouched = () =>
            {
                Play(Effects.Giggle, speed: 1.2f + 0.1f * tickled);
                owner.Hop(60 * Math.Min(5, ++tickled), 0.6f);
                (owner as Character)?.Cheer();
            };
            Alongside(Kick());

            async Task Kick()
            {
                while (true) await legs.Wobble(4, 1.4f);
            }
        }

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
