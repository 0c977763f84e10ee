namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The seventh one brings the ketchup. It runs wherever the child carries the bottle, as often as it likes; who hardly draws gets a heart.</summary>
sealed class Squirting(TablePizzaGame game) : PonyTable(game, Palette.Sky, Pictures.Tomatoes)
{
    static readonly Squiggle heart = new(Pictures.KetchupHeart, [.. Enumerable.Range(0, 37).Select(static i => Heart(i * MathF.PI / 18))], 0.15f);

    // In parts of its width.
    static Vector2 Heart(float angle) => 0.0225f * new Vector2(16 * MathF.Pow(MathF.Sin(angle), 3),
        0.95f * (13 * MathF.Cos(angle) - 5 * MathF.Cos(2 * angle) - 2 * MathF.Cos(3 * angle) - MathF.Cos(4 * angle) + 1));

    protected internal override View View => High;

    protected override async Task Steps()
    {
        var bottle = new Item(this, Pantry.KetchupBottle, 690, -240, 120) { Scale = new(1.6f) };
        var ketchup = new Layer(Game.Pie, 0, 0, 560, order: 30);
        Serve(0, -185, scale: 1.25f);
        Stand(pipkin: -590, guest: 390);
        Game.Graze();
        var drops = 0;
        await TrotIn();
        var line = new SauceLine(Game.Pie, Game.Pie.Base, Sauce.Savoury[0], order: 30) { Scale = 0.75f * Vector2.One / Game.Pie.Scale };
        await Drawn().Saying(Voices.Ketchup);
        if (!line.IsDrawn()) await bottle.SquirtOnto(ketchup, Sauce.Savoury[0], Effects.SqueezeBottle, heart);
        Drip();
        Allow(Drawn().TakesBack(), Drip);
        Cheer(Dish);
        await TrotOff();

        // Who draws beyond the edge has drawn, too.
        Invitation<Thing> Drawn() => Any(OneOf<Thing>([bottle]).LetGoOn(Dish), bottle.PulledOut());

        // The last drop of each drawing is for a pony's nose.
        void Drip()
        {
            var drop = new Image(this, Pictures.KetchupHeart, width: 64, order: 9) { Position = ToLocal(bottle.Place), LetsPressesThrough = true };
            Alongside(drops++ == 0 ? Pony.Love(drop) : Game.Feed(drop));
            bottle.GoHome();
        }
    }
}
