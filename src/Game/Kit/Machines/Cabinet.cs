namespace Pipkin.Kit;

/// <summary>A machine that takes a dish behind its door.</summary>
public abstract class Cabinet : Machine
{
    Vector2 size;                                    // of the dish, when it stands on the table

    protected Cabinet(Thing parent, float x, float y, Sound loop, int order) : base(parent, x, y, loop, order) { }

    public Door Door { get; protected init; } = null!;
    /// <summary>Where a dish has its foot in it.</summary>
    public Thing Inside { get; protected init; } = null!;
    /// <summary>How wide a dish may be in it.</summary>
    protected abstract float Room { get; }

    /// <summary>The whole way: it opens for the dish; in with it, shut, on, and out again when all its foods are done.</summary>
    public async Task Bakes(Thing dish, float seconds, params Food[] foods)
    {
        if (!Door.IsOpen) await Door.Move(isOpen: true);
        await Takes(dish);
        await Door.Closed();
        await TurnedOn();
        await Work(seconds, foods);
        await Door.Opened();
        Alongside(TurnOff());
        await GivesBack(dish);
    }

    /// <summary>The child puts the dish in.</summary>
    public async Task Takes(Thing dish)
    {
        await dish.DroppedOn(this).Saying(Voices.PutItIn);
        size = dish.Scale;
        dish.PutOn(Inside);
        var scale = MathF.Min(1, Room / (2 * dish.Extent.X));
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
