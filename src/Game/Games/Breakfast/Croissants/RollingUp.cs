namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Something good on each triangle, one push to roll it up, and it turns a somersault.</summary>
sealed class RollingUp(CroissantsGame game) : Panel<CroissantsGame>(game)
{
    const float Lying = 0.8f;                        // a triangle of dough on the board
    const float Slim = 0.68f, Thick = 0.8f, Rise = 14;      // before and after it is baked
    static readonly (float X, float Y, float Turn)[] places = [(-285, 36, 8), (0, 52, -5), (285, 36, 5)];

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard.Recoloured(Palette.Crust, Palette.Chocolate), -285, -270, 1150) { Scale = new(1.16f, 1) };
        List<Food> triangles = [.. new[] { -324, 0, 324 }.Select(x => new Food(board, Pictures.Triangle, x, 2, 345, order: 3)
        {
            Looks = [Mains.CroissantRoll2, Sweets.CroissantRaw],
            Scale = new(1, Lying),
        })];
        foreach (var triangle in triangles) _ = new Image(triangle, Pictures.MoonFaceShut, 0, -58, 128, order: 3) { LetsPressesThrough = true };
        var fillings = new Tray(this, [Pantry.ChocolatePiece, Sweets.Strawberry, Pantry.CheeseWedge, Sweets.BananaSlice], Flock.Jumping(4));
        ComeLater(board);
        Stand(pipkin: -515, guest: 620);
        Alongside(Game.Moon.Climb(0.66f));
        await board.Enter();
        await Fetch(690, -330, scale: 0.58f);
        fillings.Goal = board;
        Dictionary<Food, Layer> filled = [];
        List<Task> flights = [];                     // the next one is rolled up meanwhile
        foreach (var place in places)
        {
            Alongside(Game.Moon.RollUp(0));
            var trying = triangles.Any(filled.ContainsKey) ? null : await fillings.TryOn(Fill);
            var triangle = triangles.First(filled.ContainsKey);
            await triangle.FoldedUp(Voices.RollIt, tap =>
            {
                if (tap == 1 && trying is not null) Alongside(trying.End());
                Alongside(Game.Moon.RollUp(tap));
                triangle.Scale = new(1, float.Lerp(Lying, 1, tap / (float)triangle.Looks.Length));
                filled[triangle].IsVisible = false;          // it is wrapped up
                if (tap < triangle.Looks.Length) return;
                Ooze(triangle, filled[triangle].Picture);
                Game.Fillings.Add(filled[triangle].Picture);
            }, isRolled: true);
            triangles.Remove(triangle);
            flights.Add(Somersault(triangle, place));
        }
        await Task.WhenAll(flights);
        board.Leave();
        await Dish.MoveTo(0, -290, scale: 1);
        await Next();

        // On the triangle where it was dropped. The others wait for their turn.
        Task Fill(TrayChoice choice)
        {
            var triangle = choice.Dropped is { } near ? triangles.MinBy(triangle => Vector2.Distance(triangle.Place, near))!
                : triangles.Find(filled.ContainsKey) ?? triangles[0];
            if (!filled.TryGetValue(triangle, out var filling)) filled[triangle] = filling = new(triangle, 0, 10, 180);
            return choice.FlyTo(filling);
        }
    }

    /// <summary>There is so much in it that it peeps out at both ends.</summary>
    static void Ooze(Food croissant, Picture filling)
    {
        foreach (var side in new[] { -1, 1 }) _ = new Image(croissant, filling, 134 * side, -96, filling.WidthIn(112), order: -1) { Turn = 25 * side };
    }

    /// <summary>It becomes much thicker in the oven.</summary>
    public static void Swell(Food croissant, float seconds)
    {
        croissant.ScaleTo(Thick, seconds);
        croissant.MoveTo(croissant.Position + new Vector2(0, Rise), seconds);
    }

    /// <summary>The second one is lost in wool for a moment, and the third is headed by the moon.</summary>
    async Task Somersault(Food croissant, (float X, float Y, float Turn) place)
    {
        Game.Croissants.Add(croissant);
        Play(Effects.Boing);
        croissant.PutOn(Dish);
        croissant.ScaleTo(Slim, 0.4f);
        Thing? header = Game.Croissants.Count switch { 2 => Game.Guest, 3 => Game.Moon, _ => null };
        if (header is not null)
        {
            await croissant.JumpTo(Dish.ToLocal(header.Place + new Vector2(0, 0.9f * header.Extent.Y)), 120, 0.45f, turn: -360);
            if (header == Game.Guest) await Game.Lose(croissant);
            Play(Effects.Boing, speed: 1.3f);
            header.Squash(0.2f, 0.4f);
        }
        await croissant.JumpTo(new(place.X, place.Y - Rise), header is null ? 420 : 120, header is null ? 0.8f : 0.45f, turn: place.Turn - 720);
        Play(Effects.DropSoft);
        Cheer(croissant);
    }
}
