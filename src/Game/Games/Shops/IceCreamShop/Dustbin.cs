namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>It hates rotten fruit. It swallows bravely, eight times, and then it has had enough.</summary>
sealed class Dustbin : Thing
{
    const float Wide = 330, Afraid = 750;            // of what is nearer
    const int Enough = 5;                            // from then on it has a foot, and steps back from the next
    public const float Near = 430, Away = 660;      // near enough to hit where it stood
    const float Low = -460;                          // behind the counter
    const float Hidden = -0.3f, Out = -0.43f, Running = -0.58f;        // how high its hips are
    readonly Image body, lid, face;
    bool isDressed;
    readonly Thing[] legs;
    Picture? mood;
    bool isRunning;
    float sickUntil;
    int swallowed, beeps, slips;
    Image? tag;                                      // with its marks

    public Dustbin(Thing parent) : base(parent, order: 2)
    {
        legs = [Leg(-0.2f), Leg(0.06f)];
        body = new(this, Pictures.BinBody, width: Wide);
        lid = new(this, Pictures.BinLid, width: Wide, order: 1) { LetsPressesThrough = true };
        face = new(this, Pictures.BinBrave, width: Wide, order: 1) { LetsPressesThrough = true };
        _ = new Shadow(this) { Foot = (0, -0.7f * Wide, 0.9f * Wide) };
        WhenTouched = () =>
        {
            Clap(90);
            Hop();
        };
    }

    public override Vector2 Extent => body.Extent;
    public Vector2 Nose => new(0, -0.16f * Wide);

    bool IsOpen { set => (body.Picture, lid.IsVisible) = (isDressed ? Pictures.BinCone : value ? Pictures.BinOpen : Pictures.BinBody, !value); }

    Thing Leg(float x)
    {
        var leg = new Thing(this, x * Wide, Hidden * Wide, order: -1);
        _ = new Image(leg, Pictures.Leg, 0.05f * Wide, -0.17f * Wide, 0.3f * Wide) { LetsPressesThrough = true };
        return leg;
    }

    /// <summary>Down with it, and a shudder from lid to foot: each is worse than the last.</summary>
    public async Task Swallow(Thing stinker)
    {
        var number = ++swallowed;
        stinker.Order = 2;
        if (number % 3 == 0)                         // not that, too! It keeps its lid shut, for once
        {
            await stinker.JumpOnto(this, 0, 0.72f * Wide, scale: 0.6f, height: 30);
            Play(Effects.Boing);
            lid.Squash(0.2f);
        }
        (IsOpen, mood) = (true, Pictures.BinScared);
        Play(Effects.Switch);
        await stinker.JumpOnto(this, 0, 0.47f * Wide, scale: 0.35f, height: 30);
        stinker.Remove();
        (IsOpen, mood) = (false, Pictures.BinSick);
        Play(Effects.Gulp, speed: 1.1f - 0.05f * number);
        Scale *= new Vector2(1.035f, 1.01f);         // all of that has to be somewhere
        await Squash(0.1f + 0.02f * number, 0.35f);
        Play(Effects.Shudder, speed: 0.9f + 0.04f * number);
        Wobble(2 + number, 0.7f);
        await Shake(8 + 3 * number, 0.7f);
        mood = null;
        if (number is not (Enough or 7)) return;
        Play(Effects.Pop);             // it puts a foot out, just in case
        var leg = legs[number == Enough ? 0 : 1];
        await leg.MoveTo(leg.Position.X, Out * Wide, 0.25f, ease: Ease.Back);
    }

    public async Task RunAway()
    {
        (mood, Order) = (Pictures.BinScared, 0);     // behind the baskets that come
        Play(Effects.DeepBreath);
        var size = Scale;
        await ScaleTo(size * new Vector2(1.1f, 0.86f), 0.4f);
        Play(Effects.Burp, speed: 0.7f);
        new Particles(Parent!, Sprays.Cloud(Pictures.Snowball), Position.X, Position.Y + 180, order: 5).Burst(6);           // it is full of ice cream, and all air is fresh
        ScaleTo(size, 0.2f, ease: Ease.Back);
        MoveTo(Position + new Vector2(0, 75), 0.2f);
        foreach (var leg in legs) leg.Position = leg.Position with { Y = Running * Wide };
        isRunning = true;
        Play(Effects.Whee);
        await After(0.3f);
        await MoveTo(Position.X + 900, Position.Y, 0.7f, ease: Ease.In);
        (IsVisible, isRunning) = (false, false);
    }

    /// <summary>Lifts its lid as others lift their hats, and shuts it: clap.</summary>
    public void Clap(float height)
    {
        const float seconds = 0.34f;
        lid.Hop(height, seconds);
        Play(Effects.Castanet, delay: seconds);
    }

