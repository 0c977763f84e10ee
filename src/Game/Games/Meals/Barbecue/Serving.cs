/*
 * Runs two rounds of the same game: first toppings for the chicken, then a drink for the glass.
 * Each round has its own Shuttle, and Smashed joins a press on it to what lands: Lay strews a
 * topping, Fill pours a juice and adds a straw. A load number travels from the shuttle to the
 * landing as an index into the tables here, so their order matters. Steps moves on from a round
 * only after something has landed. The chosen drink and straws are kept in the game for later use.
 */
namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Cook and dragon play over the chicken, and whatever is in their shuttlecock lands on it as soon as the child smashes it. Then they play with something cold.</summary>
sealed class Serving(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    const float Aside = 640;
    // On both pieces, or round them.
    static readonly (Picture Picture, float Width, Vector2[] Places)[] toppings =
    [
        (Sweets.LemonSlice, 95, [new(-230, 85), new(110, 85)]), (Vegetables.SaladMix, 220, [new(0, 150)]), (Vegetables.ChiliRedSlice, 60, [new(-155, 50), new(185, 50)]),
        (Vegetables.CornSlice, 110, [new(-110, -45)]), (Vegetables.CherryTomato, 90, [new(0, -55)]), (Vegetables.CapsicumYellowSlice, 110, [new(120, -48)]),
        (Vegetables.ParsleyLeaf, 80, [new(-160, 96), new(180, 96)]),
    ];
    /// <summary>
    /// Drops, juices and straw colours all go by the index in this row, so one load number picks a
    /// matching set.
    /// </summary>
    static readonly Palette[] drinks = [Palette.Orange, Palette.Berry, Palette.Lettuce, Palette.Plum, Palette.Teal];
    static readonly Picture[] drops = [.. drinks.Select(static colour => Interface.WaterDrop.Recoloured(Palette.Sky, colour))];
    Bat[] players = [];
    int smashes;

    protected override async Task Steps()
    {
        BarbecueGame.Spread(this);
        // Shuttle picks bats by the parity of its strokes, so it needs these two. Its first serve
        // makes that count 1, and the flight starts at the guest's.
        players = [new(Game.Pipkin.Right), new(Game.Guest.Left)];
        var garnish = new Garnish(Dish, 110) { Carriers = Game.Breasts };
        var glass = Game.Glass = new(this, Ware.Glass, 455, -280, 250);
        Content[] juices = [.. drinks.Select(glass.Fill)];
        // Locked wraps the last two loads of each: indices 5 and 6 of the seven toppings, 3 and 4
        // of the five drinks.
        Shuttle goods = new(this, players, [.. toppings.Select(static topping => topping.Picture)], locked: 2), cold = new(this, players, drops, locked: 2);
        ComeLater(glass);
        Serve(0, -270, scale: 1.5f);
        Stand(pipkin: -Aside, guest: Aside);
        foreach (var player in players) player.Lift();
        // The using ends this offer before the shuttlecock is removed and the dish moves aside.
        using (Smashed(goods, Voices.DecorateIt, () => garnish.Count, Lay))
        {
            await Until(() => garnish.Count > 0);
            await Next();
        }
        goods.Remove();
        Dish.MoveTo(-200, -270, scale: 1.2f);
        await glass.Enter();
        Smashed(cold, Voices.ChooseOne, () => Game.Straws.Count, Fill);
        await Until(() => Game.Straws.Count > 0);
        await Next(withCamera: true);

        // By way of the dragon's head, every third time.
        async Task Lay(int load, Vector2 from)
        {
            var (picture, width, places) = toppings[load];
            // Counts only toppings, so the third, sixth and ninth smash go by the head, with all
            // the pieces of that load.
            var isHeader = ++smashes % 3 == 0;
            await InARow(places, 0.08f, place => garnish.Catch(picture, width, from, place, async bit =>
            {
                if (isHeader)
                {
                    await bit.JumpTo(Dish.ToLocal(Game.Guest.ToScene(0, 190)), 40, 0.25f, turn: 360);
                    Play(Effects.Boing);
                    Game.Guest.SquashDown(0.25f, 0.4f);
                }
                await bit.MoveTo(place, 0.2f, ease: Ease.In);
                Game.Celebration.Burst(bit.Place, 8);
            }));
            Dish.SquashDown(0.05f, 0.3f);
        }

        async Task Fill(int load, Vector2 from)
        {
            var drop = new Image(this, drops[load], width: 150, order: Layers.Controls - 3) { Position = ToLocal(from), LetsPressesThrough = true };
            await drop.JumpTo(ToLocal(glass.ToScene(0, glass.Extent.Y)), 40, 0.3f).AndGone();
            Play(Effects.Splash);
            // All the juices share one glass, so an earlier choice must vanish before the new one
            // stands there.
            foreach (var juice in juices) juice.Opacity = 0;
            (Game.Drink = juices[load]).StandAt(1);
            glass.Squash(0.2f);
            Game.Celebration.Burst(glass.Place, 8);
            Stick(Vessels.Straw.Recoloured(Palette.Coral, drinks[load]));
        }
    }

    protected internal override void TidyUp()
    {
        // Before Steps has made the bats the row is empty, and nothing happens.
        foreach (var player in players) player.PutAway();
    }

    /// <summary>Whoever doesn't hit it may touch the dish or a player.</summary>
    Standing Smashed(Shuttle shuttle, Sound words, Func<int> count, Func<int, Vector2, Task> land)
    {
        Alongside(shuttle.Serve());
        // Serve hides the shuttlecock for 0.35 seconds each time, and the filter admits it only
        // while it is visible.
        var flying = OneOf(((Shuttle[])[shuttle]).Where(static one => one.IsVisible));
        return Allow(Any(flying.Pressed(), flying.MeantBy(Dish, Game.Pipkin, Game.Guest)).Saying(words).ShownAtOnce().ShownFirst(() => count() == 0), one =>
        {
            // Read before Smash, which starts the serve that moves Load on.
            var load = one.Load;
            Alongside(land(load, one.Smash()));
        });
    }

    /// <summary>Each drink brings its own.</summary>
    void Stick(Picture colour)
    {
        var count = Game.Straws.Count;
        // A drink chosen again adds no second straw; this counts on equal recolourings comparing
        // as equal.
        if (Game.Straws.Exists(straw => straw.Picture == colour)) return;
        // They fan out by number: the first stands at -20 and upright, the third at 8 and turned
        // by -10.
        var straw = new Image(Game.Glass.Inside, colour, 14 * count - 20, 90, 95) { Turn = -5 * count, LetsPressesThrough = true };
        Game.Straws.Add(straw);
        Alongside(straw.PopUp());
    }
}
