namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Six trays full of good things. What is on the pancakes can go into the bin again.</summary>
sealed class Decorating : Panel<PancakeGame>
{
    readonly Tabs Tabs;
    readonly Dictionary<Category, Tab> Bars = [];
    readonly Bin Bin;

    public Decorating(PancakeGame game) : base(game)
    {
        Bin = new(this, -610, -330);
        Tabs = new(this, Pans.Pancakes);
        foreach (var category in Category.All)
            Bars[category] = Tabs.Add(category.Icon, category.Choices, choice => Put(category, choice), locked: 2);
        ComeLater(Bin);
    }

    protected override async Task Steps()
    {
        foreach (var category in Category.All) Forget(category);
        Serve(0, -310);
        Stand(pipkin: -740);
        Alongside(Bin.Enter());
        Allow(Bin.Pressed().TakesBack(), Bin.Snap);
        Allow(OneOf(Game.Pancakes.Toppings).DroppedOn(Bin).TakesBack(), TakeOff);
        await Tabs.Decorate(kinds: 5);
        OfferAnother();
        await Next(withCamera: true);
    }

    async Task Put(Category category, TrayChoice taken)
    {
        var topping = Game.Pancakes.Put(category, taken.Index, taken.Dropped);
        Remember(category);
        if (category == Category.Syrup) await taken.PourOnto(topping, Sauce.Sweet[taken.Index].Liquid);
        else await Fall(topping);
        Game.Celebration.Burst(topping.Place, 10);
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
        Game.Pancakes.Forget(topping);
        Forget(topping.Category);
        await Bin.Swallow(topping);
    }

    /// <summary>The stored keys tell what is on the pancakes.</summary>
    void Remember(Category category)
    {
        foreach (var (name, value) in category.Keys) Game.Stored.Set(name, value);
        if (category == Category.SingleTopping) Forget(Category.DoubleTopping);
        if (category == Category.DoubleTopping) Forget(Category.SingleTopping);
    }

    void Forget(Category category)
    {
        foreach (var (name, _) in category.Keys) Game.Stored.Delete(name);
        Bars[category].IsUsed = false;
    }
}
