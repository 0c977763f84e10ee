namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// A dog's long ears. They fly behind whatever his head does, and in the wind they turn like the sails of a mill. Once he was shaken they hang over his eyes, and he
/// lifts one like a curtain.
/// </summary>
sealed class Ears : Thing
{
    const float Wide = 330, Long = 117;              // his face, and an ear across
    const float Over = 44, Highest = 170;            // degrees: before his eyes, and right up
    const float Thrown = 0.35f, Hardest = 900;       // by how much his head throws them, and by no more than this
    const float Fast = 1100;
    static readonly Vector2 root = new(84, 84), hanging = new(-29, -86);
    static readonly Faces bare = Faces.Dog with
    {
        Idle = Pictures.DogIdleBlank, Hungry = Pictures.DogOpenMouthBlank, Blink = Pictures.DogBlink, Happy = Pictures.DogHappy,
        Chewing = Pictures.DogChewing, Chewing2 = Pictures.DogChewing2,
    };
    readonly Character dog;
    readonly Image glow;
    readonly Image[] ears;
    readonly Spring[] lifts = new Spring[2];
    Vector2 place, pace;                             // of his head
    float wind, turned;
    bool isBlind;

    public Ears(Character dog) : base(dog, order: 1)
    {
        (this.dog, LetsPressesThrough, dog.Faces) = (dog, true, bare);
        glow = new(this, Pictures.HotCheeks, width: Wide) { Opacity = 0 };
        ears = [.. new[] { -1, 1 }.Select(side => new Image(new Thing(this, side * root.X, root.Y, order: 1) { Scale = new(-side, 1) },
            Pictures.Ear, hanging.X, hanging.Y, Long) { LetsPressesThrough = true })];
    }

    /// <summary>How much wind there is: from 0 to 1, in which he is nearly carried off.</summary>
    public void Whirl(float part) => wind = Fast * (0.4f + 0.6f * part);

    /// <summary>A start throws them up, and they come down over his eyes.</summary>
    public async Task Jolt()
    {
        if (isBlind || wind > 0) return;
        dog.Play(Effects.Squeak);
        for (var i = 0; i < lifts.Length; i++) lifts[i].Speed += 900;
        await dog.Hop(30);
        await LookOut();
    }

    /// <summary>So near the stove his cheeks glow, redder with each pat of butter.</summary>
    public void Heat(float part)
    {
        dog.OpenMouth(0.8f);
        glow.FadeTo(part, 0.5f);
    }

    /// <summary>Phew!</summary>
    public void CoolDown()
    {
        Play(Effects.Sigh);
        glow.FadeTo(0, 0.6f);
        dog.Cheer(1);
    }

    /// <summary>The flour sighs onto his head, and lies there like snow until he sneezes.</summary>
    public async Task Whiten()
    {
        await Until(() => !isBlind);
        var flour = new Particles(this, Sprays.Cloud(Pantry.FlourPuff) with { Width = (40, 150), Speed = (60, 260) }, order: 2);
        flour.Burst(9);
        var snow = new Image(this, Pantry.FlourPuff, 0, 118, 250, order: 2);
        snow.Squash(0.4f);
        await After(1);
        dog.Play(Effects.Sneeze);
        flour.Burst(14);
        snow.Remove();
        await dog.Hop(50);
    }

    /// <summary>Once round like sails, in the colour of what the child has chosen.</summary>
    public async Task Twirl(Palette? colour = null)
    {
        if (wind > 0) return;
        Play(Effects.Thwip);
        if (colour is not null) foreach (var ear in ears) ear.Picture = Pictures.Ear.Recoloured(Palette.MeatCooked, colour);
        wind = Fast;
        await After(0.8f);
        wind = 0;
        dog.Cheer(1);
        await After(0.7f);
        foreach (var ear in ears) ear.Picture = Pictures.Ear;
    }

    /// <summary>Who has turned off the light?</summary>
    public async Task LookOut()
    {
        const float side = -84;
        (isBlind, wind) = (true, 0);
        await After(0.2f);
        await dog.Left.Raise(side, -60);
        Play(Effects.Whistle);
        isBlind = false;
        await dog.Left.Raise(side - 40, 30, 0.35f);
        Alongside(dog.Left.DrawBack());
        dog.Cheer(1);
    }

    protected override void Advance(float seconds)
    {
        var (there, before) = (dog.ToScene(root), pace);
        (pace, place) = ((there - place) / seconds, there);
        var jerk = Math.Clamp(pace.Y - before.Y, -Hardest, Hardest);
        turned = wind > 0 ? turned + wind * seconds : float.Lerp(turned, 360 * MathF.Round(turned / 360), Ease.Follow(8 * seconds));
        for (var i = 0; i < ears.Length; i++)
        {
            ref var lift = ref lifts[i];
            lift.Aim = wind > 0 ? 90 : isBlind ? -Over : 4 * MathF.Sin(1.7f * Scene.Clock.Now + i);
            lift.Speed -= Thrown * jerk;
            lift.Pull(70, 6, seconds);
            if (lift.Value is < -Over or > Highest) (lift.Value, lift.Speed) = (Math.Clamp(lift.Value, -Over, Highest), 0);
            ears[i].Parent!.Turn = (i == 0 ? -1 : 1) * lift.Value - turned;
        }
    }
}
