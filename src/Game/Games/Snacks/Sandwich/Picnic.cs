namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>
/// A sandwich as long as a train, and what sits in it between lettuce and cheese are friends. Ants carry it through the grass, quicker with each bite, until it is their turn
/// to sit.
/// </summary>
sealed class Picnic : Thing
{
    const float Long = 1790, Floor = -160, Roof = 296, Seat = -30, Apart = 445, Size = 1, High = 330;
    const float Ground = -440, Pace = 130, Meadow = 2300;
    const float Flat = 165;                          // so far the upper slice comes down
    const float Aloft = 190, Under = -345;           // how high friends carry it, and where they are then
    /// <summary>One before everybody, between the friends, and two smaller ones behind them.</summary>
    static readonly (float X, float Size)[] places = [(0, 1.3f), (-775, 0.7f), (775, 0.7f)];
    readonly Thing load, lid;                        // all that is carried, and what is pressed down
    readonly List<Character> riders = [];
    readonly Image loaf;
    readonly Image[] ants, grass;
    float way, haste = 1;
    float goal, pressed, flat;                       // from 0 to 1: where the finger is, the lid, and what is below it
    bool isSqueezed;
    bool areSwapped;                                 // once friends carry it
    float lift;
    Picture squirt = Pictures.CheeseSquirt;

    public Picnic(Game game) : base(game)
    {
        (IsVisible, IsFixed) = (false, true);
        load = new(this);
        _ = new Image(load, Pictures.LongSlice, 0, Floor - 95, Long, order: 4);
        lid = new(load, order: 5);
        loaf = new(lid, Pictures.LongLoaf, 0, Roof, Long);
        ants = [.. Enumerable.Range(0, 6).Select(i => new Image(this, Pictures.Ant, 300 * (i - 2.5f), Ground, 215, order: 5))];
        grass = [.. Enumerable.Range(0, 9).Select(i => new Image(this, Pictures.Clover, width: 120 + 30 * (i % 3), order: i % 2 == 0 ? -5 : 7) { LetsPressesThrough = true })];
    }

    /// <summary>What lies beside the friends, and may be eaten.</summary>
    public Thing[] Heaps { get; private set; } = [];
    /// <summary>A friend, in it or under it.</summary>
    Vector2 Squashed => Size * new Vector2(1 + 0.28f * pressed, 1 - 0.42f * pressed);

    /// <summary>All that the child has laid on its bread, and more of the same.</summary>
    public void Load(Stack sandwich, Palette cheese)
    {
        squirt = Pictures.CheeseSquirt.Recoloured(Palette.Honey, cheese);
        var (low, high) = (sandwich.Layers[0], sandwich.Layers[^1]);
        Image[] filling = [.. sandwich.Children.OfType<Image>().Where(part => part is not Shadow && part != low && part != high && part.IsVisible)];
        var (bottom, top) = (filling.Min(static part => part.Position.Y - part.Height / 2), filling.Max(static part => part.Position.Y + part.Height / 2));
        Heaps = [.. places.Select(place =>
        {
            var heap = new Thing(load, place.X, Floor - 20, order: 2) { Scale = new(place.Size, (place.X == 0 ? 1 : 0.8f) * High / (top - bottom)) };
            foreach (var part in filling) _ = new Image(heap, part.Picture, part.Position.X, part.Position.Y - bottom, part.Width, part.Order);
            return heap;
        })];
    }

    /// <summary>Between the slices there is room for two.</summary>
    public async Task TakeOn(Character friend, int side)
    {
        await friend.GetOn(load, new(side * Apart, Seat), Size, order: 3);
        riders.Add(friend);
        Play(Effects.ButterPlop);
        loaf.Hop(40, 0.3f);
        friend.Cheer();
    }

    /// <summary>So much less to carry.</summary>
    public void Hurry()
    {
        haste = MathF.Min(4, haste + 0.25f);
        loaf.Hop(24, 0.3f);
    }

    /// <summary>So far it is pressed together, from 0 to 1. True if it has just become flat.</summary>
    public bool Squeeze(float part)
    {
        const float flat = 0.75f, free = 0.4f;
        goal = Math.Clamp(part, 0, 1);
        if (isSqueezed || goal < flat)
        {
            isSqueezed &= goal > free;
            return false;
        }
        return isSqueezed = true;
    }

    /// <summary>Cheese squirts out, also if somebody has only tapped on it.</summary>
    public void Spurt()
    {
        pressed = MathF.Max(pressed, 0.7f);
        Play(Effects.RudeLittle, speed: 0.8f + 0.15f * haste);
        Squirt();
    }

