namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>A slice of bread that is very pleased with itself, and even more with everything it puts on.</summary>
sealed class Beauty : Food
{
    const float Wide = 520, Looking = 10;
    static readonly Picture tanned = Mains.BreadSliceToasted.Recoloured(Palette.MeatCooked, Palette.Crust);
    const int Pieces = 8;                            // that it can wear
    static readonly Picture[] grimaces = [Pictures.MouthOh, Pictures.MouthGrin, Pictures.MouthTongue, Pictures.Smile];
    readonly Thing face;
    readonly Image pupils, smile, gloss;
    bool isAdmiring;
    int worn;

    public Beauty(Item plate) : base(plate, Mains.BreadSlice, 0, 190, Wide, order: 5)
    {
        Looks = [tanned];
        face = new(this, order: 3);
        Back = Piece(this, Mains.BreadSlice, 30, 26, Wide, -2);
        Hair = Piece(this, Pictures.Hair, 0, 127, Wide, -1);
        Skirt = Piece(this, Mains.LayerLettuce, 0, -172, 470, 2);
        gloss = Piece(this, Pictures.Gloss, 0, 0, Wide, 1);
        Earrings = Pair(this, Vegetables.RedOnionSlice, 262, -30, 128, 1);
        Cheeks = Pair(face, Vegetables.TomatoSlice, 168, -56, 112, 0);
        EyeRings = Pair(face, Vegetables.CucumberSlice, 78, 40, 124, 1);
        Tan = Piece(face, Pictures.Tan, 0, 40, 390, 0);
        Sauce = new(face, 0, 122, 250);
        _ = new Image(face, Pictures.Eyes, 0, 40, 320, order: 2);
        pupils = new(face, Pictures.Pupils, 0, 40, 320, order: 3);
        smile = new(face, Pictures.Smile, 0, -78, 150, order: 2);
        Lips = Piece(face, Vegetables.ChiliRed, 0, -86, 225, 4);
        Nose = Piece(face, Pantry.CheeseWedge, 0, -14, 106, 4);
        Sunglasses = Piece(face, Pictures.Sunglasses, 0, 40, 390, 5);
        WhenTouched = Giggle;
    }

    public Layer Sauce { get; }
    public Image Back { get; }
    public Image Hair { get; }
    public Image Skirt { get; }
    public Image Lips { get; }
    public Image Nose { get; }
    public Image[] Earrings { get; }
    public Image[] Cheeks { get; }
    public Image[] EyeRings { get; }
    /// <summary>All that somebody else might like, too.</summary>
    Image[] Finery => [Hair, Skirt, Lips, Nose, .. Earrings, .. Cheeks, .. EyeRings];
    public bool IsBare => !Finery.Any(static piece => piece.IsVisible);
    public Image Sunglasses { get; }
    /// <summary>Where the sun didn't come.</summary>
    public Image Tan { get; }

    static Image Piece(Thing on, Picture picture, float x, float y, float width, int order) => new(on, picture, x, y, width, order) { IsVisible = false };
    static Image[] Pair(Thing on, Picture picture, float x, float y, float width, int order) =>
        [Piece(on, picture, -x, y, width, order), Piece(on, picture, x, y, width, order)];

    /// <summary>Pats it into place, and has a good look at itself.</summary>
    public async Task TryOn(params Image[] finery)
    {
        if (finery[0] == Lips) smile.IsVisible = false;
        smile.Picture = grimaces[worn % grimaces.Length];
        foreach (var piece in finery) Alongside(piece.PopUp());
        for (var pat = 0; pat < 2; pat++)
        {
            await After(0.2f);
            Play(Effects.DropSoft, speed: 1 + 0.1f * pat);
            foreach (var piece in finery) piece.Squash(0.15f, 0.2f);
        }
        Alongside(++worn == Pieces ? Twirl() : Admire());
    }

    /// <summary>All is on, and has to be seen from behind, too.</summary>
    async Task Twirl()
    {
        const int turns = 3;
        await Until(() => !isAdmiring);
        isAdmiring = true;
        Play(Effects.Whee);
        for (var half = 1; half <= 2 * turns; half++) await ScaleTo(new Vector2(half % 2 == 0 ? 1 : -1, 1) * Scale.Y, 0.16f, ease: Ease.InOut);
        ((Game)Scene).Celebration.Burst(Place, 40);
        Play(Effects.Giggle, speed: 1.2f);
        isAdmiring = false;
    }

