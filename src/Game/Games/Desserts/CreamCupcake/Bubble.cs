/*
 * Lets a tinted bubble sway on the scene clock until Burst hides it, drops its batter into a cup
 * and removes the whole thing, so each one bursts a single time.
 */
namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Batter that was shampooed floats about in bubbles.</summary>
sealed class Bubble : Thing
{
    const float Wide = 215;
    readonly Image film;
    readonly float phase;

    public Bubble(Thing parent, float x, float y, Palette flavour) : base(parent, x, y, order: 8)
    {
        film = new(this, Interface.JuiceBubble.Recoloured(Palette.Sky, flavour), width: Wide);
        // Bubbles that start at different x sway out of step.
        phase = x;
    }

    public override Vector2 Extent => new(Wide / 2);

    /// <summary>All that was in it falls into the cup below.</summary>
    public async Task Burst(PaperCup cup, Palette flavour)
    {
        film.IsVisible = false;
        Play(Effects.Pop);
        ((Game)Scene).Celebration.Burst(Place, 8);
        // The batter belongs to the cup, so Place must be turned into the cup's coordinates, and
        // zero is the cup's own middle.
        var batter = new Image(cup, Pantry.WaterPuddle.Recoloured(Palette.Sky, flavour), 0, 0, 0.8f * Wide, order: 5) { Position = cup.ToLocal(Place), Scale = new(1, 1.6f) };
        batter.ScaleTo(new Vector2(0.8f, 1), 0.28f);
        await batter.MoveTo(Vector2.Zero, 0.28f, ease: Ease.In).AndGone();
        Play(Effects.ButterPlop);
        Remove();
    }

    protected override void Advance(float seconds)
    {
        // x is the sine and y the cosine, so the film runs round an ellipse; at its top it is 1.03
        // wide and 0.97 tall.
        var (x, y) = MathF.SinCos(1.6f * Scene.Clock.Now + phase);
        film.Position = new(10 * x, 16 * y);
        film.Scale = new(1 + 0.03f * y, 1 - 0.03f * y);
    }
}
