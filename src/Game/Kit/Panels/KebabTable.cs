namespace Pipkin.Kit;

/// <summary>Five kebabs go from their plate into the pan, and back.</summary>
public class KebabTable : Panel
{
    static readonly (float X, float Y)[] onPlate = [(-118, 56), (118, 56), (-128, 16), (128, 16), (0, -22)];
    readonly Food[] kebabs;
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Portion oil;
    readonly Turner turner;

    /// <param name="kebabs">As `Lay` has laid them on the dish.</param>
    public KebabTable(Game game, Food[] kebabs) : base(game)
    {
        this.kebabs = kebabs;
        stove = new(this, -330, -240);
        pan = new(stove);
        oil = new(this, Ingredient.Oil, pan, 420, -260);
        turner = new(this, 90, -350);
        ComeLater(stove, oil, turner);
    }

    /// <summary>The stove is turned off before the kebabs come out, and not after that.</summary>
    public bool CoolsFirst { get; init; }

    /// <summary>What else happens when the first kebab goes into the pan, and when the first comes back.</summary>
    public Func<Task> Filling { get; init; } = static () => Task.CompletedTask;
    public Func<Task> Emptying { get; init; } = static () => Task.CompletedTask;

    /// <summary>What else happens here.</summary>
    protected virtual Task Meanwhile() => Task.CompletedTask;

    public static Food[] Lay(Item plate) =>
        [.. onPlate.Select(place => new Food(plate, Mains.KebabRoll, place.X, place.Y, 260, order: 2))];

    protected override async Task Steps()
    {
        Stand(pipkin: 410, guest: 750);
        Alongside(Game.Guest.Enter());
        Alongside(Meanwhile());
        await Enter(stove, oil);
        await stove.HeatsUp(oil);
        pan.IsHot = true;
        await Fetch(580, -290, scale: 0.75f);
        Alongside(Filling());
        await new Places(pan.Bottom, (-75, 48), (75, 42), (-95, 4), (90, -2), (-5, -34)).Take(kebabs, Voices.Kebab, pan, scale: 0.85f);
        foreach (var kebab in kebabs) kebab.Looks = [Mains.KebabRollFried];
        Alongside(Dish.PopUpAnew());                 // a clean plate
        await pan.Cook(kebabs);
        if (CoolsFirst) await stove.TurnedOff();
        await TakeOut([.. kebabs.Reverse().Zip(onPlate)]);
        if (!CoolsFirst) await stove.TurnedOff();
        stove.Leave();
        Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>One by one they go back to these places on their plate.</summary>
    protected virtual async Task TakeOut((Food Kebab, (float X, float Y) Place)[] fried)
    {
        await turner.Enter();
        foreach (var (i, (kebab, place)) in fried.Index())
        {
            await turner.Lifts(pan, [kebab], Dish, place.X, place.Y, spins: i / 2);      // a little bolder each time
            kebab.ScaleTo(1);
            if (i == 0) Alongside(Emptying());
        }
        turner.Leave();
    }
}
