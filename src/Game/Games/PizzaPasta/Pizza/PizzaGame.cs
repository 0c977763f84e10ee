namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>A pizza from the first flour to the last thread of cheese, and a fox who can't wait.</summary>
public sealed class PizzaGame : RoundPizzaGame
{
    /// <summary>Wooden, with iron hoops: all the dough of a pizzeria is made in it.</summary>
    internal static readonly Ware Tub = new(Pictures.TubBack, Pictures.TubFront, Vessels.BowlFill);
    // Where the mouse is hidden in it, too. His ears stay below their chins.
    static readonly (Picture Picture, float Width, float MouseX)[] feasts = [(Pictures.PizzaCamp, 1190, -25), (Pictures.PizzaFox, 1060, -25), (Pictures.PizzaGuitar, 1190, -263)];
    int closer;

    public PizzaGame(App app) : base(app, Backgrounds.Pizzeria, Faces.Fox, tin: Palette.Iron)
    {
        _ = new Onlooker(Wall!, Pictures.Mouse, -330, 88, 95, Effects.Squeak);
        Nose = new(Guest, Pictures.FoxNose, 0, -40, 72, order: 4);
    }

    /// <summary>The fox's. It itches easily.</summary>
    internal Image Nose { get; }
    /// <summary>A scout, at home wherever there is a campfire.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Leaf);
    protected internal override Picture? Herald => Pictures.Mouse;
    protected override View PartyView { get; } = new(GiantFox.Edge, new(1.45f), 1.35f);
    protected internal override bool ServesFlat => true;
    protected internal override bool IsFedByHand => true;
    protected override Panel[] LayTables() =>
        [new Dough(this), new Simmering(this), new Chopping(this), new Tossing(this), new Toppings(this), new Baking(this), new Eating(this)];

    /// <summary>The fox pushes it forward with his nose.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Squeak);
        Guest.Squash(0.08f);
        await thing.SlideIn();
    }

    /// <summary>Cold and damp.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sniff);

    /// <summary>First comes what was sawn up, and sits on somebody: it jumps up and down there.</summary>
    protected override void Refused(Thing item)
    {
        base.Refused(item);
        if (Friends.SelectMany(static friend => friend.Children).OfType<Food>().FirstOrDefault() is not { } pile) return;
        Play(Effects.Boing);
        pile.Hop(130, 0.6f);
        pile.Squash(0.35f, 0.6f);
    }

    /// <summary>On a thread of cheese it falls from the garland, and jumps up on that once more.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        var way = piece.Position - place;
        var thread = new CheeseThread(this, Layers.Controls - 2, () => piece.Place);
        await piece.ApproachTo(place, part => new(way.X * MathF.Max(0, 1 - 3 * part), way.Y * (1 - part) * MathF.Abs(MathF.Cos(1.5f * MathF.PI * part))), seconds, isCarried: true);
        Alongside(thread.Snap(piece.Place));
    }

    protected override Task Finale()
    {
        var fox = new GiantFox(this);
        (Treat, Dish.IsVisible) = (fox, false);
        return fox.LeanIn();
    }

    protected override Tasting Taste(Thing treat) => new GiantFox.Threads((GiantFox)treat, new(Pie.Parent!, [Pie], Palette.Butter, mouthful: 188));
    protected internal override Task LastBite() => ((GiantFox)Treat!).Sneeze();

    /// <summary>Whoever is a scout lives in a tent, and so does the mouse. What comes after that looks like somebody here, and then somebody sings by the campfire.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (picture, width, mouseX) = feasts.InTurn(time);
        var feast = Serve(picture, 0, 0.258f * width - 538, width, order: 4);
        _ = new Onlooker(feast, Pictures.Mouse, mouseX, -60, 250, Effects.Squeak) { Order = -1 };
        _ = new Particles(feast, Sprays.Steam, y: 150) { Flows = true };
        Guest.Glance(feast.Place, 2);
        return feast;
    }

    /// <summary>With every table the fox is nearer.</summary>
    internal async Task Lean(float x)
    {
        const float paws = -41;                      // below the table's back edge
        var size = View.Friend * (1.12f + 0.03f * closer++);         // low enough for his ears when he jumps
        await Guest.Enter();
        Guest.ScaleTo(size);
        await Guest.MoveTo(x, View.Back + paws + Guest.Extent.Y * size).Yields();
    }
}
