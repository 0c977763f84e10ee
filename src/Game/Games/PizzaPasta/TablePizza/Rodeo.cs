namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The last table has nothing on its back but two friends, and it can't stand still. Its tail is pizza. Two slices of that are a leap over a fence. Last comes a pizza as large
/// as a barn, and they leap right through it.
/// </summary>
sealed class Rodeo : Thing
{
    const int Slices = 12;
    const float Beat = 0.28f, Wide = 350, Apart = 360f / Slices, Rider = 0.92f, Aside = 100, Low = -45, Size = 0.92f, Aloft = 0.66f;      // Apart: degrees from slice to slice
    /// <summary>With all that went onto the pizza.</summary>
    static readonly Picture slice = new Collage("pizza-slice", Pictures.Slice.Size, (Pictures.Slice, 0, 0, Pictures.Slice.Size.X),
        (Vegetables.MushroomSlice, -88, 72, 112), (Vegetables.CapsicumGreenSlice, 88, 70, 104), (Pizza.Pictures.ChickenStrip, -38, -32, 110),
        (Vegetables.OliveBlackRing, 48, -40, 84), (Pictures.KetchupHeart, 0, 46, 104), (Vegetables.OliveBlackRing, 4, -130, 70));
    static readonly Picture[] toppings = [Vegetables.MushroomSlice, Vegetables.CapsicumGreenSlice, Pizza.Pictures.ChickenStrip, Vegetables.OliveBlackRing, Pictures.KetchupHeart];
    // Pony and riders, as large as their hole is.
    static readonly (float X, float Y, float Size)[] shape =
    [
        (-190, -70, 180), (70, -70, 190), (330, -60, 180), (-125, 250, 165), (185, 250, 165), (470, 290, 140), (-190, -300, 85), (330, -300, 85),
    ];
    static readonly Vector2 root = new(-545, 60), rump = new(-315, 20);           // root: the middle of its tail
    static readonly (Picture Tail, Sound Noise)[] tails =
    [
        (Garden.Balloon, Effects.Giggle), (Sweets.CandyLollipop, Effects.Pop), (Sweets.Pineapple, Effects.Squeak), (Sweets.PaperUmbrellaPink, Effects.WhooshOut),
        (Spaghetti.Pictures.NoodleBall, Effects.Slurp), (Sweets.PopsicleRed, Effects.Shudder), (Vegetables.BroccoliFloret, Effects.Boing),
    ];
    readonly TablePizzaGame game;
    readonly Thing pony;
    readonly Image head, shadow;
    readonly Image[] legs;
    readonly List<Image> tail = [];
    Thing? pinned;                                   // in place of its tail
    Thing? planet;                                   // below its hooves
    float ground;
    int leaps, pins;
    bool isAloft;

    public Rodeo(TablePizzaGame game) : base(game, order: 1)
    {
        (this.game, IsFixed, IsVisible) = (game, true, false);
        shadow = new(this, Interface.Shadow, 140, -452, 1150, order: -1) { LetsPressesThrough = true };
        pony = new(this);
        legs = [.. ((float[])[-250, -130, 270, 390]).Select((x, i) => new Image(pony, Pony.Leg(Palette.Orange), x, -290, 128, order: i % 2 == 0 ? -4 : 1))];
        _ = new Image(pony, Pictures.PonyBody, 70, -70, 880);
        head = new(pony, Pony.Head(Palette.Orange), 436, 225, 315, order: -1);
        for (var i = 0; i < Slices; i++)
        {
            var turn = Apart * i;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
            tail.Add(new(pony, slice, root.X - 0.56f * Wide * sin, root.Y + 0.56f * Wide * cos, Wide, order: -2 * Slices + i) { Turn = turn });
        }
    }

    /// <summary>One behind the other, they jump up.</summary>
    public async Task Mount()
    {
        const float away = -1900;
        (pony.Position, pony.Scale) = (new(away, Low), new(Size));
        IsVisible = true;
        Play(Effects.NoseTrumpet);
        pony.MoveTo(Aside, Low, 0.9f, ease: Ease.Out);
        await After(0.6f);
        await InARow(new[] { (game.Guest, 185f), (game.Pipkin, -125f) }, 0.15f, async seat =>
        {
            var (friend, x) = seat;
            await friend.GetOn(pony, new(x, 75 + 212 * Rider), Rider, order: -2);
            pony.Squash(0.05f, 0.3f);
        });
    }

    /// <summary>Over the fence, and one of them has slices in the air.</summary>
    public async Task Leap(Character friend, Image[] slices)
    {
        const float seconds = 1, high = 60;
        leaps++;
        var eaten = Task.WhenAll(slices.Select(friend.Taste));
        if (tail.Count == 0)
        {
            await Burst();
            await eaten;
            return;
        }
        var fence = new Image(this, Pictures.Fence, 1400, -335, 520, order: 3) { LetsPressesThrough = true };
        Alongside(fence.MoveTo(-1500, -335, seconds, ease: Ease.Linear).AndGone());
        Play(Effects.Whee, speed: 0.9f + 0.05f * leaps);
        pony.Hop(high + 3 * leaps, 0.9f * seconds);
        pony.Wobble(4, 0.9f * seconds);
        await eaten;
    }

