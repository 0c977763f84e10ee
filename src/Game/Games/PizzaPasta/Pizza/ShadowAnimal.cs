namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Two paws before a light are a crocodile on the wall, or a duck, a wolf, a rabbit. It snaps at whatever is shown there.</summary>
sealed class ShadowAnimal : Thing
{
    const float Wide = 24, Long = 440;
    static readonly (Picture Upper, Picture Lower)[] animals =
    [
        (Pictures.ShadowCrocodile, Pictures.ShadowCrocodile), (Pictures.ShadowDuck, Pictures.ShadowDuckBill),
        (Pictures.ShadowWolf, Pictures.ShadowWolfJaw), (Pictures.ShadowRabbit, Pictures.ShadowRabbitJaw),
    ];
    readonly Thing[] jaws;
    readonly Image upper, lower;
    int number;

    public ShadowAnimal(Thing wall, float x, float y, int order) : base(wall, x, y, order)
    {
        jaws = [.. ((int[])[1, -1]).Select(side => new Thing(this) { Turn = Wide * side, Scale = new(1, side) })];
        (upper, lower) = (Cast(jaws[0], animals[0].Upper), Cast(jaws[1], animals[0].Lower));

        static Image Cast(Thing jaw, Picture shadow) => new(jaw, shadow, 0.45f * Long, 0.19f * Long, Long) { Opacity = 0.85f, LetsPressesThrough = true };
    }

    /// <summary>The paws try another one.</summary>
    public void Change()
    {
        (upper.Picture, lower.Picture) = animals[++number % animals.Length];
        this.Punch(0.2f, 0.3f);
    }

    public async Task Snap()
    {
        const float shut = 0.08f;
        foreach (var jaw in jaws) jaw.TurnTo(0, shut);
        await After(shut);
        Play(Effects.Castanet);
        this.Punch(0.12f, 0.3f);
        foreach (var jaw in jaws) jaw.TurnTo(Wide * jaw.Scale.Y, 0.25f, ease: Ease.Back);
    }
}
