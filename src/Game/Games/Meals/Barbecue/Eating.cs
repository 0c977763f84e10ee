namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Nothing is too hot for the panda. Is it?</summary>
sealed class Eating(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    protected override async Task Steps()
    {
        var panda = Game.Guest;
        ComeLater([.. Game.Straws]);                 // he is large now, and would show them
        Serve(-330, -280);
        Game.Glass.PutOn(this, 580, -270);
        Game.Pipkin.MoveTo(-480, 150);
        await panda.MoveTo(400, 215, scale: 1.35f);
        panda.Likes = static thing => thing is Breast;
        var bite = await OneOf(Game.Breasts).DroppedOn(panda).Saying(Voices.TimeToEat);
        panda.Likes = static _ => false;
        var (meal, heat) = (panda.Eat(bite), new Heat(panda));
        await After(0.6f);                           // it is in him with the first bite
        await using (Allow(panda.Pressed().TakesBack(), heat.Puff)) await heat.Climb();
        await meal;
        Game.Pipkin.Cheer(3);
        Alongside(heat.Sink());
        foreach (var (i, straw) in Game.Straws.Index())
        {
            straw.PutOn(Game.Glass.Inside, 14 * i - 20, 90);
            (straw.IsVisible, straw.Scale, straw.Turn, straw.Order) = (true, Vector2.One, -5 * i, 0);
        }
        await panda.Drink(Game.Glass, Game.Straws[0]);       // through all of them at once
        foreach (var straw in Game.Straws) straw.Remove();
        panda.Likes = Game.Pipkin.Likes = static thing => thing is Breast;
        var rest = OneOf(Game.Breasts.Where(breast => breast != bite));
        await using (Allow(rest.DroppedOn(OneOf([panda, Game.Pipkin])).TakesBack(), static more => more.Item2.Eat(more.Item1))) await Next();
        heat.Remove();
    }
}
