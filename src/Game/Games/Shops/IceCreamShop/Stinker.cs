/*
 * Stretches a rotten thing while it is carried and flattens it while it lies, and lets off wisps
 * faster in the hand; they go into Particles handed in from outside, so they stay behind when the
 * body moves on.
 */
using SkiaSharp;
namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Something rotten. It sags from the finger and trails green wisps.</summary>
sealed class Stinker : Thing
{
    const float Lying = 0.5f, Carried = 9;          // wisps a second
    static readonly Picture mould = Vegetables.MudSpots.Recoloured(Palette.Chocolate, Palette.Pistachio);
    readonly Image body;
    readonly Particles wisps;
    float due;

    public Stinker(Thing panel, Particles wisps, Picture picture, float x, float foot, float size) : base(panel, x, order: 1)
    {
        (this.wisps, IsLoose, due) = (wisps, true, Scene.Loop?.Random.NextSingle() ?? 0.5f);
        body = new(this, picture, width: picture.WidthIn(size)) { Tint = new SKColor(0xDE, 0xD2, 0xA8) };
        // x serves as the angle too, so equal pictures get their mould turned differently.
        _ = new Image(new Mask(body, picture, width: body.Width) { LetsPressesThrough = true }, mould, 0, -0.05f * body.Height, 0.65f * body.Height) { Turn = x };
        Position = new(x, foot + body.Height / 2);
        _ = new Shadow(this) { Foot = (0, -0.42f * body.Height, 0.8f * body.Width) };
    }

    public override Vector2 Extent => body.Extent;

    protected override void Advance(float seconds)
    {
        Slant = Parent is Panel && !IsOnTop ? this.Rocking : 0;
        var limp = IsOnTop ? new Vector2(0.84f, 1.35f) : new(1.06f, 0.92f);
        body.Scale = Vector2.Lerp(body.Scale, limp, Ease.Follow(7 * seconds));
        // At a scale of 1.35 a body 100 high moves down by 17.5, which keeps its top at 50.
        body.Position = new(0, (1 - body.Scale.Y) * body.Height / 2);         // it hangs by its upper end
        // The fraction stays in due, so the rate holds whatever the frame length; a long frame
        // lets off several.
        for (due += seconds * (IsOnTop ? Carried : Lying); due >= 1; due--) wisps.Burst(1, wisps.ToLocal(body.Place));
    }
}
