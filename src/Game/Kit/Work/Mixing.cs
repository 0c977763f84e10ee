namespace Pipkin.Kit;

/// <summary>Something to mix with, and how it sounds and looks while it runs.</summary>
public sealed record MixingTool(Picture Picture, float Width, Sound Sound, Picture? Running = null)
{
    /// <summary>How it lies on the table, if it can't stand.</summary>
    public float Lies { get; init; } = Item.Lying;
    /// <summary>How it is laid on the rim of a bowl while nobody stirs, seen from the middle, if it mustn't stand in there.</summary>
    public (Vector2 Place, float Turn)? Rests { get; init; }
    /// <summary>Whether what is down in the mixture is out of sight, and not seen between wires.</summary>
    public bool IsSolid { get; init; }

    public static readonly MixingTool Whisk = new(Vessels.Whisk, 190, Loops.Whisk);
    public static readonly MixingTool HandMixer = new(Vessels.HandMixer, 330, Loops.MixerMotor, Vessels.HandMixerSpin) { Lies = 0 };
    public static readonly MixingTool Spoon = new(Vessels.WoodenSpoon, 170, Loops.Stir);
}

/// <summary>Stirring: held down, the tool follows the finger in the bowl, or goes round by itself, and takes all that is in there along until it is one mixture.</summary>
public sealed class Mixing : Thing
{
    const float Speed = 480, Patience = 0.35f, Sunk = 0.26f, Dipped = 0.14f;
    Noise? noise;
    readonly ProgressBar bar;
    readonly Content[] looks;
    readonly Vessel bowl;
    Particles? splashes;
    Vector2 middle, finger;
    float angle, speed, still, driven;               // driven: when it last was
    bool isHeld, isWaiting;

    /// <param name="looks">What the mixture looks like on the way, from the first to the last.</param>
    public Mixing(Panel panel, MixingTool kind, Vessel bowl, float x, float y, params Content[] looks) : base(panel)
    {
        (this.bowl, this.looks) = (bowl, looks);
        Tool = new(panel, kind.Picture, x, y, kind.Width) { Lies = kind.Lies, IsVisible = false };
        Kind = kind;
        Splash = bowl is Cookware pan ? pan.Drop : Pantry.MilkSplash;
        bar = new(panel, 0, 460);
    }

