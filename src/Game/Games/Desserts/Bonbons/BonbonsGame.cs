namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Bonbons are made of chocolate so glossy that a vain cat can see herself in it.</summary>
public sealed class BonbonsGame : Game
{
    /// <summary>With mirrors, for the cat.</summary>
    internal static Ware Jewels { get; } = Ware.Bowl(Palette.Butter, Pictures.JewelBowlFront);
    const string Key = "selectedbonbon";
    static readonly (float X, float Y)[] hollows = [(-130, 52), (130, 52), (-248, -52), (0, -52), (248, -52)];
    // The cat's favourite is a giant.
    static readonly (float X, float Y, float Size)[] cushions = [(-196, 140, 0.95f), (196, 140, 0.95f), (-292, 72, 1.08f), (0, 74, 1.3f), (292, 72, 1.08f)];
    static readonly Palette[] creams = [Palette.Pink, Palette.Pistachio, Palette.Lilac];
    static readonly Collage bath = new("bath", Faces.Frog.Happy, Pictures.BubbleBath);
    Dancer? dancer;
    Image? mirror;
    Thing? centre;                                   // of the great bonbon, and what is eaten after its chocolate
    Image? caramel;                                  // that has run out of it

    public BonbonsGame(App app) : base(app, Pictures.JewelBox, Faces.Cat, Pictures.JewelCase, 900)
    {
        Chocolate = Chocolate.Kinds[Stored.Choice(Key, Chocolate.Kinds.Length)];
        _ = new Onlooker(Wall!, Pictures.Dancer, 272, 35, 100, Effects.Chime);
        Tray = new(this, Pictures.MouldTray, 0, 0, 820) { IsLoose = true, IsVisible = false };
        Moulds = [.. hollows.Select((place, i) => new Mould(Tray, place.X, place.Y, i < 2 ? 196 : 224))];
        Bonbons = [.. cushions.Select((place, i) => new Bonbon(Dish, place.X, place.Y, order: i < 2 ? 1 : 10, place.Size))];
    }

    /// <summary>What the child has chosen, now or the last time.</summary>
    public Chocolate Chocolate { get; private set; }
    public Item Tray { get; }
    public Mould[] Moulds { get; }
    public Bonbon[] Bonbons { get; }
    /// <summary>Whom the child makes up. The others will look like her.</summary>
    internal Bonbon? Model { get; set; }
    internal Reflection? Reflection { get; set; }
    public override string EventName => "BonBon";
    protected internal override Hearth Hearth { get; } = new(Pictures.PowderBox, Pictures.PowderBoxLit);
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Dancer;
    protected override Panel[] LayTables() => [new Melting(this), new Pouring(this), new Freezing(this), new Topping(this)];

    public void Choose(int kind)
    {
        Stored.Set(Key, kind);
        Chocolate = Chocolate.Kinds[kind];
    }

    /// <summary>The cat looks at herself in whatever shines, and only then sets it down.</summary>
    protected override Task Bring(Thing thing)
    {
        if (thing is Machine) return base.Bring(thing);
        Guest.Glance(thing.Place);
        Play(Effects.Sparkle);
        Alongside(Salute());
        return Guest.ArmTowards(thing.Place).Bring(thing);
    }

    /// <summary>Very well, madam!</summary>
    async Task Salute()
    {
        if (!Pipkin.Right.IsResting) return;
        await Pipkin.Right.Raise(116, 66, 0.15f);
        await After(0.6f);
        await Pipkin.Right.DrawBack();
    }

