namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The frog puts on every colour at once, and kisses the screen, or blows a kiss to a friend. At the party the child chooses what he wears to kiss the mirror.</summary>
sealed class Kisses(LipstickShopGame game) : Tasting
{
    const int Room = 9;
    const float Fresh = 2.5f;                        // so long a kiss is seen
    static readonly (float X, float Y, float Turn)[] edge =
        [(-865, 230, -14), (865, 215, 16), (-540, 475, 10), (-860, 40, 12), (330, 475, -10), (865, 30, -12), (590, 488, -4)];
    // At last: wherever there is room, and on nobody's face.
    static readonly (float X, float Y, float Turn)[] everywhere =
    [
        (-770, -330, -12), (345, 455, 12), (-195, -318, 10), (745, -215, 14), (-375, 455, -14), (195, -318, -8), (560, -400, -12), (-560, -425, 8),
        (-870, 440, 14), (870, 450, -12), (0, -470, 6), (-880, -170, -8), (880, -330, 10), (-350, -470, -14), (330, -480, 12), (860, 230, -16),
    ];
    readonly Dictionary<Character, Image> lips = [];
    readonly List<Image> hearts = [];                // on the mirror
    readonly List<Image> prints = [];                // on the screen
    Image? mirrored;                                 // his lips
    Task last = Task.CompletedTask;
    int count, waiting, given;

    /// <summary>What else lies on the dressing table, and where he wears it.</summary>
    public Dictionary<Image, Vector2> Finery { get; } = [];
    /// <summary>On the dressing table, with what they do to lips.</summary>
    public Dictionary<Thing, Palette> Lipsticks { get; } = [];

    public Image? Reflection { get; private set; }

    /// <summary>It shows what is on his lips.</summary>
    public void LookInto(Thing mirror)
    {
        const float wide = 320;
        var glass = new Crop(mirror, 0, 143, 640, 420);               // ends where the table begins
        Reflection = new(glass, Faces.Frog.Happy, 0, -63, wide) { Opacity = 0.9f };
        mirrored = new(Reflection, Pictures.Kiss, 0, -0.145f * wide, 0.68f * wide, order: 1) { IsVisible = false };
    }

    public override bool IsOver => hearts.Count >= Room;

    /// <summary>One after the other, however fast the child scans.</summary>
    public Task Try(Palette colour) => last = Kiss(colour, after: last);

    async Task Kiss(Palette colour, Task after)
    {
        waiting++;
        await after;
        var seconds = --waiting > 0 ? 0.06f : 0.15f; // in a hurry, when the next one has beeped
        var frog = game.Guest;
        var mouth = PutOn(frog, colour);
        await mouth.Squash(0.4f, seconds);
        game.Play(Effects.Kiss);
        await (count++ % 2 == 0 ? KissScreen(mouth.Picture, seconds) : BlowKiss(mouth.Picture));
        mouth.IsVisible = false;
    }

