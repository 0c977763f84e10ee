namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>A glass dome over the pizza. Shaken, it is full of cheese flakes, and of all that can snow on a pizza.</summary>
sealed class SnowGlobe : Thing
{
    const int Pieces = 3, Flakes = 12;               // of each kind, and of cheese
    const float Wide = 840, High = 300, Idle = 0.4f, Wild = 6, Calm = 1;
    readonly CheesePizzaGame game;
    readonly List<Image> flurry;
    float turned, speed = Idle;

    public SnowGlobe(CheesePizzaGame game, IEnumerable<Picture> slices) : base(game.Dish, order: 30)
    {
        this.game = game;
        flurry = [.. slices.SelectMany(slice => Enumerable.Repeat(slice, Pieces)).Select(slice => Float(slice, 115)),
            .. Enumerable.Range(0, Flakes).Select(_ => Float(Pictures.Flake, 44))];
        _ = new Image(this, Pictures.Globe, 0, 87, Wide, order: 1);
    }

    Image Float(Picture picture, float width) => new(this, picture, width: width) { LetsPressesThrough = true };

    public void Whirl() => speed = Wild;

    /// <summary>These have whirled enough, and settle on the pizza.</summary>
    public Task Snow(Picture slice) => InARow(flurry.Where(piece => piece.Picture == slice).ToArray(), 0.1f, piece =>
    {
        flurry.Remove(piece);
        piece.Remove();
        return game.Pie.Catch(slice, piece.Place);
    });

    // The wilder it is, the higher they fly, and there is less room near the top.
    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Idle, Ease.Follow(Calm * seconds));
        turned += speed * seconds;
        for (var i = 0; i < flurry.Count; i++)
        {
            var (aside, up) = (MathF.Sin(turned * (1 + 0.1f * (i % 4)) + 2.4f * i), 0.5f + 0.5f * MathF.Sin(1.3f * turned + 1.7f * i));
            var height = up * (0.25f + 0.75f * MathF.Min(1, speed / Wild * 1.5f));
            flurry[i].Position = new(0.4f * Wide * aside * MathF.Sqrt(1 - 0.8f * height * height), High * height - 40);
            flurry[i].Turn = 60 * aside;
        }
    }
}
