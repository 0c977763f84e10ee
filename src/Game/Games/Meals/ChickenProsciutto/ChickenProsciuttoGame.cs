namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Chicken on ham, cut so thin that it floats.</summary>
public sealed class ChickenProsciuttoGame : Game
{
    readonly Silk moustache;                         // the slice that always ends on the cat
    int puffs;
    float? height;                                   // of the dish at the party, before it flies
    Flying? flying;

    public ChickenProsciuttoGame(App app) : base(app, Backgrounds.FlyingCarpet, Faces.Cat, Vessels.PlateLongTeal.Recoloured(Palette.Teal, Palette.Sky), 900)
    {
        Chicken = [.. new[] { -150, 170 }.Select(x => new Food(Dish, Breast, x, 90, 330, order: 6))];
        (GuestCarpet, PipkinCarpet) = (new(Guest), new(Pipkin));
        _ = new City(Wall!);
        _ = new Onlooker(Wall!, Pictures.LittleStar, -250, 330, 95, Effects.Chime);
        moustache = new(this, Pictures.Moustache, 0, 0, 210) { IsVisible = false, HasShadow = false };
    }

    public Food[] Chicken { get; }
    /// <summary>Golden with spices before anybody has fried it.</summary>
    internal static readonly Picture Breast = Mains.ChickenBreast.Recoloured(Palette.Shell, Palette.Crust);
    internal Carpet GuestCarpet { get; }
    internal Carpet PipkinCarpet { get; }
    public override string EventName => "Chicken Prosciutto";
    protected internal override Picture[] Refills => [Pictures.ChickenBreastFried];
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

    /// <summary>A slice sails down onto the cat, and suits her. The game goes on while she blows it off.</summary>
    /// <param name="pace">How much quicker than the first time.</param>
    /// <param name="again">How often it sails on from one nose to the other.</param>
    internal async Task Settle(Vector2 from, float pace = 1, int again = 0)
    {
        var (friend, side) = again % 2 == 0 ? (Guest, 1) : (Pipkin, -1);
        moustache.PutOn(this);
        (moustache.IsVisible, moustache.Position, moustache.Order) = (true, ToLocal(from), 1);
        Play(Effects.WhooshIn, speed: 0.4f);
        var nose = friend.ToScene(0, -48);
        await moustache.MoveAlong([new(from.X + 160 * side, 330), nose + new Vector2(-280 * side, 190), nose + new Vector2(-200 * side, -20), nose], 1.6f / pace);
        moustache.PutOn(friend);
        moustache.MoveTo(0, -48, 0.1f);              // who has meanwhile taken his place at the party has it on his nose, too
        await friend.Duck();
        Alongside(BlowOff(friend, again));
    }

    /// <summary>Unless the child pulls it off before.</summary>
    async Task BlowOff(Character friend, int again)
    {
        try
        {
            var (isPulled, patience) = (false, Clock.Now + 1.2f);
            using (Allow(moustache.Pressed().TakesBack(), () => isPulled = true)) await Until(() => isPulled || Clock.Now >= patience);
            Play(Effects.Sigh);
            friend.Squash(-0.08f, 0.5f);
            if (again > 0) { await Settle(moustache.Place, 1.4f, again - 1); return; }
            moustache.PutOn(this);
            var nose = moustache.Position;
            await moustache.MoveAlong([nose + new Vector2(-220, -20), nose + new Vector2(-300, 300), nose + new Vector2(-500, 700)], 0.8f);
        }
        finally { if (again == 0) moustache.IsVisible = false; }       // who is quick leaves it on the cat
        Guest.Cheer();
        Pipkin.Cheer();
    }

    /// <summary>Both float beside the dish, and the moustache sails from one to the other and back.</summary>
    protected override Task Finale()
    {
        GuestCarpet.Lift = PipkinCarpet.Lift = High;
        Guest.WhenTouched = () => Guest.Hop(200, 0.9f);
        return Settle(Dish.Place, pace: 1.4f, again: 2);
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

    protected override Tasting Taste(Thing treat) => flying = new(this, base.Taste(treat)!);

    /// <summary>Where the dish lands.</summary>
    internal Vector2 Landing => new(0, height ??= Dish.Rest.Y);

    /// <summary>It leans into the curve.</summary>
    internal void Steer(Vector2 place, float seconds)
    {
        Dish.TurnTo(-7 * (place.X - Landing.X) / 330, 0.3f);
        Dish.MoveTo(place, seconds);
    }

    /// <summary>Here the dish flies to whoever is hungry, right under his nose.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        var side = MathF.Sign(friend.Place.X);
        Play(Effects.WhooshIn, volume: 0.5f);
        if (!flying!.IsLed) Steer(Landing + new Vector2(250 * side, 50), 0.4f);
        return base.HandOver(mouthful, friend);
    }

    /// <summary>So light is an empty plate: off it flies on a carpet, and comes round again from the other side with one more roast, with a moustache, too, and garnish.</summary>
    protected internal override async Task LastBite()
    {
        const float far = 1700;
        var home = Landing;
        Play(Effects.Whee);
        Dish.TurnTo(14, 0.4f);
        await Dish.MoveTo(home + new Vector2(far, 450), 0.9f, ease: Ease.In);
        var roast = new Image(Dish, Pictures.ChickenBreastFried, 25, 122, 720, order: 5);
        _ = new Image(roast, Crisp, width: roast.Width, order: 1);
        _ = new Image(roast, Pictures.Moustache, -122, 0, 270, order: 3);
        foreach (var side in (int[])[-1, 1])
            foreach (var (picture, x, y, width) in Topping.Garnishes[..3]) _ = new Image(Dish, picture, side * x, y, width, order: 6) { LetsPressesThrough = true };
        (Dish.Position, Dish.Turn) = (home + new Vector2(-far, 450), -14);         // nose down, and below every face
        Play(Effects.WhooshIn);
        Dish.TurnTo(0, 0.9f);
        await Dish.MoveTo(home, 0.9f, ease: Ease.Out);
        Play(Effects.Giggle);
        roast.Hop(60);
        foreach (var friend in Friends) friend.Cheer();
    }
}
