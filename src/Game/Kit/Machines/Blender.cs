namespace Pipkin.Kit;

/// <summary>A jug with a lid over a motor: what is in it whirls until it is one colour.</summary>
public sealed class Blender : Machine
{
    const float Wide = 420, Unit = Wide / 640;
    static readonly Ware jug = new(Appliances.BlenderJarBack, Appliances.BlenderJarFront, Appliances.BlenderFill) { Surface = (0, 0.25f, 0.46f) };
    readonly Image button;

    public Blender(Thing parent, float x, float y, int order = 1) : base(parent, x, y, Loops.Blender, order)
    {
        _ = new Image(this, Interface.Shadow, 0, -440 * Unit, 0.7f * Wide, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.BlenderBase, width: Wide, order: -1);
        Jug = new(this, jug, 0, 0, Wide);
        Lid = new(this, Appliances.BlenderLid, 0, 0, Wide, order: 2) { IsVisible = false };
        Switch = button = new(this, Appliances.BlenderButtonOff, width: Wide, order: 2);
    }

    public Vessel Jug { get; }
    /// <summary>Lies on the table until the child puts it on.</summary>
    public Item Lid { get; }
    public override Vector2 Extent => new(320 * Unit, 450 * Unit);
    protected override float BarHeight => 520 * Unit;

    /// <summary>All that is in the jug becomes this, while the child watches it whirl.</summary>
    public async Task Blend(Content smooth, float seconds = 4)
    {
        await TurnedOn();
        foreach (var content in Jug.Inside.Children.OfType<Content>()) if (content != smooth) Alongside(content.FadeTo(0, seconds));
        Alongside(smooth.Rise(seconds));
        await Work(seconds);
        await TurnedOff();
    }

    protected override Task Show(bool isOn)
    {
        Scene.Speaker.Play(Effects.Switch);
        button.Picture = isOn ? Appliances.BlenderButtonOn : Appliances.BlenderButtonOff;
        return Task.CompletedTask;
    }

    protected override void Advance(float seconds)
    {
        if (!IsOn) return;
        Jug.Stir(900 * seconds);
        Jug.Position = new(3 * MathF.Sin(Scene.Clock.Now * 60), 0);
    }
}
