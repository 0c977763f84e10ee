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
        return this.Squash(0.2f);
    }

    /// <summary>The knife hops along it.</summary>
    public async Task CutWith(Tool knife)
    {
        for (var i = 1; i <= Cuts; i++)
        {
            await knife.Cut(this, ToScene(Width * (i - 2.5f) * Apart, 0));
            cut.Fill = 0.5f + (i - 2) * Apart;
        }
    }
}
