namespace Pipkin.Games.Desserts.Cake;

/// <summary>Party guests who dance in lines: whoever the child leads by the hand, the others follow, over the rim and in.</summary>
sealed class Conga : Thing
{
    const float Gap = 200, Step = 55;
    static readonly Palette[] colours = [Palette.Pink, Palette.Teal, Palette.Butter, Palette.Sky, Palette.Red, Palette.Leaf];
    // Where they hang in the air while the frog looks, seen from above the rim.
    static readonly Vector2[] arch = [new(40, 80), new(-190, 50), new(-380, -70)];
    readonly CakeGame game;
    readonly Vessel into;
    readonly Dictionary<Portion, Vector2> places;
    readonly List<Task> pouring = [];
    Portion[] dancing = [];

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

    /// <summary>The next line is there while the last one still pours.</summary>
    public async Task Lead(params Portion[][] lines)
    {
        foreach (var line in lines)
        {
            dancing = line;
            var coming = Task.WhenAll(line.Select(static guest => guest.Enter()));
            var leader = await OneOf(line).DroppedOn(into).Saying(Voices.PutItIn);
            await coming;
            dancing = [];
            Portion[] row = [leader, .. Behind(leader, line)];
            foreach (var guest in row) guest.Home ??= (Parent!, places[guest]);
            await Leap(row);
            pouring.Add(Pour(row));
        }
    }

    /// <summary>When the last of them has given what it brought.</summary>
    public Task AllIn() => Task.WhenAll(pouring);

    static IEnumerable<Portion> Behind(Portion leader, Portion[] line) =>
        line.Where(guest => guest != leader).OrderBy(guest => MathF.Abs(guest.Position.X - leader.Position.X));

    /// <summary>The frog hears them, and they stand quite still, even in the air.</summary>
    async Task Leap(Portion[] row)
    {
        foreach (var (number, guest) in row.Index()) Alongside(guest.JumpTo(Parent!.ToLocal(into.Lip + arch[number]), 130, 0.45f, delay: 0.1f * number));
        await After(0.75f);
        foreach (var guest in row) Alongside(guest.Shake(3, 1.3f));
        await game.Peep(into.Place);
    }

    async Task Pour(Portion[] row)
    {
        const float pause = 0.6f;
        List<Task> giving = [];
        foreach (var guest in row)
        {
            guest.Children.OfType<Hat>().First().PopOff();
            guest.NameAloud();
            giving.Add(guest.Follow());
            await After(pause);
        }
        await Task.WhenAll(giving);
    }

    // Whoever isn't led stays on the table, and hops after the one before.
    protected override void Advance(float seconds)
    {
        if (Array.Find(dancing, static guest => guest.IsOnTop) is not { } leader)
        {
            foreach (var guest in dancing) guest.Position = Vector2.Lerp(guest.Position, places[guest], 1 - MathF.Exp(-8 * seconds));
            return;
        }
        var ahead = leader.Position.X;
        foreach (var guest in Behind(leader, dancing).ToArray())
        {
            ahead += Math.Clamp(guest.Position.X - ahead, -Gap, Gap);
            guest.Position = new(ahead, places[guest].Y + 40 * MathF.Abs(MathF.Sin((ahead - places[guest].X) / Step)));
        }
    }
}
