namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// An organ as wide as the room. In two of its pipes sit friends, and in the others cupcakes. A finger that runs along them plays them like keys, and each blows
/// whoever sits in it up, or a friend, who gets the cake. Its paper hops into the pipe that is free now, and the hot air bakes another.
/// </summary>
sealed class GreatOrgan : Leading
{
    const int Bites = 8;
    const float Step = 372, Wide = 360, Rider = 0.9f, Up = 118, Gone = -330, Cake = 1.5f;
    readonly float[] heights = [-110, -235, -70, -235, -110];
    static readonly int[] colours = [0, 2, 3, 5, 6];
    readonly CupcakeGame game;
    readonly Pipe[] pipes;
    readonly HashSet<Character> busy = [];
    Pipe? played;
    int bites;

    public GreatOrgan(CupcakeGame game)
    {
        this.game = game;
        Front = new(game, order: 2) { IsFixed = true, IsVisible = false };
        pipes = [.. heights.Select((height, i) => new Pipe(Front, (i - 2) * Step, height, Cup.Colours[colours[i]], i))];
        _ = new Image(Front, Pictures.GreatKeys, 0, -476, 1920, order: 9) { IsFixed = true, LetsPressesThrough = true };
    }

    public Thing Front { get; }
    public override bool IsOver => bites >= Bites;
    protected override Vector2[] Way => [.. pipes.Select(static pipe => pipe.ToScene(0, Pipe.Seat))];

    /// <summary>There is room for three of them, between two friends.</summary>
    public void Load(Cup[] choir)
    {
        foreach (var (cup, pipe) in choir.Zip([pipes[0], pipes[2], pipes[4]]))
        {
            pipe.Holds = cup;
            cup.PutOn(pipe, 0, Pipe.Seat);
            (cup.Order, cup.Scale, cup.Turn) = (Pipe.Before, new(Cake), 0);
        }
        foreach (var cup in choir.Skip(3)) cup.IsVisible = false;
    }

    public async Task TakeOn(Character friend, int number)
    {
        var pipe = pipes[1 + 2 * number];
        pipe.Holds = friend;
        await friend.GetOn(pipe, new(0, Up), Rider, Pipe.Inside);
        pipe.Blow();
    }

    public override Vector2 Nearest(Vector2 place) => pipes.Where(static pipe => pipe.Holds is Cup).MinBy(pipe => MathF.Abs(pipe.Place.X - place.X))?.Holds!.Place ?? place;

    protected override Character Next(Game game) => busy.Contains(game.Guest) ? game.Pipkin : busy.Contains(game.Pipkin) ? game.Guest : base.Next(game);
    protected override void Rest() => played = null;

    /// <summary>Whatever it runs over sounds and hops, and as soon as somebody has his mouth free, he is blown up there.</summary>
    protected override bool Lead(Vector2 finger)
    {
        var pipe = pipes.MinBy(pipe => MathF.Abs(pipe.Place.X - finger.X))!;
        if (pipe == played) return false;
        played = pipe;
        if (pipe.Holds is Cup && busy.Count < 2) return true;
        pipe.Blow();
        pipe.Holds?.Hop(110);
        return false;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        bites++;
        await Until(() => busy.Add(friend));
        await Until(() => Array.Exists(pipes, static pipe => pipe.Holds is Cup));
        var old = pipes.First(pipe => pipe.Holds == friend);
        var pipe = pipes.Where(static pipe => pipe.Holds is Cup).MinBy(pipe => MathF.Abs(pipe.Place.X - (near ?? friend.Place).X))!;
        var cup = (Cup)pipe.Holds!;
        (pipe.Holds, old.Holds) = (friend, null);
        pipe.Blow();
        cup.PutOn(Front);
        var cake = cup.Unwrap();
        Image[] worn = [.. cake.Children.OfType<Image>()];
        cake.PutOn(Front);
        cake.Order = cup.Order = Pipe.Before;
        cake.JumpTo(cake.Position + new Vector2(0, 150), 60, 0.4f);
        Alongside(Refill(cup, old, worn));
        await friend.MoveTo(0, Gone, 0.12f);
        friend.PutOn(pipe, 0, Gone);
        await friend.MoveTo(0, Up, 0.25f, ease: Ease.Back);
        busy.Remove(friend);
        await friend.Taste(cake);
    }

