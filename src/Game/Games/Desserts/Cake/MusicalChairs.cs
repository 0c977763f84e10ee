namespace Pipkin.Games.Desserts.Cake;

/// <summary>Musical chairs round a pot: at a touch the band stops, and who was touched, or else is nearest, may plump in.</summary>
sealed class MusicalChairs(CakeGame game, Thing panel) : Thing(panel)
{
    const float Foot = -335, Pace = 0.75f, Haste = 0.5f, Far = -1700;
    static readonly Vector2 round = new(550, 120);
    readonly List<Portion> guests = [];
    readonly Dictionary<Portion, float> angles = [];
    float dance, coming = Far;
    int shows;                                       // for which everybody stands still
    bool isKnown;

    /// <summary>Whether somebody still has no seat.</summary>
    public bool GoesOn => guests.Count > 0;

    /// <summary>All of these dance in.</summary>
    public void Begin(IEnumerable<Portion> all)
    {
        foreach (var guest in all)
        {
            (guest.IsVisible, angles[guest]) = (true, guests.Count);
            guests.Add(guest);
        }
    }

    /// <summary>Wherever the child touches, the band stops.</summary>
    /// <param name="wanted">Who should be touched, if all the same to the child.</param>
    public async Task<Portion> Stop(IEnumerable<Portion> wanted, Vessel pot, Sound words)
    {
        var anywhere = OneOf<Thing>([.. guests, pot, game]).Pressed().TakesBack();
        var touched = await Any(OneOf<Thing>(guests.Intersect(wanted).OrderBy(Way)).Pressed(), anywhere).Saying(words).ShownAtOnce(!isKnown);
        isKnown = true;
        game.Play(Effects.Cymbal);
        return touched as Portion ?? guests.MinBy(static guest => Vector2.Distance(guest.Place, guest.Scene.Loop.Pointer.Place))!;
    }

    /// <summary>Everybody freezes as long as this lasts, without any music. Who is touched meanwhile may sit down all the same.</summary>
    public async Task Freeze(Func<Task> show)
    {
        shows++;
        await game.ListenTo(show);
        shows--;
    }

    public Task SitDown(Portion guest)
    {
        guests.Remove(guest);
        return guest.Plunge(160, 0.45f, turns: 0, bounce: 500);
    }

    /// <summary>There is no chair for them.</summary>
    public void SendAway(IEnumerable<Portion> losers)
    {
        foreach (var guest in losers)
            if (guests.Remove(guest)) guest.Leave();
    }

    /// <summary>How far it has come from where it can be seen best: from there on it passes in front.</summary>
    float Way(Portion guest) => (angles[guest] + Pace * dance + MathF.PI) % MathF.Tau;

    // Behind the pot and before it, at equal distances, however many are left. Behind it they hurry.
    protected override void Advance(float seconds)
    {
        if (shows > 0) return;
        dance += seconds;
        coming *= MathF.Exp(-3 * seconds);
        for (var number = 0; number < guests.Count; number++)
        {
            var guest = guests[number];
            angles[guest] = float.Lerp(angles[guest], 2 * MathF.PI * number / guests.Count, Ease.Follow(3 * seconds));
            var way = angles[guest] + Pace * dance;
            var (sin, cos) = MathF.SinCos(way - Haste * MathF.Cos(way));
            guest.Order = sin > 0 ? 0 : 3;
            guest.Position = new(coming + round.X * cos, Foot + guest.Extent.Y + round.Y * sin + 30 * MathF.Abs(MathF.Sin(5 * dance + number)));
            guest.Turn = 7 * MathF.Sin(5 * dance + number);
        }
    }
}
