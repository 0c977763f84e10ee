namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// A dog can't bear to look: like curtains he pulls his long ears over his eyes while the tower swings, and parts them as soon as it swings less. One look between them, and
/// the next few times it isn't half as bad.
/// </summary>
sealed class Ears : Thing
{
    const float Least = 0.02f, Longest = 1.2f, Calm = 12;       // Calm: seconds until it is as bad as ever
    const float Wide = 161, Edge = 160, High = -6;              // of an ear that hides an eye, how far out it hangs, and its middle
    const float Hanging = 0.42f, Parted = 0.72f;                // so much of its width
    readonly Character dog;
    readonly Tower tower;
    readonly Image[] ears;                           // the left one first
    float up, shut, fear;
    bool isBrave;

    public Ears(Character dog, Tower tower) : base(dog, order: 1)
    {
        (this.dog, this.tower, LetsPressesThrough) = (dog, tower, true);
        ears = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.DogEar, 0, High, Wide) { IsVisible = false, LetsPressesThrough = true })];
    }

    public void LetGo()
    {
        Remove();
        Pull(0);
    }

    protected override void Advance(float seconds)
    {
        var isAfraid = tower.Unrest > 0.28f && !isBrave;
        fear = Math.Clamp(fear + (isAfraid ? seconds / Longest : -seconds / Calm), 0, 1);
        isBrave = fear == 1 || isBrave && fear > 0;
        var near = Ease.Follow(12 * seconds);
        up = float.Lerp(up, isAfraid ? 1 : 0, near);
        shut = float.Lerp(shut, isAfraid && tower.Unrest > 0.6f ? 1 : 0, near);
        foreach (var ear in ears) ear.IsVisible = up > Least;
        if (up > Least) Pull(up);
    }

    void Pull(float part)
    {
        var wide = float.Lerp(Hanging, float.Lerp(Parted, 1, shut), part);
        var inside = Edge - wide * Wide;
        foreach (var (ear, arm, side) in ears.Zip([dog.Left, dog.Right], [-1, 1]))
        {
            (ear.Scale, ear.Position) = (new(-side * wide, 1), new(side * (Edge + inside) / 2, High));
            arm.Lift(side * (inside + 12), High - 60, part);
        }
    }
}
