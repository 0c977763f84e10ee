namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Not hot at all, says the panda. But steam whistles out of one ear, then out of the other, and when he holds both he has the hiccups.</summary>
sealed class Boast : Thing
{
    readonly Character panda;
    readonly Particles left, right;

    public Boast(Character panda) : base(panda)
    {
        this.panda = panda;
        (left, right) = Heat.Whistles(this, panda);
    }

    /// <summary>One more spice is in.</summary>
    /// <param name="count">It is the how manieth.</param>
    public void Smell(int count) =>
        Alongside(count switch { 1 => Whistle(right), 2 => Hold(panda.Right, left), 3 => Hold(panda.Left, null), _ => Hiccup() });

    async Task Whistle(Particles ear)
    {
        Play(Effects.Whistle);
        panda.OpenMouth(0.5f);
        panda.Shake(8, 0.6f);
        await ear.Flow(0.7f);
    }

    /// <summary>A paw on this ear, and it comes out of the other one.</summary>
    async Task Hold(Arm arm, Particles? other)
    {
        arm.Bend = 0.5f;                             // his elbow is up in the air
        await arm.Raise(arm.Side * 0.62f * panda.Extent.X, 0.3f * panda.Extent.Y);
        Play(Effects.Clap);
        if (other is not null) await Whistle(other);
        else panda.HoldBreath(1.2f);
    }

    async Task Hiccup()
    {
        Play(Effects.Hiccup);
        panda.OpenMouth(0.25f);
        foreach (var ear in (Particles[])[left, right]) ear.Burst(3);
        await panda.Hop(60, 0.35f);
        panda.HoldBreath(0.8f);
    }

    /// <summary>He was only scratching his ears.</summary>
    public void End()
    {
        panda.Left.Bend = panda.Right.Bend = Arm.Usual;
        panda.LayDownPaws();
    }
}
