namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>The whale has come for the rest, with macaroni on its back. It blows so hard that both friends sit on top of that, and macaroni fly all round them.</summary>
sealed class Fountain : Thing
{
    const float Wide = 1150, Low = -325, Jet = 230, Apart = 430, Deep = 103, Wave = 22;         // Deep: in the water
    static readonly Spray rain = new(Pictures.MacaroniPiece)
    {
        Width = (120, 120), Life = (1.2f, 1.5f), Speed = (650, 1150), Direction = 90, Spread = 75, Gravity = 1500, Spin = 260, Rate = 9,
    };
    readonly Character[] riders;
    readonly Image whale, jet;
    readonly Particles pasta;
    float high;                                      // how much of the jet there is

    public Fountain(Game game, params Character[] riders) : base(game, 0, -1100)
    {
        this.riders = riders;
        jet = new(this, Pictures.Spout, width: 540, order: -3) { Scale = default, LetsPressesThrough = true };
        whale = new(this, Pictures.Whale, 0, Low, Wide) { WhenTouched = Spurt };
        foreach (var (x, y, turn) in ((float, float, float)[])[(-300, 330, 125), (-150, 430, 108), (110, 430, 72), (250, 330, 55)])
            _ = new Image(whale, Mains.KebabRollFried, x, y, 330, order: -2) { Turn = turn, LetsPressesThrough = true };
        _ = new Image(whale, Pictures.MacaroniDone, -30, 262, 800, order: -1) { LetsPressesThrough = true };
        _ = new Image(whale, Pictures.BowWave, 0, -215, 1.07f * Wide, order: 1) { LetsPressesThrough = true };
        pasta = new(game, rain, 0, 200, Layers.Friends - 1);         // not into anybody's face
    }

    public async Task Rise()
    {
        Play(Effects.Splash);
        await MoveTo(Vector2.Zero, 0.6f, ease: Ease.Back);
        foreach (var (i, friend) in riders.Index())
            friend.MoveTo(i == 0 ? -Apart : Apart, friend.HeightAt(View.Usual, 1) - Deep, 0.4f, scale: 1);
        pasta.Flows = true;
        Spurt();
        foreach (var friend in riders) friend.Cheer(3);
    }

    void Spurt()
    {
        Play(Effects.Spray);
        whale.Squash(0.08f, 0.4f);
        pasta.Burst(10);
    }

    protected override void Advance(float seconds)
    {
        var wave = Wave * MathF.Sin(2.2f * Scene.Clock.Now);
        high = float.Lerp(high, pasta.Flows ? Jet + wave : 0, Ease.Follow(6 * seconds));
        (jet.Scale, jet.Position) = (new(2.2f, high / jet.Height), new(0, -110 + high / 2));
        if (pasta.Flows) for (var i = 0; i < riders.Length; i++) riders[i].Aloft = high;
    }
}
