namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All sit in the piglet's mud bath, friends too. Who is brought to his twin dives with him, and comes up older.</summary>
sealed class Bath : MergePuzzle
{
    const int HalfWay = 4;                           // pairs
    static readonly Vector2[] places =
    [
        new(-330, -150), new(0, -130), new(330, -150), new(-795, -265), new(-555, -300), new(555, -300), new(795, -265), new(-310, -375), new(310, -375),
    ];
    readonly Image[] tub;                            // and the crate before it, for all who are out
    readonly Particles splashes;
    readonly List<Image> beards = [], flowers = [];

    public Bath(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        tub = [new(this, Pictures.Bath, 0, -280, 1920, order: -20) { IsFixed = true }, new(this, Pictures.BathFront, 0, -475, 1920, order: 52) { IsFixed = true },
            new(this, Pictures.Crate, 0, -500, 1920, order: 62) { IsFixed = true }];
        splashes = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Chocolate)), order: 70);
    }

    float Size => Merges < HalfWay ? 1.2f : 1.45f;

    protected override (Vector2 Ground, float Size) Front => (new(0, -402), 1.45f);

    protected override void Arrange()
    {
        base.Arrange();
        foreach (var piece in Pieces) Soil(piece);
    }

    protected override void Seat(MergePiece piece) => piece.Stand(places[(int)piece.Lot], Size);

    /// <summary>Mud clings to everybody up to his belly.</summary>
    static void Soil(MergePiece piece)
    {
        piece.HasShadow = false;
        var mud = piece.Children.OfType<Image>().FirstOrDefault(static part => part.Picture == Pictures.Mud)
            ?? new Image(piece, Pictures.Mud, order: 1) { LetsPressesThrough = true };
        (mud.Width, mud.Position) = (1.05f * piece.Width, new(0, -0.4f * piece.Height));
    }

    protected override async Task Bring()
    {
        MergePiece met;
        var others = Others.ToArray();
        using var splashing = Allow(OneOf(others).Pressed().TakesBack(), Splash);
        while ((met = await Any(Riser.DroppedOn(OneOf(others)), OneOf(others).DroppedOn(Riser).TakesBack()).Saying(Voices.FindTheTwin).Quietly(Merges > 0)) != Twin)
        {
            Play(Effects.Giggle, speed: 1.5f);       // who doesn't know him squirts at him
            Splash(met);
            Riser.GoHome();
            met.GoHome();
        }
        Game.Loop.Pointer.LetGo();
        await Riser.JumpTo(Twin.Position, 60, 0.15f);
        Splash(Twin);
        Riser.IsVisible = Twin.IsVisible = false;
        foreach (var other in Others.Skip(1)) other.Hop(20 + 110 * Riser.Part);      // what a wave
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(20 + 60 * Riser.Part);
        Alongside(Bloom(places[(int)Twin.Lot]));
        await After(Swift(0.3f));
        Riser.IsVisible = true;
        if (Merges == HalfWay) Alongside(GrowOld());
    }

    /// <summary>One grows wherever somebody has left his place.</summary>
    Task Bloom(Vector2 place)
    {
        var flower = new Image(this, Pictures.Flower, place.X, place.Y + 65, 185, order: 2 - (int)place.Y / 10) { IsVisible = false, LetsPressesThrough = true };
        flowers.Add(flower);
        return flower.PopUp();
    }

    void Splash(MergePiece piece)
    {
        Play(Effects.Splash, speed: 1.4f - 0.6f * piece.Part);
        piece.Squash(0.3f);
        splashes.Burst(6 + (int)(14 * piece.Part), piece.Place);
    }

    /// <summary>Mud makes young? Friends are grandfathers, too.</summary>
    Task GrowOld() => InARow([Game.Pipkin, Game.Guest], 0.3f, async friend =>
    {
        var beard = new Image(friend, Pictures.Beard, 0, -88, 215, order: 3) { IsVisible = false, LetsPressesThrough = true };
        beards.Add(beard);
        Play(Effects.Pop, speed: 0.8f);
        await beard.PopUp();
        friend.Cheer();
    });

    /// <summary>Somebody pulls the plug.</summary>
    protected override Task Finish()
    {
        Play(Effects.Gulp, speed: 0.7f);
        foreach (var part in tub) part.FadeTo(0, 0.4f);
        foreach (var part in (Image[])[.. beards, .. flowers]) Alongside(part.HopOff());
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        for (var i = 1; i < Pieces.Count; i++) Pieces[i].Ground = places[(int)Pieces[i].Lot] + new Vector2(0, 9 * MathF.Sin(2 * Scene.Clock.Now + 2 * i));
        base.Advance(seconds);
    }
}
