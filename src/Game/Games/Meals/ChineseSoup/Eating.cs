namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Two full spoons for the panda, who holds his breath until they are there. Pipkin may have some, too. The dragon sleeps on.</summary>
sealed class Eating : Panel<ChineseSoupGame>
{
    const int Spoonfuls = 2;
    readonly SoupSpoon Spoon;

    public Eating(ChineseSoupGame game) : base(game)
    {
        Spoon = new(this, 230, -330) { Eater = game.Guest };
        ComeLater(Spoon);
    }

    protected override async Task Steps()
    {
        Serve(-420, -290);
        Stand(pipkin: 60);
        Game.Guest.Likes = static thing => thing is SoupSpoon;
        for (var given = 0; given < Spoonfuls;)
        {
            await Spoon.PopUp();
            await Spoon.Dip(Game.Bowl);
            var eater = await Any(Spoon.DroppedOn(OneOf([Game.Guest])), Spoon.DroppedOn(OneOf([Game.Pipkin])).TakesBack()).Saying(Voices.TimeToEat);
            await eater.Drink(Spoon);
            Spoon.Return();
            if (eater == Game.Guest) given++;
        }
        Alongside(Game.Bamboo.Sprout());
        await Next();
        await Game.Serve(0);
    }
}
