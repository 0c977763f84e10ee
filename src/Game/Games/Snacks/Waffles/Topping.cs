namespace Pipkin.Games.Snacks.Waffles;

/// <summary>The frog jumps from square to square, and each splash fills one with syrup. All that is good dives in.</summary>
sealed class Topping(WafflesGame game) : Panel<WafflesGame>(game)
{
    // From behind to the front, as the syrup finds them.
    static readonly (float X, float Y)[] squares =
        [(-151, 113), (0, 113), (151, 113), (-302, 33), (-151, 33), (0, 33), (151, 33), (302, 33), (-151, -47), (0, -47), (151, -47)];
    // First those that are seen best on a waffle.
    static readonly Sauce[] sauces = [.. new[] { 3, 4, 1, 0, 5, 2 }.Select(static place => Sauce.Sweet[place])];
    // Half under the rim.
    static readonly (float X, float Y)[] corners = [(-289, 107), (289, 107), (-288, -44), (288, -44)];

    // Where it runs over the rim at the front.
    static readonly Vector2[] falls = [new(-172, -86), new(228, -78), new(35, -96), new(-318, -40), new(335, -32), new(-70, -98)];

    // Lanes, as in a swimming pool.
    static readonly int[][] lanes = [[3, 4, 5, 6, 7], [8, 9, 10, 13, 14], [0, 1, 2, 11, 12]];

    /// <summary>Stepping stones, down the lake.</summary>
    static readonly TabsLook lilies = new(Pictures.WaterLily, 186, new(745, 0), new(1150, 0), [new(-75, 130), new(92, 45), new(-78, -62), new(95, -152), new(-72, -262)],
        Dragonflies) { Icon = 125 };

