namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// A pancake hangs on each sail of the mill, and the child may turn them. Syrup, cream, sweets and fruit fly over it on kites, and come on all of them. Each sets
/// them whirling, and every second time something is flung off, right into somebody's mouth.
/// </summary>
sealed class Topping(PancakeMakerGame game) : Panel<PancakeMakerGame>(game)
{
    static readonly TabsLook kites = new(Pictures.CogTab, 116, new(700, 0), new(700, 900), TrayLook.Row(4, 118, y: 468), static count =>
        TrayLook.Held(Pictures.Kite, 178, count, y: 44, size: 106, open: new(-70, 368)) with { Noise = Effects.WhooshIn, Sway = 1.5f }) { Icon = 64 };
    int served, flung;

    protected override async Task Steps()
    {
        Game.Backdrop = Pictures.WheatSunset;
        var pancakes = Game.Pancakes;
        var tabs = new Tabs(this, kites) { Goal = pancakes };
        tabs.Add(Sauce.Sweet[0].Puddle, [.. Sauce.Sweet[..4].Select(static sauce => sauce.Puddle)], choice => Whirl(choice.FlyTo(pancakes.Syrup), choice));
        tabs.Add(Sweets.CreamSwirlWhite, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlBlue],
            choice => Whirl(choice.FlyTo(pancakes.Cream), choice));
        tabs.Add(Sweets.CandyBearRed, [Sweets.CandyBearRed, Sweets.CandyStarYellow, Sweets.CandyHeartPurple, Sweets.CandyGumdropGreen],
            choice => Whirl(pancakes.Lay(choice), choice));
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.BananaSlice, Sweets.KiwiSlice, Sweets.Cherry],
            choice => Whirl(pancakes.Lay(choice), choice));
        pancakes.PutOn(this, 0, -48);
        pancakes.Scale = new(0.85f);     // all round there is room for them, and for kites above
        pancakes.HangUp();
        Game.Mill.IsVisible = false;                 // there is one before it
        Stand(pipkin: -700, guest: 700);
        new Stroll(this, Game.Pipkin, -750, -660).Begin();
        new Stroll(this, Game.Guest, 660, 750).Begin();
        pancakes.Turns();
        await tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
    }

    async Task Whirl(Task landing, TrayChoice choice)
    {
        var isTooMuch = ++served % 2 == 0;
        await landing;
        Game.Pancakes.Spin();
        if (isTooMuch) Alongside(Fling(choice.Picture));
    }

    /// <summary>Snap!</summary>
    async Task Fling(Picture piece)
    {
        var flying = Passing(new Image(this, piece, 0, 60, piece.WidthIn(125), Layers.Above) { LetsPressesThrough = true });
        Play(Effects.Whee, speed: 1.5f);
        await (flung++ % 2 == 0 ? Game.Guest : Game.Pipkin).Swallow(flying, height: 140, seconds: 0.45f);
    }

    protected internal override void TidyUp() => Game.Mill.IsVisible = true;
}
