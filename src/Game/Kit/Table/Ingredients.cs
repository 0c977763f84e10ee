namespace Pipkin.Kit;

// One line for each, so that many hands can add theirs.
public partial record Ingredient
{
    public static readonly Ingredient Milk = new(Pantry.MilkBottleOpen, 200, Voices.Milk, new Liquid(Pantry.MilkStream, Pantry.MilkSplash)) { Colour = Palette.White, Emptied = Pantry.MilkBottleEmpty };
    public static readonly Ingredient LittleMilk = Milk with { Colour = null, Heap = (Pantry.MilkPuddle, 0.85f) };
    public static readonly Ingredient Water = new(Pantry.WaterJug, 290, Voices.Water, new Liquid(Pantry.WaterStream, Pantry.WaterSplash)) { Colour = Palette.Sky, Emptied = Pantry.WaterJugEmpty };
    public static readonly Ingredient Oil = new(Pantry.OilBottleOpen, 190, Voices.Oil, new Liquid(Pantry.OilStream, Pantry.OilSplash)) { Heap = (Pantry.OilPuddle, 0.7f) };
    public static readonly Ingredient Flour = new(Pantry.FlourBagOpen, 280, Voices.Flour, new Powder(Pantry.FlourGrains)) { Heap = (Pantry.FlourHeap, 0.85f) };
    public static readonly Ingredient Sugar = new(Pantry.SugarPackOpen, 230, Voices.Sugar, new Powder(Pantry.SugarGrains)) { Heap = (Pantry.SugarHeap, 0.7f) };
    public static readonly Ingredient Salt = new(Vessels.SaltShaker, 150, Voices.Salt, new Shaken(Pantry.SaltGrains)) { Heap = (Pantry.SaltHeap, 0.28f) };
    public static readonly Ingredient Herbs = new(Pantry.OreganoShaker, 150, Voices.Herbs, new Shaken(Pantry.HerbFlakes)) { Heap = (Pantry.HerbsStrewn, 0.5f) };
    public static readonly Ingredient Egg = new(Pantry.EggWhite, 115, Voices.Egg, new Cracked()) { Heap = (Pantry.EggRaw, 0.45f) };
}
