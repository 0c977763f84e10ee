namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Cheese snow that piles up over the rabbit until only her ears stick out. She eats her way free.</summary>
sealed class Snowdrift : Thing
{
    const float Buried = -95, Gone = -560;
    readonly Character rabbit;
    readonly Image drift;
    readonly Particles snow;

    public Snowdrift(Panel panel, Character rabbit) : base(panel)
    {
        this.rabbit = rabbit;
        var view = new Crop(rabbit, 0, 60, 460, 620, order: 4);      // the counter hides its foot
        drift = new(view, Pictures.Drift, 0, Gone, 430) { LetsPressesThrough = true };
        snow = new(panel, Flakes, y: 560, order: -1);
    }

    internal static readonly Spray Flakes = new(Pictures.Flake)
    {
        Width = (74, 66), Life = (2.6f, 3.6f), Speed = (120, 260), Direction = -90, Spread = 40, Gravity = 90, Spin = 90, Area = new(960, 20), Rate = 40,
    };

    public bool Snows { set => snow.Flows = value; }

    /// <summary>How much has fallen, from 0 to 1.</summary>
    public float Part
    {
        get;
        set => drift.Position = new(0, float.Lerp(Gone, Buried, field = value));
    }

    /// <summary>Bite by bite she comes out again, rounder than before.</summary>
    public async Task EatFree()
    {
        Scene.Speaker.Play(Effects.Hum);
        await rabbit.Wobble(5, 0.8f);                // two ears, that is all
        var high = drift.Position.Y;
        for (var bite = 1; bite <= 4; bite++)
        {
            Scene.Speaker.Play(bite % 2 == 0 ? Effects.BiteSoft : Effects.Chew);
            Alongside(rabbit.Wobble(7, 0.5f));
            Alongside(rabbit.ScaleTo(new Vector2(1 + 0.04f * bite, 1), 0.3f));
            await drift.MoveTo(0, float.Lerp(high, Gone, bite / 4f), 0.45f, ease: Ease.InOut);
        }
        rabbit.Cheer(2);
        Scene.Speaker.Play(Effects.Burp);
        await rabbit.Jump();
    }
}
