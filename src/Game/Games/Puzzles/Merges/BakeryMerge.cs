using SkiaSharp;
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A street of bread, by night, and one loaf in it that snores. Each pastry that moves in there lights a lamp, until it is morning.</summary>
public sealed class BakeryMerge : MergeGame
{
    const int HalfWay = 5;
    const float Small = 0.3f, High = 360;           // of a window: on the shelf, and in the middle
    static readonly Vector2 middle = new(0, -66);
    const float Near = 0.93f;                        // how large the tongue of the loaf is, on which all lies
    static readonly MergeSet sweet = new(
    [
        Sweets.MacaronPink, Sweets.CookieStarIcingBlue, Sweets.MuffinBlueberry, Sweets.Waffle, Sweets.CroissantBaked,
            Sweets.CookieHeartIcingPink.Recoloured(Palette.Pink, Palette.Red), Pictures.BerryPie, Sweets.GingerbreadDecorated, Mains.BreadLoaf,
    ], (215, 265));
    static readonly MergeSet cakes = new(
    [
        Sweets.MacaronGreen, Sweets.CookieHeartIcingPink, Sweets.CookieRound, Sweets.ChurroHeartGolden, Sweets.MuffinChocolateChip, Sweets.Pancakes,
            Pictures.BerryPie.Recoloured(Palette.Plum, Palette.Red), new Collage("cake-iced", Sweets.CakeSpongeChocolate, Sweets.CakeIcingPink, Sweets.CakeSprinkles),
            Sweets.CakeTwoTierPink,
    ], (215, 265));
    /// <summary>On the front of the loaf, at the party.</summary>
    static readonly (float X, float Y)[] places =
        [(-238, -40), (0, -20), (238, -40), (-250, -228), (0, -214), (250, -228), (-238, -416), (0, -408), (238, -416)];
    /// <summary>Out of her mouth, and what is in it.</summary>
    static readonly (Picture Look, Picture Filling)[] afters =
        [(Pictures.GreatCroissant, Pictures.MoltenChocolate), (Pictures.GreatPie, Pictures.BerryFilling), (Pictures.GreatCake, Pictures.CreamFilling)];
    static readonly SKColor dark = new(0xFF7A4426);         // chocolate, in moulds
    readonly HollowLoaf house;
    readonly Particles flour, steam;
    readonly Image dawn, night;                      // over the street
    Image[] windows;                                 // each in the shape of who moves in there
    Image? mouth;                                    // of the loaf
    int lit;
    Item[] lunch = [];                               // one in each window, at the party

    public BakeryMerge(App app) : base(app, Backgrounds.BreadStreet, Faces.Hippo, Vessels.TrayTeal.Recoloured(Palette.Teal, Palette.Pink))
    {
        (dawn, night) = (Light(Pictures.StreetDawn), Light(Pictures.StreetNight));
        _ = new Onlooker(Wall!, Pictures.Mouse, 640, 415, 120, Effects.Squeak) { Elsewhere = new(-620, 395) };         // on a roof
        house = new(this) { IsVisible = false };
        windows = Windows(550, High);
        foreach (var (i, window) in windows.Index())
        {
            window.WhenTouched = () => Alongside(Peep(window));
            (window.Position, window.Scale) = i == 0 ? (middle, Vector2.One) : (OnShelf(i - 1), new(Small));
        }
        flour = new(this, Sprays.Cloud(Interface.FlourDust), order: Layers.Friends);
        steam = new(house, Sprays.Steam, middle.X, middle.Y + 0.3f * High, order: 3);
    }

    Image Light(Picture hour) => new(Wall!, hour, width: 1920) { IsFixed = true };

    Image[] Windows(float wide, float high) => [.. sweet.Looks.Zip(places, (look, place) =>
        new Image(house, new Relief(look, Palette.Crust.Line, Palette.Crust.Light, dark), place.X, place.Y, look.WidthIn(wide, high), order: 1))];

    /// <summary>Below the one in the middle, in two rows.</summary>
    static Vector2 OnShelf(int i) => new(172 * (i % 4 - 1.5f), i < 4 ? -322 : -448);

