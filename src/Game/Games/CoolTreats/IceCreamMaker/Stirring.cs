namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Milk, two eggs and fruit go into the bowl that the child chooses.</summary>
sealed class Stirring : Panel
{
    static readonly Ware[] bowls = [Ware.BowlTeal, Ware.BowlYellow, Ware.BowlRed];
    static readonly FruitIce[] fruits = [.. FruitIce.All, new(Sweets.Banana, Sweets.IceCreamScoopLemon, Palette.Butter)];
    static readonly Palette[] machines = [Palette.Pink, Palette.Plum];
    readonly IceCreamMakerGame game;
    readonly Portion Milk, Egg1, Egg2;
    readonly Portion[] Pulps;
    readonly Tray Bowls, Fruits, Beaters;

    public Stirring(IceCreamMakerGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, bowls[0], 0, -210, 580, order: 2);
        Milk = new(this, Ingredient.Milk, Bowl, 560, -220);
        Egg1 = new(this, Ingredient.Egg, Bowl, 500, -330);
        Egg2 = new(this, Ingredient.Egg, Bowl, 630, -330);
        Pulps = [.. fruits.Select(flavour => new Portion(this, flavour.Pulp, Bowl, 640, -290))];
        Bowls = new(this, [.. bowls.Select(static bowl => bowl.Whole)], Display.Shelf()) { Key = "CurrentBowlSelected_IceCream" };
        Bowls.Lock("IceCreamBowlUnlocked_RewardIcon2", "IceCreamBowlUnlocked_RewardIcon3");
        Fruits = new(this, [.. fruits.Select(static flavour => flavour.Fruit)], Display.Rack(fruits.Length));
        string[] presents = [.. fruits.Select(static (_, i) => $"IceCreamFruit_Rewarded{i + 1}")];
        if (!presents.Any(key => game.Stored.Get(key, 0) == 1)) Fruits.Lock(presents[1..]);      // any of them opens all the fruit for the next time
        Beaters = new(this, [Vessels.HandMixer, .. machines.Select(StandMixer.Look)], Display.Shelf()) { Key = "CurrentBeaterSelected_IceCream" };
        Beaters.Lock("IceCreamBeaterUnlocked_RewardIcon2", "IceCreamBeaterUnlocked_RewardIcon3");
        ComeLater([Bowl, Milk, Egg1, Egg2, .. Pulps]);
    }

    public Vessel Bowl { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: -690);
        Game.Guest.Position = new(750, 150);
        Alongside(Game.Guest.Enter());
        await using (await Bowls.TryOn(Bring)) await Portion.OneByOne(Milk);
        await Portion.OneByOne(Egg1, Egg2);
        game.Flavour = fruits[Array.IndexOf(Pulps, await Fruits.Fill(Bowl, Pulps, Voices.PourItIn))];
        await Mix(Bowl.Holds(Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, game.Flavour.Colour)), Bowl.Holds(game.Flavour.Colour));
        Cheer(Bowl);
        await Next();
    }

    /// <summary>A hand mixer is held in the bowl. A machine takes the bowl, and runs while its button is held.</summary>
    async Task Mix(params Content[] looks)
    {
        const float aside = -440;
        var byHand = new Mixing(this, MixingTool.HandMixer, Bowl, 300, -220, looks);
        var machine = new StandMixer(this, 250, -25) { IsVisible = false };
        Alongside(Bowl.SlideTo(x: aside));
        await using (await Beaters.TryOn(Bring))
            await Any(byHand.Tool.DroppedOn(Bowl).Saying(Voices.MixIt), Bowl.DroppedOn(machine).Saying(Voices.PutItIn));
        if (!machine.IsVisible)
        {
            await byHand.Mix();
            await byHand.Tool.Leave();
            return;
        }
        await machine.Hold(Bowl, looks);
        await machine.MixWhileHeld();
        await machine.GivesBack(aside, -210);
        Alongside(machine.Leave());

        Task Bring(TrayChoice beater)
        {
            byHand.Tool.IsVisible = machine.IsVisible = false;
            if (beater.Index == 0) return byHand.Tool.PopUp();
            machine.Colour = machines[beater.Index - 1];
            return machine.PopUp();
        }
    }

    Task Bring(TrayChoice bowl)
    {
        Bowl.Ware = bowls[bowl.Index];
        return Bowl.PopUpAnew();
    }
}
