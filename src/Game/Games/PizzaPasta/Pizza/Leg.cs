namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>One of the fox's, as long as it has to be. There is no room for the rest of him.</summary>
sealed class Leg : Thing
{
    const float Lifted = 530, High = 360;            // High: from where it comes down on something
    readonly Vector2 home;
    readonly Image foot;
    readonly Band fur;
    Task latest = Task.CompletedTask;

    public Leg(Vessel trough, float x) : base(trough.Inside, x, Lifted, order: Layers.Above)
    {
        (home, IsLoose) = (Position, true);
        fur = new(this, Palette.Orange, 150, order: -1) { LetsPressesThrough = true };
        foot = new(this, Pictures.FoxFoot, width: 360);
    }

    /// <summary>How far it is up while the dough is trodden: 0 is in it.</summary>
    public float Raised { set => Position = new(home.X, float.Lerp(60, 0.8f * Lifted, value)); }

    /// <summary>Out of nowhere.</summary>
    public async Task ComeDown()
    {
        Position = home + new Vector2(0, 700);
        await MoveTo(home, 0.35f, ease: Ease.Back);
    }

    /// <summary>The child may take it on its way.</summary>
    public void GoUp()
    {
        (Home, LetsPressesThrough) = ((Parent!, home), false);
        GoHome(0.3f);
    }

    /// <summary>Steps on this as soon as it has done so with the one before, and goes up again.</summary>
    public Task StampOn(Thing thing, Action flat)
    {
        return latest = Stamp(latest);

        async Task Stamp(Task before)
        {
            await before;
            LetsPressesThrough = true;               // who is quick means what stands below
            await MoveTo(thing.Position + new Vector2(0, High), 0.15f);
            var floor = thing.Position - new Vector2(0, 0.25f * thing.Extent.Y);
            await MoveTo(floor, 0.08f, ease: Ease.In);
            flat();
            await MoveTo(floor - new Vector2(0, 14), 0.12f);
            GoUp();
        }
    }

    // Its toes can't wait.
    protected override void Advance(float seconds)
    {
        foot.Turn = 4 * MathF.Sin(5 * Scene.Clock.Now + home.X);
        var hip = ToLocal(new(Parent!.ToScene(home).X, 700));
        fur.Lie(hip, new(hip.X, 0.5f * hip.Y), new(0, 70));
    }
}
