namespace Pipkin.Engine;

/// <summary>The words in which stages are written.</summary>
public static class Script
{
    /// <summary>One of these, looked up whenever it matters. The good move is what hint hand and machine child take.</summary>
    public static Choice<T> OneOf<T>(IEnumerable<T> things, T? goodMove = null) where T : Thing => new(things, goodMove);
    /// <summary>The first of these that is answered closes the others.</summary>
    public static Invitation<T> Any<T>(params Invitation<T>[] parts) => new Any<T>(parts);

    /// <summary>All of these, in the child's own order. What happens with one goes on while the child takes the next.</summary>
    /// <param name="invite">Told which are left.</param>
    /// <param name="inTurn">Where there is room for but one, the next waits until that is done.</param>
    public static Task Each<T>(IEnumerable<T> things, Func<IReadOnlyList<T>, Invitation<T>> invite, Func<T, Task> then, bool inTurn = false) where T : Thing =>
        Each(things, invite, static thing => thing, then, inTurn);

    /// <summary>The same where the child also says for whom each of them is.</summary>
    public static Task Each<T, TOther>(IEnumerable<T> things, Func<IReadOnlyList<T>, Invitation<(T, TOther)>> invite, Func<T, TOther, Task> then) where T : Thing =>
        Each(things, invite, static pair => pair.Item1, pair => then(pair.Item1, pair.Item2), inTurn: false);

    static async Task Each<T, TAnswer>(IEnumerable<T> things, Func<IReadOnlyList<T>, Invitation<TAnswer>> invite, Func<TAnswer, T> thing, Func<TAnswer, Task> then, bool inTurn)
    {
        var (left, taken, done) = (things.ToList(), 0, 0);
        while (left.Count > 0)
        {
            var answer = await invite(left);
            left.Remove(thing(answer));
            Alongside(Do(answer, taken++));
        }
        await Until(() => done == taken);

        async Task Do(TAnswer answer, int before)
        {
            if (inTurn) await Until(() => done == before);
            await then(answer);
            done++;
        }
    }

    /// <param name="then">Begins what goes on, even after all are taken.</param>
    public static Task Each<T>(IEnumerable<T> things, Func<IReadOnlyList<T>, Invitation<T>> invite, Action<T> then) where T : Thing =>
        Each(things, invite, thing =>
        {
            then(thing);
            return Task.CompletedTask;
        });

    /// <summary>Begins this with each of them, one shortly after the other.</summary>
    public static async Task InARow<T>(IEnumerable<T> things, float apart, Action<T> begin)
    {
        foreach (var thing in things)
        {
            begin(thing);
            await After(apart);
        }
    }

    /// <summary>The same, until the last of them is done, too.</summary>
    public static async Task InARow<T>(IEnumerable<T> things, float apart, Func<T, Task> begin)
    {
        var last = Task.CompletedTask;
        await InARow(things, apart, thing => Alongside(last = begin(thing)));
        await last;
    }

    public static Moment Until(Func<bool> holds) => new Condition(holds);
    public static Moment After(float seconds)
    {
        var clock = Stage.Current.Scene.Clock;
        var then = clock.Now + seconds;
        return new Condition(() => clock.Now >= then);
    }
    /// <summary>Begins what the script doesn't wait for.</summary>
    public static void Alongside(Task script) => Stage.Current.Alongside(script);
    /// <summary>Keeps an invitation open beside the script, again after each handler.</summary>
    public static Standing Allow<T>(Invitation<T> invitation, Func<T, Task> handler) => Stage.Current.Allow(invitation, handler);
    public static Standing Allow<T>(Invitation<T> invitation, Func<Task> handler) => Stage.Current.Allow(invitation, _ => handler());
    public static Standing Allow<T>(Invitation<T> invitation, Action handler) => Allow(invitation, _ => handler());
    public static Standing Allow<T>(Invitation<T> invitation, Action<T> handler) =>
        Stage.Current.Allow(invitation, taken => { handler(taken); return Task.CompletedTask; });
    /// <summary>Closes all that `Allow` keeps open but the way out, and waits for the handlers under way.</summary>
    public static Task CloseOffers() => Stage.Current.CloseOffers();
}
