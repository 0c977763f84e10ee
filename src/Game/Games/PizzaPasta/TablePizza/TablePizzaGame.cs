namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Eight tables trot in like ponies, and the customer has sugar for them. Who got some doesn't leave her side until she is crowded.</summary>
public sealed class TablePizzaGame : RoundPizzaGame
{
    // Where they stand beside her, and which way they look.
    static readonly (float X, int Side)[] places = [(-215, 1), (225, -1)];
    static readonly Spray fountain = new(Pantry.SugarCube) { Width = (60, 84), Life = (1, 1.4f), Speed = (700, 1100), Direction = 90, Spread = 100, Gravity = 1700, Spin = 300 };
    readonly Thing herd;
    readonly Queue<Image> ponies = [];
    readonly Image grass;
    int followers;

    public TablePizzaGame(App app) : base(app, Backgrounds.PicnicMeadow, Faces.Customer, tin: Palette.Pink)
    {
        grass = new(this, Pictures.Grass, 0, -265, 1920) { IsFixed = true };
        Pie.Base.Picture = Mains.PizzaBase;
        Guest.Position = new(300, 150);
        herd = new(Guest, order: -1);
    }

    /// <summary>The bowl that the child chose.</summary>
    internal Ware Bowl { get; set; } = Ware.BowlTeal;
    protected override Picture Lid => Vessels.Cloche;
    protected override Panel[] LayTables() =>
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

    /// <summary>One more that hopes for another lump. Who has hoped longest makes room.</summary>
    internal void Follow(Palette cloth)
    {
        var (x, side) = places[followers++ % places.Length];
        if (ponies.Count == places.Length) Alongside(MakeRoom(ponies.Dequeue()));
        herd.MoveTo(0, 0);
        var pony = new Image(herd, Pony.Head(cloth), x, -60, 165) { Scale = new(side, 1), IsVisible = false };
        _ = new Image(pony, Pictures.PonyHooves, -15, -122, 141);
        ponies.Enqueue(pony);
        Alongside(pony.PopUp());

        static async Task MakeRoom(Image pony)
        {
            await pony.ScaleTo(0, 0.2f);
            pony.Remove();
        }
    }

    /// <summary>Where a table needs all the room, they put their heads down and graze.</summary>
    internal void Graze() => herd.MoveTo(0, -450);

    /// <summary>This flies to one of those who look out behind her: snap.</summary>
    internal async Task Feed(Image slice, int number)
    {
        var pony = ponies.ElementAt(number % ponies.Count);
        await slice.JumpTo(slice.Parent!.ToLocal(pony.ToScene(0.36f * pony.Width, 0.12f * pony.Width)), 260, 0.5f);
        slice.Remove();
        Play(Effects.BiteCrunchy);
        await pony.Wobble(12);
    }

    /// <summary>Her bag is open, and all of them know it.</summary>
    protected override async Task Finale()
    {
        Pipkin.SlideTo(x: -620);
        grass.MoveTo(0, -900);            // there is a table after all
        Dish.Position = new(0, -275);                // the last pony had it on its back
        Alongside(Dish.PopUp());
        Guest.ScaleTo(1.35f);
        await Guest.MoveTo(0, 200, 0.4f);
        Play(Effects.Whee);
        Guest.Cheer(4);
        var sugar = new Particles(this, fountain, order: Layers.Controls);
        foreach (var pony in ponies)
        {
            sugar.Burst(4, Guest.ToScene(95, -40));
            Play(Effects.BiteCrunchy);
            pony.Hop(70, 0.4f);
            await After(0.18f);
        }
    }
}
