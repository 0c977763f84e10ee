namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Nobody has to bite it off: what lies on a saucer that is spun flies into both mouths.</summary>
sealed class Spinning : Tasting
{
    readonly Wheel wheel;
    readonly Tasting pizza;
    readonly Character[] friends;
    int thrown, swallowed;

    /// <summary>What happens as soon as it is empty.</summary>
    public required Func<Task> Emptied { private get; init; }

    public Spinning(Wheel wheel, Tasting pizza, Character[] friends)
    {
        (this.wheel, this.pizza, this.friends) = (wheel, pizza, friends);
        Alongside(Throw());
    }

    public override bool IsOver => pizza.IsOver && swallowed == thrown;

    /// <summary>Any touch is a push.</summary>
    public override Task Give(Character friend, Vector2? near)
    {
        wheel.Push();
        return Until(() => swallowed == thrown && (pizza.IsOver || !wheel.IsFast));
    }

    /// <summary>Half round it, and off it goes.</summary>
    public override async Task Shown(Thing hand)
    {
        const int steps = 8;
        const float radius = 270;
        for (var step = 0; step <= steps; step++)
        {
            var (y, x) = MathF.SinCos(MathF.PI * step / steps);
            if (step == 2) wheel.Push();
            await hand.MoveTo(wheel.Place + radius * new Vector2(x, y), step == 0 ? 0.25f : 0.09f, ease: Ease.Linear);
        }
    }

    async Task Throw()
    {
        while (!pizza.IsOver)
        {
            await Until(wheel.LetsGo);
            foreach (var friend in friends)
                if (pizza.Take(friend.Place) is { } piece) Alongside(Feed(friend, piece));
        }
        await Emptied();
    }

    async Task Feed(Character friend, Thing piece)
    {
        thrown++;
        await friend.Taste(piece);
        swallowed++;
    }
}
