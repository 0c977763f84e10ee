/*
 * Steps runs the whole panel: a dough ball is rubbed flat, cut in two, both halves are filled, and
 * each is folded on a friend and sent off through Game.Fly. The local functions share its
 * variables: empty holds the halves without a filling, lying counts those still on the board. Both
 * calls of Fold run side by side, and the panel goes on to Next only when both are through.
 */
namespace Pipkin.Games.Snacks.Samosa;

/// <summary>
/// The second dough is made on the back of the plane. The rolling pin whirls on a cloud like a propeller: the flatter the dough, the higher they all fly.
/// </summary>
sealed class TakingOff(SamosaGame game) : Panel<SamosaGame>(game)
{
    static readonly Craft snipping = Craft.Cutting with { Picture = Vessels.Scissors, Width = 230, Noise = Effects.Slice };

    protected override async Task Steps()
    {
        var board = new Item(this, Pictures.CloudBoard, 0, -272, 1010);
        var bowl = new Vessel(this, SamosaGame.Runway, -720, -280, 370);
        bowl.Fill(Golden(Vessels.BowlFillDoughLumps)).Stand();
        var ball = new Food(bowl.Inside, Golden(Mains.DoughBall), 0, 100, 290, Layers.Surface)
            { Looks = [Golden(Mains.DoughFlat1), Golden(Mains.DoughFlat2), Golden(Mains.DoughFlat3)], Spreads = true };
        var shaft = new Thing(board, 0, 60, order: Layers.Surface + 1) { Scale = new(1, 0.5f) };         // it goes round lying down
        var pin = new Wheel(shaft, Vessels.RollingPin, 0, 0, 640);
        var (whirring, scissors) = (new Noise(pin, Loops.MixerMotor), new Tool(this, snipping, 690, -300));
        Food[] halves = [Half(-1), Half(1)];
        ComeLater([board, bowl, shaft, scissors, .. halves]);
        Game.Flight.IsVisible = true;                // all aboard
        Stand(pipkin: -400, guest: 400);
        await Enter(board, bowl);
        await ball.DroppedOn(board).Saying(Voices.Dough);
        await ball.JumpOnto(board, 0, 30, scale: 1.7f);
        bowl.Leave();
        await shaft.DropIn();
        await board.RubbedOn(board, 1200, Whirl, isWhirling => pin.IsDriven = whirring.IsOn = isWhirling, round: new(300, 120)).Saying(Voices.RollIt);
        shaft.Leave();
        await scissors.Enter();
        await Any(scissors.DroppedOn(ball), ball.Pressed().TakesBack()).Saying(Voices.CutIt);
        await scissors.Cut(ball, ball.Place);
        ball.IsVisible = false;
        scissors.Leave();
        foreach (var half in halves)
        {
            // Half has already set each one where it belongs, so that spot is read before the half
            // is moved onto the ball, from where it springs back to it.
            var place = half.Position;
            (half.IsVisible, half.Position) = (true, ball.Position);
            half.JumpTo(place, 150, 0.6f);
        }
        Alongside(Game.Flight.Sag());
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(190, 0.7f);
        Food[] loads = [.. new[] { Game.Guest.Left, Game.Guest.Right }.Select(arm => new Food(arm.Paw, Vegetables.VegetableMix, 0, 120, 130) { IsLoose = true })];
        // A copy, because Fling takes halves out of it, while halves itself is still needed whole
        // as the target of every load and for folding.
        var empty = halves.ToList();
        await Each(loads, left => Any(OneOf(left).DroppedOn(halves), OneOf(left).MeantBy(halves)).Saying(Voices.FillIt), Fling);
        Alongside(Fetch(-600, -320, scale: 0.75f));
        await board.SlideTo(x: 330, seconds: 0.3f);
        var lying = halves.Length;
        // Started together, so the two can be folded in either order or by turns.
        await Task.WhenAll(Fold(halves[0], Game.Pipkin, hat: 240, TakeOff), Fold(halves[1], Game.Guest, hat: 130, TakeOff));
        await Next();
        // Fly returns 0.6 seconds after the start, while Land still runs alongside, so the end of
        // Fold does not mean that a samosa is on the plate.
        await Game.AllLanded();
        Game.Stored.Set("next", 0);

        // Nothing lies on the cloud any more.
        void TakeOff()
        {
            // It starts at 2, and the board leaves when the second half has been lifted, whichever
            // that is.
            if (--lying == 0) board.Leave();
        }

        Food Half(int side) => new(board, Golden(Mains.SamosaDough), 212 * side, -50, 310, order: 3)
            { Scale = new(1.4f, -1.1f), HasShadow = false, IsLoose = false, Looks = [Golden(Mains.SamosaFold1), Golden(Mains.SamosaFold2), Golden(Mains.SamosaRaw)] };

        void Whirl(float part)
        {
            // One number moves everything: the height of the flight, the look of the ball, and its
            // shape, from 1.7 by 1.7, as it landed, to 2.6 by 1.35 when part is 1.
            Game.Flight.Climb(ball.Part = part);
            ball.Scale = new(1.7f + 0.9f * part, 1.7f - 0.35f * part);
        }

        // The frog has it on his spoons, and they are catapults.
        async Task Fling(Food load)
        {
            // A load may be dropped on either half, but goes to the nearest empty one, so the last
            // goes to the half that is left wherever the pointer is. MinBy gives null for an empty
            // list: there must not be more loads than halves, and there are two of each.
            var half = empty.MinBy(half => Vector2.Distance(half.Place, Scene.Loop.Pointer.Place))!;
            // Taken out before the jump is awaited, so that another load cannot choose the same
            // half meanwhile.
            empty.Remove(half);
            load.Order = Layers.Surface;
            Play(Effects.Twang);
            await load.JumpOnto(board, half.Rest.X, half.Rest.Y, height: 250);      // the half itself stands on its head
            load.Remove();
            await half.Become(Golden(Mains.SamosaFilled), 0.1f);
        }
    }

    static Picture Golden(Drawing look) => look.Recoloured(Palette.Cream, Palette.Orange);

    /// <summary>Folded once it is a bib, folded twice a beak, and then a hat.</summary>
    /// <param name="taken">It has left the cloud.</param>
    async Task Fold(Food half, Character friend, float hat, Action taken)
    {
        (float Y, float Scale, float Turn)[] worn = [(-150, 0.6f, 0), (-80, 0.4f, 180), (hat, 0.6f, 0)];
        var near = new Around(half, 0, new(330, 560), order: 0);     // who taps on that friend means it, too
        await half.FoldedUp(Voices.FoldIt, tap =>
        {
            // Taps count from 1: the first hangs it at -150, the second turns it by 180 degrees at
            // -80, the third sets it at hat, 240 for Pipkin and 130 for the guest. worn needs an
            // entry for each tap.
            var (y, scale, turn) = worn[tap - 1];
            half.PutOn(friend);
            // Only at the first tap, for each half may lower the count in Steps just once.
            if (tap == 1) taken();
            half.Order = 3;
            half.MoveTo(0, y, 0.2f, scale: scale);
            half.TurnTo(turn, 0.2f);
        });
        await OneOf([half]).Played().Saying(Voices.PressIt).Quietly();
        await Game.Fly(half, SamosaGame.Fried);
        near.Remove();
    }
}
