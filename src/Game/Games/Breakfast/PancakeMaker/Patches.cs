namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>The black round a panda's eyes. It slips when he is shaken, and he pushes it up again like glasses.</summary>
sealed class Patches : Thing
{
    const float Wide = 330, Chin = -108, Beside = 290;
    readonly Character panda;
    readonly Image bare, glow, patches;

    public Patches(Character panda) : base(panda, order: 3)
    {
        (this.panda, LetsPressesThrough) = (panda, true);
        bare = new(this, Pictures.BareEyes, width: Wide) { IsVisible = false };
        glow = new(this, Pictures.HotCheeks, width: Wide) { Opacity = 0 };
        patches = new(this, Pictures.Patches, width: Wide, order: 1) { IsVisible = false };
    }

    /// <summary>How far they have slipped: from 0 to 1, which is his chin.</summary>
    public float Slipped
    {
        get;
        set
        {
            field = value;
            bare.IsVisible = patches.IsVisible = value > 0;
            patches.Position = new(0, value * Chin);
        }
    }

    /// <summary>A start lets them slip a little.</summary>
    public async Task Jolt()
    {
        if (Slipped > 0) return;
        Slipped = 0.25f;
        panda.Play(Effects.Squeak);
        await panda.Hop(30);
        await PushUp();
    }

    /// <summary>So near the stove his cheeks glow, redder with each pat of butter.</summary>
    public void Heat(float part)
    {
        panda.OpenMouth(0.8f);
        glow.FadeTo(part, 0.5f);
    }

    /// <summary>Phew!</summary>
    public void CoolDown()
    {
        Play(Effects.Sigh);
        glow.FadeTo(0, 0.6f);
        panda.Cheer(1);
    }

    /// <summary>The flour sighs onto his head, and lies there like snow until he sneezes.</summary>
    public async Task Whiten()
    {
        await Until(() => Slipped == 0);
        var flour = new Particles(this, Sprays.Cloud(Pantry.FlourPuff) with { Width = (40, 150), Speed = (60, 260) }, order: 2);
        flour.Burst(9);
        var snow = new Image(this, Pantry.FlourPuff, 0, 118, 250, order: 2);
        snow.Squash(0.4f);
        await After(1);
        panda.Play(Effects.Sneeze);
        flour.Burst(14);
        snow.Remove();
        await panda.Hop(50);
    }

    /// <summary>They whirl like a mixer, or fly up and turn over like a pancake, perhaps beside his face, in the colour of what the child has chosen.</summary>
    public async Task Flip(float upwards, Palette? colour = null)
    {
        if (Slipped > 0) return;
        Slipped = 0.01f;
        Play(Effects.Thwip);
        if (colour is not null) patches.Picture = Pictures.Patches.Recoloured(Palette.Iron, colour);
        await patches.JumpTo(colour is null ? Vector2.Zero : new(Beside, 60), upwards, 0.8f, turn: 360);
        if (colour is not null)
        {
            await After(0.7f);
            patches.Picture = Pictures.Patches;
            await patches.JumpTo(Vector2.Zero, upwards, 0.3f);
        }
        (patches.Turn, Slipped) = (0, 0);
        panda.Cheer(1);
    }

    public async Task PushUp()
    {
        await panda.Left.Raise(-75, patches.Position.Y - 45);
        await After(0.15f);
        Play(Effects.Whistle);
        Alongside(panda.Left.Raise(-75, -45, 0.35f));
        await patches.MoveTo(0, 0, 0.35f, ease: Ease.Back);
        Alongside(panda.Left.DrawBack());
        Slipped = 0;
        panda.Cheer(1);
    }
}
