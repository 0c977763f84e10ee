namespace Pipkin.Kit;

/// <summary>Five kebabs go from their plate into the pan, and back.</summary>
public abstract class KebabTable : Panel
{
    static readonly (float X, float Y)[] onPlate = [(-132, 52), (132, 52), (-146, 6), (146, 6), (0, -38)];
    /// <summary>How large they are in the pan.</summary>
    protected const float Small = 0.76f;
    readonly Food[] kebabs;
    readonly Portion oil;

    /// <param name="kebabs">As `Lay` has laid them on the dish.</param>
    /// <param name="x">Where the stove stands.</param>
    /// <param name="round">What stands on it, if no pan with a handle.</param>
    protected KebabTable(Game game, Food[] kebabs, float x = -330, Ware? round = null) : base(game)
    {
        this.kebabs = kebabs;
        Stove = new(this, x, -240) { Bar = round is null ? 560 : 455 };
        Pan = round is null ? new(Stove) : new(Stove, 0, ware: round);
        oil = new(this, Ingredient.Oil, Pan, -800, -260);
        ComeLater(Stove, oil);
    }

    protected Stove Stove { get; }
    protected FryingPan Pan { get; }

    /// <summary>The stove is turned off before the kebabs come out, and not after that.</summary>
    public bool CoolsFirst { get; init; }

    /// <summary>Where the friends stand.</summary>
    protected virtual void Arrange() => Stand(pipkin: 410, guest: 750);

    /// <summary>What else happens here.</summary>
    protected abstract Task Meanwhile();

    public static Food[] Lay(Item plate) =>
        [.. onPlate.Select(place => new Food(plate, Mains.KebabRoll, place.X, place.Y, 300, order: 2))];

    protected override async Task Steps()
    {
        Arrange();
        Alongside(Game.Guest.Enter());
        Alongside(Meanwhile());
        await Enter(Stove, oil);
        await Stove.HeatsUp(oil);
        Pan.IsHot = true;
        await Fetch(580, -290, scale: 0.75f);
        await PutIn(kebabs, new Places(Pan.Bottom, (-75, 48), (75, 42), (-95, 4), (90, -2), (-5, -34)));
        foreach (var kebab in kebabs) kebab.Looks = [Mains.KebabRollFried];
        Alongside(Dish.PopUp());                 // a clean plate
        await Pan.Cook(kebabs);
        if (CoolsFirst) await Stove.TurnedOff();
        await TakeOut([.. kebabs.Reverse().Zip(onPlate)]);
        if (!CoolsFirst) await Stove.TurnedOff();
        Stove.Leave();
        Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>One by one they go to these places in the pan.</summary>
    protected virtual Task PutIn(Food[] raw, Places places) => places.Take(raw, Voices.Kebab, Pan, Small);

    /// <summary>One by one they go back to these places on their plate.</summary>
    protected abstract Task TakeOut((Food Kebab, (float X, float Y) Place)[] fried);
}
