namespace Pipkin.Kit;

/// <summary>A shop: one trolley goes with the child from the shelves to the till, and the way out leads back to the street.</summary>
public abstract class ShopGame : Game
{
    /// <param name="cart">What goes with the customer.</param>
    /// <param name="plate">On which everybody sees in the end what was made of it all.</param>
    /// <param name="list">On what one sees her wishes, if not in a bubble.</param>
    protected ShopGame(App app, Picture backdrop, Faces customer, Cart cart, Picture? plate = null, float width = 760, Picture? list = null)
        : base(app, backdrop, customer, plate, width)
    {
        Trolley = new(this, cart) { IsVisible = false };
        Wishes = new(this, list);
        Treat = Dish;
    }

    public Trolley Trolley { get; }
    /// <summary>What stands there until it is paid.</summary>
    public virtual Thing Bought => Trolley;
    /// <summary>What the customer would like.</summary>
    public Wishes Wishes { get; }
    protected override bool HasBreaks => false;
    protected override string WayOut => MakersStreet.SceneName;

    protected override async Task Finale()
    {
        Dish.IsVisible = false;
        await Dish.DropIn();
    }

    protected override void Refused(Thing item)
    {
        base.Refused(item);
        Wishes.Remind();
    }
}
