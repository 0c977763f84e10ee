namespace Pipkin.Games.Desserts.Cake;

/// <summary>A birthday cake. The frog mustn't see it: it is for him.</summary>
public sealed class CakeGame : Game
{
    public CakeGame(App app) : base(app, Backgrounds.PartyRoom, Faces.Frog, Vessels.PlateWhite, 820)
    {
        Cake = new(Dish, 0, 165);
        Blindfold = new(Guest);
        (Pipkin.Position, Guest.Position) = (new(-770, 150), new(745, 150));      // beside every tray
    }

    /// <summary>What the batter is made in: it looks like one of the presents.</summary>
    internal static Ware HatBox { get; } = Ware.BowlYellow with { Back = Pictures.HatBoxBack, Front = Pictures.HatBoxFront };
    internal IcedCake Cake { get; }
    internal Blindfold Blindfold { get; }
    internal Fruit Fruit { get; set; } = Fruit.All[0];
    protected override Panel[] LayTables() =>
    [
        new Stirring(this), new Baking(this), new Simmering(this), new Spreading(this) { IsFollowedByBreak = false },
        new Decorating(this) { IsFollowedByBreak = false }, new Eating(this) { IsFollowedByBreak = false }, new Payment(this, Faces.Panda, Sweets.CandyLollipop),
    ];

    /// <summary>He has heard something! The band stops, all stand quite still, and Pipkin looks at the ceiling.</summary>
    internal Task Peep(Vector2 place, bool withBothEyes = false) => ListenTo(async () =>
    {
        Pipkin.Stares = new(-200, 900);
        await Blindfold.Lift(place, withBothEyes);
        await After(1.1f);
        await Blindfold.Cover();
        Pipkin.Stares = null;
    });

    /// <summary>And this time he looks until the child has pulled it down again.</summary>
    internal Task Catch(Vector2 place, bool withBothEyes) => ListenTo(async () =>
    {
        await Blindfold.Lift(place, withBothEyes);
        Alongside(Pipkin.PointAt(Guest.Place));
        await OneOf<Thing>([Blindfold, Guest]).Pressed().Saying(Voices.PullIt).ShownAtOnce();
        Alongside(Guest.Squash());
        await Blindfold.Cover();
    });

    /// <summary>He smells it! Whatever the child claps over it, he sees but a party.</summary>
    internal async Task Hide(Thing treat, Item cover)
    {
        Blindfold.Creep();
        Play(Effects.DrumRoll);
        await cover.PopUp();
        await Any(cover.DroppedOn(treat), OneOf([treat, Guest]).Pressed().TakesBack()).Saying(Voices.CloseIt).ShownAtOnce();
        cover.IsOnTop = true;
        await cover.MoveToPlace(treat.ToScene(0, -treat.Extent.Y) + new Vector2(0, cover.Extent.Y), 0.2f, ease: Ease.In);
        Play(Effects.Drum);
        Alongside(cover.Squash(0.2f));
        await Peep(treat.Place, withBothEyes: true);
        await cover.Leave();
    }

    /// <summary>It tiptoes past him, and he pricks up his ears.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 6, height: 34, each: _ => Play(Effects.Tick));
        Alongside(Guest.Wobble(4, 0.5f));
    }

    protected override Task Finale()
    {
        Stored.Set("LevelUnlock", Stored.Get("LevelUnlock", 0, 0, int.MaxValue - 1) + 1);
        return Task.CompletedTask;
    }
}