    /// <summary>As an ice cream: nobody wants a dustbin in a sundae, or where fruit swims.</summary>
    bool IsDressed
    {
        set
        {
            (isDressed, lid.Picture) = (value, value ? Pictures.BinLid.Recoloured(Palette.Leaf, Palette.Pink) : Pictures.BinLid);
            IsOpen = false;
        }
    }

    /// <summary>In its swimming ring.</summary>
    public void Bathe(Thing ring)
    {
        IsDressed = true;
        PutOn(ring, 0, 112);
        (IsVisible, mood, Scale) = (true, Pictures.BinHappy, new(0.7f));
    }

    /// <summary>It has seen a dive, and what weighs anything gets a barcode.</summary>
    public Image HoldUp()
    {
        tag = new(this, Interface.Barcode, 0, 285, 250, order: 2) { LetsPressesThrough = true };
        tag.Squash(0.3f);
        Clap(60);
        return tag;
    }

    /// <summary>What nobody asked for was let go there. If that was over its mouth, it spits it out. If its tag was forgotten, it hiccups.</summary>
    public void Refuse(Vector2 place)
    {
        if (tag?.Parent == this)
        {
            tag.Punch(0.5f);
            Play(Effects.Hiccup);
        }
        else if (IsShown && Covers(place))
        {
            sickUntil = Scene.Clock.Now + 0.8f;
            Clap(150);
            Play(Effects.Burp, speed: 1.4f);
        }
        else return;
        Squash(0.2f, 0.4f);
    }

    /// <summary>Twice a beep startles it, and its lid claps. From then on it has found the beat.</summary>
    public void HearBeep(Character customer)
    {
        mood = ++beeps > 2 ? Pictures.BinHappy : Pictures.BinScared;
        Clap(beeps > 2 ? 70 : 130);
        if (beeps > 2) customer.Squash(0.06f, 0.35f);
        else Hop(60, 0.3f);
    }

    /// <summary>A slip of paper sails into it. It expects the worst, and shudders out of habit. But paper is delicious!</summary>
    public async Task Try(Thing slip)
    {
        var isFirst = ++slips == 1;
        (IsOpen, mood) = (true, isFirst ? Pictures.BinSick : Pictures.BinHappy);
        await slip.JumpOnto(this, 0, 0.4f * Wide, scale: 0.7f, height: 260);
        slip.Remove();
        IsOpen = false;
        Play(Effects.Gulp, speed: 1 + 0.05f * slips);
        if (isFirst)
        {
            Play(Effects.Shudder);
            await Shake(9, 0.5f);
        }
        mood = Pictures.BinHappy;
        Clap(110);                                   // more!
    }

    /// <summary>Between its lid and its rim.</summary>
    public void HoldsOut(Thing thing)
    {
        thing.PutOn(this, 0, 0.5f * Wide);
        Clap(90);
    }

    public async Task LookOut(Crop behindCounter, float x, float height = -180)
    {
        if (IsVisible) await MoveTo(Position.X, Low, 0.2f, ease: Ease.In);
        IsDressed = false;
        PutOn(behindCounter, x, Low);
        (IsVisible, mood, Scale, Turn) = (true, Pictures.BinBrave, new(0.62f), 0);
        await MoveTo(x, height, 0.35f, ease: Ease.Back);
    }

    /// <summary>Out from behind the counter, and in among the others.</summary>
    public async Task HopInto(Thing place, float x, float y)
    {
        IsDressed = true;
        (IsVisible, mood, Order) = (true, Pictures.BinHappy, -4);
        await this.JumpOnto(place, x, y, 0.8f, height: 260);
        Play(Effects.Castanet);
        await Squash(0.2f, 0.3f);
    }

    public async Task Dance()
    {
        mood = Pictures.BinHappy;
        Clap(110);
        await Hop(50, 0.4f);
    }

    protected override void Advance(float seconds)
    {
        var threat = Scene.Loop.Pointer.Held as Stinker;
        var isAfraid = threat is not null && Vector2.Distance(threat.Place, Place) < Afraid;
        face.Picture = Scene.Clock.Now < sickUntil ? Pictures.BinSick : mood ?? (isAfraid ? Pictures.BinScared : Pictures.BinBrave);
        body.Turn = lid.Turn = face.Turn = float.Lerp(body.Turn, isAfraid ? -7 : 0, Ease.Follow(8 * seconds));
        if (Parent is Sorting && swallowed >= Enough && Rest == Position)
            Position = Position with { X = float.Lerp(Position.X, isAfraid ? Away : Near, Ease.Follow(4 * seconds)) };
        if (!isRunning) return;
        var step = 45 * MathF.Sin(22 * Scene.Clock.Now);
        (legs[0].Turn, legs[1].Turn) = (step, -step);
    }
}
