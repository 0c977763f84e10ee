namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>One of the fox's, as long as it has to be. There is no room for the rest of him.</summary>
sealed class Leg : Image
{
    const float Wide = 360, Lifted = 530;
    readonly Vector2 home;
    readonly Band fur;
    Task latest = Task.CompletedTask;

    public Leg(Vessel trough, float x) : base(trough.Inside, Pictures.FoxFoot, x, Lifted, Wide, order: Layers.Above)
    {
        (home, IsLoose) = (Position, true);
        fur = new(this, Palette.Orange, 150, order: -1) { LetsPressesThrough = true };
    }

    /// <summary>Thud.</summary>
    public async Task ComeDown()
    {
        Position = home + new Vector2(0, 700);
        await MoveTo(home, 0.35f, ease: Ease.Back);
    }

    public void GoUp() => MoveTo(home, 0.3f, ease: Ease.Back);

    /// <summary>Steps on this as soon as it has done so with the one before, and goes up again.</summary>
    public Task StampOn(Thing thing, Action flat)
    {
        return latest = Stamp(latest);

        async Task Stamp(Task before)
        {
            await before;
            var place = thing.Position;
            await MoveTo(place + new Vector2(0, 360), 0.15f);
            await MoveTo(place - new Vector2(0, 0.25f * thing.Extent.Y), 0.08f, ease: Ease.In);
            flat();
            await After(0.12f);
            await MoveTo(home, 0.3f, ease: Ease.Back);
        }
    }

    /// <summary>How far it is up while the dough is trodden: 0 is in it.</summary>
    public float Raised { set => Position = new(home.X, float.Lerp(60, 0.8f * Lifted, value)); }

    // It can't wait.
    protected override void Advance(float seconds)
    {
        Turn = Rest != Position ? 0 : 4 * MathF.Sin(5 * Scene.Clock.Now + home.X);
        var hip = ToLocal(new(Parent!.ToScene(home).X, 700));
        fur.Lie(hip, new(hip.X, 0.5f * hip.Y), new(0, 70));
    }
}
