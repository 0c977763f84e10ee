/*
 * Shows a pair of arms on their owner for as long as Clap runs. Both use the same two positions,
 * because the right one hangs in a parent that is mirrored by a scale of -1.
 */
namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Somebody's two hands, when they clap.</summary>
sealed class Applause : Thing
{
    static readonly Vector2 apart = new(-2, 12), together = new(46, 16);
    readonly Image left, right;

    /// <param name="arm">Drawn in register with its owner, and the same on both sides.</param>
    public Applause(Character owner, Picture arm) : base(owner, order: 2)
    {
        IsVisible = false;
        left = new(this, arm, width: 2 * owner.Extent.X);
        right = new(new Thing(this) { Scale = new(-1, 1) }, arm, width: left.Width);
    }

    public async Task Clap(int times = 7)
    {
        (IsVisible, left.Position, right.Position) = (true, apart, apart);
        // One clap takes 0.09 + 0.11 = 0.2 seconds, so seven last 1.4. Only the right hand is
        // awaited, as the left takes just as long.
        for (var i = 0; i < times; i++)
        {
            Alongside(left.MoveTo(together, 0.09f, ease: Ease.In));
            await right.MoveTo(together, 0.09f, ease: Ease.In);
            if (i == 0) Scene.Speaker.Play(Effects.Clap);
            Alongside(left.MoveTo(apart, 0.11f));
            await right.MoveTo(apart, 0.11f);
        }
        IsVisible = false;
    }
}
