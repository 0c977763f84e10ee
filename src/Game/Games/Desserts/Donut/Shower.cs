namespace Pipkin.Games.Desserts.Donut;

/// <summary>A shower as beaches have it: one pull at its chain, and it rains candies.</summary>
sealed class Shower : Thing
{
    const float Wide = 270, Chain = 115;
    readonly Image body;

    public Shower(Thing parent, float x, float y) : base(parent, x, y, order: 6)
    {
        Knob = new(this, Pictures.Chain, Chain, -0.42f * Wide, 0.22f * Wide, order: -1);
        body = new(this, Kinds[0].Look, width: Wide);
    }

    /// <summary>What it looks like, and what is in it.</summary>
    public static (Picture Look, Picture[] Candies)[] Kinds { get; } =
    [
        Of("buttons", Palette.Red, Sweets.CandyButtonRed, Sweets.CandyButtonYellow, Sweets.CandyButtonGreen, Sweets.CandyButtonPurple),
        Of("stars", Palette.Teal, Sweets.CandyStarYellow, Sweets.CandyStarRed, Sweets.CandyStarPurple, Sweets.CandyStarGreen),
        Of("hearts", Palette.Plum, Sweets.CandyHeartRed, Sweets.CandyHeartPurple, Sweets.CandyHeartYellow, Sweets.CandyHeartGreen),
        Of("gumdrops", Palette.Butter, Sweets.CandyGumdropGreen, Sweets.CandyGumdropYellow, Sweets.CandyGumdropRed, Sweets.CandyGumdropPurple),
    ];

    public (Picture Look, Picture[] Candies) Kind
    {
        get;
        set => (field, body.Picture) = (value, value.Look);
    } = Kinds[0];

    public Image Knob { get; }
    public override Vector2 Extent => body.Extent;

    /// <summary>They drop onto the donut: between the shells of cream, and one on each. The last one is a ball, says the cat.</summary>
    public async Task Rain(Ring donut, Thing layer, Forehead cat)
    {
        Scene.Speaker.Play(Effects.Lever);
        await Knob.MoveTo(Knob.Rest - new Vector2(0, 45), 0.15f);
        Alongside(Knob.MoveTo(Knob.Rest + new Vector2(0, 45), 0.4f, ease: Ease.Back));
        Alongside(body.Shake(6, 1.4f));
        Vector2[] places = [.. donut.Round(Ring.Shells, shift: 0), .. donut.Round(Ring.Shells, shift: 0.5f)];
        foreach (var (i, place) in places.Index())
        {
            var hole = layer.ToLocal(ToScene((i * 3 % 7 / 6f - 0.5f) * 0.7f * Wide, -0.35f * Wide));
            var candy = new Image(layer, Kind.Candies[i % Kind.Candies.Length], hole.X, hole.Y, 42, Ring.Candy);
            if (i == places.Length - 1) await Head(candy, cat);
            Alongside(Fall(candy, place));
            await After(0.07f);
        }
        await After(0.5f);
    }

    static async Task Head(Image candy, Forehead cat)
    {
        Alongside(candy.ScaleTo(2, 0.4f));
        await candy.JumpTo(candy.Parent!.ToLocal(cat.Under(30)), 60, 0.4f);
        cat.Bump();
        Alongside(candy.ScaleTo(1, 0.5f));
    }

    async Task Fall(Image candy, Vector2 place)
    {
        Alongside(candy.TurnTo(Scene.Loop.Random.Next(-300, 300), 0.5f));
        await candy.JumpTo(place, 30, 0.5f);
        Scene.Speaker.Play(Effects.DropSoft, speed: 0.9f + 0.4f * Scene.Loop.Random.NextSingle());
        await candy.Squash(0.3f);
    }

    static (Picture, Picture[]) Of(string name, Palette colour, params Picture[] candies) =>
        (new Collage($"shower of {name}", Pictures.Shower.Size,
            [(Pictures.Shower.Recoloured(Palette.Red, colour), 0, 0, Pictures.Shower.Size.X), .. Heap.Select((place, i) => (candies[i % candies.Length], place.X, place.Y, 92f))]), candies);

    static IEnumerable<(float X, float Y)> Heap => [(-112, -42), (-38, -36), (38, -36), (112, -42), (-72, 28), (4, 36), (78, 28)];
}
