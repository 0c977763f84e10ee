namespace Pipkin.Games.Desserts.Churros;

/// <summary>Butter melts in hot water, flour is stirred in, and then vanilla and eggs. The spoon knocks on the pan, and somebody listens.</summary>
sealed class Dough(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    static readonly Picture lumps = new Collage("a lump of dough", new(700, 400), (Mains.DoughBall, 0, 0, 620));

    protected override async Task Steps()
    {
        var stove = new Stove(this, -380, -240);
        var pan = new FryingPan(stove, y: 120, ware: Ware.Saucepan);
        pan.Fill(Palette.Sky).Stand();
        var golden = pan.Fill(Palette.Butter);
        var butterDish = new Item(this, Pantry.ButterDish, 420, -250, 420);
        var butter = new Food(butterDish, Pantry.ButterPat, 0, 60, 150);
        var flour = new Portion(this, Ingredient.Flour, pan, 400, -220);
        var vanilla = new Portion(this, Ingredient.Vanilla, pan, 340, -220);
        var egg1 = new Portion(this, Ingredient.Egg, pan, 560, -280);
        var egg2 = new Portion(this, Ingredient.Egg, pan, 710, -280);
        var first = new Mixing(this, MixingTool.Spoon, pan, 420, -200, pan.Fill(Palette.Cream)) { Filling = Game.Dancer.Clacks(9) };
        var (batter, clacks) = (pan.Fill(Palette.Shell), Game.Dancer.Clacks(12));
        var second = new Mixing(this, MixingTool.Spoon, pan, 420, -200, batter, pan.Heap(lumps, 0.95f)) { Filling = Thicken, Stiffness = 0.4f };
        ComeLater(stove, butterDish, flour, vanilla, egg1, egg2);

        void Thicken(float part)
        {
            clacks(part);
            if (part > 0.75f) batter.Stand(4 * (1 - part));          // all of it is in the lumps
        }
        Stand(pipkin: 265, guest: 630);
        await stove.Enter();
        await stove.TurnedOn();
        pan.IsHot = true;
        await butterDish.Enter();
        await butter.DroppedOn(pan).Saying(Voices.Butter);
        butterDish.Leave();
        Alongside(golden.Rise(Machine.Seconds));
        await pan.Melt(butter);
        Game.Celebration.Burst(pan.Bottom.Place);
        await Portion.OneByOne(flour);
        butter.IsVisible = false;
        await first.Run(3.5f);
        Cheer(pan);
        await Portion.OneByOne(vanilla, egg1, egg2);
        await second.Run(4, Voices.StirIt);
        await Next();
    }
}
