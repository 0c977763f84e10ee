namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Warm loaves, and one of them purrs.</summary>
public sealed class BakeryMerge : MergeGame
{
    static readonly MergeSet breads = new(
    [
        Upright(Sweets.CookieRound), Sweets.MacaronPink, Upright(Sweets.ChurroHeartGolden), Sweets.MuffinPlain, Mains.Bun, Sweets.CroissantBaked, Upright(Mains.BreadSlice),
            Sweets.GingerbreadDecorated, Mains.BreadLoaf,
    ], (165, 260));
    static readonly MergeSet cakes = new(
    [
        Upright(Sweets.CookieStarIcingBlue), Upright(Sweets.CookieHeartIcingPink), Sweets.MuffinBlueberry, Sweets.PancakeBaked, Sweets.MuffinChocolateChip,
            Upright(Sweets.Waffle), Upright(Sweets.DonutRingPink), Upright(Pictures.BerryPie), Sweets.CakeTwoTierPink,
    ], (165, 260));
    readonly HashSet<int> met = [];                  // levels

    public BakeryMerge(App app) : base(app, Backgrounds.Bakery, Faces.Cat) =>
        _ = new Image(this, Pictures.Tablecloth, width: 1920, order: Layers.Backdrop + 1) { IsFixed = true, LetsPressesThrough = true };

    /// <summary>What is thin stands in the slot of a small board.</summary>
    static Collage Upright(Picture food)
    {
        const float wide = 300, foot = 34;
        var high = wide * food.Size.Y / food.Size.X;
        return new($"upright-{food.Name}", new(wide, high + foot), (Pictures.Foot, 0, -high / 2, 230), (food, 0, foot / 2, wide));
    }

    protected override Picture[] Snacks => [Sweets.CroissantBaked, Sweets.MacaronPink, Sweets.MuffinBlueberry, Sweets.MacaronGreen, Mains.Bun];
    public override string EventName => "Bakery Merge";
    protected internal override MergeSet[] Sets => [breads, cakes];
    protected override string Key => "SelectedMergingLevel";
    protected internal override bool HidesGuest => true;
    /// <summary>As they stand beside the tray.</summary>
    protected override Character[] Friends => [Guest, Pipkin];

    /// <summary>The crust crackles, and the finger sinks in.</summary>
    protected internal override void Take(MergePiece piece)
    {
        Play(Effects.BiteCrunchy);
        piece.Squash(0.25f, 0.6f);
    }

    /// <summary>Whoever is new here is greeted by Pipkin.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        base.Rise(piece);
        if (!met.Add(piece.Level)) return;
        Pipkin.Glance(piece.Place, 1.5f);
        Alongside(Pipkin.Wave());
    }

    /// <summary>On its twin a loaf rises, higher, higher, pfff. And who is it that snores?</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        if (piece.Level % 3 == 0) Play(Effects.Snore);
        Play(Effects.BiteCrunchy);
        await twin.ScaleTo(0, 0.12f);
        await piece.ScaleTo(new Vector2(1, 1.35f), 0.35f);
        Play(Effects.Sigh);
        await piece.ScaleTo(1, 0.2f, ease: Ease.Back);
    }

    /// <summary>What has just been made yawns and pricks up its ears: that's no loaf, that's the cat!</summary>
    protected internal override async Task Unveil()
    {
        var loaf = Dish.Children.OfType<Item>().SkipLast(Snacks.Length).Last();
        for (var i = 0; i < 2; i++)
        {
            Play(Effects.Sigh);
            await loaf.ScaleTo(new Vector2(1.08f, 0.88f), 0.35f);
            await loaf.ScaleTo(1, 0.35f);
        }
        Guest.PutOn(Dish, loaf.Position.X, loaf.Position.Y - 60);
        (Guest.Order, Guest.IsVisible, Guest.Scale) = (1, true, new(0.75f));
        Play(Effects.Squeak);
        await Guest.MoveTo(loaf.Position.X, loaf.Position.Y + loaf.Height / 2 + 95, 0.5f, ease: Ease.Back);
        Guest.Cheer(3);
        Pipkin.Cheer(3);
    }
}
