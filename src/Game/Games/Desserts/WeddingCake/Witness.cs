namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The piglet cries at weddings. With each tier it blows its nose a little longer, and it turns out to be the wedding march.</summary>
public sealed class Witness
{
    const float Beat = 0.42f;
    static readonly (int HalfTones, float Beats)[] march = [(0, 1), (5, 0.75f), (5, 0.25f), (5, 2), (0, 1), (7, 0.75f), (4, 0.25f), (5, 2)];
    static readonly Spray tears = new(Pictures.Tear)
    {
        Width = (20, 30), Life = (0.8f, 1.2f), Speed = (320, 480), Direction = 50, Spread = 30, Gravity = 1100, Spin = 0, Rate = 9,
    };
    readonly Character piglet;
    readonly Particles[] eyes;
    readonly Image handkerchief;
    int notes;

    public Witness(Character piglet)
    {
        this.piglet = piglet;
        eyes = [new(piglet, tears with { Direction = 130 }, -56, 42, order: 2), new(piglet, tears, 56, 42, order: 2)];
        handkerchief = new(piglet, Pictures.Handkerchief, 0, -66, 165, order: 3) { IsVisible = false };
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

    /// <param name="tears">From each eye.</param>
    public void Sob(int tears = 2)
    {
        piglet.Play(Effects.Sniff);
        piglet.Smile();                              // for joy
        foreach (var eye in eyes) eye.Burst(tears);
    }

    /// <summary>How beautiful! One note more each time.</summary>
    public Task Cry() => Blow(++notes);

    public Task PlayMarch() => Blow(march.Length);

    async Task Blow(int count)
    {
        piglet.Play(Effects.Sniff);
        foreach (var eye in eyes) eye.Flows = true;
        await After(0.7f);
        Alongside(piglet.Left.Raise(-84, -62));
        Alongside(piglet.Right.Raise(84, -62));
        await handkerchief.PopUp();
        foreach (var (halfTones, beats) in march.Take(count))
        {
            var note = piglet.Play(Effects.NoseTrumpet, speed: MathF.Pow(2, halfTones / 12f));
            handkerchief.Punch(0.25f, beats * Beat);
            piglet.Squash(-0.06f, 0.3f);
            await After(beats * Beat);
            note.Stop();
        }
        foreach (var eye in eyes) eye.Flows = false;
        handkerchief.IsVisible = false;
        Alongside(piglet.Left.DrawBack());
        Alongside(piglet.Right.DrawBack());
        piglet.Cheer();
    }
}
