namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Three paper lanterns hang over a bowl, with flour, water and salt in them. Two sticks stir what has come down.</summary>
sealed class Kneading : Panel
{
    static readonly MixingTool sticks = new(Vessels.Chopsticks, 130, Loops.Stir);
    readonly Vessel Bowl;
    readonly Lantern[] Lanterns;
    readonly Mixing Mixing;

    public Kneading(NoodlesGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, 0, -220, 640);
        Lanterns =
        [
            new(this, Bowl, Ingredient.Flour, Pantry.FlourBag, Pantry.FlourGrains, Palette.Red, -235),
            new(this, Bowl, Ingredient.LittleWater, Interface.WaterDrop, Interface.WaterDrop, Palette.Sky, 0),
            new(this, Bowl, Ingredient.Salt, Vessels.SaltShaker, Pantry.SaltGrains, Palette.Plum, 235),
        ];
        Mixing = new(this, sticks, Bowl, 560, -180, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Interface.Sparkle };
        Wait([Bowl, .. Lanterns]);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(ComeIn());
        await Bowl.Enter();
        foreach (var lantern in Lanterns)
        {
            Alongside(lantern.ComeDown());
            await After(0.15f);
        }
        List<Task> falling = [];
        while (Whole.Any())
            falling.Add((await OneOf(Whole).Pressed().Saying(Whole.First().Words).Quietly(falling.Count > 0)).Hit(Game.Guest));
        await Task.WhenAll(falling);
        await Mixing.Run();
        Cheer(Bowl);
        await Next();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await Game.Guest.SlideTo(x: 640);
    }

    IEnumerable<Lantern> Whole => Lanterns.Where(static lantern => lantern.IsWhole);
}
