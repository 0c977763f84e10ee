namespace Pipkin.Games.Desserts.Churros;

/// <summary>The piglet, who can't hear castanets and keep still. The faster they clack, the faster he dances.</summary>
sealed class Dancer : Thing
{
    const float Cooling = 1.6f;
    static readonly Spray tune = new(Interface.MusicNote, Interface.MusicNotes)
    {
        Width = (40, 74), Life = (0.9f, 1.5f), Speed = (160, 300), Spread = 130, Gravity = -40, Spin = 30, Area = new(120, 40),
    };
    readonly Character piglet;
    readonly Hideout floor;
    readonly Image rose;
    readonly Thing[] arms;
    readonly Particles notes;
    float beat, heat;
    int steps;

    public Dancer(Game game) : base(game)
    {
        piglet = game.Guest;
        floor = new(game);
        notes = new(piglet, tune, y: 160, order: 3);
        arms = [.. new[] { -1, 1 }.Select(side => Arm(side))];
        rose = new(piglet, Pictures.Rose, 22, -80, 200, order: 4);
        HasRose = false;
    }

    Thing Arm(int side)
    {
        var arm = new Thing(piglet, side * 112, -205, order: 2);
        _ = new Image(arm, Characters.PigletTrotter, 0, 105, 122);
        return arm;
    }

    bool HasRose { set => rose.IsVisible = arms[0].IsVisible = arms[1].IsVisible = value; }

    /// <summary>He stands here, with room to bend his knees.</summary>
    public void Stand(float x) => floor.Take(piglet, x);

    /// <summary>One clack is one step.</summary>
    public void Clack()
    {
        Scene.Speaker.Play(Effects.Castanet, speed: steps % 2 == 0 ? 1 : 1.12f);
        (steps, heat) = (steps + 1, 1);
        piglet.Smile();
        piglet.Hop(-24, 0.25f);
        notes.Burst(1);
    }

    /// <summary>So many clacks while something goes from 0 to 1.</summary>
    public Action<float> Clacks(int times)
    {
        var heard = 0;
        return part =>
        {
            for (; heard < (int)(part * times); heard++) Clack();
        };
    }

    /// <summary>Now it is serious: he dives under the counter, and comes up with a rose between his teeth.</summary>
    public async Task TakeRose()
    {
        Scene.Speaker.Play(Effects.Sniff);
        Alongside(piglet.Duck());
        await After(0.35f);
        HasRose = true;
        Scene.Speaker.Play(Effects.Pop);
        Clack();
    }

    /// <summary>Olé! Once round himself.</summary>
    public async Task Twirl()
    {
        Clack();
        await piglet.ScaleTo(new Vector2(-1, 1), 0.22f, ease: Ease.InOut);
        Clack();
        await piglet.ScaleTo(1, 0.22f, ease: Ease.InOut);
    }

    /// <summary>The dance isn't over: now it is somebody else's turn.</summary>
    public async Task ThrowRoseTo(Character friend)
    {
        await Twirl();
        HasRose = false;
        var flying = new Image(Scene, Pictures.Rose, width: 200, order: Layers.Controls) { Position = rose.Place };
        Scene.Speaker.Play(Effects.WhooshIn);
        friend.OpenMouth(0.7f);
        Alongside(flying.TurnTo(720, 0.7f, ease: Ease.Linear));
        await flying.JumpTo(friend.Mouth, 260, 0.7f);
        flying.PutOn(friend);
        (flying.Turn, flying.Order) = (0, 4);
        Scene.Speaker.Play(Effects.BiteCrunchy);
        friend.Cheer(3);
        piglet.Cheer(3);
        await friend.Squash(0.1f);
    }

    protected override void Advance(float seconds)
    {
        if (heat == 0) return;
        heat = MathF.Max(0, heat - seconds / Cooling);
        beat = float.Lerp(beat, steps, 1 - MathF.Exp(-12 * seconds));
        var sway = MathF.Min(1, 2 * heat) * MathF.Cos(beat * MathF.PI);
        piglet.Turn = 9 * sway;
        for (var i = 0; i < arms.Length; i++) arms[i].Turn = 16 - 32 * i + 24 * sway;
    }
}
