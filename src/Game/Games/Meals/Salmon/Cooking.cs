/*
 * Runs the rice scene from first press to last bow, with Steps as the script and its local
 * functions as the set pieces. The moon and a hat-shaped vessel hang on one cradle, so whatever
 * rocks or slides the cradle carries both. Ingredients go from their covered portions into the
 * hat, raw rice gives way to cooked, and three lumps and a rabbit then come out through Rising.
 * Hat, moon and rabbit each have a double in the game, which is hidden while the one here is in
 * use.
 */
namespace Pipkin.Games.Meals.Salmon;

/// <summary>A conjurer needs no pot: on the moon rice swells in the waiter's top hat, and its smell wakes the town. Out come three heaps, and somebody else.</summary>
sealed class Cooking(SalmonGame game) : Panel<SalmonGame>(game)
{
    /// <summary>
    /// The waiter's own hat is 330 wide, so at this scale (about 0.61) the vessel covers it and the
    /// two can be swapped unseen.
    /// </summary>
    const float Wide = 540, Small = 330 / Wide;      // as it is on his head
    static readonly Ware topHat = Ware.Colander with { Back = Pictures.HatBack, Front = Pictures.HatFront };
    static readonly Ingredient[] recipe = [Ingredient.RiceBowl, Ingredient.LittleWater];          // nobody sees how deep a hat is

    protected override async Task Steps()
    {
        var cradle = new Thing(this, 0, -235);       // it rocks
        var glow = new Image(cradle, Interface.Glow, width: 900, order: -1) { Opacity = 0, LetsPressesThrough = true };
        var moon = new Image(cradle, Pictures.Moon, width: 720, order: 2);
        var hat = new Vessel(cradle, topHat, 0, 205, Wide) { HasShadow = false, IsVisible = false };
        var steam = new Particles(hat, Sprays.Steam, 0, hat.Middle.Y, order: -2);
        var cooked = hat.Heap(Pantry.RiceHeapCooked, 0.95f);
        Portion[] portions = [.. recipe.Select(kind => new Portion(this, kind, hat, 640, -240) { Scale = new(1.4f) })];
        foreach (var portion in portions) Cover(portion);
        ComeLater([moon, .. portions]);
        Stand(pipkin: -745, guest: 640);
        Game.Town.Moon.IsVisible = false;
        await moon.JumpOut(Game.Town.Moon.Place, height: 60);
        Alongside(LendHat());
        moon.WhenTouched = () => Alongside(cradle.Wobble(9, 0.6f));
        await moon.Pressed().Saying(Voices.TurnItOn).ShownAtOnce();
        Play(Effects.StarBurst);
        Alongside(moon.Punch(0.12f, 0.6f));
        glow.FadeTo(1, 0.4f);
        await Portion.OneByOne(portions);
        steam.Flows = true;
        var cooking = cooked.Rise(Machine.Seconds);
        // The raw food fades over the same span in which the cooked heap rises, so one seems to
        // turn into the other.
        foreach (var portion in portions) portion.Placed.FadeTo(0, Machine.Seconds);
        Alongside(Game.Town.Wake(hat));
        // Four swings of a quarter each fill the cooking time; the wobble grows 5, 7, 9, 11 and
        // the bubbling gets quicker with it.
        for (var swing = 0; swing < 4; swing++)
        {
            Play(Effects.Bubble, speed: 0.8f + 0.1f * swing);
            cradle.Wobble(5 + 2 * swing, Machine.Seconds / 4);
            await After(Machine.Seconds / 4);
        }
        await cooking;
        Cheer(hat);
        steam.Flows = false;
        Alongside(Fetch(470, -304));
        await cradle.SlideTo(x: -330);
        Alongside(cooked.FadeTo(0));
        foreach (var (i, heap) in Game.Rice.Index())
        {
            var lump = Rising(Pantry.RiceHeapCooked, 250 + 70 * i, 1);
            await lump.DroppedOn(Dish).Saying(Voices.PutItIn).Quietly(i > 0);
            // Not awaited, so the next lump can rise while this one is still flying to its heap.
            Alongside(Serve(lump, heap));
        }
        Game.Town.Neighbours[1].IsVisible = false;                   // she couldn't wait
        var guest = Rising(Faces.Rabbit.Waiting, 300, 0.72f);
        await Any(guest.Pressed(), guest.PulledOut()).Saying(Voices.OneMore).ShownAtOnce();
        await GoHome(guest);
        glow.FadeTo(0);
        await PutOnHat(hat);
        moon.IsVisible = false;
        Alongside(Game.Town.Moon.PopUp());
        Game.Steam.Flows = true;
        await Dish.SlideTo(x: 0);
        // The bow runs while Next is awaited, and is itself awaited afterwards because only its
        // end puts the waiter back on the game.
        var bow = Game.Bow();
        await Next();
        await bow;

        // So much of it looks out over the brim.
        Food Rising(Picture picture, float width, float part)
        {
            var rising = new Food(hat.Inside, picture, 0, 0, width, order: 60) { FillFrom = FillFrom.Top, Fill = part, HasShadow = false, IsLoose = true };
            // Lifting by the part that shows keeps the lower edge of what is seen 20 below the
            // hat's middle: a whole lump (1) has its centre half its height above that edge, the
            // rabbit (0.72) only 0.22 of hers.
            var place = hat.Middle + new Vector2(0, (part - 0.5f) * rising.Height - 20);
            rising.Position = place - new Vector2(0, 60);
            Play(Effects.Pop);
            hat.Squash(0.1f);
            rising.MoveTo(place, 0.3f, ease: Ease.Back);
            return rising;
        }

        // Each lump is larger than the one before it.
        async Task Serve(Food lump, Item heap)
        {
            lump.PutOn(Dish);
            lump.IsOnTop = true;
            // Brings the lump to the size of the heap that replaces it: for a heap 350 wide at
            // scale 1, a lump of 250 grows to 1.4 and one of 390 shrinks to about 0.9.
            lump.ScaleTo(heap.Scale.X * heap.Width / lump.Width, 0.35f);
            await lump.JumpTo(heap.Position, 160, 0.35f, turn: 360).AndGone();
            Play(Effects.ButterPlop);
            await heap.PopUp();
        }

        async Task GoHome(Food guest)
        {
            Play(Effects.Whee);
            guest.PutOn(this);
            (guest.IsOnTop, guest.Fill) = (true, 1);
            guest.ScaleTo(0.35f, 0.7f);
            await guest.JumpTo(ToLocal(Game.Town.Neighbours[1].Place), 260, 0.7f, turn: 360).AndGone();
            Play(Effects.KnockOnce);
            Game.Town.Neighbours[1].IsVisible = true;
            Alongside(Game.Town.Neighbours[1].Hop(20));
        }

        // With an elegant throw.
        async Task LendHat()
        {
            const float seconds = 0.6f;
            // The resting place must be kept before the next line moves the hat to his head, since
            // the jump ends there.
            var place = hat.Position;
            (hat.Position, hat.Scale, hat.Turn) = (cradle.ToLocal(OnHisHead), new(Small), 180);
            (hat.IsVisible, hat.IsOnTop, Game.Hat.IsVisible) = (true, true, false);
            Play(Effects.WhooshIn);
            hat.ScaleTo(1, seconds);
            await hat.JumpTo(place, 150, seconds, turn: 360);
            (hat.IsOnTop, hat.Turn) = (false, 0);
            Play(Effects.GlassRing);
        }
    }

