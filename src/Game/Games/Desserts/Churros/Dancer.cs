namespace Pipkin.Games.Desserts.Churros;

/// <summary>A cow who can't hear castanets and keep still. The faster they clack, the faster she dances.</summary>
sealed class Dancer : Thing
{
    const float Cooling = 1.6f, Narrow = 0.7f;
    static readonly Spray tune = new(Interface.MusicNote, Interface.MusicNotes)
    {
        Width = (40, 74), Life = (0.9f, 1.5f), Speed = (160, 300), Spread = 130, Gravity = -40, Spin = 30, Area = new(120, 40),
    };
    static readonly Spray breath = Sprays.Steam with { Width = (30, 110), Life = (0.5f, 0.9f), Speed = (260, 420), Area = new(4, 4) };
    readonly Character cow;
    readonly Image rose;
    readonly Particles notes;
    readonly Particles[] steam;
    float beat, heat;
    int steps, snorts;

    public Dancer(Game game) : base(game)
    {
        cow = game.Guest;
        notes = new(cow, tune, y: 160, order: 3);
        steam = [.. new[] { -1, 1 }.Select(side => new Particles(cow, breath with { Direction = 90 - 75 * side }, 38 * side, -42, order: 5))];
        rose = new(cow, Pictures.Rose, 71, -73, 280, order: 4) { IsVisible = false };       // it hides her daisy
    }

    /// <summary>She has seen red, too: more steam comes out of her nose each time.</summary>
    public void Snort()
    {
        Play(Effects.Sniff, speed: 0.7f);
        cow.Squash(0.1f);
        foreach (var nostril in steam) nostril.Burst(6 + 2 * snorts);
        snorts++;
    }

    /// <summary>One clack is one step.</summary>
    public void Clack()
    {
        Play(Effects.Castanet, speed: steps % 2 == 0 ? 1 : 1.12f);
        (steps, heat) = (steps + 1, 1);
        cow.Smile();
        cow.Hop(-24, 0.25f);
        notes.Burst(1);
    }

    /// <summary>So many clacks while something goes from 0 to 1.</summary>
    public Action<float> Clacks(int times, Action<float> each)
    {
        var heard = 0;
        return part =>
        {
            for (; heard < (int)(part * times); heard++)
            {
                Clack();
                each(part);
            }
        };
    }

    /// <summary>Now it is serious: she dives under the counter, and comes up with a rose between her teeth.</summary>
    public async Task TakeRose()
    {
        Play(Effects.Sniff);
        cow.Duck();
        await After(0.35f);
        cow.Left.Bend = cow.Right.Bend = 0.5f;
        rose.IsVisible = true;
        Play(Effects.Pop);
        Clack();
    }

    /// <summary>Olé! Once round herself.</summary>
    public async Task Twirl()
    {
        var size = cow.FullScale.Y;                  // from far away she is small
        Clack();
        for (var side = 1; side >= -1; side -= 2)
        {
            await cow.ScaleTo(size * new Vector2(Narrow * side, 1), 0.12f, ease: Ease.In);
            cow.Scale = size * new Vector2(-Narrow * side, 1);
            await cow.ScaleTo(size * new Vector2(-side, 1), 0.12f);
            Clack();
        }
    }

    /// <summary>The dance isn't over: now it is somebody else's turn.</summary>
    public async Task ThrowRoseTo(Character friend)
    {
        await Twirl();
        rose.IsVisible = false;
        Alongside(cow.Left.DrawBack());
        Alongside(cow.Right.DrawBack());
        var thrown = new Image(cow, Pictures.Rose, width: 200) { Position = rose.Position };
        thrown.PutOn(Scene);
        thrown.Order = Layers.Controls;
        Play(Effects.WhooshIn);
        friend.OpenMouth(0.7f);
        await thrown.JumpTo(friend.Mouth, 260, 0.7f, turn: 720);
        thrown.PutOn(friend);
        (thrown.Position, thrown.Turn, thrown.Order) = (friend.ToLocal(friend.Mouth), 0, 4);      // it may have ridden on
        Play(Effects.BiteCrunchy);
        friend.Cheer(3);
        cow.Cheer(3);
        await friend.Squash(0.1f);
    }

    protected override void Advance(float seconds)
    {
        if (heat == 0) return;
        heat = MathF.Max(0, heat - seconds / Cooling);
        beat = float.Lerp(beat, steps, Ease.Follow(12 * seconds));
        var sway = MathF.Min(1, 2 * heat) * MathF.Cos(beat * MathF.PI);
        cow.Turn = 9 * sway;
        if (!rose.IsVisible) return;
        cow.Left.Lift(-205 - 30 * sway, 55 + 30 * sway);
        cow.Right.Lift(205 - 30 * sway, 55 - 30 * sway);
    }
}
