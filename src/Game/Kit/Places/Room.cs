using Pipkin.Sounds;
namespace Pipkin.Kit;

/// <summary>What belongs to a room, whoever cooks there.</summary>
/// <param name="Board">Things to choose from are laid out on it.</param>
/// <param name="Hearth">Gas, if there is no other.</param>
/// <param name="Enamel">Ovens, freezers, pots and pans have this colour, where it isn't the usual one.</param>
sealed record Room(Picture Board, Sound Tune, Hearth? Hearth = null, Palette? Enamel = null)
{
    static readonly Room usual = new(Interface.BoardWood, Music.Kitchen);

    static readonly Dictionary<Picture, Room> rooms = new()
    {
        [Backgrounds.Bakery] = new(Interface.BoardWood, Music.Bakery),
        [Backgrounds.BalloonBasket] = new(Interface.BoardNight, Music.Beach, Enamel: Palette.Plum),
        [Backgrounds.BeautyParlour] = new(Interface.BoardLamps.Recoloured(Palette.Red, Palette.Pink), Music.Shop, Enamel: Palette.Pink),
        [Backgrounds.BurgerStand] = new(Interface.BoardChrome, Music.Fair),
        [Backgrounds.ButterflyHouse] = new(Interface.BoardLeaves, Music.KitchenTwo, Hearth.Blossom, Palette.Plum),
        [Backgrounds.CheeseWinter] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Butter),
        [Backgrounds.ChromeDiner] = new(Interface.BoardChrome, Music.Fair, new(Appliances.StoveChrome, Appliances.StoveChromeGlowing), Palette.Teal),
        [Backgrounds.DiningTable] = new(Interface.BoardBasket, Music.Feast, Hearth.Drum),
        [Backgrounds.FairAtDusk] = new(Interface.BoardLamps, Music.Fair, new(Appliances.StoveWagon, Appliances.StoveWagonGlowing), Palette.Butter),
        [Backgrounds.FairByDay] = new(Interface.BoardLamps, Music.Fair),
        [Backgrounds.ForestClearing] = new(Interface.BoardLeaves, Music.Night, Enamel: Palette.Leaf),
        [Backgrounds.GardenTable] = new(Interface.BoardBasket, Music.KitchenTwo, Hearth.Wood(Appliances.StoveTerracotta, Appliances.StoveTerracottaGlowing)),
        [Backgrounds.HarbourQuay] = new(Interface.BoardMattress, Music.Beach, Enamel: Palette.Sky),
        [Backgrounds.IceCreamParlour] = new(Interface.BoardIce, Music.Shop),
        [Backgrounds.JuiceBar] = new(Interface.BoardBamboo, Music.Beach, new(Appliances.StoveBamboo, Appliances.StoveBambooGlowing), Palette.Teal),
        [Backgrounds.KitchenLilac] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Plum), Music.KitchenTwo, Hearth.Blossom, Palette.Plum),
        [Backgrounds.KitchenPeach] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Coral), Music.Kitchen, Hearth.Farmhouse, Palette.Teal),
        [Backgrounds.KitchenSunny] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Sky), Music.Kitchen,
            new(Appliances.StoveToy, Appliances.StoveToyGlowing), Palette.Butter),
        [Backgrounds.KitchenSunset] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Coral), Music.Kitchen, Hearth.Farmhouse, Palette.Plum),
        [Backgrounds.KitchenTwilight] = new(Interface.BoardNight, Music.Night, Hearth.Farmhouse, Palette.Butter),
        [Backgrounds.MarketStall] = new(Interface.BoardCrate, Music.Fair, Hearth.Drum, Palette.Butter),
        [Backgrounds.MistyRiver] = new(Interface.BoardBamboo, Music.KitchenTwo, Hearth.Wood(Appliances.StoveCeladon, Appliances.StoveCeladonGlowing)),
        [Backgrounds.MountainDairy] = new(Interface.BoardIce, Music.Beach, Enamel: Palette.Lettuce),
        [Backgrounds.NightBakery] = new(Interface.BoardNight, Music.Night, Enamel: Palette.Plum),
        [Backgrounds.Pantry] = new(Interface.BoardCrate, Music.KitchenTwo, Hearth.Wood(Appliances.StoveBrick, Appliances.StoveBrickGlowing), Palette.Leaf),
        [Backgrounds.PartyRoom] = new(Interface.BoardParty, Music.Fair, new(Appliances.StovePinata, Appliances.StovePinataGlowing), Palette.Pink),
        [Backgrounds.PicnicMeadow] = new(Interface.BoardBasket, Music.Beach, new(Appliances.StoveCamping, Appliances.StoveCampingGlowing), Palette.Leaf),
        [Backgrounds.Pizzeria] = new(Interface.BoardBasket, Music.Kitchen),
        [Backgrounds.Promenade] = new(Interface.BoardMattress, Music.Beach),
        [Backgrounds.SelectionScreen] = new(Interface.BoardWood, Music.KitchenTwo),
        [Backgrounds.SupermarketAisle] = new(Interface.BoardWood, Music.Shop),
        [Backgrounds.SushiBar] = new(Interface.BoardBamboo, Music.KitchenTwo, Enamel: Palette.Plum),
        [Backgrounds.SwimmingPool] = new(Interface.BoardMattress, Music.Beach),
        [Backgrounds.TempleHill] = new(Interface.BoardBamboo, Music.Night, Enamel: Palette.Teal),
        [Backgrounds.Terrace] = new(Interface.BoardBasket, Music.Feast),
        [Backgrounds.Theatre] = new(Interface.BoardLamps, Music.Fair, new(Appliances.StoveStage, Appliances.StoveStageGlowing)),
        [Backgrounds.ToyStation] = new(Interface.BoardBlocks, Music.Fair, Enamel: Palette.Teal),
        [Backgrounds.VegetableGarden] = new(Interface.BoardCrate, Music.KitchenTwo),
        [Backgrounds.Windmill] = new(Interface.BoardCrate, Music.Bakery, Enamel: Palette.Sky),
        [Backgrounds.WinterKitchen] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Berry),
    };

    public static Room Of(Picture backdrop) => rooms.GetValueOrDefault(backdrop, usual);
}
