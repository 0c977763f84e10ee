namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>Shoots out of a mouth, sticks to something, and snaps back with it. It is where its tip is.</summary>
sealed class Tongue : Thing
{
    readonly Character frog;
    readonly Band ribbon;

    public Tongue(Character frog) : base(frog.Parent!, order: 50)
    {
        (this.frog, IsVisible, LetsPressesThrough) = (frog, false, true);
        ribbon = new(this, Palette.Pink, 64) { IsTongue = true };
    }

    /// <summary>What it brings is small enough to lie on its tip.</summary>
    public async Task Fetch(Thing prey)
    {
        (IsVisible, Position) = (true, Parent!.ToLocal(frog.Mouth));
        Scene.Speaker.Play(Effects.Thwip);
        await this.MoveToPlace(prey.Place, 0.12f, ease: Ease.Linear);
        prey.IsOnTop = true;
        await prey.Punch(-0.12f, 0.1f);
        Alongside(this.MoveToPlace(frog.Mouth, 0.16f, ease: Ease.In));
        Alongside(prey.ScaleTo(0.45f, 0.16f));
        await prey.MoveToPlace(frog.Mouth, 0.16f, ease: Ease.In);
        IsVisible = false;
    }

    /// <summary>Soft as it is, it sags.</summary>
    protected override void Advance(float seconds)
    {
        var root = ToLocal(frog.Mouth);
        ribbon.Lie(root, 0.5f * root - new Vector2(0, 0.3f * root.Length()), Vector2.Zero);
    }
}
