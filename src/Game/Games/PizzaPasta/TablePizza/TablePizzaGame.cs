namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Eight tables trot in like ponies, and the customer has sugar for them. Who got some doesn't leave her side.</summary>
public sealed class TablePizzaGame : Game
{
    // Where they crowd behind her, and which way they look.
    static readonly (float X, float Y, int Side)[] places = [(-150, 0, 1), (150, 0, -1), (-255, -50, 1), (250, -50, -1), (-85, 130, 1), (90, 135, -1), (-215, 90, 1), (215, 95, -1)];
    readonly List<Image> ponies = [];

    public TablePizzaGame(App app) : base(app, Backgrounds.PicnicMeadow, Faces.Customer, Pizza.Pictures.PizzaTin, 800)
    {
        _ = new Image(this, Pictures.Grass, 0, -285, 1920) { IsFixed = true };
        Pie = new(Dish);
        Pie.Base.Picture = Mains.PizzaBase;
        Guest.Position = new(300, 150);
    }

    internal PizzaPie Pie { get; }
    /// <summary>The bowl that the child chose.</summary>
    internal Ware Bowl { get; set; } = Ware.BowlTeal;
    protected override Sound Music => Sounds.Music.Beach;
    protected override Panel[] Panels =>
    [
        new Choosing(this), new Kneading(this), new Simmering(this), new Painting(this),
        new Topping(this), new Baking(this), new Squirting(this), new Eating(this),
    ];

    /// <summary>A lump of sugar for a well-behaved table.</summary>
    internal async Task Reward(Pony pony)
    {
        var lump = new Image(this, Pantry.SugarCube, width: 60, order: Layers.Controls) { Position = Guest.ToScene(95, -60), LetsPressesThrough = true };
        Guest.Cheer();
        await lump.JumpTo(pony.Mouth, 160, 0.6f);
        lump.Remove();
        pony.Crunch();
    }

    /// <summary>One more that hopes for another lump.</summary>
    internal void Follow(Palette cloth)
    {
        var (x, y, side) = places[ponies.Count];
        var pony = new Image(Guest, Pony.Head(cloth), x, y - 60, 165, order: y > 0 ? -2 : -1) { Scale = new(side, 1), IsVisible = false };
        ponies.Add(pony);
        Alongside(pony.PopUp());
    }

    /// <summary>Her bag is open, and all eight of them know it.</summary>
    protected override async Task Finale()
    {
        var sugar = new Particles(this, new(Pantry.SugarCube) { Width = (40, 56), Life = (1, 1.5f), Speed = (500, 900), Direction = 90, Spread = 110, Gravity = 1500, Spin = 300 }, order: Layers.Controls);
        for (var lump = 0; lump < 8; lump++)
        {
            sugar.Burst(3, Guest.ToScene(95, -40));
            Play(lump % 2 == 0 ? Effects.BiteCrunchy : Effects.Whee);
            Alongside(ponies[lump].Hop(60, 0.4f));
            Alongside(Guest.Wobble(6, 0.3f));
            await After(0.2f);
        }
        Guest.Cheer(3);
    }
}
