namespace Pipkin.Games.Desserts.Donut;

/// <summary>On a stove of sand, three donuts swim in hot oil like rubber rings. In and out they go by way of the cat's head, and a peg catches them.</summary>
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

    public Frying(DonutGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -430, -225, castle) { Scale = new(1.1f) };
        Pan = new(Stove, x: 0, ware: Ware.PaellaPan);
        Oil = new(this, Ingredient.Oil, Pan, 90, -260);
        Plate = new(this, Vessels.PlatePink, 530, -330, 640);
        Donuts = [.. new[] { -170, 0, 170 }.Select(x => new Food(Plate, Sweets.DonutRingRaw, x, 50, 200, order: 2) { Scale = new(1, 0.6f) })];
        Peg = new(Plate, 0, 10);
        Wait(Stove, Oil, Plate, Peg);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 600));
        game.ComeNear(x: 140);
        foreach (var donut in Donuts) (donut.Picture, donut.Looks) = (game.Donut.Shape.Raw, [game.Donut.Shape.Golden]);
        Alongside(Plate.Enter());
        await Stove.Enter();
        await Task.WhenAll(Portion.OneByOne(Oil), Stove.TurnedOn());
        Pan.IsHot = true;
        var first = await OneOf(Donuts).Pressed().Saying(Voices.FryIt);
        await Task.WhenAll(Donuts.OrderByDescending(donut => donut == first).Zip(places, Dive));
        await Pan.Cook(Donuts);
        Alongside(Peg.PopUp());
        await Stove.TurnedOff();
        await Each(Donuts, static left => OneOf(left).Pressed().Saying(Voices.TakeItOut).Quietly(left.Count < 3), async donut =>
        {
            await Head(donut);
            await Peg.Catch(donut);
        }, inTurn: true);
        Cheer(Plate);
        await Next();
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
