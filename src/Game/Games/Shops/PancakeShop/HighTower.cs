namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// So many pancakes that nobody sees where they end. Friends hang beside them under umbrellas. Whoever is fed pulls one out, all others come down with a
/// thump, and so does everybody.
/// </summary>
sealed class HighTower : Thing
{
    const float Wide = 760, Thick = 0.135f * Wide, Foot = -345;
    const int Many = 18;
    const float Size = 0.86f, Aside = 665, High = 95, Low = -145;            // friends, and where they hang at first and at last
    static readonly Sauce[] syrups = Sauce.Sweet[..5];          // a green one looks like slime here
    readonly PancakeShopGame game;
    readonly List<Image> pancakes = [];

    public HighTower(PancakeShopGame game) : base(game, order: 2) => (this.game, IsFixed, IsVisible) = (game, true, false);

    /// <summary>All over the screen.</summary>
    public override (Vector2 Low, Vector2 High)? Hull => (new(-960, -540), new(960, 540));
    static Vector2 PlaceOf(int number) => new(0, Foot + Thick * number);

    /// <summary>First those that somebody has on his hat, and then all the others.</summary>
    public async Task Rise()
    {
        IsVisible = true;
        new Image(this, Vessels.PlateYellow, 0, Foot - 45, 1060, order: -1).Squash(0.2f);
        var friends = InARow([game.Pipkin, game.Guest], 0.3f, Hang);
        await Pile(Many, syrup: 3);
        game.Tower.Remove();
        await friends;
    }

    /// <param name="syrup">After so many there is some.</param>
    Task Pile(int many, int syrup) => InARow(Enumerable.Range(0, many), 0.07f, async number =>
    {
        var pancake = game.Tower.IsGone ? null : game.Tower.Take();
        var start = pancake?.Place ?? new(0, 900);
        pancake?.Remove();
        pancake = new(this, Pictures.Pancake, start.X, start.Y, Wide, order: number);
        if (number % syrup == syrup - 1)
            _ = new Image(pancake, syrups[number / syrup % syrups.Length].Puddle, 0, 0.02f * Wide, 0.97f * Wide, order: 1) { LetsPressesThrough = true };
        pancakes.Add(pancake);
        await pancake.MoveTo(PlaceOf(number), 0.35f, ease: Ease.In);
        Scene.PlayNote(Effects.ButterPlop, number);
    });

    /// <summary>In a shopping basket, as the piglet has always flown.</summary>
    async Task Hang(Character friend)
    {
        var side = friend == game.Guest ? 1 : -1;
        friend.PutOn(this);
        (friend.IsVisible, friend.Order, friend.Turn, friend.IsOnItsFeet) = (true, 40, 0, false);
        _ = new Image(friend, Appliances.ShoppingBasketBack, 0, -161, 403, order: -5);
        _ = new Image(friend, Appliances.ShoppingBasketFront, 0, -161, 403, order: 4);
        new Image(friend, side > 0 ? Sweets.PaperUmbrellaPink : Sweets.PaperUmbrellaTeal, 0, 235, 500, order: -7).Squash(0.4f);
        friend.ScaleTo(Size, 0.4f);
        Play(Effects.Whee);
        await friend.MoveTo(Aside * side, High, 0.7f, ease: Ease.Back);
    }

    public async Task Pull(Character friend, float height)
    {
        var pancake = pancakes.Where(static pancake => pancake.Position.Y < 480).MinBy(pancake => MathF.Abs(pancake.Position.Y - height));
        if (pancake is null) return;
        pancakes.Remove(pancake);
        Play(Effects.WhooshOut, speed: 1.3f);
        foreach (var (i, other) in pancakes.Index()) other.MoveTo(PlaceOf(i), 0.4f, ease: Ease.Bounce);
        Sink(pancakes.Count / (float)Many);
        Play(Effects.DropPlate, volume: 0.6f);
        if (friend == game.Guest) game.Snout.Honk(Palette.Pink);
        await friend.Taste(pancake);
    }

    void Sink(float left)
    {
        foreach (var (friend, side) in new[] { (game.Pipkin, -1), (game.Guest, 1) }) friend.MoveTo(Aside * side, float.Lerp(Low, High, left), 0.6f, ease: Ease.Back);
    }

    /// <summary>That was but the lower half. Down comes the rest, and everybody flies up from the gust.</summary>
    public async Task FallDown()
    {
        const int rest = 6;
        Play(Effects.Whistle, speed: 0.7f);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest])
        {
            friend.Glance(new(0, 900));
            friend.OpenMouth(0.9f);
        }
        await After(0.5f);
        var piled = Pile(rest, syrup: 6);
        await After(0.4f);
        Play(Effects.Whee);
        Sink(1);
        await piled;
        var top = pancakes[^1];
        await InARow([(Pantry.Butter, -120f, 260f), (Sweets.Strawberry, 130, 190)], 0.2f, async topping =>
        {
            var (look, x, width) = topping;
            await new Image(top, look, x, 900, width, order: 2).MoveTo(x, 0.13f * Wide, 0.35f, ease: Ease.In);
            Play(Effects.ButterPlop);
        });
    }

    /// <summary>At last! The piglet gets a barcode, like everything here.</summary>
    public async Task Tag()
    {
        var barcode = new Image(game.Guest, Interface.Barcode, 0, -215, 210, order: 5) { Scale = new(2.2f), Turn = -6 };
        await barcode.ScaleTo(1, 0.2f, ease: Ease.In);
        Play(Effects.Thwip);
        game.Guest.Cheer(5);
    }

    /// <summary>Wherever the finger is, the pancake there is meant.</summary>
    public sealed class Pulling(HighTower tower) : Tasting
    {
        public override bool IsOver => tower.pancakes.Count == 0;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => new(0, Math.Clamp(place.Y, Foot, 300));
        public override Task Give(Character friend, Vector2? near) => tower.Pull(friend, near?.Y ?? friend.Place.Y);
    }
}
