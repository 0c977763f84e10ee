namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Somebody's right arm. It grows with every drop of vegetable juice, and wants something to lift.</summary>
sealed class Muscle(Character owner) : Thing(owner)
{
    const float Out = 205, Down = -150, Up = 20, Palm = 28, Highest = 415;
    Thing? load;
    Vector2 grip;
    float strength = 1;

    /// <summary>Walks up to it, strains, and up it goes.</summary>
    /// <param name="grip">From the palm to its middle.</param>
    /// <param name="isThrown">By now it is so light that it flies.</param>
    public async Task Lift(Thing thing, Vector2 grip, Sound landing, bool isThrown = false)
    {
        var (home, arm) = (thing.Position, owner.Right);
        strength += 0.2f;
        arm.Strength = strength;
        await owner.MoveTo(thing.Place.X - owner.Scale.X * Out - grip.X, owner.Position.Y, 0.22f);
        await arm.Raise(Out, Down, 0.12f);
        (load, this.grip) = (thing, grip + owner.Scale * new Vector2(0, Palm));
        Play(Effects.Squeak, speed: 0.6f);
        for (var i = 0; i < (isThrown ? 1 : 2); i++)
        {
            await arm.Raise(Out, Down + 18, 0.08f);
            await arm.Raise(Out, Down, 0.08f);
        }
        Play(Effects.WhooshIn);
        (thing as Character)?.OpenMouth(1.5f);
        await arm.Raise(Out, MathF.Min(Up, (Highest - owner.Position.Y - this.grip.Y) / owner.Scale.Y), 0.25f);        // whoever is lifted stays in sight
        owner.Cheer(1.5f);
        if (isThrown) await Throw(thing);
        else await After(0.3f);
        await arm.Raise(Out, Down, 0.15f);
        Play(landing);
        (load, thing.Position) = (null, home);
        Alongside(arm.DrawBack());
    }

    async Task Throw(Thing thing)
    {
        load = null;
        Play(Effects.Whistle);
        await thing.JumpTo(thing.Position, 140, 0.6f);
        Play(Effects.Boing);
        load = thing;
    }

    protected override void Advance(float seconds)
    {
        if (load is not null) load.Position = load.Parent!.ToLocal(owner.Right.Place + grip);
    }
}
