namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Eggs and kebabs are fried beside a rabbit who is still asleep, and laid on a plate that turns out to have a face.</summary>
public sealed class BreakfastGame : Game
{
    readonly Image side;                             // of the plate, as long as it lies on the table

    public BreakfastGame(App app) : base(app, Backgrounds.KitchenPeach, Faces.Rabbit, Pictures.RoundPlate, 720) =>
        (Face, Nap, side) = (new(Dish), new(Guest), new(Dish, Pictures.RoundPlate, 0, -70, 700, order: -1) { LetsPressesThrough = true });

    internal Face Face { get; }
    internal Nap Nap { get; }
    /// <summary>So hot is its music.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Radio, Pictures.RadioGlowing) { Fire = Palette.Orange };
    protected override View PartyView => View.Near;
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, Face.Food, crumb: null, isLoose: true);
    public override string EventName => "Breakfast";
    protected override Panel[] LayTables() => [new Frying(this), new Laying(this)];

    /// <summary>With one long snore it slides towards her nose.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Snore);
        await thing.SlideIn();
    }

    /// <summary>She hasn't noticed.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sniff);

    /// <summary>She breathes it in, and snores it out again.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        await piece.MoveTo(piece.Parent!.ToLocal(Guest.Place), 0.4f * seconds, ease: Ease.In);
        Play(Effects.Snore, 0.6f, speed: 1.5f);
        Guest.Squash(0.08f, 0.4f);
        await piece.JumpTo(place, 90, 0.6f * seconds, turn: 720);
    }

    /// <summary>The plate sits up and yawns, the rabbit wakes, and they say good morning.</summary>
    protected override async Task Finale()
    {
        Guest.SlideTo(x: 560);
        Pipkin.SlideTo(x: -560);
        Play(Effects.Boing);
        side.MoveTo(0, 0, 0.3f);
        Dish.ScaleTo(0.8f, 0.5f, ease: Ease.Back);
        Dish.MoveTo(0, -125, 0.5f);
        await Face.Yawn();
        Face.OpenEyes();
        Speaker.Say(Voices.GoodMorning);
        await Nap.End();
        Alongside(Face.Watch());
    }

    /// <summary>Up it pops, like toast.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.ToasterPop);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 260, 0.6f, turn: 360);
    }

    /// <summary>A round plate without a face is an alarm clock, and only now it rings. Up pops the next toast, with egg, and with jam.</summary>
    protected internal override async Task LastBite()
    {
        var notes = new Particles(Dish, Sprays.Notes, y: 330, order: 3);
        await new Image(Dish, Pictures.Clock, 0, 70, 720) { IsVisible = false, WhenTouched = Ring }.PopUp();
        foreach (var friend in Friends) friend.OpenMouth(1.2f);
        for (var ring = 0; ring < 9; ring++)
        {
            Ring();
            await Dish.Hop(25, 0.15f);
        }
        Play(Effects.ToasterPop);
        var (egg, jam) = (Toast("egg", (Pantry.EggFried, 0, 0, 330)), Toast("jam", (Sauce.Sweet[3].Puddle, 0, 12, 300), (Sweets.Strawberry, 0, 30, 120)));
        foreach (var (side, toast) in new[] { (-1, egg), (1, jam) })
            Alongside(new Image(this, toast, 200 * side, -250, 350, order: 2).JumpTo(new(450 * side, -310), 420, 0.7f, turn: -345 * side));

        void Ring()
        {
            Play(Effects.OvenDing, speed: 1.4f);
            Dish.Wobble(9, 1);
            notes.Burst(4);
        }

        static Collage Toast(string name, params (Picture, float, float, float)[] spread) =>
            new($"mains/toast with {name}", Mains.BreadSliceToasted.Size, [(Mains.BreadSliceToasted, 0, 0, Mains.BreadSliceToasted.Size.X), .. spread]);
    }
}
