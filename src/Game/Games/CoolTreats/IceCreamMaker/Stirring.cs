namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Milk, two eggs and fruit go into the bowl that the child chooses.</summary>
sealed class Stirring : Panel
{
    static readonly Ware[] bowls = [Ware.BowlTeal, Ware.BowlYellow, Ware.BowlRed];
    static readonly Flavour[] fruits = [.. Flavour.All, new(Sweets.Banana, Sweets.IceCreamScoopLemon, Palette.Butter)];
    static readonly MixingTool[] beaters = [MixingTool.HandMixer, Painted(Palette.Pink), Painted(Palette.Plum)];
    readonly IceCreamMakerGame game;
    readonly Portion Milk, Egg1, Egg2;
    readonly Equipment Bowls, Fruits, Beaters;

    public Stirring(IceCreamMakerGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, bowls[0], 0, -210, 580, order: 2);
        Milk = new(this, Ingredient.Milk, Bowl, 560, -220);
        Egg1 = new(this, Ingredient.Egg, Bowl, 500, -330);
        Egg2 = new(this, Ingredient.Egg, Bowl, 500, -330);
        Bowls = new(this, game.App, "CurrentBowlSelected_IceCream", ["IceCreamBowlUnlocked_RewardIcon2", "IceCreamBowlUnlocked_RewardIcon3"],
            [.. bowls.Select(static bowl => bowl.Whole)]);
        // One present opens all the fruit.
        Fruits = new(this, game.App, "FruitSelected_IceCreamMakng", ["IceCreamFruit_Rewarded1", "IceCreamFruit_Rewarded1", "IceCreamFruit_Rewarded1", "IceCreamFruit_Rewarded1"],
            [.. fruits.Select(static flavour => flavour.Fruit)], y: 400, size: 170);
        Beaters = new(this, game.App, "CurrentBeaterSelected_IceCream", ["IceCreamBeaterUnlocked_RewardIcon2", "IceCreamBeaterUnlocked_RewardIcon3"],
            [.. beaters.Select(static beater => beater.Picture)], y: 390, size: 200);
        Wait(Bowl, Milk, Egg1, Egg2);
    }

    public Vessel Bowl { get; }

    static MixingTool Painted(Palette colour) => MixingTool.HandMixer with
    {
        Picture = Vessels.HandMixer.Recoloured(Palette.Teal, colour), Running = Vessels.HandMixerSpin.Recoloured(Palette.Teal, colour),
    };

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Game.Guest.Position = new(750, 150);
        Alongside(Game.Guest.Enter());
        Bowl.Ware = bowls[await Bowls.Choose()];
        await Bowl.DropIn();
        await Portion.OneByOne(Milk, Egg1, Egg2);
        game.Flavour = fruits[await Fruits.Choose()];
        await game.Flavour.GoesInto(Bowl);
        var beater = beaters[await Beaters.Choose()];
        await new Mixing(this, beater, Bowl, 560, -180, Bowl.Holds(Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, game.Flavour.Colour)), Bowl.Holds(game.Flavour.Colour)).Run();
        Cheer(Bowl);
        await Next();
    }
}
