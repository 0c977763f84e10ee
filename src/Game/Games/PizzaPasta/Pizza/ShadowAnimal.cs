namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Two paws before a light are a rabbit on the wall, or a duck, a wolf, a crocodile, each larger than the last. It snaps at whatever is shown there.</summary>
sealed class ShadowAnimal : Thing
{
    const float Wide = 24, Long = 440, Small = 0.6f, Larger = 0.18f, Inwards = 18;         // Inwards: it stays on the cloth
    static readonly (Picture Upper, Picture Lower)[] animals =
    [
        (Pictures.ShadowRabbit, Pictures.ShadowRabbitJaw), (Pictures.ShadowDuck, Pictures.ShadowDuckBill),
        (Pictures.ShadowWolf, Pictures.ShadowWolfJaw), (Pictures.ShadowCrocodile, Pictures.ShadowCrocodile),
    ];
    readonly Thing[] jaws;
    readonly Image upper, lower;
    int number;

    public ShadowAnimal(Thing wall, float x, float y, int order) : base(wall, x, y, order)
    {
        jaws = [.. ((int[])[1, -1]).Select(side => new Thing(this) { Turn = Wide * side, Scale = new(1, side) })];
        Scale = new(Small);
        (upper, lower) = (Cast(jaws[0], animals[0].Upper), Cast(jaws[1], animals[0].Lower));

        static Image Cast(Thing jaw, Picture shadow) => new(jaw, shadow, 0.45f * Long, 0.19f * Long, Long) { Opacity = 0.85f, LetsPressesThrough = true };
    }

    /// <summary>The paws try another one. When there is none left, it is seen whose they are.</summary>
    public void Change()
    {
        if (++number == animals.Length)
        {
            Reveal();
            return;
        }
        (upper.Picture, lower.Picture) = animals[number];
        ScaleTo(Small + Larger * number, 0.3f, ease: Ease.Back);
        MoveTo(Position + new Vector2(Inwards, 0), 0.3f);
        this.Punch(0.2f, 0.3f);
    }

    void Reveal()
    {
        foreach (var jaw in jaws) jaw.IsVisible = false;
        Play(Effects.Squeak, speed: 1.5f);
        Alongside(new Image(Parent!, Pictures.Mouse, -215, -250, 135, order: Order) { IsVisible = false }.PopUp());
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
