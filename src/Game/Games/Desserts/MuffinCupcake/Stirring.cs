namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Flour, two eggs, butter and baking powder are goods: at each push of the child the next wagon tips its load into the bowl, which then rides along.</summary>
sealed class Stirring(MuffinCupcakeGame game) : Panel<MuffinCupcakeGame>(game)
{
    static readonly Vector2 platform = new(600, -75);
    static readonly MixingTool[] tools = [new(Pictures.CoalShovel, 160, Loops.Stir), new(Pictures.TrainWheel, 185, Loops.MixerMotor), new(Pictures.SignalDisc, 185, Loops.Whisk)];

    protected override async Task Steps()
    {
        var bumps = 0;
        var bowl = new Vessel(this, MuffinCupcakeGame.Tender, platform.X, platform.Y, 440, order: 2) { IsLoose = false };
        (Ingredient Kind, float Width)[] goods =
            [(Ingredient.Flour, 175), (Ingredient.Egg, 100), (Ingredient.Egg, 100), (Ingredient.Butter, 185), (Ingredient.BakingPowder, 140)];
        var train = new GoodsTrain(this, -609, goods.Length);
        Portion[] loads = [.. goods.Select((load, wagon) => train.Load(load.Kind, bowl, wagon, load.Width))];
        Content[] looks = [bowl.Fill(Vessels.BowlFillHalfMixed), bowl.Fill(Vessels.BowlFillBatter)];
        var mixers = new MixerGrid(this, Game, tools) { Filling = Shunt, Drive = train.Shunted };
        ComeLater(bowl, train);
        train.Mount(Game.Pipkin);
        Stand(guest: -500);                          // beside the mixers
        Alongside(Game.Guest.Enter());
        Alongside(bowl.SlideIn());
        await train.SlideIn();
        Alongside(Game.Guest.Wave());                // all aboard!
        Alongside(train.Rattle());
        List<Task> deliveries = [];
        foreach (var load in loads)
        {
            var push = train.RubbedOn(train, 220).Saying(load.Kind.Name);
            await (load == loads[0] ? push.ShownAtOnce() : push.Quietly());
            deliveries.Add(Deliver(load));
        }
        await Task.WhenAll(deliveries);
        Alongside(train.Carry(bowl));
        train.Roll(-420);
        await mixers.Mix(bowl, Pantry.MilkSplash, looks);
        await Next(bowl);

        // Over the rim, upside down.
        async Task Deliver(Portion thing)
        {
            await train.Bring(Array.IndexOf(loads, thing), 425);
            Play(Effects.WhooshIn);
            Alongside(Game.Punch(thing.Place));
            await thing.Plunge(120, 0.5f);
        }

        // The bowl hops, and the inspector's cap slips.
        void Shunt(float part)
        {
            if ((int)(6 * part) is var now && now == bumps) return;
            bumps = now;
            Play(Effects.GlassRing);
            bowl.Hop(40, 0.35f);
            if (bumps % 2 == 0) Alongside(Game.SlipCap());
        }
    }

    protected internal override void TidyUp() => Game.Pipkin.ComeBack(Game, -560);
}
