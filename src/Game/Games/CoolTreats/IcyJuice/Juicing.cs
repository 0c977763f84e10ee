namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Fruit, sugar, ice and milk become juice. With each of them the straw is wound on, and then it is long enough.</summary>
sealed class Juicing(IcyJuiceGame game) : Panel<IcyJuiceGame>(game)
{
    static readonly Ingredient
        sugar = Ingredient.Sugar with { Packet = Pantry.SugarBowl, Width = 290, Emptied = Pantry.BowlSmallEmpty },
        ice = FruitBowl.Of(Pantry.IceCube, Voices.Ice),
        milk = Ingredient.Milk with { Packet = Pantry.MilkBowl, Width = 290, Emptied = Pantry.BowlSmallEmpty };

    protected override async Task Steps()
    {
        var (glass, straw, fruit) = (Game.Glass, Game.Spectacles, Game.Fruit);
        var blender = new Blender(this, -600, -65) { IsVisible = false };
        blender.Cover();
        Stand(pipkin: 720);
        Game.Guest.ScaleTo(1.25f);
        Game.Guest.MoveTo(40, 205);
        await blender.Enter();
        await blender.Opened();
        Portion[] portions = [.. new[] { FruitBowl.Of(fruit.Piece, fruit.Name), sugar, ice, milk }.Select(kind => new Portion(this, kind, blender.Jug, 420, -300, 250))];
        ComeLater(portions);
        await Portion.OneByOne(portions, added => straw.Wind(0.2f + 0.2f * added));
        await blender.Close();
        var juice = blender.Jug.Fill(fruit.Colour);
        await blender.Blend(juice);
        await blender.TurnedOff();
        glass.PutOn(this, 500, -230);
        await glass.Enter();
        await OneOf<Thing>([Game.Guest, blender.Jug, glass]).Pressed().Saying(Voices.PourItIn);
        await PourTheLongWay();
        Cheer(glass);
        await Next();

        // Twice round each eye, and only then into the glass.
        async Task PourTheLongWay()
        {
            await straw.Reach(blender.Lid.Place, glass.ToScene(0, 0.6f * glass.Extent.Y));
            Alongside(juice.Rise(2.2f, to: 0.1f));
            await straw.Run(fruit.Colour, pace: 1.4f);
            Play(Effects.PourWater);
            await glass.Fill(fruit.Colour).Rise(0.8f);
            await straw.RunDry();
            Game.Guest.Cheer(2);
        }
    }
}
