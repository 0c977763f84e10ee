namespace Pipkin.Games.Meals.Paella;

/// <summary>Whoever is touched jumps up and flings what lies on its spoon, and when a finger runs along all of them, that is a wave, as round an arena.</summary>
sealed class Topping(PaellaGame game) : Panel<PaellaGame>(game)
{
    const float High = 170, Seconds = 0.5f;          // of a flight over their heads
    static readonly (Picture Bottle, Palette Colour)[] sauces =
    [
        (Pantry.KetchupBottle, Palette.Red), (Pantry.MayonnaiseBottle, Palette.Cream),
        (Pantry.MustardBottle, Palette.Butter), (Pantry.GreenSauceBottle, Palette.Leaf),
    ];
    static readonly Picture[] cloths =
        [.. new[] { Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum }.Select(static colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))];

    /// <summary>What each of them has. Wherever it lands, the shrimps are still seen.</summary>
    static readonly (Picture[] Looks, float Size, Vector2[] Places)[] loads =
    [
        ([.. sauces.Select(static sauce => sauce.Bottle)], 190, [new(0, 20)]),
        ([Sweets.OrangeSlice, Sweets.LemonWedge], 125, [new(-350, 35), new(350, 35), new(-232, -52), new(232, -52)]),
        ([Vegetables.ParsleyLeaf, Vegetables.BasilLeaf, Vegetables.Mint], 90, [new(-130, 130), new(130, 130), new(0, 5)]),
        ([Vegetables.CapsicumGreenSlice, Vegetables.CapsicumYellowSlice, Vegetables.CapsicumRedSlice], 100, [new(-56, 82), new(56, 82), new(0, -85)]),
    ];
    readonly Dictionary<Thing, int> used = [];

    protected internal override View View => PaellaGame.Table;

    protected override async Task Steps()
    {
        const float room = 108;                      // between two heads
        var friends = Game.Crowd.All;
        var napkin = new Layer(Dish, 0, -80, 1500, order: -2) { LetsPressesThrough = true };
        var sauce = new Layer(Dish, 0, 20, 700, order: 5);            // on the rice, and below the shrimps
        var garnish = new Garnish(Dish, 100) { Rim = 120, Lowest = -90 };
        var cloth = new Image(this, cloths[0], -800, -440, 270, order: 3);
        Image[] spoons = [.. friends.Zip(loads, static (friend, load) => new Image(friend.Right, load.Looks[0], 46, 120, load.Looks[0].WidthIn(room), order: 3))];
        Serve(0, 0, scale: PaellaGame.Full / Dish.Width);
        Dish.Position = new(0, PaellaGame.Middle);
        Dish.HasShadow = false;                      // it is as low as the screen
        Game.Crowd.Gather();
        Game.Gull.SlideTo(590, 0);                   // out from behind all those spoons
        Thing[] all = [.. friends, cloth];
        var next = OneOf(all.Where(thing => !used.ContainsKey(thing))).Played().Saying(Voices.DecorateIt).ShownAtOnce();
        Allow(Any(next.ShownFirst(() => used.Count < all.Length), OneOf(all.Where(used.ContainsKey)).Played().TakesBack()), thing =>
        {
            var time = used[thing] = used.GetValueOrDefault(thing, -1) + 1;
            Alongside(thing is Character friend ? Fling(friend, time) : Change(time));
        });
        await new WishingStar(this).Fills(all.Length, () => used.Count);
        await Next(withCamera: true);
        foreach (var spoon in spoons) spoon.Remove();

        async Task Change(int time)
        {
            cloth.Picture = cloths[(time + 1) % cloths.Length];
            Alongside(cloth.PopUp());
            await napkin.SlideUnder(cloths.InTurn(time));
            Cheer(Dish);
            Alongside(Game.Crowd.TieTogether(napkin.Picture));
        }

        async Task Fling(Character friend, int time)
        {
            var at = Array.IndexOf(friends, friend);
            var ((looks, size, places), spoon) = (loads[at], spoons[at]);
            var look = looks.InTurn(time);
            await Game.Crowd.Fling(friend);
            var from = spoon.Place;
            spoon.Picture = looks[(time + 1) % looks.Length];
            spoon.Width = spoon.Picture.WidthIn(room);
            Alongside(spoon.PopUp());
            await InARow(places, 0.05f, place => at == 0 ? Splash(sauces.InTurn(time).Colour, from, place)
                : garnish.Catch(look, size, from, place, bit => bit.JumpTo(place, High, Seconds, turn: 360).Yields()));
            Game.Crowd.Admire();
        }

        async Task Splash(Palette colour, Vector2 from, Vector2 place)
        {
            var drop = new Image(Dish, Interface.WaterDrop.Recoloured(Palette.Sky, colour), width: 170)
                { Position = Dish.ToLocal(from), IsOnTop = true, LetsPressesThrough = true };
            await drop.JumpTo(place, High, Seconds, turn: 360).AndGone();
            Play(Effects.Splash, volume: 0.6f);
            sauce.Wear(Pictures.Sauce.Recoloured(Palette.Red, colour));
        }
    }
}
