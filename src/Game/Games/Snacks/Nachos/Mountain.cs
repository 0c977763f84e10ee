namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A mountain of chips, as sharp as a grater. What falls on it hops down from chip to chip, like a marble on stairs.</summary>
sealed class Mountain : Item
{
    const float Wide = 602, Stair = 62;
    static readonly int[] scale = [0, 2, 4, 7, 9, 12, 14, 16];

    public Mountain(Thing plate) : base(plate, Pictures.Mountain, 0, 165, Wide, order: 5) =>
        Cheese = new(this, Pictures.CheeseStrewn, width: Wide) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true, LetsPressesThrough = true };

    public Image Cheese { get; }
    public Vector2 Summit => new(-5, 0.345f * Height);

    /// <summary>The child rubs the cheese on it, and it snows. Where it is only brought, it skis down by itself.</summary>
    public async Task Grates(Item cheese)
    {
        var (noise, snow) = (new Noise(cheese, Loops.Grate), new Particles(this, Sprays.Falling(Pantry.CheeseGrated) with { Area = new(150, 60) }, order: 2));
        await Any(cheese.RubbedOn(this, distance: 1200, filling: part => Cheese.Fill = part, doing: Snow), OneOf<Thing>([cheese]).LetGoOn(this).TakesBack(),
            OneOf<Thing>([cheese, this]).Pressed().TakesBack()).Saying(Voices.Cheese);
        if (Cheese.Fill < 1)
        {
            Snow(true);
            cheese.IsOnTop = true;
            Cheese.FillTo(1, 0.7f);
            await cheese.MoveAlong([.. new Vector2[] { new(0, 170), new(-90, 60), new(110, -40), new(-130, -130) }.Select(place => cheese.Parent!.ToLocal(ToScene(place)))], 0.7f);
        }
        Snow(false);

        void Snow(bool falls) => noise.IsOn = snow.Flows = falls;
    }

    /// <summary>Plink, plonk, each chip a note lower.</summary>
    public async Task HopDown(Image piece, Vector2 to)
    {
        var from = piece.Position;
        var stairs = Math.Max(1, (int)((from.Y - to.Y) / Stair));
        var side = MathF.Sign(to.X - from.X);
        for (var i = 1; i <= stairs && !piece.IsGone; i++)
        {
            piece.TurnTo(piece.Turn - side * 90, 0.22f, ease: Ease.Linear);
            var wide = i < stairs ? i % 2 * 26 * side : 0;
            await piece.JumpTo(Vector2.Lerp(from, to, i / (float)stairs) + new Vector2(wide, 0), 42, 0.24f);
            Play(Effects.Knock, speed: 1.2f * MathF.Pow(2, scale[Math.Min(stairs - i, scale.Length - 1)] / 12f));
            piece.Squash(0.2f, 0.2f);
        }
    }
}