    async Task Refill(Cup cup, Pipe pipe, Image[] worn)
    {
        await cup.JumpTo(pipe.Position + new Vector2(0, Pipe.Seat), 260, 0.5f);
        cup.PutOn(pipe, 0, Pipe.Seat);
        cup.Order = Pipe.Before;
        pipe.Blow();
        cup.Wear(worn);
        await cup.Bake(game.Flavour, 0.3f);
        pipe.Holds = cup;
    }

    /// <summary>All pipes at once blow whoever sits in them up under the roof, and there they sing, up and down, each with a cupcake for a hat.</summary>
    public async Task PlayAll(Cup[] hats)
    {
        foreach (var pipe in pipes) pipe.Blow();
        await InARow(new[] { game.Pipkin, game.Guest }.Zip(hats), 0.2f, async pair =>
        {
            var (friend, cup) = pair;
            cup.PutOn(friend, 0, 700);
            (cup.IsVisible, cup.Order, cup.Scale, cup.Turn) = (true, 5, new(1.25f), 0);
            await cup.MoveTo(0, friend.Extent.Y + (friend == game.Pipkin ? 12 : -32), 0.4f, ease: Ease.In);        // his wig is high
            cup.Ring();
            friend.Squash();
        });
        await After(0.4f);
        Alongside(PlayOn());
    }

    /// <summary>Only the outer pipes stay, and there the friends sit now, with their hats. All other cups are gone.</summary>
    public void MakeRoom(Character[] friends)
    {
        const float sunk = -1000, seconds = 0.5f;
        foreach (var cup in Front.AllVisible().OfType<Cup>().Where(static cup => cup.Parent is not Character).ToArray()) cup.ScaleTo(0, 0.2f);
        foreach (var (friend, pipe) in friends.Zip([pipes[0], pipes[^1]]))
        {
            friend.PutOn(pipe);
            friend.JumpTo(new(0, Up), 200, seconds);
        }
        for (var i = 1; i < pipes.Length - 1; i++) pipes[i].MoveTo(pipes[i].Position.X, heights[i] = sunk, seconds, ease: Ease.In);
    }

    async Task PlayOn()
    {
        const float beat = 0.42f;
        Cup[] singers = [.. Front.AllVisible().OfType<Cup>()];
        int[] tune = [.. Melody.Verses.SelectMany(static verse => verse)];
        for (var i = 0; i < 6 * tune.Length; i++)
        {
            for (var pipe = 0; pipe < pipes.Length; pipe++) pipes[pipe].MoveTo(pipes[pipe].Position.X, heights[pipe] + ((pipe + i) % 2 == 0 ? 40 : -30), beat, ease: Ease.InOut);
            Alongside(singers[i % singers.Length].Sing(beat, tune[i % tune.Length]));
            await After(beat);
        }
    }

    /// <summary>Open above, and whatever sits in it can sink out of sight.</summary>
    sealed class Pipe : Thing
    {
        public const int Inside = 1, Before = 4;
        public const float Seat = 98;
        const float Top = 358;                       // from its middle to its mouth
        readonly Particles steam;
        readonly int note;

        public Pipe(Thing organ, float x, float y, Palette colour, int note) : base(organ, x, y, order: note % 2 == 0 ? 1 : 2)
        {
            this.note = note;
            _ = new Image(this, Pictures.GreatPipeBack.Recoloured(Palette.Pink, colour), 0, -Top, Wide);
            _ = new Image(this, Pictures.GreatPipeFront.Recoloured(Palette.Pink, colour), 0, -Top, Wide, order: 3);
            steam = new(this, Sprays.Steam with { Width = (60, 130), Area = new(110, 10) });                // behind whoever sits there
        }

        public Thing? Holds { get; set; }

        public void Blow()
        {
            Scene.PlayNote(Effects.Organ, 2 * note);
            steam.Burst(9);
            this.Squash(0.04f, 0.3f);
        }
    }
}