    /// <summary>All that is between the slices is as high as there is room.</summary>
    void Flatten()
    {
        const float up = 85;                         // so that surprised faces are seen
        lid.Position = new(0, -Flat * pressed);
        foreach (var heap in Heaps) heap.Scale *= new Vector2(1, (1 - 0.5f * pressed) / (1 - 0.5f * flat));
        foreach (var friend in riders)
        {
            friend.Resize(Squashed);
            friend.Position += new Vector2(0, up * (pressed - flat));
        }
        flat = pressed;
    }

    /// <summary>Whoever has eaten all that is strong now, and ants are tired: they take the seats, and friends carry them on their heads.</summary>
    public async Task Swap(Ladybird ladybird)
    {
        const float seat = -66;
        await Until(() => flat == 0);
        areSwapped = true;
        foreach (var heap in Heaps) heap.IsVisible = false;      // all of it is eaten, and no finger finds any
        Play(Effects.Whistle);
        Alongside(ladybird.LandOn(loaf, 0, 155));
        lid.MoveTo(0, -214, 0.5f);
        foreach (var friend in riders) Alongside(friend.GetOn(this, new(friend.Position.X, Under), Size, order: -1));
        await InARow(ants, 0.1f, async ant =>
        {
            ant.PutOn(load);
            ant.Order = 3;
            ant.ScaleTo(0.92f, 0.4f);
            await ant.JumpTo(new(ant.Position.X, seat), 160, 0.4f);
            Play(Effects.Giggle, speed: 1.6f);
        });
        Play(Effects.Boing);
        Play(Effects.Whee, speed: 1.4f);
        lid.Hop(230, 0.6f);
        foreach (var (i, ant) in ants.Index()) ant.Hop(190 * (0.75f + 0.2f * (i % 2)), 0.55f);
        await After(0.6f);
    }

    /// <summary>On their heads lies this now, with guests on its top.</summary>
    /// <param name="first">Sits in their middle.</param>
    public Thing Carry(Thing sandwich, Picture first, Picture others)
    {
        const int guests = 5;
        const float foot = -325, sunk = 11;
        var food = sandwich.Children.OfType<Image>().First();
        foreach (var part in load.Children) part.IsVisible = false;
        sandwich.PutOn(load, 0, foot + food.Height / 2);
        for (var i = 0; i < guests; i++)
        {
            var guest = new Image(sandwich, i == guests / 2 ? first : others, 290 * (i - guests / 2), width: 150, order: 2);
            guest.Position += new Vector2(0, (food.Height + guest.Height) / 2 - sunk);
        }
        foreach (var friend in riders) friend.Hop(60);
        Play(Effects.DropPlate);
        return sandwich;
    }

    void Squirt()
    {
        foreach (var side in (int[])[-1, 1])
        {
            var cheese = new Image(load, squirt, side * 420, Floor + 40, 1000, order: 1) { Scale = new(0.5f), LetsPressesThrough = true };
            cheese.ScaleTo(1, 0.2f, ease: Ease.Back);
            Alongside(cheese.FadeTo(0, 0.3f, delay: 0.8f).AndGone());
        }
    }

    protected override void Advance(float seconds)
    {
        haste = float.Lerp(haste, 1, Ease.Follow(0.25f * seconds));
        way += haste * seconds;
        for (var i = 0; i < grass.Length; i++)
        {
            var (isNear, blade) = (grass[i].Order > 0, grass[i]);
            blade.Position = new(MathF.IEEERemainder(i * Meadow / grass.Length + Pace * (isNear ? 1.6f : 1) * way, Meadow), isNear ? -500 : Ground + 25);
        }
        load.Turn = 0.5f * MathF.Sin(3.5f * way);
        pressed += Math.Clamp(goal - pressed, -5 * seconds, 9 * seconds);
        if (areSwapped)
        {
            lift = float.Lerp(lift, Aloft, Ease.Follow(8 * seconds));
            load.Position = new(0, lift + 9 * MathF.Abs(MathF.Sin(7 * way)));
            return;
        }
        for (var i = 0; i < ants.Length; i++) ants[i].Position = ants[i].Position with { Y = Ground + 16 * MathF.Abs(MathF.Sin(7 * way + 1.3f * i)) };
        load.Position = new(0, 5 * MathF.Sin(14 * way));
        if (pressed != flat) Flatten();
    }
}
