namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All sit in the piglet's mud bath. Scrubbed clean, a twin leaps out to who waits for him, and a flower grows out of the foam he leaves.</summary>
sealed class Bath : MergePuzzle
{
    const int HalfWay = 4, Last = 7;                 // pairs
    const float Deep = 520, Flood = 140, Standing = 150;
    const int Most = 2;                              // heaps of foam: mud is what this is about
    readonly (float X, float Y)[] places = [(-800, -130), (800, -130), (-810, -385), (810, -385), (-510, -365), (510, -365)];
    readonly Image[] tub;                            // and the crate before it, for all who are out
    readonly Particles splashes, bubbles;
    readonly List<Image> worn = [], suds = [];       // by friends
    float flood;                                     // so much higher the mud is: whoever grows in it needs room

    public Bath(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        game.App.Loop.Random.Shuffle(places);        // each time somebody else sits there
        tub = [new(this, Pictures.Bath, 0, -280, 1920, order: -20) { IsFixed = true }, new(this, Pictures.Crate, 0, -500, 1920, order: 62) { IsFixed = true }];
        splashes = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Chocolate)), order: 70);
        bubbles = new(this, Sprays.Suds, order: 70);
    }

    /// <summary>Soon he is as large as friends, and at last larger.</summary>
    protected override (Vector2 Ground, float Size) Front => (new(0, -402), 1.75f + 0.7f * Riser.Part);

    protected override void Arrange()
    {
        base.Arrange();
        foreach (var piece in Others) Soil(piece);
    }

    protected override void Seat(MergePiece piece)
    {
        var (x, y) = SeatOf(piece, places);
        piece.Stand(new(x, y), 1.35f - 0.25f * piece.Part);
    }

    /// <summary>Mud clings to everybody up to his belly, and a wet leaf to his head.</summary>
    static void Soil(MergePiece piece)
    {
        piece.HasShadow = false;
        foreach (var (look, width, height) in new[] { (Pictures.Mud, 1.05f, -0.4f), (Pictures.LeafCap, 0.72f, 0.33f) })
        {
            var mud = MudOn(piece, look) ?? new Image(piece, look, order: 9) { LetsPressesThrough = true };
            (mud.Width, mud.Position) = (width * piece.Width, new(0, height * piece.Height));
        }
    }

    static Image? MudOn(MergePiece piece, Picture look) => piece.Children.OfType<Image>().FirstOrDefault(part => part.Picture == look);

    /// <summary>So far the leaf is off his head.</summary>
    void Scrub(MergePiece piece, float part)
    {
        var cap = MudOn(piece, Pictures.LeafCap)!;
        if (1 - part >= cap.Scale.X) return;
        cap.Scale = new(MathF.Max(0, 1 - part));
        bubbles.Burst(2, piece.Place + new Vector2(0, 0.3f * piece.Height));
    }

    protected override async Task Bring()
    {
        var isClean = false;
        using (Allow(OneOf(Others.ToArray()).Pressed().TakesBack(), Touch))
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), _ => isClean = true))
        using (Allow(Twin.RubbedOn(Twin, 320, part => Scrub(Twin, part)).Saying(Voices.FindTheTwin).Quietly(Merges > 0).ShownAtOnce(Merges == 0), () => isClean = true))
            await Until(() => isClean);
        Game.Loop.Pointer.LetGo();
        Splash(Twin);
        MudOn(Twin, Pictures.Mud)!.IsVisible = MudOn(Twin, Pictures.LeafCap)!.IsVisible = false;
        foreach (var other in Others.Skip(1)) other.Hop(20 + 110 * Riser.Part);      // what a wave
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(20 + 60 * Riser.Part);
        if (Others.Count() <= places.Length) Alongside(Foam(Twin.Ground));
        if (Merges == HalfWay) Alongside(Dress(Pictures.Beard, -88, 215));       // mud makes young? Friends are grandfathers, too
        if (Merges == Last) Alongside(Dress(Pictures.MudCap, 150, 330));         // and this wave goes over their heads
        await Twin.JumpTo(Riser.Spot, 160, Swift(0.3f), turn: 360);
        Twin.Turn = 0;

        // A tap is enough. A stranger only lifts his leaf, and his look isn't needed: "Here I am!", calls the other.
        void Touch(MergePiece piece)
        {
            Splash(piece);
            isClean |= piece == Twin;
            if (isClean) return;
            Play(Effects.Giggle, speed: 1.5f - 0.5f * piece.Part);
            MudOn(piece, Pictures.LeafCap)!.Hop(110, 0.7f);
            piece.Wobble(14, 0.8f);
            Twin.Hop(150, 0.6f);
            Riser.Wobble(12, 0.6f);
        }
    }

    /// <summary>It stays for a while where somebody has left his place.</summary>
    Task Foam(Vector2 place)
    {
        var heap = new Image(this, Pictures.Suds, place.X, place.Y + 10, 290, order: 2 - (int)place.Y / 10) { IsVisible = false, LetsPressesThrough = true };
        _ = new Image(heap, Pictures.Flower, 0, 95, 120, order: -1) { LetsPressesThrough = true };
        suds.Add(heap);
        if (suds.Count > Most) Alongside(suds[^(Most + 1)].HopOff());
        return heap.PopUp();
    }

    void Splash(MergePiece piece)
    {
        Play(Effects.Splash, speed: 1.4f - 0.6f * piece.Part);
        piece.Squash(0.3f);
        splashes.Burst(6 + (int)(14 * piece.Part), piece.Place);
    }

    Task Dress(Picture look, float y, float width) => InARow([Game.Pipkin, Game.Guest], 0.3f, async friend =>
    {
        var dress = new Image(friend, look, 0, y, width, order: 3) { IsVisible = false, LetsPressesThrough = true };
        worn.Add(dress);
        Play(Effects.Pop, speed: 0.8f);
        await dress.PopUp();
        friend.Cheer();
    });

    /// <summary>Somebody pulls the plug.</summary>
    protected override Task Finish()
    {
        Play(Effects.Gulp, speed: 0.7f);
        Game.Pipkin.MoveTo(-680, Standing);
        Game.Guest.MoveTo(650, Standing);
        foreach (var part in tub) part.FadeTo(0, 0.4f);
        foreach (var part in (Image[])[.. worn, .. suds.TakeLast(Most)]) Alongside(part.HopOff());
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        for (var i = 1; i < Pieces.Count; i++) Pieces[i].Ground += new Vector2(0, 18 * seconds * MathF.Cos(2 * Scene.Clock.Now + 2 * i));
        Rise(seconds);
        base.Advance(seconds);
    }

    /// <summary>The mud, and friends swim on it.</summary>
    void Rise(float seconds)
    {
        if (Pieces.Count == 0) return;
        flood = float.Lerp(flood, Flood * Riser.Part, Ease.Follow(4 * seconds));
        (tub[0].Scale, tub[0].Position) = (new(1, 1 + flood / Deep), new(0, -280 + flood / 2));
        Lift(Game.Pipkin);
        Lift(Game.Guest);
    }

    void Lift(Character friend)
    {
        if (friend.Rest == friend.Position) friend.Position = friend.Position with { Y = Standing + flood };
    }
}
