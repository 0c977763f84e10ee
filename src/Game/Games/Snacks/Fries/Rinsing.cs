namespace Pipkin.Games.Snacks.Fries;

/// <summary>The sticks are swished in water until it is muddy. Now who could want such water?</summary>
sealed class Rinsing : Panel
{
    static readonly Liquid muddy = Liquid.Thin(Palette.Chocolate);

    readonly Mud Mud;
    readonly Vessel Bowl, Below, Colander;
    readonly Portion Water;
    readonly Content Sticks, Dirt, Strained, Caught;
    readonly Swishing Swishing;

    public Rinsing(FriesGame game) : base(game)
    {
        Mud = game.PigletsMud;
        Bowl = new(this, Ware.BowlTeal, -380, -220, 580);
        Water = new(this, Ingredient.Water, Bowl, 350, -210);
        Dirt = Bowl.Holds(Palette.Chocolate);
        Sticks = Bowl.Holds(Mains.FrenchFriesRaw, 0.85f);
        Below = new(this, Ware.BowlYellow, 430, -335, 450);
        Colander = new(this, Ware.Colander, 430, -135, 480);
        Strained = Colander.Holds(Mains.FrenchFriesRaw, 0.85f);
        Caught = Below.Holds(Palette.Chocolate);
        Swishing = new(this, Bowl, muddy.Splash!);
        Wait(Bowl, Water, Below, Colander);
    }

    protected override async Task Steps()
    {
        Sticks.Stand();
        Alongside(Game.Pipkin.SlideTo(x: 60));
        Alongside(Game.Guest.SlideTo(x: 760));
        await Bowl.Enter();
        await Water.Enter();
        Sticks.Order = 40;
        await Water.GoesIn();
        await Swishing.Run(Dirt, Voices.WashIt);
        await Enter(Below, Colander);
        await Bowl.DroppedOn(Colander).Saying(Voices.PourItIn);
        await Bowl.DrainInto(Colander, Strained, Vegetables.PotatoChipRaw, Below, Caught, muddy);
        Alongside(Bowl.Leave());
        await Bathe();
        await Next();
    }

    /// <summary>The piglet could. And he doesn't drink it.</summary>
    async Task Bathe()
    {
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
