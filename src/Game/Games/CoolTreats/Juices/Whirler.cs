namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Whirls its fruit round until it is gone, and purrs.</summary>
sealed class Whirler(Panel panel, float x, float y) : JuiceMachine(panel, x, y, Palette.Coral, Loops.Blender, Effects.Bubble)
{
    const int Pieces = 4;

    protected override async Task Crush(Image whole)
    {
        var whirl = new Thing(Jar, 0, -20 * Unit, order: 1);
        for (var i = 0; i < Pieces; i++) _ = new Piece(whirl, whole, i);
        whole.IsVisible = false;
        await whirl.ScaleTo(new Vector2(1, 0.2f), BlendSeconds, ease: Ease.In);
        whirl.Remove();
    }

    protected override void Advance(float seconds) => Switch.Turn = IsOn ? 5 * MathF.Sin(Scene.Clock.Now * 60) : 0;

    /// <summary>Flies round, and is drawn out into a stripe while it gets smaller.</summary>
    sealed class Piece(Thing whirl, Image whole, int number) : Image(whirl, whole.Picture, width: whole.Width)
    {
        float time;

        protected override void Advance(float seconds)
        {
            time += seconds;
            var turn = 12 * time + number * MathF.Tau / Pieces;
            Position = new Vector2(105 * MathF.Cos(turn), 25 * MathF.Sin(turn) + 22 * (number - 1.5f)) * Unit;
            Scale = new Vector2(1 + 0.8f * MathF.Abs(MathF.Sin(turn)), 0.8f) * MathF.Max(0, 0.75f - 0.5f * time);
            Order = MathF.Sin(turn) < 0 ? 1 : 0;
        }
    }
}
