namespace Pipkin;

/// <summary>Something in the garden that moves by itself once the garden is awake, and answers a touch.</summary>
abstract class Toy(FrontGarden garden, float x, float y) : Thing(garden, x, y)
{
    public abstract Task Answer();
    protected virtual void Move(float seconds) { }

    protected sealed override void Advance(float seconds)
    {
        if (garden.IsAwake) Move(seconds);
    }
}
