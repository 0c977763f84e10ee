namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Held under water, a fruit shoots up like a cork, onto the slide. Seven slide down onto the skewer, and the cat's head follows each of them.</summary>
sealed class Sliding : Panel<FruitSkewerGame>
{
    const float Ring = 280;
    /// <summary>What swims in the pool, and where.</summary>
    static readonly (Picture Fruit, float X, float Y, Palette Ring)[] swimmers =
    [
        (Sweets.Strawberry, -575, -140, Palette.Pink), (Sweets.Orange, -820, -165, Palette.Butter), (Sweets.KiwiHalf, -530, -345, Palette.Leaf),
        (Sweets.Plum, -795, -370, Palette.Plum), (Sweets.Peach, 820, -165, Palette.Pink), (Sweets.LimeSlice, 570, -130, Palette.Butter),
        (Sweets.Raspberry, 400, -290, Palette.Leaf), (Sweets.LemonSlice, 660, -345, Palette.Plum),
    ];
    readonly Glass glass;
    readonly Slide slide;
    readonly Supply[] supplies;
    readonly Image binButton;
    readonly Character cat;
    readonly Particles drops;
    readonly List<Image> sent = [];                  // down the slide, and not taken back
    Thing? ducked;
    bool isDone;                                     // nobody goes on with an empty skewer

    public Sliding(FruitSkewerGame game) : base(game)
    {
        (glass, cat) = (game.Glass, game.Guest);
        supplies = [.. swimmers.Select(one =>
        {
            var ring = new Supply(this, one.Fruit, one.X, one.Y, Ring, Pictures.RingBack.Recoloured(Palette.Pink, one.Ring));
            _ = new Image(ring, Pictures.RingFront.Recoloured(Palette.Pink, one.Ring), width: Ring, order: 2) { LetsPressesThrough = true };
            return ring;
        })];
        slide = new(this, 240, 285);                 // beside the glass
        drops = new(this, Sprays.Spatter(Interface.WaterDrop), order: 3);
        binButton = new(this, Interface.ButtonBin, 860, 440, 140, Layers.Controls);
        ComeLater([.. supplies, binButton]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 600);
        Alongside(cat.Enter());
        await Fetch(-15, -385, 1.22f);
        Alongside(glass.Spear());
        Alongside(ShowWay());
        await Enter(supplies);
        var ready = OneOf(supplies.Select(static supply => supply.Ready).Where(_ => sent.Count < Glass.Room));
        var fruit = Any(ready.HeldFor(0.35f, doing: Duck), ready.Pressed().TakesBack());
        Allow(binButton.Pressed().TakesBack(), () => Alongside(TakeBack()));
        while (sent.Count < Glass.Room) Send(await fruit.Saying(Voices.PutItIn).Quietly());
        Allow(fruit, Send);                          // the child may still change its mind
        Allow(OneOf(supplies.Select(static supply => supply.Ready).Where(_ => sent.Count == Glass.Room)).Pressed().TakesBack(), BounceOff);
        isDone = true;
        await Until(HaveAllArrived);
        Game.Stars.IsVisible = true;
        cat.Wobble(14, 3);
        await Next();
        await Until(HaveAllArrived);
    }

    /// <summary>Somebody is on the slide already, and lands in the cat.</summary>
    async Task ShowWay()
    {
        var peach = new Image(this, Sweets.Peach, 0, 620, Sweets.Peach.WidthIn(0.76f * Ring)) { LetsPressesThrough = true };
        await slide.Ride(peach);
        await cat.Taste(peach);
    }

    bool HaveAllArrived() => glass.Count == sent.Count;

    void Send(Image fruit)
    {
        Refill(fruit);
        Play(Effects.Bubble);
        drops.Burst(14, fruit.Place);
        sent.Add(fruit);
        Alongside(Whizz(fruit));
        if (!binButton.IsVisible) Alongside(binButton.PopUp());
    }

    /// <summary>As long as it is held, it goes deeper.</summary>
    void Duck(bool isHeld)
    {
        if (isHeld) ducked = Game.Loop.Pointer.Held;
        ducked?.ScaleTo(isHeld ? new Vector2(1.1f, 0.4f) : Vector2.One, isHeld ? 0.35f : 0.15f);
        if (!isHeld) return;
        Play(Effects.Bubble, speed: 0.8f);
        drops.Burst(8, ducked!.Place);
    }

    void Refill(Image fruit) => supplies.Single(supply => supply.Ready == fruit).Refill();

    /// <summary>There is no room left on the skewer. But in the cat!</summary>
    async Task BounceOff(Image fruit)
    {
        Refill(fruit);
        fruit.PutOn(this);
        await fruit.JumpTo(slide.Position + new Vector2(0, 170), 60, 0.3f);
        Play(Effects.Boing);
        slide.Wobble(3);
        await cat.Taste(fruit);
    }

    async Task Whizz(Image fruit)
    {
        await slide.Ride(fruit);
        if (!sent.Contains(fruit)) return;
        if (glass.Count >= 3) Game.Pipkin.Duck();    // the fuller the glass, the further it splashes
        if (glass.Count >= 5) cat.Shake();
        await glass.Catch(fruit);
    }

    async Task TakeBack()
    {
        if (sent.Count <= (isDone ? 1 : 0)) { glass.Wobble(); return; }
        var last = sent[^1];
        sent.Remove(last);
        glass.GiveBack(last);
        last.PutOn(this);
        Play(Effects.Select);
        await last.JumpTo(binButton.Position, 300, 0.5f).AndGone();
        Play(Effects.Burp, speed: 1.5f);
        binButton.Squash(0.3f);
    }

    // Down, up, down: she can't help it.
    protected override void Advance(float seconds)
    {
        for (var i = 0; i < supplies.Length; i++) supplies[i].Turn = 5 * MathF.Sin(1.4f * Scene.Clock.Now + 2 * i);
        if (IsVisible) cat.Stares = slide.Latest;
    }
}
