/*
 * Plays a hiding game in the dark. The constructor moves the dish into a room of its own, puts a
 * picture that can be bitten in place of the cake, and sets up candles and the light in the hand.
 * Begin darkens the room and hides the friends, Lead tells whether the light finds one, and Give
 * feeds him, puts out a flame and hides the one caught before. The queue of flames is the only
 * measure of progress: once it is empty, IsOver is true. End brings the real cake back as the
 * frog's hat, and SpringOut clears the table after that.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>
/// Lights out, only candles burn round the cake, and eyes are seen in the dark. The finger carries a light, and whoever that finds is chewing already: then one candle
/// less burns, and the eyes are somewhere else.
/// </summary>
sealed class Night : Leading
{
    /// <summary>
    /// The order of the darkness: hidden friends lie below it at 1, eyes and candles above it at
    /// 11, the caught one at 12, the light at 14.
    /// </summary>
    const int Dark = 10;
    const float High = 540, Small = 212;             // the screen's edge, and how far below its middle a friend ends
    // Behind the table, head down from the ceiling, and before it.
    static readonly Spot[] spots =
    [
        new(-690, 150), new(690, 150), new(-390, High - Small, 1, 180), new(420, High - Small, 1, 180), new(-700, Small - High), new(650, Small - High),
    ];
    readonly CakeGame game;
    readonly Image darkness;
    readonly Bites cake;
    readonly Image[] candles;
    readonly Queue<Flame> flames;
    /// <summary>
    /// The spot of each friend, by its index in spots. The caught one keeps his entry, so his spot
    /// stays taken.
    /// </summary>
    readonly Dictionary<Character, int> places = [];
    readonly Dictionary<Character, Image> eyes = [];
    readonly Image light;                            // in the hand
    Character? caught;                               // the last one: he is still seen
    Image? glow;                                     // round him

    public Night(CakeGame game)
    {
        const float plate = -330, larger = 1.55f;
        this.game = game;
        Room = new(game, order: 1) { IsFixed = true };
        // Taken while the cake can still be seen, as it is hidden below.
        var look = game.Cake.Portrait(1000);
        game.Dish.PutOn(Room);
        game.Dish.MoveTo(0, plate, 0.5f);
        game.Dish.ScaleTo(larger, 0.5f);
        cake = new(game.Dish, game.Cake.Position.X, game.Cake.Position.Y, 62, order: 3) { Crumb = Palette.Crust };
        _ = new Image(cake, look, width: 1000);
        game.Cake.IsVisible = false;
        darkness = new(Room, Pictures.Night, 0, -60, 3840, order: Dark) { Opacity = 0, LetsPressesThrough = true };
        candles = [.. Enumerable.Range(0, 9).Select(Stand)];
        // They go out in the order of the candles. The flame in the hand isn't among them, so it
        // doesn't count.
        flames = new(candles.Select(static candle => new Flame(candle)));
        light = new(Room, IcedCake.Candles[0], 0, 0, IcedCake.Candles[0].WidthIn(220), order: Dark + 4) { IsVisible = false, LetsPressesThrough = true };
        _ = new Image(light, Pictures.Candlelight, 0, 100, 760, order: -1) { LetsPressesThrough = true, Opacity = 0.55f };
        _ = new Flame(light);
    }

    public Thing Room { get; }
    public override bool IsOver => flames.Count == 0;
    protected override Vector2[] Way => [Vector2.Zero, .. Hidden.Select(friend => eyes[friend].Place)];
    IEnumerable<Character> Hidden => eyes.Keys.Where(friend => friend != caught);
    protected override void Rest() => light.IsVisible = false;
    /// <summary>
    /// Needs at least one friend who isn't caught, or there is nobody to return.
    /// </summary>
    protected override Character Next(Game party) => Hidden.MinBy(friend => Vector2.Distance(friend.Place, light.Place))!;

    /// <summary>Who is there?</summary>
    protected override bool Lead(Vector2 finger)
    {
        const float bright = 230;
        (light.Position, light.IsVisible) = (finger, true);
        return Hidden.Any(friend => Vector2.Distance(friend.Place, finger) < bright);
    }

    /// <summary>They stand in a bow before the cake.</summary>
    Image Stand(int number)
    {
        // As 4 and 9 share no factor, each number from 0 to 8 gets its own place: 0, 1, 2 give -1,
        // 0, 1, so left end, middle, right end. The flames go out in this scattered order too.
        var side = (number * 4 % 9 - 4) / 4f;        // not from left to right
        var picture = IcedCake.Candles.InTurn(number);
        var candle = new Image(Room, picture, 560 * side, -385 + 110 * side * side, picture.WidthIn(165), order: Dark + 1) { LetsPressesThrough = true };
        _ = new Image(candle, Pictures.CandleFoot, 8, 6 - candle.Height / 2, 108, order: -1) { LetsPressesThrough = true };
        return candle;
    }

    /// <summary>Click!</summary>
    public async Task Begin(Character[] friends)
    {
        game.Play(Effects.Click);
        darkness.FadeTo(1, 0.3f);
        await After(0.3f);
        // Friend number n takes spot n, so there may be no more friends than spots.
        foreach (var (number, friend) in friends.Index())
        {
            friend.PutOn(Room);
            friend.IsOnItsFeet = false;
            friend.Scale = Vector2.One;
            eyes[friend] = new(Room, Pictures.Eyes, width: 150, order: Dark + 1) { LetsPressesThrough = true };
            Hide(friend, number);
        }
    }

    void Hide(Character friend, int spot)
    {
        places[friend] = spot;
        // Each spot needs a height. The friend is placed and turned first, because ToScene works
        // out the place of his eyes from that.
        var (x, y, _, turn) = spots[spot];
        (friend.Position, friend.Turn, friend.Order) = (new(x, y!.Value), turn, 1);
        (eyes[friend].Position, eyes[friend].Turn) = (friend.ToScene(0, 20), turn);
        Alongside(eyes[friend].PopUp());
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        // Taken before anything is awaited, so a second call can't get the same flame, and IsOver
        // may be true while the last friend still chews.
        if (!flames.TryDequeue(out var flame)) return;
        // A random free spot. His own and that of the friend just found are both still in places,
        // so he gets neither. One spot must be free, or MinBy throws.
        if (caught is { } before) Hide(before, Enumerable.Range(0, spots.Length).Where(spot => !places.ContainsValue(spot)).MinBy(_ => game.Loop.Random.Next()));
        caught = friend;
        glow?.Remove();
        glow = new(friend, Pictures.Candlelight, width: 620, order: -20) { LetsPressesThrough = true };
        (friend.Order, eyes[friend].IsVisible) = (Dark + 2, false);
        friend.Squash(0.1f);
        game.Play(Effects.Spray);
        // Once no piece of the cake is found for him, he chews all the same.
        if (cake.Uppermost(friend.Place) is { } top) await friend.Taste(cake.BiteOff(top));
        else await friend.Munch();
        Alongside(flame.GoOut());
        game.Play(Effects.WhooshOut, volume: 0.6f);
        // Shrinks with each flame: 8 left give about 0.96, none gives 0.6. The 9 must match the
        // number of candles.
        darkness.ScaleTo(0.6f + 0.4f * flames.Count / 9, 0.3f);
    }

    /// <summary>Lights on! Who has birthday wears every hat that he gets, and this one is the best: it is the cake.</summary>
    public async Task End(Character frog, params Character[] others)
    {
        foreach (var look in eyes.Values) look.IsVisible = true;
        // Puts the caught one back too, below the darkness again, at the spot where he was found.
        foreach (var friend in eyes.Keys) Hide(friend, places[friend]);
        light.Remove();
        glow?.Remove();
        game.Play(Effects.DrumRoll);
        await After(0.7f);
        foreach (var look in eyes.Values) look.Remove();
        cake.IsVisible = false;
        (game.Dish.Scale, game.Cake.IsVisible) = (new(1.15f), true);
        // Hide gathers the cake's parts into one thing, which LieOn then sets on the frog. So the
        // frog may join the cake only after it, or he would be gathered in as well.
        game.Cake.Hide();
        (frog.Turn, frog.Scale) = (0, Vector2.One);
        frog.PutOn(game.Cake, 0, 62);
        frog.Order = 0;                              // within its ribbon
        // Drops the hats he wears, and makes later ones land higher, above the cake.
        game.Hats.MakeRoom();
        game.Cake.LieOn(frog);
        // The first stands at -620, the second at 630.
        foreach (var (number, friend) in others.Index()) friend.ComeBack(game, 1250 * number - 620);
        darkness.FadeTo(0, 0.15f);
        foreach (var candle in candles) Alongside(new Flame(candle).PopUp());
        game.Play(Effects.Victory);
        foreach (var x in new[] { -500, 0, 500 }) game.Celebration.Burst(new(x, 200), 24);
    }

    /// <summary>Out of the hat box, behind whatever stands before it.</summary>
    public void SpringOut(Character frog)
    {
        const float wide = 470, high = -85;
        foreach (var candle in candles) candle.ScaleTo(0, 0.3f);
        // He leaves the cake before the dish vanishes, and takes his hat along. At 2 he stands
        // between the back of the box at 1 and its front at 3.
        frog.PutOn(game);
        frog.Order = 2;
        game.Dish.IsVisible = false;
        Image[] box = [new(game, Pictures.HatBoxBack, 0, high, wide, order: 1), new(game, Pictures.HatBoxFront, 0, high, wide, order: 3)];
        foreach (var half in box) Alongside(half.PopUp());
        game.Play(Effects.Boing);
        frog.ScaleTo(0.8f, 0.4f);
        frog.JumpTo(new(0, 105), 60, 0.4f);
    }
}
