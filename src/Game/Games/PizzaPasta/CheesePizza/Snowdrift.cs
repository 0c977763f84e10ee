namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Cheese snow that piles up before somebody until only a head sticks out. Who is in there eats a way out.</summary>
sealed class Snowdrift : Thing
{
    /// <summary>So many snowballs.</summary>
    public const int Deep = 4;
    const float Buried = 0.5f;                       // of its height: up to the chin
    internal static readonly Spray Flakes = new(Pictures.Flake)
    {
        Width = (74, 66), Life = (2.6f, 3.6f), Speed = (120, 260), Direction = -90, Spread = 40, Gravity = 90, Spin = 90, Area = new(960, 20), Rate = 40,
    };
    readonly Character friend;
    readonly Image heap;
    readonly Particles snow;

    public Snowdrift(Character friend) : base(friend, 0, -250, order: 4)
    {
        (this.friend, Part) = (friend, 0);
        heap = new(this, Pictures.Drift, width: 528);
        heap.Position = new(0, heap.Height / 2);
        snow = new(Scene, Flakes, y: 560, order: Layers.Friends - 1);
    }

    public bool Snows
    {
        set
        {
            snow.Flows = value;
            if (value) friend.OpenMouth(2);
        }
    }

    /// <summary>How much has fallen, from 0 to 1: it lies before her, and grows.</summary>
    public float Part
    {
        get;
        set => (field, Scale, IsVisible) = (value, SizeAt(value), value > 0.03f);
    }

    /// <summary>What a snowball is aimed at.</summary>
    public Vector2 Face => friend.Place;

    static Vector2 SizeAt(float part) => new(0.75f + 0.25f * part, Buried * part);

    /// <summary>It tickles: that came from below the snow.</summary>
    public void Tickle()
    {
        Play(Effects.Giggle);
        heap.Squash(0.12f, 0.5f);
        snow.Burst(8, snow.ToLocal(heap.Place));
        friend.Wobble(9, 0.6f);
    }

    /// <summary>Splat! It reaches up a little higher.</summary>
    public async Task Hit()
    {
        Play(Effects.ButterPlop);
        snow.Burst(12, snow.ToLocal(Face));
        friend.ShakeHead();
        Part = MathF.Min(1, Part + 1f / Deep);
        await Squash(0.25f);
    }

    /// <summary>Bite by bite somebody comes out again, rounder than before.</summary>
    public async Task EatFree()
    {
        const int bites = 4;
        Play(Effects.Hum);
        friend.Wobble(5, 0.8f);           // a head, that is all
        await After(0.8f);
        for (var bite = 1; bite <= bites; bite++)
        {
            Play(bite % 2 == 0 ? Effects.BiteSoft : Effects.Chew);
            friend.Wobble(7, 0.5f);
            friend.ScaleTo(friend.Scale + new Vector2(0.04f, 0), 0.3f);
            await ScaleTo(SizeAt(Part * (1 - bite / (float)bites)), 0.45f, ease: Ease.InOut);
        }
        Part = 0;
        friend.Cheer(2);
        Play(Effects.Burp);
    }
}
