/*
 * Hangs shut below the middle of the drum until Open fills in the box from its top edge, while the
 * front slides down by 62 and grows a little, within the same quarter of a second.
 */
namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The drum has one, for what a customer gets back.</summary>
sealed class Drawer : Thing
{
    const float Wide = 170, Pulled = 62, Seconds = 0.25f;
    readonly Image box, front;

    public Drawer(Vessel drum) : base(drum, 0, -0.19f * drum.Width, order: 2)
    {
        box = new(this, Pictures.Drawer, 0, -18, Wide) { FillFrom = FillFrom.Top, Fill = 0 };
        front = new(this, Pictures.DrawerFront, width: Wide, order: 2);
        // With order 1, whatever lies in it stays behind the front, which has 2.
        Inside = new(this, order: 1);
    }

    public Thing Inside { get; }

    public async Task Open()
    {
        Scene.Speaker.Play(Effects.CashRegister);
        Alongside(box.FillTo(1, Seconds, ease: Ease.Linear));
        Alongside(front.ScaleTo(1.12f, Seconds));
        await front.MoveTo(0, -Pulled, Seconds);
    }
}
