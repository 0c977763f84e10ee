namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>A glass globe on a wagon, as for popcorn. While its crank is turned the sticks leap about in it, and turn golden. So much hot air lifts it off the ground.</summary>
sealed class Popper : Machine
{
    const float Wide = 550, Unit = Wide / 760, High = 125;
    const int Count = 12;
    static readonly Ware globe = new(Pictures.PopperBack, Pictures.PopperFront) { Surface = (0, -0.04f, 0.6f) };
    static readonly Vector2 spout = new(325 * Unit, -262 * Unit);
    readonly Image crank, knob;
    readonly Image[] leaping;
    readonly Food sticks;
    float liveliness, goal, phase;
    Vector2? ground;                                 // where it stood before it took off

    public Popper(Panel panel, float x, float y) : base(panel, x, y, Loops.Sizzle)
    {
        Tank = new(this, globe, 0, 0, Wide);
        Funnel = new Around(this, 330, new(300, 130), order: 4);
        Oil = Tank.Fill(Pictures.PopperOil);
        sticks = new(Tank.Inside, PotatoFriesGame.Raw, 0, 14, 345) { Looks = [Pictures.CrinkleFries], IsVisible = false, Order = 50 };
        leaping = [.. Enumerable.Range(0, Count).Select(_ =>
            new Image(Tank.Inside, PotatoFriesGame.RawStick, width: 185, order: 51) { IsVisible = false, LetsPressesThrough = true })];
        crank = new(this, Appliances.MeatGrinderCrank, 90 * Unit, -290 * Unit, 230, order: 3);
        Switch = knob = new(this, Appliances.OvenKnob, -110 * Unit, -290 * Unit, 110, order: 3);
    }

    public Vessel Tank { get; }
    /// <summary>Whoever pours something in there hides nothing.</summary>
    public Thing Funnel { get; }
    public Content Oil { get; }
    public Thing Sticks => sticks;
    public override Vector2 Extent => Tank.Extent;

    /// <summary>On its funnel a balloon grows fat... and all that was in there is in here.</summary>
    public async Task Bursts(Thing balloon)
    {
        balloon.IsOnTop = true;
        await balloon.MoveToPlace(Funnel.Place - new Vector2(0, 30), 0.25f);
        Play(Effects.SqueezeBottle, speed: 1.4f);
        await balloon.ScaleTo(1.3f * balloon.Scale, 0.25f);
        balloon.IsVisible = false;
        Play(Effects.StarBurst);
        Play(Effects.Splash);
        new Particles(this, Sprays.Spatter(Interface.OilDrop) with { Width = (60, 30), Speed = (500, 1000) }, 0, 330, order: 6).Burst(30);
        this.Squash(0.08f);
        await Oil.Rise(0.5f);
    }

    /// <summary>The faster it goes round, the higher they leap.</summary>
    public async Task Pops()
    {
        foreach (var stick in leaping) stick.IsVisible = true;
        ground = Position;
        await OneOf<Thing>([crank, this]).HeldFor(2.5f, filling: Fry, doing: isHeld => goal = isHeld ? 1 : 0.15f, round: new(70)).Saying(Voices.TurnIt);
        goal = 0.15f;
        Play(Effects.OvenDing);

        void Fry(float part)
        {
            if ((int)(part * Count) > (int)(sticks.Part * Count)) Play(Effects.Pop, speed: 0.8f + 0.6f * part);
            (sticks.Part, crank.Turn) = (part, -1440 * part);
            Position = ground!.Value + new Vector2(0, High * part);
            for (var i = 0; i < part * Count && i < Count; i++) leaping[i].Picture = Pictures.CrinkleFry;
        }
    }

    /// <summary>All leap out of its spout, and into the tub below it.</summary>
    public async Task EmptiesInto(Vessel tub, Content heap)
    {
        const float pause = 0.05f;
        await tub.MoveToPlace(ToScene(spout + new Vector2(150, 20)), 0.25f);
        Alongside(heap.Rise(Count * pause + 0.4f));
        Alongside(sticks.ScaleTo(0.3f, Count * pause).AndGone());
        await InARow(leaping, pause, Leap);

        async Task Leap(Image stick)
        {
            stick.IsVisible = false;
            var flying = new Image(this, Pictures.CrinkleFry, spout.X, spout.Y, 190, order: 5) { LetsPressesThrough = true };
            Play(Effects.Pop, speed: 1.3f);
            await flying.JumpTo(ToLocal(tub.ToScene(tub.Middle)), 260, 0.5f, turn: 540);
            flying.Remove();
            tub.Squash(0.06f, 0.2f);
        }
    }

    /// <summary>Without fire it comes down again, and everybody feels that.</summary>
    async Task Land(Vector2 place)
    {
        await MoveTo(place, 0.3f, ease: Ease.In);
        Play(Effects.DropPlate);
        Squash(0.1f);
        foreach (var friend in (Character[])[((Game)Scene).Pipkin, ((Game)Scene).Guest]) friend.Hop(90, 0.4f);
    }

    protected override Task Show(bool isOn)
    {
        Play(Effects.Switch);
        if (!isOn && ground is { } place) Alongside(Land(place));
        return knob.TurnTo(isOn ? -90 : 0, 0.3f);
    }

    protected override void Advance(float seconds)
    {
        liveliness += (goal - liveliness) * Ease.Follow(5 * seconds);
        phase += seconds * 5;
        for (var i = 0; i < Count; i++)
        {
            var leap = MathF.Abs(MathF.Sin(phase * (0.7f + 0.05f * (i * 5 % Count)) + i));
            leaping[i].Position = new((i * 5 % Count - 5.5f) * 18, 15 + 195 * liveliness * leap);
            leaping[i].Turn = 40 * i + 200 * liveliness * leap;
        }
    }
}
