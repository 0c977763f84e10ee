namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>A bite for everybody, from so near that nothing is missed: each one shakes the dog.</summary>
sealed class Eating(PancakeMakerGame game) : Panel<PancakeMakerGame>(game)
{
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Game.Pancakes.PutOn(this, 0, 0);
        Stand(pipkin: -560, guest: 560);
        new Stroll(this, Game.Pipkin, -700, -480).Begin();
        new Stroll(this, Game.Guest, 480, 700).Begin();
        Game.Pancakes.Feeds(Game.Pipkin, Game.Guest);
        await Game.Pancakes.Eaten(each: () => Alongside(Game.Ears.Jolt()));
        await Next();
    }
}
