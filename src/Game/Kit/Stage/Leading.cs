namespace Pipkin.Kit;

/// <summary>The finger leads something over the treat, and friends get a bite wherever it has come far enough. A tap is a bite, too.</summary>
public abstract class Leading : Tasting
{
    Thing? guide;                                    // the hand that shows it
    Vector2? last;                                   // where the finger was
    float way;
    int given;
    bool isShown;                                    // what a bite is: the rest is for the child

    /// <summary>Where the hand leads it, to show how: places of the scene.</summary>
    protected abstract Vector2[] Way { get; }

    /// <summary>It follows to this place of the scene. True if somebody gets a bite there.</summary>
    protected abstract bool Lead(Vector2 finger);

    /// <summary>By the child, or by the hand that shows how.</summary>
    public bool IsLed => last is not null;
    /// <summary>How far the finger has come since it was followed last.</summary>
    protected Vector2 Moved { get; private set; }

    /// <summary>Whether it has gone so far again, wherever that was.</summary>
    protected bool HasGone(float far)
    {
        way += Moved.Length();
        if (way < far) return false;
        way = 0;
        return true;
    }

    /// <summary>How long the next bite waits at least.</summary>
    protected virtual float Pause => 0;
    /// <summary>Whether it still does.</summary>
    protected bool IsTooSoon { get; private set; }

    /// <summary>Nobody leads it just now.</summary>
    protected virtual void Rest() { }

    /// <summary>Whose turn it is.</summary>
    protected virtual Character Next(Game game) => given++ % 2 == 0 ? game.Pipkin : game.Guest;

    public override async Task Shown(Thing hand)
    {
        if (IsOver) return;                          // the last of it is still chewed
        var way = Way;
        await hand.MoveTo(way[0], 0.4f);
        guide = hand;
        await hand.MoveAlong(way, 1.3f);
        guide = null;
    }

    /// <summary>As long as there is something to eat.</summary>
    /// <param name="feed">Somebody gets a bite there.</param>
    internal async Task Follow(Game game, Func<Character, Vector2, Task> feed)
    {
        var (place, next) = (Vector2.Zero, 0f);
        while (true)
        {
            await Until(HasCome);
            if (IsOver)
            {
                LetGo();                             // whatever hangs on the finger
                return;
            }
            isShown |= guide is not null;
            next = game.Clock.Now + Pause;
            Alongside(feed(Next(game), place));
        }

        bool HasCome()
        {
            IsTooSoon = game.Clock.Now < next;
            if ((game.Loop.Pointer.Leads ?? guide?.Place) is { } finger)
            {
                (Moved, last) = (finger - (last ?? finger), finger);
                return IsOver || Lead(place = finger) && !(guide is not null && isShown);
            }
            LetGo();
            return false;
        }

        void LetGo()
        {
            Rest();
            last = null;
        }
    }
}
