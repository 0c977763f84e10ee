namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Warm pastries, and one loaf that snores.</summary>
public sealed class BakeryMerge : MergeGame
{
    const float Bed = -560, Deep = 250, Wakes = 15;  // where the cat lies, and how much rises of her with each pair
    const int HalfWay = 5;
    static readonly MergeSet sweet = new(
    [
        Sweets.MacaronPink, Sweets.CookieStarIcingBlue, Sweets.MuffinBlueberry, Sweets.Waffle, Sweets.CroissantBaked,
            Sweets.CookieHeartIcingPink.Recoloured(Palette.Pink, Palette.Red), Pictures.BerryPie, Sweets.GingerbreadDecorated, Mains.BreadLoaf,
    ], (190, 270));
    static readonly MergeSet cakes = new(
    [
        Sweets.MacaronGreen, Sweets.CookieHeartIcingPink, Sweets.CookieRound, Sweets.ChurroHeartGolden, Sweets.MuffinChocolateChip, Sweets.Pancakes,
            Pictures.BerryPie.Recoloured(Palette.Plum, Palette.Red), new Collage("cake-iced", Sweets.CakeSpongeChocolate, Sweets.CakeIcingPink, Sweets.CakeSprinkles),
            Sweets.CakeTwoTierPink,
    ], (190, 270));
    readonly Hideout counter;
    readonly Image loaf;                             // on the cat's head
    readonly Particles flour;
    readonly List<Image> shop = [];
    int eaten;                                       // by the thief

    public BakeryMerge(App app) : base(app, Backgrounds.Bakery, Faces.Cat, Vessels.TrayTeal.Recoloured(Palette.Teal, Palette.Pink))
    {
        _ = new Image(Wall!, Pictures.Tablecloth, width: 1920) { IsFixed = true, LetsPressesThrough = true };
        counter = new(this);
        loaf = new(Guest, Mains.BreadLoaf.Recoloured(Palette.Crust, Palette.Chocolate), 0, 140, 215, order: 3);
        Guest.WhenTouched = LiftHat;
        flour = new(this, Sprays.Cloud(Interface.FlourDust), order: Layers.Controls - 3);
    }

    /// <summary>The larger, the further to the left, as in a shop window.</summary>
    protected override (float, float, float)[] Places => [(95, 15, 290), (-150, 25, 310)];
    protected override (Picture, float, float, float)[] Snacks =>
    [
        (Sweets.CroissantBaked, 272, -5, 185), (Mains.Bun, -200, -90, 190), (Sweets.MuffinBlueberry, -15, -95, 170), (Sweets.MacaronPink, 145, -95, 150),
        (Sweets.MacaronGreen, 300, -95, 130),
    ];
    public override string EventName => "Bakery Merge";
    protected internal override MergeSet[] Sets => [sweet, cakes];
    protected override string Key => "SelectedMergingLevel";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new Belt(this, set, isFirst) : new Thief(this, set, isFirst);
    /// <summary>As they stand beside the tray.</summary>
    protected override Character[] Friends => [Guest, Pipkin];

