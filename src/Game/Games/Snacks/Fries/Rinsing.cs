namespace Pipkin.Games.Snacks.Fries;

/// <summary>The sticks are swished in water until it is muddy. Now who could want such water?</summary>
sealed class Rinsing : Panel<FriesGame>
{
    static readonly Liquid muddy = Liquid.Thin(Palette.Shell);

    readonly Vessel bowl;
    readonly Strainer strainer;
    readonly Portion water;
    readonly Content sticks, dirt, strained;
    readonly ProgressBar bar;
    readonly Noise noise;
    readonly Particles splashes;

    public Rinsing(FriesGame game) : base(game)
    {
        bowl = new(this, Ware.BowlTeal, -380, -220, 580);
        water = new(this, Ingredient.Water, bowl, 350, -210);
        dirt = bowl.Fill(Palette.Shell);
        sticks = bowl.Heap(Mains.FrenchFriesRaw, 0.85f);
        strainer = new(this, 430, -250, Palette.Shell);
        strained = strainer.Colander.Heap(Mains.FrenchFriesRaw, 0.85f);
        bar = new(this, 0, 460);
        noise = new(bowl, Loops.Stir);
        splashes = new(bowl, Sprays.Spatter(muddy.Splash!), y: 80, order: 3);
        ComeLater(bowl, water, strainer.Bowl);
    }

    protected override async Task Steps()
    {
        sticks.Stand();
        Stand(pipkin: 60, guest: 760);
        await Enter(bowl, water);
        await Portion.GoIn(water);
        sticks.Order = 40;                           // they stand out of the water
        await bowl.Done();
        await bar.Show();
        await bowl.HeldFor(4, filling: Swish, doing: isHeld => noise.IsOn = splashes.Flows = isHeld).Saying(Voices.WashIt);
        bar.Hide();
        await strainer.Bowl.Enter();
        await bowl.DroppedOn(strainer.Colander).Saying(Voices.PourItIn);
        await bowl.DrainInto(strainer, strained, Vegetables.PotatoChipRaw, muddy);
        bowl.Leave();
        var bath = Bathe(strainer.Bowl);
        await Next();
        await bath;
    }

    /// <summary>What is in the bowl goes round, and the water takes on its colour.</summary>
    void Swish(float part)
    {
        bowl.Stir(1200 * (part - bar.Part));
        bowl.Turn = 6 * MathF.Sin(12 * MathF.PI * part);
        bar.Part = part;
        dirt.Stand(part);
    }

    /// <summary>The piglet could. And he doesn't drink it.</summary>
    async Task Bathe(Vessel water)
    {
        strainer.LiftOut();
        strainer.Colander.MoveTo(0, -220);
        water.IsOnTop = true;
        await water.JumpTo(Game.Guest.Position + new Vector2(-230, 260), 100, 0.6f);
        water.TurnTo(-110, 0.3f);
        water.RunOut(1, 0.4f);
        await After(0.2f);
        Play(Effects.Splash);
        await Game.PigletsMud.Cover(water.Place);
        Game.Guest.Cheer(3);
        await water.TurnTo(0, 0.3f);
        water.Leave();
    }
}
