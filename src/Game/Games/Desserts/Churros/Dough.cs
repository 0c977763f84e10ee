namespace Pipkin.Games.Desserts.Churros;

/// <summary>Butter melts in hot water, flour is stirred in, and then vanilla and eggs. The spoon knocks on the pan, and somebody listens.</summary>
sealed class Dough : Panel<ChurrosGame>
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Content Golden;
    readonly Item ButterDish;
    readonly Food Butter;
    readonly Portion Flour, Vanilla, Egg1, Egg2;
    readonly Mixing First, Second;
    static readonly Picture lumps = new Collage("two lumps of dough", new(700, 400), (Mains.DoughBall, -165, 20, 360), (Mains.DoughBall, 165, -10, 360));

    public Dough(ChurrosGame game) : base(game)
    {
        Stove = new(this, -380, -240);
        Pan = new(Stove, y: 120, ware: Ware.Saucepan);
        Pan.Holds(Palette.Sky).Stand();
        Golden = Pan.Holds(Palette.Butter);
        ButterDish = new(this, Pantry.ButterDish, 420, -250, 420);
        Butter = new(ButterDish, Pantry.ButterPat, 0, 60, 150);
        Flour = new(this, Ingredient.Flour, Pan, 400, -220);
        Vanilla = new(this, Ingredient.Vanilla, Pan, 340, -220);
        Egg1 = new(this, Ingredient.Egg, Pan, 560, -280);
        Egg2 = new(this, Ingredient.Egg, Pan, 710, -280);
        First = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Palette.Cream)) { Filling = Game.Dancer.Clacks(9) };
        var (batter, clacks) = (Pan.Holds(Palette.Shell), Game.Dancer.Clacks(12));
        Second = new(this, MixingTool.Spoon, Pan, 420, -200, batter, Pan.Holds(lumps, 0.95f)) { Filling = Thicken, Stiffness = 0.4f };
        ComeLater(Stove, ButterDish, Flour, Vanilla, Egg1, Egg2);

        void Thicken(float part)
        {
            clacks(part);
            if (part > 0.75f) batter.Stand(4 * (1 - part));          // all of it is in the lumps
        }
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 190, guest: 590);
        await Stove.Enter();
        await Stove.TurnedOn();
        Pan.IsHot = true;
        await ButterDish.Enter();
        await Butter.DroppedOn(Pan).Saying(Voices.Butter);
        Alongside(ButterDish.Leave());
        Alongside(Golden.Rise(Machine.Seconds));
        await Pan.Melt(Butter);
        Game.Celebration.Burst(Pan.Bottom.Place);
        await Portion.OneByOne(Flour);
        Butter.IsVisible = false;
        await First.Run(3.5f);
        Cheer(Pan);
        await Portion.OneByOne(Vanilla, Egg1, Egg2);
        await Second.Run(4, Voices.StirIt);
        await Next();
    }
}