    /// <summary>The cat has lain down for a minute. There is only a loaf on the counter. Later she is wide awake, and empties the shelf.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        Pipkin.Position = Pipkin.Position with { X = 720 };
        counter.Take(Guest, set == 0 ? Bed : 0, Deep);
        if (set == 0) Guest.Sleep();
        else Guest.MoveTo(0, counter.Height(0), 0.4f);
        return set == 0 ? Task.CompletedTask : InARow(shop, 0.07f, Gobble);
    }

    /// <summary>The crust crackles, and the finger sinks in.</summary>
    protected internal override void Take(MergePiece piece)
    {
        Play(Effects.BiteCrunchy);
        piece.Squash(0.25f, 0.6f);
    }

    /// <summary>On its twin it rises, higher, higher, pfff: the larger, the higher. The twin goes to the shop's shelf, or into the thief.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        var left = new Image(this, twin.Picture, twin.Place.X, twin.Place.Y, twin.Picture.WidthIn(104, 92), order: Layers.Friends - 1)
            { IsOnTop = true, LetsPressesThrough = true };
        Alongside(twin.Parent is Thief ? Gobble(left) : LieOnShelf(left));
        twin.IsVisible = false;
        var high = 1.25f + 0.6f * piece.Part;
        piece.MoveTo(piece.Spot + new Vector2(0, (high - 1) * piece.Height / 2), 0.2f);
        await piece.ScaleTo(new Vector2(1, high), 0.2f);
        Play(Effects.Sigh, speed: 1.5f - 0.7f * piece.Part);
        flour.Burst(1 + (int)(6 * piece.Part), piece.Place - new Vector2(0, piece.Height / 2));
        piece.MoveTo(piece.Spot, 0.15f);
        piece.ScaleTo(1, 0.15f, ease: Ease.Back);                    // and is the next one
        if (twin.Parent is Belt) Snore();
    }

    async Task LieOnShelf(Image pastry)
    {
        shop.Add(pastry);
        await pastry.JumpTo(new(106 * shop.Count - 530, View.Back + pastry.Height / 2), 120, 0.6f);
        pastry.IsOnTop = false;
        Play(Effects.DropSoft);
    }

    /// <summary>One of the two she gets after all, and each makes her rounder.</summary>
    async Task Gobble(Image pastry)
    {
        await Guest.Swallow(pastry, 200, 0.45f);
        Guest.Resize(new(1 + 0.035f * ++eaten, 1));
        Guest.Squash(0.1f, 0.5f);
    }

    /// <summary>Who lifts the hat wakes her for a moment.</summary>
    void LiftHat()
    {
        Play(Effects.Giggle, speed: 1.6f);
        loaf.Hop(120);
        Guest.Hop(150, 0.8f);
    }

    /// <summary>Somebody sleeps under that loaf, and with each snore more is seen of her. Pipkin wonders.</summary>
    void Snore()
    {
        Guest.Sleep();
        Guest.MoveTo(Bed, counter.Height(Deep - Wakes * shop.Count), 0.8f);
        if (shop.Count == HalfWay) Alongside(Sneeze());
        if (shop.Count % 3 != 0) return;
        Play(Effects.Snore);
        loaf.Squash(0.2f, 1);
        Pipkin.Glance(loaf.Place, 1.5f);
    }

    /// <summary>So much flour! Up shoots a cat, and nobody saw her: she is asleep again at once.</summary>
    async Task Sneeze()
    {
        await After(0.5f);
        Play(Effects.Sneeze);
        flour.Burst(5, new(Bed + 60, -30));
        Guest.OpenMouth(0.6f);
        Guest.MoveTo(Bed, counter.Height(0), 0.2f, ease: Ease.Back);
        loaf.Hop(260, 1);
        Pipkin.Hop(160);
        foreach (var pastry in shop) pastry.Hop(70);
        await After(1);
        Snore();
    }

    /// <summary>It smells so good that the loaf yawns and stretches: that's no loaf, that's the cat!</summary>
    protected internal override async Task Unveil()
    {
        Play(eaten == 0 ? Effects.Yawn : Effects.Burp);
        Guest.OpenMouth(0.9f);
        Guest.MoveTo(Guest.Position.X, counter.Height(0), 0.6f);
        Guest.ScaleTo(View.Friend, 0.6f);                      // after that burp she is slim again
        await loaf.Squash(0.3f, 0.6f);
        Play(Effects.Boing);
        loaf.Hop(160, 0.6f);
        Guest.Cheer(3);
        Pipkin.Hop(90);
        Pipkin.Cheer(3);
    }

    protected override View PartyView => View.Down;

    /// <summary>Stolen goods taste best: an arm as long as it has to be snatches it from the tray.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var arm = friend.ArmTowards(mouthful.Place);
        mouthful.IsOnTop = true;
        await arm.Poke(mouthful.Place, 0.2f);
        arm.IsClosed = true;
        Alongside(arm.Poke(friend.Mouth, 0.3f));
        await mouthful.MoveToPlace(friend.Mouth, 0.3f);
        arm.IsClosed = false;
        Alongside(arm.DrawBack());
    }

    /// <summary>One loaf is left, on her head. In the warm tray it rises once more, higher, higher, until it is enough for all. And there is jam.</summary>
    protected internal override async Task LastBite()
    {
        loaf.PutOn(Dish);
        await loaf.JumpTo(new(0, 20), 250, 0.5f);
        Play(Effects.DropSoft);
        for (var size = 1.4f; size < 4; size++)
        {
            Play(Effects.DeepBreath, speed: 1.6f - 0.2f * size);
            flour.Burst(12, Dish.ToScene(0, -80));
            loaf.MoveTo(0, 60 * size - 40, 0.5f, ease: Ease.Back);
            await loaf.ScaleTo(size, 0.5f, ease: Ease.Back);
            foreach (var friend in Friends) friend.Hop(60);
        }
        Play(Effects.ButterPlop);
        await new Image(loaf, Mains.PizzaSauceHeart, -54, -8, 84, order: 1) { IsVisible = false }.PopUp();      // of jam
    }
}
