namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Five kebabs go into the spaghetti, and wag there: that is knitting, and the cat has a scarf. Then sauce, fruit and leaves.</summary>
sealed class Knitting(SpaghettiGame game) : Panel<SpaghettiGame>(game)
{
    const int Needles = 5;
    static readonly Sauce[] sauces = [new(Pantry.KetchupBottle, Palette.Red), new(Pantry.GreenSauceBottle, Palette.Leaf), new(Pantry.MayonnaiseBottle, Palette.White)];
    static readonly TabsLook wool = new(new Collage("wool", Pictures.WoolBall, Pictures.WoolMiddle), 145, new(868, 0), new(1100, 0), [new(0, 405), new(0, 250), new(0, 95)],
        static count => new(Pictures.Knitting, 720, new(-20, 420), new(-20, 900), 140, TrayLook.Row(count, 210, y: -10)) { Noise = Effects.Castanet });

    protected override async Task Steps()
    {
        List<Item> skewers = [];
        var plate = new Item(this, Vessels.PlateWhite, 520, -300, 520) { Scale = new(1.45f) };
        for (var i = 0; i < Needles; i++)
        {
            skewers.Add(new(plate, Pictures.KnittingSkewer, 10 * i - 20, 90 - 32 * i, 50, order: 3 + i) { Lies = 84 + 3 * i });
            _ = new Food(skewers[i], Pictures.Kebab, 0, 34, 80) { HasShadow = false };
        }
        var sauce = new Layer(new Thing(Dish, 0, 140, order: 12) { Scale = new(1, 0.6f) }, 0, 0, 350);
        var fruit = new Garnish(Dish, 130, (-265, 55), (265, 55), (-205, 0), (205, 0)) { Rim = 70, Lowest = -20 };
        var leaves = new Garnish(Dish, 120, (0, 215), (-90, 175), (90, 175))
        {
            Rim = 70, Lowest = -20, Lands = static leaf => leaf.TurnTo(leaf.Position.X < 0 ? 115 : -115, 0.3f),       // it lies down
        };
        var colour = sauces[0].Colour;
        var tabs = new Tabs(this, wool);
        SauceLine[] lines = [.. sauces.Select(sauce => new SauceLine(Game.Noodles, Game.Noodles, sauce))];
        tabs.Add(Pantry.KetchupBottle, [.. sauces.Select(static sauce => sauce.Bottle)],
            bottle =>
            {
                colour = sauces[bottle.Index].Colour;
                return lines[bottle.Index].IsDrawn() ? Task.CompletedTask : bottle.SquirtOnto(sauce, sauces[bottle.Index]);
            });
        tabs.Add(Vegetables.CherryTomato, [Vegetables.CherryTomato, Vegetables.OliveBlack, Sweets.LemonWedge], fruit.Lay);
        tabs.Add(Vegetables.BasilLeaf, [Vegetables.BasilLeaf, Vegetables.ParsleyLeaf, Vegetables.Mint], leaves.Lay);
        ComeLater(plate);
        Stand(pipkin: -60, guest: 420);
        await Fetch(-400, -290, scale: 1.15f);
        await plate.Enter();
        var places = new Places(Dish, (-125, 190), (125, 190), (-60, 225), (70, 223), (0, 240));
        var needles = 0;
        await Each(skewers, left => OneOf(left).DroppedOn(Dish).Saying(Voices.Skewer).Quietly(left.Count < Needles), async skewer =>
        {
            var place = places.Next();
            skewer.Order = 1;
            await skewer.JumpOnto(Dish, place.X, place.Y, height: 0, turn: -0.14f * place.X);
            skewer.Wobble(30, 1.2f);
            Game.Noodles.Squash(0.12f);
            Game.Whiskers.KnitIn(needles);
            await Game.Scarf.Grow(++needles);
        });
        plate.Leave();
        Stand(pipkin: -600, guest: 560);
        await Dish.MoveTo(0, -300, scale: 1.25f);
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
        Game.Treat = new NoodleBall(Game, colour) { IsVisible = false };
    }
}
