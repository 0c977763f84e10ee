/*
 * Lets juice cover the market as one moving group: sea and boats are children of water, so Rise
 * lifts them together by moving that alone. Water starts down at Away, and Advance only rocks the
 * boats within it.
 */
namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>All that they couldn't keep runs over the market. It rises with each glass, and flies go to sea in crates.</summary>
sealed class Flood : Crop
{
    const float Lowest = -330, Step = 150, Highest = 60, Away = -900, Wide = 2000;
    const float Top = 540;
    readonly Image sea;
    readonly Thing water;
    readonly Thing[] boats;

    public Flood(Game market) : base(market, 0, (Top + market.View.Back) / 2, 1920, Top - market.View.Back, Layers.Friends - 1)
    {
        LetsPressesThrough = true;
        water = new(this, 0, Away);
        boats = [.. new[] { -168f, 248 }.Select(x => new Thing(water, x, 0, order: -1))];
        foreach (var boat in boats)
        {
            _ = new Image(boat, Pictures.Fly, 0, 95, 130);
            _ = new Image(boat, Pictures.Crate, 0, 0, 230);
        }
        sea = new(water, Pictures.Sea, 0, 0, Wide) { LetsPressesThrough = true };
        // Hangs the picture by its top edge, which lies 50 above the water's origin however tall
        // the picture is.
        sea.Position = new(0, 50 - sea.Height / 2);
    }

    public void Rise(Palette juice, int time)
    {
        sea.Picture = Pictures.Sea.Recoloured(Palette.Sky, juice);
        // Times 0, 1 and 2 give -180, -30 and 60, since 120 is capped at Highest.
        water.MoveTo(0, MathF.Min(Highest, Lowest + Step * (time + 1)), 0.8f, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        foreach (var (i, boat) in boats.Index())
        {
            var swell = 2 * Scene.Clock.Now + 2 * i;
            (boat.Position, boat.Turn) = (new(boat.Position.X, 52 + 14 * MathF.Sin(swell)), 7 * MathF.Cos(swell));
        }
    }
}
