namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// With the great sails behind them the pancakes are a mill themselves. Syrup and cream come on them, and sweets and fruit, which the wind of a small mill
/// blows off their sail.
/// </summary>
sealed class Topping(PancakeMakerGame game) : Panel<PancakeMakerGame>(game)
{
    /// <summary>Nobody has ever seen so large ones.</summary>
    protected internal override View View { get; } = new(60, new(1.25f), 0.6f);

    protected override async Task Steps()
    {
        var tabs = new Tabs(this, Sail.Cogs) { Goal = Game.Pancakes };
        tabs.Add(Game.Pancakes.Syrup, [.. Sauce.Sweet[..4].Select(static sauce => sauce.Puddle)]);
        tabs.Add(Game.Pancakes.Cream, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlBlue);
        Tab[] light =
        [
            tabs.Add(Sweets.CandyBearRed, [Sweets.CandyBearRed, Sweets.CandyStarYellow, Sweets.CandyHeartPurple, Sweets.CandyGumdropGreen], Game.Pancakes.Sweets.Lay),
            tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.BananaSlice, Sweets.KiwiSlice, Sweets.Cherry], Game.Pancakes.Sweets.Lay),
        ];
        var mill = new Item(this, PancakeMaker.Pictures.MillTower, -690, -300, 340) { IsLoose = false, IsVisible = false };
        var (sails, blown) = (new Wheel(mill, PancakeMaker.Pictures.MillSails, 0, 70, 350), 0);
        Game.Pancakes.PutOn(this, 0, -185);
        Game.Pancakes.Scale = new(1.35f);
        new Image(this, PancakeMaker.Pictures.MillSails, 0, 95, 880, order: -3) { LetsPressesThrough = true }.TurnTo(-7200, 400, ease: Ease.Linear);
        Stand(pipkin: -580, guest: 580);
        new Stroll(this, Game.Pipkin, -660, -520).Begin();
        new Stroll(this, Game.Guest, 520, 690).Begin();
        Alongside(MakeWind());
        await tabs.Decorate(kinds: 4);
        await Next(withCamera: true);

        async Task MakeWind()
        {
            await Until(() => light.Contains(tabs.Opened));
            Alongside(mill.Enter());
            Allow(sails.Turned(way: 150).Saying(Voices.TurnIt).ShownFirst(() => light.Contains(tabs.Opened) && !tabs.Opened!.IsUsed), async () =>
            {
                sails.Push();
                Play(Effects.WhooshIn);
                if (!light.Contains(tabs.Opened)) return;
                var (tab, sweets) = (tabs.Opened!, tabs.Opened!.Tray.Choices);
                tab.IsUsed = true;
                Alongside(Game.Pancakes.Sweets.Lay(sweets[blown++ % sweets.Count].At(null)));
                await After(0.25f);                  // one by one, however fast it is turned
            });
        }
    }
}
