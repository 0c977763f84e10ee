namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Two full spoons for the panda, who holds his breath until they are there. The dragon sleeps on.</summary>
sealed class Eating : Panel
{
    const int Spoonfuls = 2;
    readonly ChineseSoupGame game;
    readonly SoupSpoon Spoon;

    public Eating(ChineseSoupGame game) : base(game)
    {
        this.game = game;
        Spoon = new(this, 230, -330) { Eater = game.Guest };
        ComeLater(Spoon);
    }

    protected override async Task Steps()
    {
        Serve(-420, -290);
        Stand(pipkin: 60);
        Game.Guest.Likes = static thing => thing is SoupSpoon;
        for (var i = 0; i < Spoonfuls; i++)
        {
            await Spoon.PopUp();
            await Spoon.Dip(game.Bowl);
            await Spoon.DroppedOn(Game.Guest).Saying(Voices.TimeToEat);
            await Game.Guest.Drink(Spoon);
            Spoon.Return();
        }
        await game.Bamboo.Sprout();
        await Next();
    }
}
