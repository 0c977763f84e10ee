/*
 * Takes a code as four scoops dropped onto a cone, and has the cone emptied before the card goes
 * back. Code lays out one scoop per key, reports the colour of each one dropped and makes it a
 * child of cone, with an Order that rises with the pile. GiveBack relies on that Order to serve
 * the scoops from the top down.
 */
namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Takes a card, and holds a cone. The code is four scoops, in whatever order: the cashier eats it up, scoop by scoop.</summary>
sealed class ConeStand : CardMachine
{
    const float Large = 150, Rise = 84;
    static readonly (Picture Look, Palette Colour, Sound Beep)[] keys =
    [
        (Sweets.IceCreamScoopStrawberry, Palette.Red, Effects.KeyBeep1), (Sweets.IceCreamScoopLemon, Palette.Butter, Effects.KeyBeep2),
        (Sweets.IceCreamScoopPistachio, Palette.Leaf, Effects.KeyBeep3), (Sweets.IceCreamScoopBlueberry, Palette.Sky, Effects.KeyBeep4),
    ];
    readonly Character cashier;
    readonly Thing cone;

    public ConeStand(Thing parent, Character cashier, float x, float y) : base(parent, Pictures.ConeStand, x, y, 260, slot: 0)
    {
        (this.cashier, cone) = (cashier, new(this, 0, 72, order: -1));
        _ = new Image(cone, Sweets.ConeWaffle, width: 140);
    }

    public override Task Code(Action<Palette> pressed)
    {
        var tray = new Image(Parent!, Pictures.IceTray, -480, -300, 760, order: 1);
        // Same order as keys, so an index fits both; x runs from -723 to -237, centred on the
        // tray.
        var scoops = keys.Select((key, i) => new Image(Parent!, key.Look, -723 + 162 * i, -275, Large, order: 2)).ToArray();
        Thing[] laid = [tray, .. scoops];
        foreach (var thing in laid) thing.Squash(0.2f);
        var count = 0;
        return Each(scoops, left => OneOf(left).DroppedOn(this).Saying(Voices.PutItIn).Quietly(left.Count < scoops.Length), async scoop =>
        {
            var (_, colour, beep) = keys[Array.IndexOf(scoops, scoop)];
            // Worked out before count goes up: the four land at 120, 204, 288 and 372.
            var place = new Vector2(0, 120 + Rise * count);
            Play(beep);
            pressed(colour);
            scoop.PutOn(cone);
            (scoop.Order, scoop.IsOnTop) = (++count, false);
            // The tray goes as the last scoop sets off, not once it has landed.
            if (count == scoops.Length) tray.Leave();
            await scoop.JumpTo(place, 200, 0.35f);
            Play(Effects.ButterPlop);
            cone.Squash(0.1f, 0.3f);
        });
    }

    public override async Task GiveBack(Image card)
    {
        foreach (var part in cone.Children.OrderByDescending(static part => part.Order).ToArray()) await cashier.Swallow(part, height: 120);
        await base.GiveBack(card);
    }
}
