namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>The tin elephant again, and its trunk is full of oil.</summary>
sealed class Sprayer : Thing
{
    static readonly Vector2 tip = new(-150, -150);
    readonly Thing trunk;

    /// <summary>It stands there, and looks to the right.</summary>
    public Sprayer(Panel ring, float x, float y) : base(ring, x, y, order: 11)
    {
        const float size = 0.56f;
        Scale = new(-size, size);
        foreach (var side in (int[])[1, -1]) _ = new Image(new Thing(this, -side * 225, 40, order: -1) { Scale = new(side, 1) }, Pictures.TinEar, -145, -5, 330);
        _ = new Image(this, Pictures.TinElephant, 0, 106, 560);
        trunk = new(this, 0, 40, order: 1) { Turn = -38 };
        _ = new Image(trunk, Pictures.TinTrunk, -110, -135, 420);
    }

    /// <summary>Up with the trunk, and all round the hoop.</summary>
    public async Task Spray(FireHoop hoop)
    {
        Play(Effects.DeepBreath);
        await trunk.TurnTo(-75, 0.25f, ease: Ease.Back);
        Play(Effects.NoseTrumpet);
        Play(Effects.Spray);
        trunk.Grow(0.2f, 0.6f);
        await hoop.Takes(trunk.ToScene(tip));
    }
}
