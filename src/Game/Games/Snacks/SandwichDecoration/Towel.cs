namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>
/// Who changes on a beach does it behind a towel, which two friends hold. Things to wear are tucked into it; the child pulls it up, somebody wriggles behind it, and it drops.
/// </summary>
sealed class Towel : Thing
{
    const float Wide = 940, Away = -720, Low = -340, High = 330, Apart = 114;
    readonly Image[] tucked, elbows;
    readonly Arm[] holding;
    int worn;
    bool isHeld;

    public Towel(Thing panel, IReadOnlyList<Picture> things, params Arm[] holding) : base(panel, 0, Away, order: 30)
    {
        this.holding = holding;
        Heaviness = 0.5f;
        tucked = [.. things.Select((thing, i) => new Image(this, thing, Apart * (i - (things.Count - 1) / 2f), 0, thing.WidthIn(125), order: -1))];
        foreach (var thing in tucked) thing.Position += new Vector2(0, 0.42f * thing.Height - 5);
        var cloth = new Image(this, Pictures.BeachTowel, width: Wide) { LetsPressesThrough = true };
        cloth.Position = new(0, -0.5f * cloth.Height + 45);
        elbows = [.. new Vector2[] { new(455, -210), new(-455, -340), new(455, -490), new(-455, -620) }.Select(place =>
            new Image(this, Pictures.Elbow, place.X, place.Y, 280, order: 1) { LetsPressesThrough = true, Scale = Vector2.Zero })];
    }

    public Motion Rise()
    {
        isHeld = true;
        foreach (var arm in holding) arm.Bend = Arm.Free;
        return MoveTo(0, Low, 0.35f, ease: Ease.Back);
    }

    public void Drop()
    {
        MoveTo(0, Away, 0.5f, ease: Ease.In);
        isHeld = false;
        foreach (var arm in holding)
        {
            arm.Bend = Arm.Usual;
            Alongside(arm.DrawBack());
        }
    }

    /// <summary>Up to the hair, and down again. Nobody sees how it is put on.</summary>
    public async Task Hide(Action change)
    {
        StayHere();
        Play(Effects.WhooshIn, speed: 1 + 0.06f * worn);
        await MoveTo(0, High, 0.1f);
        Play(Effects.Squeak, speed: 0.9f + 0.08f * worn);
        await After(0.08f);
        tucked[worn++].IsVisible = false;
        change();
        await MoveTo(0, Low, 0.14f, ease: Ease.In);
    }

    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < Wide / 2 + margin && local.Y < 40 + margin;

    /// <summary>The higher it is, the more goes on behind it.</summary>
    protected override void Advance(float seconds)
    {
        var (now, hidden) = (Scene.Clock.Now, Math.Clamp((Position.Y - Low) / (High - Low), 0, 1));
        Turn = 2.5f * hidden * MathF.Sin(30 * now);
        if (isHeld) foreach (var arm in holding) arm.Creep(ToScene(new(-445 * arm.Side, 25)), 1);
        for (var i = 0; i < elbows.Length; i++)
            elbows[i].Scale = hidden * new Vector2(MathF.Sign(elbows[i].Position.X) * MathF.Max(0.3f, MathF.Sin(16 * now + 2 * i)), 1);
        for (var i = 0; i < tucked.Length; i++) tucked[i].Turn = 8 * MathF.Sin(2 * now + i);
    }
}
