namespace Pipkin.Games.Snacks.Fries;

/// <summary>The sticks are swished in water until it is muddy. Now who could want such water?</summary>
sealed class Rinsing : Panel
{
    static readonly Liquid muddy = Liquid.Thin(Palette.Chocolate);

    readonly Mud Mud;
    readonly Vessel Bowl;
    readonly Strainer Strainer;
    readonly Portion Water;
    readonly Content Sticks, Dirt, Strained;
    readonly Swishing Swishing;

    public Rinsing(FriesGame game) : base(game)
    {
        Mud = game.PigletsMud;
        Bowl = new(this, Ware.BowlTeal, -380, -220, 580);
        Water = new(this, Ingredient.Water, Bowl, 350, -210);
        Dirt = Bowl.Holds(Palette.Chocolate);
        Sticks = Bowl.Holds(Mains.FrenchFriesRaw, 0.85f);
        Strainer = new(this, 430, -250, Palette.Chocolate);
        Strained = Colander.Holds(Mains.FrenchFriesRaw, 0.85f);
        Swishing = new(this, Bowl, muddy.Splash!);
        ComeLater(Bowl, Water, Below);
    }

    Vessel Below => Strainer.Bowl;
    Vessel Colander => Strainer.Colander;

    protected override async Task Steps()
    {
        Sticks.Stand();
        Stand(pipkin: 60, guest: 760);
        await Bowl.Enter();
        await Water.Enter();
        await Portion.GoIn(Water);
        Sticks.Order = 40;                           // they stand out of the water
        await Bowl.Done();
        await Swishing.Run(Dirt, Voices.WashIt);
        await Below.Enter();
        await Bowl.DroppedOn(Colander).Saying(Voices.PourItIn);
        await Bowl.DrainInto(Strainer, Strained, Vegetables.PotatoChipRaw, muddy);
        Alongside(Bowl.Leave());
        var bath = Bathe();
        await Next();
        await bath;
    }

    /// <summary>The piglet could. And he doesn't drink it.</summary>
    async Task Bathe()
    {
        Strainer.LiftOut();
        Alongside(Colander.ScaleTo(1.2f));
        Alongside(Colander.MoveTo(0, -220));
        Below.IsOnTop = true;
        await Below.JumpTo(Game.Guest.Position + new Vector2(-230, 260), 100, 0.6f);
        Alongside(Below.TurnTo(-110, 0.3f));
        Below.RunOut(1, 0.4f);
        await After(0.2f);
        Game.Play(Effects.Splash);
        await Mud.Cover(Below.Place);
        Game.Guest.Cheer(3);
        await Below.TurnTo(0, 0.3f);
        Alongside(Below.Leave());
    }
}
