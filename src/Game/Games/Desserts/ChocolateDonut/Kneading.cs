namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>
/// A catapult: lift the piglet and let him go, and what stands on its other end flies into a sandcastle. Soon he has got the knack, and jumps by
/// himself for whatever the child touches. At last the bowl itself flies. The second flour makes the dough chocolate brown.
/// </summary>
sealed class Kneading : Panel
{
    static readonly Vector2 table = new(690, -255);
    static readonly float[] heights = [280, 400, 600];
    static readonly MixingTool[] clubs = [new(Pictures.JugglingClub, 150, Loops.Whisk), new(Pictures.Horn, 185, Loops.MixerMotor), new(Pictures.DrumMallet, 160, Loops.DrumRoll)];
    readonly Seesaw seesaw;
    readonly Vessel bowl;
    readonly Portion[][] loads;
    readonly MixerGrid mixers;
    readonly Content[] looks;
    readonly Image moat;
    int flown, landed;
    bool isThrown;                                   // the castle itself

    public Kneading(ChocolateDonutGame game) : base(game)
    {
        seesaw = new(this, -90, -242, game.Guest);
        bowl = new(this, Ware.Bowl(Palette.Honey, Pictures.CastleFront), table.X, table.Y, 430, order: 2) { IsLoose = false };
        moat = new(bowl, Pictures.Moat, width: bowl.Width, order: 2) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true, IsVisible = false, LetsPressesThrough = true };
        loads =
        [
            [Stand(Ingredient.Flour, 70, 150), Stand(Ingredient.LittleMilk, 190, 105),
                Stand(Ingredient.BakingPowder, 280, 105), Stand(Ingredient.Salt, 355, 75)],
            [Stand(Ingredient.Egg, 250, 90), Stand(Ingredient.Egg, 345, 90)],
            [Stand(Ingredient.Butter, 105, 150), Stand(DarkFlour, 235, 140), Stand(Yeast, 345, 95)],
        ];
        looks = [Brown(Vessels.BowlFillHalfMixed), Brown(Vessels.BowlFillDough)];
        mixers = new(this, game, clubs) { Drive = Toss };
        ComeLater([seesaw, bowl, .. loads.SelectMany(static load => load)]);
    }

    static Ingredient DarkFlour => Ingredient.InBowl(Pantry.CocoaHeap, Voices.Flour) with { Flow = new Powder(Pantry.BrownSpiceGrains) };

    // It comes last, and would lie on the rim.
    static Ingredient Yeast => Ingredient.Yeast with { Heap = (Pantry.BrownSpiceGrains, 0.22f) };

    Content Brown(Drawing dough) => bowl.Fill(dough.Recoloured(Palette.Cream, Palette.Cocoa));

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(seesaw.Plank, kind, bowl, x, Seesaw.Standing(0), width);

    protected override async Task Steps()
    {
        Stand(pipkin: 700);                          // behind the bowl
        Alongside(Game.Guest.Enter());
        Alongside(bowl.Enter());
        await seesaw.Enter();
        await seesaw.JumpOn();
        foreach (var (load, height) in loads.Zip(heights))
        {
            Alongside(Enter(load));
            await After(0.25f);                      // the first of them is there
            await seesaw.Tip(height);
            for (var left = load.ToList(); left.Count > 0;)
            {
                var thing = left[0];
                if (load != loads[^1])
                    await Any(Game.Guest.Flung(new(0, 170)), Game.Guest.Pressed().TakesBack(), OneOf<Thing>([thing]).MeantBy([seesaw, .. left]))
                        .Saying(thing.Kind.Name).Quietly(thing != loads[0][0]);
                else thing = await Any(OneOf(left).Pressed(), OneOf(left).MeantBy(Game.Guest, seesaw)).Saying(thing.Kind.Name);
                left.Remove(thing);
                await seesaw.JumpOn();
                Alongside(Fly(thing, height));
            }
        }
        await mixers.Mix(bowl, Pantry.MilkSplash, looks);
        Cheer(bowl);
        Alongside(ThrowTheBowl());
        await Next();
    }

    async Task Fly(Portion thing, float height)
    {
        height += 45 * flown++;                      // each a little higher
        var seconds = Seesaw.Flight(height);
        Game.Pipkin.Glance(new(400, 2 * height), seconds);
        await thing.Plunge(height, seconds, turns: 2);
        Grow(++landed);
    }

    /// <summary>With each of them the castle is taller, and after the last its gate can't hold the chocolate any more.</summary>
    void Grow(int storeys)
    {
        var size = 1 + 0.025f * storeys;
        if (!isThrown)
        {
            bowl.ScaleTo(size, 0.3f, ease: Ease.Back);
            bowl.MoveTo(table + new Vector2(0, (size - 1) * bowl.Extent.Y), 0.3f, ease: Ease.Back);
        }
        if (storeys < loads.Sum(static load => load.Length)) return;
        Play(Effects.Splash);
        moat.IsVisible = true;
        moat.FillTo(1, 0.6f);
    }

    /// <summary>Whoever flies so high is mixed when he lands: with each jump of the piglet a little higher, and better.</summary>
    async Task Toss(Action<float> mix)
    {
        const int times = 4;
        isThrown = true;
        bowl.ScaleTo(1, 0.45f);
        await bowl.JumpTo(ToLocal(seesaw.Plank.ToScene(225, Seesaw.Standing(bowl.Extent.Y / seesaw.Scale.Y))), 200, 0.45f);
        bowl.PutOn(seesaw.Plank);
        bowl.TurnTo(0, 0.1f);
        for (var time = 1; time <= times; time++)
        {
            await OneOf<Thing>([Game.Guest, seesaw, bowl]).Pressed().Saying(Voices.MixIt).Quietly(time > 1);
            await seesaw.JumpOn();
            Play(Effects.WhooshIn);
            var flight = bowl.Hop(110 * time, Seesaw.Flight(110 * time));
            mix((time - 0.5f) / times);
            if (time == times) await flight;
            mix((float)time / times);
        }
    }

    /// <summary>It has looked on long enough. It flies upside down, and nothing falls out.</summary>
    async Task ThrowTheBowl()
    {
        const float height = 850;
        await seesaw.Tip(600);
        await seesaw.JumpOn();
        bowl.PutOn(this);
        Play(Effects.Whistle);
        bowl.TurnTo(-720, Seesaw.Flight(height), ease: Ease.InOut);
        await bowl.JumpTo(table, height, Seesaw.Flight(height));
        Play(Effects.DropPlate);
        bowl.Squash();
    }

    protected internal override void TidyUp() => seesaw.Clear();
}
