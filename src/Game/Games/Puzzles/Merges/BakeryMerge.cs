using SkiaSharp;
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Warm pastries, and one loaf that snores.</summary>
public sealed class BakeryMerge : MergeGame
{
    const int HalfWay = 5;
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
    /// <summary>With jam, butter and honey.</summary>
    static readonly Picture[] slices = [.. new[] { Palette.Red, Palette.Butter, Palette.Plum, Palette.Orange }.Select(static (jam, i) =>
        new Collage($"slice-{i + 1}", Mains.BreadSlice.Size,
            (Mains.BreadSlice, 0, 0, Mains.BreadSlice.Size.X), (Mains.PizzaSauceHeart.Recoloured(Palette.Red, jam), 0, -5, 0.62f * Mains.BreadSlice.Size.X)))];
    /// <summary>On the front of the loaf.</summary>
    static readonly (float X, float Y)[] windows =
        [(-245, -50), (0, -40), (245, -50), (-225, -240), (0, -235), (225, -240), (-225, -425), (0, -430), (225, -425)];
    static readonly SKColor light = new(0xFFFFE58C);                 // is on in there
    readonly HollowLoaf house;
    readonly Particles flour;
    readonly List<Image> sunk = [];                  // into the loaf
    int eaten;                                       // by the thief
    Image? shape;                                    // hers, after that

    public BakeryMerge(App app) : base(app, Backgrounds.Bakery, Faces.Cat, Vessels.TrayTeal.Recoloured(Palette.Teal, Palette.Pink))
    {
        _ = new Image(Wall!, Pictures.Tablecloth, width: 1920) { IsFixed = true, LetsPressesThrough = true };
        house = new(this) { IsVisible = false };
        flour = new(this, Sprays.Cloud(Interface.FlourDust), order: Layers.Friends);
    }

    /// <summary>The larger, the further to the left, as in a shop window.</summary>
    protected override (float, float, float)[] Places => [(95, 15, 290), (-150, 25, 310)];
    protected override (Picture, float, float, float)[] Snacks =>
    [
        (Sweets.CroissantBaked, 272, -5, 185), (Mains.Bun, -200, -90, 190), (Sweets.MuffinBlueberry, -15, -95, 170), (Sweets.MacaronPink, 145, -95, 150),
        (Sweets.MacaronGreen, 300, -95, 130),
    ];
    public override string EventName => "Bakery Merge";
    protected override Picture Joy => Sweets.CroissantBaked;
    protected internal override Picture[] Refills => slices;
    protected internal override MergeSet[] Sets => [sweet, cakes];
    protected override string Key => "SelectedMergingLevel";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new Roof(this, set, isFirst) : new Thief(this, set, isFirst);
    /// <summary>As they stand beside the tray.</summary>
    protected override Character[] Friends => [Guest, Pipkin];

    /// <summary>The cat has lain down for a minute, in a loaf that is warm and soft. Later she is wide awake, and empties the shelf.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        house.IsVisible = set == 0;
        if (set == 0)
        {
            MoveIn();
            Guest.Sleep();
        }
        else
            foreach (var (friend, x) in Friends.Zip([0f, 730f]))
                (friend.IsVisible, friend.Scale, friend.Position) = (true, new(View.Friend), new(x, friend.HeightAt(View, View.Friend)));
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

