namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Oil, a whale, and a dolphin show: fish fingers leap through a lifebuoy into its blowhole, dance on the fountain, and leap out again.</summary>
sealed class Frying(FishSticksGame game) : Panel<FishSticksGame>(game)
{
    static readonly (Vector2 Low, Vector2 High) air = (new(-240, 170), new(340, 330));        // between all faces

    protected override async Task Steps()
    {
        var (cat, sticks) = (Game.Guest, Game.Sticks);
        var stove = new Stove(this, -365, -225) { Scale = new(1.15f), Meanwhile = FeelAtSea };
        var pan = new FryingPan(stove, x: 0, y: -15, ware: FishSticksGame.Blowhole);
        var oil = new Portion(this, Ingredient.Oil with { Heap = (Pictures.HotOil, 1.2f) }, pan, 170, 215) { HasShadow = false };
        var line = new Rope(this, Palette.White, 4) { Hook = Pictures.Hook };
        var hoop = new Item(this, Pictures.Hoop, 110, 290, 220, order: 6) { HasShadow = false };
        var near = new Image(hoop, Pictures.Hoop, width: hoop.Width, order: 9) { Fill = 0.5f, LetsPressesThrough = true };      // half of it
        _ = new Around(hoop, 0, hoop.Extent, order: -1);        // the hole, too
        line.Hold(oil);
        _ = new Thief(this, cat, Dish, sticks);
        ComeLater(stove, oil, hoop);
        Stand(pipkin: -780, guest: 640);
        Alongside(stove.Enter());
        Alongside(Fetch(535, -310, scale: 0.85f));
        await oil.DropIn();
        var places = Array.ConvertAll(sticks, static stick => stick.Position);
        await using (Allow(OneOf(sticks).DroppedOn(stove, pan).TakesBack(), SpitOut)) await stove.HeatsUp(oil);
        Alongside(PullUp());
        pan.IsHot = true;
        var rope = new Rope(this, Palette.White, 4);
        rope.Hold(hoop);
        await hoop.DropIn();
        await Perform(sticks, pan.Bottom, pan, Voices.FryIt, scale: 0.74f, (-55, 66), (50, 38), (-20, 2));
        foreach (var stick in sticks) stick.Looks = [Mains.FishFingerFried];
        await pan.Cook(sticks);
        await stove.TurnedOff();
        await Perform(sticks.Reverse(), Dish, Dish, Voices.OnThePlate, scale: 1, FishSticksGame.Places);
        stove.Leave();
        Alongside(Catch());
        Dish.SlideTo(x: 0);
        await Next();

        // A cold bath? It spits them back into the boat, and its wheel shows how to make it warm.
        async Task SpitOut(Food stick)
        {
            Play(Effects.Spray, speed: 1.3f);
            stove.Squash(0.08f);
            stove.Switch.Wobble(50, 0.9f);
            var place = places[Array.IndexOf(sticks, stick)];
            await stick.JumpOnto(Dish, place.X, place.Y, height: 260);
        }

        // The bottle hangs on its line until both are out of sight.
        async Task PullUp()
        {
            await Until(() => oil.Place.Y > 540);
            line.Remove();
        }

        // The fountain tosses them, higher and higher. The cat snaps at the air.
        Task FeelAtSea() => InARow(sticks, 0.2f, async stick =>
        {
            for (var toss = 1; toss <= 3; toss++)
            {
                Play(Effects.Splash, 0.7f, speed: 0.9f + 0.15f * toss);
                cat.OpenMouth(0.3f);
                stick.Wobble(28, 0.6f);
                await stick.Hop(180 + 90 * toss, 0.62f);
            }
        });

        // From the top to the bottom. Wherever the child holds the lifebuoy, the next one leaps through it. It may carry them by hand, too.
        async Task Perform(IEnumerable<Food> fish, Thing ground, Thing to, Sound words, float scale, params (float X, float Y)[] free)
        {
            var places = new Places(ground, free);
            for (var left = fish.ToList(); left.Count > 0;)
            {
                var taken = await Any(hoop.Pressed(), hoop.PulledOut(), OneOf<Thing>([hoop]).MeantBy([.. left]), OneOf<Thing>(left).DroppedOn(to).TakesBack()).Saying(words);
                var next = taken as Food ?? left[0];
                left.Remove(next);
                Alongside(taken == hoop ? Leap(next) : places.Lay(next, scale));
            }
            await Until(() => Array.TrueForAll(sticks, stick => stick.Parent == ground && !stick.IsJumping));

            async Task Leap(Food stick)
            {
                var side = MathF.Sign(ground.Place.X - stick.Place.X);
                Play(Effects.Splash);
                cat.OpenMouth(0.8f);                 // a fish!
                hoop.MoveTo(Vector2.Clamp(hoop.Position, air.Low, air.High), 0.1f);
                stick.PutOn(hoop);
                stick.Turn = 40 * side;
                stick.TurnTo(0, 0.3f);
                await stick.JumpTo(new(170 * side, 0), 60, 0.35f);
                hoop.Wobble(12 * side);
                await places.Lay(stick, scale);
            }
        }

        // She isn't hungry at all. But now it is her turn to leap, and she gets stuck.
        async Task Catch()
        {
            hoop.TurnTo(90, 0.3f);
            hoop.ScaleTo(1.35f, 0.3f);
            await hoop.MoveToPlace(cat.Place + new Vector2(0, 300), 0.3f);
            Alongside(rope.LetGo());
            foreach (var (half, order) in new[] { (near, 3), (hoop, -1) })
            {
                Passing(half).PutOn(cat);
                half.Order = order;
                half.MoveTo(0, -115, 0.3f, ease: Ease.In);
            }
            await After(0.3f);
            Play(Effects.ButterPlop);
            await cat.Squash(0.15f);
        }
    }
}
