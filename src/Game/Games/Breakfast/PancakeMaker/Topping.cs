namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Syrup, cream, sweets and fruit, and then a bite for everybody: each one shakes the panda.</summary>
sealed class Topping(PancakeMakerGame game) : Panel<PancakeMakerGame>(game)
{
    protected override async Task Steps()
    {
        var tabs = new Tabs(this, Sail.Cogs) { Goal = Game.Pancakes };
        tabs.Add(Game.Pancakes.Syrup, [.. Sauce.Sweet[..4].Select(static sauce => sauce.Puddle)]);
        tabs.Add(Game.Pancakes.Cream, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlBlue);
        tabs.Add(Sweets.CandyBearRed, [Sweets.CandyBearRed, Sweets.CandyStarYellow, Sweets.CandyHeartPurple, Sweets.CandyGumdropGreen], Game.Pancakes.Sweets.Lay);
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.BananaSlice, Sweets.KiwiSlice, Sweets.Cherry], Game.Pancakes.Sweets.Lay);

        Game.Pancakes.PutOn(this, 0, -230);
        Game.Pancakes.Scale = Vector2.One;
        await Game.Pipkin.SlideTo(x: -560);
        await Game.Guest.SlideTo(x: 560);
        new Stroll(this, Game.Pipkin, -640, -500).Begin();
        new Stroll(this, Game.Guest, 500, 670).Begin();
        await tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await CloseOffers();
        Alongside(tabs.Hide());
        Game.Pancakes.ScaleTo(1.3f, 0.5f, ease: Ease.Back);
        Game.Pancakes.Feeds(Game.Pipkin, Game.Guest);
        await Game.Pancakes.Eaten(each: () => Alongside(Game.Patches.Jolt()));
        await Next();
        Game.Pancakes.Heal();
    }
}
