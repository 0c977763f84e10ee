namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Spaghetti are wool, and nobody knows more about that than a sheep.</summary>
public sealed class SpaghettiGame : Game
{
    static readonly Picture[] woollens = [Pictures.SpaghettiSheep, Pictures.SpaghettiJumper, Pictures.SpaghettiHat];
    int jumps;                                       // of what goes onto the noodles

    public SpaghettiGame(App app) : base(app, Backgrounds.WoolHills, Faces.Sheep, Vessels.PlateGreen, 780)
    {
        _ = new Onlooker(Wall!, Pictures.Sheep, 120, 55, 170, Effects.NoseTrumpet);
        Noodles = new(Dish, Mains.SpaghettiCooked, 0, 95, 560, order: 2) { HasShadow = false };
        Scarf = new(this);
        Whiskers = new(this);
    }

    public Food Noodles { get; }
    internal Scarf Scarf { get; }
    internal Whiskers Whiskers { get; }
    /// <summary>Three balls of wool. The one in the middle spins as long as a finger stays on it, until it is hot, and is rolled back to put it out.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.WoollenStove, Pictures.WoollenStoveGlowing)
    {
        Knob = Pictures.WoolBall, Seat = (0, -93, 264), On = 0,
        Lit = static wool => wool.Switch.HeldFor(0.6f, filling: part => wool.Switch.Turn = -1080 * part * part % 360, doing: wool.Heard(Effects.Whee), round: new(1)),
        PutOut = static wool => wool.Switch.RubbedOn(wool.Switch, 180, part => wool.Switch.Turn = 360 * part % 360, wool.Heard(Effects.Twang)).ShownAtOnce(),
    };
    protected internal override Picture? Herald => Pictures.Sheep;
    /// <summary>He has knitted all of it, and the needles are still in.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Butter, Palette.Red);
    public override string EventName => "Spaghetti";
    protected override string EndEvent => "N Spaghetti Mode Ende";      // the log has always called it so
    protected override Panel[] LayTables() => [new Dough(this), new Rolling(this), new Boiling(this), new Knitting(this)];

    /// <summary>It rolls in like a ball of wool, and the sheep's head goes round with it.</summary>
    protected override async Task Bring(Thing thing)
    {
        Guest.Glance(thing.Place);
        await thing.RollIn();
        Play(Effects.DropSoft);
    }

    /// <summary>What falls out of her wool bounces off her nose. After every other time somebody can't wait, and sucks in some noodles from under it.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        await piece.MoveToPlace(Guest.ToScene(0, -10), 0.4f * seconds, ease: Ease.In);
        Play(Effects.Boing);
        Guest.Squash(0.06f, 0.2f);
        await piece.JumpTo(place, 160, 0.6f * seconds, turn: 360);
        piece.Turn = 0;
        if (++jumps % 2 == 0) await LongNoodle.Slurp(Friends[jumps / 2 % 2], Noodles, Palette.Butter, 1);
    }

    /// <summary>Whatever is wool belongs in a ball.</summary>
    protected override Task Finale()
    {
        Alongside(Whiskers.Slurp());
        return ((Tumbler)Treat!).WindUp();
    }

    protected override Tasting Taste(Thing treat) => new Rocking(this, (Tumbler)treat);

    /// <summary>
    /// The scarf is a noodle, too: two sides of it are sucked in, until two noses bump. They make room at once for whoever comes next.
    /// </summary>
    protected internal override async Task LastBite()
    {
        const float seconds = 0.7f, near = 165, far = 735;
        await Until(() => !Children.OfType<LongNoodle>().Any());
        await ((Tumbler)Treat!).SetFree();
        Play(Effects.Slurp);
        Scarf.IsSuckedIn();
        await Slide(near);
        Scarf.IsVisible = false;
        Play(Effects.Kiss);
        var heart = new Image(this, Interface.Heart, 0, 400, 170, Layers.Friends - 1) { LetsPressesThrough = true, IsVisible = false };
        Alongside(heart.PopUp());
        heart.FadeTo(0, 0.6f, delay: 0.5f);
        await After(0.4f);
        Play(Effects.Boing);
        await Slide(far);
        foreach (var friend in Friends) friend.Cheer(3);

        async Task Slide(float x)
        {
            foreach (var friend in Friends)
            {
                friend.OpenMouth(seconds);
                friend.TurnTo(x == near ? MathF.Sign(friend.Position.X) * 14 : 0, seconds);
                friend.SlideTo(MathF.Sign(friend.Position.X) * x, seconds, ease: Ease.In);
            }
            await After(seconds);
        }
    }

    /// <summary>It laughs to the end, and comes down with what is left of its wool.</summary>
    protected internal override Picture[] Ornaments => [Pictures.PastaSheepHead];

    /// <summary>Wool comes from sheep, and becomes jumpers, and at last Pipkin has a new hat. A lamb is in it, and is found when enough of it is eaten.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var woollen = Serve(woollens.InTurn(time), 0, -118, 1190, Layers.Controls - 4);
        if (time % woollens.Length == 0) _ = new Image(woollen, Pictures.PastaSheepHead, -350, 195, 465, order: 1);
        _ = new Onlooker(woollen, Pictures.Sheep, 20, -75, 380, Effects.NoseTrumpet) { Order = -1 };
        _ = new Particles(woollen, Sprays.Steam, y: 240) { Flows = true };
        Play(Effects.NoseTrumpet);
        return woollen;
    }

    /// <summary>A last thread of wool holds on, and snaps.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Twang);
}
