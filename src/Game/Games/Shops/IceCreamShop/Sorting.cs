/*
 * Plays three rounds, in the order set by Steps: rotten things are flung into the dustbin, then
 * fruit and then eggs are laid into their baskets, both by Fill, which tells the two apart by the
 * basket it is given. Churn, Hatch and Frighten run alongside, so the child need not wait for
 * them. Between calls, made numbers the scoops in the cart, scooped those in the waffle, and
 * hatched holds the chicks so far.
 */
namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// The whole market table, seen from above. What is rotten goes into the dustbin. Fresh fruit rings like glass, and hops into its basket as a finger plays on
/// it. Eggs are carried, carefully.
/// </summary>
sealed class Sorting : Panel<IceCreamShopGame>
{
    static readonly Spray stink = new(Pictures.Stink)
    {
        Width = (30, 76), Life = (0.9f, 1.5f), Speed = (50, 120), Spread = 50, Gravity = -50, Spin = 25, Area = new(30, 20), Opacity = 0.75f,
    };
    static readonly Picture[] scoops = [Sweets.IceCreamScoopVanilla, Sweets.IceCreamScoopStrawberry, Sweets.IceCreamScoopPistachio, Sweets.IceCreamScoopChocolate];
    /// <summary>
    /// Each takes the place in litter with the same index, so litter must be at least as long.
    /// </summary>
    static readonly Picture[] rotten =
        [Sweets.AppleRed, Pantry.EggWhiteCrack, Sweets.Banana, Sweets.Pear, Pantry.EggWhiteCrack, Sweets.Orange, Sweets.Strawberry, Pantry.EggWhiteCrack];
    // All over the table.
    static readonly (float X, float Foot)[] litter = [(-815, -90), (-565, -45), (-310, -95), (-60, -50), (-745, -420), (-470, -390), (-200, -430), (70, -380)];
    static readonly (float X, float Foot)[] spread = [(-790, -60), (-480, -95), (-170, -60), (-660, -430), (-300, -430)];
    // Each with the ice cream that is made of it.
    static readonly Dictionary<Picture, Picture> fruits = new()
    {
        [Sweets.AppleRed] = Sweets.IceCreamScoopStrawberry.Recoloured(Palette.Pink, Palette.Red), [Sweets.Orange] = Sweets.IceCreamScoopOrange,
        [Sweets.Pear] = Sweets.IceCreamScoopPistachio, [Sweets.Strawberry] = Sweets.IceCreamScoopStrawberry, [Sweets.Banana] = Sweets.IceCreamScoopLemon,
    };

    readonly Particles wisps;
    readonly Stinker[] stinkers;
    readonly Item[] fresh, eggs;
    readonly Vessel fruitBasket, eggBasket;
    readonly Image cart;                             // what it is all for
    readonly List<Item> hatched = [];
    int made, scooped;

