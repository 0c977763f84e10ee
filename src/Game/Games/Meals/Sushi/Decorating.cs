namespace Pipkin.Games.Meals.Sushi;

/// <summary>Each piece gets something on top, and so does the panda.</summary>
sealed class Decorating : Panel
{
    static readonly Picture[] toppings =
    [
        Pictures.Roe, Mains.ShrimpCooked, Vegetables.AvocadoChopped, Sweets.LemonSlice, Vegetables.CherryTomato,
        Vegetables.CucumberSlice, Pantry.EggBoiledHalf, Vegetables.MintLeaf,
    ];

    readonly SushiGame game;
    readonly Tray Toppings;

    public Decorating(SushiGame game) : base(game)
    {
        this.game = game;
        Toppings = new(this, toppings, Boats.For(toppings.Length, size: 112, above: 62));
        Toppings.Lock(last: 2);
    }

    protected override async Task Steps()
    {
        Serve(0, -324, scale: 1.15f);
        Stand(pipkin: -480, guest: 480);
        for (var i = 0; i < game.Pieces.Length; i++) await Decorate(i);
    }

    async Task Decorate(int i)
    {
        var piece = game.Pieces[i];
        Alongside(piece.Hop());
        Toppings.Goal = piece;
        await using (await Toppings.TryOn(Lay, Voices.DecorateIt)) await Tick();

        async Task Lay(TrayChoice choice)
        {
            Game.Stored.Set(i == 0 ? "toping" : $"toping{i}", choice.Index);
            Alongside(choice.FlyTo(game.PandaRoll.Toppings[i]));
            await choice.FlyTo(piece.Topping);
            Game.Guest.Smile();
        }
    }
}
