namespace Pipkin.Kit;

/// <summary>What the child itself does to a machine with a door.</summary>
[Flags]
public enum ByHand { Nothing, Opened = 1, Shut = 2, TurnedOn = 4, TurnedOff = 8, OpenedAgain = 16 }

/// <summary>A machine that takes dishes behind its door.</summary>
public abstract class Cabinet : Machine
{
    protected Cabinet(Thing parent, float x, float y, Sound loop) : base(parent, x, y, loop) { }

    public Door Door { get; protected init; } = null!;
    /// <summary>Where a dish has its foot in it.</summary>
    public Thing Inside { get; protected init; } = null!;
    /// <summary>How wide all that is in it may be.</summary>
    protected abstract float Room { get; }
    /// <summary>How high, if it is to be seen through the door.</summary>
    protected virtual float Headroom => float.MaxValue;

    public Task Bakes(Thing dish, params Food[] foods) => Bakes(dish, ByHand.Nothing, foods);

    /// <summary>The dish goes in and comes out when all its foods are done. Whatever the child doesn't do by hand happens by itself.</summary>
    public Task Bakes(Thing dish, ByHand touches, params Food[] foods) => Bakes([dish], touches, foods);

    /// <summary>The child carries them in one by one, in its own order, and they stand side by side.</summary>
    public async Task Bakes(IReadOnlyList<Thing> dishes, ByHand touches, params Food[] foods)
    {
        foreach (var dish in dishes) await dish.Done();
        var sizes = dishes.Select(static dish => dish.FullScale).ToArray();
        await Takes(dishes, isOpened: touches.HasFlag(ByHand.Opened));
        if (touches.HasFlag(ByHand.Shut)) await Door.Closed();
        else await Door.Move(isOpen: false);
        if (touches.HasFlag(ByHand.TurnedOn)) await TurnedOn();
        else await TurnOn();
        await Work(foods);
        if (touches.HasFlag(ByHand.TurnedOff)) await TurnedOff();
        if (touches.HasFlag(ByHand.OpenedAgain)) await Door.Opened();
        else await Door.Move(isOpen: true);
        Alongside(TurnOff());
        await Task.WhenAll(dishes.Zip(sizes, GivesBack));
    }

    /// <summary>The child carries these in.</summary>
    /// <param name="isOpened">It opens the door first, or comes with one of them at once.</param>
    public async Task Takes(IReadOnlyList<Thing> dishes, bool isOpened)
    {
        Thing? early = null;
        if (isOpened) early = await Door.OpenedFor(dishes);
        else if (!Door.IsOpen) Alongside(Door.Move(isOpen: true));
        var first = early is null ? Task.CompletedTask : PutIn(early);
        await Each(dishes.Where(dish => dish != early), left => OneOf(left).DroppedOn(this).Saying(Voices.PutItIn).Quietly(left.Count < dishes.Count), PutIn);
        await first;

        Task PutIn(Thing dish) => this.PutIn(dish, dishes.ToList().IndexOf(dish), dishes.Count);
    }

    /// <param name="place">Which one from the left.</param>
    async Task PutIn(Thing dish, int place, int places)
    {
        dish.PutOn(Inside);
        var share = Room / places;
        var height = dish.Extent.Y + dish.Outline().High.Y;          // with all that stands on it
        var scale = MathF.Min(1, MathF.Min(share / (2 * dish.Extent.X), Headroom / height));
        dish.ScaleTo(scale, 0.3f);
        await dish.MoveTo((place - (places - 1) / 2f) * share, scale * dish.Extent.Y, 0.3f);
        Play(Effects.DropPlate);
    }

    /// <summary>The dish comes out, back to where the child took it from.</summary>
    async Task GivesBack(Thing dish, Vector2 size)
    {
        Play(Effects.WhooshOut);
        var flight = dish.GoHome();
        dish.ScaleTo(size, 0.4f);
        await flight;
        Play(Effects.DropPlate);
    }
}
