namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Eight tables trot in like ponies, and the customer has sugar for them. Who got some doesn't leave her side until she is crowded.</summary>
public sealed class TablePizzaGame : RoundPizzaGame
{
    // Where they stand beside her, and which way they look.
    static readonly (float X, int Side)[] places = [(-215, 1), (225, -1)];
    static readonly Spray fountain = new(Pantry.SugarCube) { Width = (60, 84), Life = (1, 1.4f), Speed = (700, 1100), Direction = 90, Spread = 100, Gravity = 1700, Spin = 300 };
    // From the top down.
    static readonly Vector2[] lumps = [new(-157, 55), new(0, 55), new(157, 55), new(-236, -55), new(-79, -55), new(79, -55), new(236, -55)];
    const float Lump = 165;
    readonly Thing herd;
    readonly Queue<Image> ponies = [];
    readonly Image grass;
    int followers;

    public TablePizzaGame(App app) : base(app, Backgrounds.PicnicMeadow, Faces.Customer, tin: Palette.Steel)
    {
        grass = new(this, Pictures.Grass, 0, -265, 1920) { IsFixed = true };
        Pie.Base.Picture = Mains.PizzaBase;
        Guest.Position = new(300, 150);
        herd = new(Guest, order: -1);
    }

    internal Ware Bowl { get; set; } = Ware.BowlTeal;
    /// <summary>For very well-behaved tables.</summary>
    protected override Picture Lid { get; } = new Collage("sugar lumps", new(640, 280),
        [.. lumps.Reverse().Select(static lump => ((Picture)Pantry.SugarCube, lump.X, lump.Y, Lump))]);
    /// <summary>There is no table yet on which it could land.</summary>
    protected internal override bool IsSecondHelping => false;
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
        await lump.JumpTo(pony.Mouth, 160, 0.6f).AndGone();
        pony.Crunch();
    }

    /// <summary>One more that hopes for another lump. Who has hoped longest makes room.</summary>
    internal void Follow(Palette cloth)
    {
        var (x, side) = places[followers++ % places.Length];
        if (ponies.Count == places.Length) Alongside(ponies.Dequeue().ScaleTo(0, 0.2f).AndGone());
        herd.MoveTo(0, 0);
        var pony = new Image(herd, Pony.Head(cloth), x, -60, 165) { Scale = new(side, 1), IsVisible = false };
        _ = new Image(pony, Pictures.PonyHooves, -15, -122, 141);
        ponies.Enqueue(pony);
        Alongside(pony.PopUp());
    }

    /// <summary>Where a table needs all the room, they put their heads down and graze.</summary>
    internal void Graze() => herd.MoveTo(0, -450);

    /// <summary>This flies to one of those who look out behind her: snap.</summary>
    internal async Task Feed(Image slice, int number)
    {
        var pony = ponies.ElementAt(number % ponies.Count);
        await slice.JumpTo(slice.Parent!.ToLocal(pony.ToScene(0.36f * pony.Width, 0.12f * pony.Width)), 260, 0.5f).AndGone();
        Play(Effects.BiteCrunchy);
        await pony.Wobble(12);
    }

    protected internal override Task Uncover(Image cover)
    {
        var size = cover.Width / cover.Picture.Size.X;
        Image[] pile = [.. lumps.Select((place, i) => new Image(this, Pantry.SugarCube, width: size * Lump * cover.Scale.X, order: cover.Order)
        {
            Position = cover.ToScene(size * place), LetsPressesThrough = true,
        })];
        cover.IsVisible = false;
        return InARow(pile.Index(), 0.08f, lump =>
        {
            lump.Item.ScaleTo(0.25f, 0.3f);
            return Feed(lump.Item, lump.Index);
        });
    }

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        const int steps = 3;
        const float beat = 0.2f;
        var (from, to) = (mouthful.Position, friend.ToLocal(friend.Mouth));
        for (var step = 0; step < steps; step++) Play(Effects.KnockOnce, speed: 1.7f - 0.2f * (step % 2), delay: step * beat);
        return mouthful.ApproachTo(to, part => (1 - part) * (from - to) + new Vector2(0, 90 * MathF.Abs(MathF.Sin(steps * MathF.PI * part))), steps * beat);
    }

    /// <summary>An empty tin is a table as well: a foal. It trots once round the meadow.</summary>
    protected internal override async Task LastBite()
    {
        const float away = 1500, beat = 0.15f;
        var foal = HasLegs();
        Play(Effects.NoseTrumpet, speed: 1.8f);
        Dish.ScaleTo(0.6f * Dish.Scale);
        await Dish.MoveTo(Dish.Position + new Vector2(0, 60));
        Alongside(foal.Trot(10, beat));
        await Dish.MoveTo(away, Dish.Position.Y, 5 * beat, ease: Ease.In);
        Dish.Position = Dish.Position with { X = -away };
        await Dish.MoveTo(-110, Dish.Position.Y, 5 * beat, ease: Ease.Out);
        Guest.Cheer();
    }

    Foal HasLegs()
    {
        Dish.HasShadow = false;
        return new(Dish, Palette.Pink, new(0.36f * Dish.Width, Dish.Extent.Y), 210);
    }

    /// <summary>Her bag is open, and all of them know it.</summary>
    protected override async Task Finale()
    {
        Pipkin.SlideTo(x: -620);
        grass.MoveTo(0, -900);            // there is a table after all
        (Dish.Position, Dish.IsVisible) = (new(-1600, -185), true);        // a second one: the first was eaten
        var foal = HasLegs();
        Alongside(foal.Trot(5, 0.16f));
        Dish.MoveTo(0, -185, 0.8f, ease: Ease.Out);
        await Guest.MoveTo(0, 200, 0.4f, scale: 1.35f);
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
        foal.Remove();
        Dish.HasShadow = true;
        await Dish.MoveTo(0, -275, 0.2f, ease: Ease.Bounce);
    }
}
