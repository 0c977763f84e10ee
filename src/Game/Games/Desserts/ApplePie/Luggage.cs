namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The worm's big suitcase. It is so full that its lid flies up, and whoever takes hold of it tips it.</summary>
sealed class Luggage : Thing
{
    const float Wide = 600, Side = 117, Seam = 100, Hinge = 185;
    readonly Thing body, cover;
    readonly Image lid;
    readonly List<Image> clasps;
    readonly Particles dust;
    readonly Noise rattling;
    float grip, lean;
    bool isHeld;

    public Luggage(Panel panel, float x, float y) : base(panel, x, y, order: 1)
    {
        body = new(this, Wide / 2, -Side);           // it is tipped over its corner
        var middle = new Vector2(-Wide / 2, Side);
        cover = new(body, middle.X, middle.Y + Hinge, order: -3) { Scale = new(1, 0) };
        _ = new Image(cover, Pictures.CaseLining, 0, 122, 0.875f * Wide);
        _ = new Image(body, Pictures.CaseBack, middle.X, middle.Y + 143, Wide, order: -2);
        Inside = new(body, middle.X, middle.Y) { IsVisible = false };
        var front = new Image(body, Pictures.CaseFront, middle.X, middle.Y, Wide, order: 1);
        lid = new(body, Pictures.CaseLid, middle.X, middle.Y + 172, Wide, order: 2);
        clasps = [.. new[] { -160, 160 }.Select(side => new Image(body, Pictures.Clasp, middle.X + side, middle.Y + Seam, 96, order: 3))];
        dust = new(body, Sprays.Cloud(Pantry.FlourPuff) with { Area = new(250, 10), Rate = 8 }, middle.X, middle.Y + Hinge, order: 4);
        rattling = new(this, Loops.MixerMotor);
        _ = new Shadow(this) { Foot = (0, -Side + 6, 1.05f * Wide) };
    }

    public override Vector2 Extent => new(Wide / 2, Side);
    /// <summary>What it is packed with, seen from the middle of its front.</summary>
    public Thing Inside { get; }
    /// <summary>The corner over which all slides out.</summary>
    public Vector2 Corner => body.ToScene(0, Side + Seam);
    /// <summary>It may be tipped.</summary>
    public bool IsTipped { get; set; }
    /// <summary>Something in it is switched on.</summary>
    public bool Rattles { get => rattling.IsOn; set => rattling.IsOn = dust.Flows = value; }

    /// <summary>Snap, and snap: whoever touches it anywhere means a clasp.</summary>
    public async Task Unlocked()
    {
        for (var left = clasps.Count; left > 0; left--)
        {
            var shut = clasps[^left..];
            var clasp = await Any(OneOf(shut).Pressed(), PressedFor(() => shut[0]).TakesBack()).Saying(Voices.OpenIt).Quietly(left == 1);
            clasps.Remove(clasp);
            clasps.Insert(0, clasp);
            Play(Effects.Unlock);
            clasp.ScaleTo(new Vector2(1, -1), 0.2f, ease: Ease.Back);
            clasp.MoveTo(clasp.Position - new Vector2(0, 55), 0.2f);
            dust.Burst(3);
            if (left > 1) lid.TurnTo(clasp.Position.X < lid.Position.X ? -5 : 5, 0.3f, ease: Ease.Back);
        }
        await Open();
    }

    /// <summary>Up with its other end, and what lies there slides.</summary>
    public void Jolt()
    {
        lean += 26;
        dust.Burst(3);
    }

    /// <summary>The lid flies up, and all that is in there jumps.</summary>
    public async Task Open()
    {
        Play(Effects.Boing);
        dust.Burst(12);
        (lid.IsVisible, Inside.IsVisible) = (false, true);
        Inside.Hop(60, 0.35f);
        Squash();
        await cover.ScaleTo(1, 0.35f, ease: Ease.Back);
    }

    public async Task Shut()
    {
        await cover.ScaleTo(new Vector2(1, 0), 0.2f, ease: Ease.In);
        Play(Effects.Knock);
        (lid.IsVisible, lid.Turn, Inside.IsVisible) = (true, 0, false);
        await Squash();
    }

    protected override void Advance(float seconds)
    {
        var (finger, wasHeld) = (Scene.Loop.Pointer.Place, isHeld);
        isHeld = Scene.Loop.Pointer.Held == this;
        if (isHeld && !wasHeld) grip = finger.Y;
        var goal = !IsTipped ? 0 : isHeld ? Math.Clamp(22 + (finger.Y - grip) / 8, 8, 44) : 5;
        lean = float.Lerp(lean, goal, Ease.Follow(12 * seconds));
        var (now, wild) = (Scene.Clock.Now, !Rattles ? 0 : isHeld ? 0.25f : 1);
        body.Turn = -lean + 2 * wild * MathF.Sin(31 * now);
        body.Position = new(Wide / 2, 2 * lean - Side + 14 * wild * MathF.Abs(MathF.Sin(17 * now)));
        if (lid.IsVisible && Rattles) lid.Position = new(lid.Position.X, Side + 172 + 42 * wild * MathF.Abs(MathF.Sin(9 * now)));
    }
}
