namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>
/// The earth, cut open. On the grass stands the jug, and from it a straw has grown down to each hole, where somebody waits with an open mouth. The finger presses it up and down
/// like bellows. Who drinks grows, and soon his hole is too small for him.
/// </summary>
sealed class Valley : Leading
{
    const float Stroke = 330, Soft = 0.3f;           // from one gulp to the next; how flat the jug can be pressed
    const float Middle = -50, Foot = -130, High = 430, Growth = 0.13f, Lifted = 190, Small = 0.93f;
    /// <summary>Where they sit, and how large, and how they stand when nothing is between them any more.</summary>
    static readonly (Spot Hole, Spot Giant)[] places =
    [
        (new(-698, -150, 0.7f), new(-655, -262, 1.5f)), (new(705, -98, 0.72f), new(655, -240, 1.5f)),
        (new(-412, -392, 0.72f), new(-228, -350, 1.25f)), (new(412, -392, 0.72f), new(228, -350, 1.25f)),
    ];
    /// <summary>There moles have a good view.</summary>
    static readonly Vector2[] banks = [new(-660, 130), new(705, 178)];
    /// <summary>Where their straws begin, under the jug.</summary>
    static readonly float[] taps = [-96, 96, -34, 34];
    static readonly (Picture Whole, float X, float Y, float Turn)[] beds =
        [(Vegetables.Carrot, -845, 95, -84), (Vegetables.Beetroot, -490, 88, -95), (Vegetables.Carrot, 545, 110, -96), (Vegetables.Beetroot, 865, 128, -86)];
    /// <summary>Half a garden swims in its juice.</summary>
    static readonly Picture pumpkin = new Collage("pumpkin of juice", new(1100, 820),
        (Vegetables.Celery, 205, 190, 210), (Vegetables.Carrot, -235, 180, 330), (Pictures.PunchPumpkin, 0, -90, 1100), (Vegetables.CucumberSlice, -70, 108, 165),
        (Vegetables.TomatoSlice, 95, 88, 150), (Vegetables.MintLeaf, 10, 150, 110), (Vegetables.CarrotSlice, -215, 78, 120));
    /// <summary>He is harmless: all of him is salad.</summary>
    static readonly Picture crocodile = new Collage("crocodile of cucumber", new(1200, 630),
        (Pictures.CucumberCrocodile, 0, 0, 1200), (Vegetables.CucumberSlice, 20, 10, 120), (Vegetables.CucumberSlice, 165, 25, 135), (Vegetables.CucumberSlice, 310, 0, 115));
    readonly VegetableJuiceGame game;
    readonly Character[] friends;
    readonly Sipping rest;
    readonly Image earth;
    readonly Thing sod;
    readonly Root[] roots;
    readonly Mole[] moles;
    bool isOut;
    int pumped, tossed;
    float way;                                       // of the finger, up and down

    public Valley(VegetableJuiceGame game, Character[] friends)
    {
        (this.game, this.friends, rest) = (game, friends, new(game.Glass));
        Ground = new(game) { IsFixed = true };
        earth = new(Ground, Pictures.EarthCut, 0, Middle, 1920) { IsFixed = true };
        sod = new(Ground, order: 1) { IsFixed = true };
        foreach (var (whole, x, y, turn) in beds) _ = new Image(sod, whole, x, y, whole.WidthIn(190), order: -1) { Turn = turn };
        _ = new Image(sod, Pictures.Sod, 0, Middle, 1920) { IsFixed = true };
        var jug = game.Glass;
        jug.PutOn(sod);
        (jug.Order, jug.Turn) = (2, 0);
        jug.ScaleTo(High / 2 / jug.Extent.Y, 0);     // it may be growing still
        jug.MoveTo(0, Foot + High / 2, 0);
        moles = [new(sod, -335, -5, 190), new(sod, 345, 20, 190)];
        foreach (var mole in moles) mole.Order = 1;
        Palette[] colours = [.. game.Stripes.Colours];
        roots = [.. friends.Select((friend, i) => new Root(Ground, friend, colours[i % colours.Length], taps[i], Foot + 8) { IsVisible = false })];
    }

    public Thing Ground { get; }
    public override bool IsOver => rest.IsOver;
    public Spot PlaceOf(int friend) => isOut ? places[friend].Giant : places[friend].Hole;

    /// <summary>They reach for mouths as soon as everybody is down there.</summary>
    public void ShowRoots()
    {
        foreach (var root in roots) root.IsVisible = true;
    }

    protected override Vector2[] Way => [new(0, 150), new(0, -110), new(0, 120)];
    protected override Character Next(Game game) => friends[pumped++ % friends.Length];

    protected override void Rest()
    {
        if (IsLed && !isOut) Press(0);
    }

    /// <summary>It stays on its foot.</summary>
    void Press(float part)
    {
        var (jug, flat) = (game.Glass, 1 - Soft * part);
        (jug.Scale, jug.Position) = (High / 2 / jug.Extent.Y * new Vector2(2 - flat, flat), new(0, Foot + flat * High / 2));
    }

