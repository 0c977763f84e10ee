/*
 * Finds, by backdrop picture, the board, tune, hearth, colour and effects that go with a scene. Of
 * is the way in: it searches the static table rooms and falls back to usual. The fields above the
 * table hold festivals, curtains and pictures that its entries use, and they must stay above it,
 * because static fields are filled from top to bottom. Festival and Curtain are functions, so
 * nothing moves or hides until a caller passes them a Thing. What a room leaves out is null, and
 * whoever reads that property has to bring a default.
 */
using Pipkin.Sounds;
namespace Pipkin.Kit;

/// <summary>What belongs to a room, whoever cooks there.</summary>
/// <param name="Board">Things to choose from are laid out on it.</param>
/// <param name="Hearth">Gas, if there is no other.</param>
/// <param name="Enamel">Ovens, pots and pans have this colour, where it isn't the usual one.</param>
/// <param name="Joy">What flies up among the stars when something is done.</param>
/// <param name="Curtain">What hides a table while it becomes the next one. A checked cloth, if nothing else does.</param>
/// <param name="Festival">What goes on behind a party. The sun shines, if nothing else does.</param>
sealed record Room(Picture Board, Sound Tune, Hearth? Hearth = null, Palette? Enamel = null, Picture? Joy = null, Func<Thing, Task>? Festival = null,
    Func<Thing, Curtain>? Curtain = null)
{
    /// <summary>
    /// Festivals that several rooms have in common. Falling and Rising are called here with their
    /// settings and give back the function that is kept, so AlpineSummit and IceCave hold the very
    /// same snow, and a change here reaches both. Fireworks and Spotlights are taken as they stand.
    /// The balloons are five pictures, the plain one and four recoloured, made once while this
    /// field is filled. A room that wants other pictures or another number calls Falling itself, as
    /// Pizzeria does with its basil leaves.
    /// </summary>
    static readonly Func<Thing, Task> fireworks = Festivals.Fireworks, spotlights = Festivals.Spotlights,
        snow = Festivals.Falling(44, Interface.Snowflake), stars = Festivals.Falling(56, Interface.StarYellow), petals = Festivals.Falling(60, Sweets.SugarFlowerPink),
        bubbles = Festivals.Rising(90, Interface.SoapBubble), hearts = Festivals.Rising(80, Interface.Heart), butterflies = Festivals.Rising(110, Garden.Butterfly),
        balloons = Festivals.Rising(110, Garden.Balloon, Balloon(Palette.Butter), Balloon(Palette.Sky), Balloon(Palette.Leaf), Balloon(Palette.Plum));
    /// <summary>
    /// The lambda is stored, not a curtain: each call builds a new Swelling on the screen it is
    /// given, so PartyRoom and LanternGarden can share this field without sharing a curtain. The
    /// balloons are asked for again in each call too, unlike those of the festival above.
    /// Balloon(Palette.Red) puts red in the place of red, which leaves the balloon in its own
    /// colour beside the four others.
    /// </summary>
    static readonly Func<Thing, Curtain> balloonWall = static screen =>
        new Swelling(screen, Balloon(Palette.Red), Balloon(Palette.Butter), Balloon(Palette.Sky), Balloon(Palette.Leaf), Balloon(Palette.Plum));
    /// <summary>
    /// Used by GoldenTin. All five pictures come from Vegetables; the number is free, as moons gets
    /// by with one. The word static before screen forbids the lambda to capture anything, so the
    /// curtain depends only on its screen and on the pictures named here.
    /// </summary>
    static readonly Func<Thing, Curtain> harvest = static screen =>
        new Swelling(screen, Vegetables.Tomato, Vegetables.CapsicumYellow, Vegetables.Onion, Vegetables.CapsicumRed, Vegetables.Cabbage);
    /// <summary>
    /// Used by AutumnOrchard. The pumpkin is borrowed from the pictures of the Turkey game, so
    /// redrawing it there changes this curtain as well. Both pictures are read when the lambda
    /// runs, not while rooms is being filled; a Joy such as the feather of HenHouse is read at
    /// once.
    /// </summary>
    static readonly Func<Thing, Curtain> pumpkins = static screen => new Swelling(screen, Games.Meals.Turkey.Pictures.Pumpkin, Sweets.AppleRed);
    /// <summary>
    /// Used by BalloonBasket. The moon belongs to the CheesePancake game, so that game and this
    /// curtain change together. With a single picture there is no variety to choose from: whatever
    /// swells up is a moon.
    /// </summary>
    static readonly Func<Thing, Curtain> moons = static screen => new Swelling(screen, Games.Breakfast.CheesePancake.Pictures.Moon);
    /// <summary>
    /// Used by Greenhouse. Cabbage is in harvest, too, but each curtain names its own pictures, so
    /// leaving it out of one doesn't change the other.
    /// </summary>
    static readonly Func<Thing, Curtain> lettuces = static screen => new Swelling(screen, Vegetables.Lettuce, Vegetables.Cabbage);
    /// <summary>
    /// Both start from the same mint leaf: the first colour is the one replaced, the second the one
    /// put in its place. AutumnOrchard uses autumnLeaf twice, as its Joy and among what falls at
    /// its festival, while yellowLeaf only falls. If this line stood below rooms, both would still
    /// be null when that entry is made, and the entry would keep the null.
    /// </summary>
    static readonly Picture autumnLeaf = Sweets.MintLeaf.Recoloured(Palette.Leaf, Palette.Orange), yellowLeaf = Sweets.MintLeaf.Recoloured(Palette.Leaf, Palette.Butter);
    /// <summary>
    /// What Of gives for a backdrop that isn't in rooms. Only the board and the tune are set, the
    /// two without a default in the record; Hearth, Enamel, Joy, Festival and Curtain are null.
    /// Entries in rooms take nothing over from here: CuckooClock names no festival and so has null,
    /// and Pond names the same board and tune for itself, so a change here doesn't reach it.
    /// </summary>
    static readonly Room usual = new(Interface.BoardWood, Music.Kitchen);

    /// <summary>
    /// Each entry is built once, when the class is initialised, and the same Room is handed out at
    /// each lookup. Hearth and Enamel come third and fourth and may be given without names: in
    /// ChromeDiner the bare new(...) is the Hearth and the Palette.Teal after it the Enamel. Where
    /// there is no hearth, Enamel must be named, or the colour would land in the place of the
    /// hearth. Entries are set through the indexer, so a backdrop listed twice raises no error: the
    /// later entry replaces the earlier. If anything throws while this is filled, Room's static
    /// fields can't be used afterwards.
    /// </summary>
    static readonly Dictionary<Picture, Room> rooms = new()
    {
        [Backgrounds.Airfield] = new(Interface.BoardCrate, Music.Fair, Enamel: Palette.Red, Joy: Interface.StarYellow, Festival: balloons,
            Curtain: Curtains.Puffs(Palette.Mist)),
        [Backgrounds.AlpineSummit] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Sky, Joy: Interface.Snowflake, Festival: snow,
            Curtain: Curtains.Flood(Palette.White)),
        [Backgrounds.AutumnOrchard] = new(Interface.BoardCrate, Music.Campfire, Enamel: Palette.Teal, Joy: autumnLeaf, Festival: Festivals.Falling(80, autumnLeaf, yellowLeaf),
            Curtain: pumpkins),
        [Backgrounds.Bakery] = new(Interface.BoardWood, Music.Bakery, Joy: Interface.MusicNote, Festival: spotlights, Curtain: Curtains.Puffs()),
        [Backgrounds.BalloonBasket] = new(Interface.BoardNight, Music.Space, Enamel: Palette.Plum,
            Joy: Balloon(Palette.Butter), Festival: fireworks, Curtain: moons),
        [Backgrounds.BeautyParlour] = new(Interface.BoardLamps.Recoloured(Palette.Red, Palette.Pink), Music.Shop, Enamel: Palette.Pink, Joy: Interface.Heart,
            Festival: hearts, Curtain: Curtains.Drapes(Palette.Pink)),
        [Backgrounds.BreadStreet] = new(Interface.BoardWood, Music.Bakery, Joy: Sweets.CroissantBaked, Festival: balloons, Curtain: Curtains.Puffs()),
        [Backgrounds.ButterflyHouse] = new(Interface.BoardLeaves, Music.KitchenTwo, Hearth.Blossom, Palette.Plum, Joy: Garden.Butterfly, Festival: butterflies,
            Curtain: Curtains.Drapes(Palette.Plum)),
        [Backgrounds.CheeseWinter] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Butter, Joy: Interface.Snowflake, Festival: snow,
            Curtain: Curtains.Puffs(Palette.Mist)),
        [Backgrounds.ChristmasMountain] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Berry, Joy: Interface.Snowflake, Festival: snow,
            Curtain: Curtains.Flood(Palette.White)),
        [Backgrounds.ChromeDiner] = new(Interface.BoardChrome, Music.Diner, new(Appliances.StoveChrome, Appliances.StoveChromeGlowing), Palette.Teal,
            Joy: Interface.MusicNote.Recoloured(Palette.Plum, Palette.Pink), Festival: spotlights, Curtain: Curtains.Awning(Palette.Teal)),
        [Backgrounds.Circus] = new(Interface.BoardLamps, Music.Circus, Festival: fireworks, Curtain: Curtains.Drapes(Palette.Berry)),
        [Backgrounds.CircusRing] = new(Interface.BoardLamps, Music.Circus, Joy: Interface.StarYellow, Festival: spotlights, Curtain: Curtains.Drapes(Palette.Teal)),
        [Backgrounds.CloudCountry] = new(Interface.BoardIce, Music.Morning, Festival: stars, Curtain: Curtains.Puffs(Palette.Pink)),
        [Backgrounds.ConcertShell] = new(Interface.BoardLamps, Music.Feast, Joy: Interface.MusicNote, Festival: fireworks, Curtain: Curtains.Drapes(Palette.Sky)),
        [Backgrounds.CuckooClock] = new(Interface.BoardWood, Music.Morning, Joy: Interface.Bubble, Curtain: Curtains.Cloth(Palette.Teal)),
        [Backgrounds.DeepSpace] = new(Interface.BoardNight, Music.Space, Enamel: Palette.Plum, Festival: stars, Curtain: Curtains.Puffs(Palette.Plum)),
        [Backgrounds.DiningCar] = new(Interface.BoardBlocks, Music.Train, Enamel: Palette.Teal, Joy: Sweets.Strawberry, Festival: balloons,
            Curtain: Curtains.Iris(Palette.Iron)),
        [Backgrounds.EveningWood] = new(Interface.BoardLeaves, Music.Campfire, Enamel: Palette.Red, Joy: Sweets.MintLeaf, Festival: fireworks,
            Curtain: Curtains.Puffs(Palette.Leaf)),
        [Backgrounds.FairAtNight] = new(Interface.BoardLamps, Music.Fair, new(Appliances.StoveWagon, Appliances.StoveWagonGlowing), Palette.Butter,
            Joy: Sweets.CandyHeartRed, Festival: fireworks, Curtain: Curtains.Drapes(Palette.Butter)),
        [Backgrounds.FairByDay] = new(Interface.BoardLamps, Music.Fair, Joy: Sweets.Strawberry, Festival: balloons, Curtain: Curtains.Puffs(Palette.Pink)),
        [Backgrounds.FairByLamplight] = new(Interface.BoardLamps, Music.Fair, Joy: Garden.Balloon, Festival: balloons, Curtain: Curtains.Awning(Palette.Plum)),
        [Backgrounds.FarmAtSunset] = new(Interface.BoardCrate, Music.Farm, Joy: Sweets.SugarFlowerWhite, Festival: fireworks, Curtain: Curtains.Cloth(Palette.Orange)),
        [Backgrounds.FlowerForest] = new(Interface.BoardLeaves, Music.Meadow, Joy: Sweets.SugarFlowerWhite, Festival: petals, Curtain: Curtains.Iris(Palette.Honey)),
        [Backgrounds.FlyingCarpet] = new(Interface.BoardNight, Music.Carpet, Enamel: Palette.Leaf, Festival: stars, Curtain: Curtains.Carpet),
        [Backgrounds.ForestClearing] = new(Interface.BoardLeaves, Music.Campfire, Enamel: Palette.Leaf, Joy: Sweets.MintLeaf, Festival: fireworks,
            Curtain: Curtains.Iris(Palette.Leaf)),
        [Backgrounds.GardenTable] = new(Interface.BoardBasket, Music.Meadow, Hearth.Wood(Appliances.StoveTerracotta, Appliances.StoveTerracottaGlowing),
            Joy: Sweets.SugarFlowerWhite, Festival: butterflies, Curtain: Curtains.Cloth(Palette.Leaf)),
        [Backgrounds.GoldenTin] = new(Interface.BoardCrate, Music.KitchenTwo, Enamel: Palette.Red, Joy: Vegetables.BasilLeaf,
            Festival: Festivals.Falling(90, Vegetables.BasilLeaf), Curtain: harvest),
        [Backgrounds.Greenhouse] = new(Interface.BoardLeaves, Music.KitchenTwo, Enamel: Palette.Teal, Joy: Sweets.MintLeaf, Festival: butterflies, Curtain: lettuces),
        [Backgrounds.HarbourNight] = new(Interface.BoardMattress, Music.Harbour, Enamel: Palette.Sky, Festival: fireworks, Curtain: Curtains.Drapes(Palette.Berry)),
        [Backgrounds.HarbourQuay] = new(Interface.BoardMattress, Music.Harbour, Enamel: Palette.Sky, Joy: Interface.SoapBubble, Festival: bubbles,
            Curtain: Curtains.Flood(Palette.Sky)),
        [Backgrounds.HenHouse] = new(Interface.BoardCrate, Music.Farm, Joy: Games.Breakfast.Omelette.Pictures.Feather, Festival: butterflies,
            Curtain: Curtains.Cloth(Palette.Butter)),
        [Backgrounds.IceCave] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Plum, Joy: Interface.Snowflake, Festival: snow, Curtain: Curtains.Flood(Palette.Sky)),
        [Backgrounds.IceCreamMountains] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Plum, Joy: Interface.Snowflake, Festival: snow,
            Curtain: Curtains.Flood(Palette.White)),
        [Backgrounds.IceCreamParlour] = new(Interface.BoardIce, Music.Shop, Joy: Interface.Heart, Festival: spotlights, Curtain: Curtains.Flood(Palette.Pink)),
        [Backgrounds.IceCreamPier] = new(Interface.BoardIce, Music.Beach, Joy: Interface.SoapBubble, Festival: bubbles, Curtain: Curtains.Flood(Palette.Pink)),
        [Backgrounds.IceCreamTown] = new(Interface.BoardIce, Music.Shop, Joy: Sweets.OrangeSlice, Festival: fireworks, Curtain: Curtains.Flood(Palette.Pink)),
        [Backgrounds.JellyHills] = new(Interface.BoardBasket, Music.Feast, Joy: Sweets.CandyBearRed, Festival: bubbles, Curtain: Curtains.Flood(Palette.Leaf)),
        [Backgrounds.LadybirdMeadow] = new(Interface.BoardLeaves, Music.Meadow, Enamel: Palette.Red, Joy: Sweets.SugarFlowerWhite, Festival: butterflies,
            Curtain: Curtains.Iris(Palette.Leaf)),
        [Backgrounds.Lagoon] = new(Interface.BoardMattress, Music.Beach, Joy: Sweets.MarshmallowPink, Festival: hearts, Curtain: Curtains.Flood(Palette.Chocolate)),
        [Backgrounds.LilyPond] = new(Interface.BoardLamps.Recoloured(Palette.Red, Palette.Pink), Music.Shop, Enamel: Palette.Pink, Joy: Interface.Heart,
            Festival: hearts, Curtain: Curtains.Drapes(Palette.Pink)),
        [Backgrounds.LanternGarden] = new(Interface.BoardParty, Music.Beach, Enamel: Palette.Pink, Joy: Balloon(Palette.Butter), Festival: fireworks, Curtain: balloonWall),
        [Backgrounds.MarketStall] = new(Interface.BoardCrate, Music.Fair, Hearth.Drum, Palette.Butter,
            Joy: Sweets.OrangeSlice, Festival: balloons, Curtain: Curtains.Awning(Palette.Red)),
        [Backgrounds.VolcanoBeach] = new(Interface.BoardBamboo, Music.Volcano, Enamel: Palette.Coral, Joy: Interface.SoapBubble, Festival: bubbles,
            Curtain: Curtains.Flood(Palette.Sky)),
        [Backgrounds.MistyRiver] = new(Interface.BoardBamboo, Music.Temple, Joy: Sweets.SugarFlowerPink, Festival: fireworks, Curtain: Curtains.Doors),
        [Backgrounds.NeonDriveIn] = new(Interface.BoardChrome, Music.Diner, new(Appliances.StoveChrome, Appliances.StoveChromeGlowing), Palette.Teal,
            Joy: Interface.StarPink, Festival: fireworks, Curtain: Curtains.Awning(Palette.Teal)),
        [Backgrounds.NightBakery] = new(Interface.BoardNight, Music.Night, Enamel: Palette.Plum, Festival: stars, Curtain: Curtains.Quilt),
        [Backgrounds.Orchard] = new(Interface.BoardCrate, Music.Meadow, Joy: Sweets.MintLeaf, Festival: butterflies, Curtain: Curtains.Cloth(Palette.Leaf)),
        [Backgrounds.Paddock] = new(Interface.BoardBasket, Music.Farm, Enamel: Palette.Leaf, Joy: Sweets.SugarFlowerWhite, Festival: balloons,
            Curtain: Curtains.Cloth(Palette.Red)),
        [Backgrounds.PartyRoom] = new(Interface.BoardParty, Music.Fair, new(Appliances.StovePinata, Appliances.StovePinataGlowing), Palette.Pink,
            Joy: Balloon(Palette.Plum), Festival: balloons, Curtain: balloonWall),
        [Backgrounds.PicnicMeadow] = new(Interface.BoardBasket, Music.Beach, new(Appliances.StoveCamping, Appliances.StoveCampingGlowing), Palette.Leaf,
            Joy: Sweets.SugarFlowerWhite, Festival: balloons, Curtain: Curtains.Cloth(Palette.Red)),
        [Backgrounds.Pizzeria] = new(Interface.BoardBasket, Music.Kitchen, Joy: Vegetables.BasilLeaf, Festival: Festivals.Falling(80, Vegetables.BasilLeaf),
            Curtain: Curtains.Flood(Palette.Red)),
        [Backgrounds.Pond] = new(Interface.BoardWood, Music.Kitchen, Festival: bubbles, Curtain: Curtains.Flood(Palette.Teal)),
        [Backgrounds.Promenade] = new(Interface.BoardMattress, Music.Beach, Joy: Interface.SoapBubble, Festival: bubbles, Curtain: Curtains.Flood(Palette.Teal)),
        [Backgrounds.SelectionScreen] = new(Interface.BoardWood, Music.KitchenTwo, Curtain: Curtains.Puffs(Palette.Pink)),
        [Backgrounds.Stadium] = new(Interface.BoardChrome, Music.Circus, Festival: balloons, Curtain: Curtains.Awning(Palette.Red)),
        [Backgrounds.StarryHeights] = new(Interface.BoardLamps, Music.Feast, Festival: stars, Curtain: Curtains.Puffs(Palette.Mist)),
        [Backgrounds.SubmarineGalley] = new(Interface.BoardChrome, Music.Harbour, Enamel: Palette.Orange, Joy: Interface.SoapBubble, Festival: bubbles,
            Curtain: Curtains.Flood(Palette.Sky)),
        [Backgrounds.SunnyBeach] = new(Interface.BoardBamboo, Music.Beach, Enamel: Palette.Pink, Joy: Interface.SoapBubble, Festival: bubbles,
            Curtain: Curtains.Flood(Palette.Sky)),
        [Backgrounds.SupermarketAisle] = new(Interface.BoardWood, Music.Shop, Joy: Interface.Coin, Festival: spotlights, Curtain: Curtains.Awning(Palette.Red)),
        [Backgrounds.SushiBar] = new(Interface.BoardBamboo, Music.Temple, Enamel: Palette.Plum, Joy: Sweets.SugarFlowerPink, Festival: petals,
            Curtain: Curtains.Doors),
        [Backgrounds.SyrupLake] = new(Interface.BoardMattress, Music.Morning, Enamel: Palette.Plum, Joy: Sweets.SugarFlowerWhite, Festival: hearts,
            Curtain: Curtains.Flood(Palette.Pink)),
        [Backgrounds.TempleHill] = new(Interface.BoardBamboo, Music.Temple, Enamel: Palette.Teal, Joy: Sweets.SugarFlowerPink, Festival: fireworks,
            Curtain: Curtains.Doors),
        [Backgrounds.Terrace] = new(Interface.BoardBasket, Music.Feast, Joy: Sweets.MintLeaf, Festival: balloons, Curtain: Curtains.Cloth(Palette.Butter)),
        [Backgrounds.ToyStation] = new(Interface.BoardBlocks, Music.Train, Enamel: Palette.Teal,
            Joy: Interface.SteamPuff, Festival: balloons, Curtain: Curtains.Drapes(Palette.Teal)),
        [Backgrounds.VegetableGarden] = new(Interface.BoardCrate, Music.KitchenTwo, Joy: Sweets.MintLeaf, Festival: butterflies,
            Curtain: Curtains.Cloth(Palette.Leaf)),
        [Backgrounds.VolcanoIsland] = new(Interface.BoardBamboo, Music.Volcano, Enamel: Palette.Iron, Joy: Sweets.SugarFlowerPink, Festival: fireworks,
            Curtain: Curtains.Flood(Palette.Orange)),
        [Backgrounds.WheatField] = new(Interface.BoardCrate, Music.Bakery, Enamel: Palette.Sky, Joy: Games.Breakfast.PancakeMaker.Pictures.WheatEar, Curtain: Curtains.Puffs()),
        [Backgrounds.WizardTower] = new(Interface.BoardNight, Music.Night, new(Appliances.StoveStage, Appliances.StoveStageGlowing), Festival: stars,
            Curtain: Curtains.Puffs(Palette.Teal)),
        [Games.Desserts.ApplePie.Pictures.MountainStation] = new(Interface.BoardIce, Music.Winter, Enamel: Palette.Berry, Joy: Interface.Snowflake, Festival: snow,
            Curtain: Curtains.Flood(Palette.White)),
        [Games.Desserts.Bonbons.Pictures.JewelBox] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Plum), Music.KitchenTwo, Enamel: Palette.Plum,
            Joy: Interface.Heart, Festival: hearts, Curtain: Curtains.Drapes(Palette.Plum)),
        [Games.Desserts.ChocolateDonut.Pictures.Playground] = new(Interface.BoardBlocks, Music.Meadow, Enamel: Palette.Teal,
            Joy: Sweets.DonutRingPink, Festival: balloons, Curtain: Curtains.Iris(Palette.Sky)),
        [Games.Desserts.EasterEgg.Pictures.Hillside] = new(Interface.BoardLeaves, Music.Meadow, Hearth.Wood(Appliances.StoveCamping, Appliances.StoveCampingGlowing),
            Joy: Sweets.SugarFlowerWhite, Festival: butterflies, Curtain: Curtains.Iris(Palette.Leaf)),
        [Backgrounds.WoolHills] = new(Interface.BoardWood.Recoloured(Palette.Crust, Palette.Coral), Music.Morning, Enamel: Palette.Teal,
            Joy: Sweets.SugarFlowerBlue, Festival: Festivals.Falling(64, Sweets.SugarFlowerWhite), Curtain: Curtains.Drapes(Palette.Coral)),
    };

    /// <summary>
    /// Palette.Red is the colour to be replaced, so this relies on Garden.Balloon being drawn in
    /// that red: Balloon(Palette.Sky) puts sky where red was. Being a method, it can be called by
    /// the field initialisers above although it stands below them, and it reads no static field of
    /// this class that might not be filled yet.
    /// </summary>
    static Picture Balloon(Palette colour) => Garden.Balloon.Recoloured(Palette.Red, colour);

    /// <summary>
    /// The result isn't null, as both the entries and usual are real rooms, but its optional
    /// properties may be. Of(Backgrounds.WheatField) gives the crate board, the bakery tune and sky
    /// enamel, with null for Hearth and Festival; a backdrop that isn't listed gives the wooden
    /// board, the kitchen tune and null for the rest. Keys are compared as Picture compares itself,
    /// so a recoloured backdrop finds its room only if it counts as equal to the listed one. A null
    /// backdrop throws, as in any Dictionary lookup.
    /// </summary>
    public static Room Of(Picture backdrop) => rooms.GetValueOrDefault(backdrop, usual);
}
