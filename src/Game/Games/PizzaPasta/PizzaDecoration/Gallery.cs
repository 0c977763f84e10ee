namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>Art belongs into a museum: the pizza hangs there in a golden frame, and so do both friends, one of them upside down. They help themselves to it.</summary>
sealed class Gallery : Thing
{
    const float Large = 900, Small = 480, Inside = 0.35f, Wide = 0.71f, Cloth = 0.74f, Sitter = 1.04f;      // Inside: from a frame's middle to its lower edge
    public static readonly Vector2 Painting = new(255, 35);
    static readonly (Vector2 Place, float Turn)[] portraits = [(new(-610, 215), 4), (new(-570, -275), 176)];
    readonly PizzaDecorationGame game;
    readonly Thing canvas;
    readonly Onlooker thief;                         // behind the pizza
    readonly Particles steam;

    public Gallery(PizzaDecorationGame game) : base(game, order: 2)
    {
        (this.game, IsFixed) = (game, true);
        canvas = new(this, Painting.X, Painting.Y);
        _ = new Image(canvas, Pictures.Canvas, width: Cloth * Large);
        _ = new Image(canvas, Pictures.Sketch, width: 0.9f * Cloth * Large);         // it was there before the pizza
        _ = new Image(canvas, Pictures.GoldFrame, width: Large, order: 5) { LetsPressesThrough = true };
        thief = new(canvas, Faces.Piglet.Chewing, 0, -36, 400, Effects.Oink) { Order = 1 };
        steam = new(canvas, Sprays.Steam, y: 250, order: 6) { Flows = true };        // straight from the oven
        foreach (var topping in game.Dish.Children.OfType<Bit>()) topping.Tint = new(0xFFFFE6BC);
        var drawn = game.Dish.Picture.DrawnAround(game.Dish.Width);
        var size = Wide * Large / MathF.Max(drawn.Width, drawn.Height);              // a heart has room in it, too
        game.Dish.PutOn(canvas, -size * drawn.MidX, size * drawn.MidY);
        (game.Dish.Order, game.Dish.Turn, game.Dish.HasShadow) = (3, 0, false);
        game.Dish.Scale = new(size);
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
            friend.LayDownPaws();
            friend.PutOn(portrait, 0, -Inside * Small - 26 + 212 * Sitter);
            (friend.Order, friend.Turn, friend.Scale, friend.IsVisible, friend.Stares) = (1, 0, new(Sitter), true, null);
        }
        Play(Effects.WhooshIn);
        await MoveTo(0, 0, 0.5f, ease: Ease.Bounce);
    }

    /// <summary>Out of the frame comes a paw, and fetches what the child has touched.</summary>
    public async Task Fetch(Character friend, Thing piece)
    {
        piece.PutOn(this);                           // nobody else fetches it
        Betray();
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

    /// <summary>Who has eaten along, from behind?</summary>
    void Betray()
    {
        thief.Picture = thief.Picture == Faces.Piglet.Chewing ? Faces.Piglet.Chewing2 : Faces.Piglet.Chewing;
        thief.Squash(0.06f, 0.3f);
    }

    /// <summary>The wall is free for the next work of art.</summary>
    public async Task TakeDown()
    {
        Play(Effects.WhooshOut);
        steam.Flows = false;
        game.Dish.FadeTo(0, 0.2f);
        HangUpright();                               // she still doesn't if all was led to their mouths
        thief.WhenTouched?.Invoke();
        await canvas.Wobble(7, 0.4f);
    }

    public void Admire()
    {
        Play(Effects.Camera);
        game.Say(Voices.ThatsMe);
        canvas.Wobble(5, 0.8f);
        foreach (var friend in (Character[])[game.Guest, game.Pipkin]) friend.Cheer(3);
    }

    /// <summary>Bite by bite.</summary>
    public sealed class Helping(Gallery gallery, Nibbling pizza) : Tasting
    {
        public override bool IsOver => pizza.IsOver;
        public override Vector2 Nearest(Vector2 place) => pizza.Nearest(place);
        public override Thing? Take(Vector2 touched) => pizza.Take(touched);
        public override Task Give(Character friend, Vector2? near) =>
            pizza.Take(near ?? gallery.canvas.Place) is { } piece ? gallery.Fetch(friend, piece) : Task.CompletedTask;
    }
}
