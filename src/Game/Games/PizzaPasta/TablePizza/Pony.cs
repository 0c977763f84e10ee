namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>A table with hooves, a mane and a tail. Whatever stands on its panel trots in with it.</summary>
sealed class Pony : Thing
{
    const float Away = 2100, High = 228, Beat = 0.14f, HeadWide = 350, Awake = 115, Asleep = -10;
    readonly float up;                               // how much higher than usual the table's back edge is seen
    readonly Image head, hair, bubble;
    readonly Thing tail;
    readonly Image[] legs;
    readonly Particles crumbs, hearts, breath;
    int starts;
    bool gallops;

    public Pony(Panel panel, Palette mane) : base(panel, order: -20)
    {
        up = panel.View.Back - Tabletop.Back;
        legs = [.. ((float[])[-770, -560, 560, 770]).Select(x => new Image(this, Leg(mane), x, -600, 110, order: -2) { IsFixed = true })];
        Mane = mane;
        head = new(this, Head(mane), 745, Awake + up, HeadWide, order: -1) { Opening = new(0.1f * HeadWide, 0.2f * HeadWide) };      // its cheek
        tail = new(this, -805, up - 110, order: -1);
        hair = new(tail, Tail(mane), -35, 130, 240);
        _ = new Image(this, Pictures.PonyTable.Recoloured(Palette.Pink, Palette.Red), 0, Lie(-210, panel.View), 1920) { Scale = new(1, Deep(panel.View)), IsFixed = true };
        bubble = new(this, Interface.SoapBubble, width: 340, order: 1) { Scale = default };
        bubble.WhenTouched = () => bubble.Wobble();
        head.WhenTouched = hair.WhenTouched = ShowOff;
        crumbs = new(this, Sprays.Crumbs, order: 1);
        hearts = new(this, Sprays.Hearts, order: 1);
        breath = new(this, Sprays.Cloud(Interface.SteamPuff) with { Width = (50, 110), Direction = 180, Spread = 24, Area = new(5, 5) }, order: 1);
    }

    /// <summary>How much deeper than usual the table is seen from there, and how high what usually is at this height.</summary>
    public static float Deep(View view) => (view.Back - Tabletop.Edge) / (Tabletop.Back - Tabletop.Edge);
    public static float Lie(float y, View view) => Tabletop.Edge + Deep(view) * (y - Tabletop.Edge);

    public static Picture Head(Palette mane) => Pictures.PonyHead.Recoloured(Palette.Pink, mane);
    public static Picture Leg(Palette sock) => Pictures.PonyLeg.Recoloured(Palette.Pink, sock);
    /// <summary>Whoever treads dough has washed, and wears an oven glove.</summary>
    public static Picture Mitten(Palette cuff) => Pictures.PonyMitten.Recoloured(Palette.Pink, cuff);
    public static Picture Tail(Palette mane) => Pictures.PonyTail.Recoloured(Palette.Pink, mane);
    public Palette Mane { get; private set; }
    public Thing Face => head;
    public Vector2 Mouth => head.ToScene(0.36f * HeadWide, 0.12f * HeadWide);

    /// <summary>Comes with all that it carries, kneels down, and turns its head to the child.</summary>
    public async Task TrotIn()
    {
        var table = Parent!;
        table.Position = new(-Away, High);
        Alongside(Trot(5));
        await table.MoveTo(0, High, 5 * Beat);
        Play(Effects.NoseTrumpet, speed: 1.3f);
        Alongside(Look(-1));
        await table.MoveTo(0, 0, 0.3f, ease: Ease.Bounce);
    }

    /// <param name="side">-1 is back to the child.</param>
    async Task Look(int side)
    {
        const float narrow = 0.5f, seconds = 0.06f;  // a head has no thin side
        await head.ScaleTo(new Vector2(-side * narrow, 1), seconds, ease: Ease.In);
        head.Scale = new(side * narrow, 1);
        await head.ScaleTo(new Vector2(side, 1), seconds);
    }

    public async Task TrotOff()
    {
        Alongside(Look(1));
        Alongside(Trot(3));
        await Parent!.MoveTo(Away, High, 3 * Beat, ease: Ease.In);
    }

    /// <summary>It is proud of its mane and its tail.</summary>
    void ShowOff()
    {
        Play(Effects.NoseTrumpet, speed: 1.6f);
        head.Wobble(12, 0.8f);
        tail.Wobble(18, 0.8f);
    }

    /// <summary>How this bowl sits on its head, just above the eyes.</summary>
    public void PutsOn(Item bowl)
    {
        ShowOff();
        bowl.ScaleTo(0.8f);
        bowl.JumpTo(Parent!.ToLocal(head.ToScene(0, 0.8f * HeadWide)), 200, 0.45f, turn: 180);
    }

