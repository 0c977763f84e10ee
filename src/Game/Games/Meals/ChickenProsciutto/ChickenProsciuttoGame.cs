namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Chicken on ham, cut so thin that it floats.</summary>
public sealed class ChickenProsciuttoGame : Game
{
    readonly Silk moustache;                         // the slice that always ends on the monkey
    readonly Image turban;                           // Pipkin has one, so he has one
    readonly List<Image> face = [], granted = [];    // the empty plate's, and moustaches for whoever wants one
    int puffs;
    Waiter? waiter;
    Thing? wish;                                     // to be eaten

    public ChickenProsciuttoGame(App app) : base(app, Backgrounds.FlyingCarpet, Faces.Monkey, Vessels.PlateLongTeal.Recoloured(Palette.Teal, Palette.Sky), 900)
    {
        Chicken = [.. new[] { -150, 170 }.Select(x => new Food(Dish, Breast, x, 90, 330, order: 6))];
        (GuestCarpet, PipkinCarpet) = (new(Guest), new(Pipkin));
        _ = new City(Wall!);
        _ = new Onlooker(Wall!, Pictures.LittleStar, -207, 420, 95, Effects.Chime);
        moustache = new(this, Pictures.Moustache, 0, 0, 210) { IsVisible = false, HasShadow = false };
        turban = new(Guest, Pictures.HamTurban, 0, 138, 245, order: 2) { IsVisible = false, LetsPressesThrough = true };
    }

