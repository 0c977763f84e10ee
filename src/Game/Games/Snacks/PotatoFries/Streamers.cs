namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Paper streamers that hang from the awning and sway. Some of them have caught the raccoon, who has one of his own: his tail.</summary>
sealed class Streamers : Thing
{
    const float Top = 405, Step = 96;
    static readonly Palette[] colours = [Palette.Coral, Palette.Sky, Palette.Butter, Palette.Leaf, Palette.Plum];
    static readonly (Picture Picture, float X, float Y, float Width)[] presents =
        [(Pictures.Garland, 0, -140, 215), (Pictures.Ribbon, -112, 96, 92), (Pictures.Bow, -112, 100, 125)];

    readonly PotatoFriesGame game;
    readonly List<Streamer> curls = [];
    readonly Image[] caught;
    readonly Thing tail;
    int flown, wrapped, claps;

    public Streamers(PotatoFriesGame game) : base(game, order: Layers.Friends - 1)
    {
        (this.game, LetsPressesThrough) = (game, true);
        caught = [.. presents.Select(present =>
            new Image(game.Guest, present.Picture, present.X, present.Y, present.Width, order: 1) { IsVisible = false, LetsPressesThrough = true })];
        tail = new(game.Guest, -60, -135, order: -1);
        _ = new Image(tail, Pictures.RaccoonTail, 0, 135, 125) { LetsPressesThrough = true };
    }

    Image Bow => caught[^1];

    /// <summary>It flies off the slide, unrolls in the air, and hangs there.</summary>
    public async Task Fly(Vector2 from)
    {
        var x = -560 + Step * (flown++ * 5 % 13);
        var place = new Vector2(x, Top + 213 - x * x / 2800);          // higher in the middle, over the fries
        var curl = new Streamer(this, from, colours[flown % colours.Length]) { Scale = new(0.5f, 0.25f), IsOnTop = true };
        Play(Effects.WhooshOut);
        curl.ScaleTo(1, 0.7f, ease: Ease.Back);
        await curl.MoveTo(place, 0.7f);
        curl.IsOnTop = false;
        curls.Add(curl);
        Play(Effects.Twang, speed: 1 + 0.06f * curls.Count);
    }

    /// <summary>The raccoon is a little more like a present each time: a garland round his neck, a ribbon round his ear, a bow on it.</summary>
    public async Task Wrap(Vector2 from)
    {
        Play(Effects.WhooshIn);
        game.Celebration.Burst(from, 6);
        game.Guest.Wobble(8, 0.6f);
        game.Guest.OpenMouth(0.8f);
        await caught[wrapped++].PopUp();
    }

    /// <summary>The bow does what the hammer does: clack! The third time it can't stop, until he shakes his head at it.</summary>
    public async Task Clap()
    {
        const int enough = 3, tooMany = 6;
        ClapOnce();
        if (++claps < enough) return;
        for (var i = 0; i < tooMany; i++)
        {
            await After(0.25f);
            ClapOnce();
        }
        game.Guest.ShakeHead();
    }

    void ClapOnce()
    {
        Play(Effects.Castanet);
        Bow.Squash(-0.5f, 0.3f);
    }

    /// <summary>Warm steam rises: they roll up, quite tight.</summary>
    public Task RollUp() => InARow(curls, 0.08f, curl => Alongside(curl.RollUp()));

    /// <summary>All shoot down again like party blowers.</summary>
    public async Task ShootDown()
    {
        await TootAll(0.03f);
        game.Guest.Cheer();
    }

    /// <summary>He pulls at the end of his ribbon, and they toot once more, for the whole fair.</summary>
    public async Task Fanfare()
    {
        caught[1].Grow(0.25f);
        await TootAll(0.09f);
    }

    /// <summary>From left to right, and at last a tail. That is the longest.</summary>
    async Task TootAll(float apart)
    {
        await InARow(curls.OrderBy(static curl => curl.Position.X), apart, curl => curl.Toot(1 + curl.Position.X / 2000));
        Play(Effects.NoseTrumpet, speed: 0.6f);
        tail.Grow(0.9f, 0.9f);
    }

    protected override void Advance(float seconds)
    {
        tail.Turn = 66 + 7 * MathF.Sin(2.3f * Scene.Clock.Now);
        for (var i = 0; i < curls.Count; i++) curls[i].Turn = 5 * MathF.Sin(1.6f * Scene.Clock.Now + i);
    }
}
