namespace Pipkin.Kit;

/// <summary>A jug with a lid over a motor: what is in it whirls, draws out into stripes, and becomes one colour.</summary>
public sealed class Blender : Machine
{
    const float Wide = 500, Unit = Wide / 640, Floor = 0.4f, Still = 0.01f;
    const float Slim = 0.7f;                         // drawn out, no piece looks out of the jug
    static readonly Ware jug = new(Appliances.BlenderJarBack, Appliances.BlenderJarFront, Appliances.BlenderFill)
    {
        Surface = (0, 0.089f, 0.47f), Floor = Floor, Spout = (0.56f, 0.73f), Handle = 1,
    };
    static readonly Spray froth = new(Interface.Bubble)
    {
        Width = (10, 26), Life = (0.4f, 0.8f), Speed = (90, 220), Spread = 40, Gravity = 0, Area = new(65, 20), Rate = 16,
    };
    static readonly Vector2 besideIt = new(480, -330);
    readonly Image body;
    readonly PushButton button;
    readonly Particles bubbles;
    float speed, angle;

    public Blender(Panel panel, float x, float y) : base(panel, x, y, Loops.Blender)
    {
        _ = new Image(this, Interface.Shadow, 0, -440 * Unit, 0.7f * Wide, order: -3) { LetsPressesThrough = true };
        body = new(this, Appliances.BlenderBase, width: Wide, order: -1);
        Jug = new(this, jug, 0, 104 * Unit, 632 * Unit) { Opening = new(0, 214 * Unit) };
        Lid = new(panel, Appliances.BlenderLid, x + besideIt.X, besideIt.Y, 400 * Unit) { IsVisible = false };
        Switch = button = new PushButton(this, 0, -306 * Unit, 160 * Unit);
        bubbles = new(Jug.Inside, froth, 0, (0.1f - Floor) * Jug.Width, order: Layers.Surface);
    }

    public Vessel Jug { get; }
    public Item Lid { get; }
    public override Vector2 Extent => new(320 * Unit, 450 * Unit);
    protected override float BarHeight => Bar;
    /// <summary>How high that hangs, if somebody's face is there.</summary>
    public float Bar { private get; init; } = 520 * Unit;

    /// <summary>What it is painted with, if not like all others.</summary>
    public Palette Colour
    {
        init
        {
            body.Picture = Appliances.BlenderBase.Recoloured(Palette.Plum, value);
            Jug.Ware = jug with { Front = Appliances.BlenderJarFront.Recoloured(Palette.Plum, value) };
        }
    }

    /// <summary>What a game has instead: a foot, and a jug of the same size.</summary>
    public (Picture Foot, Ware Jug) Look
    {
        init => (body.Picture, Jug.Ware) = (value.Foot, jug with { Back = value.Jug.Back, Front = value.Jug.Front, Fill = value.Jug.Fill });
    }

    /// <summary>Its jug by itself, on a table.</summary>
    public static Vessel JugOn(Panel panel, float x, float y) => new(panel, jug, x, y, 632 * Unit);

    /// <summary>The child taps the lid, or the jug, and the lid hops off onto the table.</summary>
    public async Task Opened()
    {
        await OneOf<Thing>([Lid, Jug]).Pressed().Saying(Voices.OpenIt);
        Play(Effects.Pop);
        await Lid.JumpOnto(Parent!, Position.X + besideIt.X, besideIt.Y);
        await Until(() => speed < Still);            // then the jug can be taken
    }

    /// <summary>The lid comes to the table, and the child puts it on.</summary>
    public async Task Closed()
    {
        await Lid.Enter();
        await Lid.DroppedOn(Jug).Saying(Voices.CloseIt);
        await Close();
    }

    /// <summary>The lid is on, as if it had never been off.</summary>
    public void Cover()
    {
        Lid.PutOn(this, 0, 318 * Unit);
        (Lid.IsVisible, Lid.Order) = (true, 2);
    }

    /// <summary>The lid jumps onto the jug.</summary>
    public Task Close() => Jug.ShutWith(Lid, this, 318 * Unit);

    /// <summary>The child turns it on, and watches all that is in the jug whirl and become this.</summary>
    public async Task Blend(Content smooth)
    {
        await TurnedOn();
        Alongside(Mix(smooth));
        await Work();
    }

    /// <summary>A burp out of the open jug, and everybody looks at it.</summary>
    internal override void Tease()
    {
        base.Tease();
        Play(Effects.Burp);
        bubbles.Burst(16);
        button.Punch(-0.25f);
        Jug.Hop(45);
        Jug.Wobble(9);
        var game = (Game)Scene;
        foreach (var friend in (Character[])[game.Pipkin, game.Guest]) friend.Glance(Place);
    }

    protected override Task Rattle()
    {
        bubbles.Burst(10);
        if (Lid.Parent == this) Lid.Hop(60);
        return base.Rattle();
    }

    // The colour comes first, from the blades up if nothing was poured in. The stripes in it last longer.
    async Task Mix(Content smooth)
    {
        var poured = Inside.Where(content => !content.Floats).ToArray();
        foreach (var piece in Pieces)
        {
            piece.Order = Layers.Falling;
            piece.FadeTo(0, 0.5f * Seconds, delay: 0.5f * Seconds);
        }
        if (poured.Length == 0) { await smooth.Rise(0.5f * Seconds); return; }
        smooth.Stand(0.01f);
        await smooth.FadeTo(1, 0.4f * Seconds);
        foreach (var liquid in poured) liquid.Opacity = 0;
    }

    IEnumerable<Content> Inside => Jug.Inside.Children.OfType<Content>().Where(static content => content.Opacity > 0);
    Content[] Pieces => [.. Inside.Where(static content => content.Floats)];

    protected override Task Show(bool isOn)
    {
        bubbles.Flows = isOn;
        return button.Show(isOn);
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, IsOn ? 1 : 0, Ease.Follow((IsOn ? 3 : 7) * seconds));
        if (speed < Still) return;
        angle += 14 * speed * seconds;
        var shake = speed * MathF.Sin(Scene.Clock.Now * 60);
        if (Jug.Parent == this) Jug.Position = new(3 * shake, 104 * Unit);
        if (Lid.Parent == this) (Lid.Position, Lid.Turn) = (new(3 * shake, (318 + 8 * MathF.Abs(shake)) * Unit), 2 * shake);
        if (IsOn) Whirl(Ease.Follow(8 * seconds));
    }

    // Each piece has its own height in the whirl. Before and behind it flies fastest, and is drawn out into a stripe.
    void Whirl(float near)
    {
        var pieces = Pieces;
        for (var i = 0; i < pieces.Length; i++)
        {
            var (part, turn) = ((i + 0.5f) / pieces.Length, angle + 2.4f * i);
            var height = float.Lerp(0.12f - Floor, 0.02f, part) * Jug.Width;
            var place = new Vector2((0.04f + 0.1f * part) * Jug.Width * MathF.Cos(turn), height + 10 * MathF.Sin(turn));
            var stretch = speed * MathF.Abs(MathF.Sin(turn));
            pieces[i].Position = Vector2.Lerp(pieces[i].Position, place, near);
            pieces[i].Scale = new(Slim * (1 + 0.7f * stretch), 1 - 0.6f * stretch);
        }
    }
}
