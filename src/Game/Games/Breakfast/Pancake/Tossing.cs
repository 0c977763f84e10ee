namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Pipkin practises before there is any batter: sugar, milk and salt, two eggs, oil and flour are tossed in the pan, turn over in the air, and come down in the bowl.</summary>
sealed class Tossing : Panel
{
    const float Floor = -8;
    readonly Vessel Pan, Bowl;
    readonly Portion[][] Loads;
    readonly Mixing Mixing;

    public Tossing(PancakeGame game) : base(game)
    {
        Pan = new(this, Ware.FryingPan, -350, -295, 960, order: 2);
        Bowl = new(this, Ware.BowlTeal, 560, -205, 560);
        Loads =
        [
            [Lay(Ingredient.Sugar, -150, 175), Lay(Ingredient.Milk, 5, 125), Lay(Ingredient.Salt, 135, 105)],
            [Lay(Ingredient.Egg, -70, 120), Lay(Ingredient.Egg, 70, 120)],
            [Lay(Ingredient.Oil, -120, 140), Lay(Ingredient.Flour, 70, 210)],
        ];
        Mixing = new(this, MixingTool.HandMixer, Bowl, -60, -290, Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)) { Splash = Pantry.FlourPuff };
        ComeLater([Pan, Bowl, .. Loads.SelectMany(static load => load)]);
    }

    Portion Lay(Ingredient kind, float x, float width) => Portion.Standing(Pan.Inside, kind, Bowl, Pan.Middle.X + x, Floor, width);

    protected override async Task Steps()
    {
        Stand(pipkin: 60);
        await Enter(Pan, Bowl);
        List<Task> flying = [];
        foreach (var load in Loads)
        {
            await Enter(load);
            await OneOf<Thing>([Pan, .. load]).Pressed().Saying(Voices.FlipIt).Quietly(flying.Count > 0);
            Toss();
            flying.AddRange(load.Select(Fly));
        }
        await Task.WhenAll(flying);
        Cheer(Bowl);
        Alongside(Pan.Leave());
        await Mixing.Run();
        await Next();
    }

    void Toss()
    {
        Game.Play(Effects.WhooshIn);
        Alongside(Pan.Hop(90, 0.4f));
        Alongside(Pan.Wobble(9, 0.5f));
    }

    /// <summary>Up and out of sight, over and over, and down again. Everybody looks up.</summary>
    async Task Fly(Portion thing, int number)
    {
        var seconds = 0.9f + 0.4f * number;
        Game.Pipkin.Glance(new(300, 900), seconds);
        thing.PutOn(this);
        await thing.Somersault(500, seconds, turns: 2);
    }
}
