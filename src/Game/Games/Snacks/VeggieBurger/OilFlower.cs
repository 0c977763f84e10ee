/*
 * Waits for a press on the flower or the pan, lets the drop fall into the pan, and ends when the
 * oil there has risen.
 */
namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A sunflower that bows over something hot, with a drop of its oil.</summary>
sealed class OilFlower : Image
{
    readonly FryingPan top;
    readonly Content oil;
    readonly Image drop;
    readonly Particles splash;

    public OilFlower(Panel panel, FryingPan top) : base(panel, Pictures.Sunflower, top.Place.X, 365, 330, order: 5)
    {
        (this.top, oil) = (top, top.Holds(Ingredient.Oil));
        drop = new(this, Interface.OilDrop, 0, -20, 120, order: 1) { LetsPressesThrough = true };
        splash = new(top, Sprays.Spatter(Interface.OilDrop) with { Width = (50, 26), Speed = (350, 750) }, order: 5);
    }

    /// <summary>Touched, it lets go.</summary>
    public async Task Drips()
    {
        await Pressed().OrPressed(top).Saying(Voices.Oil);
        this.Wobble(12);
        // The drop moves over to the pan first, because its goal is a place in the pan and the
        // flower is about to leave.
        drop.PutOn(top);
        drop.Order = 5;
        await drop.MoveTo(top.Middle, 0.4f, ease: Ease.In).AndGone();
        Play(Effects.ButterPlop);
        splash.Burst(16);
        top.Squash(0.06f);
        // Not waited for: the flower goes while the oil rises.
        this.Leave();
        await oil.Rise(0.5f);
    }
}
