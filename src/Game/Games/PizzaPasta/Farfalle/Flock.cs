namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>The pasta of a party. Touched, some of it takes wing, and flies after the finger; friends stretch as far as they have to, and snap it out of the air.</summary>
sealed class Flock(FarfalleGame game) : Thing(game.Dish, order: 50)
{
    /// <summary>So many are eaten. The others go on flying.</summary>
    public const int Count = 14;
    const int Saved = 3, Aloft = 2;                  // Aloft: of those that are eaten, at a time
    const float Large = 1.1f, Leftover = 0.9f;       // Leftover: of the heap, which is too full of sauce to fly
    static readonly Vector2 middle = new(-20, 130), reach = new(320, 270);
    readonly List<Butterfly> flying = [];
    int risen;                                       // of those that are eaten

    public async Task Feed(Character friend)
    {
        if (flying.Count == 0) TakeWing();
        var prey = flying.Where(static butterfly => !butterfly.KeepsItsFace).MinBy(butterfly => Vector2.Distance(butterfly.Place, friend.Mouth))!;
        flying.Remove(prey);
        if (risen < Count) Rise(keepsItsFace: false);
        friend.Grow(0.3f, 0.9f);
        await friend.Taste(prey);
    }

    void TakeWing()
    {
        game.Pasta.ScaleTo(Leftover, 0.4f);
        Play(Effects.Giggle, speed: 1.5f);
        Play(Effects.WhooshOut);
        for (var i = 0; i < Saved + Aloft; i++) Rise(keepsItsFace: i % 2 == 0);
    }

    void Rise(bool keepsItsFace)
    {
        var butterfly = new Butterfly(this, ToLocal(game.Pasta.ToScene(110 * (flying.Count % 5 - 2), 60))) { KeepsItsFace = keepsItsFace, Scale = new(Large) };
        if (!keepsItsFace)
        {
            risen++;
            _ = new Image(butterfly, Pictures.Sauce, 0, 44, 80) { LetsPressesThrough = true };
        }
        flying.Add(butterfly);
    }

    /// <summary>An arc over the plate, like a rainbow.</summary>
    Vector2 PlaceOf(int number)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * (number + 0.5f) / flying.Count + 0.06f * MathF.Sin(3 * Scene.Clock.Now + number));
        return middle + reach * new Vector2(cos, sin);
    }

    /// <summary>Who is left over may sit down.</summary>
    public Butterfly[] Scatter()
    {
        Butterfly[] all = [.. flying];
        flying.Clear();
        return all;
    }

    // One behind the other.
    protected override void Advance(float seconds)
    {
        if (Scene.Loop.Pointer is not { IsDown: true } finger)
        {
            for (var i = 0; i < flying.Count; i++) flying[i].Position = Vector2.Lerp(flying[i].Position, PlaceOf(i), Ease.Follow(4 * seconds));
            return;
        }
        var goal = ToLocal(finger.Place);
        for (var i = 0; i < flying.Count; i++)
        {
            var way = flying[i].Position - goal;
            goal += way / MathF.Max(1, way.Length()) * (i == 0 ? 0 : 105);
            goal = flying[i].Position = Vector2.Lerp(flying[i].Position, goal, Ease.Follow(8 * seconds));
        }
    }
}
