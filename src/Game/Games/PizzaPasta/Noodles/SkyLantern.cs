namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A paper lantern so large that a pot hangs from it. With its flame alight it rises off the table, and without it comes down again.</summary>
sealed class SkyLantern : Machine
{
    const float Wide = 540, High = 90, Hanging = -340, Floor = -445, Pilot = 0.7f;
    static readonly Drawing paper = Pictures.SkyLantern;
    readonly Image glow, flame, shadow;
    readonly Vector2 ground;

    public SkyLantern(Panel panel, float x, float y) : base(panel, x, y, Loops.StoveFire)
    {
        ground = new(x, y);
        shadow = new(this, Interface.Shadow, width: 400, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, paper, width: Wide, order: -2);
        glow = new(this, paper.Recoloured(Palette.Red, Palette.Orange), width: Wide, order: -1) { Opacity = 0, LetsPressesThrough = true };
        Switch = flame = new Image(this, Interface.Flame, 0, -125, 130, order: 3) { Scale = new(Pilot) };        // before whatever towers in the pot
        Pot = new(this, this, Ware.Pot.In(Palette.Teal), 0, Hanging, 580);
    }

    public Pot Pot { get; }
    protected override float BarHeight => -35;

    protected override async Task Show(bool isOn)
    {
        Play(isOn ? Effects.StoveOn : Effects.StoveOff);
        glow.FadeTo(isOn ? 1 : 0);
        if (isOn) Alongside(((Game)Scene).Guest.Lights(flame));
        flame.ScaleTo(isOn ? 1.2f : Pilot, ease: Ease.Back);
        Play(isOn ? Effects.WhooshOut : Effects.DropPlate, delay: isOn ? 0 : 0.5f);
        await MoveTo(ground + new Vector2(0, isOn ? High : 0), isOn ? 1 : 0.5f, ease: isOn ? Ease.InOut : Ease.In);
        if (!isOn) Pot.Squash(0.1f);
    }

    // In the air it sways, and its shadow stays below.
    protected override void Advance(float seconds)
    {
        Turn = float.Lerp(Turn, IsOn ? 2.5f * MathF.Sin(1.8f * Scene.Clock.Now) : 0, Ease.Follow(4 * seconds));
        shadow.Position = new(0, Floor - Position.Y);
    }
}
