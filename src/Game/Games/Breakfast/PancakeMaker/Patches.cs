namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>The black round a panda's eyes. It slips when he is shaken, and he pushes it up again like glasses.</summary>
sealed class Patches : Thing
{
    const float Wide = 330, Chin = -108;
    readonly Character panda;
    readonly Image bare, patches;
    bool isMelting;

    public Patches(Character panda) : base(panda, order: 3)
    {
        (this.panda, LetsPressesThrough) = (panda, true);
        bare = new(this, Pictures.BareEyes, width: Wide) { IsVisible = false };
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

    /// <summary>So near the stove they melt like butter: with each pat they run a little lower, like two fat drops. He squints down at them.</summary>
    public async Task Melt(int pats)
    {
        await Until(() => Slipped == 0 || isMelting);
        if (!isMelting) (isMelting, Slipped) = (true, 0.01f);
        panda.Glance(Place - new Vector2(0, 400), 3);
        patches.ScaleTo(new Vector2(1, 1 + 0.22f * pats), 1);
        patches.MoveTo(0, 0.2f * pats * Chin, 1);
    }

    /// <summary>Thwip!</summary>
    public async Task SnapBack()
    {
        if (!isMelting) return;
        Play(Effects.Thwip);
        patches.ScaleTo(1, 0.3f, ease: Ease.Back);
        await patches.MoveTo(0, 0, 0.3f, ease: Ease.Back);
        (isMelting, Slipped) = (false, 0);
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

    /// <summary>With the last of the chocolate he gets new ones.</summary>
    public async Task Paint()
    {
        Alongside(panda.Left.Raise(-75, -5));
        await panda.Right.Raise(75, -5);
        Play(Effects.ButterPlop);
        await new Image(this, Pictures.Patches.Recoloured(Palette.Iron, Palette.Chocolate), width: Wide, order: 2).Squash(0.3f);
        Alongside(panda.Left.DrawBack());
        Alongside(panda.Right.DrawBack());
        panda.Cheer(3);
    }

    /// <summary>He takes them off, and somebody else tries them on.</summary>
    public async Task GoTo(Character somebody)
    {
        await Until(() => Slipped == 0);
        Slipped = 0.01f;
        Play(Effects.Pop);
        patches.PutOn(somebody);
        patches.Order = 3;
        await patches.JumpTo(new(0, 8), 160, 0.8f);
        Play(Effects.DropSoft);
        somebody.Squash();
        panda.OpenMouth(1);
        await After(1.2f);
        somebody.Play(Effects.Giggle);
        await somebody.Jump();
    }
}
