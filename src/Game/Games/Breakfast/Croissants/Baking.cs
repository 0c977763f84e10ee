namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Into the oven, and inside and outside all is golden.</summary>
sealed class Baking : Panel
{
    readonly CroissantsGame game;
    readonly Oven Oven;

    public Baking(CroissantsGame game) : base(game)
    {
        this.game = game;
        Oven = new(this, 520, -50) { Meanwhile = () => game.Moon.Bake(Machine.Seconds) };
        Wait(Oven);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -650));
        Alongside(Game.Guest.SlideTo(x: -330));
        Alongside(game.Moon.Climb(1));
        await Fetch(-400, -300, scale: 0.9f);
        await Oven.Enter();
        foreach (var croissant in game.Croissants) croissant.Looks = [Sweets.CroissantBaked];
        await Oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, [.. game.Croissants]);
        Alongside(Oven.Leave());
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -290);
        Cheer(Dish);
        await Next();
    }
}
