namespace Pipkin.Engine;

/// <summary>Mouse, pen and finger share one pointer: whichever presses first has it until it lets go.</summary>
struct Grasp
{
    uint? holder;

    public bool Press(uint device)
    {
        if (holder is not null) return false;
        holder = device;
        return true;
    }

    public readonly bool Move(uint device) => holder is null || holder == device;

    public bool Release(uint device)
    {
        if (holder != device) return false;
        holder = null;
        return true;
    }

    public void LetGo() => holder = null;
}
