namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>The panda only wants to taste. But whatever his paw touches comes along.</summary>
sealed class StickyPaw : Thing
{
    readonly Game game;
    readonly Arm arm;
    bool sticks;

    public StickyPaw(Game game) : base(game) => (this.game, arm) = (game, game.Guest.ArmTowards(game.Dish.Place));

    Vector2 Honey => game.Dish.ToScene(130, 90);

    public async Task Taste()
    {
        await arm.Poke(Honey);
        sticks = true;
        game.Play(Effects.ButterPlop);
        foreach (var x in new[] { 70, 140, 230 })
        {
            game.Speaker.Play(Effects.Squeak, speed: 0.7f + x / 300f);
            await game.Dish.SlideTo(x: x, 0.35f, ease: Ease.Back);
        }
        sticks = false;
        game.Play(Effects.Twang);
        game.Guest.Cheer();
        Alongside(arm.DrawBack());
        Alongside(game.Dish.Wobble(8));
        await game.Dish.SlideTo(x: 0, 0.4f, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        if (sticks) arm.Creep(Honey, 1);
    }
}
