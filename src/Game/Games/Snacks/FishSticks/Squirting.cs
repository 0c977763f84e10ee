/*
 * Steps sets out sea, dish, friends and octopuses, then takes touches until at least five squirts,
 * with all three kinds among them, have been called. Each touch goes through Call, which books it
 * and starts Squirt without waiting, so several can be under way at once. Squirt leads to Drizzle
 * for sauce or to Lie for fruit and leaves, and then has the arm filled again. Their tasks gather
 * in coming, which Steps awaits at its end, after Bread has been started as the last act.
 */
namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>The tide is in, and three octopuses know what belongs on fish fingers: one has sauces, one fruit, and one leaves. They squirt it aboard, and friends get wet.</summary>
sealed class Squirting : Panel<FishSticksGame>
{
    static readonly Sauce[] sauces = [new(Pantry.KetchupBottle, Palette.Red), new(Pantry.MayonnaiseBottle, Palette.White), new(Pantry.MustardBottle, Palette.Vanilla)];
    // Slices are fanned out behind the sticks: nobody shall take this for a fruit salad.
    static readonly (Picture[] Looks, float Width, Vector2[] Places, int Order, float Turn)[] garnishes =
    [
        ([Sweets.LemonSlice, Sweets.OrangeSlice, Sweets.LimeSlice], 210, [new(-190, 165), new(0, 205), new(200, 160)], 2, 0),
        ([Vegetables.ParsleyLeaf, Vegetables.BasilLeaf, Vegetables.LettuceLeaf], 155, [new(-285, 8), new(-70, -14), new(185, -10)], 8, 65),
    ];

    /// <summary>
    /// The index is the kind: 0 sauce, 1 fruit, 2 leaves. It must agree with the order of looks in
    /// Steps and with garnishes[Kind - 1].
    /// </summary>
    static readonly (float X, Palette Colour)[] octopuses = [(-640, Palette.Coral), (-135, Palette.Plum), (370, Palette.Teal)];
    /// <summary>
    /// One angle for each stick, and one height on the stick for each sauce, in the order of
    /// sauces: ketchup 8, mayonnaise 32, mustard -16.
    /// </summary>
    static readonly float[] fan = [4, -5, 3], lines = [8, 32, -16];
    readonly Dictionary<Sauce, Layer[]> drizzles;    // each has its own line on each stick
    /// <summary>
    /// What lies on the dish, by its place in garnishes. Each look has a place of its own, so only
    /// the same look takes it over.
    /// </summary>
    readonly Dictionary<Vector2, Thing> aboard = [];
    readonly HashSet<int> kinds = [];
    /// <summary>
    /// Finished tasks stay in here too, which does no harm to WhenAll.
    /// </summary>
    readonly List<Task> coming = [];
    int squirted, poured;

    public Squirting(FishSticksGame game) : base(game) =>
        drizzles = sauces.Zip(lines).ToDictionary(static one => one.First, one => Array.ConvertAll(Game.Sticks, stick =>
            new Layer(new Thing(stick, 0, one.Second, order: 3) { Scale = new(1, 0.5f) }, 0, 0, 290)));

    /// <summary>There is nothing but sea.</summary>
    protected internal override View View => View.Over;

    /// <summary>Four more than the first, of all kinds.</summary>
    bool IsEnough => kinds.Count == 3 && squirted > 4;

