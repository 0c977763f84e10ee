namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Curls of peel that hang from the awning and sway. Some of them have caught the customer.</summary>
sealed class Streamers : Thing
{
    const float Top = 405, Step = 96;
    readonly PotatoFriesGame game;
    readonly List<Image> curls = [];
    int flown, caught;

    public Streamers(PotatoFriesGame game) : base(game, order: Layers.Friends - 1) => (this.game, LetsPressesThrough) = (game, true);

    /// <summary>It flies off the peeler, unrolls in the air, and hangs there.</summary>
    public async Task Fly(Vector2 from)
    {
        var place = new Vector2(-560 + Step * (flown++ * 5 % 13), Top);
        var curl = new Image(this, Pictures.Streamer, from.X, from.Y, 60) { Scale = new(0.5f, 0.25f), IsOnTop = true, LetsPressesThrough = true };
        Scene.Speaker.Play(Effects.WhooshOut);
        Alongside(curl.ScaleTo(1, 0.7f, ease: Ease.Back));
        await curl.MoveTo(place, 0.7f);
        curl.IsOnTop = false;
        curls.Add(curl);
        Scene.Speaker.Play(Effects.Twang, speed: 1 + 0.06f * curls.Count);
    }

    /// <summary>One goes round the customer, who is a little more like a present now. The third is tied in a bow.</summary>
    public async Task Wrap(Vector2 from)
    {
        var ribbon = new Image(game.Guest, Pictures.Ribbon, 0, -118 - 40 * caught++, 280, order: 3) { Fill = 0, LetsPressesThrough = true };
        Scene.Speaker.Play(Effects.WhooshIn);
        game.Celebration.Burst(from, 6);
        await ribbon.FillTo(1, 0.6f);
        Alongside(game.Guest.Wobble(8, 0.6f));
        game.Guest.OpenMouth(0.8f);
        if (caught == 3) await new Image(game.Guest, Pictures.Bow, -20, -150, 170, order: 4) { IsVisible = false, LetsPressesThrough = true }.PopUp();
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < curls.Count; i++) curls[i].Turn = 5 * MathF.Sin(1.6f * Scene.Clock.Now + i);
    }
}
