namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Eggs and kebabs are fried beside a rabbit who is still asleep, and laid on a plate that turns out to have a face.</summary>
public sealed class BreakfastGame : Game
{
    Clockwork? clockwork;

    public BreakfastGame(App app) : base(app, Backgrounds.KitchenPeach, Faces.Rabbit, Pictures.RoundPlate, 720) => (Face, Nap) = (new(Dish), new(Guest));

    internal Face Face { get; }
    internal Nap Nap { get; }
    /// <summary>So hot is its music.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Radio, Pictures.RadioGlowing) { Fire = Palette.Orange };
    protected override View PartyView => View.Closer;
    protected override Tasting Taste(Thing treat) => clockwork = new Clockwork(treat, Face.Food);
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

    /// <summary>The plate yawns, the rabbit wakes, and they say good morning.</summary>
    protected override async Task Finale()
    {
        Guest.SlideTo(x: 560);
        Pipkin.SlideTo(x: -560);
        Play(Effects.Boing);
        Dish.ScaleTo(0.8f, 0.5f, ease: Ease.Back);
        Dish.MoveTo(0, -125, 0.5f);
        Alongside(Garnish());
        await Face.Yawn();
        Face.OpenEyes();
        Speaker.Say(Voices.GoodMorning);
        await Nap.End();
        Alongside(Face.Watch());
    }

    /// <summary>Round the rim lies fruit, and nobody wonders yet why there are twelve.</summary>
    Task Garnish()
    {
        const int hours = 12;
        const float round = 302;
        Picture[] fruit = [Sweets.Strawberry, Sweets.BananaSlice, Sweets.KiwiSlice];
        return InARow(Enumerable.Range(0, hours), 0.04f, hour =>
        {
            var (sine, cosine) = MathF.SinCos(hour * MathF.Tau / hours);
            return new Image(Dish, fruit[hour % 3], round * sine, round * cosine, hour % 3 == 0 ? 104 : 84).PopUp();
        });
    }

    /// <summary>Up it pops, like toast.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.ToasterPop);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 260, 0.6f, turn: 360);
    }

    /// <summary>A round plate without a face is an alarm clock, and only now it rings: with spoons for hands, toasts for bells, and kebabs for feet.</summary>
    protected internal override async Task LastBite()
    {
        var notes = new Particles(Dish, Sprays.Notes, y: 330, order: 9);
        var hours = Clockwork.Spoon(Dish, 255);
        hours.Turn = 58;
        clockwork!.Hand.TurnTo(-58, 0.3f);
        Thing[] clock = [new Image(Dish, Pantry.EggFried, 0, 0, 340, order: 10), hours,
            new Image(Dish, Pictures.KebabFriedLeft, -215, -315, 210, order: -1) { Turn = 30 }, new Image(Dish, Pictures.KebabFried, 215, -315, 210, order: -1) { Turn = -30 }];
        Image[] bells = [new(Dish, Toast("egg", (Pantry.EggFried, 0, 0, 330)), -250, 350, 330, order: -1) { Turn = 24 },
            new(Dish, Toast("jam", (Sauce.Sweet[3].Puddle, 0, 12, 300), (Sweets.Strawberry, 0, 30, 120)), 250, 350, 330, order: -1) { Turn = -24 }];
        Play(Effects.ToasterPop);
        await InARow([.. clock, .. bells], 0.04f, static part => part.PopUp());
        foreach (var part in clock.Concat(bells)) part.WhenTouched = Ring;
        foreach (var friend in Friends) friend.OpenMouth(1.2f);
        for (var ring = 0; ring < 9; ring++)
        {
            Ring();
            await Dish.Hop(25, 0.15f);
        }

        void Ring()
        {
            Play(Effects.OvenDing, speed: 1.4f);
            foreach (var bell in bells) bell.Wobble(14);
            notes.Burst(4);
        }

        static Collage Toast(string name, params (Picture, float, float, float)[] spread) =>
            new($"mains/toast with {name}", Mains.BreadSliceToasted.Size, [(Mains.BreadSliceToasted, 0, 0, Mains.BreadSliceToasted.Size.X), .. spread]);
    }
}
