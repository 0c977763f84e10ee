namespace Pipkin.Kit;

/// <summary>A shop: one trolley goes with the child from the shelves to the till, and the way out leads back to the street.</summary>
public abstract class ShopGame : Game
{
    protected ShopGame(App app, Picture backdrop, Faces customer) : base(app, backdrop, customer)
    {
        Treat = Trolley = new(this, 480) { IsVisible = false };
        Wishes = new(this);
    }

    public Trolley Trolley { get; }
    /// <summary>What the customer would like.</summary>
    public Wishes Wishes { get; }
    protected override bool HasBreaks => false;
    protected override string WayOut => MakersStreet.SceneName;

    /// <summary>Friends make room before the trolley comes.</summary>
    protected override async Task Finale()
    {
        Guest.IsVisible = true;
        foreach (var article in Trolley.Articles) article.Unwrap();
        Alongside(Friends[0].SlideTo(x: -620));
        Alongside(Friends[^1].SlideTo(x: 620));
        await Trolley.RollTo(this, 0, -190);
    }

    protected override void Refused(Thing item)
    {
        base.Refused(item);
        Wishes.Remind();
    }
}
