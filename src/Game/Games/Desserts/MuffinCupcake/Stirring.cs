namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Flour, two eggs, butter and baking powder are goods: at each push the next wagon tips its load into the bowl, which then rides along.</summary>
sealed class Stirring : Panel<MuffinCupcakeGame>
{
    static readonly Vector2 platform = new(520, -100), aboard = new(330, 150);
    readonly Vessel Bowl;
    readonly GoodsTrain Train;
    readonly Portion[] Loads;
    readonly MixerGrid Mixers;
    readonly Content[] Looks;
    int bumps;

    public Stirring(MuffinCupcakeGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlTeal, platform.X, platform.Y, 440, order: 2) { IsLoose = false };
        (Ingredient Kind, float Width)[] goods =
            [(Ingredient.Flour, 175), (Ingredient.Egg, 100), (Ingredient.Egg, 100), (Ingredient.Butter, 185), (Ingredient.BakingPowder, 140)];
        Train = new(this, -830, goods.Length);
        Loads = [.. goods.Select((load, wagon) => Train.Load(load.Kind, Bowl, wagon, load.Width))];
        Looks = [Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)];
        Mixers = new(this, Game) { Filling = Shunt };
        ComeLater(Bowl, Train);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -470, guest: -80);
        Alongside(Game.Guest.Enter());
        Alongside(Bowl.SlideIn());
        await Train.SlideIn();
        Alongside(Game.Guest.Wave());                // all aboard!
        Alongside(Train.Rattle());
        await Each(Loads, left => Pushed(left[0]), Deliver);
        Alongside(Bowl.JumpOnto(Train, aboard.X, aboard.Y));
        Train.Roll(-280);
        await Mixers.Mix(Bowl, Pantry.MilkSplash, Looks);
        await Next(Bowl);
    }

    /// <summary>Wherever the child pushes, it is the turn of the foremost that is full.</summary>
    Invitation<Portion> Pushed(Portion next) =>
        Any(OneOf([next]).Pressed().Saying(next.Kind.Name), Train.PressedFor(() => next).TakesBack(), Bowl.PressedFor(() => next).TakesBack());

    /// <summary>Over the rim, upside down.</summary>
    async Task Deliver(Portion thing)
    {
        await Train.Bring(Array.IndexOf(Loads, thing), 370);
        Game.Play(Effects.WhooshIn);
        await thing.Plunge(120, 0.5f);
    }

    /// <summary>Whoever mixes makes the train restless: the bowl hops, and the stationmaster's cap slips.</summary>
    void Shunt(float part)
    {
        if ((int)(6 * part) is var now && now == bumps) return;
        bumps = now;
        Train.Shunt(bumps);
        Alongside(Bowl.Hop(40, 0.35f));
        if (bumps % 2 == 0) Alongside(Game.SlipCap());
    }
}
