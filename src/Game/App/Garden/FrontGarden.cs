namespace Pipkin;

/// <summary>The garden before Pipkin's house.</summary>
sealed class FrontGarden : Thing
{
    static readonly Spray hearts = new(Interface.Heart.Recoloured(Palette.Berry, Palette.Pink))
    {
        Width = (24, 64), Life = (2, 2.8f), Speed = (70, 110), Direction = 12, Spread = 24, Gravity = -4, Spin = 20,
        Area = new(18, 4), Rate = 1.6f,
    };
    readonly Toy[] toys;

    /// <param name="hasMill">Who sits before it would wear its sails like a hat.</param>
    public FrontGarden(Thing screen, bool hasMill = false) : base(screen)
    {
        Toy[] sky =
        [
            new Sun(this, -750, 350),
            new Cloud(this, -420, 400, 0.85f), new Cloud(this, -880, 60, 0.7f), new Cloud(this, 60, 470, 0.6f),
            new Cloud(this, 430, 330, 0.75f), new Cloud(this, 880, 230, 0.9f),
        ];
        _ = new Image(this, Art.Garden.Land, width: 1920) { IsFixed = true };
        _ = new Particles(this, hearts, 688, 362) { Flows = true };
        Door = new(this, 616, -120);
        toys =
        [
            .. sky, Door, .. hasMill ? [new Mill(this, -364, 11)] : (Toy[])[],
            new Butterfly(this, Art.Garden.Butterfly, 800, 30),
            new Butterfly(this, Art.Garden.Butterfly.Recoloured(Palette.Plum, Palette.Orange), 690, -150),
        ];
    }

    public Door Door { get; }

    /// <summary>Lets a child play with it.</summary>
    public void Open()
    {
        foreach (var toy in toys) Allow(toy.Pressed().TakesBack(), toy.Answer);
    }
}
