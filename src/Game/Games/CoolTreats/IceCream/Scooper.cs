namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Rolls ice cream into a ball, and sets it on top of the tower.</summary>
sealed class Scooper : Item
{
    const float Full = 0.42f, Heaped = 1.3f;         // the part of the picture that the ball fills, and how much larger it is than the spoon
    readonly Image ball;
    readonly Noise noise;

    public Scooper(Thing parent, float x, float y) : base(parent, Vessels.IceCreamScoop, x, y, 225, order: 6)
    {
        ball = new(this, Vessels.IceCreamScoopVanilla, 0, 0.26f * (Heaped - 1) * Height, Heaped * Width) { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true };
        noise = new(this, Loops.Stir);
        Lies = Lying;
    }

    Vector2 Tip => new(0, -0.3f * Height);

    /// <summary>By itself: through the bowl, until it is full.</summary>
    /// <param name="x">Where this flavour lies, from the bowl's middle.</param>
    public async Task RollUp(Vessel bowl, float x, Palette flavour)
    {
        var (middle, reach) = (bowl.Middle + new Vector2(x, 0), new Vector2(0.12f * bowl.Surface, 0));
        ball.Picture = Vessels.IceCreamScoopVanilla.Recoloured(Palette.Cream, flavour);
        await this.Reach(bowl.ToSceneAtRest(middle - reach), Tip, turn: 25, seconds: 0.25f);
        noise.IsOn = true;
        ball.FillTo(Full, 0.6f, ease: Ease.Linear);
        await this.Reach(bowl.ToSceneAtRest(middle + reach), Tip, turn: -25, seconds: 0.6f);
        noise.IsOn = false;
        Play(Effects.Pop);
        await this.Reach(bowl.ToSceneAtRest(middle + new Vector2(0, 190)), Tip, turn: 0, seconds: 0.2f);
    }

    /// <summary>Lets the ball go, and is free again while that falls.</summary>
    public async Task GiveTo(Tower tower)
    {
        await this.Reach(tower.Top + new Vector2(0, 190), Tip, turn: 0);
        Play(Effects.Lever);
        ball.Fill = 0;
        Alongside(tower.Takes(ToScene(Tip)));
    }
}
