namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Looks on from somebody's head. Nobody would think how strong it is, or how much it eats.</summary>
sealed class Ladybird : Image
{
    /// <summary>A sandwich as small as a pea.</summary>
    static readonly Collage tiny = new("tiny sandwich", new(440, 260), (Mains.LayerToast, 0, -70, 440), (Mains.LayerLettuce, 0, 0, 440), (Mains.LayerToast, 0, 70, 440));
    readonly Image lunch;

    public Ladybird(Thing on, float x, float y) : base(on, Pictures.Ladybird, x, y, 84, order: 9)
    {
        lunch = new(this, tiny, -58, -20, 44) { IsVisible = false };
        WhenTouched = () =>
        {
            Play(Effects.Giggle, speed: 1.6f);
            Hop(90, 0.4f);
        };
    }

    public async Task LandOn(Thing thing, float x, float y)
    {
        Play(Effects.Hum, speed: 2);
        PutOn(thing);
        IsOnTop = true;
        Wobble(20, 0.9f);
        await JumpTo(new(x, y), 130, 0.9f);
        IsOnTop = false;
    }

    public Task StandBeside(Stack heap) => LandOn(heap.Parent!, heap.Position.X + heap.Width / 2 + 45, 45);

    /// <summary>Sets all its feet against the lower side of a leaning heap, and pushes it straight.</summary>
    public void Push(Stack heap)
    {
        Play(Effects.Squeak);
        Dodge(-25, 0.5f);
        heap.TurnTo(0, 0.3f);
    }

    /// <summary>Out of the crumbs it has made a sandwich of its own.</summary>
    public void GetLunch()
    {
        lunch.IsVisible = true;
        lunch.Squash(0.3f);
    }

    /// <summary>After the first bite it is round, after the second a ball with dots.</summary>
    public async Task Bite()
    {
        var isLast = lunch.Scale.X < 1;
        Play(Effects.BiteCrunchy, speed: 1.8f);
        (lunch.Scale, lunch.IsVisible) = (new(0.6f), !isLast);
        ScaleTo(isLast ? new Vector2(1.6f, 2.05f) : new(1.25f, 1.45f), 0.4f, ease: Ease.Back);
        await After(0.4f);
        if (isLast) Play(Effects.Burp, speed: 2);
    }

    /// <summary>It can't walk any more: it rolls along the counter, one turn further each time, until the till stops it. Pling!</summary>
    public async Task Roll(Thing counter, int turns)
    {
        if (turns == 0) await LandOn(counter, -90, -95);
        else await Until(() => !IsOnTop);
        if (Parent != counter) return;               // the party has begun
        Turn = 360;
        TurnTo(0, 0.6f);
        MoveTo(190 * turns - 90, -95, 0.6f);
        await After(0.6f);
        if (turns < 2) return;
        Play(Effects.OvenDing);
        Squash(0.3f);
    }
}
