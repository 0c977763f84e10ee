namespace Pipkin.Games.Snacks.Fries;

/// <summary>Clack! One pull of the lever makes sticks of a potato, and everything on the table jumps.</summary>
sealed class Cutting : Panel
{
    readonly ChipCutter Cutter;
    readonly PotatoPlate Plate;
    readonly Item SticksPlate, Sticks;

    public Cutting(FriesGame game) : base(game)
    {
        Cutter = new(this, 20, -140);
        Plate = new(this, Vessels.PlateWhite, -640, Vegetables.PotatoPeeled);
        SticksPlate = new(this, Vessels.PlateBlue, 640, -330, 560);
        Sticks = new(SticksPlate, Mains.FrenchFriesRaw, 0, 70, 400) { IsVisible = false };
        ComeLater(Cutter, SticksPlate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -440, guest: 440);
        await Cutter.DropIn();
        await SticksPlate.Enter();
        for (var left = Plate.Potatoes.ToList(); left.Count > 0;)
        {
            var potato = await OneOf(left).DroppedOn(Cutter).Saying(Voices.PutItIn).Quietly(left.Count < Plate.Potatoes.Count);
            left.Remove(potato);
            await Cutter.Takes(potato);
            Alongside(JumpAll());
            await Cutter.Cuts();
            Alongside(Grow(1 - 0.2f * left.Count));
            await Cutter.DropOnto(Sticks);
            Cheer(Sticks);
        }
        await Leave(Cutter, Plate);
        Alongside(SticksPlate.ScaleTo(1.4f));
        await SticksPlate.MoveTo(0, -260);
        await Next();
    }

    async Task JumpAll()
    {
        await Until(() => Cutter.IsOn);
        foreach (var thing in new Thing[] { Game.Pipkin, Game.Guest, Plate, SticksPlate }) Alongside(thing.Hop(50, 0.35f));
    }

    async Task Grow(float size)
    {
        await After(0.35f);
        Sticks.IsVisible = true;
        await Sticks.ScaleTo(size, 0.3f, ease: Ease.Back);
    }
}
