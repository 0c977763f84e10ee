namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>So that nobody will miss him, the lion paints himself on candy floss: that is a mane already. Wherever he is gone, it stands on its stick.</summary>
sealed class StandIn : Thing
{
    const float Wide = 270, Up = -95, Down = 400;    // how far it has sunk behind the counter
    readonly Hideout hideout;
    readonly Thing home;
    readonly Character lion;
    readonly Thing face;
    readonly Image floss;
    readonly Queue<(Image Stroke, Vector2 Place)> strokes;

    public StandIn(KebabBurgerGame game) : base(new Hideout(game) { Order = 0, LetsPressesThrough = true })
    {
        (hideout, home, lion, IsVisible, WhenTouched) = (game.Hideout, Parent!, game.Guest, false, () => Wobble());
        floss = new(this, Pictures.CandyFloss, 0, -230 * Wide / 300, Wide);
        face = new(this);
        strokes = new([
            Stroke(Pictures.PaintedFace, 0, -20, -1),
            Stroke(Pictures.PaintedEar, 75, 60, -1), Stroke(Pictures.PaintedEar, 75, 60, 1),
            Stroke(Pictures.PaintedEye, 35, 0, -1), Stroke(Pictures.PaintedEye, 35, 0, 1),
            Stroke(Pictures.PaintedNose, 0, -35, -1), Stroke(Pictures.PaintedWhiskers, 75, -45, -1), Stroke(Pictures.PaintedSmile, 0, -65, -1),
        ]);

        (Image, Vector2) Stroke(Picture look, float x, float y, int side) =>
            (new(face, look, width: Wide) { Scale = new(-side, 1), IsVisible = false }, new(side * x, y));
    }

    /// <summary>A face, an ear... and after the last stroke both grin alike.</summary>
    public async Task Paint()
    {
        if (!strokes.TryDequeue(out var next)) return;
        await lion.Right.Poke(ToScene(next.Place));
        next.Stroke.IsVisible = true;
        Play(Effects.Squeak, speed: 1.6f - 0.1f * strokes.Count);
        Wobble(4, 0.4f);
        ScaleTo(Scale.X + 0.035f, 0.3f);             // with pride
        if (strokes.Count == 0) lion.Cheer();
        await lion.Right.DrawBack();
    }

    public async Task ComeUp(float x)
    {
        PutOn(home);
        (IsVisible, Turn, Position) = (true, 0, new(x, hideout.Height(Down)));
        Play(Effects.Pop);
        await MoveTo(x, hideout.Height(Up), 0.3f, ease: Ease.Back);
    }

    public void LoseEar()
    {
        Play(Effects.BiteCrunchy);
        (floss.Picture, face.Children[1].IsVisible) = (Pictures.CandyFlossBitten, false);
        Wobble();
    }
}
