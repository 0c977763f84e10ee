namespace Pipkin;

/// <summary>Two lines for prints, which are pulled in from the left and out again.</summary>
sealed class WashingLines : Thing
{
    public const int Places = 6;
    const int Columns = 3;
    const float Away = 1500;
    readonly Thing row;

    public WashingLines(Thing screen) : base(screen)
    {
        _ = new Image(this, Art.Garden.WashingLines, width: 1920) { IsFixed = true };
        row = new(this, -Away);
    }

    public IEnumerable<HangingPrint> Prints => row.Children.OfType<HangingPrint>();

    /// <summary>One more at the next place.</summary>
    public Print Hang()
    {
        var number = row.Children.Count;
        return new HangingPrint(row, number, 480 * (number % Columns) - 715, number < Columns ? 335 : -49).Print;
    }

    public async Task PullIn()
    {
        Play(Effects.WhooshIn);
        await row.SlideTo(0, 0.7f, ease: Ease.Back);
    }

    public async Task Clear()
    {
        if (row.Children.Count == 0) return;
        Play(Effects.WhooshOut);
        await row.SlideTo(-Away, 0.4f, ease: Ease.In);
        foreach (var print in Prints.ToArray())
        {
            foreach (var photo in print.Print.Children.OfType<Photo>().ToArray()) photo.Dispose();
            print.Remove();
        }
    }
}
