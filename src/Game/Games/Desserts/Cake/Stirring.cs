/*
 * Gathers the batter in a hat box and mixes it by shaking. Steps brings in flour first, then the
 * row of guests, then runs the mixing, whose drive is replaced by Shake. Shake and Advance share
 * the field for the shaken box: while it is set, Advance moves and tilts the box each frame, and
 * the rubbing reports progress to Shake, which passes it on to the mixing.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>
/// A hat box on a dance floor, and guests in party hats who dance into it: no frog would think of a cake. With its lid on it is a present, and everybody shakes it: what may be
/// in there?
/// </summary>
sealed class Stirring(CakeGame game) : Panel<CakeGame>(game, Pictures.DanceFloor)
{
    static readonly Ingredient salt = Ingredient.Salt with { Flow = new Shaken(Pantry.SaltGrains, Times: 2) };
    static readonly Ingredient vanilla = Ingredient.Vanilla with { Heap = (Pantry.OilPuddle, 0.3f), Flow = new Dripping() };
    static readonly MixingTool whisk = new(Pictures.BalloonWhisk, 175, Loops.Whisk) { Lies = 0 };

    // What the frog takes each guest for. At the last one he is right.
    static readonly Picture[] splashes = [Pictures.GuessBoot, Pictures.GuessCactus, Pictures.GuessFish, Pictures.GuessTeapot, Pictures.Slice];
    static readonly Picture[] guesses = [Pictures.GuessBall, Pictures.GuessOctopus, Pictures.GuessElephant];
    /// <summary>
    /// The box may go 300 sideways and 70 up or down from the middle: X from -340 to 260, Y from
    /// -265 to -125.
    /// </summary>
    static readonly Vector2 middle = new(-40, -195), reach = new(300, 70);
    Mixing? mixing;
    /// <summary>
    /// Set just while the child shakes; null keeps Advance away from the box and the friends.
    /// </summary>
    Vessel? shaken;

    protected override async Task Steps()
    {
        var box = new Vessel(this, CakeGame.HatBox, 110, -190, 600);
        var flourBag = new Item(this, Pantry.FlourBagOpen, 790, -275, 230);
        new Hat(flourBag, Pictures.PartyHat).Position += new Vector2(68, -34);       // beside its spoon
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 600, -390, 110)
            { From = flourBag, Powder = new(Pantry.FlourGrains), Sound = Effects.Sprinkle };
        var flour = box.Holds(Ingredient.Flour);
        // The guests' order matches the pictures in splashes, which Heard looks up by number: five
        // guests, five pictures. One more guest needs one more picture.
        var guests = new Conga(Game, this, box, Stand(Ingredient.LittleMilk, -285, 150), Stand(Ingredient.Butter, -445, 200),
            Stand(salt, -600, 125), Stand(Ingredient.Egg, -725, 105), Stand(vanilla, -850, 150)) { Heard = number => Alongside(Guess(splashes[number])) };
        mixing = new(this, whisk, box, -420, -200, box.Fill(Vessels.BowlFillHalfMixed), box.Fill(Vessels.BowlFillBatter)) { Drive = Shake };
        ComeLater(box, flourBag, spoon);
        Alongside(TieOn());
        await Enter(box, flourBag, spoon);
        await spoon.Fills(box, flour, Voices.Flour);
        Leave(spoon, flourBag);
        await guests.Come();
        await mixing.Run();
        Game.Blindfold.GiveUp();
        await Next(box);

        Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, box, x, -425, width);

        // Lid on, and both hold on to it. With each knock from inside the frog has another idea, and they get larger.
        async Task Shake(Action<float> show)
        {
            const int knocks = 12;
            Character[] friends = [Game.Pipkin, Game.Guest];
            // Remembered before they climb onto the box, so that each gets back to his own place.
            var places = friends.ToDictionary(static friend => friend, static friend => friend.Position);
            var lid = new Image(box, Pictures.HatLid, width: box.Width, order: 3) { LetsPressesThrough = true };
            var (heard, guessed) = (0, 0);
            mixing!.Tool.Opacity = 0;
            Play(Effects.Drum);
            Alongside(lid.PopUp());
            box.ScaleTo(1.2f);
            foreach (var (number, friend) in friends.Index()) Alongside(friend.GetOn(box, new(370 * number - 185, 325), 0.85f, order: -3));
            await box.MoveTo(middle, 0.45f);
            // After the move has ended, or Advance would pull at the box during it.
            shaken = box;
            await box.RubbedOn(box, 2000, filling: part =>
            {
                show(part);
                // Catches up if part leaps: from 0 to 0.25 it plays three sounds, a splash and two
                // knocks.
                for (; heard < (int)(part * knocks); heard++) Play(heard % 3 == 0 ? Effects.Splash : Effects.Knock);
                // Three guesses, due just past 0.13, 0.47 and 0.8 of the shaking. The index grows
                // with each, so none comes twice.
                if (guessed < guesses.Length && part > (guessed + 0.4f) / guesses.Length) Alongside(Guess(guesses[guessed++]));
            }).Saying(Voices.ShakeIt).ShownAtOnce();
            // Cleared before the box and the friends are turned upright, since Advance would go on
            // tilting them.
            shaken = null;
            box.TurnTo(0, 0.2f);
            box.ScaleTo(1, 0.3f);
            lid.PopOff();
            mixing.Tool.Opacity = 1;
            Play(Effects.Present);
            foreach (var friend in friends)
            {
                friend.TurnTo(0, 0.3f);
                Alongside(friend.GetOn(Game, places[friend], 1, Layers.Friends));
            }
            await box.MoveTo(110, -190, 0.3f);
        }
    }

    async Task Guess(Picture what)
    {
        // Presses go through, so a bubble can't interrupt the rubbing. It lasts about a second:
        // 0.25 to grow, 0.6 to be seen, 0.15 to shrink.
        var thought = Passing(new Image(this, Interface.ThoughtBubble, 690, 345, 400, Layers.Controls - 3) { Scale = Vector2.Zero, LetsPressesThrough = true });
        _ = new Image(thought, what, -8, 34, what.WidthIn(190)) { LetsPressesThrough = true };
        Play(Effects.Pop);
        await thought.ScaleTo(1, 0.25f, ease: Ease.Back);
        await After(0.6f);
        await thought.ScaleTo(0, 0.15f).AndGone();
    }

    /// <summary>It jumps after the finger, and who holds on to it is flung about.</summary>
    protected override void Advance(float seconds)
    {
        // A frame of no length would divide by zero in the pace below.
        if (shaken is not { } box || seconds == 0) return;
        var (before, pointer) = (box.Position, Game.Loop.Pointer);
        // A finger that holds something else doesn't count: the box then drifts back to the
        // middle.
        var goal = pointer.Held is { } held && held.IsPartOf(box) ? Vector2.Clamp(pointer.Place, middle - reach, middle + reach) : middle;
        box.Position = Vector2.Lerp(before, goal, Ease.Follow(14 * seconds));
        var pace = (box.Position.X - before.X) / seconds;
        // The box leans against its motion and the friends with it: at a pace of 900 they aim for
        // -10 and about 26 degrees. The clamps stop them at 13 and 38.
        box.Turn = float.Lerp(box.Turn, Math.Clamp(-pace / 90, -13, 13), Ease.Follow(9 * seconds));
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest])
            friend.Turn = float.Lerp(friend.Turn, Math.Clamp(pace / 35, -38, 38), Ease.Follow(7 * seconds));
    }

    /// <summary>Psst! It is a surprise.</summary>
    async Task TieOn()
    {
        await Game.Guest.Enter();
        await Game.Pipkin.PointAt(Game.Guest.Place);
        Game.Blindfold.Tie();
    }
}
