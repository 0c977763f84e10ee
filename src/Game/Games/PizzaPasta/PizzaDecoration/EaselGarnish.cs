namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>Toppings of a pizza that hangs on an easel: who only taps gets a face. What misses it slides down to the ledge, and can be taken again.</summary>
sealed class EaselGarnish(Thing pizza, Item easel, float size) : Garnish(pizza, size, face)
{
    const float Beside = 295;                        // the pizza, to the left and to the right
    // Eyes, nose, cheeks, mouth and a curl.
    static readonly (float X, float Y)[] face = [(-100, 75), (100, 75), (0, -30), (-205, -35), (205, -35), (-105, -140), (105, -140), (0, -185), (0, 195)];
    readonly Bit?[] ledge = new Bit?[2];

    public override int Count => base.Count - ledge.Count(static bit => bit is not null);
    protected override Thing? CatcherAt(Vector2? place) => place is { } there && Dish.Covers(there) ? null : easel;

    /// <summary>If both places are taken, what lies on the nearer one hops off.</summary>
    protected override async Task Settle(Bit bit)
    {
        if (Array.IndexOf(ledge, bit) is >= 0 and var before) ledge[before] = null;
        if (bit.Parent != easel) { await base.Settle(bit); return; }
        var side = bit.Position.X < 0 ? 0 : 1;
        if (ledge[side] is not null && ledge[1 - side] is null) side = 1 - side;
        if (ledge[side] is { } old)
        {
            Forget(old);
            Alongside(old.HopOff());
        }
        ledge[side] = bit;
        bit.Play(Effects.Squeak);
        bit.Wobble(15, 1);
        await bit.MoveTo(side == 0 ? -Beside : Beside, -0.326f * easel.Width + bit.Height / 2 * bit.Scale.Y, 0.8f, ease: Ease.In);
        bit.Play(Effects.DropSoft);
    }
}
