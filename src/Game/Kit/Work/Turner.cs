namespace Pipkin.Kit;

/// <summary>Slides under what fries: it flips it, and lifts it out onto a dish.</summary>
public sealed class Turner : Item
{
    public Turner(Thing parent, float x, float y) : base(parent, Vessels.Turner, x, y, 150, order: 3) => Lies = Lying;

    Vector2 Blade => new(0, -0.29f * Height);

    /// <summary>The child brings it to the pan or touches the food, and that flies up and lands on its other side.</summary>
    /// <param name="toss">How it flies, if not just up and down.</param>
    public async Task Flips(FryingPan pan, Food food, Picture otherSide, Func<Task>? toss = null)
    {
        await this.ComesTo(pan, [food], Voices.FlipIt);
        await SlideUnder(pan);
        Alongside(Flick(pan));
        await (toss?.Invoke() ?? pan.Toss(food, otherSide));
    }

    /// <summary>The child brings it to the pan, and it carries the food to its place on the dish. A hand may do that, too.</summary>
    public async Task Lifts(FryingPan pan, Thing food, Thing dish, float x, float y, Sound? words = null)
    {
        var taken = await Any(this.DroppedOn(pan), food.DroppedOn(dish)).Saying(words ?? Voices.TakeItOut);
        if (taken == this) await Carry(food, pan, dish.ToScene(x, y + 110));
        food.PutOn(dish);
        Alongside(food.TurnTo(0, 0.2f));
        if (taken == this) PutDown();                // else it may be still on its way to the table
        await food.MoveTo(x, y, 0.25f, ease: Ease.In);
        Scene.Speaker.Play(Effects.DropPlate);
    }

    async Task Carry(Thing food, FryingPan pan, Vector2 place)
    {
        var table = Parent!;
        await SlideUnder(pan);
        Scene.Speaker.Play(Effects.WhooshIn);
        PutOn(table);
        IsOnTop = true;
        food.PutOn(this);
        await this.Reach(pan.Bottom.ToScene(60, 300), Blade, turn: -60);
        await this.Reach(place, Blade, turn: -60, seconds: 0.5f);
    }

    async Task SlideUnder(FryingPan pan)
    {
        PutOn(pan.Bottom);
        await this.Reach(pan.Bottom.ToScene(60, -10), Blade, turn: -60);
    }

    async Task Flick(FryingPan pan)
    {
        await this.Reach(pan.Bottom.ToScene(130, 120), Blade, turn: -100, seconds: 0.15f);
        PutDown();
    }

    // The child may be quicker and take out the next piece by hand, so nobody waits for this.
    void PutDown()
    {
        TurnTo(0);
        GoHome();
    }
}
