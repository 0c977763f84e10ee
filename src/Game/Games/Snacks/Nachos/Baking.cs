namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Cheese and olives on the mountain, some heat, and there it goes.</summary>
sealed class Baking : Panel<NachosGame>
{
    readonly Vessel cheese;
    readonly OliveBowl olives;
    readonly Oven oven;

    public Baking(NachosGame game) : base(game)
    {
        cheese = new(this, Ware.SmallBowlCoral, 560, -280, 330);
        cheese.Heap(Pantry.CheeseGrated, 0.9f).Stand();
        olives = new(this, 560, -280);
        oven = new(this, 480, -50) { Pushed = () => Alongside(Game.Volcano.Gurgle()), Meanwhile = Swell };
        ComeLater(cheese, olives, oven);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -700, guest: 330);
        await Fetch(-200, -290);
        await cheese.Enter();
        await cheese.DroppedOn(Dish).Saying(Voices.Cheese);
        await cheese.TipOnto(Game.Mountain.Cheese, Pantry.CheeseGrated);
        cheese.Leave();
        await olives.Enter();
        await olives.RollsOutOver(Game.Mountain);
        olives.Leave();
        Stand(guest: 10);
        await Dish.SlideTo(x: -440);
        await oven.Enter();
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        oven.Leave();
        Stand(guest: 390);
        await Dish.SlideTo(x: -60);
        await Erupt();
        await using (Allow(Game.Mountain.Pressed().TakesBack(), Game.Volcano.Spit)) await Next();
    }

    async Task Swell()
    {
        Game.Umbrella.Open();
        await Game.Volcano.Swell(Machine.Seconds, oven);
        await Until(() => oven.Door.IsOpen);
        Game.Volcano.Settle();
    }

    async Task Erupt()
    {
        await Game.Volcano.Rumble();
        Game.Pipkin.Duck();
        Alongside(Game.Umbrella.GetsCheese());
        await Game.Volcano.Erupt(Game.Guest);
        Cheer(Game.Mountain);
    }
}
