namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Six painted cups are a goods train. Into the oven tunnel it goes, and out come muffins.</summary>
public sealed class MuffinCupcakeGame : Game
{
    /// <summary>Riveted, as all is on this railway.</summary>
    internal static Ware Tender { get; } = Ware.Bowl(Palette.Leaf, Pictures.TenderFront);
    const float High = 186;
    readonly Image cap, muffin, disc;
    int jolts;

    public MuffinCupcakeGame(App app) : base(app, Backgrounds.ToyStation, Faces.Crocodile, Pictures.Buffer, 640)
    {
        Train = new(this);
        Train.WhenTouched = () => { if (Train.Parent == this) Train.Rattle(); };
        muffin = new(Guest, Sweets.MuffinPlain, 0, High - 10, 104, order: 2) { IsVisible = false, LetsPressesThrough = true };
        disc = new(Pipkin.Left.Paw, Pictures.SignalDisc, 0, 95, 110, order: -1) { Turn = 180, IsVisible = false, LetsPressesThrough = true };
        cap = new(Guest, Pictures.Cap, 0, High, 219, order: 3) { LetsPressesThrough = true };
    }

    internal Train Train { get; }
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Iron);
    protected internal override Picture? Herald => Pictures.Snail;
    protected override Picture Joy => Sweets.Cherry;
    public override string EventName => "CupCake";
    protected override Tasting Taste(Thing treat) => new Catching((Oncoming)treat);
    protected override Panel[] LayTables() => [new Stirring(this), new Loading(this), new Tunnelling(this) { IsFollowedByBreak = false }, new Decorating(this)];

    /// <summary>A single wagon brings it and bumps against the bowl. The inspector nods, and his cap slips over both eyes.</summary>
    protected override async Task Bring(Thing thing)
    {
        if (thing == Dish)
        {
            await thing.SlideIn();
            return;
        }
        await thing.RideIn(Pictures.Wagon, width: 260);
        Play(Effects.GlassRing);
        Alongside(SlipCap());
        Alongside(Punch(thing.Place));
        Alongside(WaveThrough());
    }

    /// <summary>The line is clear, says the stationmaster, whatever comes.</summary>
    internal async Task WaveThrough()
    {
        if (Pipkin.Parent != this || !Pipkin.Left.IsResting) return;
        disc.IsVisible = true;
        await Pipkin.Left.Raise(-175, -20);
        await After(0.7f);
        await Pipkin.Left.DrawBack();
        disc.IsVisible = false;
    }

    /// <summary>Tickets, please! He has the teeth for it.</summary>
    internal async Task Punch(Vector2 passenger)
    {
        var ticket = new Image(this, Pictures.Ticket, passenger.X, passenger.Y, 150, Layers.Controls - 2) { Scale = new(0.3f), LetsPressesThrough = true };
        ticket.ScaleTo(1, 0.4f);
        Guest.OpenMouth(0.5f);
        await ticket.JumpTo(Guest.Mouth, 180, 0.45f, turn: 360);
        Play(Effects.TileFlip);
        Guest.Squash(0.12f);
        ticket.Picture = Pictures.TicketPunched;
        ticket.FadeTo(0, 0.3f, delay: 0.5f);
        await ticket.JumpTo(ticket.Position + new Vector2(-190, -330), 200, 0.8f, turn: 720).AndGone();
    }

    /// <summary>The springs of the wagon.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    internal async Task SlipCap()
    {
        Slip(94, new(1.22f, 1.45f));
        await After(0.9f);
        Slip(High, Vector2.One);
    }

    /// <summary>Under his own cap travels a muffin without a ticket. At each jolt it is seen a little better, until he pulls the cap down and looks the other way.</summary>
    internal async Task Stowaway()
    {
        var jolt = ++jolts;
        muffin.IsVisible = true;
        Slip(High + 25 * Math.Min(jolt + 1, 4), Vector2.One);
        await After(0.8f);
        if (jolt != jolts) return;
        Guest.Glance(Guest.ToScene(900, 200), 1.5f);
        await Guest.Left.Raise(-90, 110);
        Slip(High, Vector2.One);
        Play(Effects.Squeak);
        await After(0.4f);
        await Guest.Left.DrawBack();
    }

    /// <summary>Now he may: off with the cap, and in with the muffin.</summary>
    protected internal override async Task FirstBite()
    {
        jolts++;
        Slip(High + 130, Vector2.One);
        await After(0.6f);
        await Guest.Swallow(muffin);
        Slip(High, Vector2.One);
    }

    /// <summary>With a whistle, right into it.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Whistle, volume: 0.4f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 60, 0.3f);
    }

    /// <summary>There they sit already. What still lands on the muffin is on those that fly ahead, too.</summary>
    protected override async Task Finale()
    {
        const float whole = 1040;                    // wide and high enough for all of it
        var line = (Oncoming)Treat!;
        line.GoOut();
        await After(0.7f);
        line.Send(Dish.Portrait(whole, Dish.Children.SelectMany(static part => part.AllVisible()).Where(static part => part is Image { IsJumping: false, Opacity: 1 })));
    }

    /// <summary>All gone? There is more of it ahead.</summary>
    protected internal override Task LastBite() => ((Oncoming)Treat!).EatThrough();

    protected internal override Thing ServeAfters(int time) => ((Oncoming)Treat!).Serve(time);

    /// <summary>One drop too many falls onto his cap. It is warm under there, and so there will be a seventh muffin.</summary>
    internal async Task Overflow()
    {
        var drop = new Image(this, Pictures.Dollop, -200, 620, 190, Layers.Controls - 2) { LetsPressesThrough = true };
        await drop.JumpTo(Guest.ToScene(0, High + 60), 0, 0.4f);
        Play(Effects.ButterPlop);
        Guest.Squash(0.2f);
        Alongside(drop.ScaleTo(new Vector2(1.3f, 0.1f), 0.15f).AndGone());
        await Stowaway();
    }

    void Slip(float y, Vector2 size)
    {
        cap.MoveTo(0, y, 0.25f, ease: Ease.Back);
        cap.ScaleTo(size, 0.25f, ease: Ease.Back);
    }
}
