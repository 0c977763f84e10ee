namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Mushroom, olive and kebab stand on the ice, one after the other, and are skated to pieces. At last there is a star.</summary>
sealed class Skating : Panel<CheesePizzaGame>
{
    static readonly Cuttable[] kinds = [Cuttable.Mushroom.CutInto(Vegetables.MushroomCut2), Cuttable.Olive, Cuttable.Kebab];
    readonly Pond pond;
    readonly Vessel[] bowls;
    readonly Food[] foods;

    public Skating(CheesePizzaGame game) : base(game)
    {
        pond = new(this, 0, -290);
        bowls = [new(this, Ware.SmallBowlWhite, -790, -120, 290), new(this, Ware.SmallBowlWhite, -790, -355, 290), new(this, Ware.SmallBowlWhite, 790, -240, 290)];
        foods = [.. kinds.Zip(bowls, static (kind, bowl) => new Food(bowl.Inside, kind.Whole, 0, 40, kind.Width, order: 2) { Looks = kind.Looks })];
        ComeLater([pond, .. bowls]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430);
        Alongside(Enter(bowls));
        await pond.DropIn();
        for (var left = foods.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left).DroppedOn(pond).Saying(NameOf(left[0]));
            left.Remove(food);
            await CutUp(food);
        }
        Cheer(pond);
        Alongside(Game.Pet.GiveSnowball());
        await Next();
    }

    Sound NameOf(Food food) => kinds[Array.IndexOf(foods, food)].Name;

    /// <summary>It slides a little too far.</summary>
    async Task CutUp(Food food)
    {
        var bowl = bowls[Array.IndexOf(foods, food)];
        Play(Effects.Squeak);
        food.PutOn(pond);
        Alongside(food.MoveTo(0, 0.4f * food.Height, 0.5f, ease: Ease.Back));
        for (var cut = 1; cut <= food.Looks.Length; cut++)
            await pond.Crossed(() =>
            {
                food.Part = cut / (float)food.Looks.Length;
                Play(Effects.Slice);
                food.Squash(0.15f, 0.3f);
                Alongside(Game.Pet.Start());
            });
        await food.DroppedOn(bowl).Saying(Voices.PutItIn);
        await bowl.Catches(food);
        Cheer(bowl);
    }

    protected internal override void TidyUp() => Game.Pet.TakeSnowball();
}
