/*
 * Draws a shower with a chain and lets its candies rain in two flights: first onto the dog, then
 * from her onto the donut. Kinds pairs each look with its candies, and Kind picks the pair in use.
 * Rain chooses the final places first, then sends every candy through Fall twice, staggered so
 * that many are in the air together.
 */
namespace Pipkin.Games.Desserts.Donut;

/// <summary>A shower as beaches have it: one pull at its chain, and it rains candies.</summary>
sealed class Shower : Thing
{
    const float Wide = 270, Chain = 115;
    readonly Image body;

    public Shower(Thing parent, float x, float y) : base(parent, x, y, order: 6)
    {
        Knob = new(this, Pictures.Chain, Chain, -0.42f * Wide, 0.22f * Wide, order: -1);
        // The initializer of Kind fills its field without running the setter, so the first look
        // has to be given here as well.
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
        // Look and candies change together, so the body shows what will rain from it.
        set => (field, body.Picture) = (value, value.Look);
    } = Kinds[0];

    public Image Knob { get; }
    public override Vector2 Extent => body.Extent;

    /// <summary>It rains into the dog's fur. So she shakes herself, as wet dogs do: they fly onto the donut, between the shells of cream.</summary>
    public async Task Rain(Character dog, Ring donut, Thing layer)
    {
        Play(Effects.Lever);
        await Knob.MoveTo(Knob.Rest - new Vector2(0, 45), 0.15f);
        Knob.MoveTo(Knob.Rest + new Vector2(0, 45), 0.4f, ease: Ease.Back);
        body.Shake(6, 0.8f);
        // Sixteen places, two for each shell. Gaps keeps away from the cream that is on the donut
        // at this moment.
        var places = donut.Gaps(2 * Ring.Shells);
        List<Image> candies = [];
        foreach (var i in Enumerable.Range(0, places.Length))
        {
            // Multiplying by 3 modulo 7 scatters the candies over seven spots, from -94.5 to 94.5
            // across. They go through the scene because the candy belongs to the layer, not to the
            // shower.
            var hole = layer.ToLocal(ToScene((i * 3 % 7 / 6f - 0.5f) * 0.7f * Wide, -0.35f * Wide));
            var candy = new Image(layer, Kind.Candies[i % Kind.Candies.Length], hole.X, hole.Y, 42, Ring.Candy);
            candies.Add(candy);
            // As 5 and 7 share no factor with 16, sixteen candies get sixteen different columns
            // and heights. Candy 1 lands at -0.25 of the dog's extent across and about 0.17 up.
            Alongside(Fall(candy, layer.ToLocal(dog.ToScene(dog.Extent * new Vector2((i * 5 % 16 / 7.5f - 1) * 0.75f, (i * 7 % 16 / 15f - 0.25f) * 0.8f)))));
            await After(0.03f);
        }
        await After(0.4f);
        Play(Effects.Shudder);
        dog.Shake(26, 1);
        dog.Wobble(9, 1);
        await After(0.2f);
        // The same stagger as before, so each candy starts again about 1.08 seconds after its
        // first start (0.48 + 0.4 + 0.2), well after its first jump of 0.5.
        foreach (var (candy, place) in candies.Zip(places))
        {
            Alongside(Fall(candy, place, height: 170));
            await After(0.03f);
        }
        // The last candy set off 0.03 seconds ago and flies for 0.5, so it has landed before she
        // cheers.
        await After(0.5f);
        dog.Cheer();
    }

    /// <summary>
    /// The turn runs beside the jump and takes as long. The low default height suits falling; the
    /// throw onto the donut passes 170.
    /// </summary>
    async Task Fall(Image candy, Vector2 place, float height = 20)
    {
        candy.TurnTo(Scene.Loop.Random.Next(-300, 300), 0.5f);
        await candy.JumpTo(place, height, 0.5f);
        Play(Effects.DropSoft, speed: 0.9f + 0.4f * Scene.Loop.Random.NextSingle());
        await candy.Squash(0.3f);
    }

    /// <summary>What it looks like among others, with its chain.</summary>
    public static Picture Offered(Picture look) => new Collage($"{look.Name} with chain", new(540, 640), (Pictures.Chain, 204, -201, 105), (look, 0, 0, 480));

    /// <summary>
    /// Seven places share the candies in turn: with four of them, the last three places repeat the
    /// first three candies.
    /// </summary>
    static (Picture, Picture[]) Of(string name, Palette colour, params Picture[] candies) =>
        (new Collage($"shower of {name}", Pictures.Shower.Size,
            [(Pictures.Shower.Recoloured(Palette.Red, colour), 0, 0, Pictures.Shower.Size.X), .. Heap.Select((place, i) => (candies[i % candies.Length], place.X, place.Y, 92f))]),
                candies);

    static IEnumerable<(float X, float Y)> Heap => [(-112, -42), (-38, -36), (38, -36), (112, -42), (-72, 28), (4, 36), (78, 28)];
}
