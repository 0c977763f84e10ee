namespace Pipkin.Games.Meals.Sushi;

/// <summary>Each piece gets something on top, and so does the panda.</summary>
sealed class Decorating(SushiGame game) : Panel<SushiGame>(game)
{
    static readonly Picture[] toppings =
    [
        Pictures.Roe, Mains.ShrimpCooked, Vegetables.AvocadoChopped, Sweets.LemonSlice, Vegetables.CherryTomato,
        Vegetables.CucumberSlice, Pantry.EggBoiledHalf, Vegetables.MintLeaf,
    ];

    // In little boats, as in every good sushi bar.
    static readonly Vector2[] boats = TrayLook.Row(toppings.Length, 160, y: -28);
    static readonly Collage fleet = new("boats", new(1310, 200), [.. boats.Select(static boat => (Pictures.Boat, boat.X, boat.Y, 151f)), (Pictures.Channel, 0f, -57f, 1310f)]);

    readonly List<Piece> left = [];                  // without a tick
    Piece? latest;                                   // it is its turn
    bool isUnsure;                                   // it has taken one thing after the other, and may not know that a tick leads on
    Image glow = null!;                              // and stands in this light

    protected override async Task Steps()
    {
        var canal = new TrayLook(fleet, 1310, new(0, 418), new(-1800, 418), Size: 112, [.. boats.Select(static boat => boat + new Vector2(0, 62))]);
        var tray = new Tray(this, toppings, canal with { Gone = new(1800, 418), Noise = Effects.Splash, Elastic = Palette.Coral });
        tray.Lock(last: 2);
        glow = Passing(new Image(Dish, Interface.Glow, width: 340, order: 1) { Opacity = 0, LetsPressesThrough = true });
        Serve(0, -270, scale: 1.6f);
        Stand(pipkin: -700, guest: 690);
        left.AddRange(Game.Pieces);
        using (Allow(OneOf(left.Where(piece => piece != latest)).Pressed().TakesBack(), Touch))
            while (left.Find(static piece => !piece.Topping.IsVisible) is { } bare)
            {
                Call(bare);
                await using var trying = await tray.TryOn(Lay, Voices.DecorateIt);
                await Tick(isShownAtOnce: left.Count == Game.Pieces.Length || isUnsure);
                left.Remove(latest!);
            }
        Call(null);

        // It is the next, and has what the one before it has until the child takes something else.
        void Touch(Piece piece)
        {
            if (latest!.Topping.IsVisible) Alongside(Lay(tray.Again(piece.Place)));
            else Call(piece);
        }
    }

    /// <summary>The one whose turn it is hops, and shines.</summary>
    void Call(Piece? next)
    {
        if (latest == next) return;
        latest = next;
        glow.FadeTo(next is null ? 0 : 1, 0.2f);
        if (next is null) return;
        glow.MoveTo(next.Position, 0.2f);
        next.Hop(30);
    }

    /// <summary>Let go over another piece, it is meant for that.</summary>
    async Task Lay(TrayChoice choice)
    {
        if (choice.Dropped is { } place) Call(left.MinBy(piece => Vector2.Distance(piece.Place, place)));
        var (piece, i) = (latest!, Array.IndexOf(Game.Pieces, latest));
        isUnsure |= piece.Topping.IsVisible;
        Game.Stored.Set(i == 0 ? "toping" : $"toping{i}", choice.Index);
        Alongside(choice.FlyTo(Game.PandaRoll.Toppings[i]));
        await choice.FlyTo(piece.Topping);
        Game.Guest.Smile();
    }
}