    static readonly Picture[] wishes =
        [On(Pictures.RoastPalace, Vegetables.SaladMix, Sweets.LemonSlice), On(Pictures.IceLamp, Sweets.Strawberry, Sweets.KiwiSlice)];
    public Food[] Chicken { get; }
    /// <summary>Golden with spices before anybody has fried it.</summary>
    internal static readonly Picture Breast = Mains.ChickenBreast.Recoloured(Palette.Shell, Palette.Crust);
    internal Carpet GuestCarpet { get; }
    internal Carpet PipkinCarpet { get; }
    public override string EventName => "Chicken Prosciutto";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White);
    protected internal override Picture? Herald => Pictures.GenieFace;
    /// <summary>Fried, a scarf of ham is crisp.</summary>
    internal static readonly Picture Crisp = Pictures.Scarf.Recoloured(Palette.MeatRaw, Palette.Coral);
    /// <summary>Where carpets fly, lamps are magic: who rubs this one gets fire.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Stove, Pictures.StoveGlowing)
    {
        Fire = Palette.Orange, Knob = Pictures.Ruby, On = 0,
        Lit = static lamp => lamp.RubbedOn(lamp, 700, part => (lamp.Glow.Opacity, lamp.Turn) = (part, 5 * MathF.Sin(20 * part) * (1 - part)),
            isRubbed => { if (isRubbed) lamp.Play(Effects.Squeak); }).ShownAtOnce(),
    };
    protected override Panel[] LayTables() => [new Slicing(this) { IsFollowedByBreak = false }, new Dipping(this), new Cooking(this), new Topping(this)];

    /// <summary>It flies in on a little carpet.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        await (thing is Portion ? thing.SlideIn() : thing.RideIn(Pictures.Carpet, width: 330));        // some have one of their own
    }

    /// <summary>It weighs nothing.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sigh);

    /// <summary>A slice sails down onto the monkey, and suits him. The game goes on while he blows it off.</summary>
    /// <param name="pace">How much quicker than the first time.</param>
    internal async Task Settle(Vector2 from, float pace = 1)
    {
        moustache.PutOn(this);
        (moustache.IsVisible, moustache.Position, moustache.Order) = (true, ToLocal(from), 1);
        Play(Effects.WhooshIn, speed: 0.4f);
        var nose = Guest.ToScene(0, -48);
        await moustache.MoveAlong([new(from.X + 160, 330), nose + new Vector2(-280, 190), nose + new Vector2(-200, -20), nose], 1.6f / pace);
        moustache.PutOn(Guest);
        moustache.MoveTo(0, -48, 0.1f);              // who has meanwhile taken his place at the party has it on his nose, too
        await Guest.Duck();
        Alongside(BlowOff());
    }

    /// <summary>Unless the child pulls it off before.</summary>
    async Task BlowOff()
    {
        try
        {
            var (isPulled, patience) = (false, Clock.Now + 1.2f);
            using (Allow(moustache.Pressed().TakesBack(), () => isPulled = true)) await Until(() => isPulled || Clock.Now >= patience);
            Play(Effects.Sigh);
            Guest.Squash(-0.08f, 0.5f);
            moustache.PutOn(this);
            var nose = moustache.Position;
            await moustache.MoveAlong([nose + new Vector2(-220, -20), nose + new Vector2(-300, 300), nose + new Vector2(-500, 700)], 0.8f);
        }
        finally { moustache.IsVisible = false; }       // who is quick leaves it on the monkey
        if (!turban.IsVisible) Alongside(turban.DropIn());           // what goes up comes down again
        Guest.Cheer();
        Pipkin.Cheer();
    }

    /// <summary>So many guests need a waiter.</summary>
    protected override Task Finale()
    {
        foreach (var part in Dish.Children.OfType<Image>().ToArray())
            if (part.Picture == Vegetables.MushroomSlice && part.Position.Y > 250) StrikeSail(part);
        Treat = waiter = new(this);
        Play(Effects.WhooshIn, speed: 0.6f);
        return Task.CompletedTask;
    }

    /// <summary>In port it lies on the roast, and nobody's face is behind it.</summary>
    static void StrikeSail(Image sail)
    {
        sail.Position = new(0.4f * sail.Position.X, 190);
        sail.ScaleTo(0.5f);
    }

    /// <summary>So light is everything here that it sails down like a leaf, and those two blow it from one to the other.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        var (from, side) = (piece.Position, puffs++ % 2 == 0 ? 1 : -1);
        var blower = side > 0 ? Pipkin : Guest;
        Play(Effects.Sigh, volume: 0.5f, speed: 1 + 0.1f * (puffs % 5));
        blower.OpenMouth(0.3f);
        piece.Wobble(30 * side, 0.6f);
        await piece.MoveAlong([On(0.35f, 110), On(0.7f, -110), place], 0.6f);

        // Between their faces.
        Vector2 On(float part, float aside) => new(part * place.X + aside * side, float.Lerp(from.Y, place.Y, part));
    }

    /// <summary>So high that there is no table any more.</summary>
    internal static readonly View Sky = new(-470, new(1.4f, 1.72f), 1.1f);
    internal const float High = 300;
    protected override View PartyView => Sky;

    protected override Tasting Taste(Thing treat) => new Steering(this, waiter!, base.Taste(Dish)!);

    /// <summary>Nobody flies before the dish: it sails over to them.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.WhooshIn, volume: 0.5f);
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 110, 0.4f, turn: mouthful.Turn + 360);
    }

    /// <summary>An empty plate isn't pretty. The genie conjures it a face with a moustache like his own, and now everybody wants one, and everything.</summary>
    protected internal override async Task LastBite()
    {
        await waiter!.Conjure();
        foreach (var side in (int[])[-1, 1])
        {
            var eye = new Image(Dish, Sweets.LemonSlice, 150 * side, 130, 190, order: 7) { LetsPressesThrough = true };
            _ = new Image(eye, Vegetables.OliveBlack, -12 * side, -8, 75, order: 1) { LetsPressesThrough = true };
            face.Add(eye);
            Alongside(eye.PopUp());
        }
        face.Add(new(Dish, Pictures.Moustache, 0, 25, 430, order: 8) { LetsPressesThrough = true });
        await face[^1].PopUp();
        foreach (var friend in Friends)
        {
            friend.Cheer();
            Adorn(friend, friend.ToScene(0, -48));
            await After(0.3f);
        }
        Alongside(Grant());
    }

    /// <summary>Everything? A palace, then: its dome is a whole chicken in ham, and cheese looks out of its gates. After that his own lamp, full of ice cream.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        waiter!.MoveIn();
        Play(Effects.Gong, volume: 0.6f);
        foreach (var moustache in face.Concat(granted.Where(one => one.Parent == this))) Alongside(FlyOff(moustache));       // nobody wants one before his food
        face.Clear();
        granted.RemoveAll(one => one.Parent == this);
        wish = Serve(wishes.InTurn(time), 0, 0, 900, order: 1);
        foreach (var tower in (int[])[-315, 315]) _ = new Particles(wish, Sprays.Steam, tower, 240) { Flows = time % wishes.Length == 0 };
        return wish;
    }

    static Task FlyOff(Image moustache) => moustache.JumpTo(new(moustache.Position.X, -900), 0, 0.8f, turn: 360).AndGone();

    static Picture On(Picture dish, Picture foot, Picture beside) => new Collage($"{dish.Name} with {foot.Name}", dish.Size,
        [(dish, 0, 0, dish.Size.X), .. new[] { -1, 1 }.SelectMany(side =>
            new[] { (foot, 440f * side, -318f, foot.WidthIn(210)), (beside, 235f * side, -330f, beside.WidthIn(120)) })]);

    /// <summary>Each touch beside it is a wish: the moon gets one, and the towers. After so many the first flies off.</summary>
    async Task Grant()
    {
        const int most = 8;
        for (var pointer = Loop.Pointer; ;)
        {
            await pointer.NextTouch();
            if (wish?.Frames(pointer.Place) == true) continue;
            granted.Add(Adorn(Array.Find(Friends, friend => friend.Covers(pointer.Place)) ?? (Thing)this, pointer.Place));
            if (granted.Count <= most) continue;
            Alongside(FlyOff(granted[0]));
            granted.RemoveAt(0);
        }
    }

    /// <summary>Puff!</summary>
    Image Adorn(Thing somebody, Vector2 place)
    {
        var moustache = new Image(somebody, Pictures.Moustache, width: 210, order: somebody == this ? Layers.Controls - 3 : 1)
            { Position = somebody.ToLocal(place), LetsPressesThrough = true };
        Play(Effects.FlourPuff, volume: 0.6f);
        Play(Effects.Pop);
        Celebration.Burst(place, 8);
        Alongside(moustache.PopUp());
        return moustache;
    }
}
