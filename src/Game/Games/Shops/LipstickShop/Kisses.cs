namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The frog puts on every colour at once, and kisses the screen. The prints stay round its edge.</summary>
sealed class Kisses(LipstickShopGame game)
{
    static readonly (float X, float Y, float Turn)[] edge =
        [(-880, 120, 76), (-880, -190, 100), (-770, -475, 16), (-400, -490, -8), (-20, -485, 7), (380, -490, -12), (885, -130, -78), (890, 170, -96), (800, 470, 168), (330, 485, -174)];
    readonly Image lips = new(game.Guest, Pictures.Kiss, 0, -0.27f * game.Guest.Extent.X, 0.62f * game.Guest.Extent.X, order: 3) { IsVisible = false, LetsPressesThrough = true };
    Task last = Task.CompletedTask;
    int count;

    /// <summary>One after the other, however fast the child scans.</summary>
    public void Try(Palette colour)
    {
        last = Kiss(Pictures.Kiss.Recoloured(Palette.Pink, colour), after: last);
        Alongside(last);
    }

    async Task Kiss(Picture look, Task after)
    {
        await after;
        var frog = game.Guest;
        var place = frog.Rest;
        (lips.Picture, lips.IsVisible) = (look, true);
        await lips.Squash(0.4f, 0.3f);
        Alongside(frog.ScaleTo(1.5f, 0.25f));
        await frog.MoveTo(place + new Vector2(0, 0.5f * frog.Extent.Y), 0.25f);
        game.Play(Effects.Kiss);
        var (x, y, turn) = edge[count++ % edge.Length];
        var print = new Image(game, look, x, y, 190, Layers.Controls - 3) { Turn = turn, Scale = new(1.7f), Opacity = 0.85f, LetsPressesThrough = true };
        Alongside(print.ScaleTo(1, 0.25f));
        Alongside(frog.ScaleTo(1, 0.25f));
        await frog.MoveTo(place, 0.25f);
    }

    /// <summary>A crown, a puff of glitter, a drum roll... and he is a frog.</summary>
    public async Task BecomePrince()
    {
        var frog = game.Guest;
        var crown = new Image(frog, Pictures.Crown, 0, 900, 0.9f * frog.Extent.X, order: 4);
        await crown.MoveTo(0, 0.8f * frog.Extent.Y, 0.6f, ease: Ease.Bounce);
        game.Play(Effects.DrumRoll);
        await After(0.8f);
        var cloud = new Particles(game, Sprays.Cloud(Interface.SmokePuff), frog.Place.X, frog.Place.Y, order: 5);
        cloud.Burst(30);
        game.Play(Effects.FlourPuff);
        game.Celebration.Burst(frog.Place, 40);
        frog.Scale = Vector2.Zero;
        await After(0.9f);
        game.Play(Effects.Boing);
        await frog.ScaleTo(1, 0.4f, ease: Ease.Bounce);
        frog.Cheer(2);
        await After(0.5f);
    }
}
