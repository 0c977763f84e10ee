namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Wide awake, the dragon winds through the whole sky with everybody on his back, and dips whoever is thirsty into the soup.</summary>
sealed class Ride : Thing
{
    const int Count = 74;
    const float Thick = 178, High = 60, Above = 50, Below = -270, Left = -690, Right = 1060, Neck = 580, Reach = 210;
    const float Bend = (Above - Below) / 2, Back = Right - Left, Round = MathF.PI * Bend, Long = Back + Round + Neck - Left;
    static readonly Picture drop = Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Coral);
    // Under his hat.
    static readonly (Picture Picture, float Width, Sound Voice)[] lodgers =
    [
        (Pictures.DumplingAwake, 220, Effects.Squeak), (Pictures.Koi, 240, Effects.Splash),
        (Pictures.DragonPeeping, 250, Effects.Giggle), (Pictures.FlyingCloud, 260, Effects.Sneeze),
    ];
    readonly ChineseSoupGame game;
    readonly Image[] fins, edges, scales;
    readonly Image head, moon, dumpling, heap;       // the last two: what the bowl is full of, and who is at the bottom of that
    readonly Vector2 brim;
    readonly Seat[] seats;
    readonly Particles breath;
    Image? lodger;                                   // who sits there just now
    int lifted;
    bool isFree;                                     // nobody leads him to the soup any more
    Vector2? finger;
    float stroked, deep;                             // where it is stroked, and how far that moves it

    public Ride(ChineseSoupGame game) : base(game, order: 2)
    {
        (this.game, IsFixed) = (game, true);
        fins = Parts(new(game), _ => Pictures.DragonFin, 1.3f, 0);           // behind whoever sits there
        edges = Parts(this, _ => Pictures.DragonEdge, 1.12f, 1);
        scales = Parts(this, i => i % 4 == 0 ? Pictures.DragonScales : Pictures.DragonBelly, 1, 2);
        head = new(this, Pictures.DragonAwake, width: 500, order: 3);
        moon = new(game, Pictures.SkyMoon, -205, 290, 480, Layers.Backdrop + 1) { IsFixed = true };
        breath = new(head, Sprays.Cloud(Interface.SteamPuff), 0, -70, order: 1);
        seats = [new(this, game.Pipkin, -480), new(this, game.Guest, 60)];
        game.Dish.IsVisible = false;
        game.Bowl.PutOn(this, -180, -225);
        (game.Bowl.Order, game.Bowl.Turn, game.Bowl.Scale) = (6, 0, new(1.4f));
        var middle = game.Bowl.Middle;
        dumpling = new(game.Bowl, Pictures.DumplingAwake, middle.X, middle.Y + 15, 190) { IsVisible = false, LetsPressesThrough = true };
        brim = middle + new Vector2(0, 65);
        heap = new(game.Bowl, Pictures.SoupHeap, brim.X, brim.Y, game.Bowl.Surface) { LetsPressesThrough = true };
    }

    static Image[] Parts(Thing parent, Func<int, Picture> look, float size, int order) =>
        [.. Enumerable.Range(0, Count).Select(i => new Image(parent, look(i), width: size * Thick, order: order))];

    /// <summary>Head first he goes down with them, and so much less is in the bowl.</summary>
    /// <param name="left">A part of it.</param>
    public async Task Dip(Character friend, float left)
    {
        var sip = new Image(this, drop, width: 120, order: 7) { Position = ToLocal(game.Bowl.ToScene(game.Bowl.Middle + new Vector2(0, 110))), LetsPressesThrough = true };
        Play(Effects.Whee, volume: 0.6f, speed: 1.4f - 0.4f * left);
        Alongside(Slurp());
        await friend.Taste(sip);

        async Task Slurp()
        {
            await After(0.25f);
            Play(Effects.Slurp);
            game.Bowl.Squash(0.08f);
            game.Bowl.SinkTo(float.Lerp(game.Bowl.Ware.Rest, 1, left), 0.3f);          // some of it is always seen
            heap.ScaleTo(0.65f + 0.35f * left, 0.3f);        // it is narrower down there
            heap.MoveTo(brim - new Vector2(0, 200 * (1 - left)), 0.3f);
            if (left > 0.2f || dumpling.IsVisible) return;
            Play(Effects.Squeak);                    // who has eaten the roof?
            await dumpling.PopUp();
        }
    }

    /// <summary>An empty bowl suits him, and from under it he puffs for joy.</summary>
    public async Task PutOnHat(Vessel bowl)
    {
        Play(Effects.Whee);
        heap.Remove();
        dumpling.Remove();
        bowl.PutOn(head);
        bowl.ScaleTo(0.72f, 0.5f);
        await bowl.JumpTo(new(0, 245), 200, 0.6f, turn: 180);
        Play(Effects.Boing);
        head.Punch(0.2f, 0.5f);
        breath.Burst(20);
    }

    /// <summary>It rises, or somebody has taken it down.</summary>
    public void ShowMoon(bool isThere)
    {
        if (isThere == (moon.Scale.X > 0)) return;
        Play(isThere ? Effects.Chime : Effects.Pop);
        moon.ScaleTo(isThere ? 1 : 0, 0.4f, ease: isThere ? Ease.Back : Ease.In);
    }

    /// <summary>With each touch, and he still gives way to whoever strokes him.</summary>
    public async Task Entertain(Vessel hat)
    {
        isFree = true;
        for (var pointer = Scene.Loop.Pointer; ;)
        {
            await pointer.NextTouch();
            Alongside(LiftHat(hat));
        }
    }

    /// <summary>Up it goes, and there sits somebody else each time. Who is touched meanwhile makes room for the next.</summary>
    public async Task LiftHat(Vessel hat)
    {
        const float up = 0.2f;
        var (picture, width, voice) = lodgers[lifted++ % lodgers.Length];
        lodger?.Remove();
        var mine = lodger = new(head, picture, 0, 235, width, order: -1) { Scale = new(0.3f), LetsPressesThrough = true };
        Play(Effects.Pop);
        hat.MoveTo(0, 440, up, ease: Ease.Out);
        hat.TurnTo(180 + (lifted % 2 == 0 ? 25 : -25), up);
        mine.ScaleTo(1, up, ease: Ease.Back);
        await After(up);
        Play(voice);
        if (lodger == mine) mine.Wobble(12);
        await After(0.55f);
        if (lodger != mine) return;
        hat.TurnTo(180, up);
        hat.MoveTo(0, 245, up, ease: Ease.In);
        await After(up);
        if (lodger != mine) return;
        mine.Remove();
        lodger = null;
        Play(Effects.Boing);
        head.SquashDown(0.12f, 0.4f);
    }

    /// <summary>A finger is there, or nowhere. Tells how far he gives way.</summary>
    public float Stroke(Vector2? place)
    {
        finger = place is { } there ? ToLocal(there) : null;
        return deep;
    }

    /// <summary>How high his back is there.</summary>
    float Wave(float x) => Above + High * MathF.Min(1, (x - Left) / 300) * MathF.Sin(0.0055f * x - Scene.Clock.Now)
        + deep * MathF.Exp(-MathF.Pow((x - stroked) / Reach, 2));

    /// <summary>From the end of his tail so far along him: in from the right, round, and back over all heads.</summary>
    Vector2 Spine(float way)
    {
        if (way < Back) return new(Right - way, Below);
        var (sin, cos) = MathF.SinCos((way - Back) / Bend);
        if (way < Back + Round) return new(Left - Bend * sin, (Above + Below) / 2 - Bend * cos);
        var x = Left + way - Back - Round;
        return new(x, Wave(x) + seats.Sum(seat => seat.Off * MathF.Exp(-MathF.Pow((x - seat.Position.X) / Reach, 2))));
    }

    protected override void Advance(float seconds)
    {
        const float step = 10, most = 190;
        if (isFree) Stroke(Scene.Loop.Pointer.Leads);
        stroked = finger is { } there ? float.Lerp(stroked, Math.Clamp(there.X, Left + Reach, Neck), Ease.Follow(12 * seconds)) : stroked;
        deep = float.Lerp(deep, finger is { } high ? Math.Clamp(high.Y - Above, -most, most) : 0, Ease.Follow(9 * seconds));
        for (var i = 0; i < Count; i++)
        {
            var way = Long * i / (Count - 1);
            var place = Spine(way);
            var ahead = Spine(way + step) - place;
            fins[i].Position = edges[i].Position = scales[i].Position = place;
            fins[i].Turn = float.RadiansToDegrees(MathF.Atan2(ahead.Y, ahead.X));
        }
        head.Position = Spine(Long) + new Vector2(30, -5);
        head.Turn = 5 * MathF.Sin(1.5f * Scene.Clock.Now);
    }

    /// <summary>A place on his back.</summary>
    sealed class Seat(Ride dragon, Character rider, float x) : Mount(dragon.game, rider, 1, order: 1)
    {
        const float Up = 185, Lowest = 130, Aside = 110;

        /// <summary>How much higher it is than it would be if nobody were thirsty.</summary>
        public float Off => Position.Y - dragon.Wave(Position.X) - Up;

        /// <summary>As near to this as the bowl hides no face, and he doesn't hide the other.</summary>
        Vector2 Near(Vector2 place) => new(x < 0 ? MathF.Min(place.X, x + Aside) : MathF.Max(place.X, x - Aside), MathF.Max(place.Y, Lowest));

        /// <summary>What lies farther off hops over to him.</summary>
        public override Task Snatch(Thing mouthful)
        {
            var eaten = base.Snatch(mouthful);
            var mouth = Rider.Mouth - Position;
            mouthful.MoveTo(Near(mouthful.Position - mouth) + mouth, 0.2f);
            return eaten;
        }

        protected override void Advance(float seconds)
        {
            base.Advance(seconds);
            Position = Near(Position);
        }

        protected override (Vector2 Place, float Turn) Go(float seconds) => (new(x, dragon.Wave(x) + Up), 0);
    }
}
