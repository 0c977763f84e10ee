namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>Tied to a pole, with something good in it, and is pulled until it bangs. Then there is another one.</summary>
sealed class Cracker : Thing
{
    const float Wide = 170, Stretch = 30;
    static readonly float half = Pictures.CrackerHalf.Size.Y / Pictures.CrackerHalf.Size.X * Wide / 2 - 1;        // they overlap, or the seam would be seen
    readonly Image upper, lower;
    readonly Vector2 rest;

    public Cracker(Panel panel, Picture inside, Palette colour, float x, float y) : base(panel, x, y, Layers.Controls - 1)
    {
        rest = Position;
        var look = Pictures.CrackerHalf.Recoloured(Palette.Red, colour);
        (upper, lower) = (new(this, look, 0, half, Wide) { Scale = new(1, -1) }, new(this, look, 0, -half, Wide));
        _ = new Image(this, inside, width: inside.WidthIn(0.55f * Wide), order: 1);
    }

    /// <summary>How often it has.</summary>
    public int Bangs { get; private set; }
    public override Vector2 Extent => new(Wide / 2, 2 * half);

    /// <summary>One good pull does it, whichever way, and bangs before the finger lets go. So does a tap.</summary>
    public Invitation<Thing> Pulled() =>
        Any(this.Flung(new(0, -150)), Any(this.RubbedOn(this, 130, filling: part => lower.Position = new(0, -half - Stretch * part)), this.Pressed()).TakesBack());

    public void Bang()
    {
        Bangs++;
        Play(Effects.StarBurst);
        foreach (var (torn, way) in new[] { (upper, 1), (lower, -1) })
        {
            var flying = new Image(Parent!, torn.Picture, width: Wide, order: Order) { Position = Position + torn.Position, Scale = torn.Scale, LetsPressesThrough = true };
            flying.TurnTo(200 * way, 0.6f);
            Alongside(flying.JumpTo(flying.Position + new Vector2(260 * way, 700), 0, 0.6f).AndGone());
        }
        lower.Position = new(0, -half);
        PutOn(Parent!, rest.X, rest.Y);              // the next one hangs on the pole again
        Alongside(this.PopUp());
    }
}
