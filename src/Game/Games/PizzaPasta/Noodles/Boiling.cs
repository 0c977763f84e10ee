namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>The noodles bathe on a dragon, whom the child wakes, and chopsticks fish them out.</summary>
sealed class Boiling : Panel
{
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Water;
    readonly Item Chopsticks;

    public Boiling(NoodlesGame game) : base(game)
    {
        Stove = new(this, -420, -225, NoodlesGame.Dragon);
        Pot = new(Stove);
        Water = new(this, Ingredient.Water, Pot, 50, -310);
        Chopsticks = new(this, Vessels.Chopsticks, 95, -300, 112, order: 8) { Lies = Item.Lying };
        ComeLater(Stove, Water, Chopsticks);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 780, guest: 80);
        var noodles = new Food(this, Mains.NoodlesCooked, 590, -250, 400, order: 4);
        foreach (var raw in Dish.Children.OfType<Image>().Where(static part => part is not Shadow).ToArray()) raw.Remove();
        Serve(590, -325, scale: 0.9f);
        await Enter(Stove, Water);
        await Task.WhenAll(Stove.HeatsUp(Water), Bathe(noodles));         // in the child's own order
        Alongside(Dance(noodles));
        await Pot.Cook(noodles);
        Alongside(Chopsticks.Enter());
        await Stove.TurnedOff();                     // nothing tickles the dragon any more, and it sleeps on
        await Fish(noodles);
        Alongside(Stove.Leave());
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -300);
        Cheer(Dish);
        await Next();
    }

    async Task Bathe(Food noodles)
    {
        await noodles.DroppedOn(Pot).Saying(Voices.Noodles).Quietly();
        await noodles.JumpOnto(Pot.Bottom, 0, 10, scale: 0.72f, height: 200);
    }

    /// <summary>Hot water tickles. Whatever leaps high enough is the frog's.</summary>
    async Task Dance(Food noodles)
    {
        for (var i = 1; i <= 5; i++)
        {
            Game.Play(Effects.Bubble);
            Alongside(noodles.Squash(-0.2f, 0.45f));
            if (i % 2 == 0) Alongside(LongNoodle.Slurp(Game.Guest, noodles));
            await noodles.Hop(40 + 22 * i, 0.5f);
        }
    }

    /// <summary>Up they go, long and dripping, and one of them goes another way.</summary>
    async Task Fish(Food noodles)
    {
        await Chopsticks.ComesTo(Pot, [Pot], Voices.TakeItOut);
        var tip = new Vector2(0, -0.45f * Chopsticks.Height);
        await Chopsticks.Reach(Pot.ToScene(0, 120), tip, turn: 0);
        noodles.PutOn(Chopsticks);
        Game.Play(Effects.WhooshIn);
        Alongside(noodles.ScaleTo(new Vector2(0.55f, 1.3f), 0.5f));
        await Chopsticks.Reach(Pot.ToScene(60, 330), tip, turn: 0, seconds: 0.5f);
        await Chopsticks.Reach(Dish.ToScene(0, 260), tip, turn: 0, seconds: 0.6f);
        await noodles.JumpOnto(Dish, 0, 96, height: 0);
        Alongside(Chopsticks.Leave());
        Alongside(LongNoodle.Slurp(Game.Guest, noodles));
    }
}
