namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A bite, and through the hole the lion looks at you. He has started at the back.</summary>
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
        (Game.Guest.Scale, Game.Guest.IsVisible) = (new(1 / Large), true);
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
        await Next();
    }

    void Bite() => Alongside(PeepThrough(burger.Bite()));

    /// <summary>Wherever there is a new hole, there he is: in the burger, and behind the counter when too little of it is left.</summary>
    async Task PeepThrough(Vector2 hole)
    {
        await After(0.25f);
        var lion = Game.Guest;
        if (lion.Parent != burger.Inside && lion.Parent != Game) return;       // he looks for another one, or the party has begun
        Game.Pipkin.OpenMouth(1.2f);
        var lowest = burger.ToScene(0, 55).Y;        // his eyes stay above the plate
        var place = new Vector2(hole.X, MathF.Max(hole.Y - 20, lowest));
        if (lion.Parent == burger.Inside && !HidesBody(place)) lion.ComeBack(Game);
        if (lion.Parent == Game) place.Y = lion.HeightAt(Game.View, lion.Scale.Y);
        lion.MoveToPlace(place, 0.3f, ease: Ease.Back);
        await lion.Munch();
    }

    /// <summary>Whether nobody sees that it ends there.</summary>
    bool HidesBody(Vector2 lion)
    {
        var end = MathF.Max(lion.Y - 200, burger.ToScene(0, 45).Y);
        return new[] { -110, 0, 110 }.All(x => burger.Bites.Covers(new(lion.X + x, end)));
    }
}
