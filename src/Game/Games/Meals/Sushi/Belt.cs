namespace Pipkin.Games.Meals.Sushi;

/// <summary>As in every good sushi bar plates go by on a belt. Every other sushi is for dessert, and whoever sits there snaps at it.</summary>
sealed class Belt : Thing
{
    const float Apart = 320, Slat = 120;
    public const float Speed = 190;
    static readonly Picture[] toppings =
    [
        Sweets.IceCreamScoopStrawberry, Pictures.Roe, Sweets.DonutRingPink, Mains.ShrimpCooked, Sweets.CreamSwirlBlue, Pantry.EggBoiledHalf,
        Sweets.CandyBearRed, Vegetables.AvocadoChopped, Sweets.MacaronGreen, Pictures.Roe, Sweets.CookieStarIcingBlue, Mains.ShrimpCooked,
    ];
    readonly Image band;
    readonly Image[] plates;
    readonly List<Image> sushi = [];

    public Belt(SushiGame game) : base(game, order: 1)
    {
        IsVisible = false;
        var window = new Crop(this, 0, 40, 1920, 420);
        band = new(window, Pictures.Belt, 0, -130, 2160);
        plates = [.. toppings.Select(_ => new Image(window, Vessels.PlateDots, 0, -85, 290, order: 1))];
        Refill();
    }

    /// <summary>One on every plate.</summary>
    public void Refill()
    {
        foreach (var (plate, topping) in plates.Zip(toppings))
        {
            var roll = new Image(plate, Mains.SushiMaki, 0, 70, 255, order: 1);
            _ = new Image(roll, topping, -7, 92, topping.WidthIn(165), order: 1);
            sushi.Add(roll);
        }
    }

    public override Vector2 Extent => new(590, 170);

    /// <summary>What lies there is taken as it goes by.</summary>
    public Tasting Tasted() => new Snapping(sushi);

    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var way = Speed * Scene.Clock.Now;
        band.Position = new(way % Slat - Slat / 2, band.Position.Y);
        for (var i = 0; i < plates.Length; i++) plates[i].Position = new(MathF.IEEERemainder(way + Apart * i, Apart * plates.Length), plates[i].Position.Y);
    }

    sealed class Snapping(List<Image> left) : Tasting
    {
        public override bool IsOver => left.Count == 0;
        public override Vector2 Nearest(Vector2 place) => At(place)?.Place ?? place;

        // Nobody sees what has just gone out at the side.
        Image? At(Vector2 place) => left.MinBy(sushi => Vector2.Distance(sushi.Place, place));

        public override async Task Give(Character friend, Vector2? near)
        {
            if (At(near ?? friend.Place) is not { } bite) return;
            left.Remove(bite);
            await friend.Taste(bite);
        }
    }
}
