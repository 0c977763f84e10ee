namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// Somebody who can't bear to look: the paws cover both eyes while the tower swings, and part as soon as it swings less. One look between them, and the next few
/// times it isn't half as bad.
/// </summary>
sealed class Paws(Character somebody, Tower tower) : Thing(somebody)
{
    const float Eye = 58, Apart = 48, Least = 0.02f, Longest = 1.2f, Calm = 12;       // Calm: seconds until it is as bad as ever
    float up, shut, fear;
    bool isBrave;

    public void LetGo()
    {
        Remove();
        Lift(0);
    }

    protected override void Advance(float seconds)
    {
        var isAfraid = tower.Unrest > 0.28f && !isBrave;
        fear = Math.Clamp(fear + (isAfraid ? seconds / Longest : -seconds / Calm), 0, 1);
        isBrave = fear == 1 || isBrave && fear > 0;
        var near = Ease.Follow(12 * seconds);
        up = float.Lerp(up, isAfraid ? 1 : 0, near);
        shut = float.Lerp(shut, isAfraid && tower.Unrest > 0.6f ? 1 : 0, near);
        if (up > Least) Lift(up);
    }

    void Lift(float part)
    {
        var x = Eye + Apart * (1 - shut);
        somebody.Left.Lift(-x, 0, part);
        somebody.Right.Lift(x, 0, part);
    }
}
