using Pipkin.Sounds;
namespace Pipkin.Kit;

/// <summary>Which music is played where.</summary>
static class Tunes
{
    static readonly Dictionary<Picture, Sound> places = new (Sound Music, Picture[] Places)[]
    {
        (Music.Bakery, [Backgrounds.Bakery, Backgrounds.Windmill]),
        (Music.Beach, [Backgrounds.JuiceBar, Backgrounds.HarbourQuay, Backgrounds.PicnicMeadow, Backgrounds.Promenade, Backgrounds.SwimmingPool, Backgrounds.MountainDairy,
            Backgrounds.BalloonBasket]),
        (Music.Fair, [Backgrounds.BurgerStand, Backgrounds.FairAtDusk, Backgrounds.FairByDay, Backgrounds.ChromeDiner, Backgrounds.MarketStall, Backgrounds.PartyRoom,
            Backgrounds.Theatre, Backgrounds.ToyStation]),
        (Music.Feast, [Backgrounds.DiningTable]),
        (Music.KitchenTwo, [Backgrounds.KitchenLilac, Backgrounds.Pantry, Backgrounds.SushiBar, Backgrounds.MistyRiver, Backgrounds.VegetableGarden, Backgrounds.GardenTable,
            Backgrounds.SelectionScreen]),
        (Music.Night, [Backgrounds.NightBakery, Backgrounds.ForestClearing, Backgrounds.TempleHill]),
        (Music.Shop, [Backgrounds.SupermarketAisle, Backgrounds.IceCreamParlour, Backgrounds.BeautyParlour]),
        (Music.Winter, [Backgrounds.WinterKitchen]),
    }.SelectMany(static tune => tune.Places.Select(place => (place, tune.Music))).ToDictionary();

    extension(Picture place)
    {
        public Sound Tune => places.GetValueOrDefault(place, Music.Kitchen);
    }
}
