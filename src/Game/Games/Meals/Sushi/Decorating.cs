namespace Pipkin.Games.Meals.Sushi;

/// <summary>Each piece gets something on top, and so does the panda.</summary>
sealed class Decorating : Panel<SushiGame>
{
    static readonly Picture[] toppings =
    [
        Pictures.Roe, Mains.ShrimpCooked, Vegetables.AvocadoChopped, Sweets.LemonSlice, Vegetables.CherryTomato,
        Vegetables.CucumberSlice, Pantry.EggBoiledHalf, Vegetables.MintLeaf,
    ];

    readonly Tray Toppings;

    public Decorating(SushiGame game) : base(game)
    {
        Toppings = new(this, toppings, Boats.For(toppings.Length, size: 112, above: 62));
        Toppings.Lock(last: 2);
    }

    protected override async Task Steps()
    {
        Serve(0, -324, scale: 1.15f);
        Stand(pipkin: -480, guest: 480);
        for (var i = 0; i < Game.Pieces.Length; i++) await Decorate(i);
    }

    async Task Decorate(int i)
    {
        var piece = Game.Pieces[i];
        var place = piece.Rest;
        Step(3, 1.2f, place - new Vector2(0, 45));
        Toppings.Goal = piece;
        await using (await Toppings.TryOn(Lay, Voices.DecorateIt)) await Tick(isShownAtOnce: i == 0);
        Step(2, 1, place);

        // The one whose turn it is stands before the others.
        void Step(int order, float scale, Vector2 place)
        {
            piece.Order = order;
            Alongside(piece.ScaleTo(scale, 0.25f, ease: Ease.Back));
            Alongside(piece.MoveTo(place, 0.25f));
        }

        async Task Lay(TrayChoice choice)
        {
            Game.Stored.Set(i == 0 ? "toping" : $"toping{i}", choice.Index);
            Alongside(choice.FlyTo(Game.PandaRoll.Toppings[i]));
            await choice.FlyTo(piece.Topping);
            Game.Guest.Smile();
        }
    }
}
