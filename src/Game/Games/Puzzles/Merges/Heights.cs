namespace Pipkin.Games.Puzzles.Merges;

/// <summary>The ring lies on a mountain that grows with each win: out of the valley, through the clouds, up to the stars.</summary>
sealed class Heights : Thing
{
    public const float Flight = 1.6f;                // seconds, to the moon
    const float Storey = 1080, Step = 70, Far = 2300;
    readonly Thing land;                             // what it leaves below it
    readonly Image summit, mat, moon;

    public Heights(Image wall) : base(wall)
    {
        land = new(this) { IsFixed = true };
        _ = new Image(land, Pictures.Valley, width: 1920) { IsFixed = true };
        _ = new Image(land, Pictures.CloudSea, 0, Storey, 1920) { IsFixed = true };
        summit = new(this, Pictures.Summit, width: 1920, order: 2) { IsFixed = true };
        mat = new(summit, Pictures.RingMat, 0, -262, 620) { IsFixed = true };
        moon = new(this, Pictures.PizzaMoon, 0, -Storey, 1920, order: 1) { IsFixed = true, IsVisible = false };
    }

    public void Grow(int wins) => land.MoveTo(0, -Step * wins, 0.8f, ease: Ease.InOut);

    /// <summary>The ring takes off, and leaves the mountain to itself.</summary>
    public void LeaveSummit() => summit.Position = new(0, -Storey);
    public void Land() => summit.MoveTo(0, 0, 0.5f);

    public void Wear(Palette colour, int size)
    {
        mat.Picture = Pictures.RingMat.Recoloured(Palette.Plum, colour);
        mat.ScaleTo(1 + 0.07f * size, 0.4f, ease: Ease.Back);
    }

    /// <summary>All of it falls away, and the moon comes up below who leaps.</summary>
    public async Task FlyOff()
    {
        summit.MoveTo(0, -Storey, 0.6f, ease: Ease.In);
        land.MoveTo(0, -Far, Flight, ease: Ease.InOut);
        await After(Flight - 0.5f);
        moon.IsVisible = true;
        await moon.MoveTo(0, -310, 0.5f, ease: Ease.In);
    }
}
