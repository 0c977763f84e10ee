namespace Pipkin.Kit;

/// <summary>A frying pan for the stove: it sizzles, bubbles and steams while something fries in it.</summary>
public sealed class FryingPan : Vessel
{
    const float Wide = 720;
    static readonly Spray froth = new(Interface.Bubble.Recoloured(Palette.Sky, Palette.Butter))
    {
        Width = (5, 24), Life = (0.3f, 0.8f), Speed = (4, 20), Gravity = 0, Area = new(160, 44), Rate = 22,
    };
    static readonly Spray spits = new(Interface.OilDrop)
    {
        Width = (16, 9), Life = (0.4f, 0.6f), Speed = (250, 420), Spread = 60, Gravity = 1500, Area = new(140, 30), Rate = 4,
    };
    readonly Stove stove;
    readonly Particles bubbles, drops, steam;
    readonly Noise sizzle;

    public FryingPan(Stove stove, float x = 107, float y = 40) : base(stove.Top, Vessels.FryingPanBack, Vessels.FryingPanFront, x, y, Wide)
    {
        (this.stove, IsOnTable) = (stove, false);
        Bottom = new(Inside, Middle.X, Middle.Y, order: 1);
        bubbles = new(Inside, froth, Middle.X, Middle.Y, order: 5);
        drops = new(Inside, spits, Middle.X, Middle.Y, order: 6);
        steam = new(Inside, Sprays.Steam, Middle.X, 90, order: 5);
        sizzle = new(this, Loops.Sizzle);
    }

    /// <summary>What lies here lies in the middle of the pan.</summary>
    public Thing Bottom { get; }
    /// <summary>The picture's middle is nearer to the handle.</summary>
    public override Vector2 Middle => new(-0.15f * Width, 0.03f * Width);
    private protected override Start Filling => new(Middle, new(0.2f));

    /// <summary>Hot fat is in it. It is heard and seen as long as the stove is on.</summary>
    public bool IsHot { get; set; }

    bool IsFilled
    {
        get
        {
            for (var i = 0; i < Bottom.Children.Count; i++) if (Bottom.Children[i].IsVisible) return true;
            return false;
        }
    }

    protected override void Advance(float seconds)
    {
        sizzle.IsOn = steam.Flows = IsHot && stove.IsOn;
        bubbles.Flows = drops.Flows = sizzle.IsOn && IsFilled;
    }

    /// <summary>A push by the child: what lies in it hops, hisses and steams.</summary>
    public async Task Jiggle()
    {
        Scene.Speaker.Play(Effects.Splash);
        for (var i = 0; i < Bottom.Children.Count; i++) Alongside(Bottom.Children[i].Squash(0.2f));
        drops.Burst(5);
        steam.Burst(2);
        await this.Shake(14, 0.5f);
    }

    /// <summary>Butter slides about, gets smaller, and ends as a golden puddle.</summary>
    public async Task Melt(Food butter, float seconds)
    {
        butter.PutOn(Bottom);
        await butter.MoveTo(0, 30, 0.2f, ease: Ease.In);
        Scene.Speaker.Play(Effects.ButterPlop);
        Alongside(butter.Squash());
        IsHot = true;
        Alongside(butter.MoveAlong([new(-90, 10), new(20, -25), new(90, 15), new(10, 30), new(-50, 0), new(0, 0)], seconds));
        Alongside(butter.ScaleTo(new Vector2(2.5f, 1.7f), seconds, ease: Ease.In));
        foreach (var look in new[] { Pantry.ButterMelting1, Pantry.ButterMelting2, Pantry.ButterMelted }) await butter.Become(look, seconds / 3);
    }

    /// <summary>What lies in it flies up, turns over and over, and lands on its other side.</summary>
    public async Task Toss(Food food, Picture otherSide)
    {
        const float seconds = 1.2f, halfTurns = 3, edge = 0.12f;
        Scene.Speaker.Play(Effects.WhooshIn);
        Alongside(this.Squash(0.05f));
        food.IsOnTop = true;
        Alongside(food.JumpTo(food.Position, 380 / ScaleInScene.Y, seconds));
        for (var i = 1; i <= halfTurns; i++)
        {
            await food.ScaleTo(new Vector2(1, edge), seconds / halfTurns / 2, ease: Ease.In);
            (food.Picture, otherSide) = (otherSide, food.Picture);
            await food.ScaleTo(new Vector2(1, i < halfTurns ? 1.6f : 1), seconds / halfTurns / 2);
        }
        food.IsOnTop = false;
        Scene.Speaker.Play(Effects.DropSoft);
        Alongside(this.Squash(0.05f));
        await food.Squash(0.2f);
    }
}
