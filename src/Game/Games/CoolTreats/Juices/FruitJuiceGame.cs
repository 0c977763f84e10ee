namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Clear stripes at the beach, and an evening sky that takes up every colour. A toucan does that, too.</summary>
public sealed class FruitJuiceGame : JuiceGame
{
    static readonly Juice[] fruits =
    [
        new(Sweets.Strawberry, Palette.Berry), new(Sweets.Orange, Palette.Orange), new(Sweets.Lemon, Palette.Butter),
        new(Sweets.Raspberry, Palette.Pink), new(Sweets.GrapesPurple, Palette.Plum), new(Sweets.KiwiHalf, Palette.Lettuce),
    ];
    /// <summary>Half a melon, heaped with all that grows here.</summary>
    static readonly Picture ship = new Collage("ship of fruit", new(840, 960),
        (Sweets.WatermelonSlice, 20, 225, 470), (Sweets.OrangeSlice, -215, 130, 250), (Sweets.KiwiSlice, 235, 140, 230), (Sweets.GrapesPurple, -120, 60, 230),
        (Pictures.MelonShip, 0, -210, 840), (Sweets.Strawberry, -235, -30, 170), (Sweets.Raspberry, 240, -25, 160), (Sweets.LemonSlice, 110, 10, 210),
        (Sweets.Strawberry, -20, -40, 190), (Sweets.MintLeaf, 200, 60, 110));
    readonly EveningSky sky;
    readonly Image gull;
    readonly List<Bather> bathers = [];
    Image? lagoon;
    Pool? pool;
    int stolen;

    public FruitJuiceGame(App app) : base(app, Pictures.Sky, Faces.Toucan)
    {
        var (half, high) = (Glass.Extent.X, Glass.Extent.Y);
        Finery[Trimming.Slice] = new(Glass, -0.92f * half, 0.72f * high, 0.95f * half, order: 3) { Sheds = old => Guest.Swallow(old) };
        Finery[Trimming.Straw] = new(Glass, -0.2f * half, 0.33f * high, 2.14f * high, order: -1) { Turn = 5 };       // it reaches down to the last drop
        Finery[Trimming.Top] = new(new Afloat(Glass, 0.3f * half, order: -1), 0, 0.7f * high, 0.8f * high);
        (sky, gull) = (new(Wall!), new(this, Juices.Pictures.Gull, 0, 700, 190, Layers.Friends - 1) { LetsPressesThrough = true });
        var chair = new Image(Guest, Pictures.Deckchair, width: 420, order: -1);
        chair.Position = new(0, chair.Height / 2 - 212);
    }

    protected override Outfit Outfit { get; } = new(Juices.Pictures.DiverClothes, Juices.Pictures.DiverHat, Palette.Plum);
    protected internal override Picture Herald => Juices.Pictures.Crab;
    public override string EventName => "Fruit Juice";
    protected override Sound Music => Sounds.Music.Beach;
    internal override JuiceMachine MachineOn(Panel panel) => new Whirler(panel, -560, Guest);
    internal override float Lookout => -80;
    protected override Panel[] LayTables() => [new Pressing(this), new Garnishing(this)];

    /// <summary>In the sea, each in a ring of its own.</summary>
    internal override (Image, Juice)[] LayOut(Panel panel)
    {
        lagoon = new(panel, Pictures.Lagoon, 352, -300, 1260, order: -1) { IsFixed = true };
        return [.. fruits.Select((fruit, i) => (Lay(fruit.Whole, i % 3, i / 3), fruit))];

        Image Lay(Picture look, int column, int row)
        {
            var bather = new Bather(panel, 135 + 300 * column - 125 * row, -158 - 204 * row, look, order: 1 + row);
            bathers.Add(bather);
            return bather.Fruit;
        }
    }

