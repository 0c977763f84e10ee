namespace Pipkin.Games.Meals.Barbecue;

/// <summary>He tries to spit fire, but only steam whistles out of one ear, then out of the other, and when he holds both he has the hiccups.</summary>
sealed class Boast : Thing
{
    readonly Character dragon;
    readonly Particles left, right;

    public Boast(Character dragon) : base(dragon)
    {
        this.dragon = dragon;
        (left, right) = Heat.Whistles(this, dragon);
    }

    /// <summary>One more spice is in.</summary>
    /// <param name="count">It is the how manieth.</param>
    public void Smell(int count) =>
        Alongside(count switch { 1 => Whistle(right), 2 => Hold(dragon.Right, left), 3 => Hold(dragon.Left, null), _ => Hiccup() });

    async Task Whistle(Particles ear)
    {
        Play(Effects.Whistle);
        dragon.OpenMouth(0.5f);
        dragon.Shake(8, 0.6f);
        await ear.Flow(0.7f);
    }

    /// <summary>A paw on this ear, and it comes out of the other one.</summary>
    async Task Hold(Arm arm, Particles? other)
    {
        arm.Bend = 0.5f;                             // his elbow is up in the air
        await arm.Raise(arm.Side * 0.62f * dragon.Extent.X, 0.3f * dragon.Extent.Y);
        Play(Effects.Clap);
        if (other is not null) await Whistle(other);
        else dragon.HoldBreath(1.2f);
    }

    async Task Hiccup()
    {
        Play(Effects.Hiccup);
        dragon.OpenMouth(0.25f);
        foreach (var ear in (Particles[])[left, right]) ear.Burst(3);
        await dragon.Hop(60, 0.35f);
        dragon.HoldBreath(0.8f);
    }

    /// <summary>He was only scratching his ears.</summary>
    public void End()
    {
        dragon.Left.Bend = dragon.Right.Bend = Arm.Usual;
        dragon.LayDownPaws();
    }
}
