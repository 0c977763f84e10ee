namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Two paws before a light are a crocodile on the wall. It snaps at whatever is shown there.</summary>
sealed class Crocodile : Thing
{
    const float Wide = 24, Long = 300;
    readonly Thing[] jaws;

    public Crocodile(Thing wall, float x, float y, int order) : base(wall, x, y, order)
    {
        jaws = [Jaw(1), Jaw(-1)];

        Thing Jaw(int side)
        {
            var jaw = new Thing(this) { Turn = Wide * side, Scale = new(1, side) };
            _ = new Image(jaw, Pictures.ShadowJaw, 0.45f * Long, 58, Long) { Opacity = 0.85f, LetsPressesThrough = true };
            return jaw;
        }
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
