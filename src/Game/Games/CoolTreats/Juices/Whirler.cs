namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>The fruit in it whirls after the finger, until it is gone.</summary>
sealed class Whirler : JuiceMachine
{
    const int Pieces = 4;
    const float Way = 600;
    readonly PushButton button;
    Thing? whirl;
    float part;                                      // how far it has come, from 0 to 1

    public Whirler(Panel panel, float x) : base(panel, x, Pictures.Machine, new(Pictures.JarBack, Pictures.JarFront, Pictures.JarJuice), 110, Loops.Blender, Effects.Bubble) =>
        Switch = button = new PushButton(this, -147 * Unit, -130 * Unit, 150 * Unit);

    public override Invitation<Thing> Worked(bool isKnown) =>
        Jar.RubbedOn(Jar, Way, filling: Whirl, doing: isRubbed => Alongside(isRubbed ? TurnOn() : TurnOff())).Saying(Voices.StirIt).ShownAtOnce();
    public override bool IsBusy => whirl is not null;

    void Whirl(float part)
    {
        if (whirl is null)
        {
            whirl = new(Jar, 0, -20 * Unit, order: 1);
            for (var i = 0; i < Pieces; i++) _ = new Piece(this, Whole!, i);
            Whole!.IsVisible = false;
        }
        this.part = Juice.Fill = part;
        whirl.Scale = new(1, 1 - 0.8f * part);
    }

    public override Task Blend()
    {
        Dissolve();
        whirl!.Remove();
        whirl = null;
        return Task.CompletedTask;
    }

    protected override Task Show(bool isOn) => button.Show(isOn);
    protected override void Advance(float seconds) => Switch.Turn = IsOn ? 5 * MathF.Sin(Scene.Clock.Now * 60) : 0;

    /// <summary>Flies round, and is drawn out into a stripe while it gets smaller.</summary>
    sealed class Piece(Whirler jar, Image whole, int number) : Image(jar.whirl!, whole.Picture, width: whole.Width)
    {
        protected override void Advance(float seconds)
        {
            var turn = 14 * jar.part + number * MathF.Tau / Pieces;
            Position = new Vector2(105 * MathF.Cos(turn), 25 * MathF.Sin(turn) + 22 * (number - 1.5f)) * Unit;
            Scale = new Vector2(1 + 0.8f * MathF.Abs(MathF.Sin(turn)), 0.8f) * MathF.Max(0, 0.75f - 0.6f * jar.part);
            Order = MathF.Sin(turn) < 0 ? 1 : 0;
        }
    }
}
