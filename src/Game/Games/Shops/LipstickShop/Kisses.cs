namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The frog puts on every colour at once, and kisses the screen. Hearts stay round its edge. At the party the child chooses what he wears.</summary>
sealed class Kisses(LipstickShopGame game) : Tasting
{
    static readonly (float X, float Y, float Turn)[] edge =
        [(-865, 230, -14), (865, 215, 16), (-330, 470, 10), (-860, 40, 12), (330, 475, -10), (865, 30, -12), (0, 488, -4)];
    readonly Image lips = new(game.Guest, Pictures.Kiss, 0, -0.27f * game.Guest.Extent.X, game.Guest.Extent.X, order: 3) { IsVisible = false, LetsPressesThrough = true };
    Task last = Task.CompletedTask;
    int count;

    /// <summary>On the dressing table, with what they do to lips.</summary>
    public Dictionary<Thing, Palette> Lipsticks { get; } = [];

    /// <summary>One after the other, however fast the child scans.</summary>
    public Task Try(Palette colour) => last = Kiss(colour, after: last);

    async Task Kiss(Palette colour, Task after)
    {
        const float seconds = 0.15f;                 // the next one has beeped already
        await after;
        var frog = game.Guest;
        var place = frog.Rest;
        PutOn(colour);
        await lips.Squash(0.4f, seconds);
        frog.ScaleTo(1.5f, seconds);
        await frog.MoveTo(place + new Vector2(0, 0.5f * frog.Extent.Y), seconds);
        game.Play(Effects.Kiss);
        var (x, y, turn) = edge[count++ % edge.Length];
        var print = new Image(game, Interface.Heart.Recoloured(Palette.Berry, colour), x, y, 110, Layers.Controls - 3)
            { Turn = turn, Scale = new(1.7f), Opacity = 0.85f, LetsPressesThrough = true };
        print.ScaleTo(1, 0.25f);
        frog.ScaleTo(1, seconds);
        await frog.MoveTo(place, seconds);
        lips.IsVisible = false;
    }

    void PutOn(Palette colour) => (lips.Picture, lips.IsVisible) = (Pictures.Kiss.Recoloured(Palette.Pink, colour), true);

    /// <summary>The lipstick that was touched is on his lips, and a kiss in its colour flies to the mirror, and fades there.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        var colour = Lipsticks.MinBy(lipstick => Vector2.Distance(lipstick.Key.Place, near ?? friend.Place)).Value;
        PutOn(colour);
        lips.Scale = new(1.2f);                      // he laughs
        lips.Squash(0.4f);
        game.Play(Effects.Kiss);
        var heart = new Image(game.Dish, Interface.Heart.Recoloured(Palette.Berry, colour), width: 130)
            { Position = game.Dish.ToLocal(game.Guest.Mouth), LetsPressesThrough = true };
        await heart.JumpTo(new(0, 230), 60, 0.4f);
        Alongside(Fade(heart));
    }

    static async Task Fade(Image heart)
    {
        await heart.FadeTo(0, 0.8f);
        heart.Remove();
    }

    /// <summary>A crown, a puff of glitter, a drum roll... and he is a frog.</summary>
    public async Task BecomePrince()
    {
        var frog = game.Guest;
        frog.Stares = null;
        Alongside(game.Crown.HopTo(game.Pipkin));
        var crown = new Image(frog, Pictures.Crown, 0, 900, 0.55f * frog.Extent.X, order: 4);
        await crown.MoveTo(0, 0.55f * frog.Extent.Y, 0.6f, ease: Ease.Bounce);
        game.Play(Effects.DrumRoll);
        await After(0.6f);
        var cloud = new Particles(game, Sprays.Cloud(Pantry.FlourPuff.Recoloured(Palette.White, Palette.Pink)), frog.Place.X, frog.Place.Y, order: 5);
        cloud.Burst(30);
        game.Play(Effects.FlourPuff);
        game.Celebration.Burst(frog.Place, 40);
        frog.Scale = Vector2.Zero;
        await After(0.5f);
        game.Play(Effects.Boing);
        await frog.ScaleTo(1, 0.4f, ease: Ease.Bounce);
        frog.Cheer(2);
    }
}
