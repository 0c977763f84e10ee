namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A merging puzzle: one table for each of its sets. Who leaves after the first begins with the second next time.</summary>
/// <param name="tray">On which the finished dishes are served, with a few snacks before them.</param>
public abstract class MergeGame(App app, Picture backdrop, Faces guest, Picture tray) : Game(app, backdrop, guest, tray, 1000)
{
    /// <summary>Low enough to hide nobody behind it.</summary>
    static readonly Spray steaming = Sprays.Steam with { Width = (40, 100), Life = (0.5f, 0.9f), Speed = (70, 130), Rate = 5 };
    Item[] snacks = [];
    int samples;                                     // of what waits for the party

    protected internal abstract MergeSet[] Sets { get; }
    /// <summary>Under which the stored values know which set is next. Some games share it.</summary>
    protected virtual string? Key => null;
    protected sealed override Panel[] LayTables()
    {
        var first = Key is null ? 0 : Stored.Choice(Key, Sets.Length);
        return [.. Enumerable.Range(first, Sets.Length - first).Select(set => Lay(set, isFirst: set == first))];
    }
    /// <summary>The table of this set, with the game's own way to bring twins together.</summary>
    internal abstract MergePuzzle Lay(int set, bool isFirst);

    /// <summary>How two equal things become one: the first is it, and the other is gone after this.</summary>
    protected internal virtual Task Meet(MergePiece piece, MergePiece twin) => twin.ScaleTo(0, 0.15f);
    /// <summary>What somebody does who has just risen.</summary>
    protected internal virtual void Rise(MergePiece piece) => piece.Squash(0.25f);
    /// <summary>How far from the middle they stand.</summary>
    protected virtual float Apart(int set) => View.Back > 0 ? 540 : 680;         // up there are the buttons
    /// <summary>How much further in than Pipkin the guest stands.</summary>
    protected virtual float Aside => 30;
    /// <summary>Where Pipkin and the guest are, at each table.</summary>
    protected internal virtual Task Come(int set, bool isFirst)
    {
        var x = Apart(set);
        (Pipkin.Position, Guest.Position) = (Pipkin.Position with { X = -x }, Guest.Position with { X = x - Aside });
        return isFirst ? Guest.Enter() : Task.CompletedTask;
    }
    /// <summary>How a thing feels when it is taken.</summary>
    protected internal virtual void Take(MergePiece piece) { }
    /// <summary>How a thing moves under the finger.</summary>
    protected internal virtual void Carry(MergePiece piece) { }
    /// <summary>Where the finished dishes stand on the tray, and how wide each may be. The first has it to itself for a while.</summary>
    protected virtual (float X, float Y, float Room)[] Places => [(0, 26, 480)];
    /// <summary>What lies beside them, as far as it has come.</summary>
    protected IReadOnlyList<Item> Treats => snacks;
    /// <summary>The same, and where.</summary>
    protected abstract (Picture Look, float X, float Y, float Room)[] Snacks { get; }
    /// <summary>What one of the finished dishes stands in, if it can't stand alone.</summary>
    protected virtual void Support(Item dish) { }
    /// <summary>What the child has made opens the way to the next set, and goes along. There is nothing to eat before the last one.</summary>
    protected internal virtual Task SetOut(Item dish) => Task.CompletedTask;
    /// <summary>What happens when the tray has come.</summary>
    protected internal virtual Task Unveil() => Task.CompletedTask;

    internal void Done(int set)
    {
        if (Key is not null) Stored.Set(Key, (set + 1) % Sets.Length);
    }

    /// <param name="isFull">A new dish comes with everything beside it. Else what was eaten stays eaten.</param>
    internal void Show(int last, bool isFull = false)
    {
        var eaten = isFull ? [] : Array.ConvertAll(snacks, static snack => snack is { IsVisible: false } or { Parent: Bites { IsVisible: false } });
        foreach (var old in Dish.Children.Where(static thing => thing is (Image or Bites) and not Shadow).ToArray()) old.Remove();
        foreach (var (set, (x, y, room)) in Sets.Zip(last == 0 ? [(0, Places[0].Y, 480)] : Places))
        {
            var dish = PutThere(set.Dish, x, y, room, order: 2);
            Support(dish);
        }
        snacks = last < Sets.Length - 1 ? [] : Array.ConvertAll(Snacks, PutThere);
        foreach (var (snack, isEaten) in snacks.Zip(eaten)) snack.IsVisible = !isEaten;
    }

    /// <summary>Friends taste what lies beside it: each the one to whom the finger leads it, or they take turns. What the child has made waits for the party, and hops.</summary>
    internal void Feed()
    {
        var (food, turn) = (new Nibbling(Dish, snacks, Crumb), 0);
        Allow(OneOf(Dish.Children.OfType<Item>()).Pressed().TakesBack(), Tease);
        Allow(Dish.Pressed().TakesBack(), () =>
        {
            Dish.Squash(0.04f);
            Alongside(Give(Loop.Pointer.Place));
        });

        async Task Give(Vector2 place)
        {
            await Until(() => !Loop.Pointer.IsDown);
            await food.Give(Array.Find(Friends, friend => friend.Covers(Loop.Pointer.Place)) ?? Friends[turn++ % Friends.Length], place);
        }
    }

    /// <summary>Nobody bites into what the child has made before the party. But at each touch it throws somebody a sample, and the others laugh.</summary>
    protected virtual void Tease(Item dish)
    {
        Play(Effects.Boing);
        foreach (var friend in Friends) friend.Cheer();
        dish.Squash(0.2f);
        dish.Hop(90);
        var look = Sample(dish, samples);
        var sample = new Image(this, look, dish.Place.X, dish.Place.Y, look.WidthIn(200)) { LetsPressesThrough = true };
        Alongside(Eat(Friends[samples++ % Friends.Length]));

        async Task Eat(Character friend)
        {
            await friend.Swallow(sample);            // before all that lies between them
            await friend.Munch();
        }
    }

    /// <summary>What it throws: more of what lies beside it.</summary>
    /// <param name="number">From 0.</param>
    protected virtual Picture Sample(Item dish, int number) => Snacks[number % Snacks.Length].Look;

    /// <summary>Something great for after that. Wherever somebody bites into it, its filling comes out.</summary>
    /// <param name="ground">On which it stands.</param>
    protected Thing Serve(Thing place, Picture food, Picture filling, float x, float ground, float width, int order, bool isWarm = false)
    {
        var high = width * food.Size.Y / food.Size.X;
        var dish = new Thing(place, x, ground + high / 2, order);
        _ = new Image(dish, food, width: width);
        _ = new Image(new Crop(dish, 0, 0, width, high, order: -1), filling, width: width) { LetsPressesThrough = true };
        if (isWarm) _ = new Particles(dish, steaming with { Area = new(0.35f * width, 10) }, 0, 0.3f * high, order: 2) { Flows = true };
        return dish;
    }

    /// <summary>They lie there as soon as the party begins.</summary>
    protected void Lay()
    {
        foreach (var old in snacks) old.Remove();
        snacks = Array.ConvertAll(Snacks, PutThere);
    }

    Item PutThere((Picture Look, float X, float Y, float Room) snack) => PutThere(snack.Look, snack.X, snack.Y, snack.Room, order: 20 - (int)snack.Y / 10);

    Item PutThere(Picture food, float x, float y, float room, int order)
    {
        var item = new Item(Dish, food, x, 0, food.WidthIn(room, 1.25f * room), order);
        item.StandOn(y);
        return item;
    }
}