    /// <summary>The larger, the further to the left, as in a shop window.</summary>
    protected override (float, float, float)[] Places => [(110, 25, 430), (-225, 25, 310)];
    protected override (Picture, float, float, float)[] Snacks =>
    [
        (Sweets.CroissantBaked, 285, -60, 200), (Sweets.Waffle, -250, -100, 200), (Sweets.MuffinBlueberry, -70, -105, 185), (Sweets.MacaronPink, 85, -110, 160),
        (Sweets.CookieStarIcingBlue, 215, -115, 140),
    ];
    public override string EventName => "Bakery Merge";
    protected override Picture Joy => Sweets.CroissantBaked;
    protected override Outfit? Outfit => new(Pictures.BakerClothes, Pictures.BakerHat, Palette.Pink);
    protected internal override Picture? Herald => Pictures.Sparrow;
    protected internal override MergeSet[] Sets => [sweet, cakes];
    protected override string Key => "SelectedMergingLevel";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new Roof(this, set, isFirst) : new Tummy(this, set, isFirst);
    /// <summary>As they stand beside the tray.</summary>
    protected override Character[] Friends => [Guest, Pipkin];

    /// <summary>The hippo has lain down for a minute, in a loaf that is warm and soft. Later he is wide awake, and hungry.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        house.IsVisible = set == 0;
        foreach (var hour in (Image[])[dawn, night]) hour.IsVisible = set == 0;
        if (set == 0)
        {
            MoveIn();
            Guest.Sleep();
        }
        else foreach (var friend in Friends) friend.IsVisible = true;
        return Task.CompletedTask;
    }

    void MoveIn()
    {
        house.IsVisible = true;
        foreach (var (i, friend) in Friends.Index()) house.Take(friend, 2 * i - 1);
    }

    /// <summary>The crust crackles, and the finger sinks in.</summary>
    protected internal override void Take(MergePiece piece)
    {
        Play(Effects.BiteCrunchy);
        piece.Squash(0.25f, 0.6f);
    }

    /// <summary>On its twin it rises, higher, higher, pfff: the larger, the higher. The twin goes into the loaf, or he is in the hippo, where there is no room for that.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        if (twin.Parent is Tummy)
        {
            Play(Effects.Boing, speed: 1.3f - 0.7f * piece.Part);
            return;
        }
        var left = new Image(this, twin.Picture, twin.Place.X, twin.Place.Y, twin.Picture.WidthIn(150, 125), order: Layers.Friends)
            { IsOnTop = true, LetsPressesThrough = true };
        Alongside(MoveIn(left, windows[twin.Level - 1]));
        twin.IsVisible = false;
        var high = 1.15f + 0.25f * piece.Part;
        piece.MoveTo(piece.Spot + new Vector2(0, (high - 1) * piece.Height / 2), 0.1f);
        await piece.ScaleTo(new Vector2(1, high), 0.1f);
        Play(Effects.Sigh, speed: 1.5f - 0.7f * piece.Part);
        flour.Burst(1 + (int)(3 * piece.Part), piece.Place - new Vector2(0, piece.Height / 2));
        piece.MoveTo(piece.Spot, 0.15f);
        piece.ScaleTo(1, 0.15f, ease: Ease.Back);    // and is the next one
        Snore();
    }

    /// <summary>The newest has the window in the middle, as large as a door, and who was there goes down to the others. Now a light is on, and somebody looks out.</summary>
    async Task MoveIn(Image pastry, Image window)
    {
        lit++;
        pastry.ScaleTo(window.Width / pastry.Width, 0.4f);
        await pastry.JumpTo(house.ToScene(middle), 120, 0.4f).AndGone();
        if (Array.IndexOf(windows, window) is > 0 and var number)
        {
            windows[number - 1].ScaleTo(Small, 0.3f);
            windows[number - 1].MoveTo(window.Position, 0.3f);
            (window.Position, window.Scale) = (middle, Vector2.One);
        }
        steam.Burst(1 + lit / 3);
        window.Picture = pastry.Picture;
        _ = new Image(window, Interface.Glow, width: 1.7f * window.Width, order: -1) { LetsPressesThrough = true };
        Play(Effects.Boing, volume: 0.5f, speed: 0.7f + 0.06f * lit);
        Alongside(new Image(window, Pictures.Face, width: 0.42f * window.Width) { IsVisible = false, LetsPressesThrough = true }.PopUp());
        await window.Squash(0.2f);
    }

    /// <summary>The night goes by while they bake.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        base.Rise(piece);
        night.FadeTo(Math.Clamp(1.1f - 2 * piece.Part, 0, 1), 0.8f);
        dawn.FadeTo(Math.Clamp(2 - 2 * piece.Part, 0, 1), 0.8f);
    }

    /// <summary>Nobody is at home yet. Or is there?</summary>
    async Task Peep(Image window)
    {
        Play(Effects.Giggle, speed: 1.5f);
        if (window.Picture is not Relief) return;
        var eyes = new Image(window, Pictures.Face, width: 0.42f * window.Width) { LetsPressesThrough = true };
        await eyes.PopUp();
        await eyes.FadeTo(0, 0.3f, delay: 0.4f).AndGone();
    }

    /// <summary>Nobody wakes. But with flour in its nose... And has that loaf just moved an ear?</summary>
    void Snore()
    {
        Guest.Sleep();
        if (lit == HalfWay) Alongside(Sneeze());
        if (lit % 3 != 0) return;
        house.Twitch(lit / 3 - 1);
        Play(Effects.Snore);
        Pipkin.Glance(Guest.Place, 1.5f);
    }

    /// <summary>So hard that all its windows hop.</summary>
    async Task Sneeze()
    {
        await After(0.5f);
        Play(Effects.Sneeze);
        flour.Burst(5, new(0, HollowLoaf.RoofAt(0)));
        foreach (var thing in (Thing[])[Pipkin, Guest, .. windows]) thing.Hop(60);
        Guest.Sleep();
    }

    /// <summary>It smells so good that the loaf yawns, and pricks up its ears: that's no loaf, that's a cat!</summary>
    protected internal override async Task Unveil()
    {
        Play(house.IsVisible ? Effects.Yawn : Effects.Burp);
        Guest.OpenMouth(0.9f);
        await After(0.3f);
        await house.PrickUpEars();
        Guest.Cheer(3);
        Pipkin.Cheer(3);
    }

    /// <summary>With such a mouth, a whole loaf, in one go. Now the hippo is as fat as one, and lies on the tray himself.</summary>
    protected internal override async Task SetOut(Item loaf)
    {
        Guest.Likes = static _ => true;
        await loaf.DroppedOn(Guest).Saying(Voices.IAmHungry).ShownAtOnce();
        Guest.Likes = static _ => false;
        await Guest.Swallow(loaf, 260, 0.5f);
        Play(Effects.Boing, speed: 0.6f);
        Pipkin.Hop(120);
        await Guest.GetOn(Dish, new(0, 165), 1.4f, order: 2);
        Guest.Squash(0.2f);
        Play(Effects.Burp, speed: 0.7f);
        house.Squash(0.04f);
    }

    /// <summary>All come out, for who has risen highest.</summary>
    internal void MoveOut()
    {
        foreach (var window in windows) Alongside(window.HopOff());
    }

    /// <summary>It is a house for friends and for pastry, with a room for each.</summary>
    protected override Task Finale()
    {
        MoveOut();
        windows = Windows(245, 184);
        foreach (var window in windows) window.LetsPressesThrough = true;
        MoveIn();
        Dish.IsVisible = false;
        Treat = new Thing(this, order: 3) { IsFixed = true };         // whoever knocks anywhere means somebody who is still at home
        lunch = [.. windows.Zip(sweet.Looks, (window, look) => new Item(Treat, look, window.Position.X, window.Position.Y, window.Width) { HasShadow = false, IsVisible = false })];
        Alongside(InARow(lunch, 0.06f, static one => one.PopUp()));
        return base.Finale();
    }

    /// <summary>That's no loaf: it carries all of them down the street, and back again.</summary>
    async Task Stroll()
    {
        const float near = 1.3f, far = 260;
        Alongside(Step());
        Wall!.ScaleTo(near, 1);
        for (var side = 1; ; side = -side) await Wall.MoveTo(far * side, (1 - near) * Tabletop.Back, 5, ease: Ease.InOut);
    }

    async Task Step()
    {
        while (true)
        {
            Treat!.Hop(22, 0.6f);
            await house.Hop(22, 0.6f);
        }
    }

    protected override Tasting Taste(Thing treat) => new Catching(lunch, Effects.KnockOnce);
    protected internal override int AtOnce => 2;

    /// <summary>High over the roof, and in at the window.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend) =>
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 420, 0.55f, turn: 720);

    /// <summary>
    /// All rooms are empty, and the house yawns. There is more in there, and still warm! They climb in, and gulp! That wakes her up: that's a cat. But who stays in a
    /// loaf? They break out of the crust, and she carries them down the street.
    /// </summary>
    protected internal override async Task LastBite()
    {
        const float shut = 0.02f;
        MoveOut();
        Dish.PutOn(Treat!);
        foreach (var old in Dish.Children.OfType<Item>()) old.IsVisible = false;
        (Dish.Picture, Dish.Width, Dish.Position, Dish.Scale, Dish.Turn, Dish.HasShadow) = (Pictures.LoafTongue, 800, new(0, -385), new(Near, shut), 0, false);
        foreach (var x in (float[])[-240, 240, 0]) _ = new Image(Dish, Sweets.CroissantBaked, x, x == 0 ? 100 : 130, 330) { LetsPressesThrough = true };
        var face = new Image(Treat!, Pictures.LoafFace, 0, 22, 850, order: -2);
        mouth = new(Treat!, Pictures.LoafMouth, 0, -290, 800, order: -1) { Scale = new(1, shut) };
        Alongside(house.PrickUpEars());
        Play(Effects.Yawn, speed: 0.7f);
        Dish.IsVisible = true;
        Dish.ScaleTo(Near, 0.4f, ease: Ease.Back);
        await mouth.ScaleTo(1, 0.4f, ease: Ease.Back);
        steam.Burst(6);
        await After(0.5f);
        await InARow(Friends.Index(), 0.15f, one => one.Item.GetOn(Dish, new(430 * one.Index - 215, 150), 1.25f, order: 1));
        Play(Effects.Gulp, speed: 0.6f);
        foreach (var part in (Thing[])[mouth, Dish]) part.ScaleTo(new Vector2(part.Scale.X, shut), 0.15f);
        await After(0.3f);
        face.Picture = Pictures.LoafFaceAwake;
        face.Squash(0.12f);
        Play(Effects.Hiccup, speed: 0.7f);
        Dish.IsVisible = false;
        house.PuffUpCheeks();
        await InARow(Friends.Index(), 0.2f, one => BreakOut(one.Item, 1420 * one.Index - 710));
        Alongside(Stroll());
    }

    /// <summary>Where her back begins, beside an ear.</summary>
    Task BreakOut(Character friend, float x)
    {
        var hole = new Thing(Treat!, x, 105, order: 5) { IsVisible = false };
        _ = new Image(hole, Pictures.BurstBack, width: 460, order: -1) { LetsPressesThrough = true };
        _ = new Image(hole, Pictures.BurstFront, 0, -160, 460, order: 1) { LetsPressesThrough = true };
        friend.Sit(hole, new(0, 45), 0.88f, order: 0);
        Play(Effects.EggCrack);
        flour.Burst(6, hole.Place);
        friend.Cheer(2);
        return hole.PopUp();
    }

    /// <summary>Who yawns like that has an oven in there, and it isn't empty yet.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (look, filling) = afters.InTurn(time);
        Play(Effects.OvenDing);
        mouth!.ScaleTo(1, 0.3f, ease: Ease.Back);
        return Serve(Treat!, look, filling, 0, -530, look.WidthIn(1000, 455), order: 4, isWarm: true);
    }
}
