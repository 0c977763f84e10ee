namespace Pipkin.Games.Desserts.Cake;

/// <summary>Party guests who dance in a line: whoever the child leads by the hand, the others follow, as far as the rim.</summary>
sealed class Conga : Thing
{
    const float Flight = 0.4f;                       // into the box, seconds
    const float Gap = 170, Step = 55, Beat = 130, Exit = -1400;
    static readonly Palette[] colours = [Palette.Teal, Palette.Butter, Palette.Sky, Palette.Red, Palette.Leaf];
    readonly CakeGame game;
    readonly Vessel into;
    readonly Dictionary<Portion, Vector2> places;
    readonly List<Portion> dancing;
    Vector2 led;
    float way;
    int beats, leaps;

    /// <param name="guests">All who come, each where it will stand.</param>
    public Conga(CakeGame game, Panel panel, Vessel into, params Portion[] guests) : base(panel)
    {
        (this.game, this.into, dancing) = (game, into, [.. guests]);
        places = guests.ToDictionary(static guest => guest, static guest => guest.Position);
        foreach (var (guest, colour) in guests.Zip(colours))
        {
            _ = new Hat(guest, Pictures.PartyHat.Recoloured(Palette.Pink, colour));
            guest.IsVisible = false;
        }
    }

    /// <summary>Somebody has leapt in, so many before it: how does that sound?</summary>
    public Action<int>? Heard { get; init; }

    /// <summary>They dance in, and whoever the child leads to the rim leaps, while it already leads the next one.</summary>
    public async Task Come()
    {
        foreach (var guest in dancing) Alongside(guest.Enter());
        var loose = new Thing[] { game.Blindfold, game.Guest }.Where(_ => dancing.Count > 0);
        using (Allow(OneOf(loose).Pressed().TakesBack(), game.Blindfold.SnapUp))
            await Each(dancing, left => OneOf(left).DroppedOn(into).Saying(left[0].Kind.Name), Leap);
    }

    /// <summary>Each leap loosens the blindfold. At the last one it falls, until the child has pulled it up again.</summary>
    async Task Leap(Portion guest)
    {
        dancing.Remove(guest);
        guest.Children.OfType<Hat>().First().PopOff();
        Alongside(guest.Somersault(height: 70 + 80 * leaps, Flight));
        Alongside(Land(++leaps));
        Heard?.Invoke(leaps - 1);
        if (dancing.Count == 0) await game.Catch(into.Place, [into]);
        else game.Blindfold.Loosen();
    }

    /// <summary>Each leaps higher than the one before, and who still dances is thrown up by that.</summary>
    async Task Land(int number)
    {
        await After(Flight);
        Play(Effects.Drum, speed: 1.3f - 0.1f * number);
        into.Squash(0.05f * number);
        game.Celebration.Burst(into.Place, 6 * number);
        foreach (var guest in dancing) guest.Hop(40 * number, 0.4f);
    }

    // Whoever isn't led sways on the table, and hops after the one before.
    protected override void Advance(float seconds)
    {
        var sway = 6 * MathF.Sin(7 * Scene.Clock.Now);
        if (dancing.Find(static guest => guest.IsOnTop) is not { } leader)
        {
            foreach (var guest in dancing) (guest.Position, guest.Turn) = (Vector2.Lerp(guest.Position, places[guest], Ease.Follow(8 * seconds)), sway);
            return;
        }
        Drum(leader);
        var ahead = leader.Position.X;
        foreach (var guest in Behind(leader))
        {
            ahead += Math.Clamp(guest.Position.X - ahead, -Gap, Gap);
            (guest.Position, guest.Turn) = (new(ahead, places[guest].Y + 40 * MathF.Abs(MathF.Sin((ahead - places[guest].X) / Step))), sway);
        }
    }

    IEnumerable<Portion> Behind(Portion leader) => dancing.Where(guest => guest != leader).OrderBy(guest => MathF.Abs(guest.Position.X - leader.Position.X));

    /// <summary>One, two, three, kick! As fast as the child leads them.</summary>
    void Drum(Portion leader)
    {
        way += MathF.Min(Beat, Vector2.Distance(led, leader.Position));
        led = leader.Position;
        if (way < Beat) return;
        way = 0;
        var isKick = ++beats % 4 == 0;
        Play(isKick ? Effects.Drum : Effects.Castanet);
        if (!isKick) return;
        foreach (var guest in dancing) guest.Hop(60, 0.3f);
    }
}
