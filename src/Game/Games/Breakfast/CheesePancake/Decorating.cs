namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// All that may go on the pancake lies on the stars of one long constellation. A finger that runs along it, from star to star, lets one thing after the other fall.
/// </summary>
sealed class Decorating : Panel<CheesePancakeGame>
{
    const int Enough = 5;
    // Two sauces, two creams, and two things to strew.
    static readonly Picture[] poured =
        [Sauce.Sweet[3].Puddle, Sauce.Sweet[1].Puddle, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CakeSprinkles, Pantry.SugarBowl];
    static readonly Picture[] small =
        [Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple];
    static readonly (float X, float Y)[] places = [(-185, 92), (185, 92), (-95, 142), (95, 142), (0, 66), (-130, 50), (130, 50)];
    // Up and down it goes across the sky: sauces, creams and what is strewn below, small things above.
    const float Step = 117, Up = 88, Down = -84, Long = 1560;
    static readonly Vector2 sky = new(120, 350), size = new(1600, 364);
    static readonly TrayLook sauces = Stars(poured.Length, Down, Pictures.StarLines), things = Stars(small.Length, Up);
    readonly Tray below, above;
    readonly Garnish toppings;
    Image? pasture;                                  // the cow's
    int served, eaten;

    public Decorating(CheesePancakeGame game) : base(game) => (below, above, toppings) = (new(this, poured, sauces), new(this, small, things),
        new(Dish, 112, places) { Ground = (new(0, 103), new(200, 56)), Lands = _ => Graze() });

    static TrayLook Stars(int count, float y, params Picture[] lines)
    {
        var places = TrayLook.Row(count, 2 * Step, y: y);
        var picture = new Collage($"{count} stars", size,
            [.. lines.Select(static line => (line, 0f, 2f, Long)), .. places.Select(static place => (Pictures.GreatStar, place.X, place.Y, 178f))]);
        return new(picture, size.X, sky, sky, 122, places) { Grows = true, Noise = Effects.WhooshIn, IsPlayed = true };
    }

    protected internal override View View { get; } = new(-230, new(1.35f), 0.9f);

    protected override async Task Steps()
    {
        var top = Dish.Children.OfType<Food>().Single().Order;
        Layer[] layers = [new(Dish, 0, 30, 340, order: top + 1) { Sticks = true }, new(Dish, 0, 160, 190, order: top + 3), new(Dish, 0, 32, 400, order: top + 2) { Sticks = true }];
        Game.App.LogEvent("N Honey Pancake Mode Start");             // so this table is called in the log
        Game.Board();
        Game.Moon.IsVisible = false;                 // they are far beyond it
        Dish.HasShadow = false;
        Stand(pipkin: -640, guest: 620);              // nothing falls past their faces
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) pasture = Passing(new Image(friend, Pictures.Cloud, 0, -284, 440, order: 4) { LetsPressesThrough = true });
        Game.Guest.IsOnItsFeet = false;              // they hang out of it
        Serve(0, -250, scale: 1.25f);
        below.Open();
        using (below.StaysInReach(choice => { served++; return Serve(choice, layers[choice.Index / 2]); }))
        {
            await above.Decorate(toppings, Enough, () => served);
            await Next(withCamera: true);
        }
        below.Close();
        await above.Close();
    }

    /// <summary>Whoever waits for her pancake grazes on her cloud, until nothing is left of it.</summary>
    void Graze()
    {
        if (pasture is null || eaten == Enough) return;
        Alongside(Game.Guest.Munch(0.6f));
        pasture.ScaleTo(1 - ++eaten / (float)Enough, 0.4f);
        if (eaten == Enough) Alongside(Game.Ring());
    }

    protected internal override void TidyUp() => Game.Guest.IsOnItsFeet = true;

    // Its bowl stands for the sugar.
    async Task Serve(TrayChoice choice, Layer layer)
    {
        Graze();
        var look = choice.Picture == Pantry.SugarBowl ? Sweets.CakeSugar : choice.Picture;
        (await choice.FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order, look)).Remove();
        layer.Wear(look);
    }
}