    public Sorting(IceCreamShopGame game) : base(game)
    {
        wisps = new(this, stink, order: Layers.Controls - 1);
        stinkers = [.. rotten.Select((picture, i) => new Stinker(this, wisps, picture, litter[i].X, litter[i].Foot, 270))];
        // spread needs a place for each entry in fruits, now five.
        fresh = [.. fruits.Keys.Select((picture, i) => new Item(this, picture, spread[i].X, spread[i].Foot + 140, picture.WidthIn(320), order: 2))];
        eggs = [.. Enumerable.Range(0, 3).Select(i => new Item(this, Pantry.EggWhite, -760 + 330 * i, -70 - 170 * (i % 2), Pantry.EggWhite.WidthIn(310), order: 2))];
        fruitBasket = new(this, new(Pictures.WaffleBowlBack, Pictures.WaffleBowlFront), 440, -130, 780);
        eggBasket = new(this, Ware.Basket, 440, -130, 780);
        cart = new(this, Pictures.CartBack, 690, 190, 430, order: -1) { IsFixed = true, Scale = new(1.25f) };
        _ = new Image(cart, Pictures.CartFront, width: 430, order: 20) { IsFixed = true };
        // Leaves made at 4, so the first scoop from Churn begins the second row.
        for (; made < scoops.Length; made++) _ = new Image(cart, ScoopOf(made), PlaceOf(made).X, PlaceOf(made).Y, 120, order: 1);       // there are some already
        ComeLater([.. stinkers, .. fresh, .. eggs, fruitBasket, eggBasket]);
    }

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        Stand(pipkin: -380, guest: 120);
        Game.Guest.Faces = IceCreamShopGame.Trunkless;
        var knot = new Image(Game.Guest, Pictures.Knot, width: 330, order: 1) { LetsPressesThrough = true };      // it stinks
        Alongside(Game.Guest.Enter());
        Game.Dustbin.PutOn(this, Dustbin.Near, -130);
        Game.Dustbin.Scale = new(1.25f);
        await Game.Dustbin.Enter();
        await Enter(stinkers);
        Alongside(Game.Guest.Says("Throw it\naway!", Voices.ThrowItAway));
        // Quiet from the second thing on, as fewer are left than at the start. Churn is not
        // awaited, so the next can be thrown while a scoop still hops.
        await Each(stinkers, left => OneOf(left).Flung(new(150, 30)).Saying(Voices.ThrowItAway).Quietly(left.Count < stinkers.Length),
            async stinker =>
            {
                await Game.Dustbin.Swallow(stinker);
                Alongside(Churn());
            });
        knot.Remove();                          // the air is clean again
        Game.Guest.Faces = Faces.Elephant;
        Game.Guest.Punch(0.3f);
        Play(Effects.NoseTrumpet);
        Alongside(Game.Dustbin.RunAway());
        Game.Pipkin.Cheer();
        Game.Guest.Cheer();
        await Fill(fruitBasket, fresh, "Fresh fruit!", Voices.FreshFruit, (-205, 90), (0, 130), (-125, 15), (215, 90), (60, 55));
        Alongside(Game.Guest.Says("The basket\nis full!", Voices.TheBasketIsFull));
        fruitBasket.Leave();
        // Begun before Fill moves any egg, as each watch lasts only while its egg belongs to the
        // panel itself.
        foreach (var egg in eggs) Alongside(Frighten(egg));
        await Fill(eggBasket, eggs, "Carefully,\nplease!", Voices.Carefully, (-185, 60), (10, 85), (200, 55));
        await Next();
    }

    /// <summary>Whatever it has down there, out comes ice cream.</summary>
    async Task Churn()
    {
        // All that depends on made is read, and made counted up, before the first await, so
        // overlapping calls each get a number and a place of their own.
        var (start, place) = (cart.ToLocal(Game.Dustbin.Place), PlaceOf(made));
        var scoop = new Image(cart, ScoopOf(made), start.X, start.Y, 120, order: 1 + made / 4) { Scale = new(0.4f), IsOnTop = true };
        Game.PlayNote(Effects.Pop, made++);
        scoop.ScaleTo(1, 0.5f);
        await scoop.JumpTo(place, 200, 0.5f, turn: 360);
        (scoop.IsOnTop, scoop.Turn) = (false, 0);
        await scoop.Squash(0.25f);
    }

    /// <summary>
    /// Each row of four starts one flavour later: 0 to 3 give 0, 1, 2, 3, and 4 to 7 give 1, 2, 3,
    /// 0.
    /// </summary>
    static Picture ScoopOf(int number) => scoops[(number + number / 4) % scoops.Length];
    /// <summary>
    /// Odd rows stand 20 to the right. Number 5 is second in the second row: 86 * (1 - 1.5) + 20 =
    /// -23, and 74 + 62 = 136.
    /// </summary>
    static Vector2 PlaceOf(int number) => new(86 * (number % 4 - 1.5f) + 20 * (number / 4 % 2), 74 + 62 * (number / 4));

    /// <summary>Each belongs on its own faint place, which turns solid. Eggs are all alike.</summary>
    async Task Fill(Vessel basket, Item[] goods, string line, Sound words, params (float X, float Y)[] places)
    {
        const float lying = 0.9f;
        // Goods and places pair up by order, and Zip drops what has no partner, so each item needs
        // a place.
        var free = goods.Zip(places, (item, place) => new Image(basket.Inside, item.Picture, place.X, place.Y, lying * item.Width) { Opacity = 0.45f }).ToList();
        foreach (var place in free)                  // white, or it would seem to be in there already
            _ = new Image(new Mask(place, place.Picture, width: place.Width, order: 1) { LetsPressesThrough = true }, Interface.GreatPuff, width: 4 * place.Width);
        await Enter([.. goods, basket]);
        Alongside(Game.Guest.Says(line, words));
        // Fruit only has to be played on, while an egg has to be brought to the basket. The places
        // offered for it are listed anew each time, without those already taken.
        await Each(goods, left => (basket == fruitBasket ? OneOf(left).Played() : Any([.. left.Select(item => OneOf([item]).FitsInto(basket, [.. PlacesFor(item)]))]))
            .Saying(Voices.PutItIn).Quietly(left.Count < goods.Length), Lay);
        Cheer(basket);

        IEnumerable<Image> PlacesFor(Item item) => free.Where(place => place.Picture == item.Picture);

        async Task Lay(Item item)
        {
            // For a fruit only one place shows its picture; eggs share theirs, so the nearest
            // counts. It leaves the list before anything is awaited, so no other item can choose
            // it.
            var place = PlacesFor(item).MinBy(place => Vector2.Distance(place.Place, item.Place))!;
            free.Remove(place);
            // Five places less three leave two: this is the third fruit.
            if (basket == fruitBasket && free.Count == 2) await BounceOff(item);
            await item.JumpOnto(basket.Inside, place.Position.X, place.Position.Y, lying, height: 90);
            place.Remove();
            if (basket == eggBasket) Alongside(Hatch(item));
            else Scoop(item);
        }
    }

    /// <summary>Plop! Fruit that falls into a waffle is ice cream at once, and the heap grows.</summary>
    void Scoop(Item fruit)
    {
        // Counted up first, so the five scoops are 242 to 290 wide with orders 4 to 8, and the
        // cherries lie over them at 9. The fruit has a parent, because Lay has just put it into
        // the basket.
        Game.PlayNote(Effects.ButterPlop, ++scooped);
        Alongside(new Image(fruit.Parent!, fruits[fruit.Picture], fruit.Position.X, fruit.Position.Y - 60, 230 + 12 * scooped, order: 3 + scooped).PopUp());
        if (scooped < fruits.Count) return;
        Alongside(new Image(fruit.Parent!, Sweets.Cherries, 10, 330, 210, order: 9).DropIn());
        Alongside(Game.Guest.Munch());
    }

    /// <summary>The third one takes the way over the elephant's head.</summary>
    async Task BounceOff(Item item)
    {
        item.IsOnTop = true;
        await item.JumpTo(ToLocal(Game.Guest.ToScene(0, Game.Guest.Extent.Y)), 120, 0.35f, turn: 360);
        Play(Effects.Boing);
        Game.Guest.Squash(0.15f);
        item.IsOnTop = false;
    }

    /// <summary>Let go in the air it gets home once more, and whoever saw that needs a moment.</summary>
    async Task Frighten(Item egg)
    {
        while (egg.Parent == this)
        {
            // Wakes when the egg flies home or has a new parent, as in the basket; only the first
            // is a fright. The second wait lasts until it is home, so one fall gives one fright.
            await Until(() => egg.IsFlyingHome || egg.Parent != this);
            if (!egg.IsFlyingHome) return;
            Play(Effects.Squeak, speed: 1.5f);
            Game.Guest.Hop(60, 0.4f);
            Game.Guest.OpenMouth(0.8f);
            await Until(() => !egg.IsFlyingHome);
            egg.Wobble(14);
        }
    }

    /// <summary>Somebody looks out of each, and all who do jump for joy.</summary>
    async Task Hatch(Item egg)
    {
        Play(Effects.Knock);
        await egg.Wobble(12, 0.3f);
        Play(Effects.EggCrack);
        (egg.Picture, egg.Order) = (Pictures.Hatched, 3);
        hatched.Add(egg);
        // Goes through a copy, since another egg may join the list meanwhile. After the third, all
        // three hop, at speeds 1.4, 1.6 and 1.8.
        await InARow([.. hatched], 0.1f, chick =>
        {
            Play(Effects.Squeak, 0.6f, speed: 1.4f + 0.2f * hatched.IndexOf(chick));
            return chick.Hop(110, 0.4f);
        });
    }
}