    /// <summary>On its twin it rises, higher, higher, pfff: the larger, the higher. The twin goes into the loaf, or into the thief.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        var left = new Image(this, twin.Picture, twin.Place.X, twin.Place.Y, twin.Picture.WidthIn(150, 125), order: Layers.Friends)
            { IsOnTop = true, LetsPressesThrough = true };
        Alongside(twin.Parent is Thief ? Gobble(left) : SinkIn(left));
        twin.IsVisible = false;
        var high = 1.25f + 0.6f * piece.Part;
        piece.MoveTo(piece.Spot + new Vector2(0, (high - 1) * piece.Height / 2), 0.2f);
        await piece.ScaleTo(new Vector2(1, high), 0.2f);
        Play(Effects.Sigh, speed: 1.5f - 0.7f * piece.Part);
        flour.Burst(1 + (int)(3 * piece.Part), piece.Place - new Vector2(0, piece.Height / 2));
        piece.MoveTo(piece.Spot, 0.15f);
        piece.ScaleTo(1, 0.15f, ease: Ease.Back);                    // and is the next one
        if (twin.Parent is Roof) Snore();
    }

    /// <summary>It sinks into the loaf, and there is a window of its shape, with a light on. Somebody lives there.</summary>
    async Task SinkIn(Image pastry)
    {
        var (x, y) = windows[sunk.Count];
        sunk.Add(pastry);
        await pastry.JumpTo(new(x, HollowLoaf.RoofAt(x)), 120, 0.35f);
        (pastry.IsOnTop, pastry.Picture) = (false, new Relief(pastry.Picture, Palette.Crust.Shade, Palette.Crust.Light, light));
        Play(Effects.DropSoft);
        pastry.ScaleTo(1.5f, 0.3f, ease: Ease.Back);
        await pastry.MoveTo(x, y, 0.3f);
        Play(Effects.Boing, volume: 0.5f, speed: 0.7f + 0.06f * sunk.Count);
        Alongside(new Image(pastry, Pictures.Face, width: 0.45f * pastry.Width) { IsVisible = false, LetsPressesThrough = true }.PopUp());
        await pastry.Squash(0.2f);
    }

    /// <summary>One of the two she gets after all, and whatever she has swallowed, that is what she looks like.</summary>
    async Task Gobble(Image pastry)
    {
        var look = pastry.Picture;
        pastry.Scale = new(0.7f);
        await Guest.Swallow(pastry, 0, 0.35f);
        shape?.Remove();
        shape = new(Guest, look, 0, 22, look.WidthIn(490 + 10 * ++eaten), order: -2) { LetsPressesThrough = true };
        Play(Effects.Boing, speed: 1.2f - 0.05f * eaten);
        shape.Squash(0.4f, 0.6f);
        await Guest.Squash(0.15f, 0.5f);
    }

    /// <summary>Nobody wakes. But with flour in its nose...</summary>
    void Snore()
    {
        Guest.Sleep();
        if (sunk.Count == HalfWay) Alongside(Sneeze());
        if (sunk.Count % 3 != 0) return;
        Play(Effects.Snore);
        Pipkin.Glance(Guest.Place, 1.5f);
    }

    /// <summary>So hard that all its windows hop.</summary>
    async Task Sneeze()
    {
        await After(0.5f);
        Play(Effects.Sneeze);
        flour.Burst(5, new(0, HollowLoaf.RoofAt(0)));
        foreach (var thing in (Thing[])[Pipkin, Guest, .. sunk]) thing.Hop(60);
        Guest.Sleep();
    }

    /// <summary>It smells so good that the loaf yawns, and pricks up its ears: that's no loaf, that's a cat!</summary>
    protected internal override async Task Unveil()
    {
        Play(eaten == 0 ? Effects.Yawn : Effects.Burp);
        Guest.OpenMouth(0.9f);
        if (shape is not null) Alongside(shape.ScaleTo(0, 0.4f).AndGone());         // after that burp she is a cat again
        foreach (var pastry in sunk) Alongside(pastry.HopOff());
        sunk.Clear();
        await After(0.6f);
        await house.PrickUpEars();
        Guest.Cheer(3);
        Pipkin.Cheer(3);
    }

    protected override Task Finale()
    {
        MoveIn();
        Alongside(house.PrickUpEars());
        return base.Finale();
    }

    /// <summary>It rises once more, higher, higher, and in at the window.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.DeepBreath, 0.5f, speed: 1.8f);
        await mouthful.ScaleTo(1.5f * mouthful.Scale, 0.2f, ease: Ease.Back).Yields();
        mouthful.ScaleTo(mouthful.Scale / 1.5f, 0.4f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 160, 0.4f);
    }

    /// <summary>The tray is empty? They live in bread! Out of the roof comes slice after slice, warm, with jam.</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Yawn, speed: 0.7f);
        await InARow(Enumerable.Range(0, 7).ToArray(), 0.2f, async i =>
        {
            var isBehind = i < 4;
            var x = isBehind ? 190 * (i - 1.5f) : 210 * (i - 5);
            var slice = new Image(Dish, slices[i % slices.Length], x, 700, 265, order: 10 + i) { Turn = 10 * (i % 3 - 1) };
            Play(Effects.Pop, speed: 0.9f + 0.06f * i);
            await slice.JumpTo(new(x, isBehind ? 110 : -10), 100, 0.5f);
            slice.IsOnTop = false;
            slice.Squash(0.2f);
        });
        _ = new Particles(Dish, Sprays.Steam, 0, 180, order: 30) { Flows = true };
    }
}
