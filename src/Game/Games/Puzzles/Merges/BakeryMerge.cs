using SkiaSharp;
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A street of bread, and one loaf in it that snores.</summary>
public sealed class BakeryMerge : MergeGame
{
    const int HalfWay = 5;
    const float Small = 0.9f;                        // the cat, before she has eaten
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
    static readonly (float X, float Y)[] places =
        [(-235, -55), (0, -40), (235, -55), (-245, -235), (0, -225), (245, -235), (-235, -410), (0, -405), (235, -410)];
    static readonly SKColor dark = new(0xFF8E4E2C);
    static readonly Action<Character>[] moods = [static cat => cat.HoldBreath(5), static cat => cat.Cheer(5), static cat => cat.Sleep()];
    readonly HollowLoaf house;
    readonly Particles flour;
    readonly Image[] windows;                        // each in the shape of who moves in there
    int lit, eaten;                                  // eaten: by the thief
    int cut;                                         // slices: one for each mouthful, so that the tray is never empty

    public BakeryMerge(App app) : base(app, Backgrounds.BreadStreet, Faces.Cat, Vessels.TrayTeal.Recoloured(Palette.Teal, Palette.Pink))
    {
        _ = new Onlooker(Wall!, Pictures.Mouse, 640, 415, 120, Effects.Squeak) { Elsewhere = new(-620, 395) };         // on a roof
        house = new(this) { IsVisible = false };
        windows = [.. sweet.Looks.Zip(places, (look, place) =>
            new Image(house, new Relief(look, Palette.Crust.Line, Palette.Crust.Light, dark), place.X, place.Y, look.WidthIn(230, 168), order: 1))];
        foreach (var window in windows) window.WhenTouched = () => Alongside(Peep(window));
        flour = new(this, Sprays.Cloud(Interface.FlourDust), order: Layers.Friends);
    }

    /// <summary>The larger, the further to the left, as in a shop window.</summary>
    protected override (float, float, float)[] Places => [(110, 25, 430), (-225, 25, 310)];
    protected override (Picture, float, float, float)[] Snacks =>
    [
        (Sweets.CroissantBaked, 285, -60, 200), (Sweets.Waffle, -250, -100, 200), (Sweets.MuffinBlueberry, -70, -105, 185), (Sweets.MacaronPink, 85, -110, 160),
        (Sweets.CookieStarIcingBlue, 215, -115, 140),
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
            foreach (var (friend, x, size) in Friends.Zip([0f, 760f], [Small, 1.1f]))
            {
                (friend.IsVisible, friend.Position) = (true, new(x, friend.HeightAt(View, size)));
                friend.ScaleTo(size, 0);
            }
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
        Alongside(twin.Parent is Thief ? Gobble(left) : MoveIn(left, windows[twin.Level - 1]));
        twin.IsVisible = false;
        var high = 1.15f + 0.25f * piece.Part;
        piece.MoveTo(piece.Spot + new Vector2(0, (high - 1) * piece.Height / 2), 0.2f);
        await piece.ScaleTo(new Vector2(1, high), 0.2f);
        Play(Effects.Sigh, speed: 1.5f - 0.7f * piece.Part);
        flour.Burst(1 + (int)(3 * piece.Part), piece.Place - new Vector2(0, piece.Height / 2));
        piece.MoveTo(piece.Spot, 0.15f);
        piece.ScaleTo(1, 0.15f, ease: Ease.Back);    // and is the next one
        if (twin.Parent is Roof) Snore();
    }

