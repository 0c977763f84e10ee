namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>The friends behind the table: all that flies bounces off their heads. They can't take their eyes off the jelly when it has taken them off.</summary>
sealed class Audience : Thing
{
    const float Wide = 275, High = Wide * 658 / 452, Edge = -90, Bench = 225, Middle = 110;
    /// <summary>Two stand on a bench, as long as there is no room in the middle.</summary>
    static readonly (Twin Twin, Faces Faces, float X, float Y)[] seats =
    [
        (Twin.Elephant, Faces.Elephant, -370, 0), (Twin.Lion, Faces.Lion, 370, 0), (Twin.Penguin, Faces.Penguin, -605, 0), (Twin.Cat, Faces.Cat, 605, 0),
        (Twin.Frog, Faces.Frog, -487, Bench), (Twin.Giraffe, Faces.Giraffe, 487, Bench - 45), (Twin.Fox, Faces.Fox, -840, 0),
    ];
    const float Highest = 135, Flight = 0.7f, Above = 400;         // Above: when they are hurled
    static readonly Palette[] colours = [Palette.Berry, Palette.Honey, Palette.Leaf, Palette.Sky, Palette.Plum, Palette.Orange, Palette.Pink];
    readonly Dictionary<Twin, Character> friends = [];
    readonly Dictionary<Character, float> hurled = [];       // for how long

    public Audience(Game game) : base(game, 0, JellyGame.Outlook.Back - Tabletop.Back, Layers.Friends)
    {
        foreach (var (twin, faces, x, y) in seats.Reverse())
            friends[twin] = new(this, faces, x, y + Edge + High / 2 - faces.Neck * Wide, Wide, order: y > 0 ? -1 : 0) { IsVisible = false };
    }

    /// <summary>High over what they bounce on: up and down they go, each in its own time, and on a small jelly of its own.</summary>
    public bool Bounces
    {
        get;
        set
        {
            field = value;
            if (!value) return;
            foreach (var (twin, _, x, y) in seats) if (y > 0) friends[twin].MoveTo(MathF.Sign(x) * Middle, Edge + High / 2, 0.4f);         // from now on there is room for all
            foreach (var (i, friend) in Children.OfType<Character>().ToArray().Index())
                if (!friend.Children.OfType<Raft>().Any()) _ = new Raft(friend, Sweets.JellyDomeRed.Recoloured(Palette.Berry, colours[i % colours.Length]), -212, 265);
        }
    }

    /// <summary>Somebody flies up, out of all heads, and comes down again. Each of them has a note of his own.</summary>
    public async Task Hurl(Character friend)
    {
        if (!hurled.TryAdd(friend, 0)) return;
        var note = Children.OfType<Character>().Count(other => other.Position.X < friend.Position.X);
        ((Game)Scene).PlayNote(Effects.Boing, note);
        friend.OpenMouth(Flight + 0.2f);
        await Until(() => !hurled.ContainsKey(friend));
        Play(Effects.ButterPlop, 0.7f);
    }

    public bool IsUp(Character friend) => hurled.ContainsKey(friend);

    /// <summary>It is looked at from so near that only some of them have room, and these are giants. Nobody stands on the bench then: his head would be cut off.</summary>
    public void Stand(float back, float size)
    {
        foreach (var (twin, _, _, y) in seats) if (y > 0) friends[twin].FadeTo(size > 1 ? 0 : 1, 0.3f);
        ScaleTo(size, 0.5f, ease: Ease.InOut);
        MoveTo(0, back - 36 - size * Edge, 0.5f, ease: Ease.InOut);
    }

    public Character[] Friends => [.. friends.Values];

    public Twin TwinOf(Character friend) => friends.FirstOrDefault(seat => seat.Value == friend).Key ?? Twin.Pipkin;

    /// <summary>Pipkin dives under the table and comes up again in the last seat, as small as the others.</summary>
    public async Task Seat(Character pipkin)
    {
        pipkin.PutOn(this);
        pipkin.ScaleTo(new Vector2(1, 0.05f), 0.2f, ease: Ease.In);
        await pipkin.MoveTo(pipkin.Position.X, Edge, 0.2f, ease: Ease.In);
        (pipkin.Scale, pipkin.Position) = (new(Wide / (2 * pipkin.Extent.X)), new(840, Edge + High / 2));
        await PopUp(pipkin);
    }