    /// <summary>No kiss is left on the screen that could be taken for one on the bill.</summary>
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
        if (friend == game.Guest && mirrored is not null) (mirrored.Picture, mirrored.IsVisible) = (mouth.Picture, true);
        return mouth;
    }

    void Paint(Character friend, Palette colour)
    {
        var mouth = PutOn(friend, colour);
        mouth.Scale = new(friend == game.Guest ? 1.42f : 1.2f);       // over a laugh, and his is wide
        mouth.Squash(0.4f);
        game.Play(Effects.Kiss);
    }

    void Wear(Character friend, Image finery)
    {
        finery.PutOn(friend);
        finery.Order = 4;
        if (finery.Picture == Pictures.Pearls) (finery.Picture, finery.Width) = (Pictures.PearlsWorn, 0.95f * friend.Extent.X);
        var (place, smaller) = (Finery[finery], 0.5f * Reflection!.Width / friend.Extent.X);
        finery.JumpTo(place, 200, 0.5f);
        if (friend == game.Guest) _ = new Image(Reflection, finery.Picture, -smaller * place.X, smaller * place.Y, smaller * finery.Scale.X * finery.Width, order: 2);
    }

    /// <summary>The lipstick that was touched is on these lips, or the finery where it belongs, and a kiss in its colour flies to the mirror's edge.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (near is { } touched && Finery.Keys.FirstOrDefault(thing => thing.Parent == game.Dish && thing.Covers(touched, margin: 40)) is { } finery) Wear(friend, finery);
        var colour = Lipsticks.MinBy(lipstick => Vector2.Distance(lipstick.Key.Place, near ?? friend.Place)).Value;
        Paint(friend, colour);
        var heart = new Image(game.Dish, Interface.Heart.Recoloured(Palette.Berry, colour), width: 130)
            { Position = game.Dish.ToLocal(friend.Mouth), LetsPressesThrough = true };
        var (x, y) = MathF.SinCos(MathF.PI * (hearts.Count / (Room - 1f) - 0.5f) * 1.15f);
        hearts.Add(heart);
        await heart.JumpTo(new(305 * x, 70 + 285 * y), 60, 0.4f);
        heart.Squash(0.3f);
    }

    /// <summary>Smack! Somebody in the mirror kisses back, and he has all his hearts again.</summary>
    public async Task ComeBack()
    {
        var frog = game.Guest;
        await Reflection!.ScaleTo(1.5f, 0.4f, ease: Ease.Back);
        game.Play(Effects.Kiss);
        Reflection.ScaleTo(1, 0.3f);
        var print = new Image(frog, Pictures.Kiss, 106, 16, 66, order: 3) { Turn = 20, LetsPressesThrough = true };
        print.Squash(0.5f);
        await InARow(hearts, 0.06f, heart =>
        {
            heart.PutOn(frog);
            return heart.JumpTo(new(0, 0), 200, 0.4f);
        });
        foreach (var heart in hearts) heart.Remove();
        game.Play(Effects.Boing);
        frog.Cheer(4);
        StayUseful();
        Alongside(InARow(Enumerable.Range(0, 4), 0.2f, _ => KissAll()));           // and some for whoever looks on
        await frog.Hop(160, 0.7f);
    }

    /// <summary>With each touch there is one more on the screen, until nothing is left to be kissed.</summary>
    async Task KissAll()
    {
        if (given == everywhere.Length) return;
        var ((x, y, turn), colours) = (everywhere[given], Lipsticks.Values.ToArray());
        game.PlayNote(Effects.Kiss, given);
        await new Image(game, Pictures.Kiss.Recoloured(Palette.Pink, colours[given++ % colours.Length]), x, y, 210, Layers.Controls - 3)
            { Turn = turn, Scale = new(1.7f), LetsPressesThrough = true }.ScaleTo(1, 0.25f);
    }

    /// <summary>All that lies there is still for one or the other of them, in turn.</summary>
    void StayUseful()
    {
        foreach (var (lipstick, colour) in Lipsticks) lipstick.WhenTouched = () => Paint(Next(), colour);
        foreach (var touched in (Thing[])[game.Dish, game.Pipkin, game.Guest]) touched.WhenTouched = () => Alongside(KissAll());
        foreach (var finery in Finery.Keys) finery.WhenTouched = () => { if (finery.Parent == game.Dish) Wear(Next(), finery); };

        Character Next() => count++ % 2 == 0 ? game.Pipkin : game.Guest;
    }

    /// <summary>A crown, a puff of glitter, a drum roll... and he is a frog.</summary>
    public async Task BecomePrince()
    {
        var frog = game.Guest;
        frog.Stares = null;
        Alongside(game.Crown.HopTo(game.Pipkin));
        var crown = new Image(frog, Pictures.Crown, 0, 900, 0.55f * frog.Extent.X, order: 4);
        await crown.MoveTo(0, 0.55f * frog.Extent.Y, 0.6f, ease: Ease.Bounce);
        _ = new Image(Reflection!, Pictures.Crown, 0, 0.44f * Reflection!.Width, 0.27f * Reflection.Width, order: 1);
        game.Play(Effects.DrumRoll);
        await After(0.6f);
        var cloud = new Particles(game, Sprays.Cloud(Pantry.FlourPuff.Recoloured(Palette.White, Palette.Pink)), frog.Place.X, frog.Place.Y, order: 5);
        cloud.Burst(30);
        game.Play(Effects.FlourPuff);
        game.Celebration.Burst(frog.Place, 40);
        frog.Resize(Vector2.Zero);                   // into the counter, and up again
        await After(0.5f);
        game.Play(Effects.Boing);
        await frog.GrowTo(1);
        frog.Cheer(2);
    }

    /// <summary>They cover the mouth, also when it opens.</summary>
    sealed class Lips(Character friend, float y, float width) : Image(friend, Pictures.Kiss, width: width, order: 3)
    {
        protected override void Advance(float seconds) => Position = new(0, y + (friend.Face == Faces.Pipkin.Hungry ? 0.09f * friend.Extent.X : 0));
    }
}
