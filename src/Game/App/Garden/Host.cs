namespace Pipkin;

/// <summary>Pipkin behind his flowers. He comes up to greet whoever enters, and waves.</summary>
sealed class Host : Thing
{
    const float Hidden = -780;
    readonly Character pipkin;

    public Host(Thing parent, float x, float y) : base(parent, x, y)
    {
        pipkin = new(this, Faces.Pipkin, 0, Hidden, 440);
        var side = MathF.Sign(x);                    // the bush goes on beyond the picture
        _ = new Image(this, Art.Garden.Bush, -10 * side, -265, 700) { Scale = new(-side, 1) };
    }

    public async Task Arrive()
    {
        await pipkin.MoveTo(0, 0, 0.7f, ease: Ease.Back);
        Scene.Speaker.Say(Voices.Welcome);
        while (true)
        {
            await pipkin.Wave();
            await After(5);
        }
    }

    public async Task Greet()
    {
        pipkin.Cheer();
        await pipkin.Wave();
    }
}
