namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Dough goes in on top, and noodles come out between its rollers until somebody stops it.</summary>
sealed class NoodleMachine : Machine
{
    const float Wide = 430, Funnel = 0.36f * Wide;
    readonly Image button;

    public NoodleMachine(Panel panel, float x, float y) : base(panel, x, y, Loops.Machine, order: 2)
    {
        _ = new Image(this, Interface.Shadow, 0, -0.47f * Wide, 1.1f * Wide, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.NoodleMachine, width: Wide);
        Switch = button = new(this, Interface.ButtonBlankGreen, 0, 0.16f * Wide, 120, order: 2);
        Rollers = new(this, 0, -0.09f * Wide);
    }

    public Thing Rollers { get; }
    public override Vector2 Extent => new(0.5f * Wide, 0.49f * Wide);

    /// <summary>It looks out at the top until it has been through.</summary>
    public async Task Swallow(Item dough)
    {
        await dough.JumpOnto(this, 0, 1.5f * Funnel, scale: 0.7f);
        dough.Order = -1;
        Play(Effects.ButterPlop);
        await Squash(0.08f);
    }

    protected override Task Show(bool isOn)
    {
        Play(Effects.Switch);
        button.Picture = isOn ? Interface.ButtonBlankRed : Interface.ButtonBlankGreen;
        return button.Squash();
    }

    protected override void Advance(float seconds) => Turn = IsOn ? 1.2f * MathF.Sin(40 * Scene.Clock.Now) : 0;
}
