namespace Pipkin.Games.Meals.Sushi;

/// <summary>As in every good sushi bar plates go by, on two belts, one above the other. Whoever sits there snaps at them.</summary>
sealed class Belt : Thing
{
    const float Apart = 430, Wide = 2400, Slat = Wide / 18;
    const int Plates = 6;                            // on each
    const float Speed = 190, Low = -305;
    // The upper one runs the other way, and is farther off. The fewer there are, the larger are all, and those in front most: the last is a giant.
    static readonly (float Y, float Size, float Growth, int Way)[] tiers = [(10, 0.82f, 0.5f, -1), (Low, 1, 1, 1)];
    static readonly Picture[] pieces =
    [
        Pictures.NigiriSalmon, Roll(Pictures.Roe), Pictures.NigiriEgg, Roll(Mains.ShrimpCooked), Pictures.NigiriTuna, Roll(Pantry.EggBoiledHalf),
        Roll(Vegetables.AvocadoChopped), Pictures.NigiriSalmon, Roll(Pictures.Roe), Pictures.NigiriTuna, Roll(Mains.ShrimpCooked), Pictures.NigiriEgg,
    ];
    readonly SushiGame game;
    readonly Image[] bands, plates;
    readonly float[] slots;                          // where on its belt each of them is
    readonly List<Image> sushi = [];

    public Belt(SushiGame game) : base(game, order: 1)
    {
        (this.game, IsVisible, IsFixed) = (game, false, true);
        bands = [.. tiers.Select((tier, i) => new Image(this, Pictures.Belt, 0, tier.Y - 70 * tier.Size, Wide, order: 2 * i) { IsFixed = true })];
        plates = [.. pieces.Select((_, i) => new Image(this, Vessels.PlateDots, width: 390, order: 2 * (i / Plates) + 1))];
        slots = [.. plates.Select(static (_, i) => (float)(i % Plates))];
        Refill();
    }

    static Picture Roll(Picture topping) => new Collage($"sushi with {topping.Name}", new(430, 420), (Mains.SushiMaki, 0, -70, 424), (topping, -12, 82, topping.WidthIn(270)));

    /// <summary>One on every plate.</summary>
    public void Refill()
    {
        foreach (var (i, plate) in plates.Index()) (plate.IsVisible, plate.Scale) = (true, new(tiers[i / Plates].Size));
        foreach (var (plate, piece) in plates.Zip(pieces)) sushi.Add(new(plate, piece, 0, piece is Collage ? 115 : 85, piece is Collage ? 300 : 345, order: 1));
    }

    /// <summary>The plate in front that is nearest to this. It is empty from now on.</summary>
    public Thing Clear(float x)
    {
        var plate = plates[Plates..].MinBy(plate => MathF.Abs(plate.Position.X - x))!;
        foreach (var piece in plate.Children) piece.IsVisible = false;
        sushi.RemoveAll(piece => piece.Parent == plate);
        return plate;
    }

    /// <summary>What lies there is taken as it goes by.</summary>
    public Tasting Tasted() => new Snapping(this);

    /// <summary>Nobody looks at empty plates: it is off and away, and the others move up.</summary>
    void Toss(Thing plate)
    {
        const float seconds = 0.7f;
        plate.IsVisible = false;
        var disc = new Image(game, Vessels.PlateDots, width: 300, order: Layers.Controls - 3) { Position = plate.Place, LetsPressesThrough = true };
        Play(Effects.WhooshOut, speed: 1.3f);
        disc.TurnTo(25, seconds);
        disc.ScaleTo(0.3f, seconds);
        Alongside(disc.JumpTo(new(MathF.CopySign(1150, plate.Place.X), 420), 160, seconds).AndGone());
    }

    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        var way = Speed * Scene.Clock.Now;
        for (var i = 0; i < bands.Length; i++) bands[i].Position = new(tiers[i].Way * (way % Slat), bands[i].Position.Y);
        var follow = Ease.Follow(3 * seconds);
        for (var tier = 0; tier < tiers.Length; tier++)
        {
            var (y, size, growth, side) = tiers[tier];
            var (first, before) = (tier * Plates, 0);
            var left = new ArraySegment<Image>(plates, first, Plates).Count(static plate => plate.IsVisible) / (float)Plates;
            for (var i = first; i < first + Plates; i++)
            {
                if (plates[i].IsVisible) slots[i] = float.Lerp(slots[i], before++ / left, follow);
                plates[i].Scale = new(float.Lerp(plates[i].Scale.X, size * (1 + growth * (1 - left)), follow));
                plates[i].Position = new(MathF.IEEERemainder(side * way + Apart * (slots[i] + 0.5f * tier), Apart * Plates), y);
            }
        }
    }

    sealed class Snapping(Belt belt) : Tasting
    {
        public override bool IsOver => belt.sushi.Count == 0;
        public override Vector2 Nearest(Vector2 place) => At(place)?.Place ?? place;

        // Nobody sees what has just gone out at the side.
        Image? At(Vector2 place) => belt.sushi.MinBy(sushi => Vector2.Distance(sushi.Place, place));

        public override async Task Give(Character friend, Vector2? near)
        {
            if (At(near ?? friend.Place) is not { } bite) return;
            belt.sushi.Remove(bite);
            var plate = bite.Parent!;
            bite.PutOn(belt.game);
            belt.Toss(plate);
            await friend.Taste(bite);
        }
    }
}
