namespace Pipkin.Games.Desserts.Churros;

/// <summary>Churros at the fair, and a cow who hears castanets in everything that clacks.</summary>
public sealed class ChurrosGame : Game
{
    public ChurrosGame(App app) : base(app, Backgrounds.FairAtNight, Faces.Cow, Vessels.PlatterTeal, 900)
    {
        Dancer = new(this);
        _ = new Onlooker(Wall!, Pictures.Moon, -205, 330, 130, Effects.Yawn);
        Hearth = new(Pictures.Stage, Pictures.StageLit)
        {
            Fire = Palette.Orange,
            Lit = stove => stove.PressedFor(() => Stamp(stove)).ShownAtOnce(),
        };
        _ = new Image(Dish, Pictures.ChocolateCup, 0, 128, 200, order: 1);
        _ = new Image(Dish, Pictures.ChocolateDip, 0, 128, 200, order: 2);
    }

    /// <summary>In which order what can be eaten lies on the dish: below it are only spilt sugar and the cup to dip into.</summary>
    internal const int Crust = 3;
    /// <summary>Where the churros lie there, the last one before the others.</summary>
    internal static Vector2[] Places { get; } = [new(-232, 45), new(232, 45), new(0, -45)];
    internal Dancer Dancer { get; }
    /// <summary>A dancer's stage: stamp on it, and it burns.</summary>
    protected internal override Hearth Hearth { get; }
    /// <summary>The shape that the child has chosen.</summary>
    internal ChurroShape Shape { get; set; } = ChurroShape.All[0];
    /// <summary>As they lie on the dish.</summary>
    internal Food[] Churros { get; set; } = [];
    Ride? ride;
    int bounced;

    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Berry);
    protected internal override Picture? Herald => Pictures.LittleBull;
    protected override Picture Joy => Pictures.Blossom;
    public override string EventName => "Churros";
    protected override Tasting Taste(Thing treat) => new Ride.Snack(ride!);
    protected override Picture PartyPlace => Pictures.AboveTheFair;
    protected override Panel[] LayTables() =>
        [new Choosing(this) { IsFollowedByBreak = false }, new Dough(this) { IsFollowedByBreak = false }, new Squeezing(this), new Frying(this), new Topping(this)];

    protected override void Opened()
    {
        base.Opened();
        foreach (var shape in ChurroShape.All) Stored.Set(shape.Key, 0);
    }

    /// <summary>Heel, heel, heel: it stamps in like a dancer, and somebody's shoulders twitch.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(height: 70, each: _ => Dancer.Clack());
        thing.Wobble(5, 0.5f);
    }

    /// <summary>Off the target, onto somebody's head, and from there to its place.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        await Gallery.Hit(piece);
        var friend = ++bounced % 2 == 0 ? Guest : Pipkin;
        await piece.JumpTo(piece.Parent!.ToLocal(friend.ToScene(0, 0.8f * friend.Extent.Y)), 60, 0.28f, turn: 180);
        Play(Effects.Boing, speed: 0.8f + 0.05f * (bounced % 12));
        friend.Squash(0.14f, 0.3f);
        await piece.JumpTo(place, 120, 0.32f, turn: 360);
    }

    protected override void Taken(Thing thing) => Dancer.Clack();

    /// <summary>Heels! With each touch everybody comes down on the boards.</summary>
    Thing Stamp(Thing stage)
    {
        Play(Effects.KnockOnce, speed: 0.7f);
        stage.Squash(0.08f, 0.2f);
        Pipkin.Hop(50, 0.25f);
        Dancer.Clack();
        return stage;
    }

    /// <summary>Each mouthful is dipped into the chocolate if there is some, and turns like a dancer.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        if (ride is null) await Dip(mouthful, Dish, new(0, 210), 60);          // between the cup and what is in it
        else if (ride.IsAfloat) await Dip(mouthful, ride, new(0.66f * friend.Place.X, -260), 110);
        mouthful.PutOn(friend);
        Dancer.Clack();
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 150, 0.6f, turn: 720);
        Play(Effects.Castanet);
    }

    async Task Dip(Thing mouthful, Thing into, Vector2 above, float deep)
    {
        mouthful.PutOn(into);
        await mouthful.JumpTo(above, 60, 0.3f);
        await mouthful.MoveTo(above - new Vector2(0, deep), 0.12f, ease: Ease.In);
        Play(Effects.ButterPlop);
        _ = new Image(mouthful, Pictures.ChocolateDip, 0, -20, 170) { Turn = 180 };
        await mouthful.MoveTo(above, 0.15f);
    }

    /// <summary>Right into the face. It runs down, and tastes good.</summary>
    internal async Task Splash(Character friend, Palette colour, float width)
    {
        var splat = new Image(friend, Pictures.Splat.Recoloured(Palette.Red, colour), 0, 12, width, order: 9) { Scale = Vector2.Zero, LetsPressesThrough = true };
        try
        {
            Play(Effects.Splash);
            friend.Squash(0.2f);
            await splat.ScaleTo(1, 0.2f, ease: Ease.Back);
            await After(0.6f);
            splat.ScaleTo(new Vector2(0.6f, 1.2f), 0.6f);
            splat.FadeTo(0, 0.6f, ease: Ease.In);
            await splat.MoveTo(0, -130, 0.6f, ease: Ease.In);
        }
        finally { splat.Remove(); }                  // the child may be at the next table by then
        friend.Cheer();
    }

    /// <summary>The dish is empty. But at a fair there is always more: the big wheel brings it.</summary>
    internal void CallRide() => Treat = ride = new(this, Shape, [.. Churros.OrderBy(static churro => churro.Place.X)]);

    /// <summary>They have eaten what they ride on, and look down. Olé!</summary>
    protected internal override async Task LastBite()
    {
        foreach (var friend in Friends) friend.OpenMouth(1);
        await After(0.5f);
        await ride!.Fall();
        foreach (var friend in Friends) Alongside(Splash(friend, Palette.Chocolate, 300));
        await After(0.5f);
    }

    /// <summary>A bridge rises from the chocolate, and after that the big wheel, with cream in all its cars.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        ride!.Spout(0);
        return time % 2 == 0 ? Serve(Pictures.Bridge, 0, 30, 1060) : Serve(Pictures.Wheel, 0, 70, 900);
    }

    /// <summary>With each mouthful chocolate springs up higher.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful) => ride!.Spout(mouthful / 9f);

    protected override async Task Finale()
    {
        await Task.WhenAll(Friends.Select(ride!.TakeOn));
        await Dancer.ThrowRoseTo(Pipkin);
    }
}
