namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The moon does whatever the dough does: round, flat, rolled up and golden.</summary>
sealed class Moon : Thing
{
    const float Wide = 170;
    // What it looks like after each tap, and how high its face is then.
    static readonly (Picture Look, float Eyes)[] phases = [(Pictures.Moon, 0), (Pictures.MoonWaning, 0.2f), (Pictures.MoonCroissant, 0.25f)];

    readonly Food disc;
    readonly Image glow, face;
    Task rolling = Task.CompletedTask;

    public Moon(Thing sky) : base(sky)
    {
        glow = new(this, Interface.Glow, width: 1.75f * Wide) { Opacity = 0.4f, LetsPressesThrough = true };
        disc = new(this, Pictures.Moon, 0, 0, Wide, order: 1) { HasShadow = false };
        face = new(disc, Pictures.MoonFace, width: 0.42f * Wide, order: 1) { LetsPressesThrough = true };
        (Position, Scale) = (At(0), Size(0));
        Flatten(0);
    }

    /// <summary>Climbs from behind the roofs, where it is at 0, to the top of the window.</summary>
    public async Task Climb(float height)
    {
        ScaleTo(Size(height), 1.2f);
        MoveTo(At(height), 1.2f, ease: Ease.Back);       // it may have to go on climbing before it is there
        await After(1.2f);
    }

    static Vector2 At(float height) => new(0, 245 * (height - 1));
    static Vector2 Size(float height) => new(0.7f + 0.65f * height);

    /// <summary>Spreads as the dough is rolled out.</summary>
    public void Flatten(float part) => disc.Scale = new(0.75f + 0.25f * part + 0.04f * MathF.Sin(part * 40));

    /// <summary>That was close!</summary>
    public void Flinch()
    {
        Alongside(Wink());
        disc.Squash(0.2f, 0.4f);
    }

    /// <summary>Each tap rolls it up a little more. At the last one it turns a somersault.</summary>
    public Task RollUp(int tap) => rolling = Roll(tap, after: rolling);

    async Task Roll(int tap, Task after)
    {
        await after;                                 // a child may tap faster than it rolls
        var (look, eyes) = phases[tap];
        face.MoveTo(0, eyes * Wide, 0.2f);
        if (tap == phases.Length - 1) disc.TurnTo(-361, 0.8f);
        await disc.Become(look, 0.2f);
    }

    /// <summary>Turns golden, and lights up the night.</summary>
    public async Task Bake(float seconds)
    {
        Shine(seconds);
        await disc.Become(Pictures.MoonCroissant.Recoloured(Palette.Cream, Palette.Crust), seconds);
    }

    public void Shine(float seconds = 0.9f, float strength = 0.65f) => glow.FadeTo(strength, seconds);

    public void Tickle()
    {
        Play(Effects.Giggle, speed: 1.3f);
        disc.Squash(0.15f, 0.6f);
    }

    public async Task Wink()
    {
        face.Picture = Pictures.MoonFaceShut;
        await After(0.6f);
        face.Picture = Pictures.MoonFace;
    }
}
