namespace Pipkin.Games.Meals.Salmon;

/// <summary>The waiter opens his cloak. In one half of its lining are plates, and in the other what may lie on the salmon.</summary>
sealed class Decorating(SalmonGame game) : Panel<SalmonGame>(game)
{
    const float Wide = 410, Tall = 1.12f;            // a half of it; the waiter
    static readonly Picture[] decors =
        [Sweets.LemonSlice, Vegetables.ParsleyLeaf, Vegetables.CherryTomato, Vegetables.CucumberSlice, Vegetables.MintLeaf, Sweets.OrangeSlice];
    // Out of which it looks, and larger than that.
    static readonly Vector2[] pockets = [.. from row in Enumerable.Range(0, 3) from column in Enumerable.Range(0, 2) select new Vector2(155 * column - 78, 160 - 155 * row)];

    static TrayLook Half(Picture lining, int side) =>
        new(lining, Wide, new(side * 395, 215), new(side * 60, 120), 132, pockets) { Grows = true, Noise = Effects.WhooshIn };

    protected override async Task Steps()
    {
        var garnish = new Garnish(Dish, 105, (-95, -52), (95, -52), (0, -66), (0, 105), (-85, 150), (85, 150)) { Carriers = Game.Helpings, Lands = LieBefore };
        Tray plates = new(this, SalmonGame.Plates, Half(Pictures.CloakLeft, -1)), toppings = new(this, decors, Half(Pictures.CloakRight, 1));
        var isServed = false;
        foreach (var plate in plates.Choices.TakeLast(2).Where(plate => plate.Picture != Dish.Picture)) plate.Lock();       // what is in use has been opened
        toppings.Lock(last: 2);
        Game.Steam.Flows = false;                    // it would hide what lies there
        Game.Town.IsVisible = false;                 // behind so wide a cloak
        Serve(0, -300, scale: 1.2f);
        Stand(pipkin: -785);
        var waiter = Game.Guest;
        waiter.MoveTo(0, waiter.HeightAt(View, Tall), scale: Tall);
        foreach (var arm in (Arm[])[waiter.Left, waiter.Right]) Alongside(arm.Raise(arm.Side * 290, 170));
        plates.Open();
        toppings.Open();
        plates.StaysInReach(Change, () => !isServed);
        toppings.StaysInReach(Lay, () => isServed && garnish.Count == 0);
        await new WishingStar(this).Fills(2, () => (isServed ? 1 : 0) + Math.Min(1, garnish.Count));
        await Next(withCamera: true);
        waiter.LayDownPaws();

        Task Lay(TrayChoice choice)
        {
            Game.Stored.Set("Decor", choice.Index);
            Game.Trimmings.Add(choice.Picture);
            waiter.Smile();
            return garnish.Lay(choice);
        }

        async Task Change(TrayChoice choice)
        {
            isServed = true;
            Game.Stored.Set(SalmonGame.PlateKey, choice.Index);
            Dish.Picture = choice.Picture;
            Play(Effects.DropPlate);
            await Dish.Hop();
        }

        // On the foremost of all that it touches: nothing hides it.
        void LieBefore(Bit bit)
        {
            var touched = Game.Helpings.Where(helping => helping.Scale.X > 0.6f && helping.Covers(bit.Place, margin: 0.4f * bit.Width * bit.ScaleInScene.X));
            if (touched.MaxBy(static helping => helping.Order) is not { } foremost) return;
            bit.PutOn(foremost);
            bit.Order = foremost.Children.Count;
        }
    }

    protected internal override void TidyUp() => Game.Town.IsVisible = true;
}
