namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Another straw that takes the long way: something good is in each of its loops. There is a beaker for each kind.</summary>
static class CrazyStraw
{
    const float Apart = 200, Ends = 460;

    public static TabsLook Beakers { get; } = new(Pictures.Beaker, 130, new(560, -180), new(1400, -180), TrayLook.Row(4, 150), For) { Stand = true };

    static TrayLook For(int count) => new(count == 4 ? Pictures.CrazyStraw4 : Pictures.CrazyStraw5, (count - 1) * Apart + Ends, new(0, 455), new(0, 900), 116,
        TrayLook.Row(count, Apart, y: -20)) { Noise = Effects.Slurp };
}