    /// <summary>It rolls up, and there is no way round it. What is missing then looks just like them.</summary>
    async Task Burst()
    {
        const float seconds = 0.8f, wide = 1200, way = 1750, turn = 167;         // turn: as a wheel does that rolls so far
        var pizza = new Bites(this, pony.Position.X + way, 130, 72, order: -2) { Crumb = Palette.Butter, Turn = -turn };
        foreach (var layer in (Picture[])[game.Pie.Base.Picture, Mains.PizzaCheeseMelted]) _ = new Image(pizza, layer, width: wide);
        for (var i = 0; i < 15; i++)
        {
            var place = Vector2.Transform(new(0, (i % 3 == 0 ? 0.2f : 0.34f) * wide), Matrix3x2.CreateRotation(i * MathF.Tau / 15));
            _ = new Image(pizza, toppings[i % toppings.Length], place.X, place.Y, 190);
        }
        Play(Effects.NoseTrumpet, speed: 1.2f);
        pony.Hop(110, 2 * seconds);
        await Roll(0, seconds, Ease.Out);
        foreach (var (x, y, size) in shape) pizza.Open(pizza.ToLocal(pony.ToScene(x, y)), size);
        foreach (var friend in (ReadOnlySpan<Character>)[game.Pipkin, game.Guest]) Alongside(friend.Munch());
        await Roll(1, 1.3f * seconds, Ease.In);
        pizza.Remove();

        Motion Roll(int side, float seconds, Func<float, float> ease)
        {
            pizza.TurnTo(side * turn, seconds, ease: ease);
            return pizza.MoveTo(pony.Position.X - side * way, pizza.Position.Y, seconds, ease: ease);
        }
    }

    /// <summary>Over the last fence, over the meadow, and over the moon. Only its tail is gone.</summary>
    public async Task LeapOverTheMoon()
    {
        isAloft = true;
        Play(Effects.NoseTrumpet, speed: 1.3f);
        Play(Effects.WhooshOut);
        game.Dream(isAsleep: true);
        shadow.FadeTo(0, 0.2f);
        pony.ScaleTo(Aloft, 0.7f);
        pony.TurnTo(14, 0.4f);
        foreach (var friend in (ReadOnlySpan<Character>)[game.Pipkin, game.Guest]) friend.GrowTo(1.12f);      // they stay as near as that
        await pony.MoveTo(0, 260, 0.6f, ease: Ease.Out);
        pony.TurnTo(0, 0.4f);
        PinOn();
    }

    public async Task LandOn(Thing next)
    {
        const float seconds = 0.5f, top = -80;
        planet = null;
        pony.MoveTo(0, 260, seconds);
        await After(seconds);                        // until it has come up
        (planet, ground) = (next, top);
    }

    /// <summary>Whatever is eaten below it, it stands on what is left.</summary>
    void Sink(float seconds)
    {
        const float lowest = -500, wide = 150, step = 10, legs = 440;
        if (planet is null) return;
        while (ground > lowest && !planet.Covers(new(-wide, ground)) && !planet.Covers(new(0, ground)) && !planet.Covers(new(wide, ground))) ground -= step;
        pony.Position = Vector2.Lerp(pony.Position, new(0, ground + Aloft * legs), Ease.Follow(7 * seconds));
    }

    /// <summary>Whatever is at hand is a tail, and it isn't glad of each.</summary>
    public void PinOn()
    {
        const float length = 470, hidden = 40;
        if (pinned is { } old)
        {
            old.PutOn(this);
            Alongside(old.JumpTo(old.Position + new Vector2(-500, -900), 300, 0.7f, turn: 500).AndGone());
        }
        var (tail, noise) = tails[pins++ % tails.Length];
        pinned = new(pony, rump.X, rump.Y, order: -3) { Scale = default };
        var drawn = tail.DrawnAround(1);
        _ = new Image(pinned, tail, 0, length * drawn.Bottom / drawn.Height - hidden, length / drawn.Height);
        pinned.ScaleTo(1, 0.3f, ease: Ease.Back);
        Play(noise);
        pony.Hop(70 + 20 * (pins % 4), 0.5f);
        pony.Wobble(6, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        Sink(seconds);
        var beat = Scene.Clock.Now * MathF.PI / (isAloft ? 3 * Beat : Beat);
        foreach (var (i, leg) in legs.Index()) leg.Turn = 24 * MathF.Sin(beat + 2.1f * i);
        head.Turn = 4 * MathF.Sin(beat + 1);
        pinned?.Turn = 62 + 14 * MathF.Sin(0.8f * beat);
    }

    /// <summary>The finger leads it up and over, and each time it leaps, and two slices fly. It does at a touch, too.</summary>
    public sealed class Ride(Rodeo rodeo) : Leading
    {
        const int AtOnce = 2;
        const float High = 170;
        float? ground;                               // how low the finger has been

        protected override float Pause => 1;
        protected override Vector2[] Way => [new(-250, -330), new(50, 250), new(350, -330), new(600, 250)];
        protected override void Rest() => (ground, rodeo.pony.Turn) = (null, 0.9f * rodeo.pony.Turn);

        protected override bool Lead(Vector2 finger)
        {
            ground = MathF.Min(ground ?? finger.Y, finger.Y);
            rodeo.pony.Turn = float.Lerp(rodeo.pony.Turn, Math.Clamp(0.05f * (finger.Y - ground.Value), 0, 12), 0.15f);       // it looks up to it
            if (IsTooSoon || finger.Y - ground < High) return false;
            ground = finger.Y;
            return true;
        }

        public override bool IsOver => rodeo.tail.Count == 0;
        public override Vector2 Nearest(Vector2 place) => rodeo.tail.MinBy(slice => Vector2.Distance(slice.Place, place))?.Place ?? place;

        public override async Task Give(Character friend, Vector2? near)
        {
            var place = near ?? rodeo.head.Place;
            Image[] slices = [.. rodeo.tail.OrderBy(slice => Vector2.Distance(slice.Place, place)).Take(AtOnce)];
            if (slices.Length == 0) return;
            rodeo.tail.RemoveAll(slices.Contains);
            await rodeo.Leap(friend, slices);
        }
    }
}
