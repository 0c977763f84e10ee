namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Four slices for the rabbit, who is round already. With each one her tummy grows.</summary>
sealed class Eating(CheesePizzaGame game) : Panel<CheesePizzaGame>(game)
{
    protected override async Task Steps()
    {
        var rabbit = Game.Guest;
        Stand(pipkin: -560);
        rabbit.SlideTo(x: 0);
        Serve(0, -275, scale: 1.1f);
        var width = rabbit.Scale.X;
        await rabbit.EatAll(Game.Pie.FallApart(), async _ =>
        {
            rabbit.ScaleTo(new Vector2(width += 0.05f, rabbit.Scale.Y), 0.3f, ease: Ease.Back);
            await After(0.3f);
        });
        await Next();
        Game.Pie.IsVisible = true;                   // for the party
    }
}
