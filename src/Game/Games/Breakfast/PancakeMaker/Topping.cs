namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// A pancake hangs on each sail of the mill, and the child may turn them. Syrup, cream, sweets and fruit come on all of them. Each sets them whirling, and every
/// second time something is flung off, right onto somebody's hat.
/// </summary>
sealed class Topping(PancakeMakerGame game) : Panel<PancakeMakerGame>(game)
{
    static readonly Vector2[] spots = [new(0, 0.92f), new(62, 0.84f), new(-62, 0.84f), new(0, 1.1f)];       // on a hat: the second one is a part of its height
    int served, flung;

    protected override async Task Steps()
    {
        Game.Backdrop = Pictures.WheatSunset;
        var pancakes = Game.Pancakes;
        var tabs = new Tabs(this, Sail.Cogs) { Goal = pancakes };
        tabs.Add(Sauce.Sweet[0].Puddle, [.. Sauce.Sweet[..4].Select(static sauce => sauce.Puddle)], choice => Whirl(choice.FlyTo(pancakes.Syrup), choice));
        tabs.Add(Sweets.CreamSwirlWhite, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlBlue],
            choice => Whirl(choice.FlyTo(pancakes.Cream), choice));
        tabs.Add(Sweets.CandyBearRed, [Sweets.CandyBearRed, Sweets.CandyStarYellow, Sweets.CandyHeartPurple, Sweets.CandyGumdropGreen],
            choice => Whirl(pancakes.Lay(choice), choice));
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.BananaSlice, Sweets.KiwiSlice, Sweets.Cherry],
            choice => Whirl(pancakes.Lay(choice), choice));
        pancakes.PutOn(this, 0, 50);
        pancakes.Scale = new(0.93f);     // all round there is room for them
        pancakes.HangUp();
        Game.Mill.IsVisible = false;                 // there are cogs enough on the beam
        Stand(pipkin: -690, guest: 610);
        new Stroll(this, Game.Pipkin, -740, -600).Begin();
        new Stroll(this, Game.Guest, 560, 640).Begin();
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

    /// <summary>Smack! It stays there.</summary>
    async Task Fling(Picture piece)
    {
        var friend = flung % 2 == 0 ? Game.Guest : Game.Pipkin;
        var spot = spots[flung++ / 2 % spots.Length] * new Vector2(1, friend.Extent.Y);
        var flying = Passing(new Image(this, piece, 0, 60, piece.WidthIn(125), Layers.Above) { LetsPressesThrough = true });
        Play(Effects.Whee, speed: 1.5f);
        await flying.JumpTo(ToLocal(friend.ToScene(spot)), 140, 0.45f, turn: 720);
        flying.PutOn(friend);
        (flying.Position, flying.Turn, flying.Order) = (spot, 0, 3);
        Play(Effects.ButterPlop);
        flying.Squash(0.4f);
        friend.OpenMouth(0.7f);
        await friend.Shake(10, 0.4f);
        (friend == Game.Guest ? Game.Pipkin : Game.Guest).Cheer();
    }

    protected internal override void TidyUp() => Game.Mill.IsVisible = true;
}
