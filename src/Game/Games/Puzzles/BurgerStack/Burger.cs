namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>Runs on its own legs to wherever something comes down, and catches it. The higher it grows, the more its knees shake; with its hat on, it dances.</summary>
sealed class Burger : Thing
{
    const float Wide = 330, Floor = 62, Hip = -62, High = 860, Feet = 168, Large = 1.65f, Least = 1.35f, Highest = 760, Far = 130, Leg = 108;
    readonly Thing body;
    readonly Image bottom, flush, face, leftLeg, rightLeg;
    readonly Particles juice, sweat;
    readonly List<(Image Look, float Top)> layers = [];
    readonly Shadow shadow;
    float beat, size = Large, largest = Large;
    float load;                                      // how high it is piled
    float bend;                                      // of its knees, from 0 to 1
    bool lifts;                                      // the heaviest of all
    float last, lag;                                 // where it was, and how much what it carries stays behind

    public Burger(Thing panel, float x, float y) : base(panel, x, y, order: 2)
    {
        body = new(this, 0, Feet - High / 2);        // it grows upwards
        (leftLeg, rightLeg) = (LegAt(-62), LegAt(70));
        bottom = new(body, Pictures.Bun, 0, -23, Wide);
        flush = new(bottom, Pictures.Bun.Recoloured(Palette.Crust, Palette.Coral), width: Wide) { LetsPressesThrough = true, Opacity = 0 };
        Tower = new(body, order: 1);
        face = new(bottom, Pictures.FaceCalm, 0, -24, 0.6f * Wide, order: 1) { LetsPressesThrough = true };
        shadow = new(this);
        juice = new(body, Sprays.Spatter(Interface.OilDrop), order: 2);
        sweat = new(bottom, Sprays.Spatter(Interface.WaterDrop) with { Area = new(0.45f * Wide, 10) }, order: 2);

        Image LegAt(float x)
        {
            var hip = new Thing(body, x, Hip, order: -1);
            var leg = new Image(hip, Pictures.Leg, width: 74);
            leg.Position = new(8, -leg.Height / 2);
            return leg;
        }
    }

    /// <summary>All but the bun with the face: that is what friends may eat of it.</summary>
    public Thing Tower { get; }
    public int Count { get; private set; }
    public bool Dances { get; private set; }
    /// <summary>Where it runs, to both sides.</summary>
    public float Middle { private get; set; }
    public override Vector2 Extent => new(size * Wide / 2, High / 2);

    /// <summary>The whole column is meant, as high as it may grow.</summary>
    protected override bool Shows(Vector2 local, float margin) => !Dances && MathF.Abs(local.X) < size * Wide / 2 + margin && MathF.Abs(local.Y) < High / 2;

