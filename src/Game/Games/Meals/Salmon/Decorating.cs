namespace Pipkin.Games.Meals.Salmon;

/// <summary>A plate under it, and something on top.</summary>
sealed class Decorating(SalmonGame game) : Panel<SalmonGame>(game)
{
    static readonly Picture[] decors =
        [Sweets.LemonSlice, Vegetables.ParsleyLeaf, Vegetables.CherryTomato, Vegetables.CucumberSlice, Vegetables.MintLeaf, Sweets.OrangeSlice];
    static readonly TabsLook cloches = new(Pictures.Cloche, 160, new(868, 0), new(1100, 0), [new(0, 410), new(0, 255)],
        static count => SalmonGame.Salver(count) with { IsHeld = true });            // he blows it up until it is off

    protected override async Task Steps()
    {
        var garnish = new Garnish(Dish, 105, (-95, -52), (95, -52), (0, -66), (-200, -34), (200, -34), (0, 105)) { Carriers = Game.Helpings, Lands = LieBefore };
        var tabs = new Tabs(this, cloches);
        var plates = tabs.Add(Vessels.PlateBlue, SalmonGame.Plates, Change).Tray.Choices;
        foreach (var plate in plates.TakeLast(2).Where(plate => plate.Picture != Dish.Picture)) plate.Lock();        // what is in use has been opened
        tabs.Add(Sweets.LemonSlice, decors, Lay, locked: 2);
        Game.Steam.Flows = false;                    // it would hide what lies there
        Serve(0, -255, scale: 1.35f);
        Game.Carry();
        await tabs.Decorate(2);
        await Next(withCamera: true);
        await Game.Guest.Left.DrawBack();

        Task Lay(TrayChoice choice)
        {
            Game.Stored.Set("Decor", choice.Index);
            Alongside(Game.Town.Crave());
            return garnish.Lay(choice);
        }

        // On the foremost of all that it touches: nothing hides it.
        void LieBefore(Bit bit)
        {
            var touched = Game.Helpings.Where(helping => helping.Covers(bit.Place, margin: 0.4f * bit.Width * bit.ScaleInScene.X));
            if (touched.MaxBy(static helping => helping.Order) is not { } foremost) return;
            bit.PutOn(foremost);
            bit.Order = foremost.Children.Count;
        }
    }

    async Task Change(TrayChoice choice)
    {
        Game.Stored.Set(SalmonGame.PlateKey, choice.Index);
        Dish.Picture = choice.Picture;
        Play(Effects.DropPlate);
        await Dish.Hop();
    }
}
