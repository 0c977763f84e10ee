namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Croissants are baked at night, and the moon outside copies everything.</summary>
public sealed class CroissantsGame : Game
{
    static readonly Vector2 cat = new(328, 172);
    Task goingHome = Task.CompletedTask;
    Image? cream;                                    // in which they sit when the croissant round them is eaten
    Thing? bed;

    public CroissantsGame(App app) : base(app, Backgrounds.NightBakery, Faces.Sheep, Vessels.PlateLongWhite, 900)
    {
        Guest.Position = new(590, 150);                                // nobody stands before the moon
        Sky = new(Wall!);
        _ = new Image(Wall!, Pictures.Bed, 0, -366, 1920, order: 1) { IsFixed = true };     // at this hour even the table is a bed
    }

    internal Sky Sky { get; }
    internal Moon Moon => Sky.Moon;
    /// <summary>As they lie on their plate.</summary>
    internal List<Food> Croissants { get; } = [];

    /// <summary>What is in them.</summary>
    internal List<Picture> Fillings { get; } = [];

    protected override IEnumerable<Thing> Food => Dish.Children.Where(thing => thing != Moon);
    /// <summary>Out of a pillow: nobody may be woken at this hour.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.PillowFeather, Noise = Effects.Slice, Chips = Interface.FlourDust };
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White, Palette.Plum);
    protected internal override Picture? Herald => Pictures.AlarmClock;
    protected override Tasting Taste(Thing treat) => new Rocking((Nibbling)base.Taste(treat)!, treat);
    protected override Palette? Crumb => Palette.Butter;
    public override string EventName => "Croissants";
    protected override Panel[] LayTables() => [new Dough(this), new Cutting(this), new RollingUp(this), new Baking(this), new Topping(this)];

    /// <summary>Everything jumps over a fence that isn't there, and whoever counts it gets sleepy.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 2, height: 230, each: _ => Play(Effects.DropSoft));
        Guest.Squash(-0.05f, 0.8f);
    }

    protected override void Taken(Thing thing) => Play(Effects.Yawn);

    /// <summary>The sheep that has it jumps down with it.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) =>
        piece.RideTo(place, Pictures.Sheep, 190, above: -48, high: 190 * seconds, seconds);

    /// <summary>On the window sill somebody purrs in her sleep, and the moon is ticklish.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        if (Moon.Covers(place)) Moon.Tickle();
        if (Vector2.Distance(place, cat) > 80) return;
        Play(Effects.Snore, speed: 1.5f);
        new Particles(this, Sprays.Hearts, cat.X - 50, cat.Y + 40, Layers.Friends).Burst(3);
    }

    /// <summary>One sheep, two sheep, and herself: whoever counts that far has to yawn.</summary>
    internal async Task Count(int number)
    {
        if (number % 3 == 0)
        {
            Guest.OpenMouth(1);
            Play(Effects.Yawn, speed: 1.2f);
            Alongside(Guest.Left.Raise(-45, -150));
            await Guest.Right.Raise(45, -150);
        }
        else
        {
            Guest.Cheer();
            await (number % 3 == 1 ? Guest.Left.Raise(-215, -30) : Guest.Right.Raise(215, -30));
        }
        await After(0.5f);
        Guest.LayDownPaws();
    }

    /// <summary>Wool swallows whatever falls on it. It rummages in there, and comes out with a plop.</summary>
    internal async Task Lose(Thing thing)
    {
        var size = thing.Scale;
        Play(Effects.DropSoft);
        await thing.ScaleTo(0, 0.12f);
        Guest.Glance(Guest.Place + new Vector2(0, 600), 0.8f);
        await Guest.Wobble(7, 0.25f);
        Play(Effects.Pop);
        Guest.Squash(0.2f);
        thing.ScaleTo(size, 0.25f);
    }

    /// <summary>Breakfast is in bed, and there is room for one more croissant.</summary>
    protected override async Task Finale()
    {
        MakeBed();
        Alongside(Moon.Wink());
        Moon.Shine(strength: 0);                     // on a plate nobody does
        Play(Effects.Boing);
        Moon.PutOn(Dish);
        Moon.Order = 20;                             // on top of them all
        Moon.ScaleTo(0.85f, 0.9f);
        await Moon.JumpTo(new(0, 147), 330, 0.9f, turn: -720);
        Play(Effects.DropSoft);
        Celebration.Burst(Moon.Place, 40);
        foreach (var croissant in Croissants) croissant.Hop(90, 0.5f);
        Guest.Cheer(3);
        Dish.Squash(0.12f, 0.6f);
        goingHome = GoHome();
    }

    /// <summary>Pillows are shaken up for everybody.</summary>
    void MakeBed()
    {
        Play(Effects.WhooshOut);
        foreach (var friend in Friends) Alongside(new Image(friend, Pictures.Pillow, 0, -60, 560, order: -8) { LetsPressesThrough = true }.PopUp());
    }

    /// <summary>When somebody wants to eat it, or the one beside it is eaten, it has to shine again.</summary>
    async Task GoHome()
    {
        await Until(() => Loop.Pointer.IsDown && Moon.Covers(Loop.Pointer.Place) || Croissants[1].Parent is Bites bites && bites.Nearest(bites.Place) is null);
        Moon.PutOn(this);
        Moon.Order = Layers.Backdrop + 2;
        Play(Effects.Boing);
        Moon.ScaleTo(1.3f, 0.9f);
        await Moon.JumpTo(new(0, 310), 100, 0.9f);
        Moon.Shine();
    }

    /// <summary>It is before the mouth already.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend) => await mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.2f);

    /// <summary>A sheep that lies in bed already.</summary>
    internal Image Sleeper(Thing on, float x, float y)
    {
        var sheep = new Image(on, Pictures.Sheep, x, y, 300, order: 3) { IsVisible = false };
        _ = new Image(sheep, Pictures.Pillow, 20, -86, 300, order: 1) { Scale = new(1, 0.5f) };
        sheep.WhenTouched = () =>
        {
            Play(Effects.Snore, speed: 1.4f);
            sheep.Hop(50);
        };
        return sheep;
    }

    /// <summary>The night is over: the moon may go to sleep, it dawns, and the sun comes up in a nightcap. Only a sheep still lies in bed.</summary>
    protected internal override async Task LastBite()
    {
        await goingHome;
        Alongside(Bring(Sleeper(this, -775, -320)));
        Moon.FadeTo(0, 0.6f);
        Sky.Dawn();
        var sun = new Image(Sky.Window, Garden.SunLaughing, 0, -270, 230);
        sun.WhenTouched = () => Giggle(sun);
        _ = new Image(sun, Pictures.Nightcap, 12, 105, 190, order: 1);
        Play(Effects.Yawn);
        await sun.MoveTo(0, 35, 1, ease: Ease.Back);
        Giggle(sun);

        void Giggle(Thing sun)
        {
            Play(Effects.Giggle);
            sun.Wobble(12);
        }
    }

    /// <summary>The two of them lie in the largest croissant of all, as in a hammock. It is full of cream, and so are they. Next comes the moon.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.DropSoft);
        var isMoon = time % 2 == 1;
        Lie(inside: !isMoon);
        if (isMoon) return Serve(Pictures.GreatMoon, 0, 20, 880, order: 3);
        var hammock = Serve(time % 4 == 0 ? Pictures.GreatCroissant : Pictures.GreatCroissant.Recoloured(Palette.Crust, Palette.Brownie), 0, -48, 1250, order: 3);
        foreach (var (i, good) in Fillings.Index())  // between them, where no mouth is hidden
            _ = new Image(hammock, good, 125 * (i - (Fillings.Count - 1) / 2f), 110, good.WidthIn(144), order: -1);
        return hammock;
    }

    /// <summary>What is in a croissant of this size: it stays when that is eaten, with all the good things.</summary>
    Image WhipCream()
    {
        var cloud = new Image(this, Pictures.CreamCloud, 0, -125, 1010, order: 1) { Opacity = 0, LetsPressesThrough = true };
        foreach (var (i, good) in Fillings.Index())
            _ = new Image(cloud, good, 260 * (i - (Fillings.Count - 1) / 2f), -20, good.WidthIn(150), order: 1) { LetsPressesThrough = true };
        return cloud;
    }

    /// <summary>In it, or in bed beside it. Then somebody sleeps in the moon who wants it quite soft.</summary>
    void Lie(bool inside)
    {
        const int pillows = 4;
        const float seconds = 0.6f, high = 52;
        cream ??= WhipCream();
        cream.FadeTo(inside ? 1 : 0, seconds);
        foreach (var friend in Friends)
        {
            friend.MoveTo((inside ? 270 : 650) * (friend == Guest ? 1 : -1), friend.Position.Y + (inside ? high : -high), seconds);
            foreach (var pillow in friend.Children.OfType<Image>().Where(static part => part.Picture == Pictures.Pillow)) pillow.FadeTo(inside ? 0 : 1);
        }
        bed?.Remove();
        bed = null;
        if (inside) return;
        bed = new(this, 55, -350, order: 2);
        for (var i = 0; i < pillows; i++) _ = new Image(bed, Pictures.Pillow, i % 2 * 16, 66 * i, 330) { Scale = new(1, 0.42f) };
        Alongside(Sleeper(bed, 0, 66 * pillows + 60).PopUp());
    }
}
