namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Four slices, for whom the child likes. With each one a tummy grows, and the rabbit's is round already.</summary>
sealed class Eating(CheesePizzaGame game) : Panel<CheesePizzaGame>(game)
{
    protected override async Task Steps()
    {
        var (rabbit, pipkin) = (Game.Guest, Game.Pipkin);
        Stand(pipkin: -560);
        rabbit.SlideTo(x: 0);
        Serve(0, -275, scale: 1.1f);
        rabbit.Likes = pipkin.Likes = static thing => thing is Quarter;
        await Each(Game.Pie.FallApart(), left => Any([OneOf(left).DroppedOn(OneOf([rabbit, pipkin])), .. left.Select(slice => slice.PressedFor(() => (slice, rabbit)).TakesBack())])
            .Saying(left.Count == 4 ? Voices.IAmHungry : Voices.MorePlease), Eat);
        await Next();
        Game.Pie.IsVisible = true;                   // for the party
    }

    static async Task Eat(Quarter slice, Character eater)
    {
        await eater.Eat(slice);
        eater.ScaleTo(eater.Scale + new Vector2(0.05f, 0), 0.3f, ease: Ease.Back);
    }
}