    /// <summary>What comes flying bounces from head to head towards the middle, and each head is another note.</summary>
    /// <param name="leaves">What remains lying on them.</param>
    public async Task Bounce(Thing ball, Picture? leaves)
    {
        const float high = 120, seconds = 0.15f;
        var side = ball.Place.X < 0 ? -1 : 1;
        ball.IsOnTop = true;
        ball.ScaleTo(0.6f, 0.3f);
        foreach (var (note, friend) in Children.OfType<Character>().Where(friend => friend.IsVisible && side * friend.Position.X > 0)
            .OrderByDescending(friend => side * friend.Position.X).ToArray().Index())
        {
            var head = friend.ToScene(0, 0.72f * friend.Extent.Y);
            await ball.JumpTo(ball.Parent!.ToLocal(head + new Vector2(0, 0.55f * ball.Extent.Y)), high, seconds, turn: -side * 30 * (note % 2 * 2 - 1));
            ((Game)Scene).PlayNote(Effects.Boing, 2 * note);
            friend.Duck();
            friend.Cheer(0.7f);
            if (leaves is not null) Alongside(Wear(friend, leaves));
        }
    }

    async Task Wear(Character friend, Picture heap)
    {
        var hat = new Image(friend, heap, 0, 0.72f * friend.Extent.Y, 150, order: 6) { LetsPressesThrough = true };
        await hat.PopUp();
        await After(1.6f);
        friend.ShakeHead();
        await hat.HopOff();
    }

    /// <summary>What trembles there runs through them all, from the left to the right.</summary>
    public void HopInARow()
    {
        const float apart = 0.07f;
        var row = Children.OfType<Character>().Where(static friend => friend.IsVisible).OrderBy(static friend => friend.Position.X);
        foreach (var (i, friend) in row.Index()) Alongside(Hop(friend, apart * i));

        static async Task Hop(Character friend, float delay)
        {
            await After(delay);
            friend.Hop(55);
        }
    }

    /// <summary>Whoever hasn't come yet comes too.</summary>
    public Task Gather() => InARow(Friends.Where(static friend => !friend.IsVisible), 0.12f, PopUp);

    /// <summary>Who is that? Me?</summary>
    public async Task See(Twin twin, Vector2 jelly)
    {
        if (!friends.TryGetValue(twin, out var friend)) return;
        friend.Stares = jelly;
        if (!friend.IsVisible) await PopUp(friend);
        friend.OpenMouth(0.9f);
        await friend.Jump();
        friend.Cheer();
    }

    /// <summary>It trembles in somebody's place, and then he is back.</summary>
    public async Task BecomeJelly(Character friend, Palette colour, float delay)
    {
        await After(delay);
        var seat = new Thing(this, friend.Position.X, friend.Position.Y - High / 2, friend.Order) { Scale = new(0.6f) };
        var jelly = new Jelly(seat, 0, 0, TwinOf(friend));
        jelly.Set(colour);
        jelly.Rise();
        friend.IsVisible = false;
        await After(1.8f);
        seat.Remove();
        await PopUp(friend);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Character friend) continue;
            if (hurled.TryGetValue(friend, out var time))
            {
                if (time >= Flight) hurled.Remove(friend);
                else hurled[friend] = time + seconds;
            }
            var flown = MathF.Min(1, time / Flight);
            var jump = flown > 0 ? Above * 4 * flown * (1 - flown) : Bounces ? Highest * MathF.Abs(MathF.Sin(3.4f * Scene.Clock.Now + 0.011f * friend.Position.X)) : 0;
            for (var part = 0; part < friend.Children.Count; part++)
                if (friend.Children[part] is Raft jelly) jelly.Level = float.Lerp(jelly.Level, jump, Ease.Follow(14 * seconds));
        }
    }

    static async Task PopUp(Character friend)
    {
        var (place, size) = (friend.Position, friend.Scale);
        (friend.IsVisible, friend.Scale, friend.Position) = (true, size * new Vector2(1, 0.05f), new(place.X, Edge));
        friend.Play(Effects.Pop);
        friend.ScaleTo(size, 0.35f, ease: Ease.Back);
        await friend.MoveTo(place, 0.35f, ease: Ease.Back);
    }
}
