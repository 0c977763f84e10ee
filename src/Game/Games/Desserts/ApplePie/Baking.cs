/*
 * Bakes the pie in a fixed number of leaps, each started by dropping sledge or pie on the ring, or
 * by pressing it. Steps sets the scene and waits for the child, and its local Leap moves the
 * sledge and advances the browning. Pie and worm ride as children of the sledge, so one jump moves
 * them all. After the last leap the ring leaves, and the pie is dropped on the dish, which goes on
 * to the next panel.
 */
namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>On his sledge the worm leaps through a burning ring, to and fro, and the pie is browner each time. Then it goes golden onto its plate.</summary>
sealed class Baking(ApplePieGame game) : Panel<ApplePieGame>(game)
{
    const int Leaps = 4;
    const float Beside = 570, Ground = -290, Aloft = 0.52f;
    static readonly Vector2 seat = new(0, 45);       // of the pie

    protected override async Task Steps()
    {
        var pie = Game.Pie;
        var sledge = new Item(this, Pictures.Sledge, -Beside, Ground, 640, order: 3);
        var worm = new Worm(sledge, 0, 130);
        // The whole ring lies behind the sledge, which has order 3, and its left half once more in
        // front with order 5, so the sledge seems to pass through.
        Image[] ring = [new(this, Pictures.BurningRing, 0, -45, 400), new(this, Pictures.BurningRing, 0, -45, 400, order: 5) { FillFrom = FillFrom.Left, Fill = 0.5f }];
        var sparks = new Particles(this, Sprays.Stars, order: 6);
        var steam = new Particles(sledge, Sprays.Steam, 0, 80, order: 4);
        ComeLater(ring);
        Stand(pipkin: -590, guest: 610);
        pie.PutOn(sledge, seat.X, seat.Y);
        (pie.Scale, pie.Tin.Depth) = (new(0.85f), 1);
        pie.Food.Looks = [Pie.Look(Pictures.Baked, pie.Colour)];
        Alongside(worm.LookOut());
        await InARow(ring, 0, static half => half.PopUp());
        for (var leap = 1; leap <= Leaps; leap++)
        {
            await OneOf<Thing>([sledge, pie]).DroppedOn(ring[1]).OrPressed(ring[1]).Saying(Voices.BakeIt).Quietly(leap > 1);
            // Odd leaps land on the right, even ones on the left. The sledge starts on the left,
            // so four leaps bring it back there.
            await Leap(leap, side: leap % 2 == 0 ? -1 : 1);
        }
        steam.Flows = true;
        Leave(ring);
        await Fetch(300, -300);
        await pie.DroppedOn(Dish).Saying(Voices.OnThePlate);
        sledge.Leave();
        await pie.JumpOnto(Dish, 0, 70);
        await Dish.MoveTo(0, -300);
        await Next(Dish, withCamera: true);

        // From the third on head over heels.
        async Task Leap(int number, int side)
        {
            Play(Effects.Whee, speed: 0.8f + 0.12f * number);
            sledge.IsOnTop = pie.IsOnTop = false;    // out of the child's hand, and through the ring
            // The child may have dragged the pie alone, so it returns to its seat while the sledge
            // flies.
            pie.MoveTo(seat, 0.1f);
            sledge.JumpTo(new(side * Beside, Ground), 245, Aloft, turn: number < 3 ? 0 : -360 * side);
            // The jump isn't awaited: the two halves, 0.26 seconds each, add up to it, and fire
            // and browning come in mid-air, at the ring.
            await After(Aloft / 2);
            Play(Effects.StoveOn);
            sparks.Burst(8 * number);
            // A quarter more each time: 0.25 after the first leap, 1 after the fourth.
            pie.Food.Part = (float)number / Leaps;
            foreach (var half in ring) half.ScaleTo(1 + 0.05f * number, 0.3f, ease: Ease.Back);
            await After(Aloft / 2);
            Play(Effects.DropSoft);
            steam.Burst(4 * number);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(25 * number);
        }
    }
}
