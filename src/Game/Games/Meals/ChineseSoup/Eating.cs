namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Two full spoons for the raccoon, who holds his breath until they are there. Pipkin may have some, too. The dragon sleeps on, with one eye.</summary>
sealed class Eating(ChineseSoupGame game) : Panel<ChineseSoupGame>(game, ChineseSoupGame.Sky)
{
    protected override async Task Steps()
    {
        Serve(-30, -285, scale: 1.45f);
        Stand(pipkin: -680, guest: 600);
        Game.Guest.Likes = static thing => thing is SoupSpoon;
        using var nudged = Allow(Game.Dragon.Nudged(), Game.Dragon.Peep);
        var drinking = Task.CompletedTask;           // the next spoon dips meanwhile
        for (var given = 0; given < 2;)
        {
            var spoon = Passing(new SoupSpoon(this, 640, -330) { Eater = Game.Guest });
            await spoon.PopUp();
            await spoon.Dip(Game.Bowl, 0.96f - 0.04f * given);
            using var licked = Allow(Game.Dragon.Offered(spoon), async () =>
            {
                Game.Dragon.Lick();
                await spoon.GoHome();
            });
            var eater = await Any(spoon.DroppedOn(OneOf([Game.Guest])), spoon.DroppedOn(OneOf([Game.Pipkin])).TakesBack()).Saying(Voices.TimeToEat);
            if (!drinking.IsCompleted) spoon.MoveToPlace(eater.ToScene(-260, -60), 0.2f);        // beside his face
            await drinking;
            drinking = Drink(eater, spoon);
            if (eater == Game.Guest) given++;
        }
        Alongside(Game.Bamboo.Sprout());
        await Next();

        static async Task Drink(Character eater, SoupSpoon spoon)
        {
            await eater.Drink(spoon);
            spoon.Remove();
        }
    }
}
