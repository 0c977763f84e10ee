namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Provisions for the journey. The child leads the knife through the room, and what it touches falls apart in the air.</summary>
sealed class Slicing : Panel
{
    readonly Item Knife;
    readonly Vessel[] Bowls;
    readonly Choppable[] Vegetables;
    readonly Weightless Weightless;

    public Slicing(Game game) : base(game)
    {
        Cuttable[] kinds = [Cuttable.Tomato, Cuttable.Olive, Cuttable.Mushroom];
        Bowls = [.. kinds.Select((_, i) => new Vessel(this, Ware.SmallBowlWhite, 350 * (i - 1), -280, 310))];
        Vegetables = [.. kinds.Select((kind, i) => new Choppable(this, kind.Whole, kind.Slice, Bowls[i], (0, 1), 350 * (i - 1), i == 1 ? 330 : 230, kind.Width, heap: 40))];
        Knife = new(this, Vessels.Knife, 725, -290, 150, order: 5) { Lies = Item.Lying };
        Weightless = new(Knife, Vegetables);
        Wait([Knife, .. Bowls, .. Vegetables]);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(Game.Guest.SlideTo(x: 690));
        await Enter([.. Bowls, .. Vegetables, Knife]);
        await Weightless.Catches(Vegetables, static _ => Voices.CutIt, Slice);
        Alongside(Knife.Leave());
        Cheer(Bowls[1]);
        await Next();
    }

    Task Slice(Choppable vegetable)
    {
        vegetable.NameAloud();
        return vegetable.FallApart();
    }
}
