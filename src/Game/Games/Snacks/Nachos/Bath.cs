namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Somebody bathes in the crater, with a ring to swim in. Whatever is hurled out of it, he is hurled up, too, and each time higher.</summary>
sealed class Bath : Thing
{
    const float Weight = 2600, Sinking = -430;       // under an umbrella nobody falls faster
    readonly Character bather;
    readonly Umbrella umbrella;
    readonly Image ring;
    float speed;
    int hurled;

    public Bath(Panel panel, Character bather, Umbrella umbrella, Vector2 crater) : base(panel, crater.X, crater.Y, order: 2)
    {
        (this.bather, this.umbrella) = (bather, umbrella);
        bather.PutOn(this, 0, 0);
        bather.Scale = new(0.95f);
        ring = new(bather, Pictures.Olive.Recoloured(Palette.Iron, Palette.Teal), 0, -190, 400, order: 3) { Scale = new(1, 0.42f), LetsPressesThrough = true };
    }

    /// <summary>Told when he is back.</summary>
    public Action? Landed { private get; init; }

    /// <summary>Up he goes. The fourth time he leaves the picture.</summary>
    public void Hurl()
    {
        speed = 950 + 330 * (hurled++ % 4);
        umbrella.Open();
        Play(Effects.Whee, speed: 0.9f + 0.12f * (hurled % 4));
        bather.Cheer();
    }

    public void GetOut() => ring.Remove();

    protected override void Advance(float seconds)
    {
        var high = bather.Position.Y;
        if (speed == 0 && high <= 0) return;
        speed = MathF.Max(speed - Weight * seconds, Sinking);
        high = MathF.Max(0, high + speed * seconds);
        bather.Position = new(0, high);
        bather.Turn = 12 * MathF.Sin(high / 70);
        if (high > 0) return;
        (speed, bather.Turn) = (0, 0);
        Play(Effects.Splash);
        Play(Effects.Squeak, speed: 0.7f);           // his swim ring
        Landed?.Invoke();
        umbrella.Shut();
        bather.Squash(0.15f);
    }
}
