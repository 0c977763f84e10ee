namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>The end of the frog's tongue, to tug at. The rest of it follows out of his mouth.</summary>
sealed class TongueTip : Image
{
    readonly Character frog;
    readonly Band rest;

    public TongueTip(Panel panel, Character frog) : base(panel, Interface.Heart, width: 130, order: Layers.Controls) =>
        (this.frog, rest) = (frog, new(this, Palette.Pink, 62, order: -1) { HasGroove = true, LetsPressesThrough = true });

    /// <summary>Where it comes out, in the scene.</summary>
    public Vector2 Root { get; set; }

    protected override void Advance(float seconds)
    {
        frog.OpenMouth(0.1f);
        var root = ToLocal(Root);
        rest.Lie(root, root / 2, Vector2.Zero);
    }
}