    protected override async Task Steps()
    {
        _ = new Image(this, Pictures.Sea, 0, -120, 1980, order: 0) { Scale = new(1, 1.56f), IsFixed = true };
        // At order 7 this water is before the octopuses, who are at 6; the first sea is behind
        // everybody.
        _ = new Image(this, Pictures.Sea, 40, -755, 1980, order: 7) { IsFixed = true };
        Serve(0, 25, scale: 1.2f);
        Dish.HasShadow = false;
        Game.ServeDip();
        foreach (var (i, stick) in Game.Sticks.Index()) stick.Turn = fan[i];
        foreach (var (friend, x) in new[] { (Game.Pipkin, -560f), (Game.Guest, 560) })
        {
            friend.PutOn(this, x, 285);
            (friend.Order, friend.Scale, friend.IsVisible) = (1, new(0.85f), true);
            _ = new Raft(friend, Pictures.Lifebuoy, -185, 450);
        }
        Picture[][] looks = [[.. sauces.Select(static sauce => sauce.Bottle)], .. garnishes.Select(static garnish => garnish.Looks)];
        Squirter[] squirters = [.. octopuses.Select((one, kind) => new Squirter(this, one.X, -372, one.Colour, kind, looks[kind]))];
        ComeLater(squirters);
        await InARow(squirters, 0.12f, static squirter => squirter.PopUp());
        Squirter.Held[] all = [.. squirters.SelectMany(static squirter => squirter.Load)];
        // Kinds that haven't been squirted yet come first, as false sorts before true, and then
        // whatever was used least. Once there is enough, this offers nothing, but the next rule
        // still takes touches.
        Allow(OneOf(all.Where(one => one.IsReady && !IsEnough).OrderBy(one => kinds.Contains(one.Kind)).ThenBy(static one => one.Times)).Pressed().Saying(Voices.DecorateIt), Call);
        Allow(OneOf(all.Where(static one => one.IsReady)).Pressed().TakesBack(), Call);
        foreach (var squirter in squirters)
            Allow(OneOf(squirter.Load.OrderBy(static one => one.IsReady ? one.Times : int.MaxValue)).MeantBy(squirter).TakesBack(), Call);
        await Until(() => IsEnough);
        // WhenAll takes its list before Bread is added to it, so Bread waits for the squirts
        // called so far and not for itself.
        coming.Add(Bread(squirters, Task.WhenAll(coming)));
        Alongside(coming[^1]);
        await Next(withCamera: true);
        await Hasten(Task.WhenAll(coming));          // all that was called
    }

    protected internal override void TidyUp()
    {
        Dish.HasShadow = true;
        Game.Pipkin.ComeBack(Game, -540);
        Game.Guest.ComeBack(Game, 540);
    }

    protected override void Advance(float seconds)
    {
        // The dish is swayed only while it is on this panel; elsewhere its angle is left alone.
        if (Dish.Parent == this) Dish.Turn = 2 * MathF.Sin(1.7f * Scene.Clock.Now);
    }

    void Call(Squirter.Held one)
    {
        // A touch on the octopus itself can end up here with an arm that isn't ready, if both are
        // empty, since those sort last but aren't left out.
        if (!one.IsReady) return;                    // its arms are still empty
        kinds.Add(one.Kind);
        one.Take();
        // Counted at the call and not at the landing, so that each squirt keeps its own number
        // however they overlap.
        coming.Add(Squirt(one, ++squirted));
        Alongside(coming[^1]);
    }

    /// <summary>Each time there is more of it: a thicker jet, and up to three slices or leaves.</summary>
    async Task Squirt(Squirter.Held one, int times)
    {
        // The first is 39 thick, and from the fifth on it stays at 75.
        var thickness = 30 + 9 * Math.Min(times, 5);
        await one.Octopus.Squirt(one);
        if (one.Kind == 0) await Drizzle(one, thickness);
        else await Lie(one, garnishes[one.Kind - 1], Math.Min(times, 3), thickness);
        // Only now, since Drizzle and Lie look up sauce and place by the picture, and Return
        // changes it.
        await one.Return();
    }

    /// <summary>It runs along all of them. The last drops are for the cat, who isn't hungry: one more each time.</summary>
    async Task Drizzle(Squirter.Held one, float thickness)
    {
        const float seconds = 0.6f;
        var sauce = Array.Find(sauces, sauce => sauce.Bottle == one.Picture)!;
        var jet = new Jet(this, one.Octopus.Mouth, sauce.Colour, thickness);
        // First to the left end, without a stripe. From there the jet takes as long to cross as
        // the stripes take to fill, both in seconds, so they keep together.
        await jet.Tip.MoveTo(-330, 120, 0.2f, ease: Ease.Linear);
        Play(Effects.SqueezeBottle);
        foreach (var drizzle in drizzles[sauce])
        {
            drizzle.Wear(sauce.Drizzle);
            // The same sauce again starts its line afresh, while the other sauces keep theirs.
            drizzle.Fill = 0;
            drizzle.FillTo(1, seconds);
        }
        await jet.Tip.MoveTo(330, 120, seconds, ease: Ease.Linear);
        Alongside(InARow(Enumerable.Range(0, ++poured), 0.2f, _ =>
            Game.Guest.Swallow(new Image(this, Interface.OilDrop.Recoloured(Palette.Honey, sauce.Colour), 400, 240, 70, order: 10) { LetsPressesThrough = true })));
        jet.Remove();
    }

