namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Milk, cream, soda and the fruit that the child chooses are mixed.</summary>
sealed class Stirring : Panel
{
    readonly FruitIceCreamGame game;
    readonly Portion Milk, Cream;
    readonly Soda Soda;
    readonly Tray Fruits;
    readonly Portion[] Pulps;
    readonly MixerGrid Mixers;

    public Stirring(FruitIceCreamGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlYellow, 0, -200, 600, order: 2);
        Milk = new(this, Ingredient.Milk, Bowl, 560, -260);
        Cream = new(this, Ingredient.Cream, Bowl, 560, -260);
        Soda = new(this, Bowl, -600, -300);
        Fruits = new(this, [.. FruitIce.All.Select(static flavour => flavour.Fruit)], size: 170) { Key = "SelectedCream" };
        Pulps = [.. FruitIce.All.Select(flavour => new Portion(this, flavour.Pulp, Bowl, 640, -290))];
        Mixers = new(this, game);
        Wait([Bowl, Milk, Cream, Soda.Bowl, .. Pulps]);
    }

    public Vessel Bowl { get; }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Game.Guest.Position = new(660, 150);
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await Portion.OneByOne(Milk, Cream);
        await Soda.Bowl.Enter();
        await Soda.GoesIn();
        Alongside(Soda.Bowl.Leave());
        await Fruits.Fill(Bowl, Pulps, Voices.PourItIn);
        await Mixers.Mix(Bowl, Pantry.MilkSplash.Recoloured(Palette.White, game.Flavour.Colour), Bowl.Holds(game.Flavour.Colour));
        Cheer(Bowl);
        await Next();
    }
}
