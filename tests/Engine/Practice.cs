/*
 * Plays a short scene in two stages. Filling ends when the egg has been dropped on the bowl;
 * Mixing wants the whisk dropped there and held, passes the progress on to Whisked, and ends with
 * a press of the button. Box gives each image a plain square instead of artwork.
 */
using SkiaSharp;
using static Pipkin.Engine.Script;
namespace Pipkin.Tests;

/// <summary>The smallest game: an egg into the bowl, the whisk held, and Next.</summary>
public sealed class Practice : Scene
{
    readonly Image egg, bowl, whisk, nextButton;

    public Practice()
    {
        bowl = new(this, new Box("Bowl"), y: -100, width: 500);
        // At x 2000 egg and whisk wait out of sight until their stage slides them in.
        egg = new(this, new Box("Egg"), x: 2000, width: 140, order: 1);
        whisk = new(this, new Box("Whisk"), x: 2000, width: 200, order: 1);
        nextButton = new(this, new Box("NextButton"), x: 700, y: -400, width: 200) { IsVisible = false };
    }

    public float Whisked { get; private set; }
    protected override IEnumerable<Func<Task>> Stages => [Filling, Mixing];

    async Task Filling()
    {
        await egg.SlideTo(x: -600);
        await egg.DroppedOn(bowl);
        await egg.FadeTo(0);
    }

    async Task Mixing()
    {
        await whisk.SlideTo(x: 500);
        await whisk.DroppedOn(bowl);
        await whisk.HeldFor(2, filling: part => Whisked = part);
        await whisk.GoHome();
        nextButton.IsVisible = true;
        await nextButton.Pressed();
    }
}

/// <summary>A picture without a drawing.</summary>
public sealed class Box(string name) : Picture
{
    public override string Name => name;
    public override Vector2 Size => new(100);
    public override void Draw(SKCanvas canvas) => canvas.Clear(SKColors.Orange);
    /// <summary>
    /// Min and Max test both coordinates at once, edges included: with a margin of 10, (-10, 110)
    /// is covered and (-11, 50) is not.
    /// </summary>
    public override bool Covers(Vector2 point, float margin = 0) =>
        Vector2.Min(point, new(-margin)) == new Vector2(-margin) && Vector2.Max(point, new(100 + margin)) == new Vector2(100 + margin);
}
