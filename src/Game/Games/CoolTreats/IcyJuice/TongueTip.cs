namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>The end of the frog's tongue, to tug at. The rest of it follows out of his mouth.</summary>
sealed class TongueTip : Image
{
    const float Long = 140, Ajar = 0.1f;
    readonly Character frog;
    readonly Band rest;
    Tray? mouth;
    Vector2 lips;
    float low;

    public TongueTip(Panel panel, Character frog) : base(panel, Interface.Heart, width: 130, order: Layers.Controls) =>
        (this.frog, rest) = (frog, new(this, Palette.Pink, 62, order: -1) { HasGroove = true, LetsPressesThrough = true });

    /// <summary>It hangs out between these lips, and over the lower one of the wide mouth as far as that is open.</summary>
    public void HangOut(Tray wide, Vector2 between, float deep)
    {
        (mouth, lips, low) = (wide, between, deep);
        Drop(0);
    }

    /// <summary>So far below the lips it comes out from now on.</summary>
    public void Drop(float below)
    {
        MoveTo(lips - new Vector2(0, below + Long), 0.25f);
        Wobble(12, 0.6f);
    }

    protected override void Advance(float seconds)
    {
        var open = mouth?.Scale.Y ?? 0;
        if (open < Ajar) frog.OpenMouth(0.1f);       // he has only one
        var root = ToLocal(lips - new Vector2(0, open * low));
        rest.Lie(root, root / 2, Vector2.Zero);
    }
}
