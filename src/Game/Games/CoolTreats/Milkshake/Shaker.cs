namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A big glass with a lid that holds, whoever tosses it.</summary>
sealed class Shaker : Vessel
{
    const float Wide = 540, Unit = Wide / 400;
    static readonly Ware glass = new(Pictures.ShakerBack, Pictures.ShakerFront, Pictures.ShakerFill)
        { Surface = (0, 0.225f, 0.62f), Floor = 0.27f, Narrow = 0.76f, Spout = (0.75f, 0.72f), Rest = 0 };

    public Shaker(Panel panel, float x, float y) : base(panel, glass, x, y, Wide) => (IsLoose, Opening) = (false, new(0, 150 * Unit));

    /// <summary>The lid jumps onto it.</summary>
    public Task Close(Item lid) => ShutWith(lid, this, 232 * Unit);
}
