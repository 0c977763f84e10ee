namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>The tin elephant again, and its trunk is full of oil.</summary>
sealed class Sprayer : TinElephant
{
    static readonly Vector2 tip = new(-150, -150);

    /// <summary>It stands there, and looks to the right.</summary>
    public Sprayer(Panel ring, float x, float y) : base(ring, x, y, order: 11)
    {
        const float size = 0.56f;
        Scale = new(-size, size);
    }

    /// <summary>Up with the trunk, and all round the hoop.</summary>
    public async Task Spray(FireHoop hoop)
    {
        Play(Effects.DeepBreath);
        await Trunk.TurnTo(-75, 0.25f, ease: Ease.Back);
        Play(Effects.NoseTrumpet);
        Play(Effects.Spray);
        Trunk.Grow(0.2f, 0.6f);
        await hoop.Takes(Trunk.ToScene(tip));
    }
}
