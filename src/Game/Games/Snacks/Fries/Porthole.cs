namespace Pipkin.Games.Snacks.Fries;

/// <summary>In the barrel's side is a window, and behind it fries swim to and fro in the oil, like fish, until they are golden.</summary>
sealed class Porthole : Thing
{
    const int Sticks = 9;
    const float Wide = 84, High = 50;                // as far from the middle as they have room
    float begun;
    readonly Image[] raw, golden;

    public Porthole(DeepFryer fryer) : base(fryer.Tank, -98, -139, order: 2)
    {
        (IsVisible, LetsPressesThrough) = (false, true);
        fryer.Switch.IsVisible = false;              // it knows by itself when to begin
        (raw, golden) = (Stick(Vegetables.PotatoChipRaw), Stick(Vegetables.PotatoChipGolden));

        Image[] Stick(Picture look) => [.. Enumerable.Range(0, Sticks).Select(_ => new Image(this, look, width: look.WidthIn(112)) { LetsPressesThrough = true })];
    }

    /// <summary>In they dive.</summary>
    public void Open() => (begun, IsVisible) = (Scene.Clock.Now, true);

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        for (var i = 0; i < Sticks; i++)
        {
            var way = (1.6f + 0.13f * i) * now + 0.9f * i;
            var place = new Vector2(Wide * MathF.Sin(way), High * MathF.Sin(0.7f * way + 2.4f * i));
            foreach (var stick in (Image[])[raw[i], golden[i]]) (stick.Position, stick.Turn) = (place, 30 * MathF.Sin(1.3f * way + i));
            golden[i].Opacity = Math.Clamp((now - begun) / Machine.Seconds, 0, 1);
        }
    }
}
