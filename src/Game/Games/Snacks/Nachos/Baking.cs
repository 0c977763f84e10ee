namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Cheese and olives on the mountain, some heat, and there it goes.</summary>
sealed class Baking : Panel<NachosGame>
{
    readonly Vessel Cheese;
    readonly OliveBowl Olives;
    readonly Oven Oven;

    public Baking(NachosGame game) : base(game)
    {
        Cheese = new(this, Ware.SmallBowlCoral, 560, -280, 330);
        Cheese.Holds(Pantry.CheeseGrated, 0.9f).Stand();
        Olives = new(this, 560, -280);
        Oven = new(this, 480, -50) { Pushed = () => Alongside(Game.Volcano.Gurgle()), Meanwhile = Swell };
        ComeLater(Cheese, Olives, Oven);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -700, guest: 330);
        await Fetch(-200, -290);
        await Cheese.Enter();
        await Cheese.DroppedOn(Dish).Saying(Voices.Cheese);
        await Cheese.TipOnto(Game.Mountain.Cheese, Pantry.CheeseGrated);
        Cheese.Leave();
        await Olives.Enter();
        await Olives.RollsOutOver(Game.Mountain);
        Olives.Leave();
        Stand(guest: 10);
        await Dish.SlideTo(x: -440);
        await Oven.Enter();
        await Oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        Oven.Leave();
        Stand(guest: 390);
        await Dish.SlideTo(x: -60);
        await Erupt();
        await using (Allow(Game.Mountain.Pressed().TakesBack(), Game.Volcano.Spit)) await Next();
    }

    async Task Swell()
    {
        Game.Umbrella.Open();
        await Game.Volcano.Swell(Machine.Seconds, Oven);
        await Until(() => Oven.Door.IsOpen);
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
