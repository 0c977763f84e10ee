namespace Pipkin.Kit;

/// <summary>What the child itself does to a machine with a door.</summary>
[Flags]
public enum ByHand { Nothing, Opened = 1, Shut = 2, TurnedOn = 4, TurnedOff = 8, OpenedAgain = 16 }

/// <summary>A machine that takes a dish behind its door.</summary>
public abstract class Cabinet : Machine
{
    Vector2 size;                                    // of the dish, when it stands on the table

    protected Cabinet(Thing parent, float x, float y, Sound loop) : base(parent, x, y, loop) { }

    public Door Door { get; protected init; } = null!;
    /// <summary>Where a dish has its foot in it.</summary>
    public Thing Inside { get; protected init; } = null!;
    /// <summary>How wide a dish may be in it.</summary>
    protected abstract float Room { get; }
    /// <summary>How high, if it is to be seen through the door.</summary>
    protected virtual float Headroom => float.MaxValue;

    /// <summary>The dish goes in and comes out when all its foods are done. Whatever the child doesn't do by hand happens by itself.</summary>
    public async Task Bakes(Thing dish, ByHand touches, params Food[] foods)
    {
        await dish.Done();
        if (!touches.HasFlag(ByHand.Opened) && !Door.IsOpen) Alongside(Door.Move(isOpen: true));
        if (touches.HasFlag(ByHand.Opened)) await OpensFor(dish);
        else await Takes(dish);
        if (touches.HasFlag(ByHand.Shut)) await Door.Closed();
        else await Door.Move(isOpen: false);
        if (touches.HasFlag(ByHand.TurnedOn)) await TurnedOn();
        else await TurnOn();
        await Work(foods);
        if (touches.HasFlag(ByHand.TurnedOff)) await TurnedOff();
        if (touches.HasFlag(ByHand.OpenedAgain)) await Door.Opened();
        else await Door.Move(isOpen: true);
        Alongside(TurnOff());
        await GivesBack(dish);
    }

    public Task Bakes(Thing dish, params Food[] foods) => Bakes(dish, ByHand.Nothing, foods);

    /// <summary>The child opens it and puts the dish in, or comes with the dish at once.</summary>
    public async Task OpensFor(Thing dish)
    {
        if (await Door.OpenedFor(dish)) await PutIn(dish);
        else await Takes(dish);
    }

    /// <summary>The child puts the dish in.</summary>
    public async Task Takes(Thing dish)
    {
        await dish.DroppedOn(this).Saying(Voices.PutItIn);
        await PutIn(dish);
    }

    async Task PutIn(Thing dish)
    {
        size = dish.Scale;
        dish.PutOn(Inside);
        var scale = MathF.Min(1, MathF.Min(Room / (2 * dish.Extent.X), Headroom / (2 * dish.Extent.Y)));
        Alongside(dish.ScaleTo(scale, 0.3f));
        await dish.MoveTo(0, scale * dish.Extent.Y, 0.3f);
        Scene.Speaker.Play(Effects.DropPlate);
    }

    /// <summary>The dish comes out, back to where the child took it from.</summary>
    public async Task GivesBack(Thing dish)
    {
        Scene.Speaker.Play(Effects.WhooshOut);
        var flight = dish.GoHome();
        Alongside(dish.ScaleTo(size, 0.4f));
        await flight;
        Scene.Speaker.Play(Effects.DropPlate);
    }
}