    /// <summary>What a waiter brings is under a silver dome. The child lifts it: ta-da!</summary>
    void Cover(Portion portion)
    {
        var dome = new Image(portion, Vessels.Cloche, 0, 20, 1.5f * MathF.Max(portion.Width, portion.Height), order: 5);
        portion.WhenTouched = () => dome.Hop(50, 0.3f);
        portion.Needs = choice => choice.RubbedOn(portion, 80, filling: part => dome.Position = new(0, 20 + 110 * part));
        portion.Gives = served =>
        {
            // Taken off the portion first, or it would travel into the hat with the food; its
            // flight is then reckoned on the panel.
            dome.PutOn(this);
            Play(Effects.GlassRing);
            Alongside(dome.JumpTo(dome.Position + new Vector2(900, 100), 0, 0.6f, turn: -200).AndGone());
            return served.Give();
        };
    }

    /// <summary>It is still warm.</summary>
    async Task PutOnHat(Vessel hat)
    {
        const float seconds = 0.4f;
        hat.PutOn(this);
        hat.IsOnTop = true;
        hat.ScaleTo(Small, seconds);
        await hat.JumpTo(ToLocal(OnHisHead), 120, seconds, turn: 180);
        (hat.IsVisible, Game.Hat.IsVisible) = (false, true);
        Play(Effects.KnockOnce);
        Game.Guest.Squash();
    }

    /// <summary>
    /// In scene coordinates, so each user converts it for the hat's parent at that moment: the
    /// cradle in LendHat, the panel in PutOnHat.
    /// </summary>
    Vector2 OnHisHead => Game.Guest.ToScene(0, 210);
}
