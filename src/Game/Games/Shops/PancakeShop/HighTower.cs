namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Pancakes up to the ceiling. Friends hang beside them under umbrellas. Whoever is fed pulls one out, all others come down with a thump, and so does
/// everybody. The last ones have wheels, and drive out of the shop with both of them.
/// </summary>
sealed class HighTower : Thing
{
    const float Wide = 640, Part = 0.105f, Foot = -345;          // so much higher is one than the one below, a part of its width
    const int Many = 11;
    const float Load = 720, Wheel = 150, Rider = 0.82f;           // of what drives: a pancake, a wheel, and a friend
    const float Size = 0.86f, Aside = 665, High = 95, Low = -145;            // friends, and where they hang at first and at last
    static readonly Sauce[] syrups = Sauce.Sweet[..5];          // a green one looks like slime here
    readonly PancakeShopGame game;
    readonly List<Image> pancakes = [], gear = [];                // what friends fly with
    readonly Image plate;
    Image[] wheels = [];

    public HighTower(PancakeShopGame game) : base(game, order: 2) =>
        (this.game, IsFixed, IsVisible, plate) = (game, true, false, new(this, Vessels.PlateYellow, 0, Foot - 45, 900, order: -1));

    /// <summary>All over the screen.</summary>
    public override (Vector2 Low, Vector2 High)? Hull => (new(-960, -540), new(960, 540));
    static Vector2 PlaceOf(int number, float wide = Wide) => new(0, Foot + Part * wide * number);

    /// <summary>First those that somebody has on his hat, and then all the others.</summary>
    public async Task Rise()
    {
        IsVisible = true;
        plate.Squash(0.2f);
        var friends = InARow([game.Pipkin, game.Guest], 0.3f, Hang);
        await Pile(Many, syrup: 3, Wide);
        game.Tower.Remove();
        await Crown();
        await friends;
    }

    /// <param name="syrup">After so many there is some.</param>
    Task Pile(int many, int syrup, float wide) => InARow(Enumerable.Range(0, many), 0.07f, async number =>
    {
        var pancake = game.Tower.IsGone ? null : game.Tower.Take();
        var start = pancake?.Place ?? new(0, 900);
        pancake?.Remove();
        pancake = new(this, Pictures.Pancake, start.X, start.Y, wide, order: number);
        if (number % syrup == syrup - 1)
            _ = new Image(pancake, syrups[number / syrup % syrups.Length].Puddle, 0, 0.02f * wide, 0.97f * wide, order: 1) { LetsPressesThrough = true };
        pancakes.Add(pancake);
        await pancake.MoveTo(PlaceOf(number, wide), 0.35f, ease: Ease.In);
        Scene.PlayNote(Effects.ButterPlop, number);
    });

    /// <summary>Butter and a strawberry on the uppermost.</summary>
    Task Crown()
    {
        var top = pancakes[^1];
        return InARow([(Pantry.Butter, -0.16f, 0.33f), (Sweets.Strawberry, 0.17f, 0.24f)], 0.2f, async topping =>
        {
            var (look, x, width) = topping;
            await new Image(top, look, x * top.Width, 900, width * top.Width, order: 2).MoveTo(x * top.Width, 0.15f * top.Width, 0.35f, ease: Ease.In);
            Play(Effects.ButterPlop);
        });
    }

    /// <summary>In a shopping basket, as the piglet has always flown.</summary>
    async Task Hang(Character friend)
    {
        var side = friend == game.Guest ? 1 : -1;
        friend.PutOn(this);
        (friend.IsVisible, friend.Order, friend.Turn, friend.IsOnItsFeet) = (true, 40, 0, false);
        gear.AddRange(new Image(friend, Appliances.ShoppingBasketBack, 0, -161, 403, order: -5), new(friend, Appliances.ShoppingBasketFront, 0, -161, 403, order: 4),
            new(friend, side > 0 ? Sweets.PaperUmbrellaPink : Sweets.PaperUmbrellaTeal, 0, 235, 500, order: -7));
        gear[^1].Squash(0.4f);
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

    /// <summary>That was but the lower half. Down comes the rest, onto a cart, and everybody jumps on top.</summary>
    public async Task FallDown()
    {
        const int rest = 5;
        Play(Effects.Whistle, speed: 0.7f);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest])
        {
            friend.Glance(new(0, 900));
            friend.OpenMouth(0.9f);
        }
        (plate.Picture, plate.Width) = (Pictures.Cart, 1040);
        wheels = [.. new[] { -360, 360 }.Select(x => new Image(this, Pictures.Wheel, x, Foot - 120, Wheel))];
        await After(0.4f);
        await Pile(rest, syrup: rest, Load);
        await Crown();
        foreach (var part in gear) part.Remove();
        Play(Effects.Whee);
        await InARow([game.Pipkin, game.Guest], 0.2f, friend => friend.GetOn(this, new(friend == game.Guest ? 235 : -235, 262), Rider, order: rest - 2));
    }

    /// <summary>At last the piglet has a barcode, like everything here. So it beeps at the door as they drive out.</summary>
    public async Task DriveOut()
    {
        const float away = 1750;
        var barcode = new Image(game.Guest, Interface.Barcode, 0, 196, 170, order: 5) { Scale = new(2.2f), Turn = -6 };
        await barcode.ScaleTo(1, 0.2f, ease: Ease.In);
        Play(Effects.Thwip);
        game.Guest.Cheer(5);
        Play(Effects.Whee, speed: 0.9f);
        for (var beep = 0; beep < 4; beep++) Play(Effects.ScannerBeep, delay: 0.3f + 0.15f * beep);
        await MoveTo(away, 0, 0.8f, ease: Ease.In);
        game.GoOut();
        Position = new(-away, 0);
        await MoveTo(0, 0, 0.9f, ease: Ease.Back);
        game.Pipkin.Cheer(3);
    }

    /// <summary>It rolls on and on.</summary>
    protected override void Advance(float seconds)
    {
        const float pace = 260;
        foreach (var wheel in wheels) wheel.Turn -= pace * seconds;
        if (wheels.Length > 0) plate.Position = new(0, Foot - 45 + 4 * MathF.Sin(14 * Scene.Clock.Now));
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
