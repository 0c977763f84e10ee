namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Pancakes have wheels, and drive out of the shop with both friends on top. Pulled back and let go, as a toy is, they race through the town, and whatever lies
/// uppermost flies up into a mouth.
/// </summary>
sealed class PancakeCar : Thing
{
    const int Many = 8;
    const float Load = 720, Thick = 43, Foot = -345, Wheel = 165;             // of a pancake, and how high the first one lies
    const float Aside = 245, Above = 318, Rider = 1;               // friends, over the uppermost one
    const float Bottom = Foot - 125;                 // where they sit without any
    const float Crown = 62;                          // what lies on it
    const float Calm = 300, Fast = 3600, Furthest = 300;          // how fast the town goes by, and how far the car may be pulled
    static readonly Faces[] fans = [Faces.Rabbit, Faces.Lion, Faces.Panda];
    readonly PancakeShopGame game;
    readonly Image[] streets, wheels;
    readonly Thing body, top;                        // friends sit on top, and butter lies there
    readonly List<Image> pancakes = [];
    readonly Handle handle;
    Spring pulled = new(0), rear = new(0);
    float pace = Calm, way;
    bool isOut;

    public PancakeCar(PancakeShopGame game) : base(game, order: 2)
    {
        (this.game, handle, IsFixed, IsVisible) = (game, new(game), true, false);
        streets = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.Street, width: 1921, order: -2) { IsFixed = true, IsVisible = false })];
        foreach (var street in streets)              // everybody has come to see them race
        {
            foreach (var (i, fan) in fans.Index()) _ = new Image(street, fan.Happy, 225 * i - 600, -95 - 12 * (i % 2), 230);
            _ = new Image(street, Pictures.Barrier, -375, -205, 760, order: 1);
        }
        body = new(this);
        _ = new Image(body, Pictures.Cart, 0, Foot - 45, 1040, order: -1);
        wheels = [.. new[] { -360, 360 }.Select(x => new Image(body, Pictures.Wheel, x, Foot - 120, Wheel))];
        top = new(body, 0, Foot, order: -2);
    }

    /// <summary>All that somebody has on his hat, and more; and off it goes. At the door something beeps.</summary>
    public async Task DriveOut()
    {
        const float away = 1750;
        IsVisible = true;
        var friends = InARow([game.Pipkin, game.Guest], 0.15f, friend =>
        {
            _ = new Image(friend, Pictures.Pancake, 0, -215, 420, order: 4) { LetsPressesThrough = true };      // whoever hops is whole
            return friend.GetOn(top, new(friend == game.Guest ? Aside : -Aside, Above), Rider, order: 0);
        });
        await Pile();
        game.Tower.Remove();
        await friends;
        Play(Effects.Whee, speed: 0.9f);
        await body.MoveTo(away, 0, 0.45f, ease: Ease.In);
        foreach (var street in streets) street.IsVisible = true;
        body.Position = new(-away, 0);
        await body.MoveTo(0, 0, 0.6f, ease: Ease.Out);
        isOut = true;
    }

    async Task Pile()
    {
        await InARow(Enumerable.Range(0, Many), 0.07f, async number =>
        {
            var pancake = game.Tower.IsGone ? null : game.Tower.Take();
            var start = pancake?.Place ?? new(0, 900);
            pancake?.Remove();
            pancake = new(body, Pictures.Pancake, start.X, start.Y, Load, order: number);
            if (number == Many - 1)
                _ = new Image(pancake, Sauce.Sweet[0].Puddle, 0, 0.02f * Load, 0.97f * Load, order: 1) { LetsPressesThrough = true };
            pancakes.Add(pancake);
            Settle();
            await pancake.MoveTo(0, Foot + Thick * number, 0.35f, ease: Ease.In);
            Scene.PlayNote(Effects.ButterPlop, number);
        });
        await InARow([(Pantry.Butter, -85f, 230f), (Sweets.Strawberry, 95, 165)], 0.1f, async topping =>
        {
            var (look, x, width) = topping;
            await new Image(pancakes[^1], look, x, 900, width, order: 2).MoveTo(x, Crown, 0.3f, ease: Ease.In);
            Play(Effects.ButterPlop);
        });
    }

    /// <summary>Friends are always on top, and in the cart when that is empty.</summary>
    void Settle() => top.MoveTo(0, pancakes.Count == 0 ? Bottom : Foot + Thick * (pancakes.Count - 1), 0.35f, ease: Ease.Back);

    /// <summary>Up it flies, and whoever gets it is thrown up, too.</summary>
    async Task Feed(Character friend)
    {
        if (pancakes is not [.., var uppermost]) return;
        pancakes.Remove(uppermost);
        if (pancakes is [.., var next])
            foreach (var topping in uppermost.Children.OfType<Image>().Where(static part => part.Order == 2).ToArray())
            {
                topping.PutOn(next);
                topping.MoveTo(topping.Position with { Y = Crown }, 0.3f, ease: Ease.Bounce);
            }
        Play(Effects.Boing, speed: 1.5f - 0.07f * pancakes.Count);
        rear.Speed += 60;
        Settle();
        if (friend == game.Guest) game.Snout.Honk(Palette.Pink);
        await friend.Taste(uppermost);
    }

    /// <summary>Who is as full of pancakes as that is one. A frying pan comes for them, and at last the piglet has a barcode, like everything here.</summary>
    public async Task BeFried()
    {
        var barcode = new Image(game.Guest, Interface.Barcode, 0, -215, 130, order: 5) { Scale = new(2.2f), Turn = -6 };
        barcode.ScaleTo(1, 0.2f, ease: Ease.In);
        Play(Effects.ScannerBeep);
        await new FryingCar(game, body).Take([game.Pipkin, game.Guest]);
        await After(1.2f);                           // the child may toss them before anything else comes
    }

    /// <param name="strength">1 if it was pulled all the way to the left, and -1 to the right.</param>
    void Race(float strength)
    {
        pace = Fast * strength;
        rear.Speed += 160 * strength;
        Play(Effects.Whee, speed: 0.8f + 0.4f * MathF.Abs(strength));
        Play(Effects.NoseTrumpet, delay: 0.2f);
    }

    protected override void Advance(float seconds)
    {
        if (!isOut) return;
        if (handle.Pull() is { X: var pull })
        {
            pulled.Aim = Math.Clamp(pull, -Furthest, Furthest);
            pace = 4 * (pulled.Aim - pulled.Value);
        }
        else if (pulled.Aim != 0)
        {
            if (MathF.Abs(pulled.Aim) > 60) Race(-pulled.Aim / Furthest);
            pulled.Aim = 0;
        }
        else pace = float.Lerp(pace, Calm, Ease.Follow(1.6f * seconds));
        pulled.Pull(stiffness: 120, drag: 12, seconds);
        rear.Pull(stiffness: 90, drag: 7, seconds);
        way = (way + pace * seconds) % 1920;
        for (var i = 0; i < streets.Length; i++) streets[i].Position = new(1920 * (i + (way < 0 ? -1 : 0)) - way, 0);
        foreach (var wheel in wheels) wheel.Turn -= float.RadiansToDegrees(pace * seconds / (Wheel / 2));
        (body.Position, body.Turn) = (new(pulled.Value, 4 * MathF.Sin(14 * Scene.Clock.Now)), rear.Value);
    }

    /// <summary>Pulled back, it is let go; and a tap throws something up, too.</summary>
    public sealed class Pulling(PancakeCar car) : Tasting
    {
        public override bool IsOver => car.pancakes.Count == 0;
        public override Vector2 Nearest(Vector2 place) => car.pancakes.LastOrDefault()?.Place ?? place;
        public override Task Give(Character friend, Vector2? near) => car.Feed(friend);

        public override async Task Shown(Thing hand)
        {
            await car.handle.Show(hand, new(-Furthest, 0));
            await Give(car.game.Guest, near: null);
        }
    }
}
