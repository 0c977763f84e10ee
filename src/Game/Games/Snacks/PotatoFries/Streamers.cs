namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Paper streamers that hang from the awning and sway. Some of them have caught the customer.</summary>
sealed class Streamers : Thing
{
    const float Top = 405, Step = 96;
    static readonly Palette[] colours = [Palette.Coral, Palette.Sky, Palette.Butter, Palette.Leaf, Palette.Plum];
    static readonly (Picture Picture, float X, float Y, float Width)[] presents =
        [(Pictures.Garland, -12, -140, 168), (Pictures.Ribbon, -66, 128, 92), (Pictures.Bow, -64, 132, 120)];

    readonly PotatoFriesGame game;
    readonly List<Image> curls = [];
    int flown, caught;

    public Streamers(PotatoFriesGame game) : base(game, order: Layers.Friends - 1) => (this.game, LetsPressesThrough) = (game, true);

    /// <summary>It flies off the peeler, unrolls in the air, and hangs there.</summary>
    public async Task Fly(Vector2 from)
    {
        var x = -560 + Step * (flown++ * 5 % 13);
        var place = new Vector2(x, Top + 120 - x * x / 2800);          // higher in the middle, over the fries
        var paper = Pictures.Streamer.Recoloured(Palette.Coral, colours[flown % colours.Length]);
        var curl = new Image(this, paper, from.X, from.Y, 60) { Scale = new(0.5f, 0.25f), IsOnTop = true, LetsPressesThrough = true };
        Scene.Speaker.Play(Effects.WhooshOut);
        Alongside(curl.ScaleTo(1, 0.7f, ease: Ease.Back));
        await curl.MoveTo(place, 0.7f);
        curl.IsOnTop = false;
        curls.Add(curl);
        Scene.Speaker.Play(Effects.Twang, speed: 1 + 0.06f * curls.Count);
    }

    /// <summary>The customer is a little more like a present each time: a garland round her neck, a ribbon round her ear, a bow on it.</summary>
    public async Task Wrap(Vector2 from)
    {
        var (picture, x, y, width) = presents[caught++];
        var present = new Image(game.Guest, picture, x, y, width, order: 2 + caught) { IsVisible = false, LetsPressesThrough = true };
        Scene.Speaker.Play(Effects.WhooshIn);
        game.Celebration.Burst(from, 6);
        Alongside(game.Guest.Wobble(8, 0.6f));
        game.Guest.OpenMouth(0.8f);
        await present.PopUp();
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < curls.Count; i++) curls[i].Turn = 5 * MathF.Sin(1.6f * Scene.Clock.Now + i);
    }
}
