namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A striped roof with an oven under it, and friends in swings. Lowered onto a roundabout it makes a merry-go-round, which turns for as long as the oven is on.</summary>
sealed class Canopy : Thing
{
    const float Wide = 720, Above = 1100, Slow = 0.5f;
    readonly (Faces Friend, float Angle, Palette Colour)[] riders;
    readonly Roundabout floor;
    readonly Thing[] parts;
    readonly Image lamps;
    float quiet;                                     // until then
    int screams;

    public Canopy(Roundabout floor, Faces pipkin) : base(floor)
    {
        this.floor = floor;
        riders = [(pipkin, 225, Palette.Sky), (Faces.Frog, 170, Palette.Coral), (Faces.Giraffe, 315, Palette.Plum), (Faces.Panda, 10, Palette.Butter)];
        // Whoever turns the merry-go-round turns it on, and whoever holds it fast turns it off.
        Oven = new(floor, 0, 205)
        {
            Scale = new(0.62f), Order = Roundabout.Middle, Colour = Palette.Pink, Meanwhile = LightUp, Pushed = floor.Push, Switch = { IsVisible = false },
            Starts = _ => floor.RubbedOn(floor, 400).ShownAtOnce(), Stops = _ => floor.HeldFor(0.4f).ShownAtOnce(),
        };
        var roof = new Image(floor, Pictures.CarouselRoof, 0, 590, Wide, order: 200) { LetsPressesThrough = true };
        lamps = new(roof, Pictures.CarouselLamps, width: Wide) { Fill = 0, LetsPressesThrough = true };
        parts = [roof, Oven];
        foreach (var (friend, angle, colour) in riders) _ = new Swing(floor, roof, angle, friend, colour);
        foreach (var part in parts) (part.Position, part.IsVisible) = (part.Position + new Vector2(0, Above), false);
    }

    public Oven Oven { get; }

    public async Task Comes()
    {
        const float seconds = 0.6f;
        foreach (var part in parts) part.IsVisible = true;
        foreach (var part in parts) part.MoveTo(part.Position - new Vector2(0, Above), seconds, ease: Ease.Bounce);
        await After(seconds);
        Play(Effects.DropPlate);
    }

    async Task LightUp() => await lamps.FillTo(1, Machine.Seconds, ease: Ease.Linear);

    /// <summary>Round it goes, and whoever rides screams for joy, higher each time.</summary>
    protected override void Advance(float seconds)
    {
        // Nobody stops before its door.
        floor.Run = Oven.IsOn ? 260 : riders.Any(rider => MathF.Abs(MathF.IEEERemainder(270 - rider.Angle - floor.Angle, 360)) < 30) ? 40 : 0;
        if (floor.Whirl < Slow || Scene.Clock.Now < quiet) return;
        quiet = Scene.Clock.Now + 1.1f;
        Play(Effects.Whee, speed: 0.9f + 0.07f * screams++);
    }
}
