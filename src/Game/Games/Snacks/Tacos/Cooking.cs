namespace Pipkin.Games.Snacks.Tacos;

/// <summary>
/// On the candles of a cake onion, garlic, meat, spices and tomato become a filling, and somebody can't wait for it. Garlic and tomato are for the frog,
/// whose party horn tosses them into the pan. The meat has to be snatched from under the greedy one's eyes.
/// </summary>
sealed class Cooking : SimmeringTable
{
    readonly Peepers peepers;
    int added;

    public Cooking(TacosGame game) : base(game, static stove => new FryingPan(stove, x: 0, ware: TacosGame.Pan), Mains.MincedMeatCooked,
        Ingredient.Onion, Ingredient.Garlic, Ingredient.MincedMeat, Ingredient.Spices, Ingredient.TomatoPaste)
    {
        (peepers, Cook, Stove.Position) = (new(Pan), 790, new(-180, -225));
        foreach (var portion in (Portion[])[Portions[1], Portions[4]])
            (portion.Asks, portion.Gives) = (portion => portion.DroppedOn(game.Guest), Toss);
        (Meat.Asks, Meat.Gives) = (static meat => Any(meat.Pressed(), meat.PulledOut()), meat => Fling(meat, turns: 1.5f));
    }

    Portion Meat => Portions[2];

    protected override void Added()
    {
        Alongside(peepers.LookOut());
        if (++added == 2) Alongside(peepers.Crave(Meat));
    }

    Task Toss(Portion portion) => Toot(portion == Portions[^1] ? 0.7f : 1, () => Fling(portion, turns: 2.5f));

    /// <summary>Candles aren't turned off but blown out: they shrink as long as the child holds on.</summary>
    protected override async Task PutOut()
    {
        await OneOf<Thing>([Stove.Switch, Stove]).HeldFor(0.6f, filling: part => Stove.Heat = 1 - part, doing: Blow).Saying(Voices.TurnItOff);
        await Stove.TurnOff();

        void Blow(bool isHeld)
        {
            if (isHeld) Play(Effects.WhooshOut, speed: 0.6f);
        }
    }

    /// <summary>Phoo: all that still smokes.</summary>
    protected override Task Finish()
    {
        Alongside(Toot(1.4f, async () =>
        {
            new Particles(Stove, Sprays.Steam with { Area = new(260, 30) }, order: 3).Burst(12);
            await After(0.4f);
        }));
        return Task.CompletedTask;
    }

    /// <summary>Toot! The horn shoots up between his eyes, and what lay on it flies.</summary>
    async Task Toot(float speed, Func<Task> blow)
    {
        var frog = Game.Guest;
        var mouth = frog.ToLocal(frog.Mouth);
        var horn = Passing(new Thing(frog, mouth.X, mouth.Y, order: 5) { Turn = -90, Scale = new(0.2f, 1), LetsPressesThrough = true });
        _ = new Image(horn, Pictures.Blower, -170, 0, 340) { LetsPressesThrough = true };
        frog.OpenMouth(1);
        Play(Effects.NoseTrumpet, speed: speed);
        horn.ScaleTo(1, 0.2f, ease: Ease.Back);
        await blow();
        await horn.ScaleTo(new Vector2(0.2f, 1), 0.2f).AndGone();
    }

    /// <summary>It comes down on its head, close above the pan.</summary>
    async Task Fling(Portion portion, float turns)
    {
        Play(Effects.Thwip);
        portion.IsOnTop = true;
        portion.TurnTo(360 * turns, 0.5f, ease: Ease.Linear);
        await portion.JumpTo(ToLocal(Pan.ToScene(Pan.Middle + new Vector2(0, 190))), 100, 0.5f);
        await portion.Spill();
    }

    /// <summary>Who needs a spoon? One taco bites into the rim and pulls, then another, and so hard that all flies up and everybody gets a taste.</summary>
    protected override async Task Thicken()
    {
        const int steps = 10;
        await Pan.Done();
        for (var pull = 0; pull < 2; pull++)
        {
            var shell = peepers.Shells[2 * pull];
            await Any(OneOf<Thing>(peepers.Shells, shell).Pressed(), Pan.Pressed().TakesBack()).Saying(Voices.ShakeIt);
            Play(Effects.WhooshIn);
            peepers.Pull(shell, 2 * pull - 1);
            Pan.Inside.Hop(40 + 290 * pull, 0.6f);
            Alongside(peepers.Snap());
            for (var step = 1; step <= steps; step++)
            {
                Pan.Mix((pull + (float)step / steps) / 2, [Sauce], Pan);
                Pan.Stir(25);
                await After(0.045f);
            }
            Alongside(Pan.Jiggle());
        }
    }
}
