namespace Pipkin.Kit;

/// <summary>A frying pan for the stove: fat spits as soon as something fries in it.</summary>
public sealed class FryingPan : Cookware
{
    internal static readonly Spray Fat = new(Interface.Bubble.Recoloured(Palette.Sky, Palette.Butter))
    {
        Width = (5, 24), Life = (0.3f, 0.8f), Speed = (4, 20), Gravity = 0, Area = new(160, 44), Rate = 22,
    };
    static readonly Spray spits = new(Interface.OilDrop)
    {
        Width = (16, 9), Life = (0.4f, 0.6f), Speed = (250, 420), Spread = 60, Gravity = 1500, Area = new(140, 30), Rate = 4,
    };
    readonly Particles drops;

    public FryingPan(Stove stove, float x = 107, float y = 75, Ware? ware = null) : this(stove, stove.Top, ware ?? Ware.FryingPan.In(stove), x, y, 720) { }

    /// <summary>No pan, but whatever else this heats.</summary>
    public FryingPan(Machine fire, Thing top, Ware ware, float x, float y, float width) : base(fire, top, ware, Loops.Sizzle, Fat, x, y, width) =>
        drops = new(Inside, spits, Middle.X, Middle.Y, order: Layers.Surface + 2);

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        drops.Flows = IsCooking;
    }

    public override Task Jiggle()
    {
        drops.Burst(5);
        return base.Jiggle();
    }

    /// <summary>Butter slides about, gets smaller, and ends as a golden puddle. Once it slides, the child may go on.</summary>
    public async Task Melt(Food butter, float seconds = Machine.Seconds)
    {
        butter.PutOn(Bottom);
        await butter.MoveTo(0, 30, 0.2f, ease: Ease.In);
        Play(Effects.ButterPlop);
        butter.Squash();
        IsHot = true;
        Alongside(Slide(butter, seconds));
        await After(0.5f);
    }

    async Task Slide(Food butter, float seconds)
    {
        using var pushes = CanBePushed();
        butter.MoveAlong([new(-90, 10), new(20, -25), new(90, 15), new(10, 30), new(-50, 0), new(0, 0)], seconds);
        butter.ScaleTo(new Vector2(2.5f, 1.7f), seconds, ease: Ease.In);
        foreach (var look in new[] { Pantry.ButterMelting1, Pantry.ButterMelting2, Pantry.ButterMelted }) await butter.Become(look, seconds / 3);
    }

    /// <summary>What lies in it flies up, turns over and over, and lands on its other side.</summary>
    public async Task Toss(Food food, Picture otherSide)
    {
        const float seconds = 0.7f, halfTurns = 3, edge = 0.12f;
        Play(Effects.WhooshIn);
        Squash(0.05f);
        food.IsOnTop = true;
        food.JumpTo(food.Position, 380 / ScaleInScene.Y, seconds);
        for (var i = 1; i <= halfTurns; i++)
        {
            await food.ScaleTo(new Vector2(1, edge), seconds / halfTurns / 2, ease: Ease.In);
            (food.Picture, otherSide) = (otherSide, food.Picture);
            await food.ScaleTo(new Vector2(1, i < halfTurns ? 1.6f : 1), seconds / halfTurns / 2);
        }
        food.IsOnTop = false;
        Play(Effects.DropSoft);
        Squash(0.05f);
        food.Squash(0.2f);
    }
}
