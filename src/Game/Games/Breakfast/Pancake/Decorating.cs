namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Six trays full of good things. What is on the pancakes can go into the bin again.</summary>
sealed class Decorating : Panel
{
    readonly Thing Plate;
    readonly PancakeStack Pancakes;
    readonly Tabs Tabs;
    readonly Dictionary<Category, Tab> Bars = [];
    readonly Bin Bin;
    readonly Image DoneButton, ReplayButton;
    readonly HashSet<Category> Used = [];
    readonly StoredValues Stored;

    public Decorating(PancakeGame game) : base(game)
    {
        (Plate, Pancakes, Stored) = (game.Plate, game.Pancakes, game.App.Backstage.Stored);
        Bin = new(this, -1300, -330);
        Tabs = new(this);
        foreach (var category in Category.All)
            Bars[category] = Tabs.Add(category.Icon, [.. category.Choices.Select(choice => choice.Choice)], locked: 2);
        DoneButton = new(this, Interface.ButtonYes, 660, -420, 190, Layers.Controls) { Scale = Vector2.Zero };
        ReplayButton = new(this, Interface.ButtonReplay, -860, -450, 105, Layers.Controls) { Scale = Vector2.Zero };
    }

    protected override async Task Steps()
    {
        foreach (var category in Category.All) Forget(category);
        Alongside(Game.Pipkin.SlideTo(x: -740));
        Plate.PutOn(this);
        Alongside(Plate.ScaleTo(1));
        Alongside(Plate.MoveTo(0, -250));
        Alongside(Bin.SlideTo(x: -780));
        foreach (var (category, bar) in Bars)
            Allow(OneOf(bar.Tray.Choices).Pressed().Saying(Voices.DecorateIt), choice => Serve(category, choice));
        await Tabs.Show();
        Allow(OneOf(Pancakes.Toppings).DroppedOn(Bin).TakesBack(), TakeOff);
        await Until(() => Used.Count == 5);
        Alongside(DoneButton.ScaleTo(1, 0.6f, ease: Ease.Bounce));
        await DoneButton.Pressed();
        await CloseOffers();
        await Present();
    }

    async Task Serve(Category category, TrayChoice taken)
    {
        if (!await taken.Unlock(Game.App)) return;
        Used.Add(category == Category.DoubleTopping ? Category.SingleTopping : category);
        var topping = Pancakes.Put(category, category.Choices[taken.Index]);
        Remember(category);
        await (category == Category.Syrup ? Pour(taken, topping) : Fall(topping));
        Game.Celebration.Burst(topping.Place, 10);
    }

    async Task Pour(TrayChoice bottle, Topping syrup)
    {
        syrup.IsVisible = false;
        var pouring = new Image(this, bottle.Picture, width: bottle.Width) { Position = bottle.Place, IsOnTop = true };
        var mouth = new Vector2(0, 0.74f * pouring.Extent.Y);
        await pouring.Reach(syrup.Place + new Vector2(0, 220), with: mouth, turn: 115, seconds: 0.6f);
        Game.Play(Effects.PourThick);
        var stream = new Trickle(Plate, syrup.Decoration.Liquid!, Plate.ToLocal(pouring.ToScene(mouth)), () => Plate.ToLocal(syrup.Place).Y);
        await Until(() => stream.HasLanded);
        (syrup.IsVisible, syrup.Scale) = (true, new(0.1f));
        await syrup.ScaleTo(1, 1.1f);
        stream.Runs = false;
        await Until(() => stream.IsOver);
        stream.Remove();
        await pouring.TurnTo(0, 0.3f);
        await pouring.FadeTo(0, 0.3f);
        pouring.Remove();
    }

    async Task Fall(Topping topping)
    {
        var place = topping.Position;
        topping.Position += new Vector2(0, 500);
        await topping.MoveTo(place, 0.45f, ease: Ease.In);
        Game.Play(Effects.DropSoft);
        await topping.Squash(0.2f);
    }

    async Task TakeOff(Topping topping)
    {
        Pancakes.Forget(topping);
        Forget(topping.Category);
        await Bin.Swallow(topping);
    }

    /// <summary>The stored keys tell what is on the pancakes.</summary>
    void Remember(Category category)
    {
        foreach (var (name, value) in category.Keys) Stored.Ints.Set(name, value);
        if (category == Category.SingleTopping) Forget(Category.DoubleTopping);
        if (category == Category.DoubleTopping) Forget(Category.SingleTopping);
        Bars[category].IsUsed = true;
    }

    void Forget(Category category)
    {
        foreach (var (name, _) in category.Keys) Stored.Ints.Delete(name);
        Bars[category].IsUsed = false;
    }

    async Task Present()
    {
        Alongside(DoneButton.ScaleTo(0, 0.3f));
        Alongside(Tabs.Hide());
        await Bin.SlideTo(x: -1500);
        Alongside(Plate.MoveTo(0, -200));
        await Plate.ScaleTo(1.2f);
        Alongside(ReplayButton.ScaleTo(1, 0.6f, ease: Ease.Bounce));
        Allow(ReplayButton.Pressed().Leaves(), () => Game.App.Open(Game.App.Playing!.Scene));
        await Next();
    }
}
