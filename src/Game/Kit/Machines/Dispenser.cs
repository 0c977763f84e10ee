namespace Pipkin.Kit;

/// <summary>A machine that hangs over a dish and gives cream or icing for as long as its lever is down.</summary>
public sealed class Dispenser : Machine
{
    const float Wide = 240, Unit = Wide / 580, Up = 0, Down = -85;
    const int Ways = 8;
    static readonly Vector2 mouth = new(0, -330 * Unit);
    readonly Image tank, lever;

    public Dispenser(Thing parent, float x, float y, int order = 1) : base(parent, x, y, Loops.Machine, order)
    {
        tank = new(this, Tank(Palette.White), width: Wide);
        Switch = lever = new(this, Appliances.CreamMachineLever, 226 * Unit, -106 * Unit, 320 * Unit, order: 1);
    }

    /// <summary>What it looks like with this in it: on a tray, say.</summary>
    public static Picture Tank(Palette colour) => Appliances.CreamMachine.Recoloured(Palette.White, colour);

    /// <summary>Of what is in it.</summary>
    public Palette Colour
    {
        get;
        set => (field, tank.Picture) = (value, Tank(value));
    } = Palette.White;

    public override Vector2 Extent => tank.Extent;

    /// <summary>Its lever goes down, and it goes to and fro over this layer until all of it is there.</summary>
    /// <param name="layer">Cream grows from the bottom, icing runs down from the top.</param>
    /// <param name="each">Told the number of each of eight ways.</param>
    public async Task Pipe(Image layer, Action<int>? each = null, float seconds = 2.4f)
    {
        (layer.Fill, layer.IsSoft) = (0, true);
        await TurnOn();
        var (home, reach) = (Position, Parent!.ToLocal(layer.ToScene(0.3f * layer.Width, 0)).X - Position.X);
        float Landing() => ((layer.FillFrom == FillFrom.Top ? 0.75f : MathF.Max(0.53f, layer.Fill)) - 0.5f) * layer.Height;      // on the cake, not its paper
        var cream = new Trickle(this, Liquid.Thick(Colour), mouth, () => ToLocal(layer.ToScene(0, Landing())).Y);
        await Until(() => cream.HasLanded);
        for (var way = 0; way < Ways; way++)
        {
            each?.Invoke(way);
            layer.FillTo((way + 1f) / Ways, seconds / Ways, ease: Ease.Linear);
            await MoveTo(home + new Vector2(way == Ways - 1 ? 0 : way % 2 == 0 ? reach : -reach, 0), seconds / Ways, ease: Ease.InOut);
        }
        Alongside(TurnOff());
        await cream.RunDry();
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Lever);
        await lever.TurnTo(isOn ? Down : Up, 0.2f);
    }
}
