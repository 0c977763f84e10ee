using SkiaSharp;
using static Pipkin.Engine.Script;
namespace Pipkin.Tests;

/// <summary>The smallest game: an egg into the bowl, the whisk held, and Next.</summary>
public sealed class Practice : Scene
{
    readonly Image Egg, Bowl, Whisk, NextButton;

    public Practice()
    {
        Bowl = new(this, new Box("Bowl"), y: -100, width: 500);
        Egg = new(this, new Box("Egg"), x: 2000, width: 140, order: 1);
        Whisk = new(this, new Box("Whisk"), x: 2000, width: 200, order: 1);
        NextButton = new(this, new Box("NextButton"), x: 700, y: -400, width: 200) { IsVisible = false };
    }

    public float Whisked { get; private set; }
    protected override IEnumerable<Func<Task>> Stages => [Filling, Mixing];

    async Task Filling()
    {
        await Egg.SlideTo(x: -600);
        await Egg.DroppedOn(Bowl);
        await Egg.FadeTo(0);
    }

    async Task Mixing()
    {
        await Whisk.SlideTo(x: 500);
        await Whisk.DroppedOn(Bowl);
        await Whisk.HeldFor(2, filling: part => Whisked = part);
        await Whisk.GoHome();
        NextButton.IsVisible = true;
        await NextButton.Pressed();
    }
}

/// <summary>A picture without a drawing.</summary>
public sealed class Box(string name) : Picture
{
    public override string Name => name;
    public override Vector2 Size => new(100);
    public override void Draw(SKCanvas canvas) => canvas.Clear(SKColors.Orange);
    public override bool Covers(Vector2 point, float margin = 0) =>
        Vector2.Min(point, new(-margin)) == new Vector2(-margin) && Vector2.Max(point, new(100 + margin)) == new Vector2(100 + margin);
}
