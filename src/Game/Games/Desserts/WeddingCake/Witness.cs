namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The elephant trumpets for joy, with each tier a little longer: it turns out to be the wedding march. Her tears come out of her trunk, as a fountain.</summary>
public sealed class Witness
{
    const float Beat = 0.42f;
    static readonly (int HalfTones, float Beats)[] march = [(0, 1), (5, 0.75f), (5, 0.25f), (5, 2), (0, 1), (7, 0.75f), (4, 0.25f), (5, 2)];
    static readonly Spray tears = new(Pictures.Tear)
    {
        Width = (38, 30), Life = (1.1f, 1.4f), Speed = (250, 640), Direction = 58, Spread = 40, Gravity = 800, Spin = 0,
    };
    readonly Character elephant;
    readonly Particles trunk;
    int notes, sobs;

    public Witness(Character elephant)
    {
        this.elephant = elephant;
        trunk = new(elephant, tears, 124, 72, order: 10);
    }

    /// <summary>Who catches the veil will be the next bride.</summary>
    internal async Task Catch(Hat veil)
    {
        await veil.LandOn(elephant);
        veil.Remove();
        var width = 2.44f * elephant.Extent.X;       // all three in register
        _ = new Image(elephant, Pictures.VeilBehind, width: width, order: -1) { LetsPressesThrough = true };
        _ = new Image(elephant, Pictures.VeilWorn, width: width, order: 9) { LetsPressesThrough = true };
        elephant.Cheer();
    }

    /// <summary>For joy.</summary>
    public void Sob()
    {
        elephant.Play(Effects.Sniff);
        elephant.Smile();
        trunk.Burst(5 + Math.Min(15, sobs++));
    }

    /// <summary>How beautiful! One note more each time.</summary>
    public Task Cry() => Blow(++notes);

    public Task PlayMarch() => Blow(march.Length);

    async Task Blow(int count)
    {
        foreach (var (halfTones, beats) in march.Take(count))
        {
            var note = elephant.Play(Effects.NoseTrumpet, speed: MathF.Pow(2, halfTones / 12f));
            elephant.Smile();
            elephant.Squash(-0.08f, 0.3f);
            await After(beats * Beat);
            note.Stop();
        }
        Sob();
        elephant.Cheer();
    }
}
