namespace Pipkin.Games.Snacks.Fries;

/// <summary>The sticks are swished in water until it is muddy. Now who could want such water?</summary>
sealed class Rinsing : Panel<FriesGame>
{
    static readonly Liquid muddy = Liquid.Thin(Palette.Shell);

    readonly Vessel Bowl;
    readonly Strainer Strainer;
    readonly Portion Water;
    readonly Content Sticks, Dirt, Strained;
    readonly ProgressBar Bar;
    readonly Noise Noise;
    readonly Particles Splashes;

    public Rinsing(FriesGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlTeal, -380, -220, 580);
        Water = new(this, Ingredient.Water, Bowl, 350, -210);
        Dirt = Bowl.Holds(Palette.Shell);
        Sticks = Bowl.Holds(Mains.FrenchFriesRaw, 0.85f);
        Strainer = new(this, 430, -250, Palette.Shell);
        Strained = Strainer.Colander.Holds(Mains.FrenchFriesRaw, 0.85f);
        Bar = new(this, 0, 460);
        Noise = new(Bowl, Loops.Stir);
        Splashes = new(Bowl, Sprays.Spatter(muddy.Splash!), y: 80, order: 3);
        ComeLater(Bowl, Water, Strainer.Bowl);
    }

    protected override async Task Steps()
    {
        Sticks.Stand();
        Stand(pipkin: 60, guest: 760);
        await Enter(Bowl, Water);
        await Portion.GoIn(Water);
        Sticks.Order = 40;                           // they stand out of the water
        await Bowl.Done();
        await Bar.Show();
        await Bowl.HeldFor(4, filling: Swish, doing: isHeld => Noise.IsOn = Splashes.Flows = isHeld).Saying(Voices.WashIt);
        Bar.Hide();
        await Strainer.Bowl.Enter();
        await Bowl.DroppedOn(Strainer.Colander).Saying(Voices.PourItIn);
        await Bowl.DrainInto(Strainer, Strained, Vegetables.PotatoChipRaw, muddy);
        Bowl.Leave();
        var bath = Bathe(Strainer.Bowl);
        await Next();
        await bath;
    }

    /// <summary>What is in the bowl goes round, and the water takes on its colour.</summary>
    void Swish(float part)
    {
        Bowl.Stir(1200 * (part - Bar.Part));
        Bowl.Turn = 6 * MathF.Sin(12 * MathF.PI * part);
        Bar.Part = part;
        Dirt.Stand(part);
    }

    /// <summary>The piglet could. And he doesn't drink it.</summary>
    async Task Bathe(Vessel water)
    {
        Strainer.LiftOut();
        Strainer.Colander.MoveTo(0, -220);
        water.IsOnTop = true;
        await water.JumpTo(Game.Guest.Position + new Vector2(-230, 260), 100, 0.6f);
        water.TurnTo(-110, 0.3f);
        water.RunOut(1, 0.4f);
        await After(0.2f);
        Game.Play(Effects.Splash);
        await Game.PigletsMud.Cover(water.Place);
        Game.Guest.Cheer(3);
        await water.TurnTo(0, 0.3f);
        water.Leave();
    }
}