    /// <summary>Behind palm, boat and parasol sits a gull.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        if (thing is not (null or { IsFixed: true }) || place.Y < Tabletop.Back) return;
        Play(Effects.Squeak);
        (gull.Position, gull.Scale) = (place, new(0.3f));
        gull.ScaleTo(1, 0.3f, ease: Ease.Back);
        gull.MoveTo(place.X, 700, 1, delay: 0.3f, ease: Ease.In);
    }

    internal override async Task Celebrate(Juice juice)
    {
        Guest.Cheer(2);
        Pipkin.Cheer();
        sky.Take(juice.Colour);
        Alongside(Dye(juice.Colour));
        Guest.Faces = Faces.Toucan.Dyed(Palette.Orange, juice.Colour);       // what he has seen goes straight to his beak
        Guest.Hop(30 * Stripes.Count);               // chair and all, higher every time
        if (Stripes.Count == 3) Alongside(TurnOver());
        await Guest.Clap();
    }

    /// <summary>That was high enough for a somersault.</summary>
    async Task TurnOver()
    {
        Play(Effects.Whee);
        await Guest.TurnTo(-360, 0.5f);
        Guest.Turn = 0;
    }

    /// <summary>Whatever is poured rolls over the sea, too: a ripple first, then a wave for surfers, and at last all that swims there flies.</summary>
    async Task Dye(Palette colour)
    {
        const float seconds = 0.9f, far = 650;
        if (lagoon is not { IsShown: true }) return;
        var high = Stripes.Count;
        var tide = new Image(lagoon, Juices.Pictures.Lagoon.Recoloured(Palette.Teal, colour), width: lagoon.Width)
            { Fill = 0, IsFixed = true, LetsPressesThrough = true };
        var breaker = new Image(lagoon, Pictures.Breaker.Recoloured(Palette.Sky, colour), -far - 80, -24, 330, order: 1) { Opacity = 0, LetsPressesThrough = true };
        breaker.Scale = new(0.35f + 0.25f * Math.Min(3, high), 0.9f);
        for (var i = 1; i < Math.Min(4, high); i++) _ = new Image(breaker, Juices.Pictures.Crab, 40, 330 - 170 * i, 150) { Turn = -14, LetsPressesThrough = true };
        foreach (var bather in bathers) Alongside(Toss(bather));
        breaker.FadeTo(1, 0.25f);                    // it doesn't cover the beach
        breaker.SlideTo(far - 60, seconds, ease: Ease.Linear);
        await tide.FillTo(1, seconds, ease: Ease.Linear);
        lagoon.Picture = tide.Picture;
        tide.Remove();
        breaker.Remove();

        async Task Toss(Bather bather)
        {
            await After(seconds * (bather.Position.X - lagoon.Position.X + far) / (2 * far));
            await bather.Hop(28 * high * MathF.Min(3, high), 0.5f);
        }
    }

    /// <summary>The glass wears this now.</summary>
    internal Task Show(Picture garnish, Trimming kind)
    {
        if (kind == Trimming.Slice) Guest.Stares = sky.Shine(garnish);
        return Guest.Clap();
    }

    /// <summary>Plop, into the sea. He claps, so up it comes once more to take a bow. And then everybody falls into the juice.</summary>
    protected override async Task Finale()
    {
        await sky.GoDown(seconds: 0.25f);
        Guest.Cheer(3);
        Alongside(Guest.Clap(12));
        await sky.Bow();
        Alongside(sky.GoDown(seconds: 0.4f));
        Guest.Stares = null;
        Play(Effects.Splash);
        Treat = pool = new(this, Finery[Trimming.Slice].Picture, Finery[Trimming.Straw].Picture, Finery[Trimming.Top].Picture, Friends);
        pool.Fill(Finery[Trimming.Slice].Picture, Stripes.Colours);
        Glass.FadeTo(0, 0.4f);
        await Glass.ScaleTo(2 * Glass.Scale.X, 0.4f, ease: Ease.In).AndGone();
    }

    /// <summary>Low down, where there is room for a sea of juice above the table.</summary>
    protected override View PartyView { get; } = new(-300, new(1, 1.35f), 1.2f);
    protected override Tasting Taste(Thing treat) => new Drifting(this, pool!, Finery[Trimming.Straw].Picture);

    /// <summary>So much is left in the glass, and with every stripe one goes out there, too.</summary>
    internal void DrinkTo(float part)
    {
        pool!.Level = part;
        sky.Keep((int)MathF.Ceiling(part * Stripes.Count));
    }

    /// <summary>All the colours are drunk up. But somebody goes on sucking at the great straw!</summary>
    protected internal override async Task LastBite()
    {
        Alongside(sky.Dawn());
        pool!.Ferry = -130;                          // out of the way
        await InARow(Friends, 0.5f, friend => pool.Suck(friend, friend.Rest));
    }

    /// <summary>
    /// What was left in the ice is an iceberg by now, with all the child's juices in it. After that a whole ship of fruit puts in, and a pineapple comes up that leaks.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        if (time % 3 == 1) return pool!.Serve(ship, 760, Juices.Pictures.Crab.Recoloured(Palette.Coral, Palette.Plum), Sweets.Strawberry, Palette.Berry, Palette.Pink,
            Palette.Coral);
        Palette[] colours = [.. Stripes.Colours.TakeLast(3)];
        var (look, width) = time % 3 == 0 ? (Pictures.JuiceBerg, 680) : (Pictures.PineappleDiver, 780);
        var dish = look.Recoloured(Palette.Mauve, colours[0]).Recoloured(Palette.Teal, colours[1]).Recoloured(Palette.Coral, colours[2]);
        return pool!.Serve(dish, width, Juices.Pictures.Crab, Finery[Trimming.Slice].Picture, Stripes.Colours);
    }

    /// <summary>It drips, and at every second mouthful a gull helps herself.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        pool!.Drip();
        if (mouthful % 2 == 0 && rest.Uppermost(rest.Place) is { } top) Alongside(Steal(rest, top));
    }

    async Task Steal(Bites food, Vector2 top)
    {
        var side = ++stolen % 2 == 0 ? 1 : -1;
        var thief = new Image(this, Juices.Pictures.Gull, 700 * side, 620, 190, order: 1) { LetsPressesThrough = true };
        Play(Effects.Squeak);
        await thief.MoveTo(top + new Vector2(90 * side, 50), 0.3f, ease: Ease.In);
        food.Nibble(top);
        await thief.MoveTo(-700 * side, 660, 0.5f, ease: Ease.In).AndGone();
    }
}
