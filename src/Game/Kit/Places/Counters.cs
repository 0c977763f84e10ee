namespace Pipkin.Kit;

/// <summary>On what things to choose from are laid out, room by room.</summary>
static class Counters
{
    static readonly Dictionary<Picture, (Picture Board, Picture Slot)> places = new (Picture Board, Palette Trim, Picture[] Places)[]
    {
        (Interface.BoardBamboo, Palette.Lettuce, [Backgrounds.JuiceBar, Backgrounds.MistyRiver, Backgrounds.SushiBar, Backgrounds.TempleHill]),
        (Interface.BoardBasket, Palette.Crust, [Backgrounds.DiningTable, Backgrounds.GardenTable, Backgrounds.PicnicMeadow, Backgrounds.Pizzeria]),
        (Interface.BoardBlocks, Palette.Red, [Backgrounds.ToyStation]),
        (Interface.BoardChrome, Palette.Steel, [Backgrounds.BurgerStand, Backgrounds.ChromeDiner]),
        (Interface.BoardCrate, Palette.Crust, [Backgrounds.MarketStall, Backgrounds.Pantry, Backgrounds.VegetableGarden, Backgrounds.Windmill]),
        (Interface.BoardIce, Palette.Sky, [Backgrounds.IceCreamParlour, Backgrounds.MountainDairy, Backgrounds.WinterKitchen]),
        (Interface.BoardLamps, Palette.Red, [Backgrounds.FairAtDusk, Backgrounds.FairByDay, Backgrounds.Theatre]),
        (Interface.BoardLamps.Recoloured(Palette.Red, Palette.Pink), Palette.Pink, [Backgrounds.BeautyParlour]),
        (Interface.BoardLeaves, Palette.Chocolate, [Backgrounds.ForestClearing]),
        (Interface.BoardMattress, Palette.Teal, [Backgrounds.HarbourQuay, Backgrounds.Promenade, Backgrounds.SwimmingPool]),
        (Interface.BoardNight, Palette.Plum, [Backgrounds.BalloonBasket, Backgrounds.NightBakery]),
        (Interface.BoardParty, Palette.Pink, [Backgrounds.PartyRoom]),
        (Interface.BoardWood.Recoloured(Palette.Crust, Palette.Coral), Palette.Coral, [Backgrounds.KitchenPeach]),
        (Interface.BoardWood.Recoloured(Palette.Crust, Palette.Plum), Palette.Plum, [Backgrounds.KitchenLilac]),
        (Interface.BoardWood.Recoloured(Palette.Crust, Palette.Sky), Palette.Sky, [Backgrounds.KitchenSunny]),
    }.SelectMany(static counter => counter.Places.Select(place => (place, (counter.Board, Slot(counter.Trim))))).ToDictionary();

    static Picture Slot(Palette trim) => Interface.SlotRound.Recoloured(Palette.Crust, trim);

    extension(Picture place)
    {
        /// <summary>A board, and a round slot for each of its kinds.</summary>
        public (Picture Board, Picture Slot) Counter => places.GetValueOrDefault(place, (Interface.BoardWood, Interface.SlotRound));
    }
}
