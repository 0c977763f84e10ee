namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>A pizza from the first flour to the last thread of cheese, and a fox who can't wait.</summary>
public sealed class PizzaGame : RoundPizzaGame
{
    /// <summary>Wooden, with iron hoops: all the dough of a pizzeria is made in it.</summary>
    internal static readonly Ware Tub = new(Pictures.TubBack, Pictures.TubFront, Vessels.BowlFill);
    int closer, swaps;

    public PizzaGame(App app) : base(app, Backgrounds.Pizzeria, Faces.Fox, tin: Palette.Steel)
    {
        _ = new Onlooker(Wall!, Pictures.Mouse, -330, 88, 95, Effects.Squeak);
        Nose = new(Guest, Pictures.FoxNose, 0, -40, 72, order: 4);
    }

    /// <summary>The fox's. It itches easily.</summary>
    internal Image Nose { get; }
    /// <summary>What has stuck to two faces.</summary>
    internal List<Image> Mess { get; } = [];
    protected override View PartyView { get; } = new(Sunrise.Edge, new(1.45f), 1.35f);
    protected internal override bool ServesFlat => true;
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
        Alongside(((Sunrise)Treat!).Rise());
        return Task.CompletedTask;
    }

    /// <summary>The slices are gone, and their cheese isn't: whoever is touched sneezes some of it into the face of the sun.</summary>
    protected override Tasting Taste(Thing treat) => new Encore(Mess.Count, async friend =>
    {
        var sun = ((Sunrise)treat).Face;
        await friend.Sneeze();
        if (Mess.Where(cheese => cheese.Parent != sun).MinBy(cheese => cheese.Parent != friend) is not { } cheese) return;
        var thread = new CheeseThread(this, Layers.Controls - 2, () => cheese.Place);
        cheese.PutOn(sun);
        await Fly(cheese);
        Alongside(thread.Snap(sun.Place));
        await sun.Wobble(8);
    });

    /// <summary>The sun can sneeze, too, and everybody has another face.</summary>
    protected internal override async Task LastBite()
    {
        const float breath = 0.5f;
        var sun = ((Sunrise)Treat!).Face;
        sun.Picture = Pictures.TinSneezing;
        Play(Effects.DeepBreath);
        await sun.Grow(0.15f, breath);
        Play(Effects.Sneeze);
        new Particles(this, Sprays.Cloud(Interface.SteamPuff) with { Spread = 360 }, sun.Place.X, sun.Place.Y, Layers.Controls - 1).Burst(20);
        Swap();
        await After(breath);
        sun.Picture = Pictures.TinFace;
        foreach (var friend in Friends) friend.Cheer();
        sun.WhenTouched = () =>
        {
            Play(Effects.Sneeze);
            Swap();
        };

        void Swap()
        {
            sun.Squash(0.25f, 0.6f);
            swaps++;
            foreach (var (i, cheese) in Mess.Index())
            {
                cheese.PutOn(Friends[(i + swaps) % 2]);
                Fly(cheese);
            }
        }
    }

    /// <summary>It fits everybody.</summary>
    Motion Fly(Image cheese)
    {
        cheese.ScaleTo(1);
        Play(Effects.ButterPlop, delay: 0.5f);
        return cheese.JumpTo(Vector2.Zero, 200, 0.5f);
    }

    /// <summary>With every table the fox is nearer.</summary>
    internal async Task Lean(float x)
    {
        const float paws = -41;                      // below the table's back edge
        var size = View.Friend * (1.12f + 0.03f * closer++);         // low enough for his ears when he jumps
        await Guest.Enter();
        Guest.ScaleTo(size);
        await Guest.MoveTo(x, View.Back + paws + Guest.Extent.Y * size);
    }
}
