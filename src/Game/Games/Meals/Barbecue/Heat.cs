namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chili climbs in somebody from his chin to his eyes, until he whistles like a kettle. He was blue, and now he is red!</summary>
sealed class Heat : Thing
{
    const float Chin = 0.22f, Eyes = 0.5f;
    static readonly Spray jet = Sprays.Steam with
    {
        Width = (30, 130), Life = (0.5f, 0.9f), Speed = (350, 600), Spread = 16, Gravity = -200, Area = new(6, 6), Rate = 30,
    };
    readonly Character guest;
    readonly Image red;
    readonly Particles left, right;

    public Heat(Character guest) : base(guest)
    {
        this.guest = guest;
        const float collar = -0.58f, middle = (1 + collar) / 2;      // his coat and paws stay as they are
        var (wide, high) = (2 * guest.Extent.X, guest.Extent.Y);
        var head = new Crop(this, 0, middle * high, wide, (1 - collar) * high) { LetsPressesThrough = true };
        red = new(head, guest.Face, 0, -middle * high, wide) { Fill = Chin, FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        (left, right) = Whistles(this, guest);
    }

    /// <summary>Where steam comes out of somebody.</summary>
    public static (Particles Left, Particles Right) Whistles(Thing parent, Character guest)
    {
        var (x, y) = (0.72f * guest.Extent.X, 0.4f * guest.Extent.Y);
        return (new(parent, jet with { Direction = 150 }, -x, y), new(parent, jet with { Direction = 30 }, x, y));
    }

    Particles[] Jets => [left, right];

    /// <summary>Higher and higher. At his eyes it has nowhere else to go but out of his ears.</summary>
    public async Task Climb(float part = 1)
    {
        Play(Effects.Bubble, speed: 0.6f + 0.4f * part);
        foreach (var ear in Jets) ear.Burst(5);
        var rising = red.FillTo(float.Lerp(Chin, Eyes, part), 0.8f, ease: Ease.InOut);
        if (part < 1) return;                        // the next bite drives it on
        await rising;
        guest.OpenMouth(1);
        Play(Effects.Kettle);
        foreach (var ear in Jets) ear.Flows = true;
        for (var i = 0; i < 3; i++) await guest.Shake(8 + 5 * i, 0.2f);
        foreach (var ear in Jets) ear.Flows = false;
    }

    /// <summary>He whistles until somebody cools him.</summary>
    public void Boil()
    {
        foreach (var ear in Jets) ear.Flows = true;
    }

    /// <summary>Who is pressed now puffs.</summary>
    public async Task Puff()
    {
        Play(Effects.Sigh, speed: 1.5f);
        foreach (var ear in Jets) ear.Burst(6);
        await guest.Squash();
    }

    /// <summary>Psssh. What is left of it are hiccups.</summary>
    public async Task Sink()
    {
        await After(0.4f);
        Play(Effects.Sigh);
        foreach (var ear in Jets)
        {
            ear.Flows = false;
            ear.Burst(14);
        }
        await red.FadeTo(0, 1.6f);
        for (var hiccup = 0; hiccup < 5; hiccup++)
        {
            await After(2.2f);
            if (IsGone) return;
            Play(Effects.Boing, speed: 1.6f);
            foreach (var ear in Jets) ear.Burst(4);
            guest.Squash(0.08f);
            red.Opacity = 0.5f;
            red.FadeTo(0, 0.6f);
        }
    }

    // The same face, red instead of blue.
    protected override void Advance(float seconds) => red.Picture = ((Drawing)guest.Face).Recoloured(Palette.Sky, Palette.Red);
}
