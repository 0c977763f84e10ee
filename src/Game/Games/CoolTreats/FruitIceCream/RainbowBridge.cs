namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Pale at first. Where the finger goes it gets its colours, and whoever stands at its foot may ride over it.</summary>
sealed class RainbowBridge : Thing
{
    const float Wide = 1240, Radius = 0.352f * Wide;
    const int Steps = 12;
    readonly Image bow;

    /// <param name="goal">Where its right foot stands.</param>
    public RainbowBridge(Game sky, float goal, float foot) : base(sky, goal - Radius, foot, Layers.Friends - 1)
    {
        _ = new Image(this, Pictures.Rainbow, 0, Wide / 4, Wide) { Opacity = 0.3f, LetsPressesThrough = true };
        bow = new(this, Pictures.Rainbow, 0, Wide / 4, Wide, order: 1) { Fill = 0 };
        foreach (var end in new[] { -Radius, Radius }) _ = new Image(this, Pictures.Cloud, end, 14, 290, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>From its left foot over the top to its right one.</summary>
    static IEnumerable<Vector2> Way => Enumerable.Range(0, Steps + 1).Select(static step =>
    {
        var (sin, cos) = MathF.SinCos(step * MathF.PI / Steps);
        return Radius * new Vector2(-cos, sin);
    });

    /// <summary>Who can't draw yet touches the rainbow or what waits there: then it finishes itself. Whose turn it is.</summary>
    public async Task<Portion> Drawn(params Portion[] waiting)
    {
        await this.PopUp();
        var touched = await Any(bow.Traced(bow, [.. Way.Select(point => bow.ToLocal(ToScene(point)))], filling: Paint).Saying(Voices.PaintIt).ShownAtOnce(),
            bow.HeldFor(0.7f, filling: Paint).TakesBack(), OneOf<Thing>(waiting).Pressed().TakesBack());
        Play(Effects.Sparkle);
        await bow.FillTo(1, 0.3f);
        return touched as Portion ?? waiting[0];
    }

    void Paint(float part)
    {
        bow.Fill = MathF.Max(bow.Fill, 0.5f - 0.5f * MathF.Cos(part * MathF.PI));
        (Scene as Game)?.Celebration.Burst(Scene.Loop.Pointer.Place, 2);
    }

    /// <summary>Up and over, and into the bowl.</summary>
    public async Task Carry(Portion rider)
    {
        Play(Effects.Whee);
        rider.IsOnTop = true;
        await rider.MoveAlong([.. Way.Select(point => rider.Parent!.ToLocal(ToScene(1.25f * point)))], 1, ease: Ease.InOut);
        rider.NameAloud();
        await rider.Give();
    }
}
