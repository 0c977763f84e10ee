namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>The hippo on his surfboard. Pushed off, he shoots up the volcano, over it and round the world: here he comes again from the other side.</summary>
sealed class Surfer : Thing
{
    const float Size = 1.15f, Head = 185, Edge = 1250, Seconds = 0.65f, Over = 0.6f;         // of that he is in the air
    static readonly Vector2 seat = new(605, -120);
    // On both ends of his board there is room for two.
    static readonly (Picture Who, Vector2 Place, float Width)[] fans =
        [(Pictures.Octopus, new(-222, 74), 135), (Pictures.Turtle, new(225, 70), 140), (Pictures.Starfish, new(-222, 182), 112), (Pictures.Gull, new(214, 172), 112)];
    readonly List<Image> crew = [];
    readonly Character hippo;
    readonly Vector2 counter;
    readonly Raft board;
    int rides;
    Task riding = Task.CompletedTask;

    public Surfer(Panel panel, Character hippo, Vector2 counter) : base(panel) =>
        (this.hippo, this.counter, board) = (hippo, counter, new(hippo, Pictures.Surfboard, -195, 560) { IsVisible = false });

    /// <summary>What he has on his head.</summary>
    public Thing? Load { get; set; }

    /// <summary>From the counter into the sea.</summary>
    public Task Embark()
    {
        (hippo.IsOnItsFeet, board.IsVisible) = (false, true);
        hippo.ScaleTo(Size, 0.4f);
        return riding = Dive();

        async Task Dive()
        {
            await hippo.JumpTo(seat, 200, 0.4f);
            Play(Effects.Splash);
        }
    }

    /// <summary>Off he goes, and each time he turns over once more. Whoever has seen that from behind the island comes back with him.</summary>
    public Task Ride() => riding = Ride(riding);

    async Task Ride(Task before)
    {
        await before;
        var (from, height) = (hippo.Position, 1150 + 50 * ++rides);
        Play(Effects.Whee, speed: 0.9f + 0.1f * rides);
        hippo.OpenMouth(Over * Seconds);
        hippo.TurnTo(360 * (rides - 1), Seconds);
        Alongside(TakeAlong(fans[(rides - 1) % fans.Length]));
        await hippo.ApproachTo(seat, Way, Seconds, isCarried: true);
        hippo.Turn = 0;
        Play(Effects.Splash);

        // Out on the left, and in on the right.
        Vector2 Way(float part)
        {
            var (over, back) = (part / Over, (part - Over) / (1 - Over));
            if (over >= 1) return new((1 - Ease.Out(back)) * (Edge - seat.X), 0);
            return new Vector2(float.Lerp(from.X, -Edge, over), float.Lerp(from.Y, seat.Y, over) + height * over * (1 - over)) - seat;
        }
    }

    // Where nobody sees it.
    async Task TakeAlong((Picture Who, Vector2 Place, float Width) fan)
    {
        await After(Over * Seconds);
        crew.Add(new(board, fan.Who, fan.Place.X, fan.Place.Y, fan.Width, order: 2) { LetsPressesThrough = true });
        Play(Effects.Squeak, speed: 0.8f + 0.15f * crew.Count);
    }

    /// <summary>The last time he comes down where he belongs, and hard.</summary>
    public async Task Land()
    {
        await riding;
        foreach (var (i, fan) in crew.Index())
        {
            fan.PutOn(Parent!);                      // overboard!
            Alongside(fan.JumpTo(new(480 + 130 * i, -700), 150 + 40 * i, 0.8f, turn: 360).AndGone());
        }
        Play(Effects.Whee, speed: 1.5f);
        hippo.OpenMouth(0.8f);
        hippo.ScaleTo(1, 0.8f);
        hippo.TurnTo(720, 0.8f);
        await hippo.JumpTo(counter, 620, 0.8f);
        board.Remove();
        (hippo.Turn, hippo.Aloft, hippo.IsOnItsFeet) = (0, 0, true);
        hippo.StayHere();                            // behind the counter, and all that stands on it
    }

    protected override void Advance(float seconds)
    {
        if (Load is { IsVisible: true, IsJumping: false } load) load.Position = Parent!.ToLocal(hippo.ToScene(0, Head)) + new Vector2(0, load.Scale.Y * load.Extent.Y);
    }
}