    protected override bool Lead(Vector2 finger)
    {
        if (isOut) return false;
        way += MathF.Abs(Moved.Y);
        Press(Math.Clamp((High - finger.Y) / (2 * High), 0, 1));
        if (way < Stroke) return false;
        way = 0;
        game.Play(Effects.SqueezeBottle);
        return true;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (rest.IsDry) { await rest.Give(friend, near); return; }
        var colour = game.Stripes.Colour;
        friend.OpenMouth(0.6f);
        rest.Sink();
        game.Glass.Squash(0.06f, 0.3f);
        await roots[Array.IndexOf(friends, friend)].Run(colour);
        await friend.Gulp(1);
        game.Play(Effects.Boing, speed: 0.7f);
        friend.ScaleTo(friend.FullScale.X + Growth, 0.3f, ease: Ease.Back);
        foreach (var mole in moles) mole.Cheer();
        friend.Thank();
    }

    /// <summary>The earth can't hold them any more. They hold the meadow, with all that is on it.</summary>
    public async Task BurstOut()
    {
        isOut = true;
        foreach (var root in roots) root.Remove();
        foreach (var friend in friends) friend.OpenMouth(0.5f);
        await Ground.Shake(14, 0.4f);
        game.Play(Effects.FlourPuff);
        game.Soil.Burst(30, new(0, -300));
        earth.MoveTo(0, Middle - 1200, 0.5f, ease: Ease.In);
        var jug = game.Glass;
        jug.ScaleTo(Small * jug.Scale, 0.5f);
        jug.MoveTo(0, Foot + Small * High / 2, 0.5f);
        sod.MoveTo(0, Lifted, 0.6f, delay: 0.15f, ease: Ease.Back);
        foreach (var (i, friend) in friends.Index())
        {
            var (x, y, size, _) = places[i].Giant;
            friend.ScaleTo(size, 0.5f, ease: Ease.Back);
            friend.MoveTo(x, y!.Value, 0.5f);
            if (i < 2) Alongside(LiftUp(friend));
        }
        await After(0.7f);
        game.Play(Effects.DropPlate);
        sod.Wobble(1.5f, 0.8f);
    }

    /// <summary>One, two, and up with all that has no roots. Each time it flies higher.</summary>
    public void Toss()
    {
        const float least = 90, more = 60, most = 330;
        var high = MathF.Min(most, least + more * tossed++);
        game.Play(Effects.Whee, speed: 0.8f + 0.05f * MathF.Min(8, tossed));
        foreach (var friend in friends) friend.Grow(0.1f, 0.4f);
        sod.Hop(70, 0.45f);
        foreach (var (i, thing) in ((Thing[])[game.Glass, .. moles]).Index())
        {
            thing.Hop(high + 40 * i, 0.8f + 0.1f * i);
            thing.Turn = 0;
            thing.TurnTo(i % 2 == 0 ? 360 : -360, 0.8f + 0.1f * i);
        }
        foreach (var mole in moles) mole.Cheer();
        game.Soil.Burst(12, sod.Place);
    }

    /// <summary>
    /// The jug was nothing. In the hollow lies the pumpkin of all pumpkins, full to the brim, after that a tomato with a tap for each juice, and then somebody bathes there.
    /// </summary>
    public Thing Serve(int time)
    {
        Palette[] colours = [.. game.Stripes.Colours.TakeLast(3)];
        var (look, width, y, deep) = (time % 3) switch
        {
            0 => (pumpkin, 830, 150, 95),
            1 => (Pictures.TomatoBarrel.Recoloured(Palette.Mauve, colours[0]).Recoloured(Palette.Teal, colours[1]).Recoloured(Palette.Coral, colours[2]), 740, 98, 60),
            _ => (crocodile, 1060, 105, 20),
        };
        game.Glass.IsVisible = false;
        if (time == 0) foreach (var (mole, home) in moles.Zip(banks)) mole.JumpTo(home, 200, 0.5f);
        var feast = new Thing(sod, 0, y, order: 3);
        var bath = new Crop(feast, 0, -deep, 420, 240, order: -1);
        foreach (var side in new[] { -1, 1 }) _ = new Image(bath, Pictures.MoleDiver, 105 * side, 0, 200);
        _ = new Image(feast, look, width: width);
        if (look == crocodile) _ = new Image(new Crop(feast, 0, -170, 720, 240, order: 1), Pictures.Pond, width: 660);
        game.Play(Effects.DropPlate, speed: 0.7f);
        return feast;
    }

    /// <summary>What they carry gets lighter with every mouthful. At every second one a mole comes over and has one, too.</summary>
    public void Lighten(Bites rest, int mouthful)
    {
        sod.Hop(20 + 5 * Math.Min(8, mouthful), 0.4f);
        if (mouthful % 2 == 0) Alongside(Share(rest, mouthful / 2 % 2));
    }

    async Task Share(Bites rest, int number)
    {
        if (rest.Uppermost(moles[number].Place) is not { } top) return;
        moles[number].IsOut = true;
        var mole = new Image(sod, Pictures.MoleDiver, banks[number].X, banks[number].Y, 120, order: 4) { LetsPressesThrough = true };
        game.Play(Effects.Squeak, speed: 1.3f);
        await mole.JumpTo(sod.ToLocal(top), 120, 0.35f);
        rest.Nibble(mole.Place);
        game.Play(Effects.BiteCrunchy, speed: 1.3f);
        await mole.JumpTo(banks[number], 160, 0.4f).AndGone();
        moles[number].IsOut = false;
    }

    static Task LiftUp(Character friend)
    {
        friend.Left.Strength = friend.Right.Strength = 1.7f;
        friend.Left.Bend = friend.Right.Bend = Arm.Free;
        return Task.WhenAll(friend.Left.Raise(-165, 197, 0.5f), friend.Right.Raise(165, 197, 0.5f));
    }
}
