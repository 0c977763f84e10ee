namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Oil into the fryer, the donuts into the oil, and out they come, dark and crisp.</summary>
sealed class Frying : Panel
{
    const float Flat = 0.65f;                        // on the plate
    readonly ChocolateDonutGame game;
    readonly DeepFryer Fryer;
    readonly Item Oil, RawPlate;
    readonly Food[] Donuts;

    public Frying(ChocolateDonutGame game) : base(game)
    {
        this.game = game;
        Fryer = new(this, -330, -170);
        Oil = new(this, Pantry.OilBottleOpen, 330, -200, 190);
        RawPlate = new(this, Vessels.PlateBlue, 560, -330, 620);
        Donuts = [.. new[] { -170, 0, 170 }.Select(x => new Food(RawPlate, Sweets.DonutRingRaw, x, 45, 210, order: 2) { Scale = new(1, Flat) })];
        Wait(Fryer, Oil, RawPlate);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 120));
        foreach (var donut in Donuts) (donut.Picture, donut.Looks) = (game.Shape.Raw, [game.Shape.Dark]);
        await Enter(Fryer, Oil);
        await Oil.DroppedOn(Fryer).Saying(Voices.Oil);
        await Oil.PourInto(Fryer.Tank, Liquid.Thin(Palette.Butter), Fryer.Oil);
        await Oil.Leave();
        await Fryer.TurnedOn();
        await RawPlate.Enter();
        await new Places(Fryer.Basket.Inside, (-75, 20), (0, 20), (75, 20)).Take(Donuts, Voices.FryIt, onto: Fryer, scale: 0.8f);
        await Fryer.Fry(Donuts);
        foreach (var (donut, x) in Donuts.Zip([-170, 0, 170]))
        {
            Alongside(donut.JumpOnto(RawPlate, x, 45, height: 140, flat: Flat));
            await After(0.15f);
        }
        Cheer(RawPlate);
        Alongside(Fryer.Leave());
        Alongside(RawPlate.SlideTo(x: 0));
        await Next();
    }
}
