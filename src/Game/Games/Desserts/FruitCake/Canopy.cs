namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A striped roof with an oven under it, and friends in swings. Lowered onto a roundabout it makes a merry-go-round, and what rides on that bakes for as long as somebody pushes it.</summary>
sealed class Canopy
{
    const float Above = 1100, Way = 900;             // in degrees, until all is baked
    const float Longest = 5, Slow = 0.5f;            // so many seconds more it goes on, unless nobody pushes it any more
    const int Poles = 6;
    static readonly (Faces Friend, float Angle, Palette Colour)[] riders =
        [(Faces.Pipkin, 210, Palette.Sky), (Faces.Frog, 150, Palette.Coral), (Faces.Rabbit, 330, Palette.Plum), (Faces.Panda, 30, Palette.Butter)];
    readonly Roundabout floor;
    readonly Thing[] parts;
    readonly Image lamps, warmth;
    readonly Particles steam;
    float quiet;                                     // until then
    int screams;

    public Canopy(Roundabout floor, float width)
    {
        this.floor = floor;
        var roof = new Image(floor, Pictures.CarouselRoof, 0, 0.565f * width, 1.12f * width, order: 200);
        lamps = new(roof, Pictures.CarouselLamps, width: roof.Width) { Fill = 0 };
        warmth = new(floor, Pictures.CarouselWarmth, 0, 0.17f * width, width, order: 190) { Opacity = 0, LetsPressesThrough = true };
        steam = new(floor, Sprays.Steam, 0, 0.12f * width, order: 99);
        parts = [roof, new Image(floor, Pictures.CarouselStove, 0, 0.225f * width, 0.2f * width, order: 100), .. Enumerable.Range(0, Poles).Select(Pole),
            .. riders.Select(rider => new Swing(floor, rider.Angle, rider.Friend, rider.Colour))];
        foreach (var part in parts) (part.Position, part.IsVisible) = (part.Position + new Vector2(0, Above), false);

        Image Pole(int number) => new(floor.Seat(new Thing(floor), 360 / Poles * (number + 0.5f), 0.46f * width), Pictures.CarouselPole, 0, 0.25f * width, 0.037f * width);
    }

    /// <summary>Down it comes, and with every push the lamps light up and the cakes rise.</summary>
    public async Task Bakes(Food[] cakes)
    {
        foreach (var part in parts) part.IsVisible = true;
        await Move(-Above, Ease.Bounce);
        floor.Scene.Speaker.Play(Effects.DropPlate);
        (floor.Pace, floor.Gain) = (150, 45);
        using (floor.StaysInReach())
        {
            await floor.Goes(Way, part =>
            {
                foreach (var cake in cakes) cake.Part = part;
                (lamps.Fill, warmth.Opacity, steam.Flows) = (part, MathF.Max(0.5f * part, floor.Whirl), floor.Whirl > 0.2f);
                Scream();
            });
            floor.Scene.Speaker.Play(Effects.OvenDing);
            var end = floor.Scene.Clock.Now + Longest;
            await Until(() =>
            {
                Scream();
                return floor.Whirl < Slow || floor.Scene.Clock.Now > end;
            });
        }
        steam.Flows = false;
        Alongside(warmth.FadeTo(0));
        await floor.StopsAt(270);
        await Move(Above, Ease.In);
    }

    /// <summary>For joy, again and again, and higher each time.</summary>
    void Scream()
    {
        const float apart = 1.1f;
        if (floor.Whirl < Slow || floor.Scene.Clock.Now < quiet) return;
        quiet = floor.Scene.Clock.Now + apart;
        floor.Scene.Speaker.Play(Effects.Whee, speed: 0.9f + 0.07f * screams++);
    }

    async Task Move(float way, Func<float, float> ease)
    {
        var last = Task.CompletedTask;
        foreach (var part in parts) Alongside(last = Go(part));
        await last;

        async Task Go(Thing part) => await part.MoveTo(part.Position + new Vector2(0, way), 0.7f, ease: ease);
    }
}
