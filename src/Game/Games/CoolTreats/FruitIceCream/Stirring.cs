namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>
/// The child draws a rainbow for the milk, and sends the cream after it. Both ride over it into the bowl, and soda and the fruit that the child chooses are mixed with
/// them.
/// </summary>
sealed class Stirring : Panel
{
    const float Beyond = 290;                        // where the rainbow ends
    readonly FruitIceCreamGame game;
    readonly RainbowBridge Rainbow;
    readonly Portion Milk, Cream;
    readonly Soda Soda;
    readonly Tray Fruits;
    readonly Portion[] Pulps;
    readonly MixerGrid Mixers;

    public Stirring(FruitIceCreamGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlYellow, Beyond, -200, 600, order: 2);
        Rainbow = new(this, -50, -130);
        Milk = new(this, Ingredient.Milk, Bowl, -540, -270, order: 2);
        Cream = new(this, Ingredient.Cream, Bowl, -350, -290, order: 2);
        Soda = new(this, Bowl, -600, -300);
        Fruits = new(this, [.. FruitIce.All.Select(static flavour => flavour.Fruit)], SkyBridge.For(FruitIce.All.Length)) { Key = FruitIceCreamGame.FlavourKey };
        Pulps = [.. FruitIce.All.Select(flavour => new Portion(this, flavour.Pulp, Bowl, 640, -290))];
        Mixers = new(this, game);
        ComeLater([Bowl, Rainbow, Milk, Cream, Soda.Bowl, .. Pulps]);
    }

    public Vessel Bowl { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: -750);
        Game.Guest.Position = new(750, 150);
        Alongside(Game.Guest.Enter());
        await Enter(Bowl, Milk, Cream);
        await Rainbow.Drawn(Milk);
        Game.Guest.Cheer();                          // where there is one, somebody with a horn can't be far
        Alongside(Rainbow.Carry(Milk));
        await Any(Cream.DroppedOn(Bowl), OneOf<Thing>([Cream, Rainbow]).Pressed().TakesBack()).Saying(Voices.Cream);
        var riding = Rainbow.Carry(Cream);
        Alongside(riding);
        await Soda.Bowl.Enter();
        await Soda.GoesIn();
        Alongside(Soda.Bowl.Leave());
        await riding;
        Alongside(Rainbow.FadeTo(0));
        await Bowl.SlideTo(x: 0);
        await Fruits.Fill(Bowl, Pulps, Voices.PourItIn);
        await Mixers.Mix(Bowl, Pantry.MilkSplash.Recoloured(Palette.White, game.Flavour.Colour), Bowl.Holds(game.Flavour.Colour));
        Cheer(Bowl);
        await Next();
    }
}
