/*
 * Follows the scroll panel frame by frame: the button shows until the end is near, and the face
 * peeps out whenever the panel is within 10 of a whole page.
 */
namespace Pipkin;

/// <summary>The way to the next shop: a large button, and whoever sells there looks round the corner.</summary>
sealed class Neighbour : Thing
{
    const float Seen = 62, Hidden = 260;
    readonly ScrollPanel panel;
    readonly IReadOnlyList<Stall> stalls;
    readonly Image face, button;

    public Neighbour(Thing screen, ScrollPanel panel, IReadOnlyList<Stall> stalls, float x, float y) : base(screen, x, y, Layers.Controls)
    {
        (this.panel, this.stalls) = (panel, stalls);
        face = new(this, stalls[0].Portrait, Hidden, 165, 230) { Turn = 14 };
        button = new(this, Interface.ButtonNext, width: 160, order: 1);
    }

    protected override void Advance(float seconds)
    {
        IsVisible = panel.Offset < panel.End - 10;
        var isThere = panel.Offset % Stall.Width is < 10 or > Stall.Width - 10;
        // The portrait changes only while the face is tucked away, beyond 250. It is that of the
        // stall after the panel's goal, or the last one.
        if (face.Position.X > Hidden - 10) face.Picture = stalls[Math.Min(stalls.Count - 1, (int)(panel.Goal / Stall.Width) + 1)].Portrait;
        var now = Scene.Clock.Now;
        // It goes four times as eagerly as it comes, to be hidden before the next shop arrives.
        face.Position = new(float.Lerp(face.Position.X, isThere ? Seen : Hidden, Ease.Follow((isThere ? 5 : 20) * seconds)), face.Position.Y);
        face.Turn = 14 + 4 * MathF.Sin(2.4f * now);
        button.Scale = new(1 + 0.06f * MathF.Sin(4.8f * now));
    }
}
