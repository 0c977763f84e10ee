namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Mushroom, olive and kebab stand on the ice, one after the other, and are skated to pieces. At last there is a star.</summary>
sealed class Skating : Panel<CheesePizzaGame>
{
    static readonly Cuttable[] kinds = [Cuttable.Mushroom.CutInto(Vegetables.MushroomCut2), Cuttable.Olive, Cuttable.Kebab];
    readonly KnifeBoard ice;
    readonly Pond pond;
    readonly Vessel[] bowls;
    readonly Food[] foods;

    public Skating(CheesePizzaGame game) : base(game)
    {
        ice = new(this, 0, -290, 800, look: Pictures.Pond);
        pond = new(ice);
        bowls = [new(this, Ware.SmallBowlCoral, -640, -120, 290), new(this, Ware.SmallBowlTeal, -690, -355, 290), new(this, Ware.SmallBowlYellow, 640, -120, 290)];
        foods = [.. kinds.Zip(bowls, static (kind, bowl) => new Food(bowl.Inside, kind.Whole, 0, 40, 1.35f * kind.Width, order: 2) { Looks = kind.Looks })];
        ComeLater([ice, .. bowls]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430);
        Alongside(Enter(bowls));
        await ice.DropIn();
        await ice.CutsAll(foods.Zip(bowls, kinds).Select(static row => (row.First, row.Second, row.Third.Name)), then: Cheer, apart: SkateThrough);
        Cheer(ice);
        Alongside(Game.Pet.GiveSnowball());
        await Next();
    }

    async Task SkateThrough(Food food)
    {
        for (var cut = 1; cut <= food.Looks.Length; cut++)
            await pond.Crossed(() =>
            {
                food.Part = cut / (float)food.Looks.Length;
                Play(Effects.Slice);
                food.Squash(0.15f, 0.3f);
                Alongside(Game.Pet.Start());
            });
    }

    protected internal override void TidyUp() => Game.Pet.TakeSnowball();
}
