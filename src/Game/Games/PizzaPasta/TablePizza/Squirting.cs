namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The seventh one brings the ketchup.</summary>
sealed class Squirting : PonyTable
{
    static readonly Squiggle heart = new(Pictures.KetchupHeart, [.. Enumerable.Range(0, 37).Select(static i => Heart(i * MathF.PI / 18))], 0.15f);
    readonly Item Bottle;
    readonly Layer Ketchup;

    public Squirting(TablePizzaGame game) : base(game, Palette.Sky)
    {
        Bottle = new(this, Pantry.KetchupBottle, 620, -230, 100);
        Ketchup = new(Game.Pie, 0, 0, 560, order: 30);
    }

    // In parts of its width.
    static Vector2 Heart(float angle) => 0.0225f * new Vector2(16 * MathF.Pow(MathF.Sin(angle), 3),
        0.95f * (13 * MathF.Cos(angle) - 5 * MathF.Cos(2 * angle) - 2 * MathF.Cos(3 * angle) - MathF.Cos(4 * angle) + 1));

    protected override async Task Steps()
    {
        Serve(0, -285);
        Stand(pipkin: -400, guest: 300);
        await TrotIn();
        await Bottle.DroppedOn(Dish).Saying(Voices.Ketchup);
        await Bottle.SquirtOnto(Ketchup, Sauce.Savoury[0], Effects.SqueezeBottle, heart);
        Alongside(Bottle.ScaleTo(1));
        await Bottle.Leave();
        Cheer(Dish);
        await TrotOff();
    }
}
