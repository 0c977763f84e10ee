namespace Pipkin;

/// <summary>A print that hangs from a washing line by its peg and sways in the wind.</summary>
sealed class HangingPrint : Thing
{
    const float Wide = 465;
    static readonly Picture[] pegs =
        [.. new[] { Palette.Red, Palette.Butter, Palette.Teal, Palette.Pink }.Select(static colour => Art.Garden.Peg.Recoloured(Palette.Red, colour))];

    /// <param name="number">Its place on the lines, from 0.</param>
    public HangingPrint(Thing line, int number, float x, float y) : base(line, x, y)
    {
        Number = number;
        Print = new(this, 0, -0.31f * Wide, Wide);
        _ = new Image(this, pegs[number % pegs.Length], 0, -4, 38, order: 1);
    }

    public int Number { get; }
    public Print Print { get; }

    protected override void Advance(float seconds) => Turn = 1.8f * MathF.Sin(1.3f * Scene.Clock.Now + Number);
}
