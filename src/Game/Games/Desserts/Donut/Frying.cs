namespace Pipkin.Games.Desserts.Donut;

/// <summary>On a stove of sand, three donuts swim in hot oil like rubber rings. The cat rocks them, and blows out the fire. In and out they go by way of her head, and a peg catches them.</summary>
sealed class Frying : Panel
{
    static readonly Hearth castle = new(Pictures.CastleCold, Pictures.CastleGlowing) { Knob = Pictures.Starfish };
    static readonly (float X, float Y)[] places = [(-95, 22), (95, 22), (0, -30)];
    readonly DonutGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Item Plate;
    readonly Food[] Donuts;
    readonly Peg Peg;
    readonly Particles Puff;
    Food? eager;                                     // the donut that couldn't wait for the fire

    public Frying(DonutGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -430, -225, castle) { Scale = new(1.1f) };
        Pan = new(Stove, x: 0, ware: Ware.PaellaPan);
        Oil = new(this, Ingredient.Oil, Pan, 70, -260);
        Plate = new(this, Vessels.PlatePink, 460, -330, 600);
        Donuts = [.. new[] { -170, 0, 170 }.Select(x => new Food(Plate, Sweets.DonutRingRaw, x, 85, 200, order: 2) { Scale = new(1, 0.9f) })];
        Peg = new(Plate, 0, 10);
        Puff = new(game.Guest, Sprays.Steam with { Direction = 200, Speed = (500, 700), Life = (0.4f, 0.6f) }, 0, -70, order: 3);
        ComeLater(Stove, Oil, Plate, Peg);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 680);
        game.ComeNear(x: 245);
        foreach (var donut in Donuts) (donut.Picture, donut.Looks) = (game.Donut.Shape.Raw, [game.Donut.Shape.Golden]);
        Alongside(Plate.Enter());
        await Stove.Enter();
        await HeatUp();
        var first = eager ?? await Sent(Donuts, Stove).Saying(Voices.FryIt);
        Food[] swimmers = [.. Donuts.OrderByDescending(donut => donut == first)];
        await Task.WhenAll(swimmers.Zip(places, Dive));
        using (Allow(Pan.Pressed().TakesBack(), Pan.Jiggle)) await Rock(swimmers);
        Alongside(Peg.PopUp());
        await BlowOut();
        var caught = Task.CompletedTask;
        List<Food> left = [.. Donuts];
        while (left.Count > 1)
        {
            var donut = await Sent(left, Plate).Saying(Voices.TakeItOut).Quietly(left.Count < Donuts.Length);
            left.Remove(donut);
            Alongside(caught = Toss(donut, after: caught));
        }
        await caught;
        await Nudge();                               // now she knows how it is done
        await Toss(left[0], after: caught);
        Cheer(Plate);
        await Next();
    }

    /// <summary>The child pours oil and lights the fire. If a donut is to go in before that, both happen by themselves, and it waits on the cat's head.</summary>
    async Task HeatUp()
    {
        await using var eagerness = Allow(Sent(Donuts.Where(_ => eager is null), Stove).TakesBack(), donut => Head(eager = donut));
        await Oil.Enter();
        await Done(Oil.DroppedOn(Pan).Saying(Oil.Kind.Name));
        await Oil.Give();
        var beacon = new Beacon(Stove.Switch);
        await Done(OneOf([Stove.Switch, Stove]).Pressed().Saying(Voices.TurnItOn));
        beacon.Remove();
        await Stove.TurnOn();
        Pan.IsHot = true;
    }

    async Task Done(Invitation<Thing> step)
    {
        var isDone = false;
        using (Allow(step, () => isDone = true)) await Until(() => isDone || eager is not null);
    }

    /// <summary>The child brings one there, or to the cat: she knows where it belongs.</summary>
    Invitation<Food> Sent(IEnumerable<Food> donuts, Thing to) => Any(OneOf(donuts).DroppedOn(to), OneOf(donuts).DroppedOn(Game.Guest).TakesBack());

    /// <summary>She makes waves: at each all of them drift on, and get browner.</summary>
    async Task Rock(Food[] swimmers)
    {
        foreach (var donut in swimmers) Alongside(donut.Become(Machine.Seconds));
        for (var push = 1; push <= places.Length; push++)
        {
            await Nudge();
            foreach (var (i, donut) in swimmers.Index())
            {
                var (x, y) = places[(i + push) % places.Length];
                Alongside(donut.MoveTo(x, y, 0.5f));
                Alongside(donut.Squash(0.12f));
            }
            await After(0.5f);
        }
    }

    async Task Nudge()
    {
        await Game.Guest.Left.Poke(Pan.ToScene(0.46f * Pan.Width, 0));
        Alongside(Game.Guest.Left.DrawBack());
        Game.Play(Effects.Splash);
        Alongside(Pan.Wobble(5, 0.6f));
    }

    /// <summary>Like the candle on a cake.</summary>
    async Task BlowOut()
    {
        await Game.Guest.Blow();
        Puff.Burst(9);
        await Stove.TurnOff();
    }

    /// <summary>One waits on her head until the peg has caught the one before.</summary>
    async Task Toss(Food donut, Task after)
    {
        await Head(donut);
        await after;
        await Peg.Catch(donut);
    }

    /// <summary>The others follow the first.</summary>
    async Task Dive(Food donut, (float X, float Y) place)
    {
        await After(0.3f * Array.IndexOf(places, place));
        await Head(donut);
        donut.PutOn(Pan.Bottom);
        await donut.JumpTo(new(place.X, place.Y), 120, 0.45f);
        Game.Play(Effects.Splash);
        Alongside(donut.Squash(0.2f));
    }

    async Task Head(Food ring)
    {
        ring.PutOn(this);
        ring.Order = 7;
        Game.Play(Effects.WhooshIn);
        await ring.JumpTo(game.Forehead.Under(ring.Scale.Y * ring.Extent.Y), 150, 0.4f);
        game.Forehead.Bump();
    }

    protected internal override void TidyUp() => game.GoBack();
}
