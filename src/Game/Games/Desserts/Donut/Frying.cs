namespace Pipkin.Games.Desserts.Donut;

/// <summary>Three donuts fry in hot oil until they are golden, and are lifted out one by one.</summary>
sealed class Frying : Panel
{
    static readonly (float X, float Y)[] places = [(-95, 22), (95, 22), (0, -30)];
    readonly DonutGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Item Plate;
    readonly Food[] Donuts;
    readonly Turner Turner;

    public Frying(DonutGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 420, -190);
        Plate = new(this, Vessels.PlatePink, 470, -330, 640);
        Donuts = [.. new[] { -170, 0, 170 }.Select(x => new Food(Plate, Sweets.DonutRingRaw, x, 50, 200, order: 2) { Scale = new(1, 0.7f) })];
        Turner = new(this, 480, -115);
        Wait(Stove, Oil, Plate, Turner);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 190));
        foreach (var donut in Donuts) (donut.Picture, donut.Looks) = (game.Donut.Shape.Raw, [game.Donut.Shape.Golden]);
        await Stove.Enter();
        await Task.WhenAll(Portion.OneByOne(Oil), Stove.TurnedOn());
        Pan.IsHot = true;
        await Plate.Enter();
        var free = new Places(Pan.Bottom, places);
        await Each(Donuts, left => OneOf(left).DroppedOn(Pan).Saying(Voices.FryIt).Quietly(left.Count < 3), async donut =>
        {
            donut.PutOn(Pan.Bottom);
            Alongside(donut.ScaleTo(new Vector2(0.82f, 0.56f), 0.3f));
            await donut.JumpTo(free.Next(), 80, 0.35f);
            Game.Play(Effects.Splash);
            Alongside(donut.Squash());
        });
        await Pan.Cook(Donuts);
        await Stove.TurnedOff();
        await Turner.Enter();
        foreach (var (donut, x) in Donuts.Zip([-170f, 0, 170]))
        {
            await Turner.Lifts(Pan, donut, Plate, x, 50);
            Alongside(donut.ScaleTo(new Vector2(1, 0.7f), 0.2f));
        }
        Cheer(Plate);
        await Next();
    }
}