    /// <summary>They are looking for a pond, too, and carry their lily pads with them. What there is to choose from hangs on stems: pulled and let go, it dives.</summary>
    static TrayLook Dragonflies(int count)
    {
        const float wide = 190, high = 240;
        var rows = (count + 1) / 2;
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i % 2 - 0.5f) * wide, high * ((rows - 1) / 2f - i / 2) - 60 + 14 * (i % 2)))];
        var picture = new Collage($"{count} dragonflies", new(2 * wide, rows * high + 60), [.. places.Select(static place => (Pictures.Dragonfly, place.X, place.Y + 106, wide))]);
        return new(picture, picture.Size.X, new(-690, -95), new(-1300, -95), 122, places) { Noise = Effects.Hum, Gone = new(-1300, -95), Sway = 0.9f, Elastic = Palette.Leaf };
    }

    /// <summary>As a frog sees a pond before he jumps.</summary>
    protected internal override View View => new(75, new(1, 1.5f), 0.88f);

    protected override async Task Steps()
    {
        Picture? drops = null;
        var isPouring = false;
        var poured = 0;
        Layer[] syrup = [.. squares.Select(square => Syrup(square, 195)), .. corners.Select(corner => Syrup(corner, 150))];
        _ = new Image(Game.Waffle, Pictures.WaffleRim, width: Game.Waffle.Width, order: 1) { LetsPressesThrough = true };
        var (fruit, leaves, berries, cream) = (Garnish(150), Garnish(170), Garnish(125), Garnish(125));
        var tabs = new Tabs(this, lilies);
        tabs.Add(Pantry.MapleSyrup, [.. sauces.Select(static sauce => sauce.Bottle)], choice => Flood(choice, sauces[choice.Index]));
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.KiwiSlice, Sweets.OrangeSlice, Sweets.BananaSlice],
            choice => Spread(fruit, choice));
        tabs.Add(Sweets.MintLeaf, [Sweets.MintLeaf, Vegetables.Mint, Vegetables.BasilLeaf], leaves.Lay);
        tabs.Add(Sweets.Blueberry, [Sweets.Blueberry, Sweets.Raspberry, Sweets.Blackberry, Sweets.Cherry, Sweets.MarshmallowPink], berries.Lay);
        tabs.Add(Sweets.CreamSwirlWhite, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.IceCreamScoopStrawberry],
            choice => Spread(cream, choice));

        Layer Syrup((float X, float Y) place, float room) => new(Game.Waffle, place.X, place.Y, room, order: 1);
        // One in each square.
        Garnish Garnish(float size) => new(Game.Waffle, size, [.. squares.Select(static square => (square.X, square.Y - 13))])
            { KeepsToPlaces = true, Lands = topping => Alongside(Dive(topping)) };
        Serve(85, -190, scale: 0.88f);
        Stand(pipkin: -330);
        Game.Guest.PutOn(Dish);                      // with its ring and all
        Game.Guest.Order = 60;
        Game.Guest.ScaleTo(0.78f * Game.Upright, 0);
        Game.HopTo(null);
        Alongside(LookForPond());
        await tabs.Decorate(kinds: 2);
        await Next(withCamera: true);

        async Task Flood(TrayChoice bottle, Sauce sauce)
        {
            var colour = sauce.Colour == Palette.Lettuce ? Palette.Leaf : sauce.Colour;      // kiwi, on a yellow waffle
            var look = Pictures.Syrup.Recoloured(Palette.Honey, colour);
            Game.Syrups[look.Name] = colour;
            isPouring = true;                        // and nobody hops below it
            Game.HopTo(null);
            drops = Interface.OilDrop.Recoloured(Palette.Honey, colour);
            var before = poured++;
            // The first fills them all, and each that follows a lane.
            Layer[] lane = before == 0 ? syrup : [.. lanes.InTurn(poured).Select(i => syrup[i])];
            Alongside(InARow(lane.Skip(1), 0.02f, square => Drip(square, bottle.Start, look)));
            lane[0].Wear(look);
            var pouring = bottle.PourOnto(lane[0], sauce.Liquid);
            await After(0.6f);
            foreach (var (i, square) in lane.Index().Skip(2))        // not where it still pours
            {
                Game.HopTo(square.Position);
                Play(Effects.Bubble, speed: 0.8f + 0.08f * i);
                await After(0.1f);
            }
            await pouring;
            RunOver(falls.InTurn(before), colour);
            isPouring = false;
            Game.HopTo(null);
            Game.Guest.Cheer();
        }

        // More than it holds: each bottle runs down at another place.
        void RunOver(Vector2 place, Palette colour)
        {
            if (Game.Falls.Children.Count == falls.Length) Game.Falls.Children[0].Remove();
            var fall = new Thing(Game.Falls, place.X, place.Y) { Scale = new(1, 0) };
            _ = new Image(fall, Pictures.SyrupFall.Recoloured(Palette.Honey, colour), 0, -95, 200) { LetsPressesThrough = true };
            Play(Effects.Slurp, speed: 0.7f);
            fall.ScaleTo(new Vector2(1, 0.72f), 0.7f, ease: Ease.Out);
        }

        // The drops can't wait.
        async Task Drip(Layer square, Vector2 from, Picture look)
        {
            var drop = new Image(this, drops!, from.X, from.Y, 90, order: 70) { LetsPressesThrough = true };
            await drop.JumpTo(ToLocal(square.Place), 30, 0.25f).AndGone();
            Play(Effects.ButterPlop);
            square.Wear(look);
        }

        // The first brings two more along: alone it would be lost on so large a waffle.
        async Task Spread(Garnish garnish, TrayChoice choice)
        {
            for (var more = garnish.Count == 0 && choice.Dropped is null ? 3 : 1; more > 0; more--)
            {
                await garnish.Lay(choice);
                if (more > 1) await After(0.09f);
            }
        }

        // It comes up whole, and lies on the syrup.
        async Task Dive(Image topping)
        {
            topping.ScaleTo(Game.Upright, 0.1f);
            await topping.Dive(drops);
            topping.FillTo(1, 0.15f);                // the child may have moved it, and then it dives anew
        }

        // It tries every square.
        async Task LookForPond()
        {
            foreach (var (x, y) in squares)
            {
                await After(4);
                if (!IsShown) return;                // the party has begun
                if (isPouring) continue;
                Game.HopTo(new(x, y));
                Play(drops is null ? Effects.Knock : Effects.Splash);
                if (drops is null) Game.Guest.ShakeHead();
                else Game.Guest.Cheer();
                await After(0.8f);
                Game.HopTo(null);
            }
        }
    }
}
