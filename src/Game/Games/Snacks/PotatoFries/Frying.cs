/*
 * Runs the way from raw sticks to a full serving as one fixed sequence, each step awaiting the
 * child's gesture or an animation. The chute fills the catcher, the catcher is tipped into the
 * popper, and the popper empties into the serving, which is handed to Next. Everything is created
 * at the start, and what is needed later enters in its turn.
 */
namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>The sticks shoot down a water slide into a net. In the popcorn wagon a balloon full of oil bursts, and there they leap until they are golden.</summary>
sealed class Frying(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    static readonly Ware net = Ware.Bowl(Palette.Sky, Pictures.NetFront);

    protected override async Task Steps()
    {
        var tub = new Vessel(this, PotatoFriesGame.Bowl, -745, -270, 340);
        tub.Heap(PotatoFriesGame.Raw, 1.25f).Stand();
        var chute = new Chute(this, -70, -85);
        var catcher = new Vessel(this, net, 690, -270, 430);
        var caught = catcher.Heap(PotatoFriesGame.Raw, 1.2f);
        var popper = new Popper(this, -60, -110) { Scale = new(1.5f) };
        var balloon = new Item(this, Pictures.OilBalloon, -560, -215, 270);
        var serving = new Vessel(this, PotatoFriesGame.Bowl, 680, -250, 430);
        var served = serving.Heap(Pictures.CrinkleFries, 0.9f);
        ComeLater(chute, popper, balloon, serving);
        Stand(pipkin: -780, guest: 770);
        await chute.Enter();
        await chute.Flows();
        await tub.DroppedOn(chute).Saying(Voices.PourItIn);
        // Kept as a task, not awaited yet, so that Pipkin can slide 0.6 seconds behind the tub; it
        // is awaited before the chute leaves.
        var sliding = chute.Carries(tub, PotatoFriesGame.RawStick, catcher, caught);
        await After(0.6f);
        Alongside(chute.Carries(Game.Pipkin));
        await sliding;
        Game.Guest.Cheer();
        chute.Leave();
        await Enter(popper, balloon);
        await balloon.DroppedOn(popper).Saying(Voices.Oil);
        await popper.Bursts(balloon);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(60, 0.4f);
        await popper.TurnedOn();
        Alongside(Game.Streamers.RollUp());
        await Any(catcher.DroppedOn(popper.Funnel), catcher.DroppedOn(popper).TakesBack()).Saying(Voices.PutItIn);
        await catcher.TipOnto(popper.Sticks, PotatoFriesGame.RawStick);
        catcher.Leave();
        await popper.Pops();
        Alongside(Game.Streamers.ShootDown());
        // Has to come after Pops, which notes where the popper stood before it rose: switching off
        // brings it down to that place, and the serving is then moved to its spout.
        await popper.TurnedOff();
        await serving.Enter();
        await serving.DroppedOn(popper).Saying(Voices.PourItIn);
        await popper.EmptiesInto(serving, served);
        popper.Leave();
        serving.MoveTo(0, -250);
        await Next(serving);
    }
}
