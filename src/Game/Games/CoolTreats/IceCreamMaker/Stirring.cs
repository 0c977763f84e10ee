namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Milk, two eggs and fruit go into the bowl that the child chooses.</summary>
sealed class Stirring : Panel
{
    static readonly Ware[] bowls = [Ware.BowlTeal, Ware.BowlYellow, Ware.BowlRed];
    static readonly Flavour[] fruits = [.. Flavour.All, new(Sweets.Banana, Sweets.IceCreamScoopLemon, Palette.Butter)];
    static readonly MixingTool[] beaters = [MixingTool.HandMixer, Painted(Palette.Pink), Painted(Palette.Plum)];
    readonly IceCreamMakerGame game;
    readonly Portion Milk, Egg1, Egg2;
    readonly Portion[] Pulps;
    readonly Tray Bowls, Fruits;
    readonly MixerGrid Beaters;

    public Stirring(IceCreamMakerGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, bowls[0], 0, -210, 580, order: 2);
        Milk = new(this, Ingredient.Milk, Bowl, 560, -220);
        Egg1 = new(this, Ingredient.Egg, Bowl, 500, -330);
        Egg2 = new(this, Ingredient.Egg, Bowl, 500, -330);
        Pulps = [.. fruits.Select(flavour => new Portion(this, flavour.Pulp, Bowl, 640, -290))];
        Bowls = new(this, [.. bowls.Select(static bowl => bowl.Whole)], size: 190) { Key = "CurrentBowlSelected_IceCream" };
        Bowls.Lock("IceCreamBowlUnlocked_RewardIcon2", "IceCreamBowlUnlocked_RewardIcon3");
        Fruits = new(this, [.. fruits.Select(static flavour => flavour.Fruit)], size: 170);
        string[] presents = [.. fruits.Select(static (_, i) => $"IceCreamFruit_Rewarded{i + 1}")];
        if (!presents.Any(key => game.Stored.Get(key, 0) == 1)) Fruits.Lock(presents[1..]);      // any of them opens all the fruit for the next time
        Beaters = new(this, beaters, "CurrentBeaterSelected_IceCream");
        Beaters.Tray.Lock("IceCreamBeaterUnlocked_RewardIcon2", "IceCreamBeaterUnlocked_RewardIcon3");
        Wait([Bowl, Milk, Egg1, Egg2, .. Pulps]);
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
        await using (await Bowls.TryOn(Bring)) await Portion.OneByOne(Milk);
        await Portion.OneByOne(Egg1, Egg2);
        game.Flavour = fruits[Array.IndexOf(Pulps, await Fruits.Fill(Bowl, Pulps, Voices.PourItIn))];
        await Beaters.Mix(Bowl, Pantry.MilkSplash, Bowl.Holds(Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, game.Flavour.Colour)), Bowl.Holds(game.Flavour.Colour));
        Cheer(Bowl);
        await Next();
    }

    Task Bring(TrayChoice bowl)
    {
        Bowl.Ware = bowls[bowl.Index];
        return Bowl.PopUpAnew();
    }
}
