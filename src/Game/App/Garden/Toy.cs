namespace Pipkin;

/// <summary>Something in the garden that answers a touch.</summary>
abstract class Toy(Thing garden, float x, float y) : Thing(garden, x, y)
{
    public abstract Task Answer();
}
