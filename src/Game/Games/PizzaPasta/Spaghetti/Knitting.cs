namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// Five kebabs stick in a ball of wool, as needles do. The child rolls it, and each time one flies into the spaghetti, and wags there: that is knitting, and
/// the sheep has a scarf. Then sauce, fruit and leaves.
/// </summary>
sealed class Knitting(SpaghettiGame game) : Panel<SpaghettiGame>(game)
{
    const int Needles = 5;
    static readonly Sauce[] sauces = [new(Pantry.KetchupBottle, Palette.Red), new(Pantry.GreenSauceBottle, Palette.Pesto), new(Pantry.MayonnaiseBottle, Palette.White)];
    static readonly TabsLook wool =
        new(new Collage("wool", Pictures.WoolBall, Pictures.WoolMiddle), 190, new(840, 0), new(1100, 0), [new(0, 410), new(0, 200), new(0, -10)],
            static count => new(Pictures.Knitting, 860, new(0, 375), new(0, 900), 190, TrayLook.Row(count, 250, y: -10)) { Noise = Effects.Castanet }) { Icon = 100 };

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        List<Item> skewers = [];
        var ball = new Item(this, Pictures.WoolBall, 705, -355, 230) { Scale = new(1.4f) };
        for (var i = 0; i < Needles; i++)
        {
            skewers.Add(new(ball, Pictures.KnittingSkewer, 46 * (i - 2), 105 - 9 * MathF.Abs(i - 2), 50, order: -1) { Turn = -14 * (i - 2) });
            _ = new Food(skewers[i], Pictures.Kebab, 0, 34, 80) { HasShadow = false };
        }
        var sauce = new Layer(new Thing(Dish, 0, 140, order: 12) { Scale = new(1, 0.6f) }, 0, -20, 480);
        var fruit = new Garnish(Dish, 130, (-265, 55), (265, 55), (-205, 0), (205, 0)) { Rim = 70, Lowest = -20 };
        var leaves = new Garnish(Dish, 120, (0, 215), (-90, 175), (90, 175))
        {
            Rim = 70, Lowest = -20, Lands = static leaf => leaf.TurnTo(leaf.Position.X < 0 ? 115 : -115, 0.3f),       // it lies down
        };
        var colour = sauces[0].Colour;
        var tabs = new Tabs(this, wool);
        tabs.Add(Pantry.KetchupBottle, [.. sauces.Select(static sauce => sauce.Bottle)], bottle =>
        {
            colour = sauces[bottle.Index].Colour;
            return bottle.SquirtOnto(sauce, sauces[bottle.Index]);
        });
        tabs.Add(Vegetables.CherryTomato, [Vegetables.CherryTomato, Vegetables.OliveBlack, Sweets.LemonWedge], fruit.Lay);
        tabs.Add(Vegetables.BasilLeaf, [Vegetables.BasilLeaf, Vegetables.ParsleyLeaf, Vegetables.Mint], leaves.Lay);
        ComeLater(ball);
        Stand(pipkin: -660, guest: 640);
        await Fetch(0, -290, scale: 1.5f);
        var places = new Places(Dish, (-125, 190), (125, 190), (-60, 225), (70, 223), (0, 240));
        var needles = 0;
        await ball.Enter();
        List<Task> flying = [];
        for (var left = skewers.ToList(); left.Count > 0;)
        {
            var taken = await Any(ball.RubbedOn(ball, 220, Roll), OneOf<Thing>([ball]).Played().TakesBack(), OneOf<Thing>(left).DroppedOn(Dish).TakesBack())
                .Saying(Voices.RollIt).Quietly(left.Count < Needles);
            var skewer = left.Find(skewer => skewer == taken) ?? left[0];
            left.Remove(skewer);
            Play(Effects.Twang, speed: 1.5f - 0.1f * left.Count);
            ball.Squash(0.12f, 0.3f);
            flying.Add(Knit(skewer));
        }
        await Task.WhenAll(flying);
        ball.Leave();
        Look(View.Usual);                            // now there has to be room for shelves
        Stand(pipkin: -620, guest: 600);
        Dish.MoveTo(0, -300, 0.5f, scale: 1.25f);
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
        Game.Treat = new Tumbler(Game, colour) { IsVisible = false };

        void Roll(float part) => ball.Turn = 35 * MathF.Sin(part * MathF.Tau);

        async Task Knit(Item skewer)
        {
            var place = places.Next();
            skewer.Order = 1;
            await skewer.JumpOnto(Dish, place.X, place.Y, height: 0, turn: -0.14f * place.X);
            skewer.Wobble(30, 1.2f);
            Game.Noodles.Squash(0.12f);
            Game.Whiskers.KnitIn(needles);
            await Game.Scarf.Grow(++needles);
        }
    }
}
