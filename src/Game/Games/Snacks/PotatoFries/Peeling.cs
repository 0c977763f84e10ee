namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>
/// At a touch a potato hops up a slide. Down it goes, round and round: at each bend some of the peel flies off, as a paper streamer. The fair is full of them, and so
/// is the raccoon.
/// </summary>
sealed class Peeling(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    const int Curls = 4;                             // of each potato

    /// <summary>From far below: it is the highest slide of the fair.</summary>
    protected internal override View View => new(Tabletop.Back, Vector2.One, 0.85f);

    protected override async Task Steps()
    {
        var plate = new PotatoPlate(this, Vessels.PlateDots, -690, PotatoFriesGame.Potato, Vegetables.PotatoPeeled);
        var slide = new Slide(this, -70, 50) { Scale = new(1.28f) };
        var peeledPlate = new PotatoPlate(this, Vessels.PlateWhite, 490);
        ComeLater(slide, peeledPlate);
        Stand(pipkin: -560, guest: 470);
        await Enter(slide, peeledPlate);
        await Each(plate.Potatoes, left => Any(OneOf(left).Played(), OneOf(left).DroppedOn(slide).TakesBack()).Saying(Voices.Potato).Quietly(left.Count < 3), async potato =>
        {
            Alongside(FlyOff(potato));
            await slide.Rides(potato, async () =>
            {
                Alongside(Game.Streamers.Wrap(potato.Place));
                if (plate.Potatoes.All(static other => other.Part == 1)) await Bounce(potato);
                await peeledPlate.Lay(potato);
                Cheer(peeledPlate);
            });
        }, inTurn: true);
        await Until(() => plate.Potatoes.All(potato => potato.Parent == peeledPlate && !potato.IsJumping));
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

    /// <summary>The last one is too fast: off it shoots, and onto the raccoon's head.</summary>
    async Task Bounce(Food potato)
    {
        potato.PutOn(this);
        potato.IsOnTop = true;
        await potato.JumpTo(Game.Guest.ToScene(-20, 200), 120, 0.4f);
        Play(Effects.Boing);
        Game.Guest.Squash(0.2f);
    }
}
