namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Each stroke of the comb gives the sheep a pair of whiskers, and the last ones go to Pipkin. Steam and spoon do their hair, and the scarf takes them back.</summary>
sealed class Whiskers(SpaghettiGame game)
{
    const int Hers = 3;
    static readonly Vector2 mouth = new(0, -62), bridge = new(-24, -10);
    static readonly (float Height, float Rise)[] rows = [(-58, 8), (-70, -6), (-82, -20)];
    readonly List<Whisker[]> pairs = [];

    /// <summary>One of hers, which isn't knitted in.</summary>
    Whisker Kept => pairs[Hers - 1][1];

    /// <summary>Two strips spring off the dough onto both cheeks, longer than those before.</summary>
    public async Task Sprout(Vector2 from)
    {
        var (number, face) = (pairs.Count, pairs.Count < Hers ? game.Guest : game.Pipkin);
        var (height, rise) = rows[number % Hers];
        pairs.Add([Grow(-1), Grow(1)]);
        game.Play(Effects.Twang, speed: 1 + 0.12f * number);
        foreach (var whisker in pairs[number]) whisker.JumpTo(new(50 * whisker.Scale.X, height), 120, 0.4f);
        await After(0.4f);
        foreach (var whisker in pairs[number])
        {
            whisker.IsOnTop = false;
            whisker.Wobble(25);
        }
        face.Cheer();

        Whisker Grow(int side) => new(face, 110 + 14 * number, rise) { Position = face.ToLocal(from), Scale = new(side, 1), IsOnTop = true };
    }

    /// <summary>Steam makes spaghetti soft, one pair after the other.</summary>
    public async Task Droop(int first, int count)
    {
        foreach (var pair in pairs.Skip(first).Take(count))
        {
            foreach (var whisker in pair) whisker.Goal = new(1, 0);
            game.Play(Effects.Sigh, speed: 1.4f);
            await After(0.25f);
        }
    }

    /// <summary>What the spoon does to the noodles happens to them, too.</summary>
    public void WindUp(float part)
    {
        foreach (var whisker in pairs.SelectMany(static pair => pair)) whisker.Goal = new(1, part);
    }

    public async Task Bounce()
    {
        foreach (var pair in pairs)
        {
            foreach (var whisker in pair) whisker.Bounce();
            game.Play(Effects.Boing, speed: 1.5f);
            await After(0.12f);
        }
    }

    /// <summary>Wool is wool. One of hers she keeps, and that hangs limp.</summary>
    public void KnitIn(int stitch)
    {
        Kept.Goal = new(1, 0);
        foreach (var whisker in pairs[stitch].Where(whisker => whisker != Kept)) whisker.ScaleTo(0, 0.3f, ease: Ease.In);
    }

    /// <summary>It can be eaten as well, and its end smacks her across the nose.</summary>
    public async Task Slurp()
    {
        var (whisker, sheep) = (Kept, game.Guest);
        sheep.OpenMouth(1.2f);
        await whisker.MoveTo(mouth, 0.2f);
        game.Play(Effects.Slurp);
        for (; whisker.Length > 50; whisker.Length -= 5) await After(0.04f);
        whisker.Goal = default;
        await whisker.JumpTo(bridge, 60, 0.2f);
        game.Play(Effects.Boing);
        sheep.HoldBreath(0.6f);
        await After(0.3f);
        whisker.Remove();
    }
}
