namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The piglet is so happy at weddings that she hums with her snout, with each tier a little longer, and sheds one tear. It turns out to be the wedding march.</summary>
public sealed class Witness
{
    const float Beat = 0.42f;
    static readonly (int HalfTones, float Beats)[] march = [(0, 1), (5, 0.75f), (5, 0.25f), (5, 2), (0, 1), (7, 0.75f), (4, 0.25f), (5, 2)];
    static readonly Spray tears = new(Pictures.Tear)
    {
        Width = (38, 30), Life = (0.9f, 1.1f), Speed = (10, 20), Direction = -90, Spread = 0, Gravity = 260, Spin = 0,
    };
    readonly Character piglet;
    readonly Particles eye;
    int notes;

    public Witness(Character piglet)
    {
        this.piglet = piglet;
        eye = new(piglet, tears, 74, 8, order: 2);
    }

    /// <summary>Who catches the veil will be the next bride.</summary>
    internal async Task Catch(Hat veil)
    {
        await veil.LandOn(piglet);
        veil.Remove();
        var width = 2.44f * piglet.Extent.X;         // all three in register
        _ = new Image(piglet, Pictures.VeilBehind, width: width, order: -1) { LetsPressesThrough = true };
        _ = new Image(piglet, Pictures.VeilWorn, width: width, order: 9) { LetsPressesThrough = true };
        piglet.Cheer();
    }

    /// <summary>For joy.</summary>
    public void Sob()
    {
        piglet.Play(Effects.Sniff);
        piglet.Smile();
        eye.Burst(1);
    }

    /// <summary>How beautiful! One note more each time.</summary>
    public Task Cry() => Blow(++notes);

    public Task PlayMarch() => Blow(march.Length);

    async Task Blow(int count)
    {
        foreach (var (halfTones, beats) in march.Take(count))
        {
            var note = piglet.Play(Effects.NoseTrumpet, speed: MathF.Pow(2, halfTones / 12f));
            piglet.Smile();
            piglet.Squash(-0.08f, 0.3f);
            await After(beats * Beat);
            note.Stop();
        }
        Sob();
        piglet.Cheer();
    }
}