    /// <summary>Turns left, turns right, and grins.</summary>
    public async Task Admire()
    {
        if (isAdmiring) return;
        isAdmiring = true;
        foreach (var side in (int[])[-1, 1])
        {
            Play(Effects.Squeak, speed: 1 + 0.1f * side);
            TurnTo(-4 * side, 0.25f);
            ScaleTo(new Vector2(0.9f, 1) * Scale.Y, 0.25f);
            await face.MoveTo(38 * side, 0, 0.25f, ease: Ease.Back);
            await After(0.2f);
        }
        TurnTo(0, 0.2f);
        ScaleTo(Scale.Y, 0.2f);
        await face.MoveTo(0, 0, 0.2f);
        Giggle();
        await Squash(0.06f);
        isAdmiring = false;
    }

    void Giggle()
    {
        Play(Effects.Giggle, speed: 1.2f);
        face.Punch(0.15f, 0.5f);
        (smile.IsVisible ? smile : Lips).Punch(0.35f, 0.5f);
    }

    /// <summary>Wherever it looked when the curtain fell, now it looks straight ahead.</summary>
    public void Compose() => (isAdmiring, Turn, Scale, face.Position) = (false, 0, new(Scale.Y), Vector2.Zero);

    /// <summary>Somebody takes what it wears there. That tickles!</summary>
    public Image Lose(Vector2 near)
    {
        var piece = Finery.Where(static piece => piece.IsVisible).MinBy(piece => Vector2.Distance(piece.Place, near))!;
        piece.IsVisible = false;
        (smile.IsVisible, smile.Picture) = (!Lips.IsVisible, Pictures.MouthGrin);
        Play(Effects.Giggle, speed: 1.4f);
        face.Punch(0.15f, 0.5f);
        return new(piece.Parent!, piece.Picture, piece.Position.X, piece.Position.Y, MathF.Min(piece.Width, 240), order: 9);
    }

    /// <summary>It is a friend like all others, and hungry.</summary>
    public async Task Eat(Thing snack)
    {
        snack.PutOn(this);
        snack.Order = 9;
        snack.ScaleTo(0.6f);
        await snack.JumpTo(Lips.Position, 130, 0.5f);
        snack.IsVisible = false;
        for (var bite = 0; bite < 4; bite++)
        {
            Play(Effects.Chew);
            await Lips.Squash(0.3f, 0.18f);
        }
    }

    public Task PutGlassesOn()
    {
        (Sunglasses.Position, Sunglasses.Opacity) = (new(0, 40), 1);
        return Sunglasses.PopUp();
    }

    /// <summary>Nobody shall think that it is left over: with new hair, of red cabbage, it sets out. What is a deck chair in the sea? A surfboard!</summary>
    public async Task Surf(Item plate)
    {
        isAdmiring = true;
        Hair.Picture = Pictures.Hair.Recoloured(Palette.Lettuce, Palette.Plum);
        smile.IsVisible = false;
        foreach (var piece in Finery) Alongside(piece.PopUp());
        Alongside(PutGlassesOn());
        var wave = new Item(plate, Pictures.Breaker, 67, -1200, 2423, order: 9);
        wave.MoveTo(67, -96, 0.4f, ease: Ease.Back);
        Play(Effects.Splash);
        Play(Effects.Whee);
        Alongside(Ride());
        await After(2);

        async Task Ride()
        {
            for (var side = 1; ; side = -side)
            {
                plate.TurnTo(6 * side, 0.6f, ease: Ease.InOut);
                TurnTo(-12 * side, 0.6f, ease: Ease.InOut);
                await plate.Dodge(50 * side, 0.6f);
            }
        }
    }

    /// <summary>Over all heads, where everybody sees it.</summary>
    public void RideOnCrest()
    {
        Play(Effects.Whee, speed: 1.2f);
        ScaleTo(0.46f, 0.6f);
        JumpTo(new(690, 575), 160, 0.6f);
    }

    /// <summary>How much it shines, from 0 to 1.</summary>
    public float Shine { set => (gloss.IsVisible, gloss.Opacity) = (value > 0, value); }

    /// <summary>Its other slice has been in the sun too, and the oil has gone into both.</summary>
    public void Brown()
    {
        Back.Picture = tanned;
        gloss.FadeTo(0);
    }

    protected override void Advance(float seconds)
    {
        var way = face.ToLocal(Scene.Loop.Pointer.Place);
        pupils.Position = Vector2.Lerp(pupils.Position, new Vector2(0, 40) + way / MathF.Max(way.Length(), 300) * Looking, Ease.Follow(10 * seconds));
    }
}
