namespace Pipkin.Games.Meals.Sushi;

/// <summary>Each piece gets something on top, and so does the panda.</summary>
sealed class Decorating : Panel
{
    static readonly Picture[] toppings =
    [
        Pictures.Roe, Mains.ShrimpCooked, Vegetables.AvocadoSlice, Sweets.LemonSlice, Vegetables.CherryTomato,
        Vegetables.CucumberSlice, Pantry.EggBoiledHalf, Vegetables.MintLeaf,
    ];

    readonly SushiGame game;
    readonly Tray Toppings;
    readonly Image DoneButton;

    public Decorating(SushiGame game) : base(game)
    {
        this.game = game;
        Toppings = new(this, toppings, size: 120);
        foreach (var choice in Toppings.Choices.TakeLast(2)) choice.Lock();
        DoneButton = new(this, Interface.ButtonYes, 830, -420, 190, Layers.Controls) { IsVisible = false };
    }

    protected override async Task Steps()
    {
        Serve(0, -324, scale: 1.15f);
        StandAside();
        await Toppings.Open();
        for (var i = 0; i < game.Pieces.Length; i++) await Decorate(i);
        await Toppings.Close();
    }

    async Task Decorate(int i)
    {
        var piece = game.Pieces[i];
        Alongside(piece.Hop());
        await using (Allow(OneOf(Toppings.Choices).Pressed().Saying(Voices.DecorateIt), Lay))
        {
            await Until(() => piece.Topping.IsVisible);
            await DoneButton.PopUp();
            await DoneButton.Pressed();
        }
        Game.Play(Effects.Select);
        await DoneButton.ScaleTo(0, 0.2f);
        (DoneButton.IsVisible, DoneButton.Scale) = (false, Vector2.One);

        async Task Lay(TrayChoice choice)
        {
            if (!await choice.Unlock(Game.App)) return;
            Game.Stored.Set(i == 0 ? "toping" : $"toping{i}", choice.Index);
            Alongside(choice.FlyTo(game.PandaRoll.Toppings[i]));
            await choice.FlyTo(piece.Topping);
            Game.Guest.Smile();
        }
    }
}
