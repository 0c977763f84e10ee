namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Cheese snow that piles up over the rabbit until only her ears stick out. She eats her way free.</summary>
sealed class Snowdrift : Thing
{
    const float Wide = 490, Foot = -250, Buried = 0.8f;       // of its height: two ears stick out
    readonly Character rabbit;
    readonly Image drift;
    readonly Particles snow;

    public Snowdrift(Scene kitchen, Character rabbit) : base(kitchen)
    {
        this.rabbit = rabbit;
        drift = new(rabbit, Pictures.Drift, width: Wide, order: 4) { LetsPressesThrough = true };
        Part = 0;
        snow = new(kitchen, Flakes, y: 560, order: Layers.Friends - 1);
    }

    internal static readonly Spray Flakes = new(Pictures.Flake)
    {
        Width = (74, 66), Life = (2.6f, 3.6f), Speed = (120, 260), Direction = -90, Spread = 40, Gravity = 90, Spin = 90, Area = new(960, 20), Rate = 40,
    };

    public bool Snows { set => snow.Flows = value; }

    /// <summary>How much has fallen, from 0 to 1: it lies before her, and grows.</summary>
    public float Part
    {
        get;
        set
        {
            field = value;
            (drift.Scale, drift.Position, drift.IsVisible) = (SizeAt(value), PlaceAt(value), value > 0.03f);
        }
    }

    static Vector2 SizeAt(float part) => new(0.75f + 0.25f * part, Buried * part);
    Vector2 PlaceAt(float part) => new(0, Foot + SizeAt(part).Y * drift.Height / 2);

    /// <summary>Bite by bite she comes out again, rounder than before.</summary>
    public async Task EatFree()
    {
        const int bites = 4;
        const float seconds = 0.45f;
        Scene.Speaker.Play(Effects.Hum);
        Alongside(rabbit.Wobble(5, 0.8f));           // two ears, that is all
        await After(0.8f);
        for (var bite = 1; bite <= bites; bite++)
        {
            var left = 1 - bite / (float)bites;
            Scene.Speaker.Play(bite % 2 == 0 ? Effects.BiteSoft : Effects.Chew);
            Alongside(rabbit.Wobble(7, 0.5f));
            Alongside(rabbit.ScaleTo(new Vector2(1 + 0.04f * bite, 1), 0.3f));
            Alongside(drift.ScaleTo(SizeAt(left), seconds, ease: Ease.InOut));
            await drift.MoveTo(PlaceAt(left), seconds, ease: Ease.InOut);
        }
        drift.IsVisible = false;
        rabbit.Cheer(2);
        Scene.Speaker.Play(Effects.Burp);
    }
}
