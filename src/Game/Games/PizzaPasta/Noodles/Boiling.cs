namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Up on the temple's roof the noodles bathe in a pot that a lantern lifts into the night, and chopsticks fish them out.</summary>
sealed class Boiling(NoodlesGame game) : Panel<NoodlesGame>(game, Pictures.Rooftop)
{
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var lantern = new SkyLantern(this, -140, 92);
        var pot = lantern.Pot;
        var water = new Portion(this, Ingredient.Water, pot, -680, -290);
        var chopsticks = new Item(this, Vessels.Chopsticks, -640, -300, 112, order: 8) { Lies = Item.Lying };
        ComeLater(lantern, water, chopsticks);
        Stand(pipkin: -1500, guest: 570);
        var noodles = new Food(this, Mains.NoodlesCooked, 590, -215, 500, order: 4) { Looks = [Mains.NoodlesCooked.Recoloured(Palette.Cream, Palette.Butter)] };
        foreach (var raw in Dish.Children.OfType<Image>().Where(static part => part is not Shadow).ToArray()) raw.Remove();
        Serve(590, -325, scale: 0.9f);
        Alongside(lantern.DropIn());
        await water.Enter();
        await Task.WhenAll(lantern.HeatsUp(water), Bathe(noodles));         // in the child's own order
        Alongside(Dance(noodles));
        await pot.Cook(noodles);
        Alongside(chopsticks.Enter());
        await lantern.TurnedOff();
        await Fish(noodles);
        lantern.Leave();
        Dish.MoveTo(0, -300, scale: 1);
        await Next(Dish);

        async Task Bathe(Food noodles)
        {
            using (Allow(noodles.DroppedOn(Game.Guest).TakesBack(), Nibble)) await noodles.DroppedOn(pot).Saying(Voices.Noodles).Quietly();
            await noodles.JumpOnto(pot.Bottom, 0, 35, scale: 0.72f, height: 200);
        }

        // He has waited long enough, and gets one.
        Task Nibble()
        {
            noodles.GoHome();
            return LongNoodle.Slurp(Game.Guest, noodles);
        }

        // Up they go, long and dripping, and one of them goes another way.
        async Task Fish(Food noodles)
        {
            await chopsticks.ComesTo(pot, [pot], Voices.TakeItOut);
            var tip = new Vector2(0, -0.45f * chopsticks.Height);
            await chopsticks.Reach(pot.ToScene(0, 120), tip, turn: 0);
            noodles.PutOn(chopsticks);
            Play(Effects.WhooshIn);
            noodles.ScaleTo(new Vector2(0.55f, 1.3f), 0.5f);
            await chopsticks.Reach(pot.ToScene(60, 330), tip, turn: 0, seconds: 0.3f);
            await chopsticks.Reach(Dish.ToScene(0, 260), tip, turn: 0, seconds: 0.35f);
            await noodles.JumpOnto(Dish, 0, 96, height: 0);
            chopsticks.Leave();
            Alongside(LongNoodle.Slurp(Game.Guest, noodles));
        }
    }

    /// <summary>Hot water tickles. Whatever leaps high enough is the dragon's.</summary>
    async Task Dance(Food noodles)
    {
        for (var i = 1; i <= 5; i++)
        {
            Play(Effects.Bubble);
            noodles.Squash(-0.2f, 0.45f);
            if (i % 2 == 0) Alongside(LongNoodle.Slurp(Game.Guest, noodles));
            await noodles.Hop(40 + 22 * i, 0.5f);
        }
    }
}
