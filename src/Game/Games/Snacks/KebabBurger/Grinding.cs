namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Five pieces of meat for a hungry machine.</summary>
sealed class Grinding : Panel<KebabBurgerGame>
{
    readonly Grinder Grinder;
    readonly Vessel Bowl;
    readonly Content Mince;
    readonly Item Plate;
    readonly Item[] Meat;

    public Grinding(KebabBurgerGame game) : base(game)
    {
        Grinder = new(this, -100, -80);
        Bowl = new(this, Ware.BowlTeal, -330, -306, 400, order: 3);
        Mince = Bowl.Holds(Mains.MincedMeat, 0.95f);
        Plate = new(this, Vessels.PlateYellow, 500, -340, 560);
        Meat = [.. new (float X, float Y)[] { (-85, 95), (90, 95), (-150, 45), (5, 35), (160, 45) }
            .Select(place => new Item(Plate, Mains.MeatBlock, place.X, place.Y, 165, order: 2))];
        ComeLater(Grinder, Bowl, Plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -640);
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(560, 150));
        await Enter(Grinder, Bowl);
        await Plate.Enter();
        await Each(Meat, left => OneOf(left).DroppedOn(Grinder).Saying(Voices.Meat).Quietly(left.Count < Meat.Length), Grinder.Swallow, inTurn: true);
        Alongside(Plate.Leave());
        await Grinder.Cranked(Meat.Length, Mince);
        Cheer(Bowl);
        await Next();
    }
}
