namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Onion, cucumber and tomato are cut, each into its own bowl.</summary>
sealed class Cutting : Panel
{
    readonly Goggles Goggles;
    readonly Item Board;
    readonly Vessel Basket;
    readonly Tool Knife;
    readonly Vegetable Onion, Cucumber, Tomato;

    public Cutting(MacaroniGame game) : base(game)
    {
        Goggles = game.Goggles;
        var audience = new Audience(game);
        Board = new(this, Vessels.CuttingBoard, 0, -280, 740);
        Basket = new(this, Ware.Basket, -640, -220, 470);
        Knife = new(this, Craft.Cutting, -560, -230);
        Onion = new(this, Basket, Vegetables.Onion, -125, 215, Ware.SmallBowlYellow, Vegetables.OnionChopped)
        {
            Looks = [Vegetables.OnionCut1, Vegetables.OnionCut2, Pictures.OnionPieces],
            Name = Voices.Onion, Ring = Vegetables.OnionRing, Effect = audience.Cry,
        };
        Cucumber = new(this, Basket, Vegetables.Cucumber, 0, 340, Ware.SmallBowlTeal, Vegetables.CucumberChopped)
        {
            Looks = [Vegetables.CucumberCut1, Vegetables.CucumberCut2, Pictures.CucumberPieces],
            Name = Voices.Cucumber, Ring = Pictures.CucumberRing, Effect = audience.Cool,
        };
        Tomato = new(this, Basket, Vegetables.Tomato, 125, 215, Ware.SmallBowlCoral, Vegetables.TomatoChopped)
        {
            Looks = [Vegetables.TomatoCut2, Pictures.TomatoPieces],
            Name = Voices.Tomato, Ring = Pictures.TomatoRing, Effect = audience.Splash,
        };
        (Cucumber.Food.Turn, Cucumber.Food.Order, Onion.Food.Order) = (-60, 0, 2);
        ComeLater(Basket, Knife);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -130, guest: 480);
        await Cut(Onion, wears: true);
        await Onion.Bowl.Leave();
        await Cut(Cucumber);
        await Cucumber.Bowl.Leave();
        await Cut(Tomato, wears: true);
        Alongside(Goggles.PushUp());
        await Next();
    }

    async Task Cut(Vegetable vegetable, bool wears = false)
    {
        var food = vegetable.Food;
        await Enter(Basket, vegetable.Bowl);
        await food.DroppedOn(Board).Saying(vegetable.Name);
        await food.JumpOnto(Board, 0, food.Extent.Y - 30);
        if (wears) Alongside(Goggles.PullDown());
        await Basket.Leave();
        await Knife.Enter();
        var cuts = 0;
        await Knife.WorkOn(food, () =>
        {
            this.RollOff(vegetable.Ring, food.Place);
            Alongside(food.Wobble());
            Alongside(vegetable.Effect(++cuts));
        }, cuts: [0.7f, 0.5f, 0.3f]);
        Alongside(Knife.Leave());
        await vegetable.GoesIntoBowl();
        Cheer(vegetable.Bowl);
    }
}
