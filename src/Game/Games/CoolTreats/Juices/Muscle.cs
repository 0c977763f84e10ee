namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Somebody's free arm. It grows with every drop of vegetable juice, and wants something to lift.</summary>
sealed class Muscle : Thing
{
    const float Big = 1.3f, Down = -62, Up = -6;
    static readonly Vector2 shoulder = new(88, -182), palm = new(65, 91);
    readonly Character owner;
    Thing? load;
    Vector2 grip;
    float strength = 0.85f;

    /// <param name="arm">Drawn in register with its owner.</param>
    public Muscle(Character owner, Picture arm) : base(owner, shoulder.X, shoulder.Y, order: -1)
    {
        (this.owner, IsVisible) = (owner, false);
        var width = Big * 2 * owner.Extent.X;
        _ = new Image(this, arm, 0.354f * width, 0.644f * width, width) { LetsPressesThrough = true };
    }

    /// <summary>Walks up to it, strains, and up it goes.</summary>
    /// <param name="grip">From the palm to its middle.</param>
    /// <param name="isThrown">By now it is so light that it flies.</param>
    public async Task Lift(Thing thing, Vector2 grip, Sound landing, bool isThrown = false)
    {
        var home = thing.Position;
        strength += 0.15f;
        await owner.MoveTo(thing.Place.X - shoulder.X - strength * palm.Length() - grip.X, owner.Position.Y, 0.4f);
        (IsVisible, Scale, Turn) = (true, new(strength), Down);
        (load, this.grip) = (thing, grip);
        Scene.Speaker.Play(Effects.Squeak, speed: 0.6f);
        for (var i = 0; i < (isThrown ? 1 : 3); i++)
        {
            await TurnTo(Down + 9, 0.1f);
            await TurnTo(Down, 0.1f);
        }
        Scene.Speaker.Play(Effects.WhooshIn);
        (thing as Character)?.OpenMouth(1.5f);
        await TurnTo(Up, 0.35f, ease: Ease.Back);
        owner.Cheer(1.5f);
        if (isThrown) await Throw(thing);
        else await After(0.7f);
        await TurnTo(Down, 0.3f, ease: Ease.In);
        Scene.Speaker.Play(landing);
        (load, thing.Position, IsVisible) = (null, home, false);
    }

    async Task Throw(Thing thing)
    {
        load = null;
        Scene.Speaker.Play(Effects.Whistle);
        await thing.JumpTo(thing.Position, 500, 0.7f);
        Scene.Speaker.Play(Effects.Boing);
        load = thing;
    }

    protected override void Advance(float seconds)
    {
        if (load is not null) load.Position = load.Parent!.ToLocal(ToScene(palm) + grip);
    }
}
