namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>The child shakes a sieve, and it snows at last! The rabbit catches a flake: flour. Then oil, salt and water, and a star flies round the dough.</summary>
sealed class Kneading : Panel
{
    static readonly Picture full = new Collage("sieve of flour", Vessels.SieveBack, Vessels.SieveFillFlour, Vessels.SieveFront), empty = new Collage("sieve", Vessels.SieveBack, Vessels.SieveFront);
    readonly Vessel Bowl;
    readonly Food Sieve;
    readonly Content Flour;
    readonly Portion Oil, Salt, Water;
    readonly Mixing Mixing;
    readonly Particles Powder, Snow;

    public Kneading(CheesePizzaGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlTeal, -40, -215, 580);
        Sieve = new(this, full, 560, -290, 520, order: 3) { Looks = [empty] };
        Flour = Bowl.Holds(Ingredient.Flour);
        Oil = new(this, Ingredient.Oil, Bowl, 500, -240);
        Salt = new(this, Ingredient.Salt, Bowl, 500, -280);
        Water = new(this, Ingredient.LittleWater, Bowl, 500, -270);
        Mixing = new(this, MixingTool.HandMixer, Bowl, 560, -180, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Pantry.MilkSplash };
        Powder = new(Sieve, Sprays.Falling(Pantry.FlourGrains) with { Area = new(130, 10), Life = (0.12f, 0.2f) }, -80, -70, order: -1);
        Snow = new(this, Snowdrift.Flakes with { Pictures = [Pantry.FlourPuff], Width = (84, 70) }, y: 560, order: -1);
        Wait(Bowl, Sieve, Oil, Salt, Water);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await Sieve.Enter();
        await Sieve.RubbedOn(Bowl, 1800, filling: Sift, doing: isShaken => Powder.Flows = Snow.Flows = isShaken).Saying(Voices.ShakeIt);
        Alongside(Sieve.Leave());
        Game.Guest.ShakeHead();
        await Portion.OneByOne(Oil, Salt, Water);
        await Mixing.Run();
        Cheer(Bowl);
        Alongside(Bowl.CircledByStar(from: 330, to: 250, high: 200));
        await Next();
    }

    void Sift(float part)
    {
        Sieve.Part = part;
        Flour.StandAt(part);
        Game.Guest.OpenMouth(0.5f);
    }
}
