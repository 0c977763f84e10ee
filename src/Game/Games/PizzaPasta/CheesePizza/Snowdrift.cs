namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Cheese snow that piles up over the rabbit until only her ears stick out. She eats her way free.</summary>
sealed class Snowdrift : Thing
{
    const float Buried = 0.8f;                       // of its height: two ears stick out
    internal static readonly Spray Flakes = new(Pictures.Flake)
    {
        Width = (74, 66), Life = (2.6f, 3.6f), Speed = (120, 260), Direction = -90, Spread = 40, Gravity = 90, Spin = 90, Area = new(960, 20), Rate = 40,
    };
    readonly Character rabbit;
    readonly Image heap;
    readonly Particles snow;

    public Snowdrift(Character rabbit) : base(rabbit, 0, -250, order: 4)
    {
        (this.rabbit, Part) = (rabbit, 0);
        heap = new(this, Pictures.Drift, width: 490);
        heap.Position = new(0, heap.Height / 2);
        snow = new(Scene, Flakes, y: 560, order: Layers.Friends - 1);
    }

    public bool Snows
    {
        set
        {
            snow.Flows = value;
            if (value) rabbit.OpenMouth(2);
        }
    }

    /// <summary>How much has fallen, from 0 to 1: it lies before her, and grows.</summary>
    public float Part { set => (Scale, IsVisible) = (SizeAt(value), value > 0.03f); }

    static Vector2 SizeAt(float part) => new(0.75f + 0.25f * part, Buried * part);

    /// <summary>It tickles: that came from below the snow.</summary>
    public void Tickle()
    {
        Play(Effects.Giggle);
        heap.Squash(0.12f, 0.5f);
        snow.Burst(8, snow.ToLocal(heap.Place));
        rabbit.Wobble(9, 0.6f);
    }

    /// <summary>Bite by bite she comes out again, rounder than before.</summary>
    public async Task EatFree()
    {
        const int bites = 4;
        Play(Effects.Hum);
        rabbit.Wobble(5, 0.8f);           // two ears, that is all
        await After(0.8f);
        for (var bite = 1; bite <= bites; bite++)
        {
            Play(bite % 2 == 0 ? Effects.BiteSoft : Effects.Chew);
            rabbit.Wobble(7, 0.5f);
            rabbit.ScaleTo(new Vector2(1 + 0.04f * bite, 1), 0.3f);
            await ScaleTo(SizeAt(1 - bite / (float)bites), 0.45f, ease: Ease.InOut);
        }
        IsVisible = false;
        rabbit.Cheer(2);
        Play(Effects.Burp);
    }
}
