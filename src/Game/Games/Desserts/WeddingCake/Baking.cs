namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>
/// Three strokes of a bell drop batter into the tin, and that goes under the bonnet of the wedding car. Pulled back and let go, it drives off through the arch of
/// roses, and all who got married here stand along the carpet when it comes back with a cake.
/// </summary>
sealed class Baking : Panel<WeddingCakeGame>
{
    const int Strokes = 3;
    static readonly Vector2 stop = new(0, -80);
    static readonly Masonry car = new(Pictures.WeddingCar, Appliances.OvenGlow, Pictures.CarDoorClosed, Pictures.CarDoorOpen) { Floor = -200 };
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront) { Surface = (0, 0.06f, 0.86f) };
    readonly Vessel cakeTin;
    readonly BatterBell bell;
    readonly Content batter, cake;
    readonly Image heart;
    readonly Oven oven;
    readonly Particles hearts;
    readonly Portion[] couples;

    public Baking(WeddingCakeGame game) : base(game)
    {
        _ = new Image(this, Pictures.Carpet, 0, -297, 1920, order: -5) { IsFixed = true, Scale = new(0.8f, 1) };
        bell = new(this, 0);
        cakeTin = new(this, tin, 0, -290, 500);
        (batter, cake) = (cakeTin.Fill(Vessels.CakeTinFillBatter), cakeTin.Fill(Vessels.CakeTinFillCake));
        oven = new(this, stop.X, stop.Y, car)
        {
            Meanwhile = Rise, Starts = car => car.Flung(new(0, -130)).ShownAtOnce().OrPressed(heart!, car), Switch = { IsVisible = false },
        };
        heart = new(oven, Sweets.CandyHeartRed, 150, 240, 120, order: 3);
        hearts = new(heart, Sprays.Hearts);
        couples =
        [
            Stand(Ingredient.Sugar, -700, 190), Stand(Ingredient.LittleMilk, -535, 150), Stand(Ingredient.Egg, -390, 125),
            Stand(Ingredient.Salt, 385, 125), Stand(Ingredient.Oil, 510, 150), Stand(Ingredient.Flour, 650, 180),
        ];
        ComeLater([cakeTin, oven, .. couples]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, cakeTin, x, -400, width);

    protected override async Task Steps()
    {
        Stand(pipkin: -610, guest: 610);
        foreach (var guest in couples) Game.Dress(guest);
        await cakeTin.Enter();
        var filling = Task.CompletedTask;
        for (var stroke = 1; stroke <= Strokes; stroke++)
        {
            await bell.Pulled.Saying(Voices.FillIt).Quietly(stroke > 1);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(50 * stroke, 0.4f);
            await bell.RingOver(cakeTin);
            cakeTin.Squash(0.1f);
            Cheer(cakeTin);
            Game.Strew(cakeTin);
            filling = Fill(filling, stroke / (float)Strokes);
        }
        Alongside(bell.GoUp());
        cakeTin.SlideTo(x: -620, 0.3f);
        await oven.Enter();
        await filling;
        await oven.Bakes(cakeTin, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        foreach (var guest in couples) guest.Hop();
        Game.Strew(cakeTin);
        await Next();

        async Task Fill(Task before, float to)
        {
            await before;
            await batter.Rise(0.3f, to);
        }
    }

    Task Rise()
    {
        Alongside(Game.Witness.Cry());
        Alongside(InARow(Enumerable.Range(0, 5), Machine.Seconds / 5, _ => Beat()));
        Alongside(DriveRound());
        Alongside(InARow([2, 3, 1, 4, 0, 5], 0.25f, i => couples[i].Enter()));
        cakeTin.Home = (this, new(0, -330));         // it comes out under the bonnet
        return cake.Rise(Machine.Seconds);
    }

    /// <summary>Off it goes, up hill and down dale, and comes rushing back at us.</summary>
    async Task DriveRound()
    {
        const float away = 0.7f, hop = 0.24f, small = 0.17f;
        await oven.MoveTo(stop, 0.1f);
        Play(Effects.Whee);
        oven.ScaleTo(small, away);
        await oven.MoveTo(-150, 65, away);
        foreach (var x in new[] { -50, 50, 150 }) await oven.JumpTo(new(x, 65), 70, hop);
        Play(Effects.WhooshIn);
        oven.ScaleTo(1, 0.6f, ease: Ease.In);
        await oven.MoveTo(stop, 0.6f, ease: Ease.In);
        Play(Effects.Squeak);
        await oven.Squash(0.12f);
    }

    /// <summary>It is love that bakes here.</summary>
    void Beat()
    {
        Play(Effects.Drum, volume: 0.5f);
        heart.Punch(0.35f, 0.4f);
        oven.Squash(-0.03f, 0.4f);
        hearts.Burst(5);
    }
}