    /// <summary>What lay there before makes room, and whoever is near gets the rest of the water.</summary>
    async Task Lie(Squirter.Held one, (Picture[] Looks, float Width, Vector2[] Places, int Order, float Turn) garnish, int pieces, float thickness)
    {
        var place = garnish.Places[Array.IndexOf(garnish.Looks, one.Picture)];
        var jet = new Jet(this, one.Octopus.Mouth, Palette.Sky, thickness);
        var piece = new Thing(jet.Tip);
        for (var i = 0; i < pieces; i++)
        {
            // Counted from the middle: three pieces get -1, 0 and 1, so they are at -66, 0 and 66,
            // the outer two 14 lower and turned by 18 and -18. Two get -0.5 and 0.5, and a single
            // one lies straight.
            var aside = i - (pieces - 1) / 2f;
            _ = new Image(piece, one.Picture, 66 * aside, -14 * aside * aside, one.Picture.WidthIn(garnish.Width)) { Turn = -18 * aside, LetsPressesThrough = true };
        }
        jet.Tip.TurnTo(360, 0.35f);
        // The tip moves on the panel but the place is on the dish, hence ToScene. It stops 90
        // above, and the piece drops the rest of the way.
        await jet.Tip.MoveTo(Dish.ToScene(place) + new Vector2(0, 90), 0.35f);
        // It has to leave the tip before that swings on to a friend, or it would be carried along.
        piece.PutOn(Dish);
        piece.Order = garnish.Order;
        // Lemon, parsley and basil lie left of the middle and wet Pipkin; the orange at 0 and all
        // to the right of it wet the guest.
        var wet = place.X < 0 ? Game.Pipkin : Game.Guest;
        jet.Tip.MoveTo(wet.Place, 0.15f);
        if (aboard.Remove(place, out var before)) Alongside(before.HopOff());
        aboard[place] = piece;
        await piece.JumpTo(place, 40, 0.2f, turn: garnish.Turn);
        Play(Effects.DropSoft);
        new Particles(wet, Sprays.Spatter(Interface.WaterDrop) with { Width = (50, 26), Speed = (350, 850) }, order: 9).Burst(8 * pieces);
        wet.Squash(0.07f * pieces);
        jet.Remove();
    }

    /// <summary>What is left they squirt all at once. Who isn't hungry has become a fish finger.</summary>
    async Task Bread(Squirter[] squirters, Task before)
    {
        const float seconds = 0.35f;
        var cat = Game.Guest;
        // Sauce drops and splashes for the cat come from these squirts, so the crumbs wait until
        // they are through.
        await before;
        Jet[] jets = [.. squirters.Select(squirter => new Jet(this, squirter.Mouth, Palette.Cream, 62))];
        Play(Effects.Spray, speed: 0.8f);
        foreach (var jet in jets) jet.Tip.MoveTo(cat.Place, seconds);
        // The moves aren't awaited one by one; all jets take this same time, so they hit together.
        await After(seconds);
        Play(Effects.Splash);
        var wide = 2 * cat.Extent.X;
        _ = new Image(cat, Pictures.CrumbCoat, 0, cat.Faces.Neck * wide, wide, order: 3) { LetsPressesThrough = true };
        new Particles(cat, Sprays.Crumbs, order: 9).Burst(20);
        cat.OpenMouth(1);
        cat.Squash(0.25f);
        foreach (var jet in jets) jet.Remove();
        await Game.Pipkin.LickLips();                // she looks delicious
    }
}
