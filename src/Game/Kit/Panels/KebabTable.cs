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
    protected KebabTable(Game game, Food[] kebabs) : base(game)
    {
        this.kebabs = kebabs;
        Stove = new(this, -330, -240);
        Pan = new(Stove);
        oil = new(this, Ingredient.Oil, Pan, -800, -260);
        ComeLater(Stove, oil);
    }

    protected Stove Stove { get; }
    protected FryingPan Pan { get; }

    /// <summary>Where the friends stand.</summary>
    protected abstract void Arrange();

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
        await Stove.TurnedOff();
        await TakeOut([.. kebabs.Reverse().Zip(onPlate)]);
        Stove.Leave();
        Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>One by one they go to these places in the pan.</summary>
    protected abstract Task PutIn(Food[] raw, Places places);

    /// <summary>One by one they go back to these places on their plate.</summary>
    protected abstract Task TakeOut((Food Kebab, (float X, float Y) Place)[] fried);
}
