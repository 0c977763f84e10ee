/*
 * Plays the cutting step of the club sandwich as one long asynchronous script, in which each food
 * waits for the child's gestures. Steps lays out slope, blades, foods and snowman, then runs its
 * loop once for each food: it is chosen, skis two legs, is cut on the way and is dropped on the
 * snowman. The list of foods still left drives all this, as pace, somersaults and the snowman's
 * size follow from its count. Pipkin and Guest are borrowed through Watch, and TidyUp gives them
 * back to the game.
 */
namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// Vegetables go skiing, in bobble hats: a finger leads them down a slope on which blades of ice stand. Below, a snowman has been waiting for just that: now he gets
/// earmuffs, a medal, a belt and a necklace.
/// </summary>
sealed class Slicing(ClubSandwichGame game) : Panel<ClubSandwichGame>(game)
{
    const float Steep = -13;                         // degrees
    /// <summary>
    /// A food finds its garment by its index in here, so foods has to keep the same order. Lettuce,
    /// cheese and bread are missing, as the snowman gets those without any cutting.
    /// </summary>
    static readonly (Cuttable Kind, Garment Garment, Vector2 Place)[] kinds =
    [
        (Cuttable.Onion, Garment.Earmuffs, new(-785, -175)), (Cuttable.Tomato, Garment.Medal, new(-560, -335)),
        (Cuttable.Cucumber, Garment.Belt, new(-150, -405)), (Cuttable.Chili, Garment.Necklace, new(245, -440)),
    ];
    static readonly Vector2 start = new(-610, 175);
    /// <summary>
    /// The last point of a leg is where the food is sent. SkisOn compares nothing but x, so the
    /// points have to run from left to right.
    /// </summary>
    static readonly Vector2[][] ways = [[new(-480, 0), new(-350, -30), new(-210, -55)], [new(-60, -120), new(70, -130), new(230, -175)]];
    static readonly Vector2[] blades = [new(-440, 45), new(-70, -35), new(165, -85)];

