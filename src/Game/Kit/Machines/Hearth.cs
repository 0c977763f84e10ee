namespace Pipkin.Kit;

/// <summary>How a stove is built, cold and glowing: in register.</summary>
public sealed record Hearth(Picture Cold, Picture Glowing)
{
    public Picture Knob { get; init; } = Appliances.StoveKnob;
    /// <summary>How far the knob is turned while it burns: a button isn't.</summary>
    public float On { get; init; } = -90;
    /// <summary>Gas burns blue, and wood doesn't.</summary>
    public Palette Fire { get; init; } = Palette.Sky;
}

/// <summary>What is cooked on, room by room.</summary>
static class Hearths
{
    public static readonly Hearth Gas = new(Appliances.StoveOff, Appliances.StoveGlowing);
    public static readonly Hearth Blossom = new(Appliances.StoveBlossom, Appliances.StoveBlossomGlowing);
    public static readonly Hearth Farmhouse = new(Appliances.StoveFarmhouse, Appliances.StoveFarmhouseGlowing);
    public static readonly Hearth Drum = Wood(Appliances.StoveDrum, Appliances.StoveDrumGlowing);

    static readonly Dictionary<Picture, Hearth> places = new()
    {
        [Backgrounds.ChromeDiner] = new(Appliances.StoveChrome, Appliances.StoveChromeGlowing),
        [Backgrounds.DiningTable] = Drum,
        [Backgrounds.FairAtDusk] = new(Appliances.StoveWagon, Appliances.StoveWagonGlowing),
        [Backgrounds.GardenTable] = Wood(Appliances.StoveTerracotta, Appliances.StoveTerracottaGlowing),
        [Backgrounds.JuiceBar] = new(Appliances.StoveBamboo, Appliances.StoveBambooGlowing),
        [Backgrounds.KitchenLilac] = Blossom,
        [Backgrounds.KitchenPeach] = Farmhouse,
        [Backgrounds.KitchenSunny] = new(Appliances.StoveToy, Appliances.StoveToyGlowing),
        [Backgrounds.MarketStall] = Drum,
        [Backgrounds.MistyRiver] = Wood(Appliances.StoveCeladon, Appliances.StoveCeladonGlowing),
        [Backgrounds.Pantry] = Wood(Appliances.StoveBrick, Appliances.StoveBrickGlowing),
        [Backgrounds.PartyRoom] = new(Appliances.StovePinata, Appliances.StovePinataGlowing),
        [Backgrounds.PicnicMeadow] = new(Appliances.StoveCamping, Appliances.StoveCampingGlowing),
        [Backgrounds.Theatre] = new(Appliances.StoveStage, Appliances.StoveStageGlowing),
    };

    static Hearth Wood(Picture cold, Picture glowing) => new(cold, glowing) { Fire = Palette.Orange };

    extension(Picture place)
    {
        public Hearth Hearth => places.GetValueOrDefault(place, Gas);
    }
}
