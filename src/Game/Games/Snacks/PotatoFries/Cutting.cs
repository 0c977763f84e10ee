/*
 * Lets the child bring three potatoes to the cutter one at a time; each is cut and dropped into
 * the bowl before the next is asked for, and Next follows when none is left.
 */
namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Three pulls of the lever, and there are sticks.</summary>
sealed class Cutting : Panel
{
    readonly ChipCutter Cutter;
    readonly Item Plate;
    readonly Food[] Potatoes;
    readonly Vessel Bowl;
    readonly Image Sticks;

    public Cutting(PotatoFriesGame game) : base(game)
    {
        Cutter = new(this, 20, -140);
        Plate = new(this, Vessels.PlateWhite, -640, -340, 480);
        Potatoes = [.. new[] { -120, 120, 0 }.Select((x, i) => new Food(Plate, Vegetables.PotatoPeeled, x, 70, PotatoFriesGame.Potato, order: 2 + i))];
        Bowl = new(this, Ware.BowlTeal, 610, -205, 440);
        // At scale zero the heap is there but unseen, until the first cut potato makes it grow.
        Sticks = new(Bowl.Inside, Mains.FrenchFriesRaw, 0, 100, 330) { Scale = Vector2.Zero };
        ComeLater(Cutter, Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430, guest: 430);
        await Cutter.DropIn();
        await Bowl.Enter();
        for (var left = Potatoes.ToList(); left.Count > 0;)
        {
            var potato = await OneOf(left).DroppedOn(Cutter).Saying(Voices.PutItIn).Quietly(left.Count < 3);
            left.Remove(potato);
            await Cutter.Takes(potato);
            await Cutter.Cuts();
            await Cutter.DropOnto(Bowl);
            // This potato has already left the list, so the heap grows to 0.6, then 0.8, and at
            // last its full size.
            Alongside(Sticks.ScaleTo(1 - 0.2f * left.Count, 0.3f, ease: Ease.Back));
            Cheer(Bowl);
        }
        await Next();
    }
}
