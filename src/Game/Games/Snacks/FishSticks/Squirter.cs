namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>
/// An octopus who holds up two things of one kind, and has one more in its mouth. What is touched goes in there, too, its cheeks swell, and out
/// it comes in a jet, up to the boat.
/// </summary>
sealed class Squirter : Item
{
    static readonly (Vector2 Place, float Turn)[] held = [(new(-178, 96), 12), (new(178, 96), -12)];
    readonly Queue<Picture> more;                    // of its kind
    readonly float begin;

    public Squirter(Panel panel, float x, float y, Palette colour, int kind, Picture[] looks) :
        base(panel, Pictures.Octopus.Recoloured(Palette.Plum, colour), x, y, 340, order: 6)
    {
        Scale = new(1.14f);
        (HasShadow, IsLoose, begin) = (false, false, kind);
        foreach (var side in (int[])[-1, 1])
            new Band(this, colour, 42, order: -1) { Taper = (1.2f, 0.8f), LetsPressesThrough = true }.Lie(new(60 * side, -50), new(215 * side, -70), new(178 * side, 60));
        more = new(looks[held.Length..]);
        Load = [.. looks.Zip(held, (look, at) => new Held(this, look, kind, at.Place, at.Turn))];
    }

    public Held[] Load { get; }
    public Vector2 Mouth => ToScene(0, -8);

    /// <summary>Gulp, and pffft!</summary>
    public async Task Squirt(Held one)
    {
        Play(Effects.Gulp, 0.6f, speed: 1.3f);
        ScaleTo(1.4f, 0.16f, ease: Ease.Back);
        await one.JumpTo(new(0, -8), 50, 0.16f);
        one.IsVisible = false;
        Play(Effects.Spray, speed: 1.2f);
        ScaleTo(1.14f, 0.3f, ease: Ease.Back);
        Squash(0.14f, 0.4f);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        Turn = 5 * MathF.Sin(2 * Scene.Clock.Now + 2 * begin);
    }

    /// <summary>Sauce is 0, fruit 1, and leaves 2.</summary>
    internal sealed class Held(Squirter octopus, Picture look, int kind, Vector2 place, float turn) : Image(octopus, look, place.X, place.Y, look.WidthIn(Room), order: 2)
    {
        const float Room = 172;
        public Squirter Octopus => octopus;
        public int Kind => kind;
        public bool IsReady { get; private set; } = true;
        /// <summary>How often it was squirted: who touches the octopus gets something new.</summary>
        public int Times { get; private set; }

        public void Take() => (IsReady, Times) = (false, Times + 1);

        /// <summary>Now the next of its kind is there.</summary>
        public async Task Return()
        {
            octopus.more.Enqueue(Picture);
            Picture = octopus.more.Dequeue();
            (Position, Turn, Width) = (place, turn, Picture.WidthIn(Room));
            await this.PopUp();
            IsReady = true;
        }
    }
}