    /// <summary>Wouldn't that suit the cat? She wears each on her ears for a moment, before she lets it go.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        await piece.JumpTo(piece.Parent!.ToLocal(Guest.ToScene(0, 1.05f * Guest.Extent.Y)), 60, 0.25f);
        Play(Effects.Sparkle);
        Guest.Squash(0.1f);
        await piece.JumpTo(place, 90, 0.3f);
    }

    /// <summary>So well is it polished.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>Plip: somebody has chocolate on the cheek from now on.</summary>
    public async Task Dab(Character somebody)
    {
        var smear = new Image(somebody, Chocolate.Of(Pictures.ChocolateSmear), 0.36f * somebody.Extent.X, -0.46f * somebody.Extent.X, 0.28f * somebody.Extent.X, order: 1)
            { Scale = Vector2.Zero, LetsPressesThrough = true };
        Play(Effects.Bubble, speed: 1.4f);
        await smear.ScaleTo(1, 0.5f, ease: Ease.Back);
    }

    /// <summary>She may be turning round just then.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        mouthful.PutOn(this);
        mouthful.Order = Layers.Controls - 4;
        await mouthful.JumpTo(friend.Mouth, 160, 0.45f, turn: 360);
    }

    protected internal override Spot PlaceAtParty(int friend) => new(-745, 205);
    protected override Tasting Taste(Thing treat) => new Feast(this);

    Bonbon Nearest(Vector2 place) => Bonbons.OrderByDescending(static bonbon => bonbon.IsWhole).ThenBy(bonbon => Vector2.Distance(bonbon.Place, place)).First();

    /// <summary>
    /// The finger pulls the dancer down on her spring and lets go: all in the box hops, and somebody snaps one. Each swallows a whole one, and the box is never empty.
    /// </summary>
    sealed class Feast(BonbonsGame game) : Leading
    {
        const int Enough = 10;
        const float Tight = 90, Free = 60;           // so far down the spring is drawn, and so far up it is let go
        int given;
        float? top, low;                             // where the finger was

        public override bool IsOver => given >= Enough;
        public override Vector2 Nearest(Vector2 place) => game.Nearest(place).Place;
        protected override Vector2[] Way => [new(0, 330), new(0, 130), new(0, 330), new(0, 130), new(0, 330)];

        protected override bool Lead(Vector2 finger)
        {
            top = MathF.Max(top ?? finger.Y, finger.Y);
            low = MathF.Min(low ?? finger.Y, finger.Y);
            game.dancer!.Pull(finger.Y - top.Value);
            if (top - low < Tight || finger.Y - low < Free) return false;
            Rest();
            return true;
        }

        protected override void Rest()
        {
            if (top - low >= Tight) game.Fling();
            top = low = null;
            game.dancer!.LetGo();
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            await friend.Taste(game.Nearest(near ?? friend.Place).GiveAway(Chocolate.Kinds.InTurn(++given)));
            if (friend == game.Guest) game.dancer!.Gulp();
        }
    }

    /// <summary>Up she goes, and everything hops.</summary>
    void Fling()
    {
        dancer!.Fling();
        foreach (var bonbon in Bonbons) bonbon.Hop(60, 0.4f);
        Pipkin.Hop(60, 0.4f);
    }

    /// <summary>Too many bonbons for one tutu! It flies off, and suits Pipkin. And what does she look like by now? Slim as ever, says her mirror.</summary>
    protected internal override async Task LastBite()
    {
        var tutu = dancer!.Burst();
        tutu.PutOn(this);
        tutu.Order = Layers.Controls - 3;
        tutu.ScaleTo(0.75f * MathF.Abs(tutu.Scale.Y), 0.7f);         // she may have been seen from the side
        await tutu.JumpTo(Pipkin.ToScene(0, -150), 300, 0.7f, turn: 360);
        tutu.PutOn(Pipkin);
        Play(Effects.Boing);
        Pipkin.Cheer(3);
        Guest.Cheer(3);
    }

    /// <summary>
    /// All her likenesses become one, as large as the mirror. Eek! Somebody is having his bath in there. What he bathes in is eaten next, and then a crown: who else should
    /// wear that?
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float high = 70, wide = 980;
        if (time == 0)
        {
            foreach (var bonbon in Bonbons) bonbon.ScaleTo(0, 0.3f);
            mirror!.ScaleTo(0, 0.3f);
            dancer!.StepAside();
            Alongside(new Onlooker(this, bath, 0, -62, 320, Effects.Bubble) { Order = 3 }.PopUp());
        }
        if (time % 3 == 1) return centre!;
        if (time % 3 == 2) return Serve(Pictures.Crown, 0, 12, 1080, order: 4);
        centre = Serve(Pictures.SoftCentre.Recoloured(Palette.Pink, creams.InTurn(time / 3)), 0, high, wide, order: 2);
        Alongside(centre.PopUp());
        var chocolate = Chocolate.Kinds.InTurn(Array.IndexOf(Chocolate.Kinds, Chocolate) + time / 3);
        return Serve(new Collage("great-bonbon", [chocolate.Of(Pictures.GreatBonbon), .. Model!.MakeUp.Select(static worn => worn.Picture)]), 0, high, wide, order: 4);
    }

    /// <summary>Its centre was there already. Nothing holds the caramel in there any longer.</summary>
    protected internal override Task ShowAfters(Thing dish)
    {
        if (dish != centre) return base.ShowAfters(dish);
        if (caramel is null)
        {
            caramel = new(this, Pictures.Caramel, -45, -235, 1290, order: 1) { Scale = new(0.4f, 0.1f), LetsPressesThrough = true };
            Play(Effects.PourThick);
            caramel.ScaleTo(1, 1.2f);
        }
        return dish.Squash(0.15f);
    }

    /// <summary>The open box fills the room. She has modelled for all that is in it, and for its dancer, too.</summary>
    protected override async Task Finale()
    {
        foreach (var bonbon in Bonbons)
        {
            bonbon.CastIn(Chocolate);
            bonbon.MakeUpLike(Model!);
        }
        Hold(new(0, -243), 2);
        mirror = new(Dish, Pictures.DressingMirror, 372, 205, 170, order: -1) { LetsPressesThrough = true };
        Reflection!.PutOn(new Mask(mirror, Pictures.Glass, 0, 5, 108, order: 1), 0, -12);
        (Reflection.Scale, Reflection.Opacity) = (new(0.38f), 1);
        dancer = new(Dish, Guest);
        await dancer.GetOn();
    }
}
