namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Flour, two eggs, butter and baking powder are goods. The child pushes the train, and each wagon tips its load into the bowl as it passes. Then the bowl is shunted until all is mixed.</summary>
sealed class Stirring : Panel
{
    const float Passing = 370;
    static readonly Vector2 platform = new(520, -100), rails = new(555, -262);
    readonly MuffinCupcakeGame game;
    readonly Vessel Bowl;
    readonly GoodsTrain Train;
    readonly Portion[][] Loads;
    readonly MixerGrid Mixers;
    readonly Content[] Looks;

    public Stirring(MuffinCupcakeGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlTeal, platform.X, platform.Y, 440, order: 2) { IsLoose = false };
        Train = new(this, -821, 4);
        Loads =
        [
            [Train.Load(Ingredient.Flour, Bowl, 0, 0, 195)],
            [Train.Load(Ingredient.Egg, Bowl, 1, 48, 95), Train.Load(Ingredient.Egg, Bowl, 1, -48, 95)],
            [Train.Load(Ingredient.Butter, Bowl, 2, 0, 205)],
            [Train.Load(Ingredient.BakingPowder, Bowl, 3, 0, 150)],
        ];
        Looks = [Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)];
        Mixers = new(this, game) { Drive = Shunt };
        ComeLater(Bowl, Train);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -470);
        Game.Guest.Position = new(-80, 150);
        Alongside(Game.Guest.Enter());
        Alongside(Bowl.SlideIn());
        await Train.SlideIn();
        Alongside(Game.Guest.Wave());                // all aboard!
        List<Task> flying = [];
        Train.End = 330;
        using (Allow(Bowl.Pressed().TakesBack(), Train.Push))        // it calls the train
        using (Train.StaysInReach(Voices.PutItIn))
            foreach (var (wagon, load) in Loads.Index())
            {
                await Train.Brings(wagon, Passing);
                Alongside(Train.Tip(wagon));
                foreach (var thing in load) flying.Add(Fly(thing));
            }
        await Task.WhenAll([Train.GoBack(), .. flying]);
        await Bowl.JumpTo(rails, 120, 0.5f);
        await Mixers.Mix(Bowl, Pantry.MilkSplash, Looks);
        Cheer(Bowl);
        await Next();
    }

    /// <summary>Over the rim, upside down.</summary>
    async Task Fly(Portion thing)
    {
        thing.PutOn(this);
        thing.IsOnTop = true;
        thing.NameAloud();
        Game.Play(Effects.WhooshIn);
        Alongside(thing.TurnTo(-540, 0.5f, ease: Ease.Linear));
        await thing.JumpTo(platform + new Vector2(0, 0.75f * Bowl.Width), 120, 0.5f);
        await thing.Spill();
    }

    /// <summary>Buffers ring, the bowl hops, and the stationmaster's cap slips.</summary>
    async Task Shunt(Action<float> mix)
    {
        const int times = 5;
        mix(0);                                      // the tray makes room
        Train.RunsAgainst(Train.Start + 135);
        using (Allow(Bowl.Pressed().TakesBack(), Train.Push))
        using (Train.StaysInReach(Voices.MixIt))
            for (var done = 0; done < times; done++)
            {
                await Train.Bumps(part => mix((done + part) / times));
                Game.Play(Effects.GlassRing);
                Alongside(Bowl.Hop(40, 0.35f));
                if (done % 2 == 0) Alongside(game.SlipCap());
            }
        mix(1);
    }
}
