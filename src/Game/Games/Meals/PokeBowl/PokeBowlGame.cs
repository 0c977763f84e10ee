namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Rice in a bowl at the beach, and a penguin who has never seen chopsticks.</summary>
public sealed class PokeBowlGame : Game
{
    readonly Sun sun;
    int dives;

    public PokeBowlGame(App app) : base(app, Backgrounds.VolcanoBeach, Faces.Penguin, Vessels.Tray, 1000)
    {
        sun = new(this);
        _ = new Onlooker(Wall!, Pictures.Crab, 250, 0, 125, Effects.Castanet);
    }

    /// <summary>At the beach half a coconut is a pot.</summary>
    internal static readonly Ware Coconut = Ware.Pot with { Back = Pictures.CoconutBack, Front = Pictures.CoconutFront };
    internal static readonly Picture[] Toppings =
    [
        Vegetables.AvocadoChopped, Mains.ShrimpCooked, Vegetables.CucumberSlice, Vegetables.CornKernels, Pantry.EggBoiledHalf, Vegetables.CarrotSticks, Vegetables.Peas,
        Sweets.MangoChopped.Recoloured(Palette.Orange, Palette.Butter),
    ];
    public override string EventName => "Poke Bowl";
    /// <summary>Nobody needs gas where there is a volcano, and the sun lights it.</summary>
    protected internal override Hearth Hearth =>
        new(Pictures.Volcano, Pictures.VolcanoGlowing) { Knob = Pictures.Hole, On = 0, Fire = Palette.Butter, Lit = sun.Lights, PutOut = _ => sun.Rises() };
    /// <summary>What the chopsticks look like.</summary>
    internal Picture Stick { get; set; } = Pictures.Stick;
    protected internal override bool IsFedByHand => true;
    protected override Panel[] LayTables() => [new Rice(this), new Laying(this)];

    /// <summary>The penguin took it for a hat. Oh, that is needed?</summary>
    protected override async Task Bring(Thing thing)
    {
        await Until(() => !Guest.IsJumping);
        await thing.JumpOut(Guest.ToScene(0, 210), height: 90);
        Play(Effects.DropSoft);
    }

    /// <summary>He misses it.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Pop);
        Guest.Glance(new(480, 700));
    }

    /// <summary>The tide is in, and the tray is a raft. He comes with two oars: he is twice as fast.</summary>
    protected override async Task Finale()
    {
        Alongside(new Sea(this, near: -395, far: -70) { Swimmers = Friends }.Rise());
        await new Rower(Guest, Stick, 26, Guest.Left, Guest.Right).Come();
    }

    /// <summary>From the board it dives head first into the rice. The penguin shows that he can do that, too.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float half = 0.3f;
        var (turn, fall) = (piece.Turn, MathF.Max(330, (piece.Position.Y - place.Y) * 0.8f));
        Play(Effects.Boing, volume: 0.6f, speed: 1 + 0.1f * (++dives % 5));
        await piece.JumpTo(place + new Vector2(0, fall), 60, half, turn: turn + 180);
        await piece.MoveTo(place, half, ease: Ease.In);
        piece.Turn = turn;
        Play(Effects.Splash, volume: 0.5f);
        if (dives % 3 == 0) Alongside(Flop());
    }

    async Task Flop()
    {
        await Guest.Hop(330, 0.7f);
        Play(Effects.Splash);
        Celebration.Burst(Guest.Place, 12);
        await Guest.SquashDown(0.35f, 0.5f);
    }

    protected internal override int AtOnce => 2;
    /// <summary>So that is what they lay on the tray for.</summary>
    protected internal override Task FirstBite() => Chopsticks.FadeTo(0, 0.2f).Yields();
    /// <summary>It drifts to whoever is hungry, and the chopsticks come from the side, so that all eyes are seen.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        if (friend.Parent == this && Guest.Parent == this) Dish.SlideTo(0.15f * friend.Place.X, 0.8f);
        Dish.Wobble(4, 0.8f);
        var side = friend == Pipkin ? -1 : 1;
        var sticks = new Image(mouthful, Chopsticks.Picture, 95 * side, -16, 90, order: 1) { Turn = -100 * side, LetsPressesThrough = true };
        mouthful.IsOnTop = true;
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 0, 0.6f, turn: 0);
        mouthful.IsOnTop = false;
        sticks.Remove();
    }

    /// <summary>The child's bowl.</summary>
    internal Vessel Bowl { get; set; } = null!;
    internal Image Chopsticks { private get; set; } = null!;

    /// <summary>He has two oars, and here is a boat. He stays on board, among the shrimps, and rows on whenever it is touched.</summary>
    protected internal override async Task LastBite()
    {
        var home = Bowl.Position;
        await Guest.JumpTo(Bowl.ToScene(Bowl.Middle + new Vector2(0, 150)), 120, 0.5f);
        Guest.PutOn(Bowl.Inside);
        Play(Effects.Splash);
        Image[] oars = [.. new[] { -1, 1 }.Select(side => new Image(Bowl, Stick, 225 * side, Bowl.Middle.Y, 42, order: 5))];
        foreach (var arm in (Arm[])[Guest.Left, Guest.Right]) Alongside(arm.Raise(arm.Side * 150, 0, 0.2f));
        var strokes = 0;
        foreach (var way in (float[])[95, 190, 95, 0])
        {
            Row();
            await Bowl.SlideTo(home.X + way, 0.35f);
        }
        Bowl.WhenTouched = Row;
        // Some of it is round his belly still.
        var belly = Bowl.Middle - new Vector2(170, 25);
        Alongside(InARow(Toppings[..5], 0.1f, good =>
            new Image(Bowl.Inside, good, belly.X + 85 * Array.IndexOf(Toppings, good), belly.Y, good.WidthIn(120), order: 20) { LetsPressesThrough = true }.PopUp()));
        Dish.SlideTo(170, 0.8f);                     // nobody is behind it
        await InARow([-315f, 315, -195, 195], 0.15f, x =>
        {
            Play(Effects.Splash, speed: 1.4f);
            return new Image(Dish, Mains.ShrimpCooked, x, MathF.Abs(x) / 2 - 190, 165, order: 6).PopUp();
        });

        void Row()
        {
            foreach (var oar in oars) oar.TurnTo(MathF.Sign(oar.Position.X) * (strokes % 2 == 0 ? 70 : 30), 0.3f);
            Play(Effects.Splash, speed: 1 + 0.1f * (strokes++ % 4));
            Bowl.Wobble(8, 0.4f);
        }
    }
}
