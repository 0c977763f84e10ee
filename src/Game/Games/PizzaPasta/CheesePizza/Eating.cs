namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Four slices sledge into one mouth after the other, or are carried to whom the child likes. With each one a tummy grows. The yeti gets none.</summary>
sealed class Eating(CheesePizzaGame game) : Panel<CheesePizzaGame>(game)
{
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (rabbit, pipkin) = (Game.Guest, Game.Pipkin);
        Stand(pipkin: -610, guest: 620);
        Serve(0, -275, scale: 1.1f);
        var yeti = new Yeti(this, 0, -235);
        rabbit.Likes = pipkin.Likes = static thing => thing is Quarter;
        var (slices, eaten) = (Game.Pie.FallApart(), 0);
        var licked = yeti.Lick(Dish);
        await Each(slices, left => Any([.. left.Select(slice => slice.PressedFor(() => (slice, NextOne()))),
            OneOf(left).DroppedOn(OneOf([rabbit, pipkin])).TakesBack(), Dish.PressedFor(() => (left[0], NextOne())).TakesBack()])
            .Saying(left.Count == 4 ? Voices.IAmHungry : Voices.MorePlease), (slice, eater) =>
            {
                yeti.Miss();
                return Eat(slice, eater);
            });
        await licked;
        await Next();
        Game.Treat = new Igloo(Game) { IsVisible = false };

        Character NextOne() => eaten++ % 2 == 0 ? rabbit : pipkin;
    }

    /// <summary>Touched, it comes by sledge.</summary>
    async Task Eat(Quarter slice, Character eater)
    {
        if (Vector2.Distance(slice.Place, eater.Mouth) > 250)
        {
            slice.PutOn(eater);
            slice.Order = 4;
            slice.ScaleTo(0.5f * slice.Scale, 0.3f);
            eater.OpenMouth(0.7f);
            await Game.HandOver(slice, eater);
        }
        await eater.Eat(slice);
        eater.ScaleTo(eater.Scale + new Vector2(0.05f, 0), 0.3f, ease: Ease.Back);
    }
}
