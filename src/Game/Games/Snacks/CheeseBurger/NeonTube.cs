namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>One tube of a neon sign. It glows as far as a finger has run along it.</summary>
sealed class NeonTube : Thing
{
    const float Wide = 740, Length = 380;            // how far a finger has to go
    readonly Image glass, gas;

    public NeonTube(Thing sign, Drawing look, Palette colour, float y) : base(sign, 0, y, order: 4)
    {
        glass = new(this, look.Recoloured(Palette.Pink, colour), width: Wide) { Opacity = 0.5f };
        gas = new(this, look.Recoloured(Palette.Pink, colour), width: Wide, order: 1) { Fill = 0 };
    }

    public override Vector2 Extent => new(Wide / 2, glass.Height / 2);
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), Extent + new Vector2(margin));

    /// <summary>It is wanted now, and glimmers already.</summary>
    public void Glimmer() => glass.FadeTo(1, 0.3f);

    /// <summary>Who only touches it has found its switch.</summary>
    public Invitation<NeonTube> Lit() => OneOf([this]).RubbedOn(this, Length, part => gas.Fill = MathF.Max(gas.Fill, part)).OrPressed(OneOf([this]));

    /// <summary>Bzzt! Off, on...</summary>
    public async Task Flicker()
    {
        Play(Effects.Switch);
        gas.Fill = 1;
        foreach (var bright in (float[])[0.2f, 1, 0.4f, 1])
        {
            gas.Opacity = bright;
            await After(0.05f);
        }
    }
}
