namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Pasta with wings: the machine sets yellow butterflies free.</summary>
public sealed class FarfalleGame : Game
{
    // Who comes to the empty plate fills it, from the back to the front.
    static readonly Vector2[] seats = [new(0, 225), new(-170, 135), new(170, 135), new(-255, 25), new(255, 25), new(0, 5)];

    public FarfalleGame(App app) : base(app, Backgrounds.ButterflyHouse, Faces.Cat, Vessels.PlatePink, 800)
    {
        Pasta = new(Dish, Mains.PastaBowHeap, 0, 88, 570, order: 30) { IsVisible = false, HasShadow = false };
        Tie = new(this);
        FillGaps(Pasta);
    }

    /// <summary>No plate shines through this heap.</summary>
    internal static void FillGaps(Item heap) => _ = new Image(heap, Mains.PastaBowHeap, 0.056f * heap.Width, 0.05f * heap.Width, 0.9f * heap.Width, order: -1);

    /// <summary>Boiled, on its plate.</summary>
    internal Item Pasta { get; }
    internal BowTie Tie { get; }
    /// <summary>A caterpillar sleeps under its hotplate.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.CaterpillarStove, Pictures.CaterpillarStoveGlowing) { Knob = Pictures.Tummy, On = 0 };
    public override string EventName => "Pasta";
    protected internal override int PartySide => -1;
    protected override Panel[] LayTables() => [new Teasing(this), new Fluttering(this), new Boiling(this), new Saucing(this)];

    /// <summary>Pipkin dangles it on a thread before the cat. She can't help it: one leap, and it is down.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.SwingIn(new Rope(this, Palette.Berry, 5));
        Guest.Hop(60);
        Play(Effects.DropSoft);
    }

    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    protected override Tasting Taste(Thing treat) => new Encore(Flock.Count, new Flock(this).Feed);

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        var (from, way) = (mouthful.Position, friend.ToLocal(friend.Mouth) - mouthful.Position);
        return mouthful.MoveAlong([from, from + 0.3f * way + new Vector2(0, 150), from + 0.5f * way, from + 0.75f * way + new Vector2(0, 170), from + way], 0.75f);
    }

    /// <summary>With wings of pasta the empty plate is a butterfly, too. Others come, and sit down on it.</summary>
    protected internal override async Task LastBite()
    {
        var (home, size) = (Dish.Position, Dish.Scale);
        var wings = new Butterfly(Dish, new(0, 30)) { Order = -1, Scale = new(0.1f) };
        wings.ScaleTo(8);
        Play(Effects.Whee);
        Dish.HasShadow = false;
        Dish.ScaleTo(0.24f * size, 0.3f);
        foreach (var place in (Vector2[])[new(-110, 300), new(0, 130), new(110, 300)])
        {
            Guest.Glance(place);
            await Dish.MoveTo(place, 0.3f, ease: Ease.InOut);
        }
        Guest.Hop(120);                              // she can't help it
        wings.ScaleTo(0);
        Dish.ScaleTo(size, 0.35f);
        await Dish.MoveTo(home, 0.35f, ease: Ease.InOut);
        wings.Remove();
        Dish.HasShadow = true;
        Play(Effects.DropPlate);
        await InARow(seats, 0.1f, seat =>
        {
            var guest = new Butterfly(this, new(3 * seat.X, 600)) { KeepsItsFace = true };
            guest.Tire();
            guest.WhenTouched = () => guest.Hop(170, 0.7f);
            return guest.Flutter(Dish, seat, 1.3f, -0.06f * seat.X);
        });
    }

    protected override Task Finale()
    {
        Alongside(Tie.MoveToPipkin());
        return Task.CompletedTask;
    }
}
