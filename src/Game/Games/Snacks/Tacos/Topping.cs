namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Salad, cheese, kebab and cream for all three, and small things wherever there is room.</summary>
sealed class Topping : Panel
{
    static readonly (Picture Picture, float X, float Y, float Width)[] fillings =
        [(Vegetables.LettuceShredded, -55, 40, 170), (Pantry.CheeseGrated, 60, 38, 150), (Mains.KebabRollFried, 35, 50, 120), (Pantry.CreamDollop, -25, 52, 90)];

    readonly Taco[] Tacos;
    readonly Tray Fillings, Bits;
    readonly Places Places;

    public Topping(TacosGame game) : base(game)
    {
        Tacos = game.Tacos;
        Fillings = new(this, [.. fillings.Select(filling => filling.Picture)]);
        Bits = new(this, [Vegetables.OliveBlackRing, Vegetables.JalapenoRing, Vegetables.CherryTomatoHalf, Vegetables.CornKernels]);
        Places = new(Dish, (-420, -35), (-300, -55), (-180, -45), (-60, -58), (60, -58), (180, -45), (300, -55), (420, -35));
    }

    protected override async Task Steps()
    {
        Serve(0, -280, scale: 1.15f);
        Alongside(Game.Pipkin.SlideTo(x: -740));
        Alongside(Game.Guest.SlideTo(x: 740));
        await Fillings.TakeAll(Fill);
        using (await Bits.Strew(Places, width: 85))
            await Next(withCamera: true);
    }

    async Task Fill(TrayChoice choice)
    {
        var (_, x, y, width) = fillings[choice.Index];
        foreach (var taco in Tacos)
        {
            Alongside(choice.FlyTo(taco.Inside, new(x, y), width, order: choice.Index));
            await After(0.2f);
            Alongside(taco.Squash());
        }
    }
}
