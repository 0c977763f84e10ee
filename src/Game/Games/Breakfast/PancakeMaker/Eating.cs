namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// A bite for everybody, from so near that nothing is missed: each one shakes the dog. Who goes on when all is eaten sends the mill round, and it comes
/// back full.
/// </summary>
sealed class Eating(PancakeMakerGame game) : Panel<PancakeMakerGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Game.Pancakes.PutOn(this, 0, 15);
        Game.Pancakes.Scale = new(0.8f);
        Stand(pipkin: -690, guest: 690);
        new Stroll(this, Game.Pipkin, -740, -650).Begin();
        new Stroll(this, Game.Guest, 650, 740).Begin();
        Helping[] pancakes = [];
        pancakes = Game.Pancakes.Serve(this, Refill);
        foreach (var pancake in pancakes) pancake.Feeds(Game.Pipkin, Game.Guest);
        await Edible.Eaten(pancakes, each: () => Alongside(Game.Ears.Jolt()), enough: 5);
        await Next();

        void Refill()
        {
            Game.Pancakes.Spin();
            foreach (var pancake in pancakes) pancake.Heal();
        }
    }
}
