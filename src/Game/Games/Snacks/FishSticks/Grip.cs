namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>An arm of the octopus, with somebody in it: she sways, and is swung to every bite, head over heels.</summary>
sealed class Grip : Mount
{
    const float Thick = 105;
    readonly Vector2 place, root;
    readonly Band arm;
    float turn;

    /// <param name="place">Where she hangs.</param>
    /// <param name="turn">How she hangs there.</param>
    /// <param name="root">Where the arm comes out of the sea.</param>
    public Grip(Game game, Character friend, Vector2 place, float turn, Vector2 root) : base(game, friend, size: 0.84f, Layers.Friends + 4)
    {
        (this.place, this.turn, this.root) = (place, turn, root);
        arm = new(game, Palette.Plum, Thick, Layers.Friends) { Taper = (1.2f, 0.75f), LetsPressesThrough = true };
        Alongside(new Image(this, Pictures.Grip, 0, -185, 440, order: 3) { LetsPressesThrough = true }.PopUp());
    }

    public override Task Snatch(Thing mouthful)
    {
        Play(Effects.Whee, 0.6f, speed: 1.3f);
        turn += 180 * MathF.Sign(place.X);
        return base.Snatch(mouthful);
    }

    protected override (Vector2, float) Go(float seconds)
    {
        var (sin, cos) = MathF.SinCos(1.6f * Scene.Clock.Now + place.X);
        return (place + new Vector2(26 * cos, 34 * sin), turn + 9 * sin);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var end = ToScene(0, -215);
        arm.Lie(root, new(1.35f * place.X, MathF.Min(end.Y, 0) - 220), end);
    }
}
