/*
 * Runs the panel in which each peeled potato is put on the pole, struck by the hammer and shot up
 * to burst into raw sticks. Steps brings the props in and then handles one potato at a time: it
 * waits for the child, awaits Hit, and starts Shoot without awaiting it. The shots list both
 * numbers the hits and holds their tasks, so that the panel moves on only when all have ended.
 */
namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>
/// A high striker, from the counter to the awning: the hammer is pulled up and let go, the potato shoots up the pole, each time higher, and there it bursts into sticks.
/// They rain into the tub on the raccoon's head. The last one rings the bell, and all the fair toots.
/// </summary>
sealed class Striking(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    const float Seat = -322, Bell = 350;
    /// <summary>
    /// Indexed by hit - 1, so there must be at least as many heights as potatoes on the plate.
    /// Reaching the last entry is what sets off the gong and the fanfare.
    /// </summary>
    static readonly float[] heights = [0, 190, Bell];

    protected override async Task Steps()
    {
        List<Task> shots = [];
        var plate = new PotatoPlate(this, Vessels.PlateWhite, -660, Vegetables.PotatoPeeled);
        var pole = new Image(this, Pictures.Striker, 20, 40, 420);
        var pad = new Item(this, Pictures.StrikingPad, 300, -395, 210, order: 2) { IsLoose = false };
        var hammer = new Item(this, Pictures.Mallet, 320, -215, 190, order: 3) { HasShadow = false };
        var tub = Passing(new Vessel(Game.Guest, PotatoFriesGame.Bowl, 0, 205, 360, order: 8) { IsVisible = false });
        var heap = tub.Heap(PotatoFriesGame.Raw, 0.95f);
        ComeLater(pole, pad, hammer);
        Stand(pipkin: -420, guest: 640);
        await pole.DropIn();
        Alongside(tub.PopUp());
        await Enter(pad, hammer);
        await plate.EmptiedOn(pole, Voices.PutItIn, async potato =>
        {
            potato.PutOn(this);
            potato.Order = 2;
            await potato.JumpTo(new(20, Seat), 120, 0.3f, turn: 90);
            await hammer.Flung(new(0, 170)).OrPressed(hammer, pad, pole, potato).Saying(Voices.PressIt).Quietly(shots.Count > 0).ShownAtOnce();
            await Hit(hammer, pad);
            // The count is read before the task is added, so hits run from 1. As the flight isn't
            // awaited here, the next potato can be played while sticks still fall.
            shots.Add(Shoot(potato, shots.Count + 1));
        });
        await Task.WhenAll(shots);
        await Next();

        async Task Shoot(Food potato, int hit)
        {
            Play(Effects.Whistle, speed: 0.8f + 0.2f * hit);
            await potato.MoveTo(20, heights[hit - 1], 0.35f, ease: Ease.Out);
            if (hit < heights.Length) Play(Effects.Chime, speed: 0.8f + 0.2f * hit);
            else
            {
                Play(Effects.Gong, speed: 1.6f);
                Alongside(Game.Streamers.Fanfare());
            }
            pole.Wobble(2 * hit);
            Game.Celebration.Burst(potato.Place, 20 * hit);
            potato.IsVisible = false;
            // With three potatoes the heap rises to about 0.53, 0.77 and then 1, so the last one
            // fills it.
            Alongside(heap.Rise(0.25f, to: 0.3f + 0.7f * hit / plate.Potatoes.Count));
            await InARow(Enumerable.Range(0, 4 + 4 * hit), 0.03f, i => Fall(potato.Position, i));
        }

        // Up like a firework, and down again.
        async Task Fall(Vector2 from, int i)
        {
            var stick = new Image(this, PotatoFriesGame.RawStick, from.X, from.Y, 150, order: 9) { LetsPressesThrough = true, Turn = 40 * i };
            // The lower the burst, the higher the arc: from 0 it adds 175, from 190 it adds 80,
            // from Bell nothing. The remainders spread the sticks over three landing places and
            // four heights.
            await stick.JumpTo(tub.ToScene(tub.Middle) + new Vector2(30 * (i % 3 - 1), 0), 60 + 25 * (i % 4) + 0.5f * (Bell - from.Y), 0.6f, turn: 40 * i + 540);
            stick.Remove();
            Play(Effects.DropSoft, speed: 1 + 0.05f * i);
            tub.Squash(0.05f, 0.2f);
        }
    }

    /// <summary>Everybody jumps.</summary>
    async Task Hit(Item hammer, Thing pad)
    {
        await hammer.MoveTo(hammer.Home?.Position ?? hammer.Rest, 0.08f, ease: Ease.In);
        Play(Effects.Drum);
        Play(Effects.Boing);
        pad.Squash(0.3f, 0.3f);
        Alongside(Game.Streamers.Clap());
        foreach (var thing in (Thing[])[Game.Pipkin, Game.Guest, hammer]) thing.Hop(50, 0.35f);
    }
}
