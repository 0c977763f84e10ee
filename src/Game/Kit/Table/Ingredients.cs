namespace Pipkin.Kit;

// One line for each, so that many hands can add theirs.
public partial record Ingredient
{
    public static readonly Ingredient Milk = new(Pantry.MilkBottleOpen, 200, Voices.Milk, Liquid.Thin(Palette.Steel)) { Colour = Palette.White, Emptied = Pantry.MilkBottleEmpty };
    public static readonly Ingredient LittleMilk = Milk with { Colour = null, Heap = (Pantry.MilkPuddle, 0.85f) };
    public static readonly Ingredient Water = new(Pantry.WaterJug, 290, Voices.Water, Liquid.Thin(Palette.Sky)) { Colour = Palette.Sky, Emptied = Pantry.WaterJugEmpty };
    public static readonly Ingredient LittleWater = Water with { Colour = null, Heap = (Pantry.WaterPuddle, 0.8f) };
    public static readonly Ingredient WaterForSauce = LittleWater with { Heap = (Pantry.WaterPuddle.Recoloured(Palette.Sky, Palette.Red), 0.7f) };
    public static readonly Ingredient Oil = new(Pantry.OilBottleOpen, 190, Voices.Oil, Liquid.Thin(Palette.Butter)) { Heap = (Pantry.OilFilm, 0.75f), IsForFrying = true };
    public static readonly Ingredient Flour = new(Pantry.FlourBagOpen, 280, Voices.Flour, new Powder(Pantry.FlourGrains)) { Heap = (Pantry.FlourHeap, 0.85f),
        Emptied = Pantry.FlourBagEmpty };
    public static readonly Ingredient Sugar = new(Pantry.SugarPackOpen, 230, Voices.Sugar, new Powder(Pantry.SugarGrains)) { Heap = (Pantry.SugarHeap, 0.7f),
        Emptied = Pantry.SugarPackEmpty };
    public static readonly Ingredient SugarCubes = Sugar with { Flow = new Pieces(Pantry.SugarCube), Heap = (Pantry.SugarCube, 0.25f) };
    public static readonly Ingredient Salt = new(Vessels.SaltShaker, 150, Voices.Salt, new Shaken(Pantry.SaltGrains)) { Heap = (Pantry.SaltHeap, 0.28f) };
    public static readonly Ingredient Pepper = new(Pantry.PepperShaker, 150, Voices.Pepper, new Shaken(Pantry.PepperGrains)) { Heap = (Pantry.PepperGrains, 0.2f) };
    public static readonly Ingredient Paprika = new(Pantry.PaprikaShaker, 150, Voices.Spices, new Shaken(Pantry.RedSpiceGrains)) { Heap = (Pantry.RedSpiceGrains, 0.25f) };
    public static readonly Ingredient Ketchup = new(Pantry.KetchupBottle, 200, Voices.Ketchup, Liquid.Thick(Palette.Berry)) { Colour = Palette.Berry };
    public static readonly Ingredient CreamCheese = new(Pantry.CreamCheeseBowl, 330, Voices.Cheese, new Pieces(Pantry.CreamDollop)) { Heap = (Pantry.CreamDollop, 0.5f),
        Emptied = Pantry.CreamCheeseBowlEmpty };
    public static readonly Ingredient Herbs = new(Pantry.OreganoShaker, 150, Voices.Herbs, new Shaken(Pantry.HerbFlakes)) { Heap = (Pantry.HerbsStrewn, 0.5f) };
    public static readonly Ingredient Egg = new(Pantry.EggWhite, 115, Voices.Egg, new Cracked()) { Heap = (Pantry.EggRaw, 0.45f) };
    public static readonly Ingredient Onion = InBowl(Vegetables.OnionChopped, Voices.Onion);
    public static readonly Ingredient Garlic = InBowl(Vegetables.GarlicClovePeeled.Heaped(), Voices.Garlic, 0.4f, Ware.SmallBowlTeal);
    public static readonly Ingredient Chili = InBowl(Vegetables.ChiliRedChopped, Voices.Chili);
    public static readonly Ingredient Ginger = InBowl(Vegetables.GingerSlice.Heaped(), Voices.Ginger, 0.45f);
    public static readonly Ingredient MincedMeat = InBowl(Mains.MincedMeat, Voices.Meat, 0.6f, Ware.SmallBowlCoral);
    public static readonly Ingredient Spices = InBowl(Pantry.CocoaHeap.Recoloured(Palette.Chocolate, Palette.Crust), Voices.Spices, 0.5f,
        Ware.SmallBowlYellow) with { Flow = new Powder(Pantry.BrownSpiceGrains) };
    public static readonly Ingredient TomatoPaste = new(Pantry.TomatoPasteJarOpen, 210, Voices.Tomato,
        Liquid.Thick(Palette.Red)) { Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.7f), Emptied = Pantry.TomatoPasteJarEmpty };
    public static readonly Ingredient Rice = new(Pantry.RiceBagOpen, 270, Voices.Rice, new Powder(Pantry.RiceGrains)) { Heap = (Pantry.RiceHeap, 0.8f),
        Emptied = Pantry.RiceBagEmpty };
    public static readonly Ingredient RiceBowl = Rice with { Packet = Pantry.RiceBowlRaw, Width = 300, Emptied = Pantry.BowlSmallEmpty };
    public static readonly Ingredient Vanilla = new(Pantry.VanillaBottleOpen, 190, Voices.PourItIn,
        Liquid.Thick(Palette.Honey)) { Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Honey), 0.3f) };
    public static readonly Ingredient MeltedButter = new(Pantry.ButterMeltedBowl, 260, Voices.Butter, Liquid.Thick(Palette.Butter)) { Heap = (Pantry.ButterMelted, 0.5f),
        Emptied = Pantry.BowlSmallEmpty };
    public static readonly Ingredient Mustard = new(Pantry.MustardBottle, 170, Voices.Sauce,
        Liquid.Thick(Palette.Honey)) { Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Honey), 0.5f) };
    public static readonly Ingredient Vinegar = new(Pantry.VinegarBottleOpen, 160, Voices.PourItIn,
        Liquid.Thin(Palette.Crust)) { Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Crust), 0.6f) };
    public static readonly Ingredient BakingPowder = new(Pantry.BakingPowderTinOpen, 200, Voices.PutItIn, new Powder(Pantry.FlourGrains)) { Heap = (Pantry.SaltHeap, 0.4f) };
    public static readonly Ingredient Butter = new(Pantry.ButterDish, 310, Voices.Butter, new Pieces(Pantry.ButterPat)) { Heap = (Pantry.ButterPat, 0.4f),
        Emptied = Pantry.ButterDishEmpty };
    public static readonly Ingredient Cream = new(Pantry.CreamCartonOpen, 210, Voices.Cream, Liquid.Thin(Palette.White)) { Heap = (Pantry.CreamDollop, 0.6f) };
    public static readonly Ingredient Yeast = new(Pantry.YeastSachetOpen, 200, Voices.PutItIn, new Powder(Pantry.BrownSpiceGrains)) { Heap = (Pantry.BrownSpiceGrains, 0.4f) };
    public static readonly Ingredient ChocolatePieces = InBowl(Pantry.ChocolatePiece.Heaped(), Voices.Chocolate) with { Flow = new Pieces(Pantry.ChocolatePiece) };
    public static readonly Ingredient Ice = new(Pantry.IceBag, 250, Voices.Ice, new Pieces(Pantry.IceCube)) { Heap = (Pantry.IceCubes, 0.6f) };
}
