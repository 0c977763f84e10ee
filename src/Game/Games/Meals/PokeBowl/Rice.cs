namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>The hippo surfs. Pushed off, he shoots up the volcano, and what he takes for a hat flies off his head into half a coconut.</summary>
sealed class Rice : SimmeringTable
{
    const float Small = 0.65f, Tall = 200, Counter = 480;
    static readonly Spray sparks = Sprays.Spatter(Interface.Flame) with
    {
        Opacity = 1, Width = (90, 50), Life = (0.8f, 1.3f), Speed = (900, 1500), Spread = 70, Area = new(210, 10),
    };
    static readonly Spray lumps = Sprays.Spatter(Pantry.RiceHeapCooked) with { Opacity = 1, Width = (90, 60), Life = (0.8f, 1.2f), Speed = (800, 1300) };
    readonly Rower rower;
    readonly Surfer surfer;
    readonly Particles eruption;
    int eruptions;

    // Out of a coconut comes milk, whatever is poured in.
    public Rice(PokeBowlGame game) : base(game, static stove => new Pot(stove, ware: PokeBowlGame.Coconut), Pantry.RiceHeapCooked,
        Ingredient.Water with { Colour = Palette.Cream }, Ingredient.Rice, Ingredient.Oil, Ingredient.Sugar, Ingredient.Salt)
    {
        (Stove.Scale, Stove.Position) = (new(1.25f), new(-385, -135));
        eruption = new(Stove, sparks, 0, 60, order: -1);
        rower = new(game.Guest);
        surfer = new(this, game.Guest, new(Counter, game.Guest.Position.Y)) { Load = Portions[0] };
        foreach (var (i, portion) in Portions.Index())
        {
            (portion.Position, portion.Scale) = (new(605, 200), new(MathF.Min(Small, Tall / (2 * portion.Extent.Y))));
            portion.Asks = choice => Any(game.Guest.Flung(new(-250, 0), choice.Things.First), Any(game.Guest.PressedFor(choice.Things.First), choice.Pressed()).TakesBack());
            portion.Gives = diver =>
            {
                surfer.Load = i + 1 < Portions.Length ? Portions[i + 1] : null;
                Alongside(surfer.Load is null ? Land() : surfer.Ride());
                return diver.Plunge(200, 0.4f);
            };
        }
    }

    /// <summary>The volcano is an island as soon as it burns, and he is in the water.</summary>
    protected override async Task Steps()
    {
        Alongside(Flood());
        await base.Steps();

        async Task Flood()
        {
            await Until(() => Stove.IsOn);
            Alongside(new Sea(this, near: -375).Rise());
            await surfer.Embark();
        }
    }

    protected override void Added() => Alongside(Erupt(++eruptions));

    /// <summary>The volcano likes it. Each time it throws the coconut higher.</summary>
    async Task Erupt(int time)
    {
        Play(Effects.Drum, speed: 1.2f - 0.1f * time);
        eruption.Burst(7 * time);
        Pan.Hop(30 + 25 * time, 0.5f);
        Stove.Heat = 1 + 0.4f * time;
        await After(0.5f);
        Stove.Heat = 1;
    }

    /// <summary>When he comes down, all others go up.</summary>
    async Task Land()
    {
        await surfer.Land();
        Play(Effects.DropPlate);
        Play(Effects.Squeak, speed: 0.6f);           // his swim ring
        Game.Guest.SquashDown(0.4f, 0.5f);
        Stove.Hop(70);
        Game.Pipkin.Hop(260, 0.6f);
        Game.Pipkin.OpenMouth(0.6f);
        Game.Celebration.Burst(Pan.Place, 30);
    }

    protected override async Task Thicken()
    {
        Look(View.Closer);
        Stand(pipkin: 290, guest: 690);
        await new Mixing(this, MixingTool.Spoon with { Picture = Pictures.Paddle }, Pan, 420, -200, Sauce)
            { Drive = static show => Mixing.ByItself(show), Turns = isTurning => rower.IsRowing = isTurning }.Run(words: Voices.StirIt);
        Pan.IsHot = false;                           // no water is left that could boil
    }

    /// <summary>So much rice! With the last of the fire it comes up like lava, over the rim and down on all sides.</summary>
    protected override Task Finish()
    {
        var rice = new Image(Pan, Pictures.RiceOverflow, 0, 0.038f * Pan.Width, Pan.Width, order: 2) { IsVisible = false, LetsPressesThrough = true };
        _ = new Particles(rice, Sprays.Steam, y: 130) { Flows = true };
        Play(Effects.PourThick);
        Play(Effects.Drum, speed: 0.6f);
        new Particles(Pan, lumps, 0, 90).Burst(16);
        Pan.Hop(150, 0.6f);
        Alongside(rice.PopUp());
        return Task.CompletedTask;
    }

    protected internal override void TidyUp() => rower.Stop();
}
