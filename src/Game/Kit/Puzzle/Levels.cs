namespace Pipkin.Kit;

/// <summary>Which level is played: one after the other at first, then any. A row of stars shows how many are done.</summary>
public sealed class Levels : Thing
{
    const float Step = 96, Size = 76;
    static readonly Picture hollow = Interface.StarEmpty.Recoloured(Palette.Cream, Palette.Iron);
    readonly StoredValues stored;
    readonly string key;
    readonly Image[] stars;

    /// <param name="key">Under which their number is stored.</param>
    public Levels(Panel panel, App app, string key, int count, float x, float y) : base(panel, x, y, order: 2)
    {
        (stored, this.key) = (app.Backstage.Stored, key);
        Current = Completed < count ? Completed : app.Loop.Random.Next(count);
        stars = [.. Enumerable.Range(0, count).Select(i =>
            new Image(this, i < Completed ? Interface.StarYellow : hollow, (i - (count - 1) / 2f) * Step, 0, Size))];
    }

    public int Current { get; }

    int Completed
    {
        get => stored.Ints.Get(key, 0, 0, int.MaxValue - 1);
        set => stored.Ints.Set(key, value);
    }

    /// <summary>It is done: the new star whirls up here, is admired, and flies to its place in the row.</summary>
    public async Task Award(Vector2 from)
    {
        Completed++;
        var star = new Image(this, Interface.StarYellow, 0, 0, Size, order: 1) { Position = ToLocal(from), Scale = Vector2.Zero };
        Play(Effects.Sparkle);
        star.TurnTo(720, 0.5f);
        await star.ScaleTo(4, 0.5f, ease: Ease.Back);
        await star.Punch(0.2f, 0.25f);
        Play(Effects.WhooshIn);
        star.ScaleTo(1, 0.35f, ease: Ease.In);
        await star.MoveTo(stars[Current].Position, 0.35f, ease: Ease.In);
        Play(Effects.StarBurst);
        star.Punch(0.5f);
    }
}