    /// <summary>It lands, and all below squash, squeak and spring up again, one after another.</summary>
    /// <param name="look">How it looks from the side.</param>
    /// <param name="thick">How much higher that makes the burger.</param>
    public async Task Carry(Image layer, Picture look, float thick)
    {
        layer.Picture = look;
        (Count, load) = (Count + 1, load + thick);
        var place = new Vector2(0, Floor + load - Wide / layer.Width * layer.Outline().High.Y);        // by its top: sauces hang down far
        await Land(layer, place);
        face.Picture = Pictures.FaceStrained;
        flush.FadeTo(0.08f * Count);
        sweat.Flows = Count > 6;
        if (Count == Stacking.Highest) Alongside(Stagger());
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            layers[i].Look.Squash(0.16f, 0.35f);
            if (i % 2 == 0) Play(Effects.Squeak, speed: 0.8f + 0.07f * i);
            await After(0.05f);
        }
        if (Count < Stacking.Highest) SlideTo(Middle, 0.4f);         // nobody beside it stays hidden
        await bottom.Squash(0.12f, 0.35f);
        if (Count is 3 or 6 or 9) Struggle(Count / 3);
        if (Count < 7) face.Picture = Pictures.FaceCalm;
    }

    /// <summary>Every third one is too much: it has the hiccups, then it sneezes, and at last it staggers.</summary>
    void Struggle(int time)
    {
        Play(time switch { 1 => Effects.Hiccup, 2 => Effects.Sneeze, _ => Effects.Whistle });
        for (var i = 0; i < layers.Count; i++)
            if (time == 1) layers[i].Look.Hop(60 + 50 * i);
            else layers[i].Look.Dodge((time == 2 ? 90 : 26 * i) * (i % 2 == 0 || time > 2 ? 1 : -1), 0.7f);
        if (time > 2) Wobble(16, 1.2f);
    }

    /// <summary>With the last one it can't stand still any more, and has to run after its own tower.</summary>
    async Task Stagger()
    {
        const float far = 290;
        Play(Effects.Whistle);
        foreach (var (x, seconds) in new[] { (far, 0.3f), (-far, 0.45f), (0.6f * far, 0.4f), (0, 0.3f) })
            if (!Dances) await SlideTo(Middle + x, seconds).Yields();
    }

    /// <summary>The top of the bun is its hat, and now it can't keep still.</summary>
    public async Task PutOnHat(Image hat)
    {
        hat.ScaleTo(size * Wide / hat.Width, 0.2f);
        await hat.MoveTo(Position.X, 700, 0.2f);     // it comes down from above, and hides nothing
        await Land(hat, new(0, Floor + load + 48), height: 0);
        face.Picture = Pictures.FaceHappy;
        (Dances, sweat.Flows) = (true, false);
        flush.FadeTo(0);
        SlideTo(Middle);                             // where all can see it
    }

    /// <summary>They have eaten it, and it has its hands free, if it had any.</summary>
    public void Unload()
    {
        layers.Clear();
        (Count, load, Dances, Turn, largest) = (0, 0, false, 0, 1.2f);
    }

    /// <summary>So high it is then, seen from the track.</summary>
    public float Head => Position.Y - High / 2 + largest * (Feet + Floor) - 75;

    /// <summary>It has something on its head that is heavier than all it has carried. That is what a champion is for.</summary>
    public async Task Lift(Thing weight)
    {
        var place = weight.Position;
        weight.Position += new Vector2(0, 700);
        await weight.MoveTo(place, 0.35f, ease: Ease.In);
        Play(Effects.ButterPlop, speed: 0.6f);
        (face.Picture, lifts) = (Pictures.FaceStrained, true);
        weight.Squash(0.1f, 0.5f);
        bottom.Squash(0.3f, 0.6f);
        Play(Effects.Squeak, speed: 0.6f, delay: 0.6f);
    }

    /// <summary>The higher it has to get, the more somersaults there are, and the more juice flies.</summary>
    async Task Land(Image layer, Vector2 place, float height = 240)
    {
        const float seconds = 0.37f;
        var far = Far - 12 * Count;                  // with so much on its head it doesn't dare to go further
        SlideTo(Math.Clamp(layer.Place.X, Middle - far, Middle + far), seconds);
        layer.PutOn(Tower);
        layer.Order = Count;                         // also above what is still in the air
        layer.ScaleTo(Wide / layer.Width, seconds);
        await layer.JumpTo(place, height, seconds, turn: height > 0 ? -360 * MathF.Sign(layer.Position.X) * ((Count + 1) / 3) : 0);
        (layer.IsOnTop, layer.Turn) = (false, 0);
        juice.Burst(2 * Count, place);
        layers.Add((layer, load));
        Play(Effects.ButterPlop);
        layer.Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        var seen = MathF.Min(float.Lerp(largest, Least, Count / 10f), Highest / (Feet + Floor + load));         // what grows is seen from further away
        size = float.Lerp(size, seen, Ease.Follow(5 * seconds));
        bend = float.Lerp(bend, Dances ? 0 : 0.035f * Count, Ease.Follow(8 * seconds));
        var hip = Feet - Leg * bend;
        (body.Scale, body.Position) = (new(size), new(0, size * hip - High / 2));
        leftLeg.Parent!.Scale = rightLeg.Parent!.Scale = new(1 + 0.5f * bend, 1 - bend);
        Opening = new(0, size * (hip + Floor + load) - High / 2);
        shadow.Foot = (8, 10 - High / 2, 0.8f * size * Wide);
        lag = float.Lerp(lag, (last - Position.X) / seconds, Ease.Follow(10 * seconds));
        last = Position.X;
        beat += seconds * (Dances ? 7 : 16);
        var swing = MathF.Sin(beat);
        var knees = Dances ? 24 : lifts ? 11 : 0.8f * Count + MathF.Min(40, 0.08f * MathF.Abs(lag));
        (leftLeg.Parent!.Turn, rightLeg.Parent!.Turn) = (knees * swing, Dances ? knees * swing : -knees * swing);
        var sway = Dances ? 7 * swing : 0.11f * Count * MathF.Sin(0.13f * beat);
        for (var i = 0; i < layers.Count && Tower.Parent is not Bites { IsBegun: true }; i++)
            layers[i].Look.Position = layers[i].Look.Position with { X = Dances ? sway * (1 + 0.5f * i) : i * i * 0.16f * sway + 0.012f * i * lag };
        if (Dances) Turn = -3 * swing;
    }
}