    protected override async Task Steps()
    {
        var piste = new Image(this, Pictures.Piste, width: 1920, order: -1) { IsFixed = true };
        Image[] ice = [.. blades.Select(place => new Image(this, Pictures.Icicle, place.X, place.Y, 92) { Turn = 180 })];
        var snowman = new Snowman(this, 665, 0);
        snowman.Grow(0);
        var bread = snowman.Wear(Garment.All[^1]);   // for whom all that is
        // It sits 50 too low until the cheese comes to lie beside it; Dress then lifts it to zero.
        bread.Position = new(0, -50);
        Food[] foods = [.. kinds.Select(kind => new Food(this, kind.Kind.Whole, kind.Place.X, kind.Place.Y, 1.75f * kind.Kind.Width, order: 2) { Looks = kind.Kind.Looks })];
        ComeLater([snowman, .. foods]);
        Watch(Game.Pipkin, -255, 245);
        Watch(Game.Guest, 335, 119);
        var tongue = new Tongue(Game.Guest);
        Alongside(snowman.Enter());
        await Enter(foods);
        for (var left = foods.ToList(); left.Count > 0;)
        {
            // Both are read before the food leaves the list, so loops runs 0, 1, 2, 3. Further
            // down left.Count is already one less: 3, 2, 1, 0.
            var (isKnown, loops) = (left.Count < foods.Length, foods.Length - left.Count);
            var food = await OneOf(left).DroppedOn(piste).Saying(Voices.CutIt).Quietly(isKnown);
            left.Remove(food);
            var garment = kinds[Array.IndexOf(foods, food)].Garment;
            food.PutOn(this);
            food.Order = 1;                          // behind those that still wait
            food.TurnTo(Steep, 0.2f);
            food.ScaleTo(1.05f, 0.2f);
            Alongside(food.JumpTo(start, 120, 0.25f).Yields());
            var skis = new Image(food, Pictures.Skis, 0, -0.9f * food.Extent.Y, 1.15f * food.Width, order: -1) { LetsPressesThrough = true };
            var hat = new Image(food, Pictures.BobbleHat, 0, 0.9f * food.Extent.Y, 150, order: 1) { LetsPressesThrough = true };
            foreach (var (leg, way) in ways.Index())
            {
                // The first leg needs a gesture, and tracing, rubbing or a mere press will do. The
                // second needs one only if the swipe has ended too early.
                if (leg == 0 || !await SkisOn(way[0]))
                    await Any(food.Traced(piste, way), food.RubbedOn(piste, 250).TakesBack(), OneOf<Thing>([food, piste]).Pressed().TakesBack())
                        .Saying(Voices.CutIt).Quietly(isKnown).ShownAtOnce(!isKnown && leg == 0);
                Play(Effects.Whee, speed: 1.5f - 0.1f * left.Count);
                // The angle is absolute, so both legs aim at the same one: with loops = 2 it is
                // -13 - 720 = -733, two whole turns that end at the old slant.
                if (isKnown) food.TurnTo(Steep - 360 * loops, 0.3f);         // each dares one more somersault
                Cut(food, leg);
                if (loops > 1) food.ScaleTo(1.15f + 0.13f * leg, 0.3f);        // and rolls itself larger, like a snowball
                await (loops == kinds.Length - 1 ? food.JumpTo(way[^1], 130, 0.25f) : food.MoveTo(way[^1], 0.15f)).Yields();
                if (leg == 0) Cut(food, 1);
            }
            food.NameAloud();
            await food.DroppedOn(snowman).Saying(Voices.DecorateIt).Quietly(isKnown);
            // Hidden, but its place is still read below: from there the slices set out.
            food.IsVisible = false;
            Alongside(snowman.Wear(garment, food.Place));
            Cheer(snowman);
            // Counted after the removal, so 1 to 4, which makes his size 1.01 to 1.34.
            snowman.Grow(foods.Length - left.Count);
            Alongside(Lick());
        }
        snowman.PutOnSkis();                         // now he wants to, too
        Play(Effects.Whee, speed: 0.8f);
        Game.Pipkin.MoveTo(-430, 222, 0.4f);         // so large is he that they make room
        Game.Guest.MoveTo(490, 85, 0.4f);
        await snowman.JumpTo(snowman.Position with { X = -10 }, 120, 0.4f);
        Alongside(Dress());
        // There is a single flag, so it has to arrive here before it can jump on to the hat.
        await Game.PlantFlag(snowman, new(60, 385));
        await Game.PlantFlag(Game.Pipkin, ClubSandwichGame.HatTop);  // higher still, white, steep, and full of snow
        Game.Pipkin.Glance(Game.Pipkin.ToScene(ClubSandwichGame.HatTop), 3);
        Game.Pipkin.OpenMouth(1.2f);
        Game.Guest.Cheer();
        await Next();

        // Friends have something for him, too.
        async Task Dress()
        {
            foreach (var (garment, friend) in new[] { (Garment.All[0], Game.Pipkin), (Garment.All[^2], Game.Guest), (Garment.All[^3], Game.Guest) })
                Alongside(snowman.Wear(garment, friend.Place));
            await bread.MoveTo(0, 0, 0.3f, ease: Ease.Back);
        }

        // A cow is glad, and somebody stands beside her.
        async Task Lick()
        {
            await tongue.Flick(Game.Pipkin.ToScene(0, 150));
            Play(Effects.Slurp);
            Game.Pipkin.Squash(0.18f, 0.5f);
            Game.Guest.Hop(40);
        }

        // One long swipe goes through all of them.
        async Task<bool> SkisOn(Vector2 next)
        {
            var finger = Scene.Loop.Pointer;
            // A finger that is already lifted ends this at once with false; one that rests before
            // that point keeps the food waiting.
            await Until(() => !finger.IsDown || ToLocal(finger.Place).X > next.X);
            return finger.IsDown;
        }

        void Cut(Food food, int blade)
        {
            Scene.PlayNote(Effects.GlassRing, 2 * blade + foods.Length);
            ice[blade].Wobble(14);
            // Slicing is a change of picture, one step through the Looks that the food got from
            // its kind.
            food.TakeNextLook();
            food.Squash(0.1f, 0.3f);
            Game.Celebration.Burst(food.Place, 5);
        }
    }

    /// <summary>From behind the ridge.</summary>
    void Watch(Character friend, float x, float y)
    {
        // Order -2 lies behind the slope's -1, which so hides their lower part.
        friend.PutOn(this, x, y);
        (friend.Order, friend.IsVisible, friend.Scale) = (-2, true, new(0.9f));
    }

    protected internal override void TidyUp()
    {
        // Watch has put both on this panel, so they have to be handed back to the game.
        Game.Pipkin.ComeBack(Game, -610);
        Game.Guest.ComeBack(Game, 560);
    }
}