    /// <summary>What colours the dough runs into its hair, too.</summary>
    public void Dye(Palette colour)
    {
        Mane = colour;
        (head.Picture, hair.Picture) = (Head(colour), Tail(colour));
        ShowOff();
    }

    /// <summary>A stove on the back is cosy: it lays its chin on the table, and snores.</summary>
    public void Doze()
    {
        head.Picture = Pictures.PonyHeadAsleep.Recoloured(Palette.Pink, Mane);
        head.MoveTo(head.Position.X, Asleep + up, 1.2f);
        Play(Effects.Snore);
    }

    /// <summary>It sleeps so soundly that a bubble grows at its nose. When that bursts, everything jumps.</summary>
    public void Snore(float part)
    {
        bubble.Scale = new(part);
        bubble.Position = ToLocal(Nose) - part * new Vector2(0.32f, 0.42f) * bubble.Width;
        if (part < 1) return;
        bubble.IsVisible = false;
        Play(Effects.Pop, speed: 0.6f);
        Play(Effects.NoseTrumpet, speed: 2.2f);
        Parent!.Hop(110, 0.4f);
        WakeUp();
    }

    /// <summary>To and fro, with all that is on its back. A push is not enough.</summary>
    public Invitation<Thing> Rocked()
    {
        const float way = 360, slant = 2.5f;
        return Parent!.RubbedOn(Parent, way, part => Parent.Turn = slant * MathF.Sin(part * MathF.Tau));
    }

    /// <summary>It wasn't asleep! Each time it starts more, with all that is on its back.</summary>
    public async Task Start()
    {
        WakeUp();
        var start = starts;
        Play(Effects.NoseTrumpet, speed: 1.9f);
        Parent!.Hop(14 * start, 0.3f);
        await After(1);
        if (start == starts) Doze();
    }

    public void WakeUp()
    {
        starts++;
        head.Picture = Head(Mane);
        head.MoveTo(head.Position.X, Awake + up, 0.15f, ease: Ease.Back);
    }

    /// <summary>On and on, with nothing below its hooves.</summary>
    public async Task Gallop()
    {
        const float beat = 0.4f;
        gallops = true;
        for (var stride = 0; gallops; stride++)
        {
            Parent!.Hop(34, beat);
            foreach (var (i, leg) in legs.Index()) leg.TurnTo((stride + i) % 2 == 0 ? 30 : -30, beat);
            await After(beat);
        }
        foreach (var leg in legs) leg.TurnTo(0);
    }

    public void Stop() => gallops = false;

    /// <summary>A deep nod.</summary>
    public void Nod()
    {
        Play(Effects.KnockOnce, speed: 1.4f);
        head.Wobble(6, 0.25f);
        head.Hop(-90, 0.3f);
    }

    /// <summary>A deep breath, and out through its nose.</summary>
    public void Blow()
    {
        Play(Effects.DeepBreath, speed: 1.4f);
        breath.Burst(7, breath.ToLocal(Nose));
        head.Wobble(8, 0.3f);
    }

    /// <summary>A heart on its very own nose. It squints at it, and sighs.</summary>
    public async Task Love(Image heart)
    {
        await heart.JumpTo(heart.Parent!.ToLocal(Nose), 160, 0.5f);
        heart.PutOn(head);
        head.Picture = Pictures.PonyHeadAsleep.Recoloured(Palette.Pink, Mane);
        Play(Effects.Sigh);
        hearts.Burst(8, hearts.ToLocal(Nose));
        await head.Wobble(8, 1.2f);
        WakeUp();
    }

    Vector2 Nose => head.ToScene(0.36f * HeadWide, 0.2f * HeadWide);

    /// <summary>It has got some sugar.</summary>
    public void Crunch()
    {
        Play(Effects.BiteCrunchy);
        crumbs.Burst(8, crumbs.ToLocal(Mouth));
        hearts.Burst(6, hearts.ToLocal(Mouth));
        head.Wobble(8, 0.8f);
    }

    Task Trot(int steps) => Trot(Parent!, head, legs, steps, Beat);

    /// <summary>The legs swing crosswise, and everything on its back rattles.</summary>
    public static async Task Trot(Thing body, Image head, Image[] legs, int steps, float beat)
    {
        for (var step = 0; step < steps; step++)
        {
            body.Play(Effects.KnockOnce, MathF.Pow(head.Width / HeadWide, 2), speed: (step % 2 == 0 ? 0.3f : 0.24f) / beat);
            body.Hop(0.16f * head.Width, beat);
            head.Wobble(5, beat);
            foreach (var (i, leg) in legs.Index()) leg.TurnTo((step + i) % 2 == 0 ? 26 : -26, beat);
            foreach (var thing in body.Children) if (thing is Item or Vessel or Machine) thing.Squash(0.05f, beat);
            await After(beat);
        }
        foreach (var leg in legs) leg.TurnTo(0, beat);
    }
}
