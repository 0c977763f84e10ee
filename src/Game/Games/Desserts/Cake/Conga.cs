namespace Pipkin.Games.Desserts.Cake;

/// <summary>Party guests who dance in lines: whoever the child leads by the hand, the others follow, as far as the rim.</summary>
sealed class Conga : Thing
{
    const float Gap = 200, Step = 55, Beat = 130, Exit = -1400;
    static readonly Palette[] colours = [Palette.Pink, Palette.Teal, Palette.Butter, Palette.Sky, Palette.Red, Palette.Leaf];
    readonly CakeGame game;
    readonly Vessel into;
    readonly Dictionary<Portion, Vector2> places;
    readonly List<Task> pouring = [];
    Portion[] dancing = [];
    Vector2 led;
    float way;
    int beats;
    bool isStill;

    /// <param name="guests">All who may come, each where it will stand.</param>
    public Conga(CakeGame game, Panel panel, Vessel into, params Portion[] guests) : base(panel)
    {
        (this.game, this.into) = (game, into);
        places = guests.ToDictionary(static guest => guest, static guest => guest.Position);
        foreach (var (guest, colour) in guests.Zip(colours))
        {
            _ = new Hat(guest, Pictures.PartyHat.Recoloured(Palette.Pink, colour));
            guest.IsVisible = false;
        }
    }

    /// <summary>They dance in, and the child leads them to the rim by one of them, which leaps.</summary>
    public async Task Come(Portion[] line)
    {
        dancing = line;
        var coming = Task.WhenAll(line.Select(static guest => guest.Enter()));
        var leader = await OneOf(line).DroppedOn(into).Saying(Voices.PutItIn);
        await coming;
        await Leap(leader);
    }

    /// <summary>The next one leaps after it, and hangs in the air until the child has covered the frog's eyes. Then the last one can't get in fast enough.</summary>
    public async Task Sneak()
    {
        Thing[] others = [.. dancing, into];
        await Leap(Next, () => game.Catch(into.Place, others));
        await AllIn();
        await Leap(Next);
    }

    /// <summary>Whom the child has in its hand goes first.</summary>
    Portion Next => Array.Find(dancing, static guest => guest.IsOnTop) ?? dancing[0];

    /// <summary>The others leap by themselves.</summary>
    public async Task Follow()
    {
        while (dancing.Length > 0)
        {
            await After(0.5f);
            await Leap(Next);
        }
    }

    /// <summary>When the last of them has given what it brought.</summary>
    public Task AllIn() => Task.WhenAll(pouring);

    /// <param name="peep">Somebody has heard it, and looks. Until he has seen enough it hangs in the air, quite still, and nobody dances.</param>
    async Task Leap(Portion guest, Func<Task>? peep = null)
    {
        dancing = [.. Behind(guest)];
        guest.Home = (Parent!, places[guest] with { Y = Exit });         // and not across the hamster's face
        guest.IsOnTop = true;
        Alongside(guest.TurnTo(0, 0.2f));
        await guest.JumpTo(Parent!.ToLocal(into.Lip + new Vector2(-390, 90)), 130, 0.45f);
        if (peep is not null)
        {
            isStill = true;
            Alongside(guest.Shake(3, 1.3f));
            await peep();
            isStill = false;
        }
        guest.Children.OfType<Hat>().First().PopOff();
        guest.NameAloud();
        pouring.Add(guest.Give());
    }

    IEnumerable<Portion> Behind(Portion leader) =>
        dancing.Where(guest => guest != leader).OrderBy(guest => MathF.Abs(guest.Position.X - leader.Position.X));

    // Whoever isn't led sways on the table, and hops after the one before.
    protected override void Advance(float seconds)
    {
        if (isStill) return;
        var sway = 6 * MathF.Sin(7 * Scene.Clock.Now);
        if (Array.Find(dancing, static guest => guest.IsOnTop) is not { } leader)
        {
            foreach (var guest in dancing) (guest.Position, guest.Turn) = (Vector2.Lerp(guest.Position, places[guest], 1 - MathF.Exp(-8 * seconds)), sway);
            return;
        }
        Drum(leader);
        var ahead = leader.Position.X;
        foreach (var guest in Behind(leader).ToArray())
        {
            ahead += Math.Clamp(guest.Position.X - ahead, -Gap, Gap);
            (guest.Position, guest.Turn) = (new(ahead, places[guest].Y + 40 * MathF.Abs(MathF.Sin((ahead - places[guest].X) / Step))), sway);
        }
    }

    /// <summary>One, two, three, kick! As fast as the child leads them.</summary>
    void Drum(Portion leader)
    {
        way += MathF.Min(Beat, Vector2.Distance(led, leader.Position));
        led = leader.Position;
        if (way < Beat) return;
        way = 0;
        var isKick = ++beats % 4 == 0;
        Scene.Speaker.Play(isKick ? Effects.Drum : Effects.Castanet);
        if (!isKick) return;
        foreach (var guest in dancing) guest.Hop(60, 0.3f);
    }
}
