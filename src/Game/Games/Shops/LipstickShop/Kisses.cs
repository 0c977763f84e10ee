namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The frog puts on every colour at once, and kisses the screen, or blows a kiss to a friend.</summary>
sealed class Kisses(LipstickShopGame game)
{
    const float Fresh = 2.5f;                        // so long a kiss is seen
    static readonly (float X, float Y, float Turn)[] edge =
        [(-865, 230, -14), (865, 215, 16), (-540, 475, 10), (-860, 40, 12), (330, 475, -10), (865, 30, -12), (590, 488, -4)];
    readonly Dictionary<Character, Image> lips = [];
    readonly List<Image> prints = [];                // on the screen
    Task last = Task.CompletedTask;
    int count, waiting;

    /// <summary>One after the other, however fast the child scans.</summary>
    public Task Try(Palette colour) => last = Kiss(colour, after: last);

    async Task Kiss(Palette colour, Task after)
    {
        waiting++;
        await after;
        var seconds = --waiting > 0 ? 0.06f : 0.15f; // in a hurry, when the next one has beeped
        var frog = game.Guest;
        var mouth = PutOn(frog, colour);
        await mouth.Squash(0.15f, seconds);
        game.Play(Effects.Kiss);
        await (count++ % 2 == 0 ? KissScreen(mouth.Picture, seconds) : BlowKiss(mouth.Picture));
        mouth.IsVisible = false;
    }

    /// <summary>No kiss is left on the screen that could be taken for one on a leaf.</summary>
    public void Wipe()
    {
        foreach (var print in prints) print.IsVisible = false;
    }

    async Task KissScreen(Picture mouth, float seconds)
    {
        var (frog, place, size) = (game.Guest, game.Guest.Rest, game.Guest.Scale.Y);
        frog.ScaleTo(1.4f * size, seconds);
        await frog.MoveTo(place + new Vector2(0, 0.5f * frog.Extent.Y), seconds);
        var (x, y, turn) = edge[count % edge.Length];
        var print = new Image(game, mouth, x, y, 150, Layers.Controls - 3) { Turn = turn, Scale = new(1.7f), Opacity = 0.85f, LetsPressesThrough = true };
        prints.Add(print);
        print.ScaleTo(1, 0.25f);
        Alongside(print.FadeTo(0, 0.6f, delay: Fresh).AndGone());
        frog.ScaleTo(size, seconds);
        await frog.MoveTo(place, seconds);
    }

    /// <summary>It flies to a friend's cheek, and he is moved.</summary>
    async Task BlowKiss(Picture mouth)
    {
        var pipkin = game.Pipkin;
        var print = new Image(pipkin, mouth, width: 100, order: 3) { Position = pipkin.ToLocal(game.Guest.Mouth), Turn = 20, LetsPressesThrough = true };
        await print.JumpTo(new(count % 4 == 0 ? -95 : 95, -30), 140, 0.35f);
        print.Squash(0.5f);
        pipkin.Cheer();
        Alongside(print.FadeTo(0, 0.6f, delay: Fresh).AndGone());
    }

    public Image PutOn(Character friend, Palette colour)
    {
        var (wide, high) = (friend.Extent.X, friend == game.Guest ? -0.27f : -0.46f);       // a frog has no nose there
        if (!lips.TryGetValue(friend, out var mouth))
            lips[friend] = mouth = new Lips(friend, high * wide, friend == game.Guest ? 0.9f * wide : 0.62f * wide) { LetsPressesThrough = true };
        (mouth.Picture, mouth.IsVisible) = (Pictures.Kiss.Recoloured(Palette.Pink, colour), true);
        return mouth;
    }

    /// <summary>A crown, a puff of glitter, a drum roll... and he is a frog.</summary>
    public async Task BecomePrince()
    {
        var frog = game.Guest;
        Alongside(game.Crown.HopTo(game.Pipkin));
        var crown = new Image(frog, Pictures.Crown, 0, 900, 0.55f * frog.Extent.X, order: 4);
        await crown.MoveTo(0, 0.55f * frog.Extent.Y, 0.6f, ease: Ease.Bounce);
        game.Play(Effects.DrumRoll);
        await After(0.6f);
        Vanish(frog);
        game.Celebration.Burst(frog.Place, 40);
        frog.Resize(Vector2.Zero);                   // into the counter, and up again
        await After(0.5f);
        game.Play(Effects.Boing);
        await frog.GrowTo(1);
        frog.Cheer(2);
    }

    /// <summary>One more try: he kisses the one beside him. That one is a prince already, and now he is a frog.</summary>
    public async Task KissPipkin()
    {
        var (frog, pipkin) = (game.Guest, game.Pipkin);
        game.Play(Effects.DrumRoll);
        await frog.TurnTo(MathF.Sign(frog.Place.X - pipkin.Place.X) * 16, 0.5f);
        game.Play(Effects.Kiss, speed: 0.8f);
        pipkin.Squash(0.2f);
        Vanish(pipkin);
        frog.TurnTo(0, 0.4f);
        if (lips.Remove(pipkin, out var mouth)) mouth.Remove();       // who bought only glitter, and fed only the frog, has left his bare
        var hood = new Image(pipkin, Pictures.FrogHood, width: 2 * pipkin.Extent.X, order: 2) { LetsPressesThrough = true };       // one still sees who it was
        PutOn(pipkin, Palette.Pink);
        await After(0.5f);
        game.Play(Effects.Boing);
        hood.Squash(0.2f);
        frog.OpenMouth(1.5f);
        await pipkin.Hop(120, 0.7f);
        frog.Cheer(4);
    }

    /// <summary>In a cloud of powder.</summary>
    void Vanish(Character friend)
    {
        new Particles(game, Sprays.Cloud(Pantry.FlourPuff.Recoloured(Palette.White, Palette.Pink)), friend.Place.X, friend.Place.Y, order: 5).Burst(40);
        game.Play(Effects.FlourPuff);
    }

    /// <summary>They cover the mouth, also when it opens.</summary>
    sealed class Lips(Character friend, float y, float width) : Image(friend, Pictures.Kiss, width: width, order: 3)
    {
        protected override void Advance(float seconds) => Position = new(0, y + (friend.Face == friend.Faces.Hungry ? 0.09f * friend.Extent.X : 0));
    }
}
