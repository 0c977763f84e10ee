namespace Pipkin.Kit;

/// <summary>Slides under what fries, and tosses it out onto a dish. It is used as it lies, and never stands.</summary>
public sealed class Turner : Item
{
    const float Quick = 0.12f;
    readonly (Thing, Vector2) rest;

    public Turner(Thing parent, float x, float y) : base(parent, Vessels.Turner, x, y, 150, order: 3)
    {
        (rest, Lies, Slant) = ((parent, new(x, y)), -Lying, -Lying);
        (WorksAtFinger, WorkingEnd) = (true, new(0, -0.29f * Height));
    }

    /// <summary>The child brings it to one of these in the pan, and it tosses that to its place on the dish. A hand may do that, too.</summary>
    /// <param name="spins">How often it turns over in the air.</param>
    public async Task<T> Lifts<T>(FryingPan pan, IReadOnlyList<T> foods, Thing dish, float x, float y, int spins = 0) where T : Thing
    {
        var taken = await Any(DroppedOn(pan), OneOf<Thing>(foods).DroppedOn(dish)).Saying(Voices.TakeItOut);
        var food = taken == this ? foods.MinBy(food => Vector2.Distance(food.Place, Scene.Loop.Pointer.Place))! : (T)taken;
        if (taken == this)
        {
            await SlideUnder(pan);
            Play(Effects.WhooshIn);
            Alongside(Flick(pan));
        }
        food.PutOn(dish);
        food.IsOnTop = true;
        await food.JumpTo(new(x, y), taken == this ? 200 + 90 * spins : 0, 0.3f, turn: taken == this ? 360 * spins : 0);
        food.IsOnTop = false;
        Play(Effects.DropPlate);
        return food;
    }

    Task SlideUnder(FryingPan pan)
    {
        PutOn(pan.Bottom);
        return Reach(pan, new(60, -10), turn: 0);
    }

    // The child may be quicker and take out the next piece by hand, so nobody waits for this.
    async Task Flick(FryingPan pan)
    {
        await Reach(pan, new(130, 120), turn: -30);
        TurnTo(0, Quick);
        Home = rest;
        GoHome();
    }

    Task Reach(FryingPan pan, Vector2 place, float turn) =>
        this.Reach(pan.Bottom.ToScene(place), Vector2.Transform(WorkingEnd, Matrix3x2.CreateRotation(float.DegreesToRadians(Slant))), turn, Quick);

    protected override void Pose(bool isHeld) { }
    protected override void Advance(float seconds) { }
}
