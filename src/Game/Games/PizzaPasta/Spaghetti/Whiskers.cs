namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Each stroke of the comb gives the cat a whisker, and the last one goes to Pipkin. Steam and spoon do their hair, and the scarf takes them back.</summary>
sealed class Whiskers(SpaghettiGame game)
{
    const int Hers = 4;
    static readonly Vector2 mouth = new(0, -62), bridge = new(-24, -10);
    readonly List<Whisker> all = [];

    /// <summary>One strip springs off the dough onto a cheek, longer than the one before.</summary>
    public async Task Sprout(Vector2 from)
    {
        var (number, face) = (all.Count, all.Count < Hers ? game.Guest : game.Pipkin);
        var side = number % 2 == 0 ? -1 : 1;
        var whisker = new Whisker(face, 95 + 17 * number, number < 2 ? -10 : 14) { Position = face.ToLocal(from), Scale = new(side, 1), IsOnTop = true };
        all.Add(whisker);
        game.Play(Effects.Twang, speed: 1 + 0.12f * number);
        await whisker.JumpTo(new(76 * side, number < 2 ? -58 : -30), 120, 0.4f);
        whisker.IsOnTop = false;
        whisker.Wobble(25);
        face.Cheer();
    }

    /// <summary>Steam makes spaghetti soft, one after the other.</summary>
    public async Task Droop(int first, int count)
    {
        foreach (var whisker in all.Skip(first).Take(count))
        {
            whisker.Goal = new(1, 0);
            game.Play(Effects.Sigh, speed: 1.4f);
            await After(0.25f);
        }
    }

    /// <summary>What the spoon does to the noodles happens to them, too.</summary>
    public void WindUp(float part)
    {
        foreach (var whisker in all) whisker.Goal = new(1, part);
    }

    /// <summary>The spoon has let go.</summary>
    public async Task Bounce()
    {
        foreach (var whisker in all)
        {
            whisker.Bounce();
            game.Play(Effects.Boing, speed: 1.5f);
            await After(0.12f);
        }
    }

    /// <summary>Wool is wool. One of hers she keeps, and that hangs limp.</summary>
    public void KnitIn(int stitch)
    {
        all[Hers - 1].Goal = new(1, 0);
        if (stitch > 0) all[stitch < Hers ? stitch - 1 : Hers].ScaleTo(0, 0.3f, ease: Ease.In);
    }

    /// <summary>It can be eaten as well, and its end smacks her across the nose.</summary>
    public async Task Slurp()
    {
        var (whisker, cat) = (all[Hers - 1], game.Guest);
        cat.OpenMouth(1.2f);
        await whisker.MoveTo(mouth, 0.2f);
        game.Play(Effects.Slurp);
        for (; whisker.Length > 50; whisker.Length -= 5) await After(0.04f);
        whisker.Goal = default;
        await whisker.JumpTo(bridge, 60, 0.2f);
        game.Play(Effects.Boing);
        cat.HoldBreath(0.6f);
        await After(0.3f);
        whisker.Remove();
    }
}
