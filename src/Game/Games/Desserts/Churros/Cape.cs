namespace Pipkin.Games.Desserts.Churros;

/// <summary>The penguin's red cape hides the pan. Food with horns can't stand that, and charges as soon as the child whisks it aside.</summary>
sealed class Cape : Image
{
    const float Widest = 70;
    readonly Character torero;
    readonly Vector2 rod;
    Spring swing;

    public Cape(Panel panel, Character torero, float x, float y) : base(panel, Pictures.Cape, width: 400, order: 8)
    {
        (this.torero, rod, IsVisible) = (torero, new(x, y), false);
        Hang();
    }

    /// <summary>Now it may come!</summary>
    public Invitation<Thing> Whisked => Any(this.RubbedOn(this, 150), this.Pressed().TakesBack()).ShownAtOnce();

    public Task Hold()
    {
        Alongside(torero.Left.Poke(Parent!.ToScene(rod + new Vector2(0.42f * Width, 0))));
        Opacity = 1;
        return this.PopUp();
    }

    public void PutAway()
    {
        FadeTo(0, 0.2f);
        Alongside(torero.Left.DrawBack());
    }

    public static Image PutHornsOn(Food food) => new(food, Pictures.Horns, 0, 0.47f * food.Height, 0.45f * (food.Width + 160), order: 3) { LetsPressesThrough = true };

    /// <summary>Olé! It flies up, and lets through whoever comes.</summary>
    public void Fly()
    {
        swing.Speed = -1500;
        Play(Effects.WhooshIn);
    }

    void Hang()
    {
        var (side, down) = MathF.SinCos(float.DegreesToRadians(swing.Value));
        (Turn, Position) = (swing.Value, rod + 0.45f * Height * new Vector2(side, -down));
    }

    /// <summary>It goes along with the finger.</summary>
    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        swing.Aim = pointer.Held == this ? Math.Clamp((pointer.Place.X - rod.X) / 3, -Widest, Widest) : 0;
        swing.Pull(110, 8, seconds);
        Hang();
    }
}
