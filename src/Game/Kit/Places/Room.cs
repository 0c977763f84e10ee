using Pipkin.Sounds;
namespace Pipkin.Kit;

/// <summary>What belongs to a room, whoever cooks there.</summary>
/// <param name="Board">Things to choose from are laid out on it.</param>
/// <param name="Hearth">Gas, if there is no other.</param>
/// <param name="Enamel">Ovens and freezers are painted with it, where the room has a colour of its own.</param>
sealed record Room(Picture Board, Sound Tune, Hearth? Hearth = null, Palette? Enamel = null)
{
    static readonly Room usual = new(Interface.BoardWood, Music.Kitchen);

    static readonly Dictionary<Picture, Room> rooms = new()
    {
        [Backgrounds.Bakery] = new(Interface.BoardWood, Music.Bakery),
        [Backgrounds.BalloonBasket] = new(Interface.BoardNight, Music.Beach),
        [Backgrounds.BeautyParlour] = new(Interface.BoardLamps.Recoloured(Palette.Red, Palette.Pink), Music.Shop, Enamel: Palette.Pink),
        [Backgrounds.BurgerStand] = new(Interface.BoardChrome, Music.Fair),
        [Backgrounds.ButterflyHouse] = new(Interface.BoardLeaves, Music.KitchenTwo, Hearth.Blossom, Palette.Plum),
        [Backgrounds.CheeseWinter] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Butter),
        [Backgrounds.ChromeDiner] = new(Interface.BoardChrome, Music.Fair, new(Appliances.StoveChrome, Appliances.StoveChromeGlowing)),
        [Backgrounds.DiningTable] = new(Interface.BoardBasket, Music.Feast, Hearth.Drum),
        [Backgrounds.FairAtDusk] = new(Interface.BoardLamps, Music.Fair, new(Appliances.StoveWagon, Appliances.StoveWagonGlowing)),
        [Backgrounds.FairByDay] = new(Interface.BoardLamps, Music.Fair),
        [Backgrounds.ForestClearing] = new(Interface.BoardLeaves, Music.Night),
        [Backgrounds.GardenTable] = new(Interface.BoardBasket, Music.KitchenTwo, Hearth.Wood(Appliances.StoveTerracotta, Appliances.StoveTerracottaGlowing)),
        [Backgrounds.HarbourQuay] = new(Interface.BoardMattress, Music.Beach),
        [Backgrounds.IceCreamParlour] = new(Interface.BoardIce, Music.Shop),
        [Backgrounds.JuiceBar] = new(Interface.BoardBamboo, Music.Beach, new(Appliances.StoveBamboo, Appliances.StoveBambooGlowing), Palette.Teal),
        [Backgrounds.KitchenLilac] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Plum), Music.KitchenTwo, Hearth.Blossom, Palette.Plum),
        [Backgrounds.KitchenPeach] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Coral), Music.Kitchen, Hearth.Farmhouse),
        [Backgrounds.KitchenSunny] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Sky), Music.Kitchen,
            new(Appliances.StoveToy, Appliances.StoveToyGlowing), Palette.Butter),
        [Backgrounds.KitchenSunset] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Coral), Music.Kitchen, Hearth.Farmhouse),
        [Backgrounds.KitchenTwilight] = new(Interface.BoardNight, Music.Night, Hearth.Farmhouse),
        [Backgrounds.MarketStall] = new(Interface.BoardCrate, Music.Fair, Hearth.Drum),
        [Backgrounds.MistyRiver] = new(Interface.BoardBamboo, Music.KitchenTwo, Hearth.Wood(Appliances.StoveCeladon, Appliances.StoveCeladonGlowing)),
        [Backgrounds.MountainDairy] = new(Interface.BoardIce, Music.Beach, Enamel: Palette.Lettuce),
        [Backgrounds.NightBakery] = new(Interface.BoardNight, Music.Night),
        [Backgrounds.Pantry] = new(Interface.BoardCrate, Music.KitchenTwo, Hearth.Wood(Appliances.StoveBrick, Appliances.StoveBrickGlowing)),
        [Backgrounds.PartyRoom] = new(Interface.BoardParty, Music.Fair, new(Appliances.StovePinata, Appliances.StovePinataGlowing)),
        [Backgrounds.PicnicMeadow] = new(Interface.BoardBasket, Music.Beach, new(Appliances.StoveCamping, Appliances.StoveCampingGlowing), Palette.Leaf),
        [Backgrounds.Pizzeria] = new(Interface.BoardBasket, Music.Kitchen),
        [Backgrounds.Promenade] = new(Interface.BoardMattress, Music.Beach),
        [Backgrounds.SelectionScreen] = new(Interface.BoardWood, Music.KitchenTwo),
        [Backgrounds.SupermarketAisle] = new(Interface.BoardWood, Music.Shop),
        [Backgrounds.SushiBar] = new(Interface.BoardBamboo, Music.KitchenTwo),
        [Backgrounds.SwimmingPool] = new(Interface.BoardMattress, Music.Beach),
        [Backgrounds.TempleHill] = new(Interface.BoardBamboo, Music.Night),
        [Backgrounds.Terrace] = new(Interface.BoardBasket, Music.Feast),
        [Backgrounds.Theatre] = new(Interface.BoardLamps, Music.Fair, new(Appliances.StoveStage, Appliances.StoveStageGlowing)),
        [Backgrounds.ToyStation] = new(Interface.BoardBlocks, Music.Fair),
        [Backgrounds.VegetableGarden] = new(Interface.BoardCrate, Music.KitchenTwo),
        [Backgrounds.Windmill] = new(Interface.BoardCrate, Music.Bakery),
        [Backgrounds.WinterKitchen] = new(Interface.BoardIce, Music.Winter),
    };

    public static Room Of(Picture backdrop) => rooms.GetValueOrDefault(backdrop, usual);
}
