/*
 * Runs the table where four ingredients in a trough are stamped flat and then trodden into dough.
 * Steps drives it: the legs come down, each chosen portion goes to Flatten, a three-second hold
 * feeds its progress to Tread, and the ball on the second leg is handed to the trough. The
 * counters stamps and steps make the shaking stronger as the work goes on, while Advance ties the
 * thread to the ball for as long as that is visible.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>All stands ready in a trough, and somebody has very large feet. The child leads them: whatever they come down on is flat, and then they tread the dough.</summary>
sealed class Dough : Panel<PizzaGame>
{
    static readonly Ware wood = new(Pictures.TroughBack, Pictures.TroughFront) { Surface = (0, 0.07f, 0.85f) };
    readonly Vessel trough;
    readonly Leg[] legs;
    readonly Portion[] all;
    readonly Content dough;
    readonly Particles dust, drops;
    readonly Item clump;                             // sticks to a sole
    readonly Band thread;                            // and holds on to it
    int stamps, steps;

    public Dough(PizzaGame game) : base(game)
    {
        trough = new(this, wood, 100, -300, 1240);
        // The order matters: the cap goes on all[2], the oil, and Flatten knows flour as all[0]
        // and pepper as all[3].
        all = [Stands(Ingredient.Flour, 0.4f, -420, 250), Stands(Ingredient.LittleWater, 0.5f, -150, 250), Stands(Ingredient.Oil with { IsForFrying = false }, 0.36f, 140, 180),
            Stands(Ingredient.Pepper, 0.12f, 400, 180)];
        all[2].Cap = Pantry.OilBottleCap;
        legs = [new(trough, -285), new(trough, 285)];
        foreach (var portion in all) portion.Needs = left => Any(legs[0].DroppedOn(left), legs[1].DroppedOn(left).TakesBack(), left.Pressed().TakesBack());
        dough = trough.Fill(Pictures.Dough);
        dough.Order = Layers.Above + 1;              // feet sink into it
        dust = new(trough, Sprays.Cloud(Pantry.FlourPuff), order: 3);
        drops = new(trough, Sprays.Spatter(Interface.WaterDrop), order: 3);
        clump = new(legs[1], Mains.DoughBall, 0, -120, 250, order: 2) { IsVisible = false, HasShadow = false };
        thread = new(legs[1], Palette.Cream, 60, order: 1) { LetsPressesThrough = true };
    }

    Portion Stands(Ingredient kind, float wide, float x, float width) =>
        Portion.Standing(trough.Inside, kind with { Heap = (kind.Heap.Picture, wide) }, trough, x, 25, width, order: Layers.Surface);

    protected override async Task Steps()
    {
        Stand(pipkin: -740);
        await InARow(legs, 0.15f, static leg => leg.ComeDown());
        Alongside(LookIn(y: 345));
        await Portion.AreBrought(all, Flatten, legs);
        await OneOf<Thing>([.. legs, trough]).HeldFor(3, filling: Tread).Saying(Voices.MixIt);
        // Shown before the legs rise, because the ball is a child of legs[1] and goes up with it.
        clump.IsVisible = true;
        foreach (var leg in legs) leg.GoUp();
        await trough.Takes(clump, Voices.Dough);
        clump.IsVisible = false;
        Alongside(LookIn(y: 260));
        await Next(trough);
    }

    /// <summary>Each time the whole room shakes a little more.</summary>
    Task Flatten(Portion portion) => legs.MinBy(leg => Vector2.Distance(leg.Place, portion.Place))!.StampOn(portion, () =>
    {
        // Counted first, so four stamps use 1 to 4: the drum slows from 1.1 to 0.8, and the hop
        // grows from 30 to 120.
        stamps++;
        Play(Effects.Drum, speed: 1.2f - 0.1f * stamps);
        Play(portion == all[0] ? Effects.FlourPuff : portion == all[3] ? Effects.Sneeze : Effects.Splash);
        (portion == all[0] || portion == all[3] ? dust : drops).Burst(12 + 4 * stamps, trough.ToLocal(portion.Place));
        portion.Squash(0.7f);
        trough.Squash(0.03f * stamps);
        Game.Pipkin.Hop(30 * stamps, 0.4f);
        Alongside(portion.Spill(bounce: 160));
    });

    /// <summary>Left, right, left, right, and quicker and quicker.</summary>
    void Tread(float part)
    {
        // Runs from 0 to 11 and speeds up: halfway through the hold it is only 4.125. At whole
        // numbers the first leg is down in the dough and the second, half a phase off, is at its
        // highest.
        var way = 11 * part * (0.5f + 0.5f * part);
        foreach (var (i, leg) in legs.Index()) leg.Raised = MathF.Abs(MathF.Sin((way + 0.5f * i) * MathF.PI));
        trough.Mix(part, [dough], with: clump);
        // Passes once for each whole number reached, when the first leg lands. A call adds only
        // one step, so later calls catch up after a jump.
        if (way < steps + 1) return;
        steps++;
        Play(Effects.ButterPlop, speed: 0.7f + 0.06f * steps);
        trough.Squash(0.008f * steps);
        Game.Pipkin.Hop(6 * steps, 0.2f);
    }

    /// <summary>Whose feet are they? He wants to see what becomes of it, and comes nearer when it is done.</summary>
    async Task LookIn(float y)
    {
        var fox = Game.Guest;
        // Only a hidden fox is placed, upside down above the trough; otherwise he just moves from
        // where he is.
        if (!fox.IsVisible) (fox.IsOnItsFeet, fox.Turn, fox.Position, fox.IsVisible) = (false, 180, new(trough.Position.X, 1000), true);
        await fox.MoveTo(trough.Position.X, y, 0.5f, ease: Ease.Back);
        fox.Cheer();
    }

    protected internal override void TidyUp()
    {
        Game.Guest.ComeBack(Game, x: 700);
        Game.Guest.IsVisible = false;
    }

    protected override void Advance(float seconds)
    {
        if (!(thread.IsVisible = clump.IsVisible)) return;
        var end = legs[1].ToLocal(clump.Place);
        thread.Lie(new(0, -90), new(0, end.Y / 2), end);
    }
}
