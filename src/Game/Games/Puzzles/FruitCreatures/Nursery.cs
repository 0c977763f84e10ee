namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>The inside of a fruit, as large as the picture, and who lives in it.</summary>
sealed class Nursery : Thing
{
    const float Floor = -335;

    public Nursery(Thing panel, Shell shell) : base(panel)
    {
        Wall = new(this, shell);
        Baby = new(this, shell, 0, Floor + 170, 500, order: 3);
        foreach (var (i, snack) in shell.Feast.Index())         // in bed with him
        {
            var one = new Image(this, snack, 110 * (i - 1.5f) + 135 * MathF.Sign(i - 1.5f), Floor + 90, snack.WidthIn(175), order: 3);
            one.WhenTouched = () => Alongside(Baby.Lick(one));
        }
        _ = new Image(this, Pictures.LeafBed, 0, Floor - 30, 720, order: 4) { LetsPressesThrough = true };
    }

    public Rind Wall { get; }
    public Baby Baby { get; }

    /// <summary>The wall is gone, and the sun shines in.</summary>
    public async Task Uncover()
    {
        Play(Effects.Pop, speed: 0.6f);
        Wall.ScaleTo(1.15f, 0.35f);
        await Wall.FadeTo(0, 0.35f);
        IsVisible = false;
    }
}
