namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Five seconds in the oven, and inside and outside all is golden.</summary>
sealed class Baking : Panel
{
    const float Seconds = 5;
    readonly CroissantsGame game;
    readonly Oven Oven;

    public Baking(CroissantsGame game) : base(game)
    {
        this.game = game;
        Oven = new(this, 520, -50);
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
        Alongside(BakeMoon());
        await Oven.Bakes(Dish, Seconds, [.. game.Croissants]);
        await Oven.Leave();
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -290);
        Cheer(Dish);
        await Next();
    }

    async Task BakeMoon()
    {
        await Until(() => Oven.IsOn);
        await game.Moon.Bake(Seconds);
    }
}
