namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Salad, cheese, kebab and cream for all three, and small things wherever there is room.</summary>
sealed class Topping : Panel<TacosGame>
{
    // What sticks out of a shell, from the back to the front.
    static readonly (Picture Picture, float Width, Vector2[] Places)[] fillings =
    [
        (Vegetables.LettuceShredded, 165, [new(-82, 22), new(0, 50), new(82, 22)]), (Pantry.CheeseGrated, 120, [new(-95, 12), new(45, 50)]),
        (Mains.KebabSlice, 72, [new(-48, 48), new(98, 18)]), (Pantry.CreamDollop, 90, [new(0, 62)]),
    ];

    // The frog blows it, and all that there is to choose from rolls out of his mouth.
    static readonly Vector2 mouth = new(705, 108);
    static readonly TrayLook blower = new(Pictures.Blower, 1000, mouth - new Vector2(490, 0), mouth, Size: 125, TrayLook.Row(4, 158, x: -4)) { Grows = true,
        Noise = Effects.NoseTrumpet };

    readonly Tray fillingTray, bitsTray;
    readonly Garnish bits;

    public Topping(TacosGame game) : base(game)
    {
        fillingTray = new(this, [.. fillings.Select(filling => filling.Picture)], blower);
        bitsTray = new(this, [Vegetables.OliveBlackRing, Vegetables.JalapenoRing, Vegetables.CherryTomatoHalf, Vegetables.CornKernels], blower);
        bits = new(Dish, 85, [.. Game.Tacos.SelectMany(static taco => new[] { (taco.Position.X - 85, 67f), (taco.Position.X, 91f), (taco.Position.X + 85, 67f) })]);
    }

    protected override async Task Steps()
    {
        Serve(0, -280, scale: 1.15f);
        Stand(pipkin: -740, guest: 740);
        await fillingTray.TakeAll(Fill);
        using (Allow(OneOf(Game.Tacos).Pressed().TakesBack(), CallOver))
        await using (await bitsTray.TryOn(bits.Lay, Voices.DecorateIt)) await Next(withCamera: true);
    }

    /// <summary>Who touches a taco wants it just there: what came last hops over.</summary>
    async Task CallOver(Taco taco)
    {
        taco.Squash();
        if (bits.Bits.LastOrDefault() is not Bit bit) return;
        await bit.JumpTo(taco.Position + new Vector2(0, 80), 120, 0.3f).Yields();
        if (!bit.IsOnTop) await bits.Add(bit);
    }

    async Task Fill(TrayChoice choice)
    {
        var (_, width, places) = fillings[choice.Index];
        foreach (var taco in Game.Tacos)
        {
            taco.IsStuffed = true;
            foreach (var place in places) Alongside(choice.FlyTo(new Layer(taco.Inside, place.X, place.Y, width, order: choice.Index)));
            await After(0.2f);
            taco.Squash();
        }
    }
}