    public Item Tool { get; }
    /// <summary>Another tool may take its place.</summary>
    public MixingTool Kind
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            (Tool.Picture, Tool.Width) = (value.Picture, value.Width);
            noise?.Remove();
            noise = new(Tool, value.Sound);
        }
    }
    public Picture Splash { get; init; }
    /// <summary>Where the bar stands that shows how far it has come, if something else is in the middle.</summary>
    public Vector2 Bar { init => bar.Position = value; }
    /// <summary>Hears how far it has come, from 0 to 1.</summary>
    public Action<float>? Filling { get; set; }
    /// <summary>Hears when it begins to turn, and when it stops.</summary>
    public Action<bool>? Turns { get; init; }
    /// <summary>What moves it, if the child doesn't hold it: this tells how far it has come, from 0 to 1.</summary>
    public Func<Action<float>, Task>? Drive { get; init; }

    /// <summary>The tool comes, the child brings it to the bowl and mixes, and it leaves.</summary>
    public async Task Run(float seconds = 4, Sound? words = null)
    {
        await Begin(words);
        await Mix(seconds, words);
        Tool.Leave();
    }

    /// <summary>The tool comes, and the child brings it to the bowl.</summary>
    public async Task Begin(Sound? words = null)
    {
        await Tool.Enter();
        await Tool.DroppedOn(bowl).OrPressed(bowl).Saying(words ?? Voices.MixIt);
    }

    /// <summary>The tool dips in, and the child holds it until all is mixed.</summary>
    public async Task Mix(float seconds = 4, Sound? words = null)
    {
        splashes ??= new(bowl, Sprays.Spatter(Splash), bowl.Middle.X, bowl.Extent.Y * 0.4f, order: 3);
        var over = bowl.Middle + new Vector2(0, Tool.Height * 0.5f);
        await Tool.MoveToPlace(bowl.ToScene(over + new Vector2(0, 120)), 0.2f);
        Tool.PutOn(bowl.Inside);
        Tool.Order = Layers.Above;
        Tool.ScaleTo(1, 0.2f);
        var isShallow = bowl is FryingPan;           // no rim hides what is in the food
        (Tool.FillFrom, Tool.IsSoft) = (FillFrom.Top, true);
        if (isShallow || Kind.IsSolid) Tool.FillTo(1 - (isShallow ? Sunk : Dipped), 0.2f, ease: Ease.In);
        await Tool.MoveTo(middle = over - new Vector2(0, (isShallow ? Sunk : 0.17f) * Tool.Height), 0.2f, ease: Ease.In);
        isWaiting = true;
        await bowl.Done();                           // nothing is mixed before it is in
        if (Drive is not null) await GoRound(Drive);
        else await OneOf<Thing>([Tool, bowl]).HeldFor(seconds, filling: Show, doing: Hold, round: new(130, 50)).Saying(words ?? Voices.MixIt);
        isWaiting = false;
        Tool.Picture = Kind.Picture;
        bar.Hide();
        Tool.TurnTo(0);
        Tool.FillTo(1, 0.15f);
        bowl.TurnTo(0);
        await Tool.MoveTo(over + new Vector2(0, 150), 0.3f);
        Tool.PutOn(Parent!);
    }

    async Task GoRound(Func<Action<float>, Task> drive)
    {
        await drive(part =>
        {
            driven = Scene.Clock.Now;
            if (!isHeld) Hold(true);
            Show(part);
        });
        Hold(false);
    }

    /// <summary>A <see cref="Drive"/>: somebody else has taken it over, and it is done soon.</summary>
    public static async Task ByItself(Action<float> show, float seconds = Machine.Seconds)
    {
        const int steps = 24;
        for (var step = 1; step <= steps; step++)
        {
            await After(seconds / steps);
            show(step / (float)steps);
        }
    }

    void Hold(bool isHeld)
    {
        this.isHeld = isHeld;
        Turns?.Invoke(isHeld);
        (noise!.IsOn, splashes!.Flows) = (isHeld, isHeld);
        if (Drive is null && bar.Scale == Vector2.Zero) bar.Show();        // else the child sees it by what it does
    }

    void Show(float part)
    {
        bar.Part = part;
        bowl.Mix(part, looks, Tool);
        Filling?.Invoke(part);
    }

    protected override void Advance(float seconds)
    {
        if (Drive is not null && isHeld && Scene.Clock.Now > driven + Patience) Hold(false);
        if (isWaiting && !isHeld && Kind.Rests is var (place, turn))
        {
            var near = Ease.Follow(12 * seconds);
            (Tool.Position, Tool.Turn) = (Vector2.Lerp(Tool.Position, bowl.Middle + place, near), float.Lerp(Tool.Turn, turn, near));
        }
        speed = float.Lerp(speed, isHeld ? Speed : 0, Ease.Follow(4 * seconds));
        if (speed < 1) return;
        bowl.Stir(speed * seconds);
        if (!isHeld) return;
        var reach = new Vector2(0.4f, 0.1f) * bowl.Surface;
        still = Scene.Loop.Pointer.Place == finger ? still + seconds : 0;
        finger = Scene.Loop.Pointer.Place;
        var way = (bowl.Inside.ToLocal(finger) - bowl.Middle) / reach;
        if (still < Patience) angle = MathF.Atan2(way.Y, way.X);
        else (angle, way) = (angle + float.DegreesToRadians(speed * seconds), new(MathF.Cos(angle), MathF.Sin(angle)));
        Tool.Position = Vector2.Lerp(Tool.Position, middle + way / MathF.Max(1, way.Length()) * reach, Ease.Follow(16 * seconds));
        Tool.Turn = (middle.X - Tool.Position.X) / reach.X * 8;
        if (Kind.Running is { } running) Tool.Picture = Scene.Clock.Now % 0.08f < 0.04f ? running : Kind.Picture;
        if (Drive is null) bowl.Turn = MathF.Sin(angle * 2) * 1.2f;          // else whatever moves it may move the bowl, too
    }
}
