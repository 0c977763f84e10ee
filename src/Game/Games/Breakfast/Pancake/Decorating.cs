namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Six trays full of good things. What is on the pancakes can go into the bin again.</summary>
sealed class Decorating(PancakeGame game) : Panel<PancakeGame>(game)
{
    protected override async Task Steps()
    {
        Dictionary<Category, Tab> bars = [];
        var bin = new Bin(this, -610, -330);
        var tabs = new Tabs(this, Pans.Pancakes);
        foreach (var category in Category.All)
            bars[category] = tabs.Add(category.Icon, category.Choices, choice => Put(category, choice), locked: 2);
        ComeLater(bin);
        foreach (var category in Category.All) Forget(category);
        Serve(0, -310);
        Stand(pipkin: -740);
        Alongside(bin.Enter());
        Allow(bin.Pressed().TakesBack(), bin.Snap);
        Allow(OneOf(Game.Pancakes.Toppings).DroppedOn(bin).TakesBack(), TakeOff);
        await tabs.Decorate(kinds: 5);
        OfferAnother();
        await Next(withCamera: true);

        async Task Put(Category category, TrayChoice taken)
        {
            Alongside(Game.Pancakes.MakeRoom(category, bin));
            var topping = Game.Pancakes.Put(category, taken.Index, taken.Dropped);
            Remember(category);
            if (category == Category.Syrup) await taken.PourOnto(topping, Sauce.Sweet[taken.Index].Liquid);
            else await Fall(topping);
            Game.Celebration.Burst(topping.Place, 10);
            Alongside(Game.Beggar.Miss(this, topping.Place));
        }

        async Task TakeOff(Topping topping)
        {
            Game.Pancakes.Forget(topping);
            Forget(topping.Category);
            await bin.Swallow(topping);
        }

        // The stored keys tell what is on the pancakes.
        void Remember(Category category)
        {
            foreach (var (name, value) in category.Keys) Game.Stored.Set(name, value);
            if (category == Category.SingleTopping) Forget(Category.DoubleTopping);
            if (category == Category.DoubleTopping) Forget(Category.SingleTopping);
        }

        void Forget(Category category)
        {
            foreach (var (name, _) in category.Keys) Game.Stored.Delete(name);
            bars[category].IsUsed = false;
        }
    }

    async Task Fall(Topping topping)
    {
        var place = topping.Position;
        topping.Position += new Vector2(0, 500);
        await topping.MoveTo(place, 0.45f, ease: Ease.In);
        Play(Effects.DropSoft);
        await topping.Squash(0.2f);
    }
}
