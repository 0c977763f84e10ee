namespace Pipkin.Games.Desserts.Cake;

/// <summary>Surprise! Off with the napkin, and four slices for who has birthday.</summary>
sealed class Eating(CakeGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var frog = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Serve(0, -370);
        await frog.MoveTo(420, 150);
        await Surprise(frog);
        _ = new Item(this, Dish.Picture, 0, -370, Dish.Width) { IsLoose = false };
        var slices = Enumerable.Range(0, 4).Select(number => new Slice(this, game.Cake, number, of: 4)).ToArray();
        Dish.IsVisible = false;
        await frog.EatAll(slices);
        await Next();
    }

    async Task Surprise(Character frog)
    {
        Game.Play(Effects.DrumRoll);
        await After(0.9f);
        Alongside(game.Napkin.FlyOff());
        frog.OpenMouth(1.2f);
        Game.Play(Effects.Victory);
        Game.Say(Voices.Hooray);
        foreach (var place in new[] { -500, 0, 500 }) Game.Celebration.Burst(new(place, 200), 24);
        Alongside(Game.Pipkin.Jump());
        await frog.Jump();
        await frog.SniffAt(Dish);
    }
}
