namespace Pipkin.Kit;

/// <summary>A flat ribbon with a heart at its end. It shoots out of a mouth, sticks to something, and snaps back with it; it is where its heart is.</summary>
sealed class Tongue : Thing
{
    readonly Character frog;
    readonly Band ribbon;
    readonly Image heart;
    Thing? held;

    public Tongue(Character frog) : base(frog.Parent!, order: 50)
    {
        (this.frog, IsVisible, LetsPressesThrough) = (frog, false, true);
        ribbon = new(this, Palette.Pink, 40) { Taper = (1.5f, 1), HasGroove = true };
        heart = new(this, Interface.Heart, width: 96, order: 1) { LetsPressesThrough = true };
    }

    /// <summary>What it brings is small enough to lie on its tip.</summary>
    /// <param name="pace">How many wait for it: the more, the quicker it is.</param>
    public async Task Fetch(Thing prey, int pace = 1)
    {
        while (IsVisible) await Until(() => !IsVisible);     // one after the other
        var back = 0.18f / pace;
        await ShootAt(prey.Place, 0.13f / pace);
        prey.IsOnTop = true;
        await prey.Punch(-0.12f, 0.05f / pace);
        frog.OpenMouth(0.3f);                        // whatever has delighted him meanwhile
        MoveToPlace(frog.Mouth, back, ease: Ease.In);
        prey.ScaleTo(0.45f, back);
        await prey.MoveToPlace(frog.Mouth, back, ease: Ease.In);
        IsVisible = false;
    }

    /// <summary>Only a flick, and it comes back with nothing.</summary>
    public async Task Flick(Vector2 place)
    {
        await ShootAt(place, 0.13f);
        Alongside(Return());
    }

    /// <summary>It sticks to this, and stretches as far as that is pulled.</summary>
    public void Hold(Thing thing)
    {
        (IsVisible, Position, held) = (true, Parent!.ToLocal(frog.Mouth), thing);
        Play(Effects.Thwip);
    }

    /// <summary>It is back in his mouth already.</summary>
    public void DrawIn() => (held, IsVisible) = (null, false);

    /// <summary>Twang!</summary>
    public void LetGo()
    {
        held = null;
        Play(Effects.Twang);
        Alongside(Return());
    }

    async Task Return()
    {
        await MoveToPlace(frog.Mouth, 0.3f, ease: Ease.In);
        IsVisible = false;
    }

    async Task ShootAt(Vector2 place, float seconds)
    {
        (IsVisible, Position) = (true, Parent!.ToLocal(frog.Mouth));
        Advance(0);
        frog.OpenMouth(0.3f);
        Play(Effects.Thwip);
        await MoveToPlace(place, seconds, ease: Ease.Linear);
    }

    /// <summary>Soft as it is, it sags.</summary>
    protected override void Advance(float seconds)
    {
        if (held is not null)
        {
            frog.OpenMouth(0.1f);
            Position = Vector2.Lerp(Position, Parent!.ToLocal(held.Place), Ease.Follow(25 * seconds));
        }
        var root = ToLocal(frog.Mouth);
        var bend = 0.5f * root - new Vector2(0, 0.3f * root.Length());
        ribbon.Lie(root, bend, Vector2.Zero);
        if (bend != Vector2.Zero) heart.Turn = float.RadiansToDegrees(MathF.Atan2(bend.X, -bend.Y));        // its point is where the ribbon ends
    }
}
