namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// The child is in the tin, with all the pasta. Above it are the sky and two friends who look in over the rim, one from each side, and fish out whatever it touches.
/// </summary>
sealed class InsideTin : Thing
{
    const float Large = 350, Size = 1.15f;
    static readonly Vector2 opening = new(0, 40);
    static readonly Vector2[] places =
    [
        new(-560, 345), new(545, 400), new(-800, 150), new(800, 330), new(-520, 30), new(530, 95), new(-790, -150), new(810, 25),
        new(-515, -275), new(525, -215), new(-760, -420), new(-300, -445), new(300, -440), new(0, -465),
    ];
    static readonly Picture[] vegetables = [Vegetables.TomatoSlice, Vegetables.CucumberSlice, Vegetables.CapsicumYellowSlice, Vegetables.OnionSlice];
    readonly PastaGame game;
    readonly List<Image> pasta;

    public InsideTin(PastaGame game) : base(game, order: 3)
    {
        (this.game, IsFixed) = (game, true);
        _ = new Image(this, Pictures.TinSky, opening.X, opening.Y, 960, order: -3) { IsFixed = true };
        _ = new Image(this, Pictures.TinInside, width: 1920, order: -1) { IsFixed = true };
        pasta = [.. places.Select((place, i) => new Image(this, game.Shape.Forkful, place.X, place.Y, Large, order: i) { Turn = 50 * (i % 3 - 1) })];
        foreach (var (i, piece) in pasta.Index()) _ = new Image(piece, vegetables[i % vegetables.Length], i % 2 == 0 ? 140 : -140, -90, 150, order: -1) { Turn = 40 * i };
    }

    /// <summary>The rim comes down round the child, and the cat is head down.</summary>
    public async Task SinkIn()
    {
        Scale = new(2.6f);
        Look(game.Pipkin, new(-165, -125), 0);
        Look(game.Guest, new(165, 205), 180);
        Play(Effects.Whee, speed: 0.8f);
        await ScaleTo(1, 0.7f, ease: Ease.Back);
        Play(Effects.Gong);

        void Look(Character friend, Vector2 place, float turn)
        {
            friend.PutOn(this, place.X, place.Y);
            (friend.Order, friend.IsOnItsFeet, friend.IsVisible, friend.Turn, friend.Scale) = (-2, false, true, turn, new(Size));
        }
    }

    /// <summary>Nothing left? More sauce, then, and more pasta, and friends fall in after it: it is the best of all baths.</summary>
    public async Task Fill()
    {
        const float wide = 1.7f, high = 5, full = -470;
        var sauce = new Image(this, Pictures.SaucePool, 0, -900, 1960, order: 30);
        Play(Effects.PourWater);
        sauce.MoveTo(0, full, 0.6f, ease: Ease.Back);
        await InARow(new[] { (game.Guest, 1), (game.Pipkin, -1) }, 0.25f, async one =>
        {
            var (friend, side) = one;
            friend.Order = 20;
            friend.ScaleTo(wide, 0.6f);
            await friend.JumpTo(new(375 * side, high), 200, 0.6f, turn: friend.Turn - 360 + friend.Turn % 360);
            friend.Turn = 0;
            Play(Effects.Splash);
            sauce.Squash(0.1f);
            friend.Cheer(3);
        });
        Alongside(new Onlooker(this, Pictures.Snail, 800, 330, 210, Effects.Whistle) { Order = 1, Turn = 28 }.PopUp());
        (float X, float Y, float Wide)[] floating = [(-720, -300, 390), (-290, -365, 400), (140, -350, 420), (540, -310, 390)];
        await InARow(floating, 0.1f, async place =>
        {
            var piece = new Image(this, game.Shape.Forkful, place.X, 700, place.Wide, order: 31) { Turn = 0.03f * place.X };
            await piece.MoveTo(place.X, place.Y, 0.4f, ease: Ease.In);
            Play(Effects.ButterPlop);
            await piece.Squash(0.2f);
        });
    }

    /// <summary>With an arm as long as it has to be.</summary>
    public sealed class Fishing(InsideTin tin) : Tasting
    {
        public override bool IsOver => tin.pasta.Count == 0;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => Next(place)?.Place ?? place;

        public override Thing? Take(Vector2 touched)
        {
            if (Next(touched) is not { } piece) return null;
            tin.pasta.Remove(piece);
            return piece;
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (Take(near ?? friend.Place) is not { } piece) return;
            var arm = friend.ToLocal(piece.Place).X < 0 ? friend.Left : friend.Right;
            await arm.Poke(piece.Place, 0.25f);
            friend.Play(Effects.ButterPlop);
            Alongside(arm.DrawBack());
            await friend.Taste(piece);
        }

        Image? Next(Vector2 place) => tin.pasta.MinBy(piece => Vector2.Distance(piece.Place, place));
    }
}
