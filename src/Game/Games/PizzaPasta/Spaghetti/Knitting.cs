namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// Five kebabs stick in a ball of wool, as needles do. The child rolls it, and each time one flies into the spaghetti, and wags there: that is knitting, and
/// the sheep has a scarf. Sauce, fruit and leaves have got caught in her wool: a finger combs them out.
/// </summary>
sealed class Knitting(SpaghettiGame game) : Panel<SpaghettiGame>(game)
{
    const int Needles = 5, Kinds = 3;
    static readonly Sauce[] sauces = [new(Pantry.KetchupBottle, Palette.Red), new(Pantry.GreenSauceBottle, Palette.Pesto), new(Pantry.MayonnaiseBottle, Palette.White)];
    static readonly Picture[] fruits = [Vegetables.CherryTomato, Vegetables.OliveBlack, Sweets.LemonWedge];
    static readonly Picture[] herbs = [Vegetables.BasilLeaf, Vegetables.ParsleyLeaf, Vegetables.Mint];
    static readonly Vector2 overHerEyes = new(0, 385);
    static readonly TrayLook fleece = new(Pictures.Fleece, 1000, overHerEyes, overHerEyes, 148, [.. TrayLook.Row(5, 168, y: 78), .. TrayLook.Row(4, 192, y: -62)])
    {
        Grows = true, IsPlayed = true, Noise = Effects.Boing,
    };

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
        Stand(pipkin: -700, guest: 0);
        Dish.MoveTo(0, -385, 0.5f, scale: 1);
        await After(0.4f);                           // she is on her way
        var colour = sauces[0].Colour;
        await Comb();
        await Next(withCamera: true);
        Game.Treat = new Tumbler(Game, colour) { IsVisible = false };

        void Roll(float part) => ball.Turn = 35 * MathF.Sin(part * MathF.Tau);

        // All that is missing has got caught in her wool.
        async Task Comb()
        {
            var (wool, used) = (new Tray(this, [.. sauces.SelectMany(static (sauce, i) => (Picture[])[sauce.Bottle, fruits[i], herbs[i]])], fleece), new HashSet<int>());
            var comb = new Image(this, Pictures.Comb, 640, 270, 150, Layers.Controls) { Turn = 12, LetsPressesThrough = true };
            _ = new Follower(comb, new(0, 80));
            wool.Open();
            Allow(OneOf(wool.Choices.OrderBy(choice => used.Contains(choice.Index % Kinds))).Played().Saying(Voices.DecorateIt), choice =>
            {
                if (used.Add(choice.Index % Kinds) && used.Count == Kinds) Alongside(FallOut());
                wool.Squash(0.04f, 0.3f);
                Game.Guest.Smile();
                Alongside(Lay(wool.Take(choice)));
            });
            await new WishingStar(this).Fills(Kinds, () => used.Count);
        }

        // Somebody has got caught in it, too.
        async Task FallOut()
        {
            var lamb = new Image(Dish, Pictures.Sheep, 40, 480, 165, order: 14) { LetsPressesThrough = true, Scale = new(0.3f) };
            Play(Effects.NoseTrumpet, speed: 1.4f);
            lamb.ScaleTo(1, 0.5f);
            await lamb.JumpTo(new(-215, 190), 130, 0.6f, turn: 360);
            lamb.Turn = 0;
            Play(Effects.Boing);
            Game.Noodles.Squash(0.12f);
        }

        Task Lay(TrayChoice choice)
        {
            if (choice.Index % Kinds > 0) return (choice.Index % Kinds == 1 ? fruit : leaves).Lay(choice);
            colour = sauces[choice.Index / Kinds].Colour;
            return choice.SquirtOnto(sauce, sauces[choice.Index / Kinds]);
        }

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
