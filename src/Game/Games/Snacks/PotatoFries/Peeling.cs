namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>The customer would like to have the peel: pulled over to her, it flies off in paper streamers, and decorates the fair.</summary>
sealed class Peeling(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    const int Curls = 4;                             // of each potato

    protected override async Task Steps()
    {
        var plate = new PotatoPlate(this, Vessels.PlateDots, -690, PotatoFriesGame.Potato, Vegetables.PotatoPeeled);
        var spindle = new Spindle(this, -170, -300);
        var peeledPlate = new PotatoPlate(this, Vessels.PlateWhite, 490);
        ComeLater(peeledPlate);
        Stand(pipkin: -480, guest: 430);
        await peeledPlate.Enter();
        await plate.EmptiedOn(spindle, Voices.Potato, async potato =>
        {
            Alongside(FlyOff(potato));
            await spindle.Unwind(potato, Game.Guest);
            Alongside(Game.Streamers.Wrap(potato.Place));
            await peeledPlate.Lay(potato);
            Cheer(peeledPlate);
        });
        await Next();

        async Task FlyOff(Food potato)
        {
            for (var curl = 1f; curl <= Curls; curl++)
            {
                await Until(() => potato.Part >= curl / Curls);
                Alongside(Game.Streamers.Fly(potato.Place));
            }
        }
    }
}
