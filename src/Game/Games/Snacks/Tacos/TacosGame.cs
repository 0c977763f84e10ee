namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Three tacos with three tempers, who eat from the child's spoon.</summary>
public sealed class TacosGame : Game
{
    public TacosGame(App app) : base(app, Backgrounds.LanternGarden, Faces.Toucan, Vessels.PlateLongTeal, 1000)
    {
        Tacos = [new(Dish, Temper.Slow, -300), new(Dish, Temper.Shy, 0), new(Dish, Temper.Greedy, 300)];      // the greedy one sits next to the pan
        Guest.Position = new(530, 150);              // no piñata swings so far
        _ = new Onlooker(Wall!, Pictures.Owl, 0, 430, 105, Effects.Whistle);
    }

    internal static readonly Ware Pan = Ware.Pan(Pictures.PartyPanBack, Pictures.PartyPanFront);

    Chewing? chewing;
    Image? palate, lip;                              // of the large one
    int bites;

    internal Taco[] Tacos { get; }
    /// <summary>On a birthday one cooks on candles.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.CakeStove, Pictures.CakeStove.Recoloured(Palette.Iron, Palette.Orange))
        { Flames = (Pictures.CandleFlames, Pictures.CandleFlames), Knob = Sweets.Strawberry, On = 15 };
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red, Palette.Butter);
    protected internal override Picture? Herald => Pictures.Owl;
    public override string EventName => "Tacos";
    protected override Panel[] LayTables() => [new Cooking(this), new Feeding(this), new Dancing(this)];

    /// <summary>What isn't in the piñata the toucan has in his beak: there is room for everything.</summary>
    protected override async Task Bring(Thing thing)
    {
        if (thing is Portion) { await thing.PopUp(); return; }
        Guest.OpenMouth(0.6f);
        Play(Effects.Pop);
        await thing.JumpOut(Guest.Mouth, height: 120);
    }

    /// <summary>His mouth opens for it, and shuts on nothing.</summary>
    protected override void Taken(Thing thing)
    {
        Guest.OpenMouth(0.4f);
        Play(Effects.Clap);
    }

    /// <summary>The lanterns, as a taco sees them.</summary>
    protected override Picture PartyPlace => Pictures.LanternNight;
    /// <summary>They have climbed in over its lower lip.</summary>
    protected internal override Spot PlaceAtParty(int friend) => new(friend == 0 ? -545 : 545, 60, 1.05f);
    /// <summary>The shy one is left over.</summary>
    protected override Tasting Taste(Thing treat) => chewing = new(new Nibbling(treat, [Tacos[0], Tacos[2]], crumb: null, mouthful: 88), palate!, lip!);

    /// <summary>With each bite the large one chews, too. The toucan eats as toucans do: caught with the tip of his beak, thrown up high, and gone.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        const int alone = 2;                         // the shy one isn't shy any more when it has room
        if (++bites > alone && Tacos[1].IsShown) Tacos[1].ScaleTo(MathF.Min(1.7f, 1 + 0.12f * (bites - alone)), 0.4f, ease: Ease.Back);
        mouthful.IsOnTop = true;                     // it hops over the rim of the plate, and not behind it
        if (!chewing!.IsLed)
        {
            palate!.Hop(-150, 0.35f);
            lip!.Hop(50, 0.35f);
        }
        Play(Effects.BiteSoft, speed: 0.6f);
        return friend == Guest ? Toss(mouthful) : mouthful.BounceTo(friend, times: 2, low: 0);
    }

    async Task Toss(Thing mouthful)
    {
        await mouthful.JumpTo(new(140, -50), 60, 0.2f);
        Play(Effects.Castanet);
        Guest.Wobble(9, 0.3f);
        await mouthful.JumpTo(Guest.ToLocal(Guest.Mouth), 230, 0.4f, turn: 360);
    }

    /// <summary>The large one has to burp, and something is between its teeth. Out with it!</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Burp, speed: 0.6f);
        palate!.Hop(190, 0.6f);
        lip!.Hop(-90, 0.6f);
        foreach (var friend in Friends) friend.Hop(150, 0.6f);
        foreach (var rest in Dish.Children.ToArray()) rest.IsVisible = false;
        await new Brushing(this, palate, Friends).Run();
    }

    /// <summary>There is room on that tongue for what it likes itself.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.Castanet, speed: 0.7f);
        palate!.Hop(120, 0.5f);
        lip!.Hop(-60, 0.5f);
        var wide = time == 0 ? 800 : 980;
        return Serve(Giants.All.InTurn(time), 0, 0.374f * wide - 484, wide, order: Layers.Friends + 4);
    }

    /// <summary>Who ate from the spoon all the time? Now a taco has all of them in its mouth, and looks in to see who tickles there: nobody eats who has a face.</summary>
    protected override async Task Finale()
    {
        (palate, lip) = (new(this, Pictures.Palate, 0, 900, 1920, order: 3) { IsFixed = true }, new(this, Pictures.LowerLip, 0, -900, 1920) { IsFixed = true });
        Hold(new(0, -345), 1.24f);
        Treat!.Order = 1;
        lip.MoveTo(0, -270, 0.6f, ease: Ease.Back);
        foreach (var taco in Tacos) taco.Lend(taco == Tacos[1] ? new(0, 395) : null);
        await palate.MoveTo(0, Chewing.Open, 0.5f, ease: Ease.Back);
        Play(Effects.Clap);
    }
}
