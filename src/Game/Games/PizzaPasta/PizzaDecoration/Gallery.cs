namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>Art belongs into a museum: the pizza hangs there in a golden frame, and so do both friends, one of them upside down. They help themselves to it.</summary>
sealed class Gallery : Thing
{
    const float Large = 900, Small = 480, Inside = 0.35f, Wide = 0.8f, Cloth = 0.74f, Sitter = 1.04f;      // Inside: from a frame's middle to its lower edge
    static readonly Vector2 painting = new(255, 35);
    static readonly (Vector2 Place, float Turn)[] portraits = [(new(-610, 215), 4), (new(-570, -275), 176)];
    readonly PizzaDecorationGame game;
    readonly Thing canvas;

    public Gallery(PizzaDecorationGame game) : base(game, order: 2)
    {
        (this.game, IsFixed) = (game, true);
        canvas = new(this, painting.X, painting.Y);
        _ = new Image(canvas, Pictures.Canvas, width: Cloth * Large);
        _ = new Image(canvas, Pictures.GoldFrame, width: Large, order: 5) { LetsPressesThrough = true };
        game.Dish.PutOn(canvas, 0, 0);
        (game.Dish.Order, game.Dish.Turn, game.Dish.HasShadow) = (3, 0, false);
        game.Dish.Scale = new(1.04f * Wide * Large / game.Dish.Width);
    }

    /// <summary>They have been painted, too, and look out of it.</summary>
    public async Task Open()
    {
        Position = new(0, 1100);
        foreach (var (friend, (place, turn)) in new[] { game.Pipkin, game.Guest }.Zip(portraits))
        {
            var portrait = new Thing(this, place.X, place.Y) { Turn = turn };
            _ = new Image(portrait, Pictures.Canvas, width: Cloth * Small, order: -2) { Tint = new(0xFFFFC9D9) };
            _ = new Image(portrait, Pictures.GoldFrame, width: Small, order: -1);
            // Only its lower side is before them.
            const float low = (0.5f - Inside) * Small;
            var edge = new Crop(portrait, 0, -Small / 2 + low / 2, 1.1f * Small, low, order: 2) { LetsPressesThrough = true };
            _ = new Image(edge, Pictures.GoldFrame, 0, Small / 2 - low / 2, Small);
            friend.PutOn(portrait, 0, -Inside * Small - 26 + 212 * Sitter);
            (friend.Order, friend.Turn, friend.Scale, friend.IsVisible, friend.Stares) = (1, 0, new(Sitter), true, null);
        }
        Play(Effects.WhooshIn);
        await MoveTo(0, 0, 0.7f, ease: Ease.Bounce);
    }

    /// <summary>Out of the frame comes a paw, and fetches what the child has touched.</summary>
    public async Task Fetch(Character friend, Thing piece)
    {
        piece.PutOn(this);                           // nobody else fetches it
        piece.Order = 9;
        if (friend.Parent!.Turn is > 90 and < 340) HangUpright();       // head down her paw would come from the wrong side: she snaps at it
        else
        {
            var arm = friend.ToLocal(piece.Place).X < 0 ? friend.Left : friend.Right;
            await arm.Poke(piece.Place, 0.22f);
            Alongside(arm.DrawBack());
        }
        await friend.Taste(piece);
    }

    void HangUpright() => game.Guest.Parent!.TurnTo(356, 0.4f, ease: Ease.Back);

    /// <summary>The next work of art is a masterpiece, and a pizza. It is the cat, of course.</summary>
    public async Task Unveil()
    {
        const float wide = 800;
        Play(Effects.WhooshOut);
        game.Dish.FadeTo(0, 0.2f);
        canvas.Wobble(7, 0.8f);
        await After(0.3f);
        var cat = new Image(canvas, Pictures.PizzaCat, 0, 30, wide, order: 6) { IsVisible = false };
        (Picture Topping, float X, float Y)[] signed = [(Mains.SalamiSlice, -330, -330), (Vegetables.MushroomSlice, 330, -330), (Vegetables.BasilLeaf, 0, -385)];
        await cat.PopUp();
        await InARow(signed, 0.1f, topping => new Image(canvas, topping.Topping, topping.X, topping.Y, 170, order: 7).PopUp());
        Play(Effects.Camera);
        game.Say(Voices.ThatsMe);
        HangUpright();                               // she still doesn't if all was led to their mouths
        game.Guest.Cheer(3);
        game.Pipkin.Cheer(3);
        cat.WhenTouched = () => Play(Effects.Giggle);
    }

    /// <summary>Bite by bite.</summary>
    public sealed class Helping(Gallery gallery, Nibbling pizza) : Tasting
    {
        public override bool IsOver => pizza.IsOver;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => pizza.Nearest(place);
        public override Thing? Take(Vector2 touched) => pizza.Take(touched);
        public override Task Give(Character friend, Vector2? near) =>
            pizza.Take(near ?? gallery.canvas.Place) is { } piece ? gallery.Fetch(friend, piece) : Task.CompletedTask;
    }
}
