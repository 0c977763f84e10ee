namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>A pancake hangs on each sail of the mill, and the child may turn them. Syrup, cream, sweets and fruit come on all of them.</summary>
sealed class Topping(PancakeMakerGame game) : Panel<PancakeMakerGame>(game)
{
    protected override async Task Steps()
    {
        Game.Backdrop = Pictures.WheatSunset;
        var pancakes = Game.Pancakes;
        var tabs = new Tabs(this, Sail.Cogs) { Goal = pancakes };
        tabs.Add(Sauce.Sweet[0].Puddle, [.. Sauce.Sweet[..4].Select(static sauce => sauce.Puddle)], choice => choice.FlyTo(pancakes.Syrup));
        tabs.Add(Sweets.CreamSwirlWhite, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlBlue],
            choice => choice.FlyTo(pancakes.Cream));
        tabs.Add(Sweets.CandyBearRed, [Sweets.CandyBearRed, Sweets.CandyStarYellow, Sweets.CandyHeartPurple, Sweets.CandyGumdropGreen], pancakes.Lay);
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.BananaSlice, Sweets.KiwiSlice, Sweets.Cherry], pancakes.Lay);
        pancakes.PutOn(this, -45, 0);                  // clear of the cogs
        pancakes.Scale = new(1.22f);
        pancakes.HangUp();
        Game.Mill.IsVisible = false;                 // there are cogs enough at the side
        Stand(pipkin: -690, guest: 610);
        new Stroll(this, Game.Pipkin, -740, -600).Begin();
        new Stroll(this, Game.Guest, 560, 640).Begin();
        pancakes.Turns();
        await tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
    }

    protected internal override void TidyUp() => Game.Mill.IsVisible = true;
}
