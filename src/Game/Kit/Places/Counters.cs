namespace Pipkin.Kit;

/// <summary>On what board things to choose from are laid out, room by room.</summary>
static class Counters
{
    static readonly Dictionary<Picture, Picture> places = new (Picture Board, Picture[] Places)[]
    {
        (Interface.BoardBamboo, [Backgrounds.JuiceBar, Backgrounds.MistyRiver, Backgrounds.SushiBar, Backgrounds.TempleHill]),
        (Interface.BoardBasket, [Backgrounds.DiningTable, Backgrounds.GardenTable, Backgrounds.PicnicMeadow, Backgrounds.Pizzeria]),
        (Interface.BoardBlocks, [Backgrounds.ToyStation]),
        (Interface.BoardChrome, [Backgrounds.BurgerStand, Backgrounds.ChromeDiner]),
        (Interface.BoardCrate, [Backgrounds.MarketStall, Backgrounds.Pantry, Backgrounds.VegetableGarden, Backgrounds.Windmill]),
        (Interface.BoardIce, [Backgrounds.IceCreamParlour, Backgrounds.MountainDairy, Backgrounds.WinterKitchen]),
        (Interface.BoardLamps, [Backgrounds.FairAtDusk, Backgrounds.FairByDay, Backgrounds.Theatre]),
        (Interface.BoardLamps.Recoloured(Palette.Red, Palette.Pink), [Backgrounds.BeautyParlour]),
        (Interface.BoardLeaves, [Backgrounds.ForestClearing]),
        (Interface.BoardMattress, [Backgrounds.HarbourQuay, Backgrounds.Promenade, Backgrounds.SwimmingPool]),
        (Interface.BoardNight, [Backgrounds.BalloonBasket, Backgrounds.NightBakery]),
        (Interface.BoardParty, [Backgrounds.PartyRoom]),
        (Interface.BoardWood.Recoloured(Palette.Crust, Palette.Coral), [Backgrounds.KitchenPeach]),
        (Interface.BoardWood.Recoloured(Palette.Crust, Palette.Plum), [Backgrounds.KitchenLilac]),
        (Interface.BoardWood.Recoloured(Palette.Crust, Palette.Sky), [Backgrounds.KitchenSunny]),
    }.SelectMany(static counter => counter.Places.Select(place => (place, counter.Board))).ToDictionary();

    extension(Picture place)
    {
        public Picture Counter => places.GetValueOrDefault(place, Interface.BoardWood);
    }
}
