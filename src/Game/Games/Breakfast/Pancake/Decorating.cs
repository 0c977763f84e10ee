namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Six trays full of good things. What is on the pancakes can go into the bin again.</summary>
sealed class Decorating(PancakeGame game) : Panel<PancakeGame>(game)
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Teal, Palette.Butter, Palette.Leaf];
    static readonly TabsLook smallPancakes = new(Pictures.RoundPancake, 150, new(786, 0), new(1200, 0),
        [.. Enumerable.Range(0, 6).Select(static i => new Vector2(i % 2 == 0 ? -84 : 84, 330 - 172 * (i / 2)))], Pans) { Icon = 96 };

    /// <summary>Whoever practises tossing has many, and in each lies something to choose from.</summary>
    static TrayLook Pans(int count)
    {
        const float wide = 186;
        Vector2[] places = [.. TrayLook.Row(count, wide).Select(static (place, i) => place with { Y = i % 2 == 0 ? 0 : 16 })];
        var picture = new Collage($"{count} pans", new(count * wide, 390),
            [.. places.Select(static (place, i) => (Pictures.HangingPan.Recoloured(Palette.Coral, colours[i % colours.Length]), place.X, place.Y + 45, wide - 2))]);
        return new(picture, picture.Size.X, new(0, 425), new(0, 900), Size: 112, places) { Noise = Effects.GlassRing };
    }

    protected override async Task Steps()
    {
        Dictionary<Category, Tab> bars = [];
        var bin = new Bin(this, -610, -330);
        var tabs = new Tabs(this, smallPancakes);
        foreach (var category in Category.All)
            bars[category] = tabs.Add(category.Icon, category.Choices, choice => Put(category, choice), locked: 2);
        ComeLater(bin);
        foreach (var category in Category.All) Forget(category);
        Serve(0, -310);
        Stand(pipkin: -740);
        Alongside(bin.Enter());
        Allow(bin.Pressed().TakesBack(), Clear);
        Allow(OneOf(Game.Pancakes.Toppings).DroppedOn(bin).TakesBack(), topping => TakeOff(topping, bin.Swallow));
        Allow(OneOf(Game.Pancakes.Toppings).DroppedOn(Game.Beggar).TakesBack(), topping => TakeOff(topping, Game.Beggar.Eat));
        Allow(Game.Beggar.Pressed().TakesBack(), () => Game.Beggar.Hop(60));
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

        // Touched, it takes what lies on top.
        Task Clear()
        {
            if (Game.Pancakes.Toppings.MaxBy(static topping => topping.Order) is not { } top) return bin.Snap();
            Forget(top.Category);
            return Game.Pancakes.ThrowAway(top, bin);
        }

        Task TakeOff(Topping topping, Func<Thing, Task> swallow)
        {
            Game.Pancakes.Forget(topping);
            Forget(topping.Category);
            return swallow(topping);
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
