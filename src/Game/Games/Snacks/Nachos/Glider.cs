namespace Pipkin.Games.Snacks.Nachos;

/// <summary>What belongs into the volcano hangs beside it under a paper umbrella. Snapped at, it comes along over the crater, the umbrella shuts, and in it goes.</summary>
sealed class Glider : Thing
{
    const float Wide = 330;
    readonly Vessel crater;
    readonly Image paper;
    readonly Action taken;

    /// <param name="taken">What the volcano says to it.</param>
    public Glider(Panel panel, Portion load, Vessel crater, float x, float y, Action taken) : base(panel, x, y, order: 3)
    {
        (this.crater, this.taken) = (crater, taken);
        paper = new(load, Pictures.Parachute, 0, load.Height / 2 + 0.1f * Wide, Wide, order: -1);
        load.PutOn(this, 0, 0);
        (load.IsVisible, load.HasShadow, IsVisible) = (true, false, false);
        load.Gives = Drop;
    }

    async Task Drop(Portion load)
    {
        var above = crater.ToScene(crater.Middle + new Vector2(0, 130));
        taken();
        Play(Effects.WhooshIn);
        load.PutOn(Parent!);
        load.IsOnTop = true;
        await load.MoveToPlace(above + new Vector2(0, 110), 0.3f);
        Play(Effects.Whistle, speed: 1.2f);
        paper.PutOn(Parent!);
        paper.ScaleTo(paper.Scale * new Vector2(0.2f, 1), 0.2f);
        paper.MoveTo(paper.Position + new Vector2(0, 700), 0.6f, ease: Ease.In);
        load.TurnTo(180, 0.25f);
        await load.MoveToPlace(above, 0.25f, ease: Ease.In);
        await load.Spill(bounce: 440);          // over all heads
    }

    protected override void Advance(float seconds) => Turn = 7 * MathF.Sin(1.9f * Scene.Clock.Now);
}
