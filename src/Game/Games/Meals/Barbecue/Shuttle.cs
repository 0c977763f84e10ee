namespace Pipkin.Games.Meals.Barbecue;

/// <summary>A shuttlecock flies from racket to racket over the table, and each time with something else in it, until the child smashes it down.</summary>
sealed class Shuttle : Thing
{
    const float Wide = 230, Room = 145, Above = 55, High = 40, Low = -75, Seconds = 1.3f, Pause = 0.35f;
    readonly Bat[] players;
    readonly (Picture Picture, float Width)[] loads;
    readonly HashSet<int> wrapped;
    readonly Image good;
    Present? present;
    float part;
    int strokes;

    /// <param name="locked">So many of the last ones are presents until somebody smashes them.</param>
    public Shuttle(Panel panel, Bat[] players, Picture[] goods, int locked) : base(panel, order: Layers.Controls - 2)
    {
        (this.players, IsVisible) = (players, false);
        loads = [.. goods.Select(static picture => (picture, picture.WidthIn(Room)))];
        wrapped = [.. Enumerable.Range(goods.Length - locked, locked)];
        good = new(this, goods[0], 0, Above, order: 1);
        _ = new Image(this, Pictures.Shuttlecock, width: Wide);
        Carry(0);
    }

    /// <summary>What is in it.</summary>
    public int Load { get; private set; }
    public override Vector2 Extent => new(Wide / 2);

    /// <summary>Down with it. The next one is served at once.</summary>
    /// <returns>From where what was in it falls.</returns>
    public Vector2 Smash()
    {
        var from = good.Place;
        players.MinBy(player => Vector2.Distance(player.Strings, from))!.Hit(6);
        if (wrapped.Remove(Load) && present is { } opened)
        {
            opened.PutOn(Parent!);
            Alongside(opened.Open());
            present = null;
        }
        Alongside(Serve());
        return from;
    }

    public async Task Serve()
    {
        var next = strokes > 0 ? Load + 1 : 0;
        (IsVisible, part) = (false, 0);
        strokes++;
        await After(Pause);
        Carry(next % loads.Length);
        IsVisible = true;
    }

    void Carry(int load)
    {
        Load = load;
        (good.Picture, good.Width) = loads[load];
        present?.Remove();
        present = wrapped.Contains(load) ? new(this, 0, Above, Room) : null;
    }

    // However clumsy the finger is.
    protected override bool Shows(Vector2 local, float margin) => local.Length() < 0.8f * Wide + margin;

    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        part += seconds / Seconds;
        if (part >= 1)
        {
            part = 0;
            players[++strokes % 2].Hit(strokes % 4);
            if (strokes % 2 == 0) Carry((Load + 1) % loads.Length);
        }
        var (from, to) = (players[strokes % 2].Strings, players[(strokes + 1) % 2].Strings);
        Position = Parent!.ToLocal(Vector2.Lerp(from, to, part)) + new Vector2(0, Low + 4 * High * part * (1 - part));
        Turn = MathF.Sign(to.X - from.X) * 30 * (1 - 2 * part);
    }
}
