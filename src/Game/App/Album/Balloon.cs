using SkiaSharp;
namespace Pipkin;

/// <summary>Rises, and comes back from below in another colour and with the next number. It bursts when it is touched.</summary>
sealed class Balloon : Toy
{
    const float Speed = 108, Edge = 700;
    static readonly Picture[] colours =
    [
        .. new[] { Palette.Red, Palette.Butter, Palette.Leaf, Palette.Pink, Palette.Plum, Palette.Orange, Palette.Teal }
            .Select(static colour => Art.Garden.Balloon.Recoloured(Palette.Red, colour)),
    ];
    readonly Image skin;
    readonly Label number;
    readonly Particles scraps;
    int count;

    public Balloon(Thing garden, float x) : base(garden, x, -Edge)
    {
        scraps = new(garden, Sprays.Stars);
        skin = new(this, colours[0], width: 130);
        number = new(skin, "", 0, 40, 50, SKColors.White, Palette.Plum.Line);
        Begin();
    }

    public override async Task Answer()
    {
        Play(Effects.Pop);
        scraps.Burst(16, Position);
        Begin();
    }

    protected override void Advance(float seconds)
    {
        Position += new Vector2(0, Speed * seconds);
        Turn = 4 * MathF.Sin(Scene.Clock.Now);
        if (Position.Y > Edge) Begin();
    }

    void Begin()
    {
        Position = new(Position.X, -Edge);
        skin.Picture = Random.Shared.GetItems(colours, 1)[0];
        number.Text = $"{++count}";
    }
}
