namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>
/// A tin elephant with an appetite: it gulps through its hat, flaps its ears, and trumpets stars, each time in a deeper voice. The mince comes out below. Full as it is, it flies
/// until somebody turns it off.
/// </summary>
sealed class Grinder : Machine
{
    static readonly Vector2 hat = new(0, 512), spout = new(-255, -300);     // what the meat goes into, and what the mince comes out of
    readonly TinElephant elephant;
    readonly Image key;
    readonly PushButton button;
    readonly Vessel bowl;
    readonly Content mince;
    int swallowed, ground;                           // pieces
    float flap, lift;                                // how quick its ears are, and how high it is
    (Thing Thing, Vector2 Seat)? rider;              // once it flies

    public Grinder(Panel panel, float x, float y, Vessel bowl, Content mince) : base(panel, x, y, Loops.Machine, order: 2)
    {
        (this.bowl, this.mince) = (bowl, mince);
        _ = new Image(this, Pictures.LionStand, 0, -325, 560, order: -4);
        _ = new Image(this, Pictures.MinceSpout, spout.X, spout.Y, 200, order: -3);
        elephant = new(this);
        key = new(elephant, Pictures.WindUpKey, 330, 170, 190, order: -2);
        Switch = button = new(this, 0, 190, 96);
    }

    public override Vector2 Extent => new(260, 420);

    /// <summary>One gulp, and out it comes, when all that it swallowed before is out.</summary>
    public async Task Grind(Item meat)
    {
        await Gulp(meat);
        var before = swallowed++;
        await Until(() => ground == before);
        flap = 1;
        elephant.Trunk.Grow(0.12f, 0.35f);
        await elephant.Head.Squash(0.08f, 0.25f);
        Play(Effects.NoseTrumpet, speed: 1.5f - 0.17f * before);
        var ball = new Image(this, Mains.Meatball, width: 170, order: 4) { Position = spout - new Vector2(40, 0), Scale = new(0.3f), LetsPressesThrough = true };
        ((Game)Scene).Celebration.Burst(elephant.Trunk.ToScene(-260, -305), 14);
        ball.ScaleTo(1, 0.15f);
        await ball.JumpTo(ToLocal(bowl.ToScene(bowl.Middle)), 50 + 25 * before, 0.3f).AndGone();
        Play(Effects.ButterPlop, speed: 0.8f + 0.08f * before);
        bowl.Squash(0.06f, 0.3f);
        ground++;
        Alongside(mince.Rise(0.25f, 0.2f + 0.16f * ground));
        foreach (var ear in elephant.Ears) ear.ScaleTo(new Vector2(MathF.Sign(ear.Scale.X) * (1 + 0.03f * ground), 1 + 0.08f * ground), 0.4f, ease: Ease.Back);
    }

    /// <summary>With such ears it takes off, and whoever rides on it, too.</summary>
    public void Fly(Thing rider)
    {
        this.rider = (rider, rider.Rest);
        Play(Effects.Whee);
    }

    /// <summary>Thump!</summary>
    async Task Land()
    {
        await After(0.25f);
        Play(Effects.DropPlate, speed: 0.7f);
        elephant.Head.Squash(0.2f, 0.6f);
        ((Game)Scene).Celebration.Burst(ToScene(0, -200), 30);
        foreach (var ear in elephant.Ears) ear.Squash(0.15f, 0.6f);
    }

    async Task Gulp(Item meat)
    {
        meat.PutOn(this);
        meat.Order = 3;
        await meat.JumpTo(hat + new Vector2(0, 60), 60, 0.3f);
        Play(Effects.Gulp);
        meat.MoveTo(hat, 0.15f, ease: Ease.In);
        await meat.ScaleTo(new Vector2(0.7f, 0), 0.15f, ease: Ease.In);
        meat.IsVisible = false;
    }

    /// <summary>Its key goes round, its ears fan the air, and quicker with something in its stomach.</summary>
    protected override void Advance(float seconds)
    {
        const float high = 85;
        var now = Scene.Clock.Now;
        var isFlying = rider is not null && IsOn;
        flap = isFlying ? 1 : MathF.Max(0, flap - 1.2f * seconds);
        lift = float.Lerp(lift, isFlying ? high + 16 * MathF.Sin(6 * now) : 0, Ease.Follow((isFlying ? 5 : 14) * seconds));
        (elephant.Position, button.Position) = (new(0, lift), new(0, 190 + lift));
        if (rider is var (friend, seat) && friend.Parent == this) friend.Position = seat + new Vector2(0, lift);
        foreach (var ear in elephant.Ears) ear.Turn = (IsOn ? 5 : 1.5f) * MathF.Sin(5 * now) + 22 * flap * MathF.Sin(22 * now);
        elephant.Trunk.Turn = -38 + 3 * MathF.Sin(2.2f * now);
        if (IsOn) key.Scale = new(1, MathF.Cos((ground < swallowed ? 14 : 6) * now));
    }

    protected override Task Show(bool isOn)
    {
        if (!isOn && rider is not null) Alongside(Land());
        return button.Show(isOn);
    }
}
