namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A Ferris wheel with teacups. It goes round at its leisure or with the finger, and brings down at once whoever is called.</summary>
sealed class BigWheel : Thing
{
    const float Radius = 240, Leisure = 12, Swift = 640;
    readonly Image rim;
    readonly Thing[] places;
    readonly MusicBox music;
    float speed;
    Turning finger;
    Thing? called;

    /// <param name="seats">How many cups hang on it.</param>
    public BigWheel(Panel panel, float x, float y, int seats) : base(panel, x, y)
    {
        foreach (var foot in new[] { -222, 222 }) _ = new Image(this, Interface.Shadow, foot, -474, 180) { IsFixed = true };
        _ = new Image(this, Pictures.WheelStand, 0, -225, 560) { IsFixed = true };
        rim = new(this, Pictures.BigWheel, width: 550) { IsFixed = true };
        places = [.. Enumerable.Range(0, seats).Select(_ => new Thing(this, order: 1))];
        music = new(this);
    }

    /// <summary>How fast it goes, if not at its leisure.</summary>
    public float? Run { get; set; }

    /// <summary>A cup for somebody or something to sit in.</summary>
    public Image Cup(int number, Palette colour) => new(places[number], Pictures.Teacup.Recoloured(Palette.Pink, colour), 0, -20, 165);

    /// <summary>Down it comes, and everybody else goes for a ride.</summary>
    public async Task Brings(Thing cup)
    {
        called = cup.Parent;
        Play(Effects.WhooshIn);
        await Until(() => MathF.Abs(Missing) < 3);
    }

    public void GoesOn() => called = null;

    float Missing => MathF.IEEERemainder(270 - Angle(Array.IndexOf(places, called)), 360);

    float Angle(int place) => rim.Turn + 360f / places.Length * place;

    protected override void Advance(float seconds)
    {
        speed = called is null ? float.Lerp(speed, Run ?? Leisure, Ease.Follow(4 * seconds)) : Math.Clamp(9 * Missing, -Swift, Swift);
        var turned = finger.Of(this, called is null && Scene.Loop.Pointer.Held == this);
        rim.Turn += turned ?? speed * seconds;
        for (var i = 0; i < places.Length; i++)
        {
            var (up, side) = MathF.SinCos(float.DegreesToRadians(Angle(i)));
            (places[i].Position, places[i].Turn) = (new(Radius * side, Radius * up),
                float.Lerp(places[i].Turn, Math.Clamp(-0.09f * speed * up, -30, 30), Ease.Follow(8 * seconds)));
        }
        music.Plays = MathF.Abs(speed) > 60;
    }
}
