namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Half a cucumber on a ladder. Up there the pasta waits for water and a push.</summary>
sealed class Slide : Thing
{
    const float Wide = 700, Pause = 0.2f;
    static readonly Vector2 spring = new(-190, 180);
    static readonly Vector2[] way = [new(-94, 180), new(-51, 143), new(-5, 96), new(50, 47), new(124, 4), new(186, -17), new(262, -28), new(320, -14)];
    readonly Image water;
    readonly List<Image> waiting = [];
    Task pouring = Task.CompletedTask;

    public Slide(Panel panel, float x, float y) : base(panel, x, y, order: 2)
    {
        foreach (var (foot, wide) in ((float, float)[])[(-204, 250), (87, 90)]) _ = new Image(this, Interface.Shadow, foot, -268, wide, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.SlideBack, width: Wide, order: -1);
        water = new(this, Pictures.SlideWater, width: Wide) { Fill = 0, LetsPressesThrough = true };
        _ = new Image(this, Pictures.SlideFront, width: Wide, order: 20);
    }

    public override Vector2 Extent => new(Wide / 2, 250);

    /// <summary>They jump up and sit down, the first one in front.</summary>
    public async Task Seat(Picture piece, int count)
    {
        await InARow(Enumerable.Range(0, count), 0.09f, i =>
        {
            var rider = new Image(this, piece, -820, 120, 142, order: count - i);
            waiting.Add(rider);
            Play(Effects.Pop, speed: 0.9f + 0.08f * i);
            rider.JumpTo(new(-140 - 46 * (i % 4) - 23 * (i / 4), 212 + 66 * (i / 4)), 130, 0.5f);
        });
    }

    /// <summary>The child pours, and soon it is slippery all the way down.</summary>
    public async Task Watered(Food jug, Vessel tub)
    {
        await jug.DroppedOn(this, tub).Saying(Voices.Water);
        pouring = Pour(jug);
        await Until(() => water.Fill > 0.3f);
    }

    /// <summary>The child pushes one of them, and the others don't want to stay behind. Whoever pushes them, too, gets them down faster.</summary>
    /// <param name="lands">What becomes of each at the lower end.</param>
    public async Task Flush(Func<Image, Task> lands)
    {
        List<Task> rides = [];
        Go(await Any(OneOf(waiting).Played(), PressedFor(() => waiting[0]).TakesBack()).Saying(Voices.Pasta));
        using (Allow(OneOf(waiting).Played().TakesBack(), Go))
            while (waiting.Count > 0)
            {
                await After(Pause);
                if (waiting.Count > 0) Go(waiting[0]);
            }
        await Task.WhenAll([pouring, .. rides]);
        water.FillFrom = FillFrom.Right;
        water.FillTo(0, 0.5f);

        void Go(Image rider)
        {
            waiting.Remove(rider);
            rides.Add(Ride(rider, lands));
        }
    }

    async Task Ride(Image rider, Func<Image, Task> lands)
    {
        Play(Effects.Whee, speed: 0.9f + 0.5f * Scene.Loop.Random.NextSingle());
        rider.TurnTo(-500, 0.7f, ease: Ease.In);
        await rider.MoveAlong(way, 0.7f, ease: Ease.In);
        await lands(rider);
    }

    async Task Pour(Food jug)
    {
        var liquid = (Liquid)Ingredient.Water.Flow;
        await jug.Reach(ToScene(spring + new Vector2(0, 70)), with: new(0, 0.74f * jug.Extent.Y), turn: 100, seconds: 0.4f);
        liquid.Sounds(jug, 2);
        Alongside(jug.Become(Pantry.WaterJugEmpty, seconds: 1.8f));
        var stream = new Trickle(this, liquid, spring + new Vector2(0, 70), () => spring.Y - 30);
        await Until(() => stream.HasLanded);
        await water.FillTo(1, 0.6f, ease: Ease.Linear);
        await After(1);
        await stream.RunDry();
        await jug.TurnTo(0, 0.2f);
        jug.Leave();
    }
}
