namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Winds itself up, round upon round, and ends in a curl.</summary>
sealed class SoftIce : Thing
{
    const float Front = 0.62f;                       // of each round: the rest of it is behind
    const float Thick = 0.4f;                        // how wide its end is, as a part of the round
    static readonly (float Y, float Width)[] shape = [(0, 268), (66, 236), (126, 198), (178, 156), (222, 112)];
    readonly Image[] rounds;
    readonly Image end, curl;

    public SoftIce(Thing parent, float x, float y, int order) : base(parent, x, y, order)
    {
        rounds = [.. shape.Select(round => new Image(this, Pictures.Round, 0, round.Y, round.Width) { Fill = 0 })];
        end = new(this, Pictures.Round) { Scale = new(Thick, 1), IsVisible = false };
        curl = new(this, Pictures.Curl, 4, 274, 92) { IsVisible = false };
    }

    static Picture Of(Palette colour) => Pictures.Round.Recoloured(Palette.Pink, colour);

    /// <summary>Of all of it, whatever it was made of.</summary>
    public Palette Colour
    {
        set
        {
            foreach (var round in rounds) round.Picture = Of(value);
            curl.Picture = Pictures.Curl.Recoloured(Palette.Pink, value);
        }
    }

    /// <summary>The round that is being laid.</summary>
    public int Round { get; private set; }
    public bool IsBehind { get; private set; }
    /// <summary>Where the next bit of it comes to lie.</summary>
    public Vector2 Landing { get; private set; }

    /// <summary>This part of it is there from now on, and what comes next has this colour.</summary>
    public void Wind(float part, Palette colour)
    {
        var way = part * shape.Length;
        Round = Math.Min((int)way, shape.Length - 1);
        way -= Round;
        IsBehind = way > Front;
        var (y, width) = shape[Round];
        var lowest = shape[0].Width * (Round == 0 ? MathF.Min(1, 0.45f + way) : 1);       // it begins within the cone
        (rounds[0].Width, rounds[0].Position) = (lowest, new(0, (lowest - shape[0].Width) / 4));
        if (Round == 0) (y, width) = (rounds[0].Position.Y, lowest);
        var across = IsBehind ? 1 - (way - Front) / (1 - Front) : way / Front;
        Landing = new(Math.Clamp(across - 0.5f, (Thick - 1) / 2, (1 - Thick) / 2) * width, y);
        foreach (var round in rounds[..(Round + 1)].Where(static round => round.Fill == 0)) round.Picture = end.Picture = Of(colour);
        foreach (var round in rounds[..Round]) round.Fill = 1;       // a quick pull skips some
        rounds[Round].Fill = IsBehind ? 1 : across;
        (end.IsVisible, end.Width, end.Position) = (!IsBehind, width, Landing);
        curl.Picture = Pictures.Curl.Recoloured(Palette.Pink, colour);
    }

    /// <summary>It comes by itself, from this part of it to that.</summary>
    public async Task Wind(float from, float to, Palette colour)
    {
        const float seconds = 0.45f;
        for (var began = Scene.Clock.Now; Scene.Clock.Now < began + seconds; await After(0.02f))
            Wind(float.Lerp(from, to, (Scene.Clock.Now - began) / seconds), colour);
        Wind(to, colour);
    }

    public async Task Curl()
    {
        (curl.IsVisible, curl.Scale) = (true, new(1, 0.1f));
        Play(Effects.Pop);
        curl.Wobble(20, 1);
        await curl.ScaleTo(1, 0.6f, ease: Ease.Bounce);
    }
}
