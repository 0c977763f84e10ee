namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>What the penguin takes for a hat stands on a springboard, and dives into half a coconut. At last he springs himself. A spoon? He has found one, too.</summary>
sealed class Rice : SimmeringTable
{
    const float Small = 0.65f, Tall = 200;           // no hat is cut off above
    readonly Rower rower;

    public Rice(PokeBowlGame game) : base(game, static stove => new Pot(stove, ware: PokeBowlGame.Coconut), Pantry.RiceHeapCooked,
        Ingredient.Water, Ingredient.Rice, Ingredient.Oil, Ingredient.Sugar, Ingredient.Salt)
    {
        rower = new(game.Guest, Vessels.WoodenSpoon, 105, game.Guest.Right);
        Func<Portion, Task>[] dives = [static water => water.Plunge(40, 0.45f, turns: 0), FallShort, GoTooFar, GoTooHigh, SpringAlong];
        foreach (var (i, portion) in Portions.Index())
        {
            var scale = MathF.Min(Small, Tall / (2 * portion.Extent.Y));
            (portion.Position, portion.Scale) = (new(480, 330 + scale * portion.Extent.Y), new(scale));
            portion.Asks = choice => Any(choice.Pressed(), game.Guest.PressedFor(choice.Things.First).TakesBack());
            portion.Gives = diver =>
            {
                diver.LetsPressesThrough = true;
                Play(Effects.Boing, speed: 1.3f - 0.15f * i);
                game.Guest.SquashDown(0.2f + 0.06f * i, 0.6f);
                return dives[i](diver);
            };
        }
    }

    /// <summary>Onto Pipkin's hat. That springs as well.</summary>
    async Task FallShort(Portion diver)
    {
        var cook = Game.Pipkin;
        await diver.JumpTo(cook.ToScene(0, 250), 60, 0.35f, turn: 360);
        Play(Effects.Boing, speed: 1.5f);
        cook.SquashDown(0.35f, 0.6f);
        diver.Turn = 0;
        await diver.Plunge(90, 0.4f, turns: 1);
    }

    /// <summary>Past all of them into the sea, which throws it back.</summary>
    async Task GoTooFar(Portion diver)
    {
        diver.IsOnTop = true;
        Look(new(-1000, 100));
        await diver.JumpTo(new(-1150, -100), 200, 0.5f, turn: 720);
        Play(Effects.Splash);
        diver.Turn = 0;
        await diver.Plunge(260, 0.45f, turns: 1);
    }

    /// <summary>Where is it?</summary>
    async Task GoTooHigh(Portion diver)
    {
        diver.IsOnTop = true;
        Look(new(0, 900));
        await diver.MoveTo(diver.Position + new Vector2(-100, 700), 0.3f);
        Play(Effects.Whistle);
        await After(0.3f);
        diver.Position = new(Pan.Place.X, 800);
        await diver.Plunge(0, 0.35f, turns: 0);
    }

    /// <summary>This time the springboard goes up, too. When it comes down, all others go up.</summary>
    async Task SpringAlong(Portion diver)
    {
        var penguin = Game.Guest;
        Play(Effects.Whee);
        penguin.OpenMouth(1);
        var flight = penguin.Hop(620, 0.9f);
        await diver.Plunge(330, 0.6f, turns: 2);
        await flight;
        Play(Effects.DropPlate);
        penguin.SquashDown(0.4f, 0.5f);
        Stove.Hop(70);
        Game.Pipkin.Hop(260, 0.6f);
        Game.Pipkin.OpenMouth(0.6f);
        Game.Celebration.Burst(Pan.Place, 30);
    }

    void Look(Vector2 place)
    {
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Glance(place);
    }

    protected override Task Thicken() =>
        new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce) { Turns = isTurning => rower.IsRowing = isTurning }.Run(5, Voices.StirIt);

    protected internal override void TidyUp() => rower.Stop();
}
