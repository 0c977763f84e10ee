namespace Pipkin.Games.Desserts.Cake;

/// <summary>Party guests who dance in lines: whoever the child leads by the hand, the others follow, over the rim and in.</summary>
sealed class Conga : Thing
{
    const float Gap = 200, Step = 55;
    static readonly Palette[] colours = [Palette.Pink, Palette.Teal, Palette.Butter, Palette.Sky, Palette.Red, Palette.Leaf];
    readonly CakeGame game;
    readonly Vessel into;
    readonly Dictionary<Portion, Vector2> places;
    readonly List<Task> pouring = [];
    Portion[] dancing = [], row = [];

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

    /// <summary>They dance in, and the child leads them to the rim by one of them. Until then another may take somebody's place in the line.</summary>
    public async Task Come(Portion[] line)
    {
        dancing = line;
        var coming = Task.WhenAll(line.Select(static guest => guest.Enter()));
        var leader = await OneOf(line).DroppedOn(into).Saying(Voices.PutItIn);
        await coming;
        dancing = [];
        row = [leader, .. Behind(leader, line)];
    }

    /// <summary>One after the other leaps over the rim. The frog hears the second one, and it hangs in the air, quite still.</summary>
    public async Task GoIn()
    {
        foreach (var (number, guest) in row.Index())
        {
            if (number > 1) await After(0.7f);
            guest.Home ??= (Parent!, places[guest]);
            guest.IsOnTop = true;
            await guest.JumpTo(Parent!.ToLocal(into.Lip + new Vector2(-230, 60)), 130, 0.45f);
            if (number == 1)
            {
                Alongside(guest.Shake(3, 1.3f));
                await game.Peep(into.Place);
            }
            guest.Children.OfType<Hat>().First().PopOff();
            guest.NameAloud();
            pouring.Add(guest.Follow());
        }
    }

    /// <summary>When the last of them has given what it brought.</summary>
    public Task AllIn() => Task.WhenAll(pouring);

    static IEnumerable<Portion> Behind(Portion leader, Portion[] line) =>
        line.Where(guest => guest != leader).OrderBy(guest => MathF.Abs(guest.Position.X - leader.Position.X));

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
