namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>The noodles boil, and chopsticks fish them out.</summary>
sealed class Boiling : Panel
{
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Water;
    readonly Item Chopsticks;

    public Boiling(NoodlesGame game) : base(game)
    {
        Stove = new(this, -420, -225);
        Pot = new(Stove);
        Water = new(this, Ingredient.Water, Pot, 200, -180);
        Chopsticks = new(this, Vessels.Chopsticks, 95, -300, 112, order: 8) { Lies = Item.Lying };
        Wait(Stove, Water, Chopsticks);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 80));
        var noodles = new Food(this, Mains.NoodlesCooked, 590, -250, 400, order: 4);
        foreach (var raw in Dish.Children.OfType<Image>().Where(static part => part is not Shadow).ToArray()) raw.Remove();
        Serve(590, -325, scale: 0.9f);
        await Enter(Stove, Water);
        await Water.GoesIn();
        await Stove.TurnedOn();
        await noodles.DroppedOn(Pot).Saying(Voices.Noodles);
        await noodles.JumpOnto(Pot.Bottom, 0, 10, scale: 0.72f, height: 200);
        await Pot.Cook(noodles);
        await Stove.TurnedOff();
        await Chopsticks.Enter();
        await Chopsticks.DroppedOn(Pot).Saying(Voices.TakeItOut);
        await Fish(noodles);
        await Leave(Chopsticks, Stove);
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -300);
        Cheer(Dish);
        await Next();
    }

    /// <summary>Up they go, long and dripping, and the frog's mouth goes along.</summary>
    async Task Fish(Food noodles)
    {
        var tip = new Vector2(0, -0.45f * Chopsticks.Height);
        await Chopsticks.Reach(Pot.ToScene(0, 120), tip, turn: 0);
        noodles.PutOn(Chopsticks);
        Game.Play(Effects.Slurp);
        Game.Guest.OpenMouth(1.6f);
        Alongside(noodles.ScaleTo(new Vector2(0.55f, 1.3f), 0.5f));
        await Chopsticks.Reach(Pot.ToScene(60, 330), tip, turn: 0, seconds: 0.6f);
        await Chopsticks.Reach(Dish.ToScene(0, 260), tip, turn: 0, seconds: 0.7f);
        noodles.PutOn(Dish);
        noodles.Order = 3;
        Alongside(noodles.ScaleTo(1, 0.3f));
        Alongside(noodles.TurnTo(0, 0.2f));
        await noodles.MoveTo(0, 96, 0.3f, ease: Ease.In);
        Game.Play(Effects.ButterPlop);
        await noodles.Squash(0.2f);
    }
}
