namespace Pipkin.Games.Meals.Barbecue;

/// <summary>What the child likes on its barbecue, and something cold beside it.</summary>
sealed class Serving : Panel
{
    // On both pieces, or round them.
    static readonly (Picture Picture, float X, float Y, float Width, bool IsOnMeat)[] toppings =
    [
        (Sweets.LemonSlice, -60, 10, 95, true), (Vegetables.ParsleyLeaf, 30, 35, 80, true), (Vegetables.ChiliRedSlice, 15, -25, 60, true),
        (Vegetables.CornSlice, -110, -45, 110, false), (Vegetables.CherryTomato, 0, -55, 90, false), (Vegetables.CapsicumYellowSlice, 120, -48, 110, false),
        (Vegetables.SaladMix, 0, 150, 220, false),
    ];
    static readonly Palette[] drinks = [Palette.Orange, Palette.Berry, Palette.Lettuce, Palette.Plum, Palette.Teal];

    readonly Tray Toppings, Drinks;
    readonly Vessel Glass;
    readonly Content[] Juices;
    readonly Breast[] Breasts;

    public Serving(BarbecueGame game) : base(game)
    {
        Breasts = game.Breasts;
        Toppings = new(this, [.. toppings.Select(static topping => topping.Picture)], size: 110);
        Drinks = new(this, [.. drinks.Select(static colour => Pictures.Drink.Recoloured(Palette.Orange, colour))], size: 140);
        foreach (var choice in Toppings.Choices.TakeLast(2).Concat(Drinks.Choices.TakeLast(2))) choice.Lock();
        Glass = game.Glass = new(this, Ware.Glass, 640, -230, 230);
        Juices = [.. drinks.Select(Glass.Holds)];
        Wait(Glass);
    }

    protected override async Task Steps()
    {
        Serve(-60, -270, scale: 1.15f);
        Alongside(Game.Pipkin.SlideTo(x: -760));
        Alongside(Game.Guest.SlideTo(x: 730));
        await Toppings.Open();
        await using (Allow(OneOf(Toppings.Left).Pressed().Saying(Voices.DecorateIt), Lay))
        {
            await Until(() => Toppings.Choices.Any(static choice => choice.IsTaken));
            await Next();
        }
        await Toppings.Close();
        await Glass.Enter();
        await Drinks.Open();
        await using (Allow(OneOf(Drinks.Choices).Pressed().Saying(Voices.ChooseOne), Fill))
        {
            await Until(() => Juices.Any(static juice => juice.Opacity > 0));
            await Next(withCamera: true);
        }
    }

    async Task Lay(TrayChoice choice)
    {
        if (!await choice.Unlock(Game.App)) return;
        choice.Tick();
        var (_, x, y, width, isOnMeat) = toppings[choice.Index];
        if (!isOnMeat) { await choice.FlyTo(Dish, new(x, y), width, order: y > 0 ? 3 : 8); return; }
        Alongside(choice.FlyTo(Breasts[0], new(x, y), width, order: 3));
        await choice.FlyTo(Breasts[1], new(x, y), width, order: 3);
    }

    async Task Fill(TrayChoice choice)
    {
        if (!await choice.Unlock(Game.App)) return;
        foreach (var juice in Juices) juice.Opacity = 0;
        Game.Play(Effects.PourWater);
        await Juices[choice.Index].Rise(0.8f);
        await Glass.Squash();
    }
}
