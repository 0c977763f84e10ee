namespace Pipkin;

/// <summary>Pipkin behind his flowers. He comes up to greet whoever enters, and waves.</summary>
sealed class Host : Thing
{
    const float Hidden = -780, Lowered = -150;
    readonly Character pipkin;
    readonly Thing arm;
    bool isWaving;

    public Host(Thing parent, float x, float y) : base(parent, x, y)
    {
        pipkin = new(this, Faces.Pipkin, 0, Hidden, 440);
        arm = new(pipkin, 160, -215, order: -1) { Turn = Lowered };
        _ = new Image(arm, Art.Garden.Arm, 0, 112, 160);
        _ = new Image(this, Art.Garden.Bush, 10, -265, 700);
    }

    public async Task Arrive()
    {
        await pipkin.MoveTo(0, 0, 0.7f, ease: Ease.Back);
        Scene.Speaker.Say(Voices.Welcome);
        while (true)
        {
            await Wave();
            await After(5);
        }
    }

    public async Task Greet()
    {
        pipkin.Cheer();
        await Wave();
    }

    async Task Wave()
    {
        if (isWaving) return;
        isWaving = true;
        await arm.TurnTo(-20, 0.4f, ease: Ease.Back);
        for (var i = 0; i < 3; i++)
        {
            await arm.TurnTo(-48, 0.2f, ease: Ease.InOut);
            await arm.TurnTo(-16, 0.2f, ease: Ease.InOut);
        }
        await arm.TurnTo(Lowered, 0.4f, ease: Ease.In);
        isWaving = false;
    }
}
