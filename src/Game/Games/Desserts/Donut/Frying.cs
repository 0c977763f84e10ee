namespace Pipkin.Games.Desserts.Donut;

/// <summary>Donuts swim in hot oil like rubber rings, in a shell on a stove of sand. They go in and out by way of the cat's head, onto a peg.</summary>
sealed class Frying : Panel<DonutGame>
{
    static readonly Hearth castle = new(Pictures.CastleCold, Pictures.CastleGlowing) { Knob = Pictures.Starfish };
    static readonly Ware shell = Ware.PaellaPan with { Back = Pictures.ShellPan, Front = Pictures.ShellPanFront };
    static readonly Vector2[] places = [new(-95, 22), new(95, 22), new(0, -30)];
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Portion oil;
    readonly Item plate;
    readonly Food[] donuts;
    readonly Turner skimmer;
    readonly Peg peg;
    readonly Particles puff;
    readonly List<Food> swimmers = [];

    public Frying(DonutGame game) : base(game)
    {
        stove = new(this, -430, -225, castle) { Scale = new(1.1f) };
        pan = new(stove, x: 0, ware: shell);
        oil = new(this, Ingredient.Oil, pan, 70, -260);
        plate = new(this, Vessels.PlatePink, 460, -330, 600);
        donuts = [.. new[] { -170, 0, 170 }.Select(x => new Food(plate, Sweets.DonutRingRaw, x, 45, 200, order: 2))];
        foreach (var donut in donuts) donut.Scale = new(1, DonutDough.Flat);
        skimmer = new(this, 40, -330) { Picture = Pictures.Skimmer };
        peg = new(plate, 0, 10);
        puff = new(Game.Guest, Sprays.Steam with { Direction = 200, Speed = (500, 700), Life = (0.4f, 0.6f) }, 0, -70, order: 3);
        ComeLater(stove, oil, plate, skimmer, peg);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 800);
        Game.Settle(x: 245);
        foreach (var donut in donuts) (donut.Picture, donut.Looks) = (Game.Donut.Shape.Raw, [Game.Donut.Shape.Golden]);
        Alongside(plate.Enter());
        Alongside(oil.Enter());
        await stove.Enter();
        await stove.HeatsUp(oil);
        pan.IsHot = true;
        await Each(donuts, left => Any(OneOf(left).DroppedOn(pan), OneOf(left).DroppedOn(stove).TakesBack(),
            OneOf(left).DroppedOn(Game.Guest).TakesBack()).Saying(Voices.FryIt), Dive);
        using (Allow(pan.Pressed().TakesBack(), pan.Jiggle)) await Rock();
        var cooling = PutOut();                      // who takes out a donut first puts it out later
        Alongside(peg.PopUp());
        await skimmer.Enter();
        var caught = Task.CompletedTask;
        while (swimmers.Count > 0)
        {
            var head = plate.ToLocal(ToScene(OnHerHead(swimmers[^1])));
            var donut = await skimmer.Lifts(pan, swimmers, plate, head.X, head.Y);
            swimmers.Remove(donut);
            Alongside(caught = Throw(donut, after: caught));
        }
        await cooling;
        skimmer.Leave();
        await Next(plate);
    }

    async Task Dive(Food donut)
    {
        donut.PutOn(this);
        donut.Order = 7;
        Play(Effects.WhooshIn);
        await donut.JumpTo(OnHerHead(donut), 150, 0.3f);
        Game.Forehead.Bump();
        donut.PutOn(pan.Bottom);
        swimmers.Add(donut);
        await donut.JumpTo(places[swimmers.Count - 1], 120, 0.35f);
        Play(Effects.Splash);
        donut.Squash(0.2f);
    }

    Vector2 OnHerHead(Food donut) => Game.Forehead.Under(donut.ScaleInScene.Y * donut.Extent.Y);

    /// <summary>The cat makes waves: at each all of them drift on, and get browner.</summary>
    async Task Rock()
    {
        foreach (var donut in swimmers) Alongside(donut.Become(Machine.Seconds));
        for (var push = 1; push <= places.Length; push++)
        {
            await Game.Guest.Left.Poke(pan.ToScene(0.46f * pan.Width, 0));
            Alongside(Game.Guest.Left.DrawBack());
            Play(Effects.Splash);
            pan.Wobble(5, 0.6f);
            foreach (var (i, donut) in swimmers.Index())
            {
                donut.MoveTo(places[(i + push) % places.Length], 0.4f);
                donut.Squash(0.12f);
            }
            await After(0.3f);
        }
    }

    /// <summary>Like the candle on a cake.</summary>
    async Task PutOut()
    {
        await stove.TurnedOff();
        await Game.Guest.Blow();
        puff.Burst(9);
    }

    /// <summary>It waits on her head until the peg has caught the one before.</summary>
    async Task Throw(Food donut, Task after)
    {
        Game.Forehead.Bump();
        await after;
        await peg.Catch(donut);
    }

    protected internal override void TidyUp() => Game.GoBack();
}
