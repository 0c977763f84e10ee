namespace Pipkin.Games.Desserts.Donut;

/// <summary>
/// A pool of hot oil, seen from the side. Donuts leap into it from a springboard, each in its own way, and with a larger wave. Pushed under and let go, they shoot out like any
/// rubber ring, and come down on a peg.
/// </summary>
sealed class Frying : Panel<DonutGame>
{
    const float Surface = -110, Middle = -260;       // of the oil, and of all the pool
    static readonly float[] lanes = [-70, -350, -630];
    // Feet first, a belly flop, and a bomb from out of sight: how high, how long, and in what shape.
    static readonly (float High, float Seconds, Vector2 Shape)[] leaps = [(110, 0.3f, Vector2.One), (260, 0.4f, new(1.4f, 0.5f)), (480, 0.5f, new(0.65f, 0.75f))];
    static readonly Ware hole = new(Pictures.PoolBack, Pictures.PoolFront, Pictures.PoolOil) { Surface = (-0.1875f, 0.078f, 0.51f), Bottom = 0.083f, Narrow = 1 };
    readonly Vessel pool;
    readonly Furnace fire;
    readonly Portion oil;
    readonly Item board;
    readonly Diver[] donuts;
    readonly Peg peg;
    readonly Image gleam;                            // of the oil before what is in it
    readonly Simmer simmer;
    readonly Particles drops;
    int dives, shots;

    public Frying(DonutGame game) : base(game)
    {
        pool = new(this, hole, 0, Middle, 1920) { HasShadow = false, IsLoose = false, IsFixed = true };
        fire = new(this, Middle) { Meanwhile = () => InARow(donuts!, 0.6f, static donut => donut.Duck()) };
        oil = new(this, Ingredient.Oil with { Colour = Palette.Honey }, pool, 430, -260);
        board = new(this, Pictures.Springboard, -660, 17, 580, order: 3) { HasShadow = false, IsLoose = false };
        donuts = [.. new[] { 190, 0, -190 }.Select(x => new Diver(board, x, 145, 190))];
        peg = new(this, 190, -95);
        gleam = new(pool.Inside, Pictures.PoolOil.Recoloured(Palette.Sky, Palette.Honey), width: 1920, order: 200) { Opacity = 0, LetsPressesThrough = true };
        simmer = new(pool, Loops.Sizzle, FryingPan.Fat with { Width = (14, 34), Speed = (20, 60), Area = new(450, 10), Rate = 40 });
        drops = new(this, Sprays.Spatter(Interface.OilDrop) with { Width = (60, 30), Speed = (400, 900), Area = new(110, 10) }, order: 8);
        ComeLater(oil, board, peg);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 770);
        Game.Settle(x: 460);
        foreach (var donut in donuts) (donut.Picture, donut.Looks) = (Game.Donut.Shape.Raw, [Game.Donut.Shape.Golden]);
        Alongside(board.PopUp());
        await oil.Enter();
        await fire.HeatsUp(oil);
        gleam.FadeTo(0.45f);
        simmer.IsOn = true;
        await Each(donuts, left => OneOf(left).DroppedOn(pool).Saying(Voices.FryIt), Dive);
        using (Allow(OneOf(donuts).Pressed().TakesBack(), static donut => donut.Duck())) await fire.Work(donuts);
        var cooling = PutOut();                      // who takes out a donut first puts it out later
        Alongside(peg.PopUp());
        var caught = Task.CompletedTask;
        await Each(donuts, left => OneOf(left).Flung(new(0, -170)).OrPressed(OneOf(left)).Saying(Voices.TakeItOut),
            donut => caught = Shoot(donut, after: caught));
        await cooling;
        await Next(peg);
    }

    async Task Dive(Diver donut)
    {
        var (high, seconds, shape) = leaps[dives];
        var (lane, wild) = (lanes[dives], ++dives);
        donut.PutOn(this);
        donut.Order = 7;
        Play(Effects.Boing, speed: 1.3f - 0.15f * wild);
        board.Wobble(2 * wild, 0.7f);
        foreach (var waiting in board.Children.OfType<Diver>()) waiting.Hop(40 * wild);
        donut.ScaleTo(1.45f * shape, seconds);
        await donut.JumpTo(new(lane, Surface), high, seconds, turn: -360 * wild);
        donut.ScaleTo(1.45f, 0.3f, ease: Ease.Back);
        foreach (var other in pool.Inside.Children.OfType<Diver>()) other.Bob(260 * wild);
        donut.PutOn(pool.Inside);
        donut.Order = 100 + wild;
        donut.Float(pool.Inside.ToLocal(new(lane, Surface)), speed: 700 * wild);
        Splash(lane, 8 * wild * wild);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(15 * wild * wild);
    }

    void Splash(float x, int count)
    {
        Play(Effects.Splash);
        drops.Burst(count, new(x, Surface));
    }

    async Task PutOut()
    {
        await fire.TurnedOff();
        simmer.IsOn = false;
    }

    /// <summary>The last one is out of sight for a moment.</summary>
    async Task Shoot(Diver donut, Task after)
    {
        var high = 220 + 180 * ++shots;
        donut.GetOut();
        donut.PutOn(this);
        donut.Order = 7;
        Splash(donut.Position.X, 8 * shots);
        Play(Effects.Whee, speed: 0.9f + 0.15f * shots);
        Game.Guest.Glance(new(200, high));
        await donut.JumpTo(new(180, high), 0, 0.22f, turn: 360 * shots);
        await after;
        await peg.Catch(donut);
    }

    protected internal override void TidyUp() => Game.GoBack();
}
