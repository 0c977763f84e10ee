/*
 * Sets five bees circling over a bowl. Advance adds to one shared angle, at a pace that Haste sets
 * between Calm and Wild, and works out place, size and order of each bee from it.
 */
namespace Pipkin.Games.Meals.Salad;

/// <summary>Bees ride round the rim of a tulip as on a merry-go-round, and faster with everything that is stirred.</summary>
sealed class Bees : Thing
{
    const int Count = 5;
    const float Wide = 105, Calm = 0.8f, Wild = 7;
    readonly Vessel bowl;
    readonly Image[] bees;
    float angle;

    public Bees(Vessel bowl) : base(bowl, order: 3)
    {
        (this.bowl, LetsPressesThrough) = (bowl, true);
        bees = [.. Enumerable.Range(0, Count).Select(_ => new Image(this, Pictures.Bee, width: Wide) { Turn = 180, LetsPressesThrough = true })];
    }

    /// <summary>From 0 to 1.</summary>
    public float Haste { private get; set; }

    protected override void Advance(float seconds)
    {
        // Summed up step by step, so a new Haste changes the pace without making the bees jump.
        angle += float.Lerp(Calm, Wild, Haste) * seconds;
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(angle + MathF.Tau * i / Count);
            bees[i].Position = bowl.Middle + bowl.Surface * new Vector2(0.62f * cos, 0.2f * sin + 0.1f);
            // At sin -1 a bee is in front, with scale 1.25 and order 10; at sin 1 it has 0.75 and
            // -10.
            bees[i].Scale = new(1 - 0.25f * sin);
            bees[i].Order = (int)(-10 * sin);
            bees[i].Picture = (Scene.Clock.Now * 12 + i) % 1 < 0.5f ? Pictures.Bee : Pictures.BeeWhirring;
        }
    }
}
