namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Syrup, cream, sweets and fruit, and then a bite for everybody: each one shakes the panda.</summary>
sealed class Topping : Panel
{
    readonly PancakeMakerGame game;
    readonly Tabs Tabs;

    public Topping(PancakeMakerGame game) : base(game)
    {
        this.game = game;
        Tabs = new(this, Sail.Cogs) { Goal = game.Pancakes };
        Add(game.Pancakes.Syrup, Pantry.MapleSyrupDrizzle, Pantry.ChocolateDrizzle, Pantry.StrawberrySyrupDrizzle, Pantry.HoneyDrizzle);
        Add(game.Pancakes.Cream, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlBlue);
        Tabs.Add(Sweets.CandyBearRed, [Sweets.CandyBearRed, Sweets.CandyStarYellow, Sweets.CandyHeartPurple, Sweets.CandyGumdropGreen], game.Pancakes.Sweets.Lay);
        Tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.BananaSlice, Sweets.KiwiSlice, Sweets.Cherry], game.Pancakes.Sweets.Lay);

        void Add(Layer layer, params Picture[] choices) => Tabs.Add(choices[0], choices, choice => choice.FlyTo(layer));
    }

    protected override async Task Steps()
    {
        game.Pancakes.PutOn(this, 0, -230);
        game.Pancakes.Scale = Vector2.One;
        await Game.Pipkin.SlideTo(x: -560);
        await Game.Guest.SlideTo(x: 560);
        new Stroll(this, Game.Pipkin, -640, -500).Begin();
        new Stroll(this, Game.Guest, 500, 670).Begin();
        await Tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await CloseOffers();
        await Tabs.Hide();
        Alongside(game.Pancakes.ScaleTo(1.3f, 0.5f, ease: Ease.Back));
        game.Pancakes.Feeds(Game.Pipkin, Game.Guest);
        await game.Pancakes.Eaten(each: () => Alongside(game.Patches.Jolt()));
        await Next();
        game.Pancakes.Heal();
    }
}
