/*
 * Balances the glass on jets from the friends' mouths. Two springs hold the point where the jets
 * meet; Advance pulls them towards the finger, or along a swaying path without one, then sets
 * glass, foam and jets from that same point. The constructor takes the glass over, and the springs
 * start from where it stands.
 */
namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Two who have drunk too much. It spouts from their mouths, and on top of both jets the empty glass dances, wherever the finger leads it.</summary>
sealed class Fountain : Thing
{
    const float Thick = 96, Heavy = 0.05f, Steepest = 40;
    readonly Character[] friends;
    readonly Vessel glass;
    readonly Band[] jets;
    readonly Particles foam;
    Spring x, y;                                     // where the glass stands

    public Fountain(Game game, Vessel glass, Palette juice, params Character[] friends) : base(game, order: Layers.Controls - 3)
    {
        (this.friends, this.glass, LetsPressesThrough) = (friends, glass, true);
        jets = [.. friends.Select(_ => new Band(this, juice, Thick) { Taper = (0.6f, 1.25f), LetsPressesThrough = true })];
        var drops = Sprays.Spatter(Interface.JuiceBubble.Recoloured(Palette.Sky, juice));
        foam = new(this, drops with { Width = (50, 110), Life = (0.8f, 1.2f), Rate = 45, Spread = 200, Opacity = 1 }, order: 1) { Flows = true };
        glass.PutOn(this);
        glass.Order = 2;
        glass.ScaleTo(1.15f, 0.3f);
        (x, y) = (new(glass.Position.X), new(glass.Position.Y - Half));
    }

    /// <summary>
    /// Worked out anew at each use, because the glass is still growing at first.
    /// </summary>
    float Half => glass.Scale.Y * glass.Extent.Y;

    protected override void Advance(float seconds)
    {
        var (pointer, now) = (Scene.Loop.Pointer, Scene.Clock.Now);
        // Without a finger the aim drifts up to 110 sideways and between 140 and 260 in height,
        // under the cap of 270.
        var goal = pointer.IsDown ? pointer.Place : new(110 * MathF.Sin(1.7f * now), 200 + 60 * MathF.Sin(3.1f * now));
        (x.Aim, y.Aim) = (goal.X, MathF.Min(goal.Y, 270));
        x.Pull(90, 8, seconds);
        y.Pull(90, 8, seconds);
        var top = new Vector2(x.Value, y.Value);
        (glass.Position, glass.Turn) = (top + new Vector2(0, 0.85f * Half), Math.Clamp(-Heavy * x.Speed, -Steepest, Steepest) + 6 * MathF.Sin(9 * now));
        foam.Position = top;
        foreach (var (friend, jet) in friends.Zip(jets))
        {
            friend.OpenMouth(0.1f);
            friend.Glance(glass.Place, 0.1f);
            var mouth = friend.Mouth;
            jet.Lie(mouth, new((mouth.X + top.X) / 2, MathF.Max(top.Y, mouth.Y) + 90), top);
        }
    }
}
