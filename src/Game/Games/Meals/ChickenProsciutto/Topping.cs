namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Chicken in its scarf of ham, with salad, lemon, tomato and mushroom round it.</summary>
sealed class Topping(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    /// <summary>On both sides of the dish.</summary>
    internal static readonly (Picture Picture, float X, float Y, float Width)[] Garnishes =
        [(Vegetables.SaladMix, 392, 42, 150), (Sweets.LemonSlice, 312, -8, 105), (Vegetables.TomatoHalf, 216, -32, 105), (Vegetables.MushroomSlice, 118, -22, 90)];
    static readonly Picture olives = new Collage(Vegetables.OliveBlackRing.Name, new(330, 260),
        (Vegetables.OliveBlackRing, -64, 28, 200), (Vegetables.OliveBlackRing, 64, -28, 200));
    /// <summary>Little carpets fly by over the dish with something on each.</summary>
    static readonly TrayLook carpets = TrayLook.Held(Pictures.Carpet, 320, 4, y: 52, size: 175, open: new(0, 345)) with { Sway = 1.2f, Noise = Effects.WhooshIn, IsPlayed = true };

    protected internal override View View => ChickenProsciuttoGame.Sky;

    protected override async Task Steps()
    {
        var corner = 0;
        var round = new Tray(this, [.. Garnishes.Select(garnish => garnish.Picture)], carpets);
        var small = new Tray(this, [Vegetables.BasilLeaf, Vegetables.CherryTomato, Vegetables.OliveGreen, olives], carpets);
        Garnish[] laid = [.. Garnishes.Select(garnish => new Garnish(Dish, garnish.Width, (-garnish.X, garnish.Y), (garnish.X, garnish.Y)) { ComesTogether = true })];
        Game.GuestCarpet.IsVisible = Game.PipkinCarpet.IsVisible = true;
        (Game.GuestCarpet.Lift, Game.PipkinCarpet.Lift) = (ChickenProsciuttoGame.High, 110);      // just so high that he sees the dish
        _ = new Image(Dish, Pictures.Carpet, 0, -25, 1080, order: -3) { Scale = new(1, 0.6f), LetsPressesThrough = true };
        Serve(0, -250, scale: 1.05f);
        foreach (var (i, chicken) in Game.Chicken.Index())
        {
            chicken.PutOn(Dish, 235 * i - 115, 132 - 38 * i);
            (chicken.Scale, chicken.Turn, chicken.Order) = (new(1.5f), 0, 6 + i);
        }
        Stand(pipkin: -690, guest: 690);
        await round.TakeAll(choice =>
        {
            Wake(++corner);
            return laid[choice.Index].Lay(choice);
        });
        await using (await small.TryOn(new Garnish(Dish, 90, (-35, -45), (42, -40), (-25, 25), (35, 35)).Lay, Voices.DecorateIt)) await Next(withCamera: true);
    }

    /// <summary>Pipkin's carpet is still half asleep. Each thing that the child takes off the others wakes a corner, and at the fourth it takes off.</summary>
    void Wake(int corner)
    {
        Game.PipkinCarpet.Flap(corner);
        if (corner < Garnishes.Length) return;
        Game.PipkinCarpet.Lift = ChickenProsciuttoGame.High;
        Play(Effects.Whee);
        Game.Pipkin.OpenMouth(1.2f);
    }
}
