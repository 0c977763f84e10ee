namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>A pizza from the first flour to the last thread of cheese, and a fox who can't wait.</summary>
public sealed class PizzaGame : RoundPizzaGame
{
    /// <summary>Wooden, with iron hoops: all the dough of a pizzeria is made in it.</summary>
    internal static readonly Ware Tub = new(Pictures.TubBack, Pictures.TubFront, Vessels.BowlFill);
    int closer;

    public PizzaGame(App app) : base(app, Backgrounds.Pizzeria, Faces.Fox, tin: Palette.Steel) => Nose = new(Guest, Pictures.FoxNose, 0, -40, 72, order: 4);

    /// <summary>The fox's. It itches easily.</summary>
    internal Image Nose { get; }
    /// <summary>What has stuck to two faces.</summary>
    internal List<Image> Mess { get; } = [];
    protected override Picture Lid => Pictures.TubUpsideDown;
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

    /// <summary>He can't wait: tshoo!</summary>
    protected internal override async Task Uncover(Image cover)
    {
        BlowAway();
        cover.Order = Layers.Friends - 1;            // behind Pipkin's back
        cover.TurnTo(400, 0.8f);
        await cover.MoveTo(-1500, 700, 0.8f);
    }

    /// <summary>Its cheese doesn't want to let go.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var thread = new CheeseThread(this, Layers.Controls - 2, () => mouthful.Place);
        await base.HandOver(mouthful, friend);
        Alongside(thread.Snap(friend.Mouth));
    }

    /// <summary>One last sneeze, and beards and wigs have changed their faces.</summary>
    protected internal override async Task LastBite()
    {
        const float breath = 0.5f;
        Guest.OpenMouth(breath);
        Play(Effects.DeepBreath);
        await After(breath);
        BlowAway();
        foreach (var cheese in Mess)
        {
            cheese.PutOn(cheese.Parent == Guest ? Pipkin : Guest);
            cheese.JumpTo(Vector2.Zero, 260, 0.5f);
        }
        Play(Effects.ButterPlop, delay: 0.4f);
        await After(0.6f);
        foreach (var friend in Friends) friend.Cheer();
    }

    /// <summary>He stays where he is, however often he is fed meanwhile.</summary>
    void BlowAway()
    {
        Play(Effects.Sneeze);
        Guest.Squash(0.2f, 0.5f);
        new Particles(this, Sprays.Cloud(Interface.SteamPuff) with { Direction = 180, Spread = 60 }, Guest.Mouth.X, Guest.Mouth.Y, Layers.Controls - 1).Burst(14);
    }

    /// <summary>With every table the fox is nearer.</summary>
    internal async Task Lean(float x)
    {
        const float paws = -95;
        var size = 1.12f + 0.03f * closer++;         // low enough for his ears when he jumps
        await Guest.Enter();
        Guest.ScaleTo(size);
        await Guest.MoveTo(x, paws + Guest.Extent.Y * size);
    }
}
