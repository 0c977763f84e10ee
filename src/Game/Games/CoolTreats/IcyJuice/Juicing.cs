namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Fruit, sugar, ice and milk become juice. With each of them the straw is wound on, and then it is long enough.</summary>
sealed class Juicing : Panel
{
    static readonly Ingredient
        sugar = Ingredient.Sugar with { Packet = Pantry.SugarBowl, Width = 290, Emptied = Pantry.BowlSmallEmpty },
        ice = FruitBowl.Of(Pantry.IceCube, Voices.Ice),
        milk = Ingredient.Milk with { Packet = Pantry.MilkBowl, Width = 290, Emptied = Pantry.BowlSmallEmpty };
    readonly IcyJuiceGame game;
    readonly Blender Blender;

    public Juicing(IcyJuiceGame game) : base(game)
    {
        (this.game, IsFollowedByBreak) = (game, false);
        Blender = new(this, -600, -65);
        Blender.Cover();
        ComeLater(Blender);
    }

    protected override async Task Steps()
    {
        var (glass, colour) = (game.Glass, game.Fruit.Colour);
        Stand(pipkin: 720);
        Alongside(Game.Guest.ScaleTo(1.25f));
        Alongside(Game.Guest.MoveTo(40, 205));
        await Blender.Enter();
        await Blender.Opened();
        await FillJug();
        await Blender.Close();
        var juice = Blender.Jug.Holds(colour);
        await Blender.Blend(juice);
        await Blender.TurnedOff();
        glass.PutOn(this, 500, -230);
        await glass.Enter();
        await OneOf<Thing>([Game.Guest, Blender.Jug, glass]).Pressed().Saying(Voices.PourItIn);
        await PourTheLongWay(juice, glass.Holds(colour));
        Cheer(glass);
        await Next();
    }

    async Task FillJug()
    {
        Ingredient[] kinds = [FruitBowl.Of(game.Fruit.Piece, game.Fruit.Name), sugar, ice, milk];
        for (var i = 0; i < kinds.Length; i++)
        {
            await Portion.OneByOne(new Portion(this, kinds[i], Blender.Jug, 420, -290) { IsVisible = false });
            game.Spectacles.Wind(0.4f + 0.2f * i);
        }
    }

    /// <summary>Twice round each eye, and only then into the glass.</summary>
    async Task PourTheLongWay(Content juice, Content drink)
    {
        await game.Spectacles.Reach(Blender.Lid.Place, game.Glass.ToScene(0, 0.6f * game.Glass.Extent.Y));
        Alongside(juice.Rise(2.2f, to: 0.1f));
        await game.Spectacles.Run(game.Fruit.Colour, pace: 1.4f);
        Game.Play(Effects.PourWater);
        await drink.Rise(0.8f);
        await game.Spectacles.RunDry();
        Game.Guest.Cheer(2);
    }
}
