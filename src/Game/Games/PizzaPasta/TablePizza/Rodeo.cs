namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The bowl that the child has chosen has legs, too, and its own pizza is in it. Whoever is touched has a ride with a slice, and each ride is wilder.
/// </summary>
sealed class Rodeo : Vessel
{
    const float Beat = 0.17f;
    // Three quarters of it, and where they stand, crust up: one behind the others.
    static readonly (Vector2 Side, int X)[] stands = [(new(1, -1), 0), (new(-1, 1), -1), (new(1, 1), 1)];
    readonly Game game;
    readonly Foal foal;
    readonly Hideout hideout;
    readonly Thing[] quarters;
    readonly Stack<Thing> slices = [];
    int rides;

    public Rodeo(TablePizzaGame game) : base(game, game.Bowl, 0, -190, 560, order: 2)
    {
        (this.game, hideout, HasShadow) = (game, new(game), false);
        foal = new(this, Palette.Orange, new(190, 175), 230) { Position = new(0, 40) };
        quarters = [.. stands.Select(stand => game.Pie.Cut(Inside, stand.Side * PizzaPie.Wide / 4, new(PizzaPie.Wide / 2)))];
        Fill();
    }

    void Fill()
    {
        foreach (var (quarter, (side, x)) in quarters.Zip(stands))
        {
            quarter.PutOn(Inside, 118 * x, x == 0 ? 235 : 200);
            quarter.Turn = side.X * (90 - 45 * side.Y) - 34 * x;
            (quarter.Scale, quarter.Order, quarter.IsVisible) = (new(0.7f), Layers.Friends - (x == 0 ? 2 : 1), true);      // who rides sits before them
            slices.Push(quarter);
        }
    }

    /// <summary>One for each ride.</summary>
    public int Slices => slices.Count;

    public async Task Carry(Character friend)
    {
        rides++;
        var (home, size) = (friend.Position, friend.Scale);
        await hideout.Swallow(friend, 0.25f);
        friend.PutOn(Inside, 0, 0);
        friend.Scale = new(0.1f);
        friend.Cheer(2);
        await Sit(friend, 0.85f);
        Alongside(friend.Taste(slices.Pop()));
        await Buck(2 + rides / 2);
        await Sit(friend, 0.1f);
        await hideout.GiveBack(friend, home, size: size);
    }

    /// <summary>Once round the meadow, and it is full again.</summary>
    public async Task FetchMore()
    {
        const float away = 1500;
        var home = Position;
        Alongside(Buck(9));
        await MoveTo(away, home.Y, 4 * Beat, ease: Ease.In);
        Fill();
        Position = home with { X = -away };
        await MoveTo(home, 5 * Beat, ease: Ease.Out);
        Play(Effects.NoseTrumpet);
    }

    /// <summary>It doesn't keep still.</summary>
    Task Buck(int steps)
    {
        Play(Effects.Whee, speed: 0.9f + 0.1f * rides);
        Wobble(5 + 2 * rides, steps * Beat);
        return foal.Trot(steps, Beat, high: 30 + 15 * rides);
    }

    // On the same foot, however large somebody is.
    static async Task Sit(Character friend, float size)
    {
        const float seat = 20, foot = 212, seconds = 0.22f;
        friend.ScaleTo(size, seconds);
        await friend.MoveTo(0, seat + foot * size, seconds);
    }
}
