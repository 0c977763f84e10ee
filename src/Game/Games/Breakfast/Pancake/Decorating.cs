namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// The pancakes are a mountain, and a goods train stops at its foot. All on it is for the peak, and flies up there, now and then with a sheep. What the child takes
/// off again goes into the bin, and what has to make room falls right into the piglet's mouth.
/// </summary>
sealed class Decorating(PancakeGame game) : Panel<PancakeGame>(game)
{
    static readonly TabsLook smallPancakes = new(Pictures.RoundPancake, 122, new(600, 0), new(600, 900),
        [.. TrayLook.Row(5, 118, y: 462)], Train) { Icon = 80 };
    int thrown;

    static TrayLook Train(int count)
    {
        const float wide = 206, load = 105;
        var places = TrayLook.Row(count, wide, y: load - 107);
        var picture = new Collage($"{count} wagons", new(count * wide, 430), [.. places.Select(static place => (Pictures.Wagon, place.X, place.Y - load, wide))]);
        return new(picture, picture.Size.X, new(-60, -325), new(1700, -325), Size: 150, places)
            { Gone = new(-1700, -325), Noise = Effects.Kettle, IsPlayed = true, Corner = new(count * wide / 2 + 50, 0) };
    }

    /// <summary>So low that there is room for a peak.</summary>
    protected internal override View View { get; } = new(-292, new(1.65f), 0.96f);

    /// <summary>Paler than anything that tastes good.</summary>
    static Drawing Away(Drawing bin) => bin.Recoloured(Palette.Leaf, Palette.Shell);

    protected override async Task Steps()
    {
        var (bars, toppings) = (new Dictionary<Category, Tab>(), Game.Pancakes.Toppings);
        var bin = new Bin(this, -892, -305, 120) { Looks = (Away(Appliances.DustbinClosed), Away(Appliances.DustbinOpen)), Order = Layers.Controls };        // in no photo
        var tabs = new Tabs(this, smallPancakes);
        foreach (var category in Category.All[..4]) bars[category] = tabs.Add(category.Icon, category.Choices, choice => Put(category, choice), locked: 2);
        // Either one or the other: an arrow leads from shelf to shelf.
        var upright = Category.All[4..];
        var last = tabs.Add(upright[0].Icon, upright.Select(static category => category.Choices),
            choice => Put(upright.First(category => category.Choices.Contains(choice.Picture)), choice));
        foreach (var category in upright) bars[category] = last;
        foreach (var shelf in last.Trays) shelf.Lock(last: 2);
        ComeLater(bin);
        foreach (var category in Category.All) Forget(category);
        (Game.Beggar.IsVisible, Game.Guest.IsVisible) = (false, true);
        Game.Open();
        Stand(pipkin: -690, guest: 690);
        Dish.PutOn(this, -20, -160);
        (Dish.IsVisible, Dish.Scale) = (true, new(1.25f));
        Alongside(bin.Enter());
        Allow(bin.Pressed().TakesBack(), () => toppings.Count == 0 ? bin.Snap() : Hop(TakeOff(toppings[^1]), bin.Place + new Vector2(0, 150), bin.Swallow));
        Allow(OneOf(toppings).DroppedOn(bin).TakesBack(), topping => bin.Swallow(TakeOff(topping)));
        Allow(OneOf(toppings).DroppedOn(Game.Guest).TakesBack(), topping => Eat(TakeOff(topping)));
        await tabs.Decorate(kinds: 5);
        OfferAnother();
        await Next(withCamera: true);

        async Task Put(Category category, TrayChoice taken)
        {
            var old = toppings.Find(category.Replaces);
            if (old is not null) TakeOff(old);
            foreach (var (name, value) in category.Keys) Game.Stored.Set(name, value);
            bars[category].IsUsed = true;
            var topping = Game.Pancakes.Put(category, taken.Index, taken.Dropped);
            if (category == Category.Syrup) await taken.PourOnto(topping, Sauce.Sweet[taken.Index].Liquid, height: 170);
            else await Shoot(topping, taken.Start);
            Game.Celebration.Burst(topping.Place, 10);
            Game.Guest.Squash(0.06f);
            if (old is not null) Alongside(category == Category.Syrup ? RunOff(old) : Hop(old, Game.Guest.Mouth, Eat));         // there is room for but one of them
        }

        // Down behind the pancakes: what lies on it stays to be seen.
        async Task RunOff(Topping old)
        {
            old.Order = -1;
            old.FadeTo(0, 0.5f);
            await old.SlideTo(old.Position.X, 0.5f);
            old.Remove();
        }

        Task Eat(Thing old)
        {
            old.Remove();
            return Game.Guest.Munch();
        }

        Topping TakeOff(Topping topping)
        {
            toppings.Remove(topping);
            Forget(topping.Category);
            return topping;
        }

        // The stored keys tell what is on the pancakes.
        void Forget(Category category)
        {
            foreach (var (name, _) in category.Keys) Game.Stored.Delete(name);
            bars[category].IsUsed = false;
        }

        // High up, as everything here.
        async Task Hop(Topping old, Vector2 place, Func<Thing, Task> swallow)
        {
            old.LetsPressesThrough = true;
            var leap = new Thing(Game.Pancakes);
            old.PutOn(leap);                         // whatever still moves it goes on
            leap.PutOn(this);                        // who leaves the table meanwhile doesn't take it along
            leap.IsOnTop = true;
            Play(Effects.Boing);
            await leap.JumpTo(leap.Position + place - old.Children[0].Place, 260, 0.6f);
            await swallow(leap);
        }
    }

    /// <summary>Up from its wagon, over and over, like all here, and down on the pancakes.</summary>
    async Task Shoot(Topping topping, Vector2 from)
    {
        var place = topping.Position;
        topping.Position = Game.Pancakes.ToLocal(from) - topping.Children[0].Position;
        Play(Effects.WhooshIn, speed: 1.4f);
        if (++thrown % 2 == 0) Alongside(ComeAlong(from));
        await topping.JumpTo(place, 330, 0.6f, turn: 360);
        Play(Effects.DropSoft);
        await topping.Squash(0.2f);
    }

    /// <summary>Somebody has forgotten to let go. The pancakes are a fine trampoline.</summary>
    async Task ComeAlong(Vector2 from)
    {
        var sheep = new Image(this, Pictures.Racer, width: 230, order: Layers.Above) { Position = ToLocal(from), LetsPressesThrough = true };
        Play(Effects.Whee, speed: 1.3f);
        await sheep.JumpTo(new(40, 190), 260, 0.6f, turn: 360);
        Play(Effects.Boing);
        Game.Pancakes.Squash(0.15f, 0.5f);
        Game.Guest.OpenMouth(0.8f);
        await sheep.JumpTo(new(thrown % 4 == 0 ? 1200 : -1200, 0), 330, 0.8f, turn: thrown % 4 == 0 ? -1080 : 1080).AndGone();
    }

    protected internal override void TidyUp() => Game.Shut();
}