    /// <summary>There is a window of its shape, and now a light is on, and somebody looks out.</summary>
    async Task MoveIn(Image pastry, Image window)
    {
        lit++;
        pastry.ScaleTo(window.Width / pastry.Width, 0.4f);
        await pastry.JumpTo(window.Place, 120, 0.4f).AndGone();
        window.Picture = pastry.Picture;
        _ = new Image(window, Interface.Glow, width: 1.7f * window.Width, order: -1) { LetsPressesThrough = true };
        Play(Effects.Boing, volume: 0.5f, speed: 0.7f + 0.06f * lit);
        Alongside(new Image(window, Pictures.Face, width: 0.42f * window.Width) { IsVisible = false, LetsPressesThrough = true }.PopUp());
        await window.Squash(0.2f);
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

    /// <summary>One of the two she gets after all, and each makes her larger.</summary>
    async Task Gobble(Image pastry)
    {
        pastry.Scale = new(0.7f);
        if (eaten % 2 == 0) await Guest.Swallow(pastry, 0, 0.3f);
        else
        {
            Guest.Cheer(3);                          // who laughs has her mouth open, too
            await pastry.JumpTo(Guest.Mouth, 200, 0.3f, turn: 360).AndGone();
        }
        Play(Effects.Boing, speed: 1.2f - 0.05f * ++eaten);
        Guest.GrowTo(Small + 0.1f * eaten);
        moods[eaten % moods.Length](Guest);
        Pipkin.OpenMouth(0.5f);
    }

    /// <summary>Nobody wakes. But with flour in its nose...</summary>
    void Snore()
    {
        Guest.Sleep();
        if (lit == HalfWay) Alongside(Sneeze());
        if (lit % 3 != 0) return;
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
        Play(eaten == 0 ? Effects.Yawn : Effects.Burp);
        Guest.OpenMouth(0.9f);
        if (eaten > 0) Guest.GrowTo(View.Friend);    // after that burp she is a cat again
        await After(0.6f);
        await house.PrickUpEars();
        Guest.Cheer(3);
        Pipkin.Cheer(3);
    }

    /// <summary>All come out, for who has risen highest.</summary>
    internal void MoveOut()
    {
        foreach (var window in windows) Alongside(window.HopOff());
    }

    /// <summary>The bread stays: there is more in it.</summary>
    protected override IEnumerable<Thing> Food => Dish.Children.OfType<Item>().Skip(1);

    protected override Task Finale()
    {
        MoveOut();
        MoveIn();
        Alongside(house.PrickUpEars());
        Alongside(Stroll());
        return base.Finale();
    }

    /// <summary>That's no loaf: it carries all of them down the street, and back again.</summary>
    async Task Stroll()
    {
        const float near = 1.3f, far = 260;
        await After(1);                              // until then the street is seen whole
        Alongside(Step());
        Wall!.ScaleTo(near, 1);
        for (var side = 1; ; side = -side) await Wall.MoveTo(far * side, (1 - near) * Tabletop.Back, 5, ease: Ease.InOut);
    }

    async Task Step()
    {
        while (true)
        {
            Dish.Hop(22, 0.6f);
            await house.Hop(22, 0.6f);
        }
    }

    /// <summary>It rises once more, higher, higher, and in at the window.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.DeepBreath, 0.5f, speed: 1.8f);
        await mouthful.ScaleTo(1.5f * mouthful.Scale, 0.2f, ease: Ease.Back).Yields();
        mouthful.ScaleTo(mouthful.Scale / 1.5f, 0.4f);
        if (cut < slices.Length) Alongside(Slice(cut++));
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 160, 0.4f);
    }

    /// <summary>Only the bread is left? Out of it comes slice after slice, warm, with jam.</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Yawn, speed: 0.7f);
        await InARow(Enumerable.Range(cut, 7 - cut).ToArray(), 0.2f, Slice);
        _ = new Particles(Dish, Sprays.Steam, 0, 180, order: 30) { Flows = true };
    }

    async Task Slice(int number)
    {
        var (bread, isBehind) = (Dish.Children.OfType<Item>().First(), number < slices.Length);
        var x = isBehind ? 190 * (number - 1.5f) : 210 * (number - 5);
        var slice = new Image(Dish, slices[number % slices.Length], bread.Position.X, bread.Position.Y, 265, order: 10 + number) { Turn = 10 * (number % 3 - 1) };
        Play(Effects.Pop, speed: 0.9f + 0.06f * number);
        bread.Squash(0.1f);
        await slice.JumpTo(new(x, isBehind ? 110 : -10), 260, 0.5f);
        slice.IsOnTop = false;
        slice.Squash(0.2f);
    }
}
