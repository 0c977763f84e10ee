namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Cheese and olives on the mountain, some heat, and there it goes.</summary>
sealed class Baking : Panel
{
    readonly Mountain Mountain;
    readonly Volcano Volcano;
    readonly Umbrella Umbrella;
    readonly Vessel Cheese;
    readonly OliveBowl Olives;
    readonly Oven Oven;

    public Baking(NachosGame game) : base(game)
    {
        (Mountain, Volcano, Umbrella) = (game.Mountain, game.Volcano, game.Umbrella);
        Cheese = new(this, Ware.SmallBowlCoral, 560, -280, 330);
        Cheese.Holds(Pantry.CheeseGrated, 0.9f).Stand();
        Olives = new(this, 560, -280);
        Oven = new(this, 480, -50) { Pushed = () => Alongside(Volcano.Gurgle()), Meanwhile = Swell };
        ComeLater(Cheese, Olives, Oven);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -700, guest: 330);
        await Fetch(-200, -290);
        await Cheese.Enter();
        await Cheese.DroppedOn(Dish).Saying(Voices.Cheese);
        await Cheese.TipOnto(Mountain.Cheese, Pantry.CheeseGrated);
        await Cheese.Leave();
        await Olives.Enter();
        await Olives.RollsOutOver(Mountain);
        await Olives.Leave();
        Stand(guest: 10);
        await Dish.SlideTo(x: -440);
        await Oven.Enter();
        await Oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        Alongside(Oven.Leave());
        Stand(guest: 390);
        await Dish.SlideTo(x: -60);
        await Erupt();
        await using (Allow(Mountain.Pressed().TakesBack(), Volcano.Spit)) await Next();
    }

    async Task Swell()
    {
        Umbrella.Open();
        await Volcano.Swell(Machine.Seconds, Oven);
        await Until(() => Oven.Door.IsOpen);
        Volcano.Settle();
    }

    async Task Erupt()
    {
        await Volcano.Rumble();
        Alongside(Game.Pipkin.Duck());
        Alongside(Umbrella.GetsCheese());
        await Volcano.Erupt(Game.Guest);
        Cheer(Mountain);
    }
}
