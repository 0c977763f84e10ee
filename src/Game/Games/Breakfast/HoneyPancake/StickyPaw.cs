namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>The panda only wants to taste. But whatever his paw touches comes along, and the honey holds on to it.</summary>
sealed class StickyPaw(Game game) : Thing(game)
{
    static readonly Vector2 honey = new(215, 180);   // on the side of the hive
    readonly Arm arm = game.Guest.ArmTowards(game.Dish.Place);
    readonly HoneyThread thread = game.Dish.Children.OfType<HoneyThread>().First();
    bool sticks, stretches;

    Vector2 Honey => game.Dish.ToScene(honey);

    public async Task Taste()
    {
        await arm.Poke(Honey);
        sticks = true;
        game.Play(Effects.ButterPlop);
        foreach (var x in new[] { 70, 140, 200 })
        {
            game.Play(Effects.Squeak, speed: 0.7f + x / 300f);
            await game.Dish.SlideTo(x: x, 0.22f, ease: Ease.Back);
        }
        (sticks, stretches) = (false, true);
        game.Dish.SlideTo(x: -60, 0.6f);
        await arm.DrawBack(0.6f);
        stretches = false;
        thread.LetGo();
        game.Guest.Cheer();
        game.Dish.Wobble(8);
        await game.Dish.SlideTo(x: 0, 0.4f, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        if (sticks) arm.Creep(Honey, 1);
        if (stretches) thread.Reaches(honey, game.Dish.ToLocal(arm.Paw.Place));
    }
}
