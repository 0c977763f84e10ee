namespace Pipkin.Games.Snacks.HotDog;

/// <summary>The one that the child chose, with the cuts that the knife has made.</summary>
public sealed class Sausage : Item
{
    const int Cuts = 4;
    const float Apart = 0.16f;                       // of its width
    static readonly (Picture Whole, Picture Cut)[] kinds =
    [
        (Mains.HotdogSausage, Mains.HotdogSausageCut), (Mains.HotdogSausageBrown, Mains.HotdogSausageBrownCut),
        (Mains.HotdogSausageWhite, Mains.HotdogSausageWhiteCut), Dyed(Palette.Orange), Dyed(Palette.Honey),
    ];
    readonly Image cut;
    int cuts;

    public Sausage(Thing parent) : base(parent, kinds[0].Whole, 0, 0, 560, order: 5)
    {
        IsVisible = false;
        cut = new(this, kinds[0].Cut, width: Width) { Fill = 0 };
    }

    public static IReadOnlyList<Picture> Kinds => [.. kinds.Select(kind => kind.Whole)];

    static (Picture, Picture) Dyed(Palette colour) =>
        (Mains.HotdogSausage.Recoloured(Palette.Coral, colour), Mains.HotdogSausageCut.Recoloured(Palette.Coral, colour));

    public Task Become(int kind)
    {
        ((Picture, cut.Picture), IsVisible) = (kinds[kind], true);
        return Squash(0.2f);
    }

    /// <summary>The child fiddles on it, and each cut sounds higher. Where it only taps, the bow hops along by itself.</summary>
    /// <param name="each">Told how much of it is done.</param>
    public async Task CutWith(Tool bow, Action<float> each)
    {
        await Any(bow.RubbedOn(this, distance: 1600, filling: part => Cut((int)(part * Cuts)), doing: isFiddling => bow.TurnTo(isFiddling ? -32 : 0, 0.2f)),
            OneOf<Thing>([bow]).LetGoOn(this).TakesBack(), OneOf<Thing>([bow, this]).Pressed().TakesBack()).Saying(Voices.CutIt);
        while (cuts < Cuts)
        {
            await bow.Cut(this, ToScene(Width * (cuts - 1.5f) * Apart, 0));
            Cut(cuts + 1);
        }

        void Cut(int cuts)
        {
            if (cuts == this.cuts) return;
            this.cuts = cuts;
            cut.Fill = 0.5f + (cuts - 2) * Apart;
            foreach (var side in (Image[])[this, cut]) side.TintTo(Palette.Shell.Shade, 1.2f);
            Play(Effects.Squeak, speed: 0.8f + 0.2f * cuts);
            Squash(0.06f, 0.3f);
            each((float)cuts / Cuts);
        }
    }
}
