namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The bowl that the child has chosen has legs, too. Pizza is in it, and later what ponies like, too.
/// Whoever is touched has a ride with some of that, and each ride is wilder.
/// </summary>
sealed class Rodeo : Vessel
{
    const float Beat = 0.17f;
    /// <summary>With all that went onto the pizza.</summary>
    public static readonly Picture Slice = new Collage("pizza-slice", Pictures.Slice.Size, (Pictures.Slice, 0, 0, Pictures.Slice.Size.X),
        (Vegetables.MushroomSlice, -88, 72, 112), (Vegetables.CapsicumGreenSlice, 88, 70, 104), (Pizza.Pictures.ChickenStrip, -38, -32, 110),
        (Vegetables.OliveBlackRing, 48, -40, 84), (Pictures.KetchupHeart, 0, 46, 104), (Vegetables.OliveBlackRing, 4, -130, 70));
    // They are its mane.
    static readonly (Picture Picture, float X, float Y, float Width, float Turn)[] pizza =
        [(Slice, -225, 165, 320, 70), (Slice, -175, 285, 320, 48), (Slice, -85, 385, 320, 26), (Slice, 35, 435, 320, 2)];
    static readonly (Picture Picture, float X, float Y, float Width, float Turn)[] fodder =
        [(Vegetables.Carrot, -215, 190, 230, -115), .. pizza, (Vegetables.Carrot, 120, 105, 230, -60), (Pantry.SugarCube, 200, 90, 100, 15)];
    readonly Game game;
    readonly Foal foal;
    readonly Hideout hideout;
    readonly Stack<Image> meals = [];
    int rides;

    public Rodeo(TablePizzaGame game) : base(game, game.Bowl, 0, -190, 560, order: 2)
    {
        (this.game, hideout, HasShadow) = (game, new(game), false);
        foal = new(this, Palette.Orange, new(190, 175), 300) { Position = new(0, 40) };
        foal.Head.PutOn(Inside, 150, 285);
        foal.Head.Order = Layers.Friends - 1;
        Heap(Pantry.CheeseGrated, 0.95f).Stand();
        Fill(pizza);
    }

    // Who rides sits before them.
    void Fill((Picture Picture, float X, float Y, float Width, float Turn)[] food)
    {
        foreach (var (picture, x, y, width, turn) in food) meals.Push(new(Inside, picture, x, y, width, order: Layers.Friends - 2) { Turn = turn });
    }

    /// <summary>One for each ride.</summary>
    public int Meals => meals.Count;

    public async Task Carry(Character friend)
    {
        rides++;
        var (home, size) = (friend.Position, friend.Scale);
        await hideout.Swallow(friend, 0.25f);
        friend.PutOn(Inside, 0, 0);
        friend.Scale = new(0.1f);
        friend.Cheer(2);
        await Sit(friend, 0.85f);
        Alongside(friend.Taste(meals.Pop()));
        await Buck(2 + rides / 2);
        await Sit(friend, 0.1f);
        await hideout.GiveBack(friend, home, size: size);
    }

    /// <summary>Once round the meadow, and it is full again.</summary>
    public async Task FetchMore()
    {
        const float away = 1500;
        var home = Position;
        Alongside(Buck(9));
        await MoveTo(away, home.Y, 4 * Beat, ease: Ease.In);
        Fill(fodder);
        Position = home with { X = -away };
        await MoveTo(home, 5 * Beat, ease: Ease.Out);
        Play(Effects.NoseTrumpet);
    }

    /// <summary>It doesn't keep still.</summary>
    Task Buck(int steps)
    {
        Play(Effects.Whee, speed: 0.9f + 0.1f * rides);
        Wobble(5 + 2 * rides, steps * Beat);
        return foal.Trot(steps, Beat, high: 30 + 15 * rides);
    }

    // On the same foot, however large somebody is.
    static async Task Sit(Character friend, float size)
    {
        const float seat = 20, foot = 212, seconds = 0.22f;
        friend.ScaleTo(size, seconds);
        await friend.MoveTo(0, seat + foot * size, seconds);
    }
}
