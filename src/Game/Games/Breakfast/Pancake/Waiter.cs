namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// The piglet brings all at once, in two towers, on arms like scales. Whoever takes something out of them lets the rest fall by a storey, and the other
/// side sinks.
/// </summary>
sealed class Waiter : Thing
{
    const float Reach = 480, Height = -250, Small = 0.72f;
    readonly Character piglet;
    readonly Item[] plates;
    Spring lean;                                     // how much heavier the right side is

    public Waiter(Panel panel, Character piglet) : base(panel)
    {
        this.piglet = piglet;
        plates = [.. Enumerable.Range(0, 2).Select(_ => new Item(panel, Vessels.PlateYellow, 0, 0, 270) { IsLoose = false, HasShadow = false })];
    }

    /// <summary>One more on top of the tower at this side.</summary>
    public Portion Load(int side, Ingredient kind, Vessel bowl)
    {
        var thing = new Portion(plates[side], kind, bowl, 0, 0, Small * kind.Width) { HasShadow = false };
        Stand(plates[side], static (thing, y) => thing.Position = new(0, y));
        return thing;
    }

    /// <summary>It has left its tower.</summary>
    public void Totter(int left)
    {
        foreach (var plate in plates) Stand(plate, static (thing, y) => thing.MoveTo(0, y, 0.35f, ease: Ease.Bounce));
        lean.Aim = Weight(1) - Weight(0);
        Play(Effects.GlassRing, speed: 1.5f - 0.1f * left);
        piglet.OpenMouth(0.5f);
    }

    int Weight(int side) => plates[side].Children.OfType<Portion>().Count();

    static void Stand(Thing plate, Action<Portion, float> put)
    {
        var foot = 0f;
        foreach (var thing in plate.Children.OfType<Portion>())
        {
            put(thing, foot + thing.Height / 2);
            foot += 0.9f * thing.Height;
        }
    }

    protected override void Advance(float seconds)
    {
        lean.Pull(90, 5, seconds);
        piglet.Turn = -lean.Value;
        for (var side = -1; side <= 1; side += 2)
        {
            var plate = plates[(side + 1) / 2];
            (plate.IsVisible, plate.Turn) = (piglet.IsVisible, -2 * lean.Value);
            plate.Position = new(piglet.Position.X + side * Reach, Height - 16 * side * lean.Value);
            var paw = piglet.ToLocal(plate.Place - new Vector2(45 * side, 20));
            (side < 0 ? piglet.Left : piglet.Right).Lift(paw.X, paw.Y);
        }
    }
}
