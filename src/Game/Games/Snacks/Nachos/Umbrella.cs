namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A paper umbrella, as they stand in drinks. Its owner is sure that it will be needed.</summary>
sealed class Umbrella : Thing
{
    const float Wide = 350, Folded = 0.2f, Long = 1.22f;      // it reaches over his hat
    readonly Character owner;
    readonly Thing paper;
    readonly Image cheese;

    public Umbrella(Character owner) : base(owner, 162, -175, order: -1)
    {
        this.owner = owner;
        Turn = 24;                                   // from his paw over his hat
        var stick = new Image(this, Pictures.UmbrellaStick, width: Wide) { Scale = new(1, Long) };
        stick.Position = new(0, Long * stick.Height / 2);
        paper = new(this, 0, Long * stick.Height, order: 1) { Scale = new(Folded, 1) };
        _ = new Image(paper, Pictures.UmbrellaPaper, 0, -Wide / 2, Wide);
        cheese = new(paper, Pictures.UmbrellaCheese, 0, -Wide / 2, Wide, order: 1) { FillFrom = FillFrom.Top, Fill = 0, IsSoft = true };
    }

    public void Open()
    {
        Play(Effects.Pop, speed: 0.8f);
        paper.ScaleTo(1, 0.3f, ease: Ease.Back);
    }

    /// <summary>Open, a look at the sky, and shut again.</summary>
    public async Task Flinch()
    {
        Open();
        await After(0.7f);
        Shut();
    }

    public void Shut() => paper.ScaleTo(new Vector2(Folded, 1), 0.3f);

    /// <summary>Nobody needs it any more.</summary>
    public async Task FlyAway()
    {
        Shut();
        await After(0.3f);
        Play(Effects.WhooshOut);
        await JumpTo(new(700, 100), 250, 0.7f, turn: 400).AndGone();
    }

    /// <summary>It was needed.</summary>
    public async Task GetsCheese()
    {
        Open();
        await After(0.9f);
        Play(Effects.ButterPlop);
        Squash(0.2f);
        await cheese.FillTo(1, 0.4f);
        owner.Cheer(3);
    }
}
