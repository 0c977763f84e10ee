namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A bite, and through the hole the fox looks at you. He has started at the back.</summary>
sealed class Eating(KebabBurgerGame game) : Panel(game)
{
    const int Enough = 8;
    const float Large = 1.45f;
    readonly Burger burger = game.Burger;

    protected override async Task Steps()
    {
        Stand(pipkin: -680);
        burger.PutOn(this, 0, -345);
        Game.Guest.PutOn(burger.Inside, 0, -312);
        Game.Guest.Scale = new(1 / Large);
        Alongside(game.StandIn.ComeUp(690));
        burger.MoveTo(0, -318);
        await burger.ScaleTo(Large, ease: Ease.Back);
        Alongside(Game.Pipkin.Says(Mains.Bun, Voices.TimeToEat));
        // Who taps a hole means what is left beside it.
        var (stack, high) = (burger.Stack, burger.Stack.High);
        var whole = new Around(this, stack.ToScene(0, high / 2).Y, Large / 2 * new Vector2(stack.Width, high + 100), order: 5);
        for (var bite = 0; bite < Enough; bite++)
        {
            await whole.Pressed().Saying(Voices.TimeToEat).Quietly(bite > 0);
            Bite();
        }
        Allow(whole.Pressed().TakesBack(), Bite);
        await Next(withCamera: true);
        burger.Bites.Heal();
    }

    void Bite() => Alongside(PeepThrough(burger.Bites.Bite()));

    /// <summary>Wherever there is a new hole, there he is.</summary>
    async Task PeepThrough(Vector2 hole)
    {
        await After(0.25f);
        if (Game.Guest.Parent != burger.Inside) return;              // he is out already
        Game.Pipkin.OpenMouth(1.2f);
        var lowest = burger.ToScene(0, 55).Y;        // his eyes stay above the plate
        Game.Guest.MoveToPlace(new(hole.X, MathF.Max(hole.Y - 20, lowest)), 0.3f, ease: Ease.Back);
        await Game.Guest.Munch();
    }
}
