namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Lives up there, and nobody knows on what. Whoever touches it sees it dive into the snow, and come up elsewhere with something good on its head.</summary>
sealed class Marmot : Crop
{
    const float Wide = 720, High = 230, Snow = -8;   // Snow: as high as it lies there
    static readonly float[] holes = [20, -210, 235, 120, -90];
    static readonly Picture[] hats = [Sweets.CreamSwirlWhite, Sweets.Cherry, Sweets.ConeWaffle, Sweets.Strawberry, Sweets.CreamSwirlPink];
    readonly Image marmot;
    readonly Layer hat;
    int times;
    bool isAway;

    public Marmot(Thing wall) : base(wall, 0, Snow + High / 2, Wide, High)
    {
        marmot = new(this, Pictures.Marmot, holes[0], 0, 116);
        marmot.Position = new(holes[0], Out);
        hat = new(marmot, 0, 68, 74);
        marmot.WhenTouched = () => Alongside(Dive());
    }

    float Out => (marmot.Height - High) / 2 - 8;

    async Task Dive()
    {
        if (isAway) return;
        isAway = true;
        Play(Effects.Squeak, speed: 1.3f);
        await marmot.MoveTo(marmot.Position.X, Out - marmot.Height - 40, 0.2f, ease: Ease.In);
        hat.Keep(hats[times++ % hats.Length]);
        marmot.Position = marmot.Position with { X = holes[times % holes.Length] };
        await After(0.3f);
        Play(Effects.Pop);
        await marmot.MoveTo(marmot.Position.X, Out, 0.35f, ease: Ease.Back);
        isAway = false;
    }
}
