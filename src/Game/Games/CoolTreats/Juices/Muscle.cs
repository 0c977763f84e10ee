namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Somebody's free arm. It grows with every drop of vegetable juice, and wants something to lift.</summary>
sealed class Muscle : Thing
{
    const float Big = 1.6f, Down = 0.25f;
    static readonly Vector2 shoulder = new(95, -190), palm = new(80, 112);
    readonly Character owner;
    Thing? load;
    float foot, strength = 0.75f;

    public Muscle(Character owner, Picture arm) : base(owner, shoulder.X, shoulder.Y, order: -1)
    {
        (this.owner, Scale) = (owner, Vector2.Zero);
        var width = Big * 2 * owner.Extent.X;
        _ = new Image(this, arm, 0.354f * width, 0.644f * width, width) { LetsPressesThrough = true };
    }

    /// <summary>Walks up to it, strains, and up it goes.</summary>
    /// <param name="foot">How far its middle is above its foot.</param>
    /// <param name="isThrown">By now it is so light that it flies.</param>
    public async Task Lift(Thing thing, float foot, Sound landing, bool isThrown = false)
    {
        var home = thing.Position;
        strength += 0.2f;
        await owner.MoveTo(thing.Place.X - shoulder.X - strength * palm.X, owner.Position.Y, 0.4f);
        Scale = new(strength, Down * strength);
        (load, this.foot) = (thing, foot);
        Scene.Speaker.Play(Effects.Squeak, speed: 0.6f);
        for (var i = 0; i < 3; i++)
        {
            await ScaleTo(new Vector2(strength, (Down + 0.12f) * strength), 0.1f);
            await ScaleTo(new Vector2(strength, Down * strength), 0.1f);
        }
        Scene.Speaker.Play(Effects.WhooshIn);
        await ScaleTo(strength, 0.35f, ease: Ease.Back);
        owner.Cheer(1.5f);
        if (isThrown) await Throw(thing);
        await After(0.7f);
        await ScaleTo(new Vector2(strength, Down * strength), 0.3f, ease: Ease.In);
        (load, thing.Position) = (null, home);
        Scene.Speaker.Play(landing);
        await ScaleTo(0, 0.15f);
    }

    async Task Throw(Thing thing)
    {
        load = null;
        Scene.Speaker.Play(Effects.Whistle);
        await thing.JumpTo(thing.Position, 500, 1.1f);
        Scene.Speaker.Play(Effects.Boing);
        load = thing;
    }

    protected override void Advance(float seconds)
    {
        if (load is not null) load.Position = load.Parent!.ToLocal(ToScene(palm) + new Vector2(0, foot));
    }
}
