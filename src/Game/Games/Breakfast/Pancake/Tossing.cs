namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// Pipkin practises before there is any pancake: whatever hops into the bowl is tossed out of it, each thing higher than the one before,
/// turns over in the air, and gives what it has when it comes down. In the end it is the turn of the batter itself.
/// </summary>
sealed class Tossing : Panel<PancakeGame>
{
    readonly Vessel bowl;
    readonly Portion[] things;
    readonly Mixing mixing;
    int tossed;

    public Tossing(PancakeGame game) : base(game)
    {
        bowl = new(this, PancakeGame.Trampoline, -330, -220, 600, order: 2);
        things =
        [
            Stand(Ingredient.Sugar, 510, -200), Stand(Ingredient.Milk, 680, -200), Stand(Ingredient.Salt, 330, -440), Stand(Ingredient.Egg, 550, -440),
            Stand(Ingredient.Egg, 710, -440), Stand(Ingredient.Oil, 840, -200), Stand(Ingredient.Flour, 305, -200),
        ];
        Content[] looks = [bowl.Fill(Vessels.BowlFillHalfMixed), bowl.Fill(Vessels.BowlFillBatter)];
        mixing = new(this, MixingTool.HandMixer, bowl, 400, -290, looks) { Drive = TossBatter };
        ComeLater([bowl, .. things]);
    }

    Portion Stand(Ingredient kind, float x, float foot) => Portion.Standing(this, kind, bowl, x, foot, order: foot < -400 ? 2 : 1);

    protected override async Task Steps()
    {
        Stand(pipkin: 80);
        Alongside(Game.Beggar.Hope(-825));
        await Enter([bowl, .. things]);
        // Wherever the child touches the bowl, it is the turn of the next one.
        await Each(things, left => Any(OneOf(left, goodMove: left[0]).DroppedOn(bowl), bowl.PressedFor(() => left[0])).Saying(left[0].Kind.Name),
            thing => Alongside(Fly(thing, ++tossed)));
        await mixing.Run();
        Alongside(Game.Beggar.Despair());
        Stand(pipkin: -440);
        bowl.SlideTo(x: 0);
        await Next();
    }

    /// <summary>It is a very large pancake already. Who stirs, or only touches it, sends it up to the ceiling, mixer and all.</summary>
    async Task TossBatter(Action<float> show)
    {
        var touched = OneOf<Thing>([bowl, mixing.Tool]);
        await Any(touched.Pressed(), touched.HeldFor(0.3f).TakesBack()).Saying(Voices.MixIt).ShownAtOnce();
        show(1);
        var batter = new Image(this, Sweets.PancakeRaw, width: bowl.Surface) { Position = bowl.Position + bowl.Middle, IsOnTop = true, LetsPressesThrough = true };
        mixing.Tool.PutOn(batter);
        Play(Effects.Whee);
        Game.Pipkin.Glance(new(bowl.Position.X, 900), 1.2f);
        bowl.Squash(0.12f);
        await batter.JumpTo(batter.Position, 430, 1, turn: 1080);
        mixing.Tool.PutOn(bowl.Inside);
        batter.Remove();
        Play(Effects.ButterPlop);
        bowl.Squash(0.15f);
        Game.Celebration.Burst(bowl.Inside.ToScene(bowl.Middle), 24);
    }

    /// <summary>Into the bowl, up and out of sight, over and over, and down again. Everybody looks up.</summary>
    async Task Fly(Portion thing, int turns)
    {
        using var flight = new Errand(thing, bowl);
        thing.IsOnTop = true;
        var above = bowl.Position + new Vector2(0, 230);
        await thing.JumpTo(above, 100, 0.25f);
        Play(Effects.WhooshIn, speed: 1 + 0.07f * turns);
        Game.Beggar.Hop(60);
        bowl.Squash(0.12f);
        Game.Pipkin.Glance(new(above.X, 900), 0.8f);
        if (turns == things.Length) await ComeDownOnHat(thing);
        await thing.Plunge(300 + 40 * turns, 0.5f + 0.05f * turns, turns, bounce: 600);
    }

    /// <summary>The last one misses the bowl. Pipkin wonders where it is.</summary>
    async Task ComeDownOnHat(Portion thing)
    {
        var hat = Game.Pipkin.ToScene(0, Game.Pipkin.Extent.Y);
        await thing.JumpTo(ToLocal(hat + new Vector2(0, 0.8f * thing.Extent.Y)), 420, 0.8f, turn: 1080);
        Play(Effects.ButterPlop);
        Game.Pipkin.Squash(0.15f);
        await After(0.3f);
        Game.Pipkin.ShakeHead();
        await After(0.2f);
    }
}
