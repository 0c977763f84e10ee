namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A press of its button whirls the fruit round until it is gone.</summary>
sealed class Whirler : JuiceMachine
{
    const int Pieces = 4;
    const float Whirling = 1.2f;
    readonly PushButton button;

    public Whirler(Panel panel, float x) : base(panel, x, Pictures.Machine, new(Pictures.JarBack, Pictures.JarFront, Pictures.JarJuice), 110, Loops.Blender, Effects.Bubble) =>
        Switch = button = new PushButton(this, -147 * Unit, -130 * Unit, 150 * Unit);

    public override Invitation<Thing> Worked => Switch.Pressed();

    public override async Task Blend()
    {
        await TurnOn();
        Juice.FillTo(1, Whirling);
        var whirl = new Thing(Jar, 0, -20 * Unit, order: 1);
        for (var i = 0; i < Pieces; i++) _ = new Piece(whirl, Whole!, i);
        Dissolve();
        await whirl.ScaleTo(new Vector2(1, 0.2f), Whirling, ease: Ease.In).AndGone();
        await TurnOff();
    }

    protected override Task Show(bool isOn) => button.Show(isOn);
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
