namespace Pipkin.Games.Desserts.Cake;

/// <summary>Two spoonfuls of cream: one for the top, and one that runs down.</summary>
sealed class Spreading : Panel
{
    readonly CakeGame game;
    readonly Vessel Bowl;
    readonly Spoon Spoon;

    public Spreading(CakeGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlGlass, -560, -270, 440);
        Spoon = new(this, Vessels.WoodenSpoon, Vessels.WoodenSpoon, -260, -115, 120) { From = Bowl };
        Wait(Bowl, Spoon);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(Game.Guest.SlideTo(x: 520));
        var cream = game.Cake.Cream;
        cream.Picture = Sweets.CakeIcingPink.Recoloured(Palette.Pink, game.Fruit.Colour);
        Bowl.Holds(game.Fruit.Colour).Stand();
        await Bowl.Enter();
        await Fetch(240, -302);
        await Spoon.Enter();
        foreach (var part in new[] { 0.42f, 1 })
        {
            await Spoon.EmptiedOn([game.Cake], async _ =>
            {
                await cream.FillTo(part, 1.4f);
                await game.Cake.Squash(0.05f);
            }, Voices.SpreadIt);
            Game.Celebration.Burst(game.Cake.Place, 12);
        }
        await Leave(Bowl, Spoon);
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
