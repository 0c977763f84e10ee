namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Oil and fire. With hook and line the fish fingers are fished off their plate, and out of the wok again. In there they feel at sea.</summary>
sealed class Frying : Panel<FishSticksGame>
{
    static readonly Vector2 high = new(95, 330);
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Portion oil;
    readonly Item hook;

    public Frying(FishSticksGame game) : base(game)
    {
        stove = new(this, -330, -240) { Meanwhile = Leap };
        pan = new(stove, x: 79, ware: Ware.Wok);
        oil = new(this, Ingredient.Oil with { Heap = (Pantry.OilFilm, 1.2f) }, pan, 300, -260);
        hook = new(this, Pictures.Hook, high.X, high.Y, 100, order: 6) { HasShadow = false };
        new Rope(this, Palette.White, 4).Hold(hook);
        _ = new Thief(this, game.Guest, Dish, Game.Sticks);
        ComeLater(stove, oil);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -780, guest: 640);
        await Enter(stove, oil);
        await stove.HeatsUp(oil);
        pan.IsHot = true;
        await Fetch(480, -310, scale: 0.85f);
        await Fish(Game.Sticks, pan, pan.Bottom, Voices.FryIt, scale: 0.62f, (-70, 60), (60, 35), (-30, 0));
        foreach (var stick in Game.Sticks) stick.Looks = [Mains.FishFingerFried];
        await pan.Cook(Game.Sticks);
        await stove.TurnedOff();
        await Fish(Game.Sticks.Reverse(), Dish, Dish, Voices.OnThePlate, scale: 1, FishSticksGame.Places);
        stove.Leave();
        Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>Like dolphins, each higher than the one before. The cat snaps at the air.</summary>
    async Task Leap()
    {
        foreach (var (i, stick) in Game.Sticks.Index())
        {
            Play(Effects.Splash, speed: 1 + 0.15f * i);
            Game.Guest.OpenMouth(0.5f);
            stick.Wobble(28, 0.7f);
            await stick.Hop(170 + 90 * i, 0.7f);
        }
    }

    /// <summary>Down goes the hook, and one after the other bites. Who carries a fish finger by hand may do so, too.</summary>
    /// <param name="sticks">From the top to the bottom.</param>
    async Task Fish(IEnumerable<Food> sticks, Thing to, Thing ground, Sound words, float scale, params (float X, float Y)[] free)
    {
        var places = new Places(ground, free);
        for (var left = sticks.ToList(); left.Count > 0;)
        {
            Thing from = left[0].Parent == Dish ? Dish : pan;
            var taken = await Any(hook.DroppedOn(from), OneOf<Thing>(left).DroppedOn(to).TakesBack()).Saying(words).Quietly(left.Count < Game.Sticks.Length);
            var stick = taken as Food ?? left[0];
            left.Remove(stick);
            if (taken == hook) await Lift(stick, to);
            Alongside(places.Lay(stick, scale));
        }
        await Until(() => Array.TrueForAll(Game.Sticks, stick => stick.Parent == ground && !stick.IsJumping));
    }

    async Task Lift(Food stick, Thing to)
    {
        hook.IsOnTop = true;
        await hook.MoveToPlace(stick.Place + new Vector2(8, 70), 0.08f);
        Play(Effects.Bubble);
        Game.Guest.OpenMouth(0.8f);                  // a fish!
        stick.PutOn(hook);
        stick.TurnTo(-14, 0.2f);
        await hook.MoveToPlace((stick.Place + to.Place) / 2 + new Vector2(0, 330), 0.13f);
        (hook.Home, hook.IsOnTop) = (null, false);
        hook.MoveTo(high, 0.4f);
    }
}
